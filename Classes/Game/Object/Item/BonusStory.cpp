/*
 * Writes the texts, in the game's own colour markup, that compare a bonus which is active now with
 * the next one. Each of the three stories first finds the level reached, from worn pieces,
 * rebirths or soul stones, then builds one Effect for now and one for the next level, and Tell
 * joins the two. An Effect without a name stands for none, and Part puts a fixed phrase in its
 * place. AttachStory stands apart: it computes its gains from its arguments and the power factor.
 */
#include "BonusStory.h"

#include "Engine/Base/Records/Bonus.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "EquipValuation.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Role/MySelf.h"
#include "ItemText.h"

namespace {

constexpr Client_GlobalParamID kMostStrength{46};
// Up to this strength there is no bonus, so tier 1 in the table belongs to strength 4.
constexpr int kWithoutBonus = 3; // points of strength

constexpr const char *kActive = "(已激活)", *kNotYet = "(未激活)";

struct Effect {
    std::string name, lines; // no name: there is none
};

std::string Part(const char* heading, const Effect& effect, const char* otherwise)
{
    const std::string name = effect.name.empty() ? otherwise : "{012" + effect.name + "}";
    return "{013" + std::string(heading) + "}" + name + "\\n" + effect.lines;
}

ItemStory Tell(const char* title, const Effect& now, const Effect& next)
{
    std::string text = Part("当前效果：", now, "{012无}") + "|5,\\n" + Part("下一级效果：", next, "{013已到最高等级}");
    // The mark is the two characters backslash and n, not a real line break. Part writes one after
    // each heading, so rfind finds one here; erase would throw if it didn't.
    text.erase(text.rfind("\\n")); // nothing follows
    return {.title = "{015" + std::string(title) + "}", .text = text};
}

// An attribute without a name gives no line at all, rather than a blank one.
std::string Line(const std::string& name, const std::string& value)
{
    return name.empty() ? "" : "   {007" + name + "}{001" + value + "}\\n";
}

// Reads the whole table and keeps its order. The name is asked for with a value of 0, because the
// row's own value is written behind it.
template <class Bonus, class F> std::string Lines(F&& applies)
{
    std::string lines;
    for (const Bonus& bonus : Rows<Bonus>())
        if (applies(bonus)) lines += Line(GetAttribName(bonus.attribute, 0).name, "+" + bonus.value);
    return lines;
}

// Where something is worn that can be strengthened.
struct Place {
    int kind;
    int strength = -1; // nothing is worn there
};

// One entry for each worn position that counts. An empty position is kept, with the kind that
// belongs there and strength -1, so it holds the weakest strength down; without a bag this is so
// for all of them.
std::vector<Place> Places()
{
    constexpr int kLast = 212, kFirstOther = 11; // clothes for show, wings
    std::vector<Place> places;
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Equipment);
    for (int pos = WORN_First; pos <= kLast; ++pos) {
        const CObject_Item* item = bag ? bag->GetItemByUIPos(pos) : nullptr;
        // Pieces of kind 11 and above are left out altogether, so their level can't hold the bonus
        // back.
        if (!item)
            places.push_back({CObject_Bag::GetEquipTypeByBagUIPos(pos)});
        else if (item->GetType() < kFirstOther)
            places.push_back({item->GetType(), item->level});
    }
    return places;
}

// Names the places, six to a line, and colours those that have reached this strength. For the next
// level the player thus sees which pieces still lag behind.
Effect Strong(const std::vector<Place>& places, int strength, const char* state)
{
    constexpr size_t kInLine = 6;
    Effect effect{"全身强化+" + tostring(strength) + state};
    for (size_t n = 0; n < places.size(); ++n) {
        const auto [kind, reached] = places[n];
        effect.lines += Coloured(reached >= strength ? COLOUR_Bonus : COLOUR_Idle, GetTypeName(kind)) +
                        (n % kInLine == kInLine - 1 ? "\\n" : " ");
    }
    effect.lines += Lines<_DBC_STRONGADD>([&](const auto& bonus) { return bonus.tier == strength - kWithoutBonus; });
    return effect;
}

Effect Change(int circle)
{
    // The job is read once, when the lambda is made, and not again for each row.
    const auto applies = [circle, job = MySelf().job](const _DBC_CHANGEAGG& bonus) {
        return bonus.circle == circle && bonus.job == job;
    };
    return {tostring(circle) + " 转效果", Lines<_DBC_CHANGEAGG>(applies)};
}

// The levels of the soul stones that he wears.
std::vector<int> Stones()
{
    constexpr int kMostLevel = 10;
    std::vector<int> levels;
    for (int slot = 0; slot < CDiamondSystem::kSlots; ++slot)
        for (int hole = 0; hole < CDiamondSystem::kHoles; ++hole) {
            const int gem = GetDiamondSystem()->GetDiamond(CDiamondSystem::OWNER_Player, slot, hole);
            const auto* row = Row<_DBC_ITEM_TEMPLATE>(gem);
            // Empty holes and gems without a template have no row. Other gems, and stones above
            // level 10, aren't counted.
            if (row && IsHunStone(row->type) && row->suit <= kMostLevel) levels.push_back(row->suit);
        }
    return levels;
}

Effect Diamond(const _DBC_DIAMOND_CONFIG* bonus, int stones, const char* state)
{
    constexpr int kMostLines = 5;
    // The empty Effect makes Part write its phrase for none or for the highest level.
    if (!bonus) return {};
    Effect effect{"12个" + tostring(bonus->level) + "级以上的魂石(" + tostring(stones) + "/" + tostring(bonus->stones) +
                  ")" + state};
    for (const auto* row : Series<_DBC_DIAMOND_CONFIG_ATTRIB>(bonus->id, 10'000, 1, kMostLines)) {
        const AttribText line = GetAttribName(row->attribute, row->value);
        effect.lines += Line(line.name, line.value);
    }
    return effect;
}

} // namespace

ItemStory StrongAddStory()
{
    const std::vector<Place> places = Places();
    const int most = GetParamByType(kMostStrength);
    int strength = most;
    // The minimum over all places, with an empty one as 0: a single bare position takes the bonus
    // away.
    for (const Place& place : places) strength = std::min(strength, std::max(place.strength, 0));
    // Below the first tier the next goal is strength 4, not one more point: strength 2 aims at 4,
    // strength 5 at 6. At the most possible strength, next lies above it and no further effect is
    // told.
    const int next = std::max(strength, kWithoutBonus) + 1;
    return Tell("强化效果加成", strength > kWithoutBonus ? Strong(places, strength, kActive) : Effect(),
                next <= most ? Strong(places, next, kNotYet) : Effect());
}

ItemStory ChangeAddStory()
{
    const int circle = MySelf().circle;
    // Without a rebirth there is no current effect, and at the highest number of rebirths no next
    // one.
    return Tell("转生效果加成", circle > 0 ? Change(circle) : Effect(),
                circle < GetParamByType(PARAM_MostRebirths) ? Change(circle + 1) : Effect());
}

ItemStory DiamondEffectStory()
{
    constexpr int kLast = 9;
    // A stone counts for its own level and for all below it: with levels 3, 3 and 5, three stones
    // reach level 3 and one reaches level 4.
    const auto count = [stones = Stones()](int level) {
        return int(std::ranges::count_if(stones, [level](int stone) { return stone >= level; }));
    };
    // The loop doesn't stop at the first match, so the last fulfilled row in table order wins. The
    // rows therefore have to stand in ascending order.
    const _DBC_DIAMOND_CONFIG* now = nullptr;
    for (const auto& bonus : Rows<_DBC_DIAMOND_CONFIG>())
        if (bonus.level > 0 && count(bonus.level) >= bonus.stones) now = &bonus;
    // With no bonus reached this is 0, so the next one is row 1. The ids have to run on without
    // gaps for the step to the next row to work.
    const int reached = now ? int(now->id) : 0;
    const auto* next = reached < kLast ? Row<_DBC_DIAMOND_CONFIG>(reached + 1) : nullptr;
    // The active bonus shows its required number as reached, even if more stones are worn; the
    // next one shows the true count.
    return Tell("魂石效果加成", Diamond(now, now ? int(now->stones) : 0, kActive),
                Diamond(next, next ? count(next->level) : 0, kNotYet));
}

std::string AttachStory(int circle, int power)
{
    const int64_t unit = int64_t(GetPowerNum()) * 100;
    const double rebirths = circle;
    // Grows with the square of the rebirths. For 5 it is 0.5 + 3 + 1 = 4.5, and the defence ratio
    // is (4.5 + 1) / 2 = 2.75.
    const auto forAttack = float(rebirths * 0.02 * rebirths + rebirths * 0.6 + 1.0);
    const float forDefence = (forAttack + 1) * 0.5f;
    const std::string each = "每" + tostring(unit) + "战力增加主人{007";
    std::string text = "{007附体后英雄的战力将按一定的比例换算成属性附加到主人身上！}\\n英雄附加转生等级：{020" +
                       tostring(circle) + "转}\\n{007附体属性附加比例：}\\n" + each + tofstring(forAttack) +
                       "点}所有最大攻击\\n" + each + tofstring(forDefence) +
                       "点}所有最大防御\\n英雄附体增加人物属性：\\n";
    const struct {
        const char* what;
        float ratio;
    } gains[] = {{"最大物理攻击", forAttack},
                 {"最大魔法攻击", forAttack},
                 {"最大道术攻击", forAttack},
                 {"最大物理防御", forDefence},
                 {"最大魔法防御", forDefence}};
    // The unit is 0 when the power factor is, and mustn't be divided by. Whole units only: with a
    // factor of 10 the unit is 1,000, so a power of 10,999 gives 10 units, hence 45 attack and 27
    // defence at 5 rebirths.
    const auto units = unit == 0 ? 0.0f : float(power / unit);
    for (const auto& [what, ratio] : gains) {
        // Clamped as a double, which holds both limits exactly; converting a value beyond them to
        // int would be undefined.
        const double gain = std::clamp<double>(units * ratio, INT_MIN, INT_MAX);
        text += "{020" + std::string(what) + "}{001+" + tostring(int(gain)) + "}\\n";
    }
    return text + "{007英雄转生等级越高，附体属性附加比例越高！}\\n";
}
