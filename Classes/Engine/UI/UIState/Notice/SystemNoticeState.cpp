#include "Engine/UI/UIState/Notice/SystemNoticeState.h"

#include "Engine/Base/Records/Notice.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Notice/NoticeAnswers.h"
#include "Game/Object/Notice/PendingNotices.h"

constexpr int kPlaces = 5;
constexpr float kWidth = 55; // of each

// Made at the start, for its time to pass.
CSystemNoticeState::CSystemNoticeState() : CUIState("Dialog_SystemNotice")
{
    OnEvent({{UIEvent::UpdateNotices, &CSystemNoticeState::OnNotices}});
}

void CSystemNoticeState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSystemNoticeState::Draw},
        {"List_Notice", UI_CLICK, &CSystemNoticeState::OnNotice},
    });
}

void CSystemNoticeState::Tick()
{
    const int64_t now = GetMSTime();
    RoleData<PendingNotices>().PassTime(now - std::exchange(m_nTime, now));
}

void CSystemNoticeState::OnNotices()
{
    if (IsFormShow()) Draw();
}

void CSystemNoticeState::Draw()
{
    const auto& notices = RoleData<PendingNotices>().icons;
    if (notices.empty()) return HideForm();
    const CtrlRef list = Ctrl("List_Notice");
    for (auto [row, notice] : list.Fill(notices)) row["Pic_Notice"].Pic(notice.row->icon);
    list.Set<ATTR_OFFSET_X>(std::max(kPlaces - int(notices.size()), 0) * kWidth); // the last one is at the right
}

void CSystemNoticeState::OnNotice(const Tap& tap)
{
    if (const auto* notice = At(RoleData<PendingNotices>().icons, tap.index)) AnswerNotice(notice->id);
}
