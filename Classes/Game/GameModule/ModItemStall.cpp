// Stalls, the own one and those of others.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Money.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/StallData.h"

namespace {

// Its parameters follow what CMD_LeaveMsg receives, "%s%s", and not the "%l%s" that the same row
// sends; change them only together with the row.
void Handle_LeaveMsg(const std::string& from, const std::string& text)
{
    // Messages and sales share one StallRecord, but go to separate lists in it.
    StallRecord::Add(RoleData<StallRecord>().messages, {from, text});
}

// Keeps the line of text and adds the amount to a running sum. With 500 coins so far, a sale of
// 200 in MONEY_Coin makes 700; every other kind of money counts as ingots.
void Handle_GetStallBuyLog(const std::string& text, int money, int amount)
{
    // Must stay a reference, since additions to a copy would be lost on return.
    auto& record = RoleData<StallRecord>();
    StallRecord::Add(record.sales, text);
    (money == MONEY_Coin ? record.coins : record.ingots) += amount;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_IsCanStall, 78, HANDLER_LATER, "", "%d"},
    {CMD_ShutDownStall, 79, HANDLER_LATER, "", "%d"},
    {CMD_BuyStallItem, 80, Ignored, "%l%l%d%d", ""},
    {CMD_GetStallView, 81, HANDLER_LATER, "%l", "%l%s%[%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]%d%d]%d"},
    {CMD_LeaveMsg, 83, On<Handle_LeaveMsg>, "%l%s", "%s%s"},
    {CMD_GetStallBuyLog, 84, On<Handle_GetStallBuyLog>, "", "%s%d%d"},
    {CMD_IsSuccesStall, 85, HANDLER_LATER, "%s%[%l%d%d]", "%d"},
    {CMD_ShowStallState, 86, HANDLER_LATER, "", "%l%d%l"},
    {CMD_StallOpt, 87, HANDLER_LATER, "%d%l%d%d", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);
