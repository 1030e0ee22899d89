// The own player enters a scene: the old one goes, and he stands in the new one.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Preload.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Load/VersionCheck.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/Surface.h"
#include "Stage/Log.h"

using P = CGameProcedure;
using stage::Log::line;

namespace {

struct SEnterTown {
    int64_t id = 0;
    int kind = 0; // of the scene; 1: a dungeon
    int role = 0, job = 0;
    std::string name, map, sceneName;
    int speed = 0; // milliseconds for a tile, here and below
    tagPOINT tile;
    int actor = 0, weapon = 0, ride = 0, swing = 0;
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    int columns = 0, rows = 0; // of the map
    int scene = 0, sex = 0;
    int unread1 = 0, unread2 = 0;
    int factionID = 0;
    std::string factionName;
};

// After a lost line he is still where he was, so nothing that he does ends: he may fight by himself all night.
bool ComesBack(const SEnterTown& entry)
{
    return LoginData::m_IsReLogin && CWorldManager::GetMe()->GetMapID() == entry.scene;
}

// Who comes anew, over a lost line or from another server, has been told already where he is now: the map still knows
// where he was.
int SceneBefore(const CObject_PlayerMySelf& hero)
{
    const int left = hero.m_nSceneKind < 0 ? CWorldManager::GetMe()->GetMapID() : -1;
    return left < 0 ? hero.m_nMapID : left;
}

void CloseWindows(bool comesBack)
{
    for (const WND window : {WND_FuHuoState, WND_FindItemState}) Close(window);
    if (comesBack) return; // he reads and writes on
    for (const WND window :
         {WND_ChatState, WND_SingleChatState, WND_FactionChatState, WND_PataState, WND_FuBenAwardState})
        Close(window);
}

void ClearWorld(CObjectManager& objects, const SEnterTown& entry)
{
    objects.ChangeSceneClear();
    if (GetHero()) GetHero()->GetSurfaceMgr().LeaveGround();
    CWorldManager& world = *CWorldManager::GetMe();
    world.ReleaseObjQueue();
    world.SetMap(entry.map, entry.columns, entry.rows);
    CWorldManager::m_szSceneName = entry.sceneName;
    line(
        "********** the enter info sceneid = %d ,the mapname = %s ,the width = %d , the heigh = %d ,the scenename = %s",
        entry.scene, entry.map.c_str(), entry.columns, entry.rows, entry.sceneName.c_str());
}

void Dress(CObject_PlayerMySelf& hero, const SEnterTown& entry)
{
    constexpr int jobs = 1'000;
    const auto* looks = entry.scene == kCastle ? Row<_DBC_CASTLE_LOOK>(int64_t(entry.job) * jobs + entry.sex) : nullptr;
    hero.SetSex(entry.sex);
    hero.SetPlayerJob(entry.job & 0xFF);
    hero.SetActorID(looks ? int(looks->actor) : entry.actor);
    hero.SetWeaponActorID(looks ? int(looks->weapon) : entry.weapon);
    hero.SetSwingActor(looks ? int(looks->swing) : entry.swing, true);
    hero.RideOnOrDown(entry.ride);
}

void EnterScene(CObject_PlayerMySelf& hero, const SEnterTown& entry, bool comesBack)
{
    constexpr int countsKills = 64;
    hero.m_nSceneKind = entry.kind;
    if (comesBack) {
        hero.Pause();
        hero.CObject_PlayerOther::SetTargetID(-1); // whom he talks with he sees again: the page stays
        Announce(UIEvent::TargetChanged, -1);
    } else {
        if (!hero.Does(DEED::Travel)) hero.BreakOff();
        SetAttackState(0);
        hero.SetTargetID(-1);
        RoleData<HudData>().showsKills = entry.scene == countsKills;
    }
    line("EnterCity  = %d", entry.scene);
    P::s_pProcEnter->EnterCity(entry.scene);
    hero.m_nMapID = entry.scene;
    hero.m_nRoleID = LoginData::m_nSelectRoleID = entry.role;
    CChoseRoleInfor::SaveChoseRoleInfor(RoleData<AccountRoles>().user, entry.role); // he may have just been made

    // The server tells how fast he walks. What he gains by running is added as he begins to, so he has to end before.
    if (hero.IsRun()) hero.SetRunFlag(false);
    hero.SetSpeed(entry.speed);
    hero.SetRunFlag(true);
    hero.SetCharName(entry.name);
    line("EnterTown %d   %d", entry.tile.x, entry.tile.y);
    hero.SetTilePosition(entry.tile.x, entry.tile.y);
    hero.SetGuildID(entry.factionID);
    hero.SetFactionName(entry.factionName);
    hero.SetMaxHp(entry.maxHp);
    hero.SetHp(entry.hp);
    hero.SetMaxMp(entry.maxMp);
    hero.SetMp(entry.mp);
    hero.StandUp();
    Dress(hero, entry);
    LoadUserDefualtInfo();
    CAssetsMgr::GetMe()->m_nNetType = CPlatformHelper::sharedHelper()->phoneNetType();
}

void Handle_ActorEnterTown(CObjectManager& objects, const SEnterTown& entry)
{
    const bool comesBack = ComesBack(entry);
    const int64_t who = int64_t(LoginData::s_nLoginServerID) << 32 | uint32_t(entry.role);
    Requests().OnBack(who); // before a window that closes asks for less
    if (LoginData::s_bPaid) LoginData::s_bPaid = ModPlayer()->Request_GetDrawYB() < 0;
    CMyTextureCache::m_isAsyncLoad = true;
    LoginData::s_FirstLogin = false;
    AskForNewVersion([](bool wanted) {
        if (wanted) Ask(BOX_NewVersion);
    });
    LoadDefaultModel();
    CRenderSystem::RemoveSenceLayerAllChild(LAYER_CURSOR, true); // what was on its way over the screen
    CloseWindows(comesBack);
    ClearWorld(objects, entry);

    if (CObject_PlayerMySelf* hero = GetHero()) {
        P::ReLoginEnd();
        const int before = SceneBefore(*hero);
        if (hero->m_nSceneKind == entry.kind && before == entry.scene) {
            hero->OnMoveStop();
            hero->SetTilePosition(entry.tile.x, entry.tile.y);
            Announce(UIEvent::posChange);
            if (P::s_pProcActive == P::s_pProcMain) Close(WND_LoadingState); // nothing is loaded
        } else {
            EnterScene(*hero, entry, comesBack);
            if (!comesBack) Announce(UIEvent::PlayerEnterGame, entry.scene, before);
            if (!comesBack && IsShowNewMan(entry.scene)) Open(WND_NewManState);
        }
        if (!comesBack) NGuideMgr()->OnEnterScene(before, entry.scene);
    }
    if (std::exchange(LoginData::m_IsReLogin, false)) {
        ShowWaiting(false); // for whom he has asked meanwhile
        TellItemsChanged();
        AskAgain();
    }
    SOCKET_BREAK_FLAG = SYSTEM_STATE_BREAK_FLAG = false;
    Net()->MakeCurrent(Net()->Socket()); // it may have been lost since the server sent this
    Net()->SetTickTime(GetMSTime());
    GetCrossServerMgr()->OnActorEnterScene();
}

// The same from older servers, which leave the map to the client's tables.
struct SOldEnterTown {
    int kind = 0, role = 0, job = 0, unread1 = 0;
    std::string name;
    int speed = 0;
    tagPOINT tile;
    int actor = 0, weapon = 0, ride = 0, swing = 0;
    int unread2 = 0, unread3 = 0, unread4 = 0;
    int factionID = 0;
    std::string factionName;
    int unread5 = 0, unread6 = 0, unread7 = 0;
    int scene = 0, hp = 0, maxHp = 0, mp = 0, maxMp = 0, sex = 0;
    std::vector<int> buffs;
};

void Handle_EnterTown(CObjectManager& objects, const SOldEnterTown& old)
{
    line("CModTown::Handle_EnterTown============================= %d  %d ", old.tile.x, old.tile.y);
    SEnterTown entry{.kind = old.kind,
                     .role = old.role,
                     .job = old.job,
                     .name = old.name,
                     .speed = old.speed,
                     .tile = old.tile,
                     .actor = old.actor,
                     .weapon = old.weapon,
                     .ride = old.ride,
                     .swing = old.swing,
                     .hp = old.hp,
                     .maxHp = old.maxHp,
                     .mp = old.mp,
                     .maxMp = old.maxMp,
                     .scene = old.scene,
                     .sex = old.sex,
                     .factionID = old.factionID,
                     .factionName = old.factionName};
    if (const auto* scene = Row<_DBC_SCENE_CITY>(old.scene)) {
        entry.map = scene->map;
        entry.sceneName = scene->name;
        entry.columns = scene->columns;
        entry.rows = scene->rows;
    }
    Handle_ActorEnterTown(objects, entry);
    for (const int buff : old.buffs)
        if (GetHero()) GetHero()->AddBuff(buff);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_EnterTown, 0, On<Handle_EnterTown>, "%d", "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%s%d%d%d%d%d%d%d%d%d%[%d]"},
    {CMD_GetPlayers, 3, Ignored, "", "%[%d%d%d%s%t%t%d%d%b%d%d%b%b%d%s%b%b%d%d%d%d%d%d]"},
    {CMD_PlayerFllowRoleChange, 4, Ignored, "", "%d%d"},
    {CMD_PlayerCount, 5, Ignored, "", "%d"},
    {CMD_ViewAddNPC, 6, Ignored, "", "%[%d%d%d%d%t%t%d%d%d%d%[%d]]"},
    {CMD_ViewRemoveNPC, 7, Ignored, "", "%[%d]"},
    {CMD_EnterTownWithZone, 14, Ignored, "%d%d", ""},
    {CMD_276, 18, Ignored, "%l%d%d%d%d%d", ""},
    {CMD_ActorEnterTown, 43, On<Handle_ActorEnterTown>, "", "%l%d%d%d%s%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTown, kCmds);

int CModTown::Request_EnterTown(int scene)
{
    if (!GetHero()) return -1;
    Open(WND_LoadingState, true);
    Send<CMD_EnterTown>(scene);
    return 0;
}

int CModTown::Request_EnterTownWithZone(int town, int zone)
{
    if (!GetHero()) return -1;
    Open(WND_LoadingState, true);
    Send<CMD_EnterTownWithZone>(town, zone);
    return 0;
}
