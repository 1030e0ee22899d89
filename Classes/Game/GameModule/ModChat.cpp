/*
 * Describes the text chat commands and hands them to MODULE::ModChat. The service and voice tables
 * use the same module, and no function number occurs twice among the three: 2 to 7 belong to
 * service, for instance.
 */
#include "ModChat.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ChatWithPlayers, 0, HANDLER_LATER, "%b%s%s%s", "%d%b"},
    {CMD_BroToPlayers, 1, HANDLER_LATER, "", "%d%[%d%s%b%b%b%s%s%s%d%d]"},
    {CMD_ChatToFriend, 8, HANDLER_LATER, "%d%d%s%d", "%d%d%d%s%s%d"},
    {CMD_SetChatMsg, 14, HANDLER_LATER, "%d%s", "%d%s%s%d%d%d%d%d"},
    {CMD_SecretChatMsg, 15, HANDLER_LATER, "%s%s", "%s%s%d%d%d%d%d"},
    {CMD_DialogChat, 16, HANDLER_LATER, "%d%s%s", "%d%s%s%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModChat, kCmds);
