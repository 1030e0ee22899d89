// What companions wear.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

template <CMD Reply> void PutOn(Hero_Obj& hero, const std::vector<ItemRow>& items)
{
    for (const ItemRow& row : items)
        if (CObject_Item* item = ReceiveItem(Reply, row).item) GetHeroSystem()->PutOn(hero, *item);
    TellItemsChanged();
}

void Hanlde_HeroTackOffEquip(Hero_Obj&, const std::vector<ItemRow>& items)
{
    for (const ItemRow& row : items)
        if (ReceiveItem(CMD_HeroTackOffEquip, row).item)
            GetHeroSystem()->TakeOff(row.id);
        else
            stage::Log::line("*****errorlog:the take not find the equip by bag");
    TellItemsChanged();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendHeroItem, 16, On<PutOn<CMD_SendHeroItem>>, "", "%d%[" ITEM_ROW "]"},
    {CMD_HeroTakeOnEquip, 17, On<PutOn<CMD_HeroTakeOnEquip>>, "%d%l", "%d%[" ITEM_ROW "]"},
    {CMD_HeroTackOffEquip, 18, On<Hanlde_HeroTackOffEquip>, "%d%l", "%d%[" ITEM_ROW "]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModGirl, kCmds);

int CModGirl::Request_TakeOnHeroEquip(int hero, int64_t item)
{
    return RefusedAsOffered(item) ? 0 : Send<CMD_HeroTakeOnEquip>(hero, item);
}

int CModGirl::Request_TakeOffHeroEquip(int hero, int64_t item) { return Send<CMD_HeroTackOffEquip>(hero, item); }
