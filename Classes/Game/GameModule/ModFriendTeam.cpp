// The team: asking, joining and leaving, and how its members are.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFriend.h"

// Functions 28 to 42 fill the gap between 27 and 43 in ModFriend.cpp, and both tables go to
// MODULE::ModFriend, so a new number has to be free in both. CMD_AddTeamMember and CMD_AddMember
// both carry a list of members that starts with %l%d%s, but the first wraps it in one int before
// and five after. A change to what a member holds touches both rows.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ApplyJoinTeam, 28, HANDLER_LATER, "%s", "%d%d%d%s"},
    {CMD_AnswerJoinTeam, 29, Ignored, "%d%d", ""},
    {CMD_InviteJoinTeam, 30, HANDLER_LATER, "%s", "%s"},
    {CMD_ResponseInviteJoinTeam, 31, Ignored, "%s%d%d", ""},
    {CMD_LeaveTeam, 32, Ignored, "", ""},
    {CMD_DestoryTeam, 33, Ignored, "", ""},
    {CMD_DeleteMember, 34, HANDLER_LATER, "", "%d"},
    {CMD_KickMember, 35, HANDLER_LATER, "%d", "%d"},
    {CMD_AddTeamMember, 36, HANDLER_LATER, "", "%d%[%l%d%s%d%d%d%d%d%d%d%d%d%d%d%d]%d%d%d%d%d"},
    {CMD_AddMember, 37, HANDLER_LATER, "", "%[%l%d%s%d%d%d%d%d%d%d%d%d%d%d%d]"},
    {CMD_SetCaption, 38, HANDLER_LATER, "%d", "%d"},
    {CMD_SetLoot, 39, Ignored, "%d", ""},
    {CMD_RollLevel, 40, Ignored, "%d", ""},
    {CMD_TeamMemberOffLine, 41, HANDLER_LATER, "", "%d"},
    {CMD_TeamMemberOnLine, 42, HANDLER_LATER, "", "%d"},
    {CMD_Team_HPMP, 47, HANDLER_LATER, "", "%d%d%d%d"},
    {CMD_TeamMemberLevel, 49, HANDLER_LATER, "", "%d%d"},
    {CMD_SetTeamID, 50, HANDLER_LATER, "", "%d%d%d"},
    {CMD_FreshDartResult, 51, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFriend, kCmds);
