// Looking at other players and what they wear.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"

// Some formats are cut in the middle of a %d, with the % ending one literal and the d starting the
// next. C++ joins neighbouring literals, so no comma may come between them. CMD_LookOtherInfo and
// CMD_LookRobotInfo receive the same format and have to change together; they differ in what they
// send, a name or a 64-bit number.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ViewProfile, 27, HANDLER_LATER, "%d", "%[%d%d%d%d%d%d%l%l%l%l%l%l%l%l%d%d%d%d]"},
    {CMD_ViewProfileOver, 28, HANDLER_LATER, "%d", "%d"},
    {CMD_LookOtherInfo, 72, HANDLER_LATER, "%s",
     "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%F%F%F%F%F%F%d%d%d%d%d%d%d%[%l%d%"
     "d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_LookRankingsPlayerInfo, 76, HANDLER_LATER, "%d%s",
     "%s%d%d%d%d%s%d%d%d%d%d%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_LookRankingsPlayerMagicWeapon, 104, HANDLER_LATER, "%d%s", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_LookRobotInfo, 112, HANDLER_LATER, "%l",
     "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%F%F%F%F%F%F%d%d%d%d%d%d%d%[%l%d%"
     "d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);
