// Steps and teleports.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Found.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Map/MapFlights.h"
#include "Game/Object/Map/WorldManager.h"
#include "Stage/Log.h"

using stage::Log::line;

namespace {

// At once; the own player's maps follow.
void Place(CObject_PlayerNPC& who, fVector2 point)
{
    who.SetPosition({point.x, point.y, 0});
    if (!who.IsMySelf()) return;
    who.OnMoveStop();
    Announce(UIEvent::posChange);
}

// And away from what the own player did.
void TakeTo(CObject_PlayerNPC& who, fVector2 point)
{
    const tagPOINT before = who.GetTile();
    Place(who, point);
    if (who.IsMySelf() && who.GetTile() != before) GetHero()->BreakOff();
}

void Handle_ServerMoveTo(CObject_PlayerNPC& who, int tile, int look, int aims)
{
    const fVector3 from = who.GetPosition();
    const fVector2 to{float((tile & 0xFFFF) * kTileWidth), float((tile >> 16 & 0xFFFF) * kTileHeight)};
    if ((aims & 0xFFFF) && who.IsMySelf()) {
        GetHero()->m_Destination.point = to;
        GetHero()->m_Destination.map = GetHero()->m_nMapID;
    }
    if (who.IsMySelf()) GetHero()->BreakOff();
    who.SetDirINT(look & 0xFFFF);
    who.SetRunFlag(look >> 16);
    who.PushCommand({.id = COMMAND_Move, .route = {{from.x, from.y}, {to.x, to.y}}});
}

void Handle_MoveTo(CObject_PlayerNPC& who, const std::vector<tagPOINT>& way) // map points
{
    constexpr size_t most = 200;
    SCommand_Object move{.id = COMMAND_Move};
    for (const tagPOINT point : std::span(way).first(std::min(most, way.size())))
        move.route.push_back({float(point.x), float(point.y)});
    who.PushCommand(move);
}

void Handle_StopMove(CObject_PlayerNPC& who, tagPOINT tile, Skip) { TakeTo(who, CentreOf(tile)); }

void Handle_FlyTo(CObject_PlayerNPC& who, tagPOINT point)
{
    TakeTo(who, {float(point.x), float(point.y)});
    who.StandUp();
}

void Handle_Teleport_Move(CObject_PlayerNPC& who, tagPOINT tile, Skip)
{
    TakeTo(who, CentreOf(tile));
    who.StandUp();
}

void Handle_TelePort(const std::vector<CCrossMapWalk::SGate>& gates) { GetCrossMapWalkMgr()->SetGates(gates); }

void Handle_MapFly(int count) { RoleData<MapFlights>().count = count; }

bool CanFly(const CObject_PlayerMySelf& hero, const _DBC_SCENE_CITY& scene)
{
    constexpr int free = 100;
    if (scene.level > 0 && hero.GetLevel() < scene.level) {
        line("Request_MapFly level cant...");
        return false;
    }
    if (hero.GetVipLevel() <= 0 && RoleData<MapFlights>().count >= free) {
        line("Request_MapFly flycount cant...");
        return false;
    }
    return true;
}

// He stands elsewhere than he thought, and goes on from there when he was on his way.
void Handle_ResetPosition(CObject_PlayerMySelf& hero, tagPOINT tile)
{
    constexpr int64_t rest = 1'000, moment = 2'000; // the server hears later of each step
    static int64_t last = -2 * rest;
    const auto goal = hero.m_Destination;
    const int64_t now = GetMSTime();
    const bool walks = hero.CharacterLogic_Get() == LOGIC_Move || now - hero.m_nArrivalTime <= moment;
    if (!walks || goal.map != hero.m_nMapID || goal.point.x <= 0 || goal.point.y <= 0 || now - last <= rest)
        return TakeTo(hero, CentreOf(tile));
    Place(hero, CentreOf(tile));
    last = now;
    const tagPOINT to = CWorldManager::GetMapTilePos(goal.point.x, goal.point.y);
    if (CWorldManager::GetPointDis(hero.GetTile(), to) <= 1) return;
    line("************ the move town = %d , the current town = %d , the with = %d , the heigh = %d", goal.map,
         hero.m_nMapID, CWorldManager::m_nCurMapWidth, CWorldManager::m_nCurMapHeight);
    if (!hero.m_Actions.StartMove()) CWorldManager::GetMe()->StartFarMove(hero, hero.GetTile(), to);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_MoveTo, 2, On<Handle_MoveTo>, "%[%t%t]", "%d%[%t%t]"},
    {CMD_StopMove, 10, On<Handle_StopMove>, "%d%d%d", "%l%d%d%d"},
    {CMD_FlyTo, 11, On<Handle_FlyTo>, "%t%t", "%d%t%t"},
    {CMD_MapFly, 16, On<Handle_MapFly>, "%d", "%d"},
    {CMD_ResetPosition, 27, On<Handle_ResetPosition>, "", "%d%d"},
    {CMD_ServerMoveTo, 28, On<Handle_ServerMoveTo>, "%d%d%d%d%d%l%s", "%l%d%d%d"},
    {CMD_TelePort, 30, On<Handle_TelePort>, "", "%[%d%d%d]"},
    {CMD_Teleport_Move, 32, On<Handle_Teleport_Move>, "", "%l%d%d%d"},
    {CMD_FlyFeet, 37, Ignored, "%d%d%d%d%d", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTown, kCmds);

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

int CModTown::Request_MoveTo(const std::vector<tagPOINT>& way)
{
    struct SPoint {
        short x, y;
    };
    std::vector<SPoint> points;
    for (const tagPOINT point : way) points.push_back({short(point.x), short(point.y)});
    if (!points.empty()) Send<CMD_MoveTo>(points);
    return -1;
}

int CModTown::Request_MapFly(int scene)
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return -1;
    line("Request_MapFly GetCity...");
    const auto* row = Row<_DBC_SCENE_CITY>(scene);
    if (!row) return -1;
    line("Request_MapFly GetCity success...");
    if (!CanFly(*hero, *row)) return -1;
    line("Request_MapFly SetChangeMapType...");
    Send<CMD_MapFly>(scene);
    line("Request_MapFly sendmsg...");
    return 0;
}

int CModTown::Request_FlyFeet(int a, int b, int c, int d, int e)
{
    Send<CMD_FlyFeet>(a, b, c, d, e);
    return 1;
}
