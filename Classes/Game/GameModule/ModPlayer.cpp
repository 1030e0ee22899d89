/*
 * Registers a group of messages about the player under MODULE::ModPlayer, a module whose other
 * commands are spread over several files.
 */
#include "ModPlayer.h"

#include "ClientNet/Source/CommandTable.h"

// Rows are not sorted by function number: 200 comes before 5. Numbers 105 to 108 and 112 of this
// module are taken in ModPlayerAchieve.cpp, so look there too before adding one.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_47, 200, Ignored, "", "%b%d%[%s%l%F%[%s%d%[%d%s]%d%l]%s]%l%s%[%d%l%s]%f"},
    {CMD_BuyPower, 5, Ignored, "", "%b%t%b%b"},
    {CMD_GetPlayerFunc, 6, Ignored, "", "%[%d%b]"},
    {CMD_GetOtherPlayerInfo, 24, Ignored, "%d", "%d"},
    {CMD_get_player_war_cd_time, 41, Ignored, "", "%d"},
    {CMD_BackTimes, 47, Ignored, "%d", "%b%d"},
    {CMD_PlayerInfoContrast, 48, Ignored, "%d", "%[%d%d%s%d%d%d%d%d%d%d]"},
    {CMD_126, 131, Ignored, "%d", ""},
    {CMD_157, 219, Ignored, "", ""},
    {CMD_158, 220, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
