// Escorts: their offer, the way and the end.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModQuest.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_OpenDartUI, 16, HANDLER_LATER, "", "%d%d%d%s%d%d%d%d%[%d%d%d]%d%s%d"},
    {CMD_StartAdvDart, 17, Ignored, "%d%d%d%d", ""},
    {CMD_DartActiveInfo, 18, HANDLER_LATER, "", "%l%s%d%d%d%d%s%d%s%[%d%d%d]"},
    {CMD_FreshAdvDart, 19, Ignored, "%d%d%d%d%d", ""},
    {CMD_DartOver, 21, HANDLER_LATER, "", ""},
    {CMD_DartAdvUIInfo, 22, HANDLER_LATER, "", "%d%d%d%s%d%d%d%d%[%d%d%d]%d%s%d%d%d"},
    {CMD_DartAdvResult, 23, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModQuest, kCmds);
