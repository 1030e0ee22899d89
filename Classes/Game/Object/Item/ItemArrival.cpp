#include "ItemArrival.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Log.h"

namespace {

enum KNOWN { Stays, Moves, Leaves };     // one that is known learns its new values, and …
enum UNKNOWN { Ignored, Placed, Loose }; // into a cell, or forgotten when there is none; known without a cell

struct SWay {
    CMD reply;
    KNOWN known;
    UNKNOWN unknown;
};

constexpr SWay kWays[] = {
    {CMD_ObtainBagItems, Moves, Placed},       // all that lies in the bag,
    {CMD_WareHouseGetItems, Moves, Placed},    // in the warehouse,
    {CMD_SyncDiamonBag, Moves, Placed},        // among the soul stones
    {CMD_AddItem, Moves, Placed},              // what comes later
    {CMD_SysItemAttrib, Stays, Ignored},       // new values
    {CMD_Item_AddSellBackItem, Leaves, Loose}, // sold, and may be bought back
    {CMD_TargetAddDealItem, Stays, Loose},     // offered by the partner
    {CMD_SendHeroItem, Leaves, Loose},         // all that a companion wears
    {CMD_HeroTakeOnEquip, Leaves, Loose},      // what he puts on
    {CMD_HeroTackOffEquip, Stays, Ignored},    // what he takes off: its new cell came before
};

void Renew(CObject_Item& item, const SWay& way, const CObject_Item& values, BAG_TYPE container, int page)
{
    CObject_Item::VoleationItem(item, values);
    if (way.known == Moves) CObject_Bag::MoveItem(item, container, page);
    if (way.known == Leaves) CObject_Bag::TakeOutItem(item);
}

} // namespace

ItemArrival ReceiveItem(CMD reply, const ItemRow& row, BAG_TYPE container, int page)
{
    const SWay* found = std::ranges::find(kWays, reply, &SWay::reply);
    if (found == std::end(kWays)) {
        stage::Log::error("what becomes of the items of %s isn't in the table", CommandName(reply));
        return {};
    }
    const SWay& way = *found;
    auto values = std::make_unique<CObject_Item>();
    values->ItemJsonReSerialize(row);
    if (CObject_Item* item = FindItem(row.id)) {
        Renew(*item, way, *values, container, page);
        return {item};
    }
    CObject_Item* item = way.unknown == Ignored ? nullptr : AddItemMap(std::move(values));
    CObject_Bag* bag = item && way.unknown == Placed ? CObject_Bag::GetBag(container) : nullptr;
    if (item && way.unknown == Placed && !(bag && bag->AddItem(*item, page))) {
        DestroyItem(row.id);
        item = nullptr;
    }
    return {item, item != nullptr};
}

// On the way back all of them are told anew, bag by bag: none has gone before he is there.
void TellItemsChanged()
{
    CObject_Bag::LetIn();
    if (!LoginData::m_IsReLogin) Announce(UIEvent::UpdateItem);
}
