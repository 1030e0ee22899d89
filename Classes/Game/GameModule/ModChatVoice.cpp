// Chat by voice.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModChat.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_VoiceChat, 17, HANDLER_LATER, "%d%s%m", "%d%d%s%m%d%d%d%d"},
    {CMD_VoiceChatChannelID, 18, HANDLER_LATER, "", "%d%s%m%d%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModChat, kCmds);
