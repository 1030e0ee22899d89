#include "Game/Object/Achieve/AchieveSystem.h"

#include "NotYet.h"

CAchieveSystem* GetAchieveSystem() NOT_YET_GIVES(GetAchieveSystem, &Neutral<CAchieveSystem&>())
void CAchieveSystem::Release() NOT_YET(CAchieveSystem::Release)
void CAchieveSystem::InitAllDataAndAward() NOT_YET(CAchieveSystem::InitAllDataAndAward)
bool CAchieveSystem::IsReached(int) const NOT_YET(CAchieveSystem::IsReached)
