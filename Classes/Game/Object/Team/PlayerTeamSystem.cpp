#include "Game/Object/Team/PlayerTeamSystem.h"

#include "NotYet.h"

CPlayerTeamSystem* GetPlayerTeamSystem() NOT_YET_GIVES(GetPlayerTeamSystem, &Neutral<CPlayerTeamSystem&>())
bool CPlayerTeamSystem::IsTeamMember(const std::string&) const NOT_YET(CPlayerTeamSystem::IsTeamMember)
void CPlayerTeamSystem::Release() NOT_YET(CPlayerTeamSystem::Release)
void CPlayerTeamSystem::AddSelfInfo() NOT_YET(CPlayerTeamSystem::AddSelfInfo)
