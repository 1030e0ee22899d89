#include "Engine/UI/UIState/Notice/AlertState.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Notice/UpNoticeState.h"
#include "Engine/UI/UITexts.h"

constexpr NOTICE kAreaEntered{147};

CAlertState::CAlertState() : CFloatingTexts("Dlg_Alert")
{
    OnEvent({{UIEvent::ChangeArea, &CAlertState::OnChangeArea}});
}

void CAlertState::ShowNoteInfo(const std::string& text, bool skipRepeatCheck)
{
    constexpr size_t kMostWaiting = 3;
    if (!skipRepeatCheck && IsWaiting(text)) return;
    Wait(text);
    KeepLatest(kMostWaiting);
}

void CAlertState::OnChangeArea(std::string_view area)
{
    if (!area.empty()) Notice(kAreaEntered, area);
}

CFloatingTexts* CAlertState::Below() { return UpNoticeState()->IsCovered() ? nullptr : UpNoticeState(); }
