#include "ModEffect.h"

#include "ClientNet/Source/CommandTable.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/World/PlayerMySelf.h"

struct ItemEffects {
    std::array<int64_t, 8> words{};
};
static void Handle_Effect_Add_Star(int id, int stars, const ItemEffects& effects)
{
    CObject_Item* item = FindItem(id);
    if (!item) return;
    item->stars = uint8_t(stars);
    item->effects = effects.words;
    TellItemsChanged();
}

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Effect_Add_Hp, 0, Ignored, "", "%d%d"},
    {CMD_Effect_Add_Star, 1, On<Handle_Effect_Add_Star>, "", "%d%d%l%l%l%l%l%l%l%l"},
    {CMD_BuffDetailInfo, 2, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModEffect, kCmds);

int CModEffect::Request_BuffDetailInfo()
{
    if (GetHero()) Send<CMD_BuffDetailInfo>();
    return -1;
}
