// The castle that guilds fight for.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSbkRewardInfo, 130, HANDLER_LATER, "", "%s%s"},
    {CMD_SetSbkRewardRate, 131, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_ShowSbkRewardRateNotice, 133, HANDLER_LATER, "", "%s"},
    {Record<strResponseSBKInfo>, HANDLER_LATER},
    {Record<strSBKBaseInfo>, HANDLER_LATER},
    {Record<strSbkDefendInfo>, HANDLER_LATER},
    {Record<strTaxing>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
