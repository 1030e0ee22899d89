#include "ModPaoShang.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Trade/PaoShangMgr.h"

namespace {

void Handle_GetPaoShangInfo(int result, int id, int value, int seconds, const std::vector<CPaoShangShop::Item>& goods)
{
    enum { Renewed = 0, AsItWas = 1 };
    if (result != Renewed && result != AsItWas) return;
    if (result == Renewed) {
        CPaoShangShop& shop = RoleData<PaoShangShops>()[id];
        shop = {.unread = value, .goods = goods};
        shop.left.Start(seconds);
    }
    Open(WND_PaoPaoState, id);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPaoShangInfo, 0, On<Handle_GetPaoShangInfo>, "%d%d", "%d%d%d%d%[%d%d%d]"},
    {CMD_BuyItem, 1, Ignored, "%d%d%d%d", "%d"},
    {CMD_SaleItem, 2, Ignored, "%d%d%d%d", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPaoShang, kCmds);

int CModPaoShang::Request_GetPaoShangInfo(int value1, int value2) { return Send<CMD_GetPaoShangInfo>(value1, value2); }

int CModPaoShang::Request_BuyItem(int value1, int value2, int value3, int value4)
{
    return Send<CMD_BuyItem>(value1, value2, value3, value4);
}

int CModPaoShang::Request_SaleItem(int value1, int value2, int value3, int value4)
{
    return Send<CMD_SaleItem>(value1, value2, value3, value4);
}
