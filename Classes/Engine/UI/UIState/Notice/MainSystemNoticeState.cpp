#include "Engine/UI/UIState/Notice/MainSystemNoticeState.h"

#include "Engine/Base/Records/Notice.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Screen/HudData.h"

constexpr float kFrom = 500, kTo = 930; // of the flight
constexpr float kFastest = 30;          // points a frame

CMainSystemNoticeState::CMainSystemNoticeState() : CUIState("Dialog_MainSystemNotice")
{
    OnEvent({{UIEvent::UpdateNotices, &CMainSystemNoticeState::OnNotices}});
}

void CMainSystemNoticeState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMainSystemNoticeState::Draw},
        {UIEvent::HudMode, &CMainSystemNoticeState::Draw},
        {"Button_SystemNotice", UI_CLICK, &CMainSystemNoticeState::OnSystemNotice},
    });
}

void CMainSystemNoticeState::OnSystemNotice() { UIManager()->ShowOrHideState(WND_SystemNoticeState); }

void CMainSystemNoticeState::OnNotices(int arrived)
{
    if (!RoleData<PendingNotices>().icons.empty() && !IsFormShow()) ShowForm();
    m_bFlies = arrived > 0;
    if (m_bFlies) {
        m_fX = kFrom;
        m_fSpeed = kFastest;
        Ctrl("Button_Notice").Set<ATTR_PIC_TITLE>(Row<_DBC_NOTICE>(arrived)->icon);
    }
    Draw();
}

void CMainSystemNoticeState::Draw()
{
    const bool hasRoom = RoleData<HudData>().mode != HUD_Functions;
    Ctrl("Button_SystemNotice").Visible(hasRoom && !RoleData<PendingNotices>().icons.empty());
    Ctrl("Button_Notice").Visible(m_bFlies);
}

void CMainSystemNoticeState::Tick()
{
    if (!m_bFlies) return;
    Ctrl("Button_Notice").Set<ATTR_X>(m_fX);
    m_fX += m_fSpeed;
    m_fSpeed = std::max(m_fSpeed - 1, 1.0f);
    m_bFlies = m_fX < kTo;
    if (!m_bFlies) Draw();
}
