/*
 * Answers questions about items from their numbers. Kinds, attributes and template ids are tested
 * against fixed ranges through In, while bonuses, limits and previews come from the game's tables.
 * The rest is arithmetic on packed effects, cell positions and prices. Nothing here changes an
 * item or keeps state, so the functions can be called in any order once the tables are there.
 */
#include "ItemRules.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemKind.h"

namespace {

struct Span {
    int first, last;
    // Not explicit, so that a list can mix single numbers with ranges, as in {{33, 44}, 46}.
    constexpr Span(int one) : first(one), last(one) {}
    constexpr Span(int first, int last) : first(first), last(last) {}
};

bool In(int number, std::initializer_list<Span> spans)
{
    return std::ranges::any_of(spans, [&](Span span) { return number >= span.first && number <= span.last; });
}

} // namespace

bool IsEquipProp(int kind) { return In(kind, {{1, 16}, {49, 54}}); }
bool IsSellEquip(int kind) { return In(kind, {{1, 10}}); }
// Of the equipment this leaves kinds 1 to 10, 16 and 49 to 54.
bool IsCanMoveAttribute(int kind) { return IsEquipProp(kind) && !In(kind, {{11, 15}}); }
bool IsDurableZero(int kind, int durability)
{
    // A magic weapon keeps its experience in the durability, so 0 there doesn't mean worn out.
    return durability <= 0 && !IsHunStone(kind) && kind != ITEM_MagicWeapon;
}
bool IsShowAttribute(int attribute) { return !In(attribute, {499, 500, 630}); }

bool IsInTenThousandths(int attribute)
{
    // Up to 32 only the even attributes count, from 33 to 44 all of them. ItemLine::Amount relies
    // on this: 250 of attribute 2 is 0.025, of attribute 3 it is 250.
    return (attribute % 2 == 0 && In(attribute, {{2, 32}})) ||
           In(attribute, {{33, 44}, 46, 48, 50, 52, 54, 64, 66, 69, 72, 74, 76, 78, 80, 84, 88, 90, {96, 111}, 140});
}

bool IsWarSkillBook(int tid) { return In(tid, {{424, 429}, {705, 709}, {1411, 1414}, 1425, {1745, 1747}}); }
bool IsFaSkillBook(int tid) { return In(tid, {{430, 439}, {710, 714}, {1415, 1419}, {1748, 1750}}); }
bool IsDaoSkillBook(int tid) { return In(tid, {{440, 450}, {715, 719}, {1420, 1424}, {1751, 1753}}); }
bool IsBall(int tid) { return In(tid, {{280, 283}}); }
bool IsSuiPian(int tid) { return In(tid, {680, 681}); }
bool IsXunZhang(int tid) { return In(tid, {{692, 701}}); }
bool IsDefineItem(int tid) { return In(tid, {{273, 275}, 277, 278, 1172}); }
bool IsNewAwardProp(int tid) { return In(tid, {{540, 544}, 1002, 1003}); }
bool IsNewManGiftSet(int tid) { return IsNewAwardProp(tid) || In(tid, {1468, 1469}); }
bool IsExpItem(int tid) { return In(tid, {{332, 334}, {1048, 1050}, 1107}); }
bool IsUse(int tid) { return In(tid, {370, {387, 394}, {399, 410}, 497, {1772, 1775}, 1962, 1963}); }
bool IsPercentMagicBead(int tid) { return In(tid, {1777, 1779, 1781, 1783}); }
bool IsMagicWeaponMaterial(int tid) { return In(tid, {{1766, 1771}}); }
bool IsMagicStone(int tid) { return In(tid, {{1503, 1508}}); }

bool IsNoCricleSubEquip(int tid)
{
    return In(tid,
              {{573, 581}, 667, 960, 1125, {1390, 1401}, 1593, 1594, 1691, 1695, 1699, {1703, 1705}, {1724, 1737}});
}

bool IsCanMagicGeneral(int tid)
{
    // A list of exceptions: an id that isn't named here gives true, even one without a template.
    return !In(tid, {325, {546, 558}, 561, {567, 571}, {573, 581}, 667, {692, 701}, 728});
}

int CircleBonus(int tid, int circle, int attribute)
{
    if (circle < 1) return 0;
    int sum = 0;
    for (const auto* row : Series<_DBC_CIRCLE_ATTR>(int64_t(tid) * 100 + circle, 100, 1, 10))
        if (row->attribute == attribute) sum += row->value;
    return sum;
}

float StrengthBonus(int tid, int strength, int attribute)
{
    if (strength == 0) return 0;
    // Template 12, strength 3 and attribute 7 make key 1203007. The template is widened first,
    // since 30,000 × 100,000 no longer fits an int.
    const auto* row = Row<_DBC_STRONG_ATTR>(int64_t(tid) * 100'000 + int64_t(strength) * 1000 + attribute);
    return row ? float(row->value) : 0;
}

bool IsCanUseProp(const _DBC_ITEM_TEMPLATE& item, int needCircle, const Wearer& wearer)
{
    constexpr int kBoth = 2;
    // Sex 2 and job 0 in the template admit everybody. Level and rebirths must both suffice: a
    // high level doesn't make up for a missing rebirth.
    return (item.sex == wearer.sex || item.sex == kBoth) && (item.job == wearer.job || item.job == 0) &&
           item.level <= WholeLevel(wearer.level, wearer.circle) && needCircle <= wearer.circle;
}

int64_t GetConvertEquipEffectValue(int64_t effect, int amount)
{
    // Keeps the key and replaces the amount. A negative amount would borrow from the key, so it
    // becomes 0; one of 100,000,000 or more would run into it.
    return int64_t(GetEquipEffectKey(effect)) * 100'000'000 + std::max(amount, 0);
}

int64_t GetConvertEquipEffectChangeValue(int64_t effect, int change)
{
    // 1,100,000,050 is key 11 with 50; a change of 20 gives 1,100,000,070, one of -80 gives
    // 1,100,000,000.
    return GetConvertEquipEffectValue(effect, GetEquipEffectValue(effect) + change);
}

const char* GetEquipEffectName(int key)
{
    constexpr int kFirst = 11;
    static constexpr const char* kNames[] = {"生命+", "最大生命+", "魔法+",     "最大魔法+", "根骨+",     "悟性+",
                                             "体魄+", "身法+",     "物理攻击+", "物理防御+", "魔法攻击+", "魔法防御+",
                                             "冰攻+", "冰抗+",     "火攻+",     "火抗+",     "毒攻+",     "毒抗+",
                                             "命中+", "闪避+",     "暴击+"};
    // A key below 11 wraps to a huge number, so the one comparison below catches both ends. Key 13
    // is place 2.
    const size_t place = size_t(key) - kFirst;
    return place < std::size(kNames) ? kNames[place] : "没有改属性的名称";
}

int GetBagTypeByUIPos(int position)
{
    // Positions of 0 and below give 0 too, so this doesn't tell whether a piece lies in a cell;
    // IsInCell does.
    if (position < 197) return 0;
    if (position <= 217) return 1;
    if (position <= 400) return 2;
    return position == kWornByHero ? 4 : -1;
}

// The first costs 20, the twelfth 75.
int GetBagActiveCostByCount(int count) { return count >= 1 && count <= 12 ? 15 + 5 * count : 0; }
// 50, 100, 200 and 400 for 2 to 5. The range is checked first, as a negative shift is undefined.
int GetWareActiveCostByCount(int count) { return count >= 2 && count <= 5 ? 50 << (count - 2) : 0; }
// A step for each 3 full pieces: 5 give 1, 12 give 4.
int GetActivateNumBySuitFlag(int pieces) { return pieces >= 3 && pieces <= 12 ? pieces / 3 : 0; }

float GetFixIQParam(int quality)
{
    static constexpr float kFactors[] = {1.0F, 1.1F, 1.2F, 1.5F, 2.0F};
    return size_t(quality) < std::size(kFactors) ? kFactors[quality] : 0;
}

bool IsCanCircle(const CObject_Item* item)
{
    constexpr Client_GlobalParamID most{30}, mostOfSome{31}; // of equipment that has its own limit
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return false;
    // Two flags, each with its own limit; one that still has room is enough. A piece that has
    // reached the limit gains no more.
    return (row->canCircle == 1 && item->circle < GetParamByType(mostOfSome)) ||
           (row->canCircleToo == 1 && item->circle < GetParamByType(most));
}

bool IsCanStrong(const CObject_Item* item)
{
    constexpr Client_GlobalParamID most{29}, mostToo{46};
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return false;
    return (row->strong == 1 && item->level < GetParamByType(most)) ||
           (row->canStrongToo == 1 && item->level < GetParamByType(mostToo));
}

bool IsShowEquipPreview(int item)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(item);
    return row && row->preview > 0;
}
