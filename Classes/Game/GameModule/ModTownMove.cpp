// Steps and teleports.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/ModTown.h"
#include "Game/Object/Found.h"
#include "Game/Object/WorldManager.h"
#include "Stage/Log.h"

namespace {

void Handle_ServerMoveTo(CObject_PlayerNPC& who, int tile, int look, int aims)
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

void Handle_StopMove(CObject_PlayerNPC& who, tagPOINT tile, Skip)
{
    const fVector2 place = CentreOf(tile);
    who.SetPosition({place.x, place.y, 0});
    if (who.IsMySelf()) who.OnMoveStop();
}

// He stands elsewhere than he thought, and goes on from there when he was on his way.
void Handle_ResetPosition(CObject_PlayerMySelf& hero, tagPOINT tile)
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

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_MoveTo, 2, HANDLER_LATER, "%[%t%t]", "%d%[%t%t]"},
    {CMD_StopMove, 10, On<Handle_StopMove>, "%d%d%d", "%l%d%d%d"},
    {CMD_FlyTo, 11, HANDLER_LATER, "%t%t", "%d%t%t"},
    {CMD_MapFly, 16, HANDLER_LATER, "%d", "%d"},
    {CMD_ResetPosition, 27, On<Handle_ResetPosition>, "", "%d%d"},
    {CMD_ServerMoveTo, 28, On<Handle_ServerMoveTo>, "%d%d%d%d%d%l%s", "%l%d%d%d"},
    {CMD_TelePort, 30, HANDLER_LATER, "", "%[%d%d%d]"},
    {CMD_Teleport_Move, 32, HANDLER_LATER, "", "%l%d%d%d"},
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
