/*
 * Turns attributes, conditions and names of items into coloured lines of text. An attribute's
 * number picks the form of its value from kForms and its name from a table; LineOf joins both and
 * drops whatever has no name. BaseAttribs and the Show functions for forged, suit and gem
 * attributes all end there. Conditions are checked against the own player as he is at the time of
 * the call, and gems are read from the diamond system, so the same item can read differently
 * later.
 */
#include "ItemText.h"

#include "Engine/Base/Bits.h"
#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

// Added to the attribute times 100 to make the key of the name: attribute 30 has row 3000 in a
// list and row 3010 alone.
enum NAME { NAME_InList = 0, NAME_Alone = 10 }; // an attribute's name among the others of a piece can be another one

// How the value of an attribute is written: each form up to the attribute beside it.
enum FORM { Unknown, Number, Speed, Hidden, NameOnly, Fraction, SignedFraction, Hundredths, Percent, Factor };
// Each number is the last one of its form, so 51 and 52 are both Hidden, and 53 to 55 are Number.
// The entries must stay in rising order, because FormOf searches them by halves.
constexpr std::pair<int, FORM> kForms[] = {
    {0, Unknown},     {48, Number},      {49, Speed},    {50, Number},         {52, Hidden},   {55, Number},
    {57, NameOnly},   {58, Fraction},    {63, NameOnly}, {64, SignedFraction}, {65, NameOnly}, {66, Number},
    {67, NameOnly},   {68, Number},      {69, Fraction}, {79, Number},         {80, Fraction}, {82, Number},
    {83, Hundredths}, {84, Fraction},    {85, Number},   {87, NameOnly},       {88, Number},   {89, NameOnly},
    {91, Number},     {93, NameOnly},    {94, Number},   {95, Fraction},       {116, Number},  {117, NameOnly},
    {118, Number},    {119, Hundredths}, {120, Number},  {121, Hundredths},    {122, Number},  {123, Hundredths},
    {140, Number},    {142, NameOnly},   {146, Percent}, {147, NameOnly},      {149, Number},  {150, Percent},
    {157, NameOnly},  {158, Fraction},   {288, Unknown}, {289, Factor},
};

FORM FormOf(int attribute)
{
    // Finds the first entry that isn't below the attribute: 60 lands on 63 and is NameOnly.
    // Whatever lies above the last entry is Unknown.
    const auto* form = std::ranges::lower_bound(kForms, attribute, {}, &std::pair<int, FORM>::first);
    return form == std::end(kForms) ? Unknown : form->second;
}

// What two attributes tell together.
struct Range {
    const char* label;
    int least, most;
};
// No attribute stands in two ranges. Entries with the same label still make lines of their own: 9
// with 11 is one, 10 with 12 another. The order here is the order in the tooltip.
constexpr Range kRanges[] = {
    {"物理攻击：", 9, 11},
    {"物理攻击：", 10, 12},
    {"魔法攻击：", 13, 15},
    {"魔法攻击：", 14, 16},
    {"道术攻击：", 17, 19},
    {"道术攻击：", 18, 20},
    {"物理防御：", 21, 23},
    {"物理防御：", 22, 24},
    {"魔法防御：", 25, 27},
    {"魔法防御：", 26, 28},
    {"坐骑攻击：", 96, 97},
    {"坐骑物理防御：", 98, 99},
    {"坐骑魔法防御：", 100, 101},
    {"魂石增加的攻击：", 104, 105},
    {"魂石增加的物理防御：", 106, 107},
    {"魂石增加的魔法防御：", 108, 109},
};

// The bounds come before the cast, since casting a float that doesn't fit into an int is
// undefined; NaN becomes 0. The cast cuts towards zero.
int Whole(float value) { return std::isnan(value) ? 0 : int(std::clamp(value, -2e9F, 2e9F)); }
std::string PercentText(float percent) { return tofstring(percent) + "%"; }

// 12.7 is "12", 0.05 is "5.00%".
std::string Amount(float value)
{
    if (std::isnan(value)) return "";
    // From 1 on, in either direction, a value is a plain number; below it is a share. So 1 is "1"
    // and not "100%", and 0 stays "0".
    return value == 0 || std::abs(value) >= 1 ? tostring(Whole(value)) : PercentText(value * 100);
}

std::string SpeedText(float faster)
{
    // The value is a change of the time between two blows and is added to this, so a negative one
    // makes faster.
    constexpr float kUsual = 200; // milliseconds
    // A time of zero or less gives speed 0 instead of a division by zero.
    const auto speed = [](int time) { return time > 0 ? Whole(1000.0F / float(time) * 36) : 0; };
    // The usual 200 ms are a speed of 180. With -40 the time is 160 ms and the speed 225, shown as
    // "+45"; with +50 it is 250 ms and 144, shown as "-36".
    const int change = speed(Whole(faster + kUsual)) - speed(Whole(kUsual));
    return (change < 0 ? "" : "+") + tostring(change);
}

std::string ValueText(FORM form, float value)
{
    // Only the plus is added here. A minus comes with the number itself, in Number and
    // SignedFraction; the other forms take the absolute value and show none.
    const std::string sign = value > 0 ? "+" : "";
    switch (form) {
    case Number:
        return sign + Amount(value);
    case Speed:
        return SpeedText(value);
    case Fraction:
        return sign + PercentText(std::abs(value) * 100);
    case SignedFraction:
        return sign + PercentText(value * 100);
    // Stored in hundredths of a percent: 250 becomes "+2.50%".
    case Hundredths:
        return sign + PercentText(std::abs(value) / 100);
    case Percent:
        return sign + PercentText(std::abs(value));
    // The value is a multiplier and its distance from 1 is shown: 1.5 becomes "+50.00%".
    case Factor:
        return sign + PercentText(std::abs(value - 1) * 100);
    default:
        return "";
    }
}

AttribText TextOf(int attribute, float value, int name)
{
    const FORM form = FormOf(attribute);
    // Hidden attributes give no name and so no line, while unknown ones are shown with their
    // number.
    if (form == Hidden) return {};
    if (form == Unknown) return {"暂无此属性的TOOLTIP：" + tostring(attribute), ""};
    const auto* row = Row<_DBC_BUFFDES>(attribute * 100 + name);
    // A missing row, or one that isn't marked as shown, leaves the name empty, and LineOf then
    // drops the line.
    return {row && row->shown == 1 ? std::string(row->name) : "", ValueText(form, value)};
}

std::string LineOf(COLOUR colour, const AttribText& text, float bonus = 0)
{
    // Every attribute line passes here, so an empty name is the one way to keep an attribute out
    // of a tooltip.
    if (text.name.empty()) return "";
    return "   " + Coloured(colour, text.name + text.value) +
           (bonus != 0 ? Coloured(COLOUR_Bonus, "(强化+" + Amount(bonus) + ")") : "") + "\\n";
}

// What a piece or a gem gives by itself.
std::vector<const _DBC_ITEM_ATTR*> Gives(int tid)
{
    auto rows = Series<_DBC_ITEM_ATTR>(tid, 10'000);
    // Cuts the list at the first row without an attribute; rows behind it don't count, even if
    // they have one.
    rows.erase(std::ranges::find_if(rows, [](const auto* row) { return row->attribute < 1; }), rows.end());
    return rows;
}

struct Need {
    std::string text;
    // Conditions that are only told, not checked, keep this and count as met.
    bool met = true;
};

// Gives the text of one condition and whether the own player meets it. An unknown condition gives
// no text and counts as met, so it stops nobody.
Need NeedOf(const CObject_PlayerMySelf& hero, int condition, int value, bool isStone)
{
    constexpr int kChampion = 9, kLord = 10;                     // offices
    // The bits differ from the office numbers above: office 10 is looked up at bit 16.
    constexpr int kIsChampion = 9, kIsLord = 16, kIsFamous = 19; // in the player's mask
    const CObj_HeroAttrib& own = hero.m_Attrib;
    const auto is = [&](int bit) { return IsTrue(own.nSocialMask, bit); };
    const std::string number = tostring(value);
    switch (condition) {
    case 1:
        // For a stone the level is that of the equipment it goes into, so the player's own level
        // isn't compared.
        if (isStone) return {"需要装备等级：" + number};
        return {"需要等级：" + number, WholeLevel(hero.GetLevel(), hero.GetCircle()) >= value};
    case 2:
        return {"性别：" + GetStringSex(value), hero.GetSex() == value};
    case 3:
        return {"职业：" + GetStringJob(value), hero.GetJob() == value};
    case 4:
        return {std::string("需要结婚状态：") + (value == 0 ? "未婚" : "已婚")};
    case 5:
        // The tens are the stage and the ones are the stars: 37 reads as stage 3 with 7 stars, and
        // is compared as a whole.
        return {"需要骑术等级：" + tostring(value / 10) + "阶" + tostring(value % 10) + "星", own.nRideLevel >= value};
    case 6:
        return {"阵营职业：" + number, hero.GetCampMod() == value};
    case 7:
        return {"成就点：" + number};
    case 8:
        return {"物理攻击：" + number, own.nMaxPhyAttack >= value};
    case 9:
        return {"魔法攻击：" + number, own.nMaxMagicAttack >= value};
    case 10:
        return {"道术攻击：" + number, own.nMaxDoxiAttack >= value};
    case 11:
        if (value == kChampion) return {"需要职位：Varnis战神", is(kIsChampion)};
        if (value == kLord) return {"需要职位：dud城主", is(kIsLord)};
        return {"需要职位："};
    case 12:
        return {"要求战力：" + number, own.nCombatPower >= value};
    case 13:
        return {"需要转生次数：" + number, hero.GetCircle() >= value};
    case 14:
        // The one condition that sets an upper bound: with a value of 3, a player at 3 no longer
        // meets it.
        return {"需要低于转生次数：" + number, hero.GetCircle() < value};
    case 15:
        return value == 0 ? Need{"使用该装备不需要为名人！"} : Need{"使用该装备需要为名人！", is(kIsFamous)};
    case 16:
        return {"需要英雄最高等级大于：" + number};
    case 17:
        return {"需要英雄最高转生次数大于：" + number};
    case 18:
        return {"需要魂石战力：" + number, own.nDiamondCombatValue >= value};
    default:
        return {};
    }
}

} // namespace

AttribText GetAttribName(int attribute, float value, int variant)
{
    // Variant 1 gives name row 11 of the attribute instead of 10.
    return TextOf(attribute, value, NAME_Alone + variant);
}

AttribText GetPlayAttribName(int attribute, float by)
{
    // Searched from the front, so unlike kForms this needs no order.
    static constexpr std::pair<int, const char*> kNames[] = {
        {11, "生命值上限："},   {12, "魔法值上限："},   {13, "最小物理攻击："}, {14, "最大物理攻击："},
        {15, "最小魔法攻击："}, {16, "最大魔法攻击："}, {17, "最小道法攻击："}, {18, "最大道法攻击："},
        {19, "最小物理防御："}, {20, "最大物理防御："}, {21, "最小魔法防御："}, {22, "最大魔法防御："},
        {23, "准确："},         {24, "敏捷："},         {25, "魔法命中："},     {26, "魔法闪避："},
        {27, "毒物抗性值："},   {28, "HP恢复："},       {29, "MP恢复："},       {30, "毒物恢复："},
        {31, "幸运："},         {32, "诅咒："},         {34, "攻击速度："},     {65, "行会贡献:"},
        {76, "战斗力:"},
    };
    constexpr int kSilent = 75;
    // No change, no text; attribute 75 is passed over, whatever its change.
    if (by == 0 || attribute == kSilent) return {};
    const auto* name = std::ranges::find(kNames, attribute, &std::pair<int, const char*>::first);
    if (name == std::end(kNames)) return {"暂无此属性的TOOLTIP：" + tostring(attribute), ""};
    return {name->second, ValueText(Number, by)};
}

std::string ShowBaseAttrib(int attribute, float value) { return LineOf(COLOUR_Base, GetAttribName(attribute, value)); }

// Writes the single attributes first, then those joined as ranges, then those that only strength
// gives. What the circle adds is counted into the value, while what strength adds stands behind it
// in brackets.
std::string BaseAttribs(int tid, int circle, int strength)
{
    constexpr int kByStrengthAlone[] = {110, 119, 121, 123};
    const bool isStone = IsHunStone(CObject_Item::GetItemType(tid));
    std::map<int, float> values; // of those that stand in ranges
    std::string text;
    for (const auto* row : Gives(tid)) {
        const int attribute = row->attribute;
        const float value = row->value + float(CircleBonus(tid, circle, attribute));
        const auto isOf = [&](const Range& range) { return attribute == range.least || attribute == range.most; };
        // A stone's attributes each keep a line of their own. For other pieces the ends of a range
        // are gathered first, because their rows can come in any order; rows of the same attribute
        // add up.
        if (!isStone && std::ranges::any_of(kRanges, isOf))
            values[attribute] += value;
        else
            text += LineOf(COLOUR_Base, TextOf(attribute, value, isStone ? NAME_Alone : NAME_InList),
                           StrengthBonus(tid, strength, attribute));
    }
    for (const auto& [label, least, most] : kRanges)
        if (values.contains(least) || values.contains(most))
            text += LineOf(COLOUR_Base, {label, Amount(values[least]) + " - " + Amount(values[most])},
                           StrengthBonus(tid, strength, most));
    for (const int attribute : kByStrengthAlone)
        if (const float bonus = StrengthBonus(tid, strength, attribute); bonus != 0)
            text += LineOf(COLOUR_Found, GetAttribName(attribute, bonus));
    return text;
}

std::string ShowSmithAttrib(std::span<const ItemLine> found)
{
    std::string text;
    for (const ItemLine& line : found)
        text += line.attribute == 0 ? "   " + Coloured(COLOUR_Idle, "未鉴定") + "\\n" : ShowSpeSmithAttrib(line);
    return text;
}

std::string ShowSpeSmithAttrib(ItemLine special)
{
    return special.attribute == 0 ? "" : LineOf(COLOUR_Found, GetAttribName(special.attribute, special.Amount()));
}

std::string ShowSuitAttrib(const _DBC_SUIT_ATTRIB& suit, int worn)
{
    std::string text;
    for (const auto& [attribute, value, pieces] : suit.gives) {
        if (attribute < 1) continue;
        AttribText line = GetAttribName(attribute, value);
        // The number of parts is put only before a name that exists; otherwise LineOf would no
        // longer see an empty one and would show a line without a name.
        if (!line.name.empty()) line.name = "(" + tostring(pieces) + ")" + line.name;
        // Steps not reached yet are shown, too: with 3 parts worn, a step for 2 is in the usual
        // colour and one for 5 is idle.
        text += LineOf(worn < pieces ? COLOUR_Idle : COLOUR_Base, line);
    }
    return text;
}

std::string ShowToolTipStoneInfo(const CObject_Item& worn)
{
    const CDiamondSystem& gems = *GetDiamondSystem();
    const bool ofHero = worn.uiPos == kWornByHero;
    const int owner = ofHero ? CDiamondSystem::OWNER_Hero : CDiamondSystem::OWNER_Player;
    // Gems are kept by owner and place. A hero's place follows from type and slot, the player's
    // from the position counted from the first worn one.
    const int place = ofHero ? Hero_Obj::GetUIPOS(worn.GetType(), worn.slot) : worn.uiPos - WORN_First;
    const auto* piece = worn.GetTemplate(); // its quality counts for them, too
    std::string text;
    for (int hole = 0; hole < CDiamondSystem::kHoles; ++hole) {
        const int gem = gems.GetDiamond(owner, place, hole);
        const auto* row = Row<_DBC_ITEM_TEMPLATE>(gem);
        // Passes over empty holes and gems that the item table doesn't know.
        if (gem == 0 || !row) continue;
        text += " {018" + row->name + "}\\n";
        for (const auto* gives : Gives(gem)) {
            // The bonus goes by the circle of the worn piece's template, not by the circle that
            // the piece itself has.
            const float bonus = piece ? float(CircleBonus(worn.tid, piece->circle, gives->attribute)) : 0;
            text += LineOf(gems.IsActive(owner, place, hole, &worn) ? COLOUR_Base : COLOUR_Idle,
                           GetAttribName(gives->attribute, gives->value + bonus));
        }
    }
    // The heading appears only if at least one gem was found.
    return text.empty() ? "" : "{013镶嵌属性：}\\n" + text;
}

NeedConds ShowNeedConds(int tid)
{
    constexpr int kMost = 18;
    NeedConds needs;
    const auto* hero = GetHero();
    // Before there is an own player the result is empty and met.
    if (!hero) return needs;
    const bool isStone = IsHunStone(CObject_Item::GetItemType(tid));
    for (const auto* row : Series<_DBC_ITEM_COND>(tid, 10'000, 1, kMost)) {
        const auto [text, met] = NeedOf(*hero, row->condition, row->value, isStone);
        if (!text.empty()) needs.text += Coloured(met ? COLOUR_Fine : COLOUR_Refused, text) + "\\n";
        // One unmet condition is enough to refuse the item; the loop goes on, so that all of them
        // are listed.
        needs.met = needs.met && met;
    }
    return needs;
}

std::string ShowTooltipName(int tid, int strength, int circle)
{
    const std::string name = CObject_Item::GetItemName(tid);
    if (name.empty()) return "";
    // Magic weapons show neither circle nor strength in their name.
    if (CObject_Item::GetItemType(tid) == ITEM_MagicWeapon) return "{011" + name + "}";
    // All in the colour of the circle: circle 2 and strength 5 put "2转" before the name and "+5"
    // behind it. Zeros are left out.
    return "{" + GetCircleColor(circle) + (circle > 0 ? tostring(circle) + "转" : "") + name +
           (strength > 0 ? "+" + tostring(strength) : "") + "}";
}

std::string ShowTooltipNameByTID(int tid, int strength, int circle)
{
    const std::string name = CObject_Item::GetItemName(tid);
    if (name.empty()) return "";
    // Here the colour doesn't depend on the circle, and the strength stands apart in its own.
    return Coloured(COLOUR_Fine, (circle > 0 ? tostring(circle) + "转" : "") + name) +
           (strength > 0 ? " " + Coloured(COLOUR_Bonus, "+" + tostring(strength)) : "");
}

std::string ShowEquipLuck(int luck)
{
    if (luck == 0) return "";
    // The sign picks the word, so -3 reads as a curse of 3. It is widened first, because the
    // lowest int has no positive counterpart.
    return Coloured(COLOUR_Found, (luck > 0 ? "幸运：" : "诅咒：") + tostring(std::abs(int64_t(luck)))) + "\\n";
}

const char* GetTypeName(int kind)
{
    static constexpr const char* kNames[] = {"武器", "衣服", "头盔", "项链", "勋章", "手镯", "戒指", "腰带",
                                             "鞋子", "宝石", "材料", "时装", "翅膀", "幻武", "足迹"};
    // Kinds count from 1, so 2 is the second name. Others give an empty text and never null, so
    // that callers can append it unchecked.
    return kind >= 1 && kind <= int(std::size(kNames)) ? kNames[kind - 1] : "";
}
