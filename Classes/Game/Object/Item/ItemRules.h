// What the numbers of an item tell: its kind, its template, packed effects and drops, the price of more cells.
#pragma once

class CObject_Item;
struct _DBC_ITEM_TEMPLATE;

// By the item's kind.
bool IsEquipProp(int kind);
bool IsSellEquip(int kind);
inline bool IsWeaponProp(int kind) { return kind == 1; }
inline bool IsQuestProp(int kind) { return kind == 101; }
inline bool IsFunctionProp(int kind) { return kind == 102; }
inline bool IsSlowMedicaments(int kind) { return kind == 103; }
inline bool IsFastMedicaments(int kind) { return kind == 104; }
inline bool IsMedicaments(int kind) { return IsSlowMedicaments(kind) || IsFastMedicaments(kind); }
inline bool IsHunStone(int kind) { return kind == 105; }
inline bool IsStoneProp(int kind) { return kind == 107; }
inline bool IsStuffProp(int) { return true; }
inline bool IsMoney(int) { return true; }
inline bool IsCommonProp(int kind) { return !IsEquipProp(kind) && !IsQuestProp(kind) && !IsStuffProp(kind); }
bool IsCanMoveAttribute(int kind);
bool IsDurableZero(int kind, int durability);
bool IsShowAttribute(int attribute);
bool IsInTenThousandths(int attribute); // so the lines of items hold it

// By its template.
bool IsWarSkillBook(int tid);
bool IsFaSkillBook(int tid);
bool IsDaoSkillBook(int tid);
inline bool IsSkillBook(int tid) { return IsWarSkillBook(tid) || IsFaSkillBook(tid) || IsDaoSkillBook(tid); }
bool IsBall(int tid);
bool IsSuiPian(int tid);
bool IsXunZhang(int tid);
bool IsDefineItem(int tid);
bool IsNewAwardProp(int tid);
bool IsNewManGiftSet(int tid);
bool IsExpItem(int tid);
bool IsUse(int tid);
inline bool IsBatchUse(int) { return false; }
bool IsNoCricleSubEquip(int tid);
bool IsCanMagicGeneral(int tid);
bool IsPercentMagicBead(int tid);
bool IsMagicWeaponMaterial(int tid);
bool IsMagicStone(int tid);
int CircleBonus(int tid, int circle, int attribute); // what a piece gives more of it
float StrengthBonus(int tid, int strength, int attribute);
bool IsShowEquipPreview(int tid);

// Whether a piece can still gain a rebirth, or be strengthened.
bool IsCanCircle(const CObject_Item* item);
bool IsCanStrong(const CObject_Item* item);

// Whether somebody may use it. The item itself can ask for more rebirths than its template.
struct Wearer {
    int circle = 0, level = 0, sex = 0, job = 0;
};
bool IsCanUseProp(const _DBC_ITEM_TEMPLATE& item, int needCircle, const Wearer& wearer);

// An effect is its key × 100,000,000 + its amount.
inline int GetEquipEffectKey(int64_t effect) { return int(effect / 100'000'000); }
inline int GetEquipEffectValue(int64_t effect) { return int(effect % 100'000'000); }
int64_t GetConvertEquipEffectValue(int64_t effect, int amount);
int64_t GetConvertEquipEffectChangeValue(int64_t effect, int change);
const char* GetEquipEffectName(int key);

// What a monster may drop, in decimal digits.
inline int GetDropGroupBindType(int64_t drop) { return int(drop % 10); }
inline int GetDropGroupBindRand(int64_t drop) { return int(drop % 10'000 / 10); }
inline int GetDropGroupMaxNum(int64_t drop) { return int(drop % 1'000'000 / 10'000); }
inline int GetDropGroupMinNum(int64_t drop) { return int(drop % 100'000'000 / 1'000'000); }
inline int GetDropGroupRand(int64_t drop) { return int(drop % 100'000'000'000 / 100'000'000); }
inline int GetDropGroupPropTID(int64_t drop) { return int(drop / 100'000'000'000); }

// Cells of bag and warehouse.
constexpr int kWornByHero = 9999;    // where all is that companions wear
int GetBagTypeByUIPos(int position); // a BAG_TYPE, or -1
inline int GetPackBagActiveCount(int cells) { return (cells - 56) / 7; }
inline int GetWareHouseActiveCount(int cells) { return cells / 25; }
inline int GetBagActPageNum(int cells) { return (cells + 55) / 56; }
inline int GetWareHouseActPageNum(int cells) { return (cells + 24) / 25; }
int GetBagActiveCostByCount(int count); // in ingots
int GetWareActiveCostByCount(int count);
int GetActivateNumBySuitFlag(int pieces);
float GetFixIQParam(int quality);
