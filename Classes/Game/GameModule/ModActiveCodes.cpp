// Codes that are good for a present.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ValidateCode, 44, Ignored, "%d%s", ""},
    {CMD_ValidateCardFlag, 45, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_ValidateCardFlag() { return Send<CMD_ValidateCardFlag>(); }
