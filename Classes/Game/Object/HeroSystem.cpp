/*
 * Defines the companion system's accessor and two methods through macros from NotYet.h.
 */
#include "Game/Object/HeroSystem.h"

#include "NotYet.h"

CHeroSystem* GetHeroSystem() NOT_YET_GIVES(GetHeroSystem, &Neutral<CHeroSystem&>())
int CHeroSystem::GetFirstHeroID() const NOT_YET(CHeroSystem::GetFirstHeroID)
void CHeroSystem::Release() NOT_YET(CHeroSystem::Release)
