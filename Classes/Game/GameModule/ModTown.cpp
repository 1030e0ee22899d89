#include "ModTown.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Found.h"
#include "Game/Object/WorldManager.h"
#include "Stage/Log.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_EnterTown, 0, HANDLER_LATER, "%d", "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%s%d%d%d%d%d%d%d%d%d%[%d]"},
    {CMD_LeaveTown, 1, HANDLER_LATER, "", "%d"},
    {CMD_MoveTo, 2, HANDLER_LATER, "%[%t%t]", "%d%[%t%t]"},
    {CMD_GetPlayers, 3, HANDLER_LATER, "", "%[%d%d%d%s%t%t%d%d%b%d%d%b%b%d%s%b%b%d%d%d%d%d%d]"},
    {CMD_PlayerFllowRoleChange, 4, HANDLER_LATER, "", "%d%d"},
    {CMD_PlayerCount, 5, HANDLER_LATER, "", "%d"},
    {CMD_ViewAddNPC, 6, HANDLER_LATER, "", "%[%d%d%d%d%t%t%d%d%d%d%[%d]]"},
    {CMD_ViewRemoveNPC, 7, HANDLER_LATER, "", "%[%d]"},
    {CMD_ViewAddPlayer, 8, HANDLER_LATER, "", "%[%d%d%d%s%s%d%d%t%t%d%b%d%d%d%d%d%d%b%d%[%d]]"},
    {CMD_ViewRemovePlayer, 9, HANDLER_LATER, "", "%[%d]"},
    {CMD_StopMove, 10, On<&CModTown::Handle_StopMove>, "%d%d%d", "%l%d%d%d"},
    {CMD_FlyTo, 11, HANDLER_LATER, "%t%t", "%d%t%t"},
    {CMD_ViewAddPropBox, 12, HANDLER_LATER, "", "%[%d%d%t%t%d]"},
    {CMD_ViewRemovePropBox, 13, HANDLER_LATER, "", "%[%d]"},
    {CMD_EnterTownWithZone, 14, Ignored, "%d%d", ""},
    {CMD_SendTVMsg, 15, HANDLER_LATER, "", "%s%d%d"},
    {CMD_MapFly, 16, HANDLER_LATER, "%d", "%d"},
    {CMD_SetGirlMaster, 17, HANDLER_LATER, "%d%d%d%s", "%d%d%d%s"},
    {CMD_276, 18, Ignored, "%l%d%d%d%d%d", ""},
    {CMD_ViewAddSorvanPlayer, 19, HANDLER_LATER, "", "%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d]"},
    {CMD_ViewAddSorvanDropItem, 20, HANDLER_LATER, "", "%l%d%d%d%d%d%s"},
    {CMD_ViewAddSorvanSpecial, 21, HANDLER_LATER, "", "%l%d%d%d%s%l"},
    {CMD_ViewAddSorvanNPC, 22, On<&CModTown::Handle_ViewAddSorvanNPC>, "", "%d%l%s%s%d%d%d%d%d%d"},
    {CMD_ViewAddSorvanHero, 23, HANDLER_LATER, "", "%l%s%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewAddSorvanMonster, 24, On<&CModTown::Handle_ViewAddSorvanMonster>, "",
     "%d%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d"},
    {CMD_ViewAddSorvanPet, 25, HANDLER_LATER, "", "%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ViewRemoveSorvanObj, 26, On<&CModTown::Handle_ViewRemoveSorvanObj>, "", "%l"},
    {CMD_ResetPosition, 27, On<&CModTown::Handle_ResetPosition>, "", "%d%d"},
    {CMD_ServerMoveTo, 28, On<&CModTown::Handle_ServerMoveTo>, "%d%d%d%d%d%l%s", "%l%d%d%d"},
    {CMD_ViewAddSorvanTelePort, 29, HANDLER_LATER, "", "%l%d%d%d%s"},
    {CMD_TelePort, 30, HANDLER_LATER, "", "%[%d%d%d]"},
    {CMD_GatherMonster, 31, HANDLER_LATER, "", "%d%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_Teleport_Move, 32, HANDLER_LATER, "", "%l%d%d%d"},
    {CMD_SynGuildName, 33, HANDLER_LATER, "%l%s", "%l%s"},
    {CMD_ShowName, 34, HANDLER_LATER, "%l%s", "%l%s"},
    {CMD_PKValue, 35, HANDLER_LATER, "%l%d", "%l%d"},
    {CMD_SysServerTime, 36, On<&CModTown::Handle_SysServerTime>, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_FlyFeet, 37, Ignored, "%d%d%d%d%d", ""},
    {CMD_GetBossInfo, 38, HANDLER_LATER, "", "%d%[%d%s%d%s%d%d%s%s%d%d%d]"},
    {CMD_GetFubenTimes, 39, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_ViewAddSorvanStall, 40, HANDLER_LATER, "", "%l%d%d%d%d%s%s"},
    {CMD_SetSuggest, 41, Ignored, "%s", ""},
    {CMD_ViewAddSorvanPartner, 42, HANDLER_LATER, "", "%d%l%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l"},
    {CMD_ActorEnterTown, 43, On<&CModTown::Handle_ActorEnterTown>, "",
     "%l%d%d%d%s%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%s"},
    {CMD_OpenGmUI, 44, HANDLER_LATER, "", ""},
    {CMD_EnterGuaJiFuBen, 45, Ignored, "%d", ""},
    {CMD_GetFunbenCompletedAwards, 46, HANDLER_LATER, "%d", "%b%[%d%d%d%b%b%b]%[%d%d%d]"},
    {CMD_ViewAddSorvanRobot, 47, HANDLER_LATER, "", "%l%s%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;

void CModTown::Init() { RegistHandleCMD(kCmds); }

int CModTown::Request_EnterTown(int scene)
{
    if (!GetHero()) return -1;
    if (UIManager()) UIManager()->ShowState(WND_LoadingState);
    Send<CMD_EnterTown>(scene);
    return 0;
}

int CModTown::Request_EnterTownWithZone(int town, int zone)
{
    if (!GetHero()) return -1;
    if (UIManager()) UIManager()->ShowState(WND_LoadingState);
    Send<CMD_EnterTownWithZone>(town, zone);
    return 0;
}

// The server takes only steps that this client has signed.
int CModTown::Request_SorvanMoveTo(tagPOINT from, int direction, int length, int speed)
{
    const int64_t now = GetMSTime();
    std::string signature;
    for (const int64_t value :
         {int64_t(from.x), int64_t(from.y), int64_t(direction), int64_t(length), int64_t(speed), now})
        signature += tostring(value);
    signature = Md5(signature + Config("StepKey"));
    Send<CMD_ServerMoveTo>(from.x, from.y, direction, length, speed, now, signature);
    return 0;
}

int CModTown::Request_StopMove(tagPOINT at, int speed)
{
    Send<CMD_StopMove>(at.x, at.y, speed);
    return 1;
}

int CModTown::Request_SysServerTime()
{
    Send<CMD_SysServerTime>();
    return 1;
}

void CModTown::Handle_SysServerTime(const SYSTEMTIME_EX& date, int openDay, Skip)
{
    tTimeSystem::SetServerTime(date, openDay);
}

void CModTown::Handle_ServerMoveTo(CObject_PlayerNPC& who, int tile, int look, int aims)
{
    const fVector3 from = who.GetPosition();
    const fVector2 to{float((tile & 0xFFFF) * kTileWidth), float((tile >> 16 & 0xFFFF) * kTileHeight)};
    if ((aims & 0xFFFF) && who.IsMySelf()) {
        GetHero()->m_Destination.point = to;
        GetHero()->m_Destination.map = GetHero()->m_nMapID;
    }
    who.SetDirINT(look & 0xFFFF);
    who.SetRunFlag(look >> 16);
    who.PushCommand({.id = COMMAND_Move, .route = {{from.x, from.y}, {to.x, to.y}}});
}

void CModTown::Handle_StopMove(CObject_PlayerNPC& who, tagPOINT tile, Skip)
{
    const fVector2 place = CentreOf(tile);
    who.SetPosition({place.x, place.y, 0});
    if (who.IsMySelf()) who.OnMoveStop();
}

// He stands elsewhere than he thought, and goes on from there when he was on his way.
void CModTown::Handle_ResetPosition(CObject_PlayerMySelf& hero, tagPOINT tile)
{
    static int64_t last = 0; // seconds
    const fVector2 place = CentreOf(tile);
    const auto goal = hero.m_Destination;
    hero.SetPosition({place.x, place.y, 0});
    hero.OnMoveStop();
    const int64_t now = std::time(nullptr);
    if (goal.map != hero.m_nMapID || goal.point.x <= 0 || goal.point.y <= 0 || now - last <= 1) return;
    last = now;
    const tagPOINT to = CWorldManager::GetMapTilePos(goal.point.x, goal.point.y);
    if (CWorldManager::GetPointDis(hero.GetTile(), to) <= 1) return;
    stage::Log::line("************ the move town = %d , the current town = %d , the with = %d , the heigh = %d",
                     goal.map, hero.m_nMapID, CWorldManager::m_nCurMapWidth, CWorldManager::m_nCurMapHeight);
    if (!hero.m_Actions.StartMove()) CWorldManager::GetMe()->StartFarMove(hero, hero.GetTile(), to);
}
