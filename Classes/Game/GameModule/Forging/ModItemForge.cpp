// Forging: what it costs and what comes out.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Forging/ForgingData.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Found.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

using Materials = std::vector<ForgingData::Material>;

// Nothing is left of the last price.
ForgingData& NewPrice()
{
    auto& forging = RoleData<ForgingData>();
    forging.places = {};
    forging.materials.clear();
    forging.values.fill(-1);
    return forging;
}

std::span<const ForgingData::Material> Shown(const Materials& rows)
{
    return std::span(rows).first(std::min(rows.size(), ForgingData::Places().size()));
}

void Fill(ForgingData::Places& places, const Materials& rows) { std::ranges::copy(Shown(rows), places.begin()); }

// Only the first one belongs into place 0, any further one into 5.
void FillApart(ForgingData::Places& places, const Materials& rows)
{
    Fill(places, rows);
    bool taken = false;
    for (ForgingData::Material& material : places)
        if (material.place == 0 && std::exchange(taken, true)) material.place = 5;
}

void Handle_UpgradeEquipItems(int result, int id)
{
    if (!Accepted(TBL_item_system_notice, result)) return;
    if (CObject_Item* item = FindItem(id))
        item->level += item->level < INT_MAX;
    else
        stage::Log::line("强化物品不存在，服务器数据与客户端不一致，请检查！");
}

void Handle_AddEquipItemStars(int result, int equipment, int used)
{
    if (!Accepted(TBL_item_system_notice, result)) return;
    CObject_Item* material = FindItem(used);
    if (!material || !FindItem(equipment)) return stage::Log::line("服务器与客户端背包数据不一致，请检查！");
    if (material->count > 1)
        --material->count;
    else if (!CObject_Bag::DeletePropByID(used))
        return stage::Log::line("数据出现异常，请检查！");
    TellItemsChanged();
}

void Handle_InheritEquipItemStars(int result, Skip, Skip)
{
    if (!Accepted(TBL_item_system_notice, result)) return;
    stage::Log::line("Handle_InheritEquipItemStars   get bag prop");
    ModItem()->Response_ObtainBagItems(BAG_Main);
}

void Handle_NowEquipHight(CObject_PlayerMySelf&, int value, int item) { RoleData<EquipmentNews>() = {value, item}; }

void Handle_GetEquipUpdateInfo(int result, int chance, const Materials& rows)
{
    ForgingData& forging = NewPrice();
    forging.result = result;
    forging.chance = chance;
    Fill(forging.places, rows);
}

void Handle_GetEquipItemConsume(int operation, const Materials& rows)
{
    ForgingData& forging = NewPrice();
    forging.operation = operation;
    switch (operation) {
    case FORGING_Circle:
        return FillApart(forging.places, rows);
    case FORGING_Stone:
    case FORGING_FusedStone:
    case FORGING_MoveSpecial:
    case FORGING_ClearSpecial:
    case FORGING_MoveStrength: {
        const auto shown = Shown(rows);
        return forging.materials.assign(shown.begin(), shown.end());
    }
    case FORGING_MakeMagicWeapon:
    case FORGING_ChangeMagicWeapon:
        forging.weaponPlaces = {};
        return Fill(forging.weaponPlaces, rows);
    default:
        break;
    }
}

void Handle_GetEquipStrongInfo(int chance, const Materials& rows)
{
    ForgingData& forging = NewPrice();
    forging.chance = chance;
    FillApart(forging.places, rows);
}

void Handle_SendEquipAuthenticateConsumeMsg(int chance, const Materials& rows)
{
    ForgingData& forging = NewPrice();
    forging.chance = chance;
    Fill(forging.places, rows);
}

void Handle_GetItemOperComsume(Skip, const Materials& rows, const std::vector<int>& values)
{
    ForgingData& forging = NewPrice();
    Fill(forging.places, rows);
    std::copy_n(values.begin(), std::min(values.size(), forging.values.size()), forging.values.begin());
    forging.result = forging.values[1];
}

void Handle_GetFathionDressConsume(Skip, int becomes, const Materials& rows)
{
    auto& forging = RoleData<ForgingData>();
    const auto shown = Shown(rows);
    forging.materials.assign(shown.begin(), shown.end());
    forging.chance = becomes;
}

struct Composed {
    int kind = 0, item = 0, count = 0;
};

void Handle_GetItemCompositeComsume(int operation, int chance, int kind, const std::vector<Composed>& composed,
                                    const Materials& rows)
{
    auto& forging = RoleData<ForgingData>();
    forging.composition = operation;
    forging.compositionKind = kind;
    forging.chance = chance;
    forging.composed = ForgingData().composed;
    if (!composed.empty())
        forging.composed = {composed.back().kind, composed.back().item, composed.back().count, -1, 0};
    forging.materials = rows;
    for (auto& material : forging.materials)
        std::swap(material.place, material.price); // only here the price comes first
}

// What was asked for last. When something is missing for it, no result comes but the name of that.
struct Operation {
    std::vector<ForgedItem> items;
    int number = 0; // 0: none
    std::vector<int> choices;
    int times = 0; // that it is still to be answered
    int64_t since = 0;
};
struct OpenOperations {
    Operation last, refused;
};

void Handle_EquipOptypeResult(const ForgingData::Outcome& outcome)
{
    RoleData<ForgingData>().outcome = outcome;
    RoleData<ForgingData>().ordered.End();
    Operation& last = RoleData<OpenOperations>().last;
    if (outcome.operation == last.number && --last.times == 0) last = {};
}

void Handle_SysEquipAuthenticate(CObject_PlayerMySelf& hero, int times) { hero.m_Attrib.nIdentifyTimes = times; }

void Handle_GetMaterialsNotice(int item)
{
    constexpr int64_t patience = 10'000; // what comes later is about something else
    auto& [last, refused] = RoleData<OpenOperations>();
    RoleData<ForgingData>().ordered.End();
    refused = last;
    if (--last.times <= 0) last = {};
    if (GetMSTime() - refused.since > patience || IngotChoice(refused.number) < 0) refused = {};
    if (Row<_DBC_MATERIALSNOTICE>(item)) Open(WND_MaterialsNotice, item, refused.number);
}

void Handle_GetWishItemData(const WishBox& box) { RoleData<WishBox>() = box; }

void Handle_LostEquipNotice(int scene, int second, int third, const std::vector<int>& items)
{
    std::string names;
    for (const int item : items) names += CObject_Item::GetItemName(item) + ",";
    AddNotice({PENDING_LostItems, {scene, second, third, names}});
}

void Handle_RemoveBindMoney(int64_t id, int price)
{
    constexpr BOX unbind{20168};
    const CObject_Item* item = FindItem(id);
    const std::string circle = item && item->circle > 0 ? tostring(item->circle) + "转" : "";
    Ask(unbind, {price, item ? circle + item->GetName() : ""}, {id}, id);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_UpgradeEquipItems, 10, On<Handle_UpgradeEquipItems>, "%d", "%d%d"},
    {CMD_AddEquipItemStars, 11, On<Handle_AddEquipItemStars>, "%d%d", "%d%d%d", SENT::Once},
    {CMD_InheritEquipItemStars, 16, On<Handle_InheritEquipItemStars>, "%d%d%d", "%d%d%d"},
    {CMD_NowEquipHight, 26, On<Handle_NowEquipHight>, "", "%d%d"},
    {CMD_GetEquipUpdateInfo, 54, On<Handle_GetEquipUpdateInfo>, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_GetEquipItemConsume, 55, On<Handle_GetEquipItemConsume>, "%[%d%l]%d%[%d]", "%d%[%d%d%d%d%d]"},
    {CMD_OperateEquip, 56, Ignored, "%[%d%l]%d%[%d]", "", SENT::Once},
    {CMD_GetEquipStrongInfo, 57, On<Handle_GetEquipStrongInfo>, "", "%d%[%d%d%d%d%d]"},
    {CMD_SendEquipAuthenticateConsumeMsg, 58, On<Handle_SendEquipAuthenticateConsumeMsg>, "", "%d%[%d%d%d%d%d]"},
    {CMD_EquipOptypeResult, 59, On<Handle_EquipOptypeResult>, "", "%l%d%d"},
    {CMD_GetItemCompositeComsume, 71, On<Handle_GetItemCompositeComsume>, "", "%d%d%d%[%d%d%d]%[%d%d%d%d%d]"},
    {CMD_Equip_Insure, 73, Ignored, "%l%d", "", SENT::Once},
    {CMD_HighStrong, 74, Ignored, "%l%l%d", "", SENT::Once},
    {CMD_SysEquipAuthenticate, 77, On<Handle_SysEquipAuthenticate>, "", "%d"},
    {CMD_GetItemOperComsume, 95, On<Handle_GetItemOperComsume>, "", "%d%[%d%d%d%d%d]%[%d]"},
    {CMD_GetMaterialsNotice, 96, On<Handle_GetMaterialsNotice>, "", "%d"},
    {CMD_GetFathionDressConsume, 100, On<Handle_GetFathionDressConsume>, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_GetWishItemData, 105, On<Handle_GetWishItemData>, "%l", "%d%[%d%d%d%d%d%d]"},
    {CMD_GetChooseWishItem, 106, Ignored, "%l%d", ""},
    {CMD_LostEquipNotice, 108, On<Handle_LostEquipNotice>, "", "%d%d%d%[%d]"},
    {CMD_RemoveBindMoney, 109, On<Handle_RemoveBindMoney>, "%l", "%l%d"},
    {CMD_RemoveBind, 110, Ignored, "%l", "%l%d", SENT::Once},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Response_UpdateEquipItems(int pos) { return Send<CMD_UpgradeEquipItems>(pos); }
int CModItem::Response_AddEquipItemStars(int equipment, int material)
{
    return Send<CMD_AddEquipItemStars>(equipment, material);
}
int CModItem::Request_InheritEquipItemStars(int from, int to, int material)
{
    return Send<CMD_InheritEquipItemStars>(from, to, material);
}
int CModItem::Request_HighStrong(int64_t equipment, int64_t card, int value)
{
    return Send<CMD_HighStrong>(equipment, card, value);
}
int CModItem::Request_Equip_Insure(int64_t item, int times) { return Send<CMD_Equip_Insure>(item, times); }

int CModItem::Request_GetEquipItemConsume(const std::vector<ForgedItem>& items, int operation,
                                          const std::vector<int>& choices)
{
    return Send<CMD_GetEquipItemConsume>(items, operation, choices);
}
int CModItem::Request_OperateEquip(const std::vector<ForgedItem>& items, int operation, const std::vector<int>& choices)
{
    if (std::ranges::any_of(items, RefusedAsOffered, &ForgedItem::item)) return 0;
    const int sent = Send<CMD_OperateEquip>(items, operation, choices);
    if (CTapped::IsInVain()) return sent; // no answer comes
    Operation& last = RoleData<OpenOperations>().last;
    const bool isOpen = last.number == operation && RoleData<ForgingData>().ordered; // or it was refused
    const int times = isOpen ? last.times + 1 : 1;
    last = {items, operation, choices, times, GetMSTime()};
    RoleData<ForgingData>().ordered.Begin();
    return sent;
}
int CModItem::Request_FinishOperation()
{
    Operation refused = RoleData<OpenOperations>().refused; // it stays: he may have to say it again
    const size_t ingots = size_t(IngotChoice(refused.number));
    if (ingots >= refused.choices.size()) return 0;
    refused.choices[ingots] = 1;
    return Request_OperateEquip(refused.items, refused.number, refused.choices);
}
int CModItem::Request_TestMsg(int64_t item, int value)
{
    return Request_GetEquipItemConsume({{value, item}}, FORGING_Upgrade, {});
}

int CModItem::Request_RemoveBindMoney(int64_t item) { return Send<CMD_RemoveBindMoney>(item); }
int CModItem::Request_RemoveBind(int64_t item) { return Send<CMD_RemoveBind>(item); }
int CModItem::Request_GetWishItemData(int64_t box)
{
    RoleData<WishBox>() = {}; // was in another one
    return Send<CMD_GetWishItemData>(box);
}
int CModItem::Request_GetChooseWishItem(int64_t box, int item) { return Send<CMD_GetChooseWishItem>(box, item); }
