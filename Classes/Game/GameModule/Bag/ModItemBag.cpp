// Bag and equipment, and the cells that are bought.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

namespace {

void SellSilver(const CObject_Item& item)
{
    if (item.GetType() == ITEM_Silver && RoleData<VipRights>().Has(VipRights::SellAtOnce))
        ModItem()->Request_SellItemToNPC(item.id);
}

void Handle_ObtainBagItems(BAG_TYPE type, const std::vector<ItemRow>& rows)
{
    if (CObject_Bag::GetBag(type)) {
        CObject_Bag::ClearBag(type);
        for (const ItemRow& row : rows) ReceiveItem(CMD_ObtainBagItems, row, type);
    }
    CObject_Bag::TrimBag(BAG_Main);
    TellItemsChanged();
}

void Handle_ExchangeItems(int result, int from, int to)
{
    if (!Accepted(TBL_item_system_notice, result)) return;
    CObject_Bag::ExchangeItems(to, from);
    TellItemsChanged();
}

// What has moved on to another container only leaves its old place, also when it finds no cell there yet.
void Handle_DestroyItems(BAG_TYPE type, int64_t id)
{
    CObject_Bag* bag = CObject_Bag::GetBag(type);
    const CObject_Item* item = FindItem(id);
    if (!item) stage::Log::line("delete not find item = %lld  battype = %d", static_cast<long long>(id), type);
    if (item && bag && bag->IsLegalUIPos(item->uiPos)) {
        bag->DeleteItem(item->uiPos);
        if (!CObject_Bag::IsAwaited(id)) DestroyItem(id);
    }
    TellItemsChanged();
}

void Hanlde_UtilizeItems(int result, int pos)
{
    if (!Accepted(TBL_item_system_notice, result)) return;
    CObject_Bag::UitilizeItem(pos);
    TellItemsChanged();
}

void Handle_ClassifyItems(int result, BAG_TYPE type, const std::vector<_ITEM_INFO>& items)
{
    if (!Accepted(TBL_item_system_notice, result)) return;
    CObject_Bag::CreateBagItem(type, items);
    TellItemsChanged();
}

void Handle_AddItems(const std::vector<_ITEM_INFO>& items)
{
    CObject_Bag::UpdateBagItems(items);
    TellItemsChanged();
}

void Handle_DockItems(const std::vector<int>& emptied, const std::vector<_ITEM_INFO>& items)
{
    CObject_Bag::ReplaceItems(emptied, items);
    TellItemsChanged();
}

void Handle_DropItems(Skip, int id)
{
    if (CObject_Bag::DeletePropByID(id)) TellItemsChanged();
}

void Handle_SysItemAttrib(const std::vector<ItemRow>& rows)
{
    for (const ItemRow& row : rows)
        if (const CObject_Item* item = ReceiveItem(CMD_SysItemAttrib, row).item) SellSilver(*item);
    TellItemsChanged();
}

void Handle_AddItem(BAG_TYPE type, const std::vector<ItemRow>& rows)
{
    for (const ItemRow& row : rows) {
        const ItemArrival came = ReceiveItem(CMD_AddItem, row, type);
        if (!came.item) continue;
        SellSilver(*came.item);
        if (!came.isNew) continue;
        RoleData<ItemMarks>().isNew.insert(row.id);
        if (type == BAG_Main) OfferNewItem(*came.item);
        if (type == BAG_Main || type == BAG_Stones) NGuideMgr()->CreateGuide(TRIGGER_NewItem, row.tid);
    }
    TellItemsChanged();
}

void Handle_SyncDiamonBag(Skip, const std::vector<ItemRow>& rows)
{
    for (const ItemRow& row : rows) ReceiveItem(CMD_SyncDiamonBag, row, BAG_Stones);
    TellItemsChanged();
}

template <BAG_TYPE Type> void OpenCells(int below, int upTo)
{
    CObject_Bag* bag = CObject_Bag::FindBag(Type);
    if (!bag || bag->GetActiveNum() >= below) return;
    bag->OpenCells(upTo);
    TellItemsChanged();
}

void Handle_Split_Item(int result) { Accepted(TBL_item_system_notice, result); }

// A repair is told, too.
void Handle_FixEquip(int result) { ShowSysNotice(TBL_item_system_notice, result); }

void Handle_CombindItem(int result)
{
    if (result != 1) return;
    CObject_Bag::TrimBag(BAG_Main);
    TellItemsChanged();
}

// What the player who fights by himself leaves alone.
bool LeavesAlone(const CObject_ItemBox& box)
{
    if (!RoleData<HudData>().fightsByHimself) return false;
    const bool full = Settings().AutoGet == 1 && GetRestOfTheBag() <= Settings().Number_Box0;
    return full || !IsCanPickUpItem(box.m_nItemTID);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ObtainBagItems, 0, On<Handle_ObtainBagItems>, "%d", "%d%[" ITEM_ROW "]"},
    {CMD_ExchangeItems, 1, On<Handle_ExchangeItems>, "%d%d", "%d%d%d"},
    {CMD_DestroyItems, 2, On<Handle_DestroyItems>, "%l", "%d%l"},
    {CMD_UtilizeItems, 3, On<Hanlde_UtilizeItems>, "%d", "%d%d"},
    {CMD_ClassifyItems, 4, On<Handle_ClassifyItems>, "%d", "%d%d%[%d%d%d%d%d%d]"},
    {CMD_PickUpItem, 12, Ignored, "%l", "%l"},
    {CMD_Equip_Msg, 13, Ignored, "", "%d%d%d"},
    {CMD_AddItems, 14, On<Handle_AddItems>, "", "%[%d%d%d%d%d%d]"},
    {CMD_DockItems, 15, On<Handle_DockItems>, "", "%[%d]%[%d%d%d%d%d%d]"},
    {CMD_DropItems, 17, On<Handle_DropItems>, "%d%d", "%B%d"},
    {CMD_UseItem, 18, Ignored, "%l%d%d", ""},
    {CMD_SysItemAttrib, 19, On<Handle_SysItemAttrib>, "", "%[" ITEM_ROW "]"},
    {CMD_Active_PackBag, 20, On<OpenCells<BAG_Main>>, "%d", "%d%d", SENT::Once},
    {CMD_Active_WareHouse, 21, On<OpenCells<BAG_Warehouse>>, "", "%d%d", SENT::OnceSeen},
    {CMD_Split_Item, 22, On<Handle_Split_Item>, "%l%d", "%d"},
    {CMD_FixEquip, 23, On<Handle_FixEquip>, "%l%d%d", "%d", SENT::Once},
    {CMD_FixAllEquip, 24, On<Handle_FixEquip>, "%d%d", "%d", SENT::Once},
    {CMD_542, 29, Ignored, "%d", "%d"},
    {CMD_543, 30, Ignored, "%l%l", ""},
    {CMD_544, 31, Ignored, "%d", ""},
    {CMD_TakeOn_Equip, 32, Ignored, "%l%d", "%l%l%d%d"},
    {CMD_TakeOFF_Equip, 33, Ignored, "%l", "%l%l%d"},
    {CMD_AddItem, 34, On<Handle_AddItem>, "", "%d%[" ITEM_ROW "]"},
    {CMD_Item_Result, 42, Ignored, "", "%d%l"},
    {CMD_HideFathionCloth, 75, Ignored, "%d", ""},
    {CMD_OneKeyReEquip, 91, Ignored, "", "", SENT::Once},
    {CMD_OneKeySell, 92, Ignored, "%d%[%l%d]", "%d"},
    {CMD_OneKeyUse, 93, Ignored, "%[%d]", "%d"},
    {CMD_CombindItem, 94, On<Handle_CombindItem>, "%[%l%l]", "%d"},
    {CMD_SyncDiamonBag, 111, On<Handle_SyncDiamonBag>, "%d", "%d%[" ITEM_ROW "]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Response_ObtainBagItems(int bag) { return Send<CMD_ObtainBagItems>(bag); }
int CModItem::Respones_ClassifyBags(int bag) { return Send<CMD_ClassifyItems>(bag); }

int CModItem::Response_ExchangItem(int from, int to)
{
    CObject_Bag* source = CObject_Bag::GetBagByUIPos(from);
    const CObject_Bag* target = CObject_Bag::GetBagByUIPos(to);
    const CObject_Item* item = source ? source->GetItemByUIPos(from) : nullptr;
    if (from == to || !target || !item) return -1;
    const BAG_TYPE out = source->GetBagType(), into = target->GetBagType();
    if (out == into) return out != BAG_Equipment && source->SwapItems(to, from) ? 0 : -1;
    if (out == BAG_Equipment) return Request_TakeOFF_Equip(item->id);
    if (into == BAG_Equipment) return IsEquipProp(item->GetType()) ? Request_TakeOn_Equip(item->id, -1) : -1;
    return into == BAG_Main ? Request_ItemToBagFromWarehouse(CObject_Bag::GetWarehouseIndexByUIPos(from), item->id)
                            : Request_ItemToWarehousefromBag(CObject_Bag::GetWarehouseIndexByUIPos(to), item->id);
}

int CModItem::Request_DropItem(int64_t item) { return FindItem(item) ? Send<CMD_DestroyItems>(item) : -1; }

int CModItem::Request_UseItem(int64_t id, int forCompanion, int value)
{
    constexpr int drinking = 2;
    const CObject_PlayerMySelf* hero = GetHero();
    const CObject_Item* item = FindItem(id);
    if (!hero || !item || !item->GetTemplate()) return 0;
    if (RefusedAsOffered(id)) return 0;
    const int kind = item->GetType();
    if (hero->GetCircle() < (kind == ITEM_MagicWeapon ? 1 : item->circle)) Ask(BOX_NeedsRebirth); // the server decides
    if (IsMedicaments(kind)) PlaySpecialSound(drinking);
    return Send<CMD_UseItem>(id, forCompanion, value);
}

int CModItem::Request_Split_Item(int64_t id, int count)
{
    constexpr int tooMany = 24;
    const CObject_Item* item = FindItem(id);
    if (!item) return -1;
    if (count < item->count) return Send<CMD_Split_Item>(id, count);
    ShowSysNotice(TBL_item_system_notice, tooMany);
    return -1;
}

int CModItem::Request_ActivePackBag(int cells) { return Send<CMD_Active_PackBag>(cells); }
int CModItem::Request_ActiveWareHouse() { return Send<CMD_Active_WareHouse>(); }
int CModItem::Request_TakeOn_Equip(int64_t item, int slot) { return Send<CMD_TakeOn_Equip>(item, slot); }
int CModItem::Request_TakeOFF_Equip(int64_t item) { return Send<CMD_TakeOFF_Equip>(item); }
int CModItem::Reqeust_HideFathionCloth(int weapon) { return Send<CMD_HideFathionCloth>(weapon); }

int CModItem::Request_FixEquip(int64_t item, int mode, int money)
{
    return mode == 1 ? Send<CMD_FixEquip>(item, mode, money) : Request_OneKeyReEquip();
}
int CModItem::Request_FixAllEquip(int whose, int money) { return Send<CMD_FixAllEquip>(whose, money); }
int CModItem::Request_OneKeyReEquip() { return Send<CMD_OneKeyReEquip>(); }

int CModItem::Request_OneKeyUse(int64_t item, int count)
{
    constexpr int use = 1;
    if (RefusedAsOffered(item)) return 0;
    return Send<CMD_OneKeySell>(use, std::vector<ItemAmount>{{item, count}});
}
int CModItem::Request_CombindItem(const std::vector<ItemPair>& pairs) { return Send<CMD_CombindItem>(pairs); }

int CModItem::Request_Pickup_Item(int64_t id)
{
    constexpr int pause = 500; // milliseconds
    auto* box = Found<CObject_ItemBox>::Get(id);
    if (!box || LeavesAlone(*box) || GetMSTime() - box->m_nLastRequest < pause) return -1;
    box->m_nLastRequest = GetMSTime();
    return Send<CMD_PickUpItem>(id);
}
