// Flash sales.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Shop/FlashSales.h"

namespace {

FlashSales& Sales() { return RoleData<FlashSales>(); }

void Handle_GetSeckillActiveInfo(const SecSkillInfo& sale) { Sales().coming.push_back(sale); }

void Handle_SECKILLOverFlag()
{
    Sales().all = std::exchange(Sales().coming, {});
    TellAwardsChanged();
}

void Handle_SeckillActive(int result, Skip, Skip)
{
    Sales().refused = result != 1;
    if (result == 1) ModActive()->Request_GetSeckillActiveInfo();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSeckillActiveInfo, 1, On<Handle_GetSeckillActiveInfo>, "%d", "%d%d%d%d%[%d%d%l]"},
    {CMD_SeckillActive, 2, On<Handle_SeckillActive>, "%d%d%d", "%d%d%d", SENT::OnceSeen},
    {CMD_SECKILLOverFlag, 23, On<Handle_SECKILLOverFlag>, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetSeckillActiveInfo() { return Send<CMD_GetSeckillActiveInfo>(0); }

int CModActive::Request_SeckillActive(int entry, int useIngots, int way)
{
    return Send<CMD_SeckillActive>(entry, useIngots, way);
}
