// Game masters: questions to them, and what they may do.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModChat.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_DiablePlayersTalk, 2, HANDLER_LATER, "%d", "%b"},
    {CMD_ShieldPlayersTalk, 3, HANDLER_LATER, "%d", "%b"},
    {CMD_ShieldPlayerList, 4, HANDLER_LATER, "", "%d%d"},
    {CMD_RemoveIP, 5, HANDLER_LATER, "%d", "%b"},
    {CMD_RemovePlayer, 6, HANDLER_LATER, "%d", "%b"},
    {CMD_Offline, 7, HANDLER_LATER, "%d", "%b"},
    {CMD_CommitQuestion, 9, Ignored, "%d%s", ""},
    {CMD_AllCommitResponse, 10, HANDLER_LATER, "", "%[%l%d%s%s%s]"},
    {CMD_HasReadReponse, 11, Ignored, "%l", ""},
    {CMD_GMResponse, 12, HANDLER_LATER, "", "%l%s"},
    {CMD_ResponseSingle, 13, HANDLER_LATER, "%l", "%l%d%s%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModChat, kCmds);
