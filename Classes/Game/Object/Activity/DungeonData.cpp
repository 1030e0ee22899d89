#include "DungeonData.h"

#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/RoleData.h"

void ClaimDungeonAwards()
{
    if (std::exchange(RoleData<DungeonData>().offersAwards, false)) ModTown()->Request_GetFunbenCompletedAwards(1);
}
