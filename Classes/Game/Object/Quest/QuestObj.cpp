#include "Game/Object/Quest/QuestObj.h"

#include "NotYet.h"

std::string CQuestObj::ProcessContentStr(const std::string& text) NOT_YET_GIVES(CQuestObj::ProcessContentStr, text)
const CQuestObj* CQuestObj::GetMainQuest() NOT_YET(CQuestObj::GetMainQuest)
bool CQuestObj::IsMainQuestRelateObj(int, const std::string&) NOT_YET(CQuestObj::IsMainQuestRelateObj)
const CQuestObj* CQuestObj::GetQuest(int) NOT_YET(CQuestObj::GetQuest)
void CQuestObj::Release() NOT_YET(CQuestObj::Release)
int CQuestObj::GetHuntedMonster() NOT_YET_GIVES(CQuestObj::GetHuntedMonster, -1)
