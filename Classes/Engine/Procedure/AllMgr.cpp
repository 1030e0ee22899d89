#include "AllMgr.h"

#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/World/ObjectManager.h"
#include "Stage/Loop.h"

// What he has won may still wait behind a question.
static void ClaimAll()
{
    ClaimPassAward();
    ClaimDungeonAwards();
}

void CAllMgr::ReleaseObjMgr()
{
    ClaimAll();
    NGuideMgr()->Release();
    GetChatSystem()->Release();
    ReleaseReloginObjMgr();
    if (CWorldManager::GetMe()) {
        CWorldManager::GetMe()->Release();
        CWorldManager::GetMe()->ReleaseObjQueue();
    }
    if (CObjectManager::GetMe()) CObjectManager::GetMe()->Release();
    ReleaseRoleData(); // last: what goes may still write into it
}

void CAllMgr::ReleaseReloginObjMgr()
{
    GetGuildSystem()->Release();
    GetFriendSystem()->Release();
    GetHeroSystem()->Release();
    GetCrossMapWalkMgr()->Release();
    GetPlayerTeamSystem()->Release();
    CObject_Bag::Release();
    ReleaseLineData();
}

void CAllMgr::ReleaseMgr()
{
    ClaimAll();
    SaveUserDefualtInfo();
    stage::Loop::quit();
}

CAllMgr* AllMgr()
{
    static auto& manager = *new CAllMgr;
    return &manager;
}
