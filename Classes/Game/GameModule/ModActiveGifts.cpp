// Presents: for newcomers, VIPs and by lot.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/PackageAwards.h"
#include "Game/Object/VipRights.h"

namespace {

void Handle_GetNewManWelfare(int leftTime, int newcomer)
{
    RoleData<PackageAwards>().leftTime = leftTime;
    RoleData<PackageAwards>().isNewcomer = newcomer != 0;
}

void Handle_VIPAwardsInfo(const std::vector<VipRights::Right>& rows)
{
    auto& rights = RoleData<VipRights>().rights;
    if (rows.size() < rights.size()) std::ranges::copy(rows, rights.begin());
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_VIPAwardsInfo, 66, On<Handle_VIPAwardsInfo>, "", "%[%d%d%d]"},
    {CMD_LuckyGift, 120, HANDLER_LATER, "%d", "%d%d%d%d%[%d]"},
    {CMD_SendTransferLottery, 123, HANDLER_LATER, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_SendTransferInfo, 124, HANDLER_LATER, "", "%d%d%d%d%d%[%d%d%d%d%d%d]"},
    {CMD_SendTransferFlashInfo, 125, HANDLER_LATER, "", "%d%[%d%d%d%d%d%d]"},
    {CMD_DiscountItem, 144, HANDLER_LATER, "%d", "%d%d%[%d%d%d%d%d%d]"},
    {CMD_BuyDiscountItem, 145, Ignored, "%d%d%d", ""},
    {CMD_VIPAwardList, 156, HANDLER_LATER, "", "%d%[%d%d%d%d%d%d%d]"},
    {CMD_GetNewManWelfare, 170, On<Handle_GetNewManWelfare>, "%d", "%d%b"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetNewManWelfare(int entry) { return Send<CMD_GetNewManWelfare>(entry); }

int CModActive::Requset_VIPAwardList() { return Send<CMD_VIPAwardList>(); }
