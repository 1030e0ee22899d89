#include "ModEffect.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Effect_Add_Hp, 0, HANDLER_LATER, "", "%d%d"},
    {CMD_Effect_Add_Star, 1, HANDLER_LATER, "", "%d%d%l%l%l%l%l%l%l%l"},
    {CMD_BuffDetailInfo, 2, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModEffect, kCmds);
