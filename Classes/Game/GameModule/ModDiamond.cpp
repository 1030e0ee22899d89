/*
 * Describes the gem commands and registers them from Init, so they are unknown to the module until
 * Init has run. The three replies that carry gem lists share one layout, %d%[%d%d%d%d%d%d].
 */
#include "ModDiamond.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_TakeOnDiamond, 1, Ignored, "%d%d%d%l%d", ""},
    {CMD_TakeOffDiamond, 2, Ignored, "%d%d%d%d", ""},
    {CMD_GetDiamondData, 3, HANDLER_LATER, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_UpgradeDiamond, 4, Ignored, "%d%d%d%d", ""},
    {CMD_UpdateDiamondData, 6, HANDLER_LATER, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_GetOtherDiamondData, 7, HANDLER_LATER, "%s%d", "%d%[%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;

void CModDiamond::Init() { RegistHandleCMD(kCmds); }
