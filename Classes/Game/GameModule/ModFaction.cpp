/*
 * Asks for a page of the guild's event log and stores the answer, beside a table of commands for
 * founding, joining and leading a guild. Request_EventRecord sends the page, and the reply reaches
 * Handle_EventRecord through the On<> entry, which puts it in the role's data.
 */
#include "ModFaction.h"

#include "ClientNet/Source/CommandTable.h"
#include "Game/Object/GuildData.h"
#include "Game/Object/RoleData.h"

namespace {

// The parameters follow the reply format %d%d%d%[%l%s] in order: three ints, then the bracketed
// group as a vector.
void Handle_EventRecord(int page, int pages, int records, const std::vector<GuildEvent>& events)
{
    // The whole record is replaced, so pages do not pile up and an empty reply leaves no events
    // from the page before.
    RoleData<GuildEvents>() = {page, pages, events};
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_CreateGuild, 52, Ignored, "%s", ""},
    {CMD_GetMemberList, 53, HANDLER_LATER, "", "%[%d%d%d%d%d%d%d%s%d%d%d%d%d%d%s]"},
    {CMD_LeaveGuild, 54, Ignored, "", ""},
    {CMD_AddOrLeaveGuild, 55, HANDLER_LATER, "", "%d%d%s%d%d%d%d"},
    {CMD_ApplyJoin, 56, HANDLER_LATER, "%d", ""},
    {CMD_GetGuildInfo, 58, HANDLER_LATER, "", "%d%d%d%s%s%s%s%s%d%d%d%d%s%d%d%d%d%d%s%d%d"},
    {CMD_NoGuild, 59, HANDLER_LATER, "", ""},
    {CMD_AgreeInviteGuild, 62, Ignored, "%d%l", ""},
    {CMD_2627, 65, Ignored, "%d%d", ""},
    {CMD_JoinGuildResult, 67, HANDLER_LATER, "%l%d%d", "%d%d"},
    {CMD_SetGuildMemo, 68, Ignored, "%d%s", ""},
    {CMD_RemoveMember, 69, Ignored, "%d", ""},
    {CMD_LeaderChange, 72, Ignored, "%d", "%d"},
    {CMD_ChangeGuildPos, 73, Ignored, "%d%d", "%d%d"},
    {CMD_CreateGuildResult, 75, HANDLER_LATER, "%d", "%d%d"},
    {CMD_EventRecord, 80, On<Handle_EventRecord>, "%d%d", "%d%d%d%[%l%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_EventRecord(int page, int lines) { return Send<CMD_EventRecord>(page, lines); }
