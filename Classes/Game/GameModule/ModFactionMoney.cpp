// The guild's money, and what its members give.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetGuildZJ, 64, Ignored, "", ""},
    {CMD_TodayGX, 85, HANDLER_LATER, "", "%d"},
    {CMD_BuyGuildItem, 95, Ignored, "%d%d", ""},
    {CMD_SubmitGuildCoin, 101, Ignored, "%d%d", ""},
    {CMD_GuildTotalGX, 102, HANDLER_LATER, "", "%d"},
    {CMD_GetGuildCoin, 103, HANDLER_LATER, "", "%d"},
    {CMD_SetGuildCoin, 116, HANDLER_LATER, "", "%d"},
    {CMD_DealMoneyEnough, 127, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
