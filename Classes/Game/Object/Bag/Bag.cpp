#include "Bag.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr int kPage = 25; // cells of the warehouse
constexpr int kWarehouse = 300, kWarehouseCells = 100;
constexpr int kWornKinds[] = {1, 2, 3, 4, 5, 6, 6, 7, 7, 8, 9, 10, 11, 12, 13, 14, 15};
constexpr int kMostToJoin = 199;

struct Shape {
    BAG_TYPE type;
    int base, cells;
};
constexpr Shape kShapes[] = {{BAG_Main, 0, 196},
                             {BAG_Equipment, 200, int(std::size(kWornKinds))},
                             {BAG_Warehouse, kWarehouse, kWarehouseCells},
                             {BAG_Stones, 400, 200}};

int UnlockedCells(const Shape& shape)
{
    const auto* hero = GetHero();
    const CObj_HeroAttrib& attrib = hero ? hero->m_Attrib : CObj_HeroAttrib();
    if (shape.type == BAG_Main) return attrib.nBagActNum;
    return shape.type == BAG_Warehouse ? attrib.nWareHouseActNum : shape.cells;
}

std::map<BAG_TYPE, std::unique_ptr<CObject_Bag>>& AllBags()
{
    static auto& bags = *new std::map<BAG_TYPE, std::unique_ptr<CObject_Bag>>;
    return bags;
}

std::vector<int64_t>& Sold()
{
    static auto& ids = *new std::vector<int64_t>;
    return ids;
}

bool IsPage(int page) { return page >= 0 && page < kWarehouseCells / kPage; }

// What was told to come into a container without a free cell.
struct Awaited {
    int64_t id;
    BAG_TYPE type;
    int page;
};

std::vector<Awaited>& AllAwaited()
{
    static auto& items = *new std::vector<Awaited>;
    return items;
}

// How many there are of what is wanted.
template <class F> int Count(const std::vector<int64_t>& cells, F&& wanted)
{
    int count = 0;
    for (const int64_t id : cells) {
        const CObject_Item* item = id > 0 ? FindItem(id) : nullptr;
        if (item && wanted(*item)) count += item->count;
    }
    return count;
}

// The order of a sorted bag.
int GroupOf(const CObject_Item& item)
{
    constexpr int kAmongEquipment[] = {641, 933, 1577, 1949};
    const int kind = item.GetType();
    const bool groups[] = {IsEquipProp(kind) ||
                               std::ranges::find(kAmongEquipment, item.tid) != std::end(kAmongEquipment),
                           IsMedicaments(kind),
                           IsSkillBook(item.tid),
                           IsStoneProp(kind),
                           IsHunStone(kind),
                           IsQuestProp(kind),
                           true};
    return int(std::ranges::find(groups, true) - groups);
}

} // namespace

CObject_Bag::CObject_Bag(BAG_TYPE type) : m_Type(type)
{
    const auto& shape = *std::ranges::find(kShapes, type, &Shape::type);
    m_nBase = shape.base;
    m_Cells.resize(shape.cells);
    m_OtherCells.resize(shape.cells);
    SetActiveNum(UnlockedCells(shape));
}

CObject_Bag* CObject_Bag::GetBag(BAG_TYPE type)
{
    if (CObject_Bag* bag = FindBag(type)) return bag;
    if (type == BAG_Hero || type < BAG_Main) return nullptr;
    if (std::ranges::find(kShapes, type, &Shape::type) == std::end(kShapes)) {
        stage::Log::error("No Such Bag Type!!!");
        return nullptr;
    }
    return (AllBags()[type] = std::unique_ptr<CObject_Bag>(new CObject_Bag(type))).get();
}

CObject_Bag* CObject_Bag::FindBag(BAG_TYPE type)
{
    const auto found = AllBags().find(type);
    return found == AllBags().end() ? nullptr : found->second.get();
}

CObject_Bag* CObject_Bag::GetBagByUIPos(int pos) { return FindBag(BAG_TYPE(GetBagTypeByUIPos(pos))); }

void CObject_Bag::Release()
{
    AllBags().clear();
    Sold().clear();
    AllAwaited().clear();
}

void CObject_Bag::SetActiveNum(int cells)
{
    if (cells > GetBagMaxNum())
        stage::Log::error("errorlog:the active is error the activenum = %d  the size = %d  the type = %d", cells,
                          GetBagMaxNum(), m_Type);
    m_nActive = std::clamp(cells, 0, GetBagMaxNum());
}

void CObject_Bag::OpenCells(int upTo)
{
    if (upTo >= m_nActive && upTo <= GetBagMaxNum()) m_nActive = upTo;
}

int CObject_Bag::GetBagValidPosNum() const
{
    return m_nActive - int(std::count(m_Cells.begin(), m_Cells.begin() + m_nActive, 0));
}

bool CObject_Bag::IsFull() const { return std::ranges::find(m_Cells, 0) == m_Cells.end(); }

int64_t CObject_Bag::GetItemClientID(int pos) const { return IsLegalUIPos(pos) ? m_Cells[GetMMPos(pos)] : -1; }

CObject_Item* CObject_Bag::GetItem(int64_t id) const
{
    const auto end = m_Cells.begin() + m_nActive;
    return id > 0 && std::find(m_Cells.begin(), end, id) != end ? FindItem(id) : nullptr;
}

CObject_Item* CObject_Bag::GetItemByUIPos(int pos) const
{
    const int64_t id = GetItemClientID(pos);
    return id > 0 ? FindItem(id) : nullptr;
}

std::vector<CObject_Item*> CObject_Bag::Items() const
{
    std::vector<CObject_Item*> items;
    for (int pos = m_nBase + 1; pos <= GetActiveUIPos(); ++pos)
        if (CObject_Item* item = GetItemByUIPos(pos)) items.push_back(item);
    return items;
}

std::vector<int64_t> CObject_Bag::GetBagSameItem(int tid, int bound, int circle, int level) const
{
    const auto fits = [](int wanted, int value) { return wanted == -1 || wanted == value; };
    std::vector<int64_t> ids;
    for (const CObject_Item* item : Items())
        if (item->tid == tid && fits(bound, item->bound) && fits(circle, item->circle) && fits(level, item->level) &&
            item->count <= kMostToJoin && !WhereOffered(item->id))
            ids.push_back(item->id);
    return ids;
}

CObject_Item* CObject_Bag::GetItemObjByTID(int tid) const
{
    for (const int64_t id : m_Cells)
        if (CObject_Item* item = id > 0 ? FindItem(id) : nullptr; item && item->tid == tid) return item;
    return nullptr;
}

int64_t CObject_Bag::GetItemIDByTID(int tid) const
{
    const CObject_Item* item = GetItemObjByTID(tid);
    return item ? item->id : -1;
}

int CObject_Bag::GetItemUIPOSByTID(int tid) const
{
    const auto found = std::ranges::find(m_Cells, GetItemIDByTID(tid));
    return found == m_Cells.end() ? -1 : int(found - m_Cells.begin()) + m_nBase + 1;
}

int CObject_Bag::GetItemByTemplate(int tid) const
{
    return Count(m_Cells, [tid](const CObject_Item& item) { return item.tid == tid; });
}

int CObject_Bag::GetItemByTemplateAndBind(int tid, bool bound) const
{
    return Count(m_Cells, [=](const CObject_Item& item) { return item.tid == tid && (item.bound != 0) == bound; });
}

int CObject_Bag::GetItemByItemID(int64_t id) const
{
    return Count(m_Cells, [id](const CObject_Item& item) { return item.id == id; });
}

int CObject_Bag::FirstUsable(const Cells& cells, int kind, int page, int slot) const
{
    if (m_Type == BAG_Equipment) {
        const int pos = GetEquipBagUIPosByType(kind, slot), cell = GetMMPos(pos);
        if (kind <= 0 || cell < 0) return -1;
        if (cells[cell] == 0) return pos;
        stage::Log::error("ErrorLog****: the bag uipos = %d is not null type = %d, please check !", pos, m_Type);
        return -1;
    }
    if (m_Type == BAG_Warehouse && !IsPage(page)) return -1;
    const int from = m_Type == BAG_Warehouse ? page * kPage : 0;
    const int to = m_Type == BAG_Warehouse ? std::min(from + kPage, m_nActive) : m_nActive;
    for (int cell = from; cell < to; ++cell)
        if (cells[cell] == 0) return GetUIPos(cell);
    return -1;
}

void CObject_Bag::Settle(int cell)
{
    if (CObject_Item* item = m_Cells[cell] > 0 ? FindItem(m_Cells[cell]) : nullptr) item->uiPos = m_nBase + 1 + cell;
}

bool CObject_Bag::AddItem(int64_t id, int page)
{
    CObject_Item* item = FindItem(id);
    return item && AddItem(*item, page);
}

bool CObject_Bag::AddItem(CObject_Item& item, int page)
{
    const auto held = std::ranges::find(m_Cells, item.id);
    const bool isHere = held != m_Cells.end();
    const int kind = item.GetType(), from = int(held - m_Cells.begin());
    const int place = m_Type == BAG_Equipment ? GetEquipBagUIPosByType(kind, item.slot) : -1;
    const bool isWorn = isHere && GetMMPos(place) == from;
    if (!isWorn && GetEquipTypeByBagUIPos(place) == kind) DeleteItem(place);
    const int to = isWorn ? -1 : GetMMPos(GetFirstUsablePos(kind, page, item.slot));
    if (to >= 0) {
        if (isHere) *held = 0;
        m_Cells[to] = item.id;
    } else if (!isHere) {
        return false;
    }
    Settle(to >= 0 ? to : from);
    return true;
}

bool CObject_Bag::DeleteItem(int pos)
{
    const int cell = GetMMPos(pos);
    if (cell < 0) return false;
    if (CObject_Item* item = GetItemByUIPos(pos)) item->uiPos = 0;
    m_Cells[cell] = 0;
    return true;
}

void CObject_Bag::RemoveItemByID(int64_t id)
{
    const auto found = std::ranges::find(m_Cells, id);
    if (found != m_Cells.end()) *found = 0;
}

void CObject_Bag::ClearAllItem()
{
    for (int pos = m_nBase + 1; pos <= GetActiveUIPos(); ++pos) DeleteItem(pos);
}

bool CObject_Bag::MoveItem(CObject_Item& item, BAG_TYPE type, int page)
{
    CObject_Bag* to = GetBag(type);
    if (!to || (type == BAG_Warehouse && !IsPage(page))) return false;
    std::erase_if(AllAwaited(), [&](const Awaited& awaited) { return awaited.id == item.id; });
    if (!to->AddItem(item, page)) {
        AllAwaited().push_back({item.id, type, page});
        return false;
    }
    for (const auto& [_, bag] : AllBags())
        if (bag.get() != to) bag->RemoveItemByID(item.id);
    return true;
}

bool CObject_Bag::IsAwaited(int64_t id) { return std::ranges::count(AllAwaited(), id, &Awaited::id) > 0; }

void CObject_Bag::LetIn()
{
    for (const Awaited& awaited : std::exchange(AllAwaited(), {}))
        if (CObject_Item* item = FindItem(awaited.id)) MoveItem(*item, awaited.type, awaited.page);
}

void CObject_Bag::TakeOutItem(CObject_Item& item)
{
    std::erase_if(AllAwaited(), [&](const Awaited& awaited) { return awaited.id == item.id; });
    for (const auto& [_, bag] : AllBags()) bag->RemoveItemByID(item.id);
    item.uiPos = 0;
}

bool CObject_Bag::SwapItems(int pos1, int pos2)
{
    const int first = GetMMPos(pos1), second = GetMMPos(pos2);
    if (first < 0 || second < 0) return false;
    std::swap(m_Cells[first], m_Cells[second]);
    Settle(first);
    Settle(second);
    Announce(UIEvent::UpdateItem);
    return true;
}

bool CObject_Bag::AddOtherPersonItem(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    if (!item) return false;
    const auto held = std::ranges::find(m_OtherCells, id);
    if (held != m_OtherCells.end()) *held = 0;
    const int cell = GetMMPos(FirstUsable(m_OtherCells, item->GetType(), 0, item->slot));
    if (cell >= 0) m_OtherCells[cell] = id;
    return cell >= 0;
}

int64_t CObject_Bag::GetOtherItemClientID(int pos) const
{
    return IsLegalUIPos(pos) ? m_OtherCells[GetMMPos(pos)] : -1;
}

int64_t CObject_Bag::GetItemID(int pos)
{
    const CObject_Bag* bag = GetBagByUIPos(pos);
    return bag ? bag->GetItemClientID(pos) : -1;
}

bool CObject_Bag::DeleteProp(int pos)
{
    CObject_Bag* bag = GetBagByUIPos(pos);
    if (!bag) return false;
    const int64_t id = bag->GetItemClientID(pos);
    bag->DeleteItem(pos);
    if (id > 0) DestroyItem(id);
    return true;
}

bool CObject_Bag::DeletePropByID(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    CObject_Bag* bag = item ? GetBagByUIPos(item->uiPos) : nullptr;
    if (!bag || !bag->IsLegalUIPos(item->uiPos)) return false;
    bag->RemoveItemByID(id);
    DestroyItem(id);
    return true;
}

bool CObject_Bag::UitilizeItem(int pos)
{
    const CObject_Bag* bag = GetBagByUIPos(pos);
    if (!bag || bag->m_Type != BAG_Main) return false;
    CObject_Item* item = bag->GetItemByUIPos(pos);
    if (item && item->count > 1) {
        --item->count;
    } else if (item) {
        DeleteProp(pos);
    }
    return true;
}

bool CObject_Bag::ExchangeItems(int pos1, int pos2)
{
    CObject_Bag* bag1 = GetBag(BAG_TYPE(GetBagTypeByUIPos(pos1)));
    CObject_Bag* bag2 = GetBag(BAG_TYPE(GetBagTypeByUIPos(pos2)));
    if (!bag1 || !bag2) return false;
    if (bag1 == bag2) return bag1->SwapItems(pos1, pos2);
    const int cell1 = bag1->GetMMPos(pos1), cell2 = bag2->GetMMPos(pos2);
    if (cell1 < 0 || cell2 < 0) return false;
    std::swap(bag1->m_Cells[cell1], bag2->m_Cells[cell2]);
    bag1->Settle(cell1);
    bag2->Settle(cell2);
    return true;
}

CObject_Item* CObject_Bag::GetItemByBagType(int64_t id, BAG_TYPE type)
{
    const CObject_Bag* bag = FindBag(type);
    return bag ? bag->GetItem(id) : nullptr;
}

void CObject_Bag::ClearBag(BAG_TYPE type)
{
    for (const CObject_Item* item : ItemsOf(type)) DestroyItem(item->id);
    if (CObject_Bag* bag = FindBag(type)) bag->ClearAllItem();
}

void CObject_Bag::ClearWareHouseByIndex(int page)
{
    if (!IsPage(page)) return;
    for (int n = 1; n <= kPage; ++n) DeleteProp(kWarehouse + page * kPage + n);
}

bool CObject_Bag::AddProp(const _ITEM_INFO& info)
{
    const CObject_Bag* bag = GetBagByUIPos(info.uiPos);
    const CObject_Item* known = FindItem(info.id);
    const int before = known ? known->uiPos : 0;
    CObject_Item* item = bag ? UpdateItem(info) : nullptr;
    if (!item) return false;
    item->uiPos = before; // until it has moved
    return MoveItem(*item, bag->m_Type, std::max(GetWarehouseIndexByUIPos(info.uiPos), 0));
}

void CObject_Bag::UpdateBagItems(const std::vector<_ITEM_INFO>& items)
{
    for (const _ITEM_INFO& info : items)
        if (!AddProp(info)) stage::Log::error("AddProp Failure!");
    Announce(WND_SmallBag, UIEvent::UpdateItem);
}

void CObject_Bag::ReplaceItems(const std::vector<int>& cells, const std::vector<_ITEM_INFO>& items)
{
    std::vector<CObject_Item*> before;
    for (const int pos : cells) {
        CObject_Bag* bag = GetBagByUIPos(pos);
        CObject_Item* item = bag ? bag->GetItemByUIPos(pos) : nullptr;
        if (!item) continue;
        before.push_back(item);
        bag->DeleteItem(pos);
    }
    UpdateBagItems(items);
    for (const CObject_Item* item : before)
        if (item->uiPos == 0 && !IsAwaited(item->id)) DestroyItem(item->id);
}

void CObject_Bag::CreateBagItem(BAG_TYPE type, const std::vector<_ITEM_INFO>& items)
{
    const CObject_Bag* bag = FindBag(type);
    if (!bag) return;
    std::vector<int> cells(bag->m_nActive);
    std::iota(cells.begin(), cells.end(), bag->m_nBase + 1);
    ReplaceItems(cells, items);
}

void CObject_Bag::TrimBag(BAG_TYPE type)
{
    CObject_Bag* bag = FindBag(type);
    if (!bag || type == BAG_Equipment) return;
    std::vector<CObject_Item*> items = bag->Items();
    if (int(items.size()) != bag->GetBagValidPosNum()) {
        stage::Log::error("errorlog****: the trim bag = %d before num = %d  willtrim num = %d", type,
                          bag->GetBagValidPosNum(), int(items.size()));
        return;
    }
    std::ranges::sort(items, {},
                      [](const CObject_Item* item) { return std::tuple(GroupOf(*item), item->tid, item->id); });
    for (int cell = 0; cell < bag->m_nActive; ++cell) {
        bag->m_Cells[cell] = cell < int(items.size()) ? items[cell]->id : 0;
        bag->Settle(cell);
    }
}

int CObject_Bag::GetBagItemNum(BAG_TYPE type, int tid)
{
    const CObject_Bag* bag = FindBag(type);
    return bag ? bag->GetItemByTemplate(tid) : 0;
}

int CObject_Bag::GetBagBindItemNum(BAG_TYPE type, int tid)
{
    const CObject_Bag* bag = FindBag(type);
    return bag ? bag->GetItemByTemplateAndBind(tid, true) : 0;
}

int CObject_Bag::GetBagUnBindItemNum(BAG_TYPE type, int tid)
{
    const CObject_Bag* bag = FindBag(type);
    return bag ? bag->GetItemByTemplateAndBind(tid, false) : 0;
}

int CObject_Bag::GetBagItemNumByItemID(BAG_TYPE type, int64_t id)
{
    const CObject_Bag* bag = FindBag(type);
    return bag ? bag->GetItemByItemID(id) : 0;
}

void CObject_Bag::SellOutItem(int pos)
{
    CObject_Bag* bag = FindBag(BAG_Main);
    CObject_Item* item = bag ? bag->GetItemByUIPos(pos) : nullptr;
    if (!item) return;
    bag->DeleteItem(pos);
    item->uiPos = -1;
    Sold().push_back(item->id);
}

int64_t CObject_Bag::GetSellOutItem(int n) { return n >= 1 && n <= int(Sold().size()) ? Sold()[n - 1] : -1; }

void CObject_Bag::BuyBackItem(int64_t id)
{
    CObject_Bag* bag = FindBag(BAG_Main);
    if (!bag || !bag->AddItem(id)) return;
    const auto found = std::ranges::find(Sold(), id);
    if (found != Sold().end()) Sold().erase(found);
}

int CObject_Bag::GetWarehouseIndexByUIPos(int pos)
{
    return pos > kWarehouse && pos <= kWarehouse + kWarehouseCells ? (pos - kWarehouse - 1) / kPage : -1;
}

int CObject_Bag::GetEquipTypeByBagUIPos(int pos)
{
    return pos >= WORN_First && pos < WORN_First + int(std::size(kWornKinds)) ? kWornKinds[pos - WORN_First] : 0;
}

int CObject_Bag::GetEquipBagUIPosByType(int kind, int slot)
{
    const Slots slots = SlotsOf(kind);
    return slot != 0 ? slots.back() : slots.front();
}

std::vector<CObject_Item*> ItemsOf(BAG_TYPE type)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(type);
    return bag ? bag->Items() : std::vector<CObject_Item*>();
}

Slots SlotsOf(int kind)
{
    const auto found = std::ranges::equal_range(kWornKinds, kind);
    if (found.empty()) return {WORN_First, WORN_First + 1};
    const int first = WORN_First + int(found.begin() - std::begin(kWornKinds));
    return {first, first + int(found.size())};
}

int GetRestOfTheBag()
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    return bag ? bag->GetActiveNum() - bag->GetBagValidPosNum() : -1;
}
