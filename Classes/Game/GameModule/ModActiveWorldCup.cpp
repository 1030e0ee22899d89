// Bets on the world cup.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetAllWorldCupInfo, 67, HANDLER_LATER, "", "%[%d]"},
    {CMD_GetMyWorldCupInfo, 68, HANDLER_LATER, "", "%[%d]"},
    {CMD_CathecticWorldCup, 69, Ignored, "%d%d", ""},
    {CMD_GetWinTeamInfor, 70, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
