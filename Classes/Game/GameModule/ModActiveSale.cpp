// Flash sales.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/FlashSales.h"

namespace {

void Handle_GetSeckillActiveInfo(const SecSkillInfo& sale) { RoleData<FlashSales>().push_back(sale); }

void Handle_SeckillActive(int result, Skip, Skip)
{
    if (result == 1) ModActive()->Request_GetSeckillActiveInfo();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSeckillActiveInfo, 1, On<Handle_GetSeckillActiveInfo>, "%d", "%d%d%d%d%[%d%d%l]"},
    {CMD_SeckillActive, 2, On<Handle_SeckillActive>, "%d%d%d", "%d%d%d"},
    {CMD_SECKILLOverFlag, 23, Ignored, "", ""}, // all of them are here
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetSeckillActiveInfo()
{
    RoleData<FlashSales>().clear();
    return Send<CMD_GetSeckillActiveInfo>(0);
}

int CModActive::Request_SeckillActive(int entry, int useIngots, int way)
{
    return Send<CMD_SeckillActive>(entry, useIngots, way);
}
