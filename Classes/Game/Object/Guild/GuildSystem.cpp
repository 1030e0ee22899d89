#include "Game/Object/Guild/GuildSystem.h"

#include "NotYet.h"

CGuildSystem* GetGuildSystem() NOT_YET_GIVES(GetGuildSystem, &Neutral<CGuildSystem&>())
void CGuildSystem::Release() NOT_YET(CGuildSystem::Release)
