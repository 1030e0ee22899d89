#include "ModChat.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ChatWithPlayers, 0, HANDLER_LATER, "%b%s%s%s", "%d%b"},
    {CMD_BroToPlayers, 1, HANDLER_LATER, "", "%d%[%d%s%b%b%b%s%s%s%d%d]"},
    {CMD_DiablePlayersTalk, 2, HANDLER_LATER, "%d", "%b"},
    {CMD_ShieldPlayersTalk, 3, HANDLER_LATER, "%d", "%b"},
    {CMD_ShieldPlayerList, 4, HANDLER_LATER, "", "%d%d"},
    {CMD_RemoveIP, 5, HANDLER_LATER, "%d", "%b"},
    {CMD_RemovePlayer, 6, HANDLER_LATER, "%d", "%b"},
    {CMD_Offline, 7, HANDLER_LATER, "%d", "%b"},
    {CMD_ChatToFriend, 8, HANDLER_LATER, "%d%d%s%d", "%d%d%d%s%s%d"},
    {CMD_CommitQuestion, 9, Ignored, "%d%s", ""},
    {CMD_AllCommitResponse, 10, HANDLER_LATER, "", "%[%l%d%s%s%s]"},
    {CMD_HasReadReponse, 11, Ignored, "%l", ""},
    {CMD_GMResponse, 12, HANDLER_LATER, "", "%l%s"},
    {CMD_ResponseSingle, 13, HANDLER_LATER, "%l", "%l%d%s%s%s"},
    {CMD_SetChatMsg, 14, HANDLER_LATER, "%d%s", "%d%s%s%d%d%d%d%d"},
    {CMD_SecretChatMsg, 15, HANDLER_LATER, "%s%s", "%s%s%d%d%d%d%d"},
    {CMD_DialogChat, 16, HANDLER_LATER, "%d%s%s", "%d%s%s%d%d%d%d"},
    {CMD_VoiceChat, 17, HANDLER_LATER, "%d%s%m", "%d%d%s%m%d%d%d%d"},
    {CMD_VoiceChatChannelID, 18, HANDLER_LATER, "", "%d%s%m%d%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;

void CModChat::Init() { RegistHandleCMD(kCmds); }
