#include "Engine/UI/Control/Animate.h"

#include "Engine/Base/Records/Skin.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/Skin.h"
#include "Engine/UI/UIResource.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Vec;

void CMySprite::showFrame(stage::Ref<stage::Frame> frame)
{
    const bool first = !texture();
    const Vec before = offset();
    Picture::showFrame(std::move(frame));
    auto* control = dynamic_cast<CAnimate*>(parent());
    if (control && !first) control->AniOffset(offset() - before);
}

void CAnimate::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_nAniId = a.aniid;
    m_nTimes = a.aniplaytimes;
    m_nStaticFrame = a.staticframe;
    if (a.isaniplay)
        OnSetAniPlay(true);
    else
        ShowStaticFrame();
}

void CAnimate::OnSetAniPlay(bool play)
{
    const bool counted = m_nTimes > 0;
    if (play == m_bPlaying && !m_bLent && !(play && counted)) return;
    m_bPlaying = false;
    if (!play) return ShowStaticFrame();
    const auto* effect = _getAnimation(m_nAniId);
    if (!effect) return TakeOff();
    CMySprite& sprite = NewSprite();
    const auto round = Skin::Animation(*effect);
    if (!round) return;
    m_bPlaying = true;
    sprite.run(counted
                   ? Motion::row({Motion::times(round, m_nTimes), Motion::call(*this, [this](Node&) { Finished(); })})
                   : Motion::forever(round));
}

void CAnimate::OnSetAniPic(std::string_view id)
{
    const int number = ToInt(id);
    if (!_getAnimation(number)) return;
    if (std::exchange(m_nAniId, number) != number) m_bPlaying = false;
    OnSetAniPlay(true);
}

void CAnimate::Finished()
{
    m_bPlaying = false;
    ShowStaticFrame();
    Send(UI_FINISHED);
}

void CAnimate::ShowStaticFrame()
{
    TakeOff();
    const auto* effect = _getAnimation(m_nAniId);
    if (!effect || m_nStaticFrame < 0 || m_nStaticFrame >= effect->frames) return;
    NewSprite().showFrame(Skin::FrameOf(*effect, m_nStaticFrame));
}

CMySprite& CAnimate::NewSprite()
{
    TakeOff();
    m_pSprite = stage::Ref<CMySprite>::make();
    m_pSprite->position({size().w / 2, size().h / 2});
    attach(m_pSprite);
    return *m_pSprite;
}

void CAnimate::TakeOff()
{
    if (m_pSprite) detach(*m_pSprite);
    m_pSprite = nullptr;
    m_bLent = false;
    AniOffset(m_Followed * -1);
}

void CAnimate::AniOffset(Vec shift)
{
    m_Followed = m_Followed + shift;
    if (shift == Vec()) return;
    for (CUIObject* child : Children())
        if (child->FollowsAnimation()) child->OnSetPosition(child->position() + shift);
}

void CAnimate::OnSetSX(float x)
{
    if (m_pSprite) m_pSprite->scale({x, m_pSprite->scale().y});
}

void CAnimate::OnSetSY(float y)
{
    if (m_pSprite) m_pSprite->scale({m_pSprite->scale().x, y});
}

void CAnimate::OnAction(Motion* action)
{
    if (m_pSprite && action) OnGetSprite()->run(action);
}

stage::Node* CAnimate::OnGetSprite()
{
    m_bLent = bool(m_pSprite);
    return m_pSprite.get();
}
