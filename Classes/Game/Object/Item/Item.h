// An item. Whose items the client knows: KnownItems.h.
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

class CObject_Item : public ItemRow {
public:
    CObject_Item() : ItemRow{.id = -1, .tid = -1, .count = 1} { effects.fill(-1); }

    int uiPos = 0; // its cell; -1: sold, or kWornByHero
    int stars = 0;
    int score = 0; // what it adds to the player's power
    std::array<int64_t, 8> effects;

    bool IsInCell() const { return uiPos > 0 && uiPos < kWornByHero; }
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

    static void VoleationItem(CObject_Item& to, const CObject_Item& from); // what may change in play

    // By template; nothing when there is no such row.
    static int GetItemType(int tid);
    static std::string GetItemName(int tid);
    static std::string GetItemIconPath(int tid);
};

using ItemList = std::vector<std::unique_ptr<CObject_Item>>;

void Append(ItemList& list, const std::vector<ItemRow>& rows);
CObject_Item* FindIn(const ItemList& list, int64_t id);
CObject_Item* FindIn(const ItemList& list, int kind, int slot); // the slot counts for what is worn twice

int GetItemCondValue(int tid, int condition); // what the template asks for; -1: nothing

// The rules for an item at hand. None is usable, broken or authenticated.
bool IsCanUseProp(const CObject_Item* item, const Wearer& wearer);
bool IsDurableZero(const CObject_Item* item);
bool IsAuthenticate(const CObject_Item* item); // something was found in it
bool IsCanMoveAttribute(const CObject_Item* item);
