#include "Engine/UI/Control/Static.h"

#include "Engine/UI/Skin.h"
#include "Stage/Batch.h"
#include "Stage/Log.h"

void CStatic::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    if (a.pic.empty()) return;
    m_strPic = a.pic;
    m_pPic = stage::Picture::make(m_strPic);
    if (!m_pPic) {
        stage::Log::line(" Create ScrollView Failed %s,  pic %s ", Name().c_str(), m_strPic.c_str());
        return;
    }
    if (a.piccolor != -1) Tint(TintOf(a.piccolor));
    m_pPic->anchor({0, 0});
    m_pPic->stretch({a.cx, a.cy});
    attach(m_pPic);
    if (a.caption.empty()) return;
    m_pLabel = CStrokeLabel::create(def, {a.cx, a.cy}, a.textalignmentH, a.textalignmentV);
    attach(m_pLabel);
}

void CStatic::OnSetCaption(std::string_view text)
{
    if (m_pLabel) m_pLabel->setString(text);
}

void CStatic::OnSetPic(std::string_view path)
{
    if (path.empty()) path = Skin::kNothing;
    if (path == m_strPic && m_pPic) return;
    const bool follows = m_pPic && !m_strPic.empty(); // not on a sprite that the control was handed
    m_strPic = path;
    auto next = stage::Picture::make(m_strPic);
    if (!next) return;
    next->anchor({0, 0});
    const bool hasRoom = size().w > 0 && size().h > 0; // else the picture says how large it is
    if (hasRoom) next->stretch(follows ? m_pPic->size() : size());
    next->position(follows ? m_pPic->position() : stage::Vec());
    if (m_pPic) detach(*m_pPic);
    m_pPic = next;
    attach(m_pPic, m_pLabel ? -1 : 0);
}

void CStatic::OnSetPicPos(stage::Vec point)
{
    if (m_pPic) m_pPic->position(point);
}

void CStatic::OnSetPicSize(stage::Size size)
{
    if (!m_pPic) return;
    m_pPic->anchor({0, 0});
    m_pPic->stretch(size);
}

void CStatic::OnSetEnabled(bool enabled) { Tint(enabled ? stage::Tint() : Skin::kDisabled); }

void CStatic::OnSetAngle(float angle)
{
    if (m_pPic) m_pPic->rotation(angle);
}

void CStatic::OnSetFontColor(int colour)
{
    if (m_pLabel) m_pLabel->setFontColor(TintOf(colour));
}

void CStatic::OnSetColor(int colour)
{
    Tint(TintOfHex(colour));
    for (CUIObject* child : Children()) child->OnSetColor(colour);
}

void CStatic::OnSetGray(bool gray)
{
    CUIObject::OnSetGray(gray);
    Tint(gray ? Skin::kGrey : stage::Tint());
}

// The sprite may live in a batch, then it stays there.
void CStatic::OnChangeSprite(stage::Picture* sprite)
{
    if (!sprite || m_pPic == sprite) return;
    stage::Batch* batch = m_pPic ? m_pPic->batch() : nullptr;
    if (m_pPic) {
        if (batch)
            batch->detach(*m_pPic);
        else
            detach(*m_pPic);
    }
    m_pPic = sprite;
    m_strPic.clear();
    if (batch)
        batch->attach(m_pPic);
    else if (!sprite->parent())
        attach(m_pPic);
}

void CStatic::Tint(stage::Tint tint)
{
    if (m_pPic) m_pPic->tint(tint);
}
