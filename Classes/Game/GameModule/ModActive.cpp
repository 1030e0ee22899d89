#include "ModActive.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ActiveTispBox, 3, HANDLER_LATER, "", "%s%d%d%d%d"},
    {CMD_GetWorldCultureInfo, 4, HANDLER_LATER, "", "%d%d%d%d"},
    {CMD_Interact, 12, Ignored, "%d%s", ""},
    {CMD_InteractResult, 13, HANDLER_LATER, "", "%[%d%d]"},
    {CMD_SendMsgToMove, 14, HANDLER_LATER, "", "%s%d%d%s%s"},
    {CMD_SecKillAchieve, 15, Ignored, "%d", ""},
    {CMD_ZhuMoJieZhen, 18, HANDLER_LATER, "%d%d%[%l]", "%d"},
    {CMD_14364, 27, Ignored, "", ""},
    {CMD_GetSignItems, 30, Ignored, "%d", ""},
    {CMD_ProOffLineMsgType, 31, Ignored, "%d", ""},
    {CMD_OpenHumor, 33, Ignored, "%d", ""},
    {CMD_UpGrandHumor, 34, Ignored, "", ""},
    {CMD_ChangeRoleName, 36, HANDLER_LATER, "%l%s", "%l%s"},
    {CMD_FastFinishActive, 48, HANDLER_LATER, "%d%d%s", "%d"},
    {CMD_MoreGetActive, 49, HANDLER_LATER, "%d%d%s", "%d"},
    {CMD_BreakGeneralEquip, 54, Ignored, "%[%l]", "%d"},
    {CMD_NetCheck, 74, HANDLER_LATER, "%d", "%d"},
    {CMD_ShowPostType, 146, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetWorldLevel() { return Send<CMD_GetWorldCultureInfo>(); }

int CModActive::Request_PostType() { return Send<CMD_ShowPostType>(); }
