// The items that the client knows: one's own, and those that others show.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Item/ItemRules.h"

class CJSON;

// A line of an item's attributes, packed into one number: the attribute, its sign, its amount.
struct ItemLine {
    int attribute = 0, value = 0; // attribute 0: none

    ItemLine() = default;
    ItemLine(int attribute, int value) : attribute(attribute), value(value) {}
    explicit ItemLine(int packed)
        : attribute(packed & 0xFF),
          value((packed >> 8 & 0xFF) == 1 ? -(packed >> 16 & 0xFFFF) : packed >> 16 & 0xFFFF)
    {}
    float Amount() const { return IsInTenThousandths(attribute) ? float(value) * 0.0001F : float(value); }
};

// An item as replies bring it. Magic weapons and beads read it by other names: their stars or quality is the circle, a
// weapon's experience the durability.
#define ITEM_ROW "%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d"
struct ItemRow {
    int64_t id = 0;
    int tid = 0; // its template
    int circle = 0, level = 0, durability = 0, maxDurability = 0, count = 0, unread = 0;
    int slot = 0; // not 0: the second one, where its kind is worn twice
    int bound = 0;
    int line1 = 0, line2 = 0, line3 = 0; // what was found in it, see ItemLine
    int luck = 0, special = 0, insured = 0;
    int64_t expiry = 0;
    int sharpness = 0, line4 = 0;

    std::array<ItemLine, 4> Lines() const
    {
        return {ItemLine(line1), ItemLine(line2), ItemLine(line3), ItemLine(line4)};
    }
    // What a bead, or an item that stores experience, has of it: each of two numbers holds a half.
    int64_t Experience() const { return int64_t(maxDurability & 0xFFFF) << 16 | (durability & 0xFFFF); }
};

// The short form, which names its cell.
struct _ITEM_INFO {
    int64_t id = -1;
    int tid = -1, uiPos = 0, count = 0, level = 0, stars = 0;
};

struct _DBC_ITEM_TEMPLATE;
class CObject_Item;
using ItemList = std::vector<std::unique_ptr<CObject_Item>>;

void Append(ItemList& list, const std::vector<ItemRow>& rows);
CObject_Item* FindIn(const ItemList& list, int64_t id);
CObject_Item* FindIn(const ItemList& list, int kind, int slot); // the slot counts for what is worn twice

// An offer of a stall.
struct STALL_ITEM_INFO {
    ItemList items;
    int moneyType = 0, price = 0;
};

class CObject_Item : public ItemRow {
public:
    CObject_Item() : ItemRow{.id = -1, .tid = -1, .count = 1} { effects.fill(-1); }

    int uiPos = 0; // its cell; -1: sold, or kWornByHero
    int stars = 0;
    int score = 0; // what it adds to the player's power
    std::array<int64_t, 8> effects;
    bool inUse = false, chosen = false; // nobody sets these yet; what is chosen already isn't offered

    int64_t GetID() const { return id; }
    int GetIdTable() const { return tid; }
    int GetUIPos() const { return uiPos; }
    bool IsInCell() const { return uiPos > 0 && uiPos < kWornByHero; }
    void SetUIPos(int pos) { uiPos = pos; }
    int GetNumber() const { return count; }
    void SetNumber(int number) { count = number; }
    void SetIsUse(bool on) { inUse = on; }
    void SetIsChose(bool on) { chosen = on; }
    SYSTEMTIME_EX GetExpiry() const; // all 0: never

    const _DBC_ITEM_TEMPLATE* GetTemplate() const; // null when the table has no such row
    bool IsInTable() const;                        // it has; else that is logged
    std::string GetName() const;                   // empty without one, as is the next
    std::string GetDesc() const;
    int GetType() const; // the kind of item; -1 without a template, here and below
    int GetIconID() const;
    int GetNeedLevel() const;
    int GetNeedJob() const;
    int GetIsInput() const;
    int GetIsDecompose() const;
    int GetInsurable() const; // 0 without a template

    void ItemJsonReSerialize(const ItemRow& row);
    void ItemJsonSerialize(CJSON& rows) const; // appends it; others read only the low half of its id

    // One's own, in all containers, by id.
    static CObject_Item* AddItemMap(std::unique_ptr<CObject_Item> item); // takes the place of the same; null for id -1
    static CObject_Item* FindItem(int64_t id);
    static CObject_Item* FindItemByTID(int tid); // in a cell, the one with the lowest id
    static CObject_Item* FindItemByUIPos(int pos);
    static CObject_Item* CheckTheItemByTID(int tid); // the first in the bag
    static CObject_Item* NewItem(const _ITEM_INFO& info);
    static CObject_Item* UpdateItem(const _ITEM_INFO& info);               // makes it when it isn't known
    static void VoleationItem(CObject_Item& to, const CObject_Item& from); // what may change in play
    static void DestroyItem(int64_t id);
    static void Release(); // all of them end, and the lists below

    // Of a player one looks at, of his hero, stall and magic weapon; of one's own magic weapon and the beads that
    // aren't in it (bread, in old names); of mails.
    static ItemList &s_VectorTargetPlayerItem, &s_VectorOtherHeroItem, &s_VectorOtherMagicWeapon;
    static ItemList &s_VectorMagicWeapon, &s_VectorMagicBread, &s_EMailItemVec;
    static std::vector<STALL_ITEM_INFO>& s_VectorTargetStallItem;

    static CObject_Item* FindOtherTargetItem(int64_t id) { return FindIn(s_VectorTargetPlayerItem, id); }
    static CObject_Item* FindOtherHeroItem(int64_t id) { return FindIn(s_VectorOtherHeroItem, id); }
    static CObject_Item* GetOtherMagicWeapon(int64_t id) { return FindIn(s_VectorOtherMagicWeapon, id); }
    static CObject_Item* FindEquipBreadItem(int64_t id) { return FindIn(s_VectorMagicWeapon, id); }
    static CObject_Item* FindMagicBreadItem(int64_t id) { return FindIn(s_VectorMagicBread, id); }
    static CObject_Item* GetEMailItemByPID(int64_t id) { return FindIn(s_EMailItemVec, id); }
    static CObject_Item* GetTargetPlayerItemByType(int kind, int slot)
    {
        return FindIn(s_VectorTargetPlayerItem, kind, slot);
    }
    static CObject_Item* GetOtherHeroItemByType(int kind, int slot)
    {
        return FindIn(s_VectorOtherHeroItem, kind, slot);
    }
    static CObject_Item* GetOtherMainMagicWeapon();
    static CObject_Item* FindOtherStallItem(int64_t id);
    static CObject_Item* GetTargetStallItemByType(int kind, int slot);
    static void DelOtherStallItem(int64_t id); // with its offer

    static void DeleteTargetPlayerMap() { s_VectorTargetPlayerItem.clear(); }
    static void DeleteOtherHeroMap() { s_VectorOtherHeroItem.clear(); }
    static void DeleteOtherMagicWeaponMap() { s_VectorOtherMagicWeapon.clear(); }
    static void DeleteMagicWeaponMap() { s_VectorMagicWeapon.clear(); }
    static void DeleteMagicBreadMap() { s_VectorMagicBread.clear(); }
    static void DeleteEMailItmeVec() { s_EMailItemVec.clear(); }
    static void DeleteTargetStallMap() { s_VectorTargetStallItem.clear(); }

    // By template; nothing when there is no such row.
    static int GetItemType(int tid);
    static std::string GetItemName(int tid);
    static std::string GetItemIconPath(int tid);
};

int GetItemCondValue(int tid, int condition); // what the template asks for; -1: nothing

// The rules for an item at hand. None is usable, broken or authenticated.
bool IsCanUseProp(const CObject_Item* item, const Wearer& wearer);
bool IsCanUseProp(int64_t id); // by the own player
bool IsDurableZero(const CObject_Item* item);
bool IsDurableZero(int64_t id);
bool IsAuthenticate(const CObject_Item* item); // something was found in it
bool IsCanMoveAttribute(const CObject_Item* item);
