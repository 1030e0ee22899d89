/*
 * Fills items from the server's rows and answers questions about them, mostly by looking up the
 * template that tid names. Append creates items and ItemJsonReSerialize copies a row into each,
 * then scores equipment for the own player's job. The functions at the end accept a null item and
 * answer false, so callers can pass on what FindIn returns.
 */
#include "Item.h"

#include "ClientNet/Source/Rows.h"
#include "Engine/Base/Records/Item.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/EquipValuation.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

// A cell of the item's template; the usual value when there is no such row.
template <class Cell>
typename Cell::Value Column(int tid, Cell _DBC_ITEM_TEMPLATE::* column, typename Cell::Value usual = {})
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    return row ? typename Cell::Value(row->*column) : usual;
}

} // namespace

void Append(ItemList& list, const std::vector<ItemRow>& rows)
{
    // Adds to the list without clearing it or looking for ids that are already there. Each item
    // has its own allocation, so pointers from FindIn survive the growth of the list.
    for (const ItemRow& row : rows) list.emplace_back(std::make_unique<CObject_Item>())->ItemJsonReSerialize(row);
}

CObject_Item* FindIn(const ItemList& list, int64_t id)
{
    const auto found = std::ranges::find(list, id, [](const auto& item) { return item->id; });
    return found == list.end() ? nullptr : found->get();
}

CObject_Item* FindIn(const ItemList& list, int kind, int slot)
{
    // The slot matters only for kinds that can be worn in more than one; for others it is ignored
    // and the first item of the kind is taken.
    const bool twice = SlotsOf(kind).size() > 1;
    for (const auto& item : list)
        if (item->GetType() == kind && (!twice || item->slot == slot)) return item.get();
    return nullptr;
}

// The time is packed into one number: the year from bit 48 up, 16 bits for the month, then 8 each
// for day, hour, minute and second. 0x07E800050F0C1E00 is 2024, month 5, day 15, 12:30:00. Zero or
// less gives an empty time.
SYSTEMTIME_EX CObject_Item::GetExpiry() const
{
    if (expiry <= 0) return {};
    return {.year = int(expiry >> 48),
            .month = int(expiry >> 32 & 0xFFFF),
            .day = int(expiry >> 24 & 0xFF),
            .hour = int(expiry >> 16 & 0xFF),
            .minute = int(expiry >> 8 & 0xFF),
            .second = int(expiry & 0xFF)};
}

const _DBC_ITEM_TEMPLATE* CObject_Item::GetTemplate() const { return Row<_DBC_ITEM_TEMPLATE>(tid); }

bool CObject_Item::IsInTable() const
{
    if (GetTemplate()) return true;
    // Only an id that the table lacks is logged; an empty slot is no error, though it too gives
    // false.
    if (tid != 0) // an empty slot
        stage::Log::error("Client Item Temlate Data Different With Server's Data,Please Check! %d", tid);
    return false;
}

std::string CObject_Item::GetName() const { return GetItemName(tid); }
std::string CObject_Item::GetDesc() const { return Column(tid, &_DBC_ITEM_TEMPLATE::description); }
// Without a template this is -1, while the static GetItemType gives 0 for the same id.
int CObject_Item::GetType() const { return Column(tid, &_DBC_ITEM_TEMPLATE::type, -1); }
int CObject_Item::GetIconID() const { return Column(tid, &_DBC_ITEM_TEMPLATE::icon, -1); }
int CObject_Item::GetNeedLevel() const { return Column(tid, &_DBC_ITEM_TEMPLATE::level, -1); }
int CObject_Item::GetNeedJob() const { return Column(tid, &_DBC_ITEM_TEMPLATE::job, -1); }
int CObject_Item::GetIsInput() const { return Column(tid, &_DBC_ITEM_TEMPLATE::input, -1); }
int CObject_Item::GetIsDecompose() const { return Column(tid, &_DBC_ITEM_TEMPLATE::decompose, -1); }
int CObject_Item::GetInsurable() const { return Column(tid, &_DBC_ITEM_TEMPLATE::insured); }

void CObject_Item::ItemJsonReSerialize(const ItemRow& row)
{
    static_cast<ItemRow&>(*this) = row;
    if (!IsInTable()) return;
    const auto* hero = GetHero();
    // The score depends on the player's job, so none is worked out for items that are read before
    // he is there. They get one when their row is read again.
    if (hero && IsEquipProp(GetType())) score = EquipValuationSystem()->GetEquipValuation(*this, hero->GetJob());
}

// The values carry no names, only their places in the array, so their order is the format and must
// stay as it is.
void CObject_Item::ItemJsonSerialize(CJSON& rows) const
{
    CJSON_ARRAY* row = JSON_ARRAY();
    for (const int value : {int(id), tid, uiPos, count, level, stars}) row->Append(value);
    for (const int64_t effect : effects) row->Append(effect);
    for (const int value : {0, bound, durability, maxDurability}) row->Append(value);
    rows.AddArray(row);
}

void CObject_Item::VoleationItem(CObject_Item& to, const CObject_Item& from)
{
    if (to.id != from.id) return;
    // Saved first, because copying the row overwrites it: the item keeps its own expiry and takes
    // the rest of the row from the other.
    const int64_t expiry = to.expiry;
    static_cast<ItemRow&>(to) = from;
    to.expiry = expiry, to.stars = from.stars, to.score = from.score;
}

int CObject_Item::GetItemType(int tid) { return Column(tid, &_DBC_ITEM_TEMPLATE::type); }
std::string CObject_Item::GetItemName(int tid) { return Column(tid, &_DBC_ITEM_TEMPLATE::name); }

// Two lookups: the template gives an icon id, and the row of that id the path. If either is
// missing the path is empty.
std::string CObject_Item::GetItemIconPath(int tid)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    const auto* pictures = row ? Row<_DBC_EQUIP_RESOURSE>(row->icon) : nullptr;
    return pictures ? pictures->icon : std::string();
}

int GetItemCondValue(int tid, int condition)
{
    constexpr int kMost = 18;
    for (int n = 1; n <= kMost; ++n) {
        const auto* row = Row<_DBC_ITEM_COND>(int64_t(tid) * 10'000 + n);
        // The rows are numbered without gaps, so the first missing one ends the search; -1 then
        // says that the item has no such condition.
        if (!row) break;
        if (row->condition == condition) return row->value;
    }
    return -1;
}

bool IsCanUseProp(const CObject_Item* item, const Wearer& wearer)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    return row && IsCanUseProp(*row, item->circle, wearer);
}

bool IsDurableZero(const CObject_Item* item) { return item && IsDurableZero(item->GetType(), item->durability); }

bool IsAuthenticate(const CObject_Item* item)
{
    // Lines with attribute 0 are empty ones; an item that has only these, or no lines, gives
    // false.
    return item && std::ranges::any_of(item->Lines(), [](ItemLine line) { return line.attribute != 0; });
}

bool IsCanMoveAttribute(const CObject_Item* item) { return item && IsCanMoveAttribute(item->GetType()); }
