// Bets on the world cup. Nothing shows what the server answers.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetAllWorldCupInfo, 67, Ignored, "", "%[%d]"},
    {CMD_GetMyWorldCupInfo, 68, Ignored, "", "%[%d]"},
    {CMD_CathecticWorldCup, 69, Ignored, "%d%d", ""},
    {CMD_GetWinTeamInfor, 70, Ignored, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetAllWorldCupTeamInfor() { return Send<CMD_GetAllWorldCupInfo>(); }

int CModActive::Request_GetMyWorldCupTeamInfor() { return Send<CMD_GetMyWorldCupInfo>(); }

int CModActive::Request_CathecticWorldCup(int team, int amount) { return Send<CMD_CathecticWorldCup>(team, amount); }

int CModActive::Request_GetWorldCupAwards() { return Send<CMD_GetWinTeamInfor>(); }
