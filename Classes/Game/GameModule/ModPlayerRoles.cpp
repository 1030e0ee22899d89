// The roles of the account: making, deleting and choosing one.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_PlayerFirstInit, 1, HANDLER_LATER, "%d%s%d", "%b"},
    {CMD_PlayerNameDuplicate, 99, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_CreateRoleFailed, 128, HANDLER_LATER, "", "%d"},
    {CMD_DeleteActor, 129, Ignored, "%d%d", ""},
    {CMD_BackSelectRole, 133, Ignored, "", ""},
    {CMD_DeleteActorResult, 134, HANDLER_LATER, "", "%d%d%d"},
    {CMD_ActorSaveMySqlUnfinished, 135, HANDLER_LATER, "", "%d%d"},
    {CMD_EnterGame, 201, Ignored, "%d%d", ""},
    {CMD_GetRoleCreateTime, 230, HANDLER_LATER, "", "%d%d%s%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_EnterGame(int user, int role) { return Send<CMD_EnterGame>(user, role); }
