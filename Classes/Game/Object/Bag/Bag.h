// The containers of one's own items. Their cells are numbered through, so that one number tells bag and cell: 1 to 196
// the bag, 201 to 217 what is worn, 301 to 400 the warehouse, 401 to 600 the soul stones. They hold ids, not items.
#pragma once

class CObject_Item;
struct _ITEM_INFO;

enum BAG_TYPE : int { BAG_Main = 0, BAG_Equipment = 1, BAG_Warehouse = 2, BAG_Hero = 4, BAG_Stones = 9 };

// Whose window the bag stands beside: Open(WND_SmallBag, PARTNER_Stall); the partner also closes it.
enum BAG_PARTNER {
    PARTNER_Shop,
    PARTNER_Warehouse,
    PARTNER_Trade,
    PARTNER_GuildDepot,
    PARTNER_TreasureHouse,
    PARTNER_Stall,
};

class CObject_Bag {
public:
    static CObject_Bag* GetBag(BAG_TYPE type);  // made when it is needed; null for those that aren't kept here
    static CObject_Bag* FindBag(BAG_TYPE type); // null when it has not been needed yet
    static CObject_Bag* GetBagByUIPos(int pos); // null likewise; never the soul stones
    static void Release();                      // all of them end

    BAG_TYPE GetBagType() const { return m_Type; }
    int GetBagBaseIndex() const { return m_nBase; }
    int GetBagMaxNum() const { return int(m_Cells.size()); }
    int GetActiveNum() const { return m_nActive; } // the first ones are unlocked
    void SetActiveNum(int cells);
    void OpenCells(int upTo); // none is ever locked again; more than there are change nothing
    int GetActiveUIPos() const { return m_nBase + m_nActive; } // the last one
    int GetBagValidPosNum() const;                             // how many of them are taken

    bool IsLegalUIPos(int pos) const { return pos > m_nBase && pos <= GetActiveUIPos(); }
    bool IsLegalMMPos(int cell) const { return cell >= 0 && cell < m_nActive; }
    int GetMMPos(int pos) const { return IsLegalUIPos(pos) ? pos - m_nBase - 1 : -1; }
    int GetUIPos(int cell) const { return IsLegalMMPos(cell) ? cell + m_nBase + 1 : -1; }
    bool IsBlankPos(int pos) const { return IsLegalUIPos(pos) && GetItemClientID(pos) <= 0; }
    bool IsFull() const; // locked cells count as free

    // The unlocked cells.
    int64_t GetItemClientID(int pos) const; // 0: empty, -1: no such cell
    CObject_Item* GetItem(int64_t id) const;
    CObject_Item* GetItemByUIPos(int pos) const;
    std::vector<CObject_Item*> Items() const;
    // Those that can be put together: -1 stands for any.
    std::vector<int64_t> GetBagSameItem(int tid, int bound, int circle, int level) const;

    // All cells.
    CObject_Item* GetItemObjByTID(int tid) const; // the first one
    int64_t GetItemIDByTID(int tid) const;        // -1: none
    int GetItemUIPOSByTID(int tid) const;         // -1: none
    // How many there are.
    int GetItemByTemplate(int tid) const;
    int GetItemByTemplateAndBind(int tid, bool bound) const;
    int GetItemByItemID(int64_t id) const;

    // Where an item of the kind would go, -1: nowhere. Pages are those of the warehouse.
    int GetFirstUsablePos(int kind, int page, int slot) const { return FirstUsable(m_Cells, kind, page, slot); }
    // Into the first usable cell. One that is here already moves there; when there is none, it stays. What is put on
    // takes its place from what was worn there.
    bool AddItem(int64_t id, int page = 0);
    bool AddItem(CObject_Item& item, int page = 0);
    // Out of its cell; the item itself stays known.
    bool DeleteItem(int pos);
    void RemoveItemByID(int64_t id);
    void ClearAllItem();

    static bool MoveItem(CObject_Item& item, BAG_TYPE type, int page = 0); // out of all others, once there is a cell
    static bool IsAwaited(int64_t id);                                     // there is none yet
    static void LetIn();                                                   // those, as far as there are cells now
    static void TakeOutItem(CObject_Item& item);                           // of all of them
    bool SwapItems(int pos1, int pos2);

    // What another player shows, in cells of its own.
    bool AddOtherPersonItem(int64_t id);
    int64_t GetOtherItemClientID(int pos) const;

    // By the cell's number alone, in bag, equipment and warehouse.
    static int64_t GetItemID(int pos);      // -1: no such container
    static bool DeleteProp(int pos);        // the item ends
    static bool DeletePropByID(int64_t id); // likewise
    static bool UitilizeItem(int pos);      // one of it is used up; only in the bag
    static bool ExchangeItems(int pos1, int pos2);

    static CObject_Item* GetItemByBagType(int64_t id, BAG_TYPE type);
    static void ClearBag(BAG_TYPE type);         // the items end
    static void ClearWareHouseByIndex(int page); // likewise
    static bool AddProp(const _ITEM_INFO& info);
    static void UpdateBagItems(const std::vector<_ITEM_INFO>& items);
    // Items for those in the cells. Those that come back keep what the short form doesn't tell, the others end.
    static void ReplaceItems(const std::vector<int>& cells, const std::vector<_ITEM_INFO>& items);
    static void CreateBagItem(BAG_TYPE type, const std::vector<_ITEM_INFO>& items);
    static void TrimBag(BAG_TYPE type); // sorts it

    // How many there are of a template.
    static int GetBagItemNum(BAG_TYPE type, int tid);
    static int GetBagBindItemNum(BAG_TYPE type, int tid);
    static int GetBagUnBindItemNum(BAG_TYPE type, int tid);
    static int GetBagItemNumByItemID(BAG_TYPE type, int64_t id);
    static int GetBagItemNumber(int tid) { return GetBagItemNum(BAG_Main, tid); }
    static int GetStoneBagItemNumber(int tid) { return GetBagItemNum(BAG_Stones, tid); }
    static int GetPackAndWareHouseNum(int tid) { return GetBagItemNumber(tid) + GetBagItemNum(BAG_Warehouse, tid); }
    static int GetAllBagItemNum(int tid) { return GetPackAndWareHouseNum(tid) + GetBagItemNum(BAG_Equipment, tid); }

    // What was sold to a shop, to be bought back.
    static void SellOutItem(int pos);
    static int64_t GetSellOutItem(int n); // from 1; -1: no more
    static void BuyBackItem(int64_t id);

    static int GetWarehouseIndexByUIPos(int pos); // its page, -1: elsewhere
    static int GetEquipTypeByBagUIPos(int pos);   // the kind that is worn there, 0: none
    static int GetEquipBagUIPosByType(int kind, int slot);

private:
    explicit CObject_Bag(BAG_TYPE type);
    using Cells = std::vector<int64_t>;
    int FirstUsable(const Cells& cells, int kind, int page, int slot) const;
    void Settle(int cell); // its item learns where it is

    const BAG_TYPE m_Type;
    int m_nBase = 0, m_nActive = 0;
    Cells m_Cells, m_OtherCells; // 0: empty
};

std::vector<CObject_Item*> ItemsOf(BAG_TYPE type); // in the unlocked cells
int GetRestOfTheBag();                             // free cells of the bag, -1 when there is none

using Slots = std::ranges::iota_view<int, int>;
Slots SlotsOf(int kind); // the one or two cells where it is worn
