// What went on and was earned while the player was away.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModActive.h"

namespace {

void Handle_ProOffLineInfo(int found, int64_t, int kind)
{
    constexpr int kStall = 45;
    if (found != 0 && kind == kStall && UIManager() && !UIManager()->IsFormShow(WND_StallJournal))
        Open(WND_StallJournal);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetLogOutExp, 7, HANDLER_LATER, "", "%d%d"},
    {CMD_GetExpResult, 8, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_AddOffLineInfo, 10, HANDLER_LATER, "", "%l%d%s%s%d"},
    {CMD_ProOffLineInfo, 11, On<Handle_ProOffLineInfo>, "%l", "%d%l%d"},
    {CMD_LeftTime, 35, HANDLER_LATER, "", "%d"},
    {CMD_GetBaseExp, 72, HANDLER_LATER, "", "%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetLogOutExp() { return Send<CMD_GetBaseExp>(); }
