#include "Game/Object/Friend/FriendSystem.h"

#include "NotYet.h"

CFriendSystem* GetFriendSystem() NOT_YET_GIVES(GetFriendSystem, &Neutral<CFriendSystem&>())
void CFriendSystem::Release() NOT_YET(CFriendSystem::Release)
