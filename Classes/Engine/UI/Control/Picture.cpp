/*
 * Shows one picture in one of two forms: a sprite made from a path or handed in, which is scaled,
 * or a background stretched between its corners, which is resized. While there is a sprite, the
 * shown node is that same sprite; a shown node without a sprite is the stretched form. TakeOff
 * clears both together with the path, and the functions that swap the picture go through it first.
 */
#include "Engine/UI/Control/Picture.h"

#include "Engine/UI/Skin.h"
#include "Stage/Log.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Vec;

void CPicture::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_fMoveTime = a.delaytime;
    m_nAlpha = a.alpha;
    m_nPosType = a.postype;
    if (a.pic.empty()) return;
    const std::string pic(a.pic);
    if (a.capwidth > 0 || a.caphight > 0) {
        m_pShown = Skin::Background(a);
        if (m_pShown) m_pShown->size({a.cx, a.cy});
    } else if ((m_pSprite = stage::Picture::make(pic))) {
        m_strPic = pic;
        m_pSprite->flip(a.fy, false);
        m_pShown = m_pSprite;
    }
    if (!m_pShown) {
        stage::Log::line("Create Button Failed %s   pic : %s", Name().c_str(), pic.c_str());
        return;
    }
    // -1 stands for no tint.
    if (a.piccolor != -1) Tint(TintOf(a.piccolor));
    Place();
    attach(m_pShown);
}

void CPicture::Place()
{
    m_pShown->anchor({0, 0});
    m_pShown->position(Skin::PlaceOf(m_nPosType, size(), m_pShown->size()));
}

void CPicture::TakeOff()
{
    // Needs the node, so it comes before the references are dropped.
    if (m_pShown) detach(*m_pShown);
    m_pShown = nullptr;
    m_pSprite = nullptr;
    m_strPic.clear();
}

void CPicture::OnSetCX(float width)
{
    size({width, size().h});
    // A sprite 50 wide that should be 100 gets the scale 2. One narrower than 1 is left alone,
    // which also avoids a division by zero.
    if (m_pSprite && m_pSprite->size().w >= 1)
        m_pSprite->scale({width / m_pSprite->size().w, m_pSprite->scale().y});
    else if (m_pShown && !m_pSprite)
        m_pShown->size({width, m_pShown->size().h});
}

void CPicture::OnSetCY(float height)
{
    size({size().w, height});
    if (m_pSprite && m_pSprite->size().h >= 1)
        m_pSprite->scale({m_pSprite->scale().x, height / m_pSprite->size().h});
    else if (m_pShown && !m_pSprite)
        m_pShown->size({m_pShown->size().w, height});
}

// The same picture again is only put back to where and how it began.
void CPicture::OnSetPic(std::string_view path)
{
    if (path.empty()) return TakeOff();
    if (!m_pSprite || path != m_strPic) {
        // The new sprite takes over the tint of the old one, but not that of a stretched
        // background.
        const stage::Tint tint = m_pSprite ? m_pSprite->tint() : stage::Tint();
        TakeOff();
        const std::string pic(path);
        m_pSprite = stage::Picture::make(pic);
        if (!m_pSprite) return;
        m_pShown = m_pSprite;
        m_strPic = pic;
        Tint(tint);
        attach(m_pShown);
    }
    m_pSprite->stopAll();
    // This also undoes the scale that OnSetCX and OnSetCY gave it.
    m_pSprite->scale({1, 1});
    m_pSprite->rotation(0);
    m_pSprite->visible(true);
    m_pSprite->opacity(m_nAlpha);
    Place();
}

void CPicture::OnSetEnabled(bool enabled)
{
    CUIObject::OnSetEnabled(enabled);
    // Disabling, greying and colouring share one tint, so the last call wins: enabling also
    // removes a colour set before.
    Tint(enabled ? stage::Tint() : Skin::kDisabled);
}

void CPicture::OnSetColor(int colour)
{
    Tint(TintOfHex(colour));
    for (CUIObject* child : Children()) child->OnSetColor(colour);
}

void CPicture::OnSetGray(bool gray)
{
    CUIObject::OnSetGray(gray);
    Tint(gray ? Skin::kGrey : stage::Tint());
}

void CPicture::OnSetAlpha(int alpha)
{
    // Only the low eight bits count, so 256 becomes 0. The value is kept for OnSetPic, which
    // applies it again.
    m_nAlpha = alpha & 0xFF;
    if (m_pShown) m_pShown->opacity(m_nAlpha);
}

// The sprite goes on moving as it did where it was before.
void CPicture::OnChangeSprite(stage::Picture* sprite)
{
    // Null has to get past this even when there is no sprite, so that it takes off a stretched
    // background.
    if (sprite == m_pSprite.get() && sprite) return;
    TakeOff();
    if (!sprite) return;
    m_pShown = m_pSprite = sprite;
    sprite->position({0, 0});
    attach(m_pShown, -1);
}

void CPicture::OnMoveTo(Vec point)
{
    if (!m_pSprite) return;
    const auto arrived = Motion::call(*this, [this](Node&) { Send(UI_ARRIVED); });
    // UI_ARRIVED goes out only after the move has ended. A stretched background doesn't move and
    // sends nothing.
    m_pSprite->run(Motion::row({Motion::move(point, m_fMoveTime), arrived}));
}

void CPicture::OnAction(stage::Motion* action)
{
    if (m_pShown && action) m_pShown->run(action);
}

void CPicture::Tint(stage::Tint tint)
{
    if (m_pShown) m_pShown->tint(tint);
}
