/*
 * Registers the messages of stage challenges under MODULE::ModMission, with the formats in which
 * they are sent and received.
 */
#include "ModMission.h"

#include "ClientNet/Source/CommandTable.h"
#include "NotYet.h"

// Function numbers count within a module: 0 is CMD_GetSections here and CMD_RideOnOrOff under
// ModPet. The receive format of CMD_Fight_Monster is one string in three literals, the last cut
// between % and t, so no comma may come between them. Its lists nest, and each "%[" needs its own
// "]" when a field is added or taken out.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSections, 0, HANDLER_LATER, "%d", "%[%d%d%d%d%d]"},
    {CMD_EnterSections, 1, HANDLER_LATER, "%d", "%b%d%d%b%d%d"},
    {CMD_Fight_Monster, 2, Ignored, "%d%b",
     "%d%d%b%[%d%[%d%s%[%d%s%s%d%d%d%t%b%d]%d%d%d%t%d%s%d%d]%[%[%d%d%t%[%t]%d%d%d%d%b%[%d%t%[%t]%d%d%d%b%b%b]%[%b%s]]]]"
     "%[%d%d]%[%d%b]%[%d%b]%[%[%s%[%s%s%t%d%d%b%t%t%t%t%t%t%t%d%d%d]]%[%s%[%s%s%t%d%d%b%t%t%t%t%t%t%t%d%d%d]]]%d%b%t%"
     "t"},
    {CMD_RankMission, 3, Ignored, "", "%t%t%b%b%b%d%d%[%d%d]%t"},
    {CMD_OpenBox, 4, HANDLER_LATER, "", "%d%d%d"},
    {CMD_PickUpAward, 5, HANDLER_LATER, "", "%b"},
    {CMD_Award, 6, HANDLER_LATER, "", "%d%l%[%d%d]"},
    {CMD_StartPractice, 7, Ignored, "%d%d", ""},
    {CMD_CancelMissionPractice, 8, Ignored, "", "%d"},
    {CMD_1033, 9, Ignored, "", ""},
    {CMD_1034, 10, Ignored, "", ""},
    {CMD_HasChallengeTimes, 11, Ignored, "", "%d%d%d"},
    {CMD_MissionPass, 12, HANDLER_LATER, "", "%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModMission, kCmds);

int CModMission::Request_EnterSections(int) NOT_YET(CModMission::Request_EnterSections)
