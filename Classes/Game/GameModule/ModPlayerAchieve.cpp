// Achievements and their titles.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_AchieveData, 105, HANDLER_LATER, "", "%m%m"}, {CMD_AchieveAwards, 106, HANDLER_LATER, "%d", "%d%d"},
    {CMD_Titles, 107, HANDLER_LATER, "", "%m%d"},      {CMD_SetTitle, 108, Ignored, "%d", ""},
    {CMD_FinishAchieve, 112, HANDLER_LATER, "", "%d"}, {Record<strFinishAchieve>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
