// What members say to each other, and how they call each other.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildChat, 66, HANDLER_LATER, "%s", "%s%s"},
    {CMD_CallMember, 70, HANDLER_LATER, "%s", "%l%s"},
    {CMD_AnswerCallMember, 71, Ignored, "%l%d", "%l%d"},
    {CMD_GuildHelp, 79, HANDLER_LATER, "", "%s%d%d%d"},
    {CMD_GuildItemCallPerson, 117, HANDLER_LATER, "", "%s%d%d%d%d"},
    {CMD_GuildDialogVoiceChat, 119, HANDLER_LATER, "%s%m", "%s%m"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
