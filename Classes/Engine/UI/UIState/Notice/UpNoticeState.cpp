#include "Engine/UI/UIState/Notice/UpNoticeState.h"

#include "Engine/UI/UIState/Notice/AlertState.h"
#include "Game/Object/Quest/QuestObj.h"

void CUpNoticeState::AddNoticeMsg(const std::string& text)
{
    constexpr size_t kMostWaiting = 10; // after a long sleep the rest is old
    const std::string line = CQuestObj::ProcessContentStr(text);
    if (!IsWaiting(line)) Wait(line);
    KeepLatest(kMostWaiting);
}

bool CUpNoticeState::ShowFirst(const CtrlRef& line)
{
    constexpr int kPatience = 3; // notices
    if (AlertState()->IsAnyWaiting() && ++m_nLetBy < kPatience) return false;
    if (!CFloatingTexts::ShowFirst(line)) return false;
    m_nLetBy = 0;
    return true;
}

CFloatingTexts* CUpNoticeState::Below() { return IsCovered() ? AlertState() : nullptr; }
