#include "Engine/UI/UIState/Notice/SystemMsgState.h"

#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Notice/TextPlaces.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/HudData.h"

CSystemMsgState::CSystemMsgState() : CFloatingTexts("Dialog_SystemMsg", {.shown = 10'000, .idle = 10'000}, 15)
{
    OnEvent(
        {{UIEvent::ChatHeard, &CSystemMsgState::AddNoticeMsg}, {UIEvent::SystemText, &CSystemMsgState::OnSystemText}});
}

// A window would cut them in mid-word.
bool CSystemMsgState::MayCome() { return RoleData<HudData>().mode == HUD_Fight && !IsCovered(); }

void CSystemMsgState::Tick()
{
    if (IsFormShow() && IsCovered()) HideForm();
    CFloatingTexts::Tick();
}

// After a moment in which he sees his screen again.
void CSystemMsgState::ShowForm()
{
    CFloatingTexts::ShowForm();
    Pause();
}

void CSystemMsgState::AddNoticeMsg(std::string_view markup)
{
    constexpr size_t kMostWaiting = 10;
    constexpr int kRoom = 100; // two lines: all of it stands in the chat
    const std::string line = ShortText(markup, kRoom);
    if (IsWaiting(line)) return;
    Wait(line);
    KeepLatest(kMostWaiting);
}

void CSystemMsgState::OnSystemText(int place, std::string_view text)
{
    constexpr size_t kLongest = 2047;
    if (place == TEXT_Channel && text.size() <= kLongest)
        AddNoticeMsg("{001【系统】}{003" + CQuestObj::ProcessContentStr(std::string(text)) + "}");
}
