// Titles, ranks, peerage and VIP.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_VIPAuto, 70, Ignored, "", "%d%d%l"},
    {CMD_LoadPlayerTitle, 71, HANDLER_LATER, "%d", "%[%d]"},
    {CMD_PlayerTitle, 72, Ignored, "", "%d%d"},
    {CMD_AddTitle, 73, HANDLER_LATER, "", "%d%d"},
    {CMD_ChangeSuperTitle, 76, Ignored, "%d", "%d%d"},
    {CMD_GetRankData, 101, HANDLER_LATER, "%d", "%d%[%s%s%s%s%s%s]"},
    {CMD_ClearRedName, 102, Ignored, "%d", ""},
    {CMD_VIPLeftTime, 103, HANDLER_LATER, "", "%d%d"},
    {CMD_VIPWelfare, 104, HANDLER_LATER, "", ""},
    {CMD_TopTitles, 109, HANDLER_LATER, "%l%d", "%l%d"},
    {CMD_SendVipLevel, 217, HANDLER_LATER, "", "%l%d%d"},
    {CMD_GetJUEWEI_INFO, 226, HANDLER_LATER, "", "%d%d%d%d%d%d"},
    {CMD_JueweiPosActors, 227, HANDLER_LATER, "", "%[%d%s%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
