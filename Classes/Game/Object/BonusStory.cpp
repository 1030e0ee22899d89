#include "BonusStory.h"

#include "Bag.h"
#include "DiamondSystem.h"
#include "Engine/Base/Records/Bonus.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "ItemText.h"
#include "MySelf.h"

namespace {

constexpr Client_GlobalParamID kMostStrength{46}, kMostCircle{55};
enum COLOUR { COLOUR_Reached = 2, COLOUR_Missing = 5, COLOUR_Heading = 12 };

ItemStory Tell(const char* title, const std::string& now, const std::string& next)
{
    return {.title = "{015" + std::string(title) + "}",
            .text = "{013当前效果：}" + (now.empty() ? "{012无}\\n" : now) + "|5,\\n{013下一级效果：}" +
                    (next.empty() ? "{013已到最高等级}\\n" : next)};
}

std::string Line(const std::string& name, std::string_view value)
{
    return name.empty() ? "" : "   {007" + name + "}{001" + std::string(value) + "}\\n";
}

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

std::vector<Place> Places()
{
    constexpr int kFirst = 201, kLast = 212, kFirstOther = 11; // clothes for show, wings
    std::vector<Place> places;
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Equipment);
    for (int pos = kFirst; pos <= kLast; ++pos) {
        const CObject_Item* item = bag ? bag->GetItemByUIPos(pos) : nullptr;
        if (!item)
            places.push_back({CObject_Bag::GetEquipTypeByBagUIPos(pos)});
        else if (item->GetType() < kFirstOther)
            places.push_back({item->GetType(), item->level});
    }
    return places;
}

std::string Strong(const std::vector<Place>& places, int strength, const char* state)
{
    constexpr size_t kInLine = 6;
    constexpr int kWithout = 3;
    std::string text = Coloured(COLOUR_Heading, "全身强化+" + tostring(strength) + state) + "\\n";
    for (size_t n = 0; n < places.size(); ++n)
        text +=
            Coloured(places[n].strength >= strength ? COLOUR_Reached : COLOUR_Missing, GetTypeName(places[n].kind)) +
            (n % kInLine == kInLine - 1 ? "\\n" : " ");
    return text + Lines<_DBC_STRONGADD>([&](const auto& bonus) { return bonus.tier == strength - kWithout; });
}

std::string Change(int circle)
{
    return Coloured(COLOUR_Heading, tostring(circle) + " 转效果") + "\\n" +
           Lines<_DBC_CHANGEAGG>(
               [&](const auto& bonus) { return bonus.circle == circle && bonus.job == MySelf().job; });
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
            if (row && IsHunStone(row->type) && row->suit <= kMostLevel) levels.push_back(row->suit);
        }
    return levels;
}

std::string Diamond(const _DBC_DIAMOND_CONFIG& bonus, int stones, const char* state)
{
    constexpr int kMostLines = 5;
    std::string text = "\\n{01212个" + tostring(bonus.level) + "级以上的魂石(" + tostring(stones) + "/" +
                       tostring(bonus.stones) + ")" + state + "}\\n";
    for (const auto* row : Series<_DBC_DIAMOND_CONFIG_ATTRIB>(bonus.id, 10'000, 1, kMostLines)) {
        const AttribText line = GetAttribName(row->attribute, row->value);
        text += Line(line.name, line.value);
    }
    return text;
}

} // namespace

ItemStory StrongAddStory()
{
    constexpr int kWithout = 3;
    const std::vector<Place> places = Places();
    const int most = GetParamByType(kMostStrength);
    int strength = most;
    for (const Place& place : places) strength = std::min(strength, std::max(place.strength, 0));
    const int next = std::max(strength, kWithout) + 1;
    return Tell("强化效果加成", strength > kWithout ? Strong(places, strength, "(已激活)") : "",
                next <= most ? Strong(places, next, "(未激活)") : "");
}

ItemStory ChangeAddStory()
{
    const int circle = MySelf().circle;
    return Tell("转生效果加成", circle > 0 ? Change(circle) : "",
                circle < GetParamByType(kMostCircle) ? Change(circle + 1) : "");
}

ItemStory DiamondEffectStory()
{
    constexpr int kLast = 9;
    const auto count = [stones = Stones()](int level) {
        return int(std::ranges::count_if(stones, [level](int stone) { return stone >= level; }));
    };
    const _DBC_DIAMOND_CONFIG* now = nullptr;
    for (const auto& bonus : Rows<_DBC_DIAMOND_CONFIG>())
        if (bonus.level > 0 && count(bonus.level) >= bonus.stones) now = &bonus;
    const int last = now ? int(now->id) : 0;
    const auto* next = last < kLast ? Row<_DBC_DIAMOND_CONFIG>(last + 1) : nullptr;
    return Tell("魂石效果加成", now ? Diamond(*now, now->stones, "(已激活)") : "",
                next ? Diamond(*next, count(next->level), "(未激活)") : "");
}
