#include "Engine/UI/UIState/Notice/UpNoticeState.h"

#include "Engine/UI/UIState/Notice/AlertState.h"
#include "Game/Object/Quest/QuestObj.h"

void CUpNoticeState::AddNoticeMsg(const std::string& text)
{
    const std::string line = CQuestObj::ProcessContentStr(text);
    if (!IsWaiting(line)) Wait(line);
}

CFloatingTexts* CUpNoticeState::Below() { return IsCovered() ? AlertState() : nullptr; }
