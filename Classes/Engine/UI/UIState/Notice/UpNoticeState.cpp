#include "Engine/UI/UIState/Notice/UpNoticeState.h"

#include "Game/Object/Quest/QuestObj.h"

void CUpNoticeState::AddNoticeMsg(const std::string& text)
{
    const std::string line = CQuestObj::ProcessContentStr(text);
    if (!IsWaiting(line)) Wait(line);
}
