// Expeditions for the moon box.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuGongClose, 93, Ignored, "", ""},
    {CMD_MoonBoxItemData, 97, HANDLER_LATER, "", "%d%d"},
    {CMD_MoonBoxLeftTimes, 98, HANDLER_LATER, "", "%d%d"},
    {CMD_MoonBoxExplorerResult, 99, HANDLER_LATER, "", "%d%d%d%d"},
    {CMD_GetMoonBoxAward, 100, Ignored, "", ""},
    {CMD_ExplorerItemID, 105, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
