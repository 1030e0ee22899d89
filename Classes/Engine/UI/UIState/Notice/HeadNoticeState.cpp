#include "Engine/UI/UIState/Notice/HeadNoticeState.h"

#include "Engine/Base/Records/Notice.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Notice/NoticeAnswers.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Stage/Screen.h"

constexpr const char* kButton = "Button_Notice";
constexpr float kBeyond = 48;                // half the screen, and this, to the right of its place
constexpr float kFastest = 30, kSlowest = 6; // points a frame

CHeadNoticeState::CHeadNoticeState() : CUIState("Dialog_HeadNotice")
{
    OnEvent({{UIEvent::UpdateNotices, &CHeadNoticeState::OnNotices}});
}

void CHeadNoticeState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CHeadNoticeState::OnShow},
        {kButton, UI_CLICK, &CHeadNoticeState::OnNotice},
    });
}

void CHeadNoticeState::OnNotices()
{
    const auto& bar = RoleData<PendingNotices>().bar;
    if (bar.empty()) return;
    if (!IsFormShow()) ShowForm();
    if (bar.front().id == m_nShown) Ctrl(kButton, "Text_Num").Caption(bar.front().count);
}

void CHeadNoticeState::OnShow()
{
    m_nShown = 0;
    Ctrl(kButton).Visible(false);
}

// Only the one on show, at its place, grows older.
void CHeadNoticeState::Tick()
{
    const int64_t now = GetMSTime(), passed = now - std::exchange(m_nTime, now);
    if (!IsFormShow()) return;
    auto& all = RoleData<PendingNotices>();
    const int first = all.bar.empty() ? 0 : all.bar.front().id;
    if (first != m_nShown) return SlideIn();
    if (m_fX <= 0) return all.PassTimeOnBar(passed);
    m_fX -= m_fSpeed;
    Ctrl(kButton).Set<ATTR_X>(std::max(m_fX, 0.0f));
    m_fSpeed = std::max(m_fSpeed - 1, kSlowest);
}

void CHeadNoticeState::SlideIn()
{
    const CtrlRef button = Ctrl(kButton);
    const auto& bar = RoleData<PendingNotices>().bar;
    m_nShown = bar.empty() ? 0 : bar.front().id;
    button.Shows(m_nShown);
    button.Visible(m_nShown);
    if (!m_nShown) return;
    button.Set<ATTR_PIC_TITLE>(bar.front().row->icon);
    button["Text_Num"].Caption(bar.front().count);
    m_fX = stage::Screen::design().w / 2 + kBeyond;
    m_fSpeed = kFastest;
    button.Set<ATTR_X>(m_fX);
}

void CHeadNoticeState::OnNotice()
{
    if (AnswerNotice(m_nShown)) OnShow(); // the next one comes, or the same again
}
