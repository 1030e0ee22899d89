// The luck wheel, its treasure house and the treasure hunt.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_LuckOpt, 115, Ignored, "%d%d", ""},
    {CMD_LuckAwardList, 116, HANDLER_LATER, "", "%d%d%[%d%d%d]"},
    {CMD_DMKJRewardsItems, 117, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_LuckTurnTableData, 121, HANDLER_LATER, "%d", "%d%[%d%d]%d"},
    {CMD_GetLuckItems, 122, HANDLER_LATER, "%d", "%[%d%d]"},
    {CMD_LuckTableBag, 123, HANDLER_LATER, "%d", "%d%[%d%d%d]"},
    {CMD_GetItemFromLuckBag, 124, HANDLER_LATER, "%d%d%d%d", "%d%d%d%d"},
    {CMD_LuckWheelResultException, 126, HANDLER_LATER, "", "%d"},
    {CMD_ArrangeLuckTable, 132, Ignored, "", ""},
    {CMD_TreasureHuntItemData, 213, HANDLER_LATER, "", "%[%d]"},
    {CMD_TreasureHuntLuckValue, 214, HANDLER_LATER, "%d", "%d%d"},
    {CMD_TreasureHuntLog, 215, HANDLER_LATER, "", "%d%d%d%[%s%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
