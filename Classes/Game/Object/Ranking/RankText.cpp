#include "RankText.h"

#include "Engine/Base/Records/Ranking.h"
#include "Engine/Base/Text.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Ride/Ride.h"

namespace {

std::string JobName(const std::string& job) { return job == "1" ? "战士" : job == "2" ? "法师" : "道士"; }

// Counted in single precision, as players have always seen it.
std::string Shortened(const std::string& amount)
{
    constexpr float large = 100'000'000;
    constexpr size_t width = 5;
    const float value = ToFloat(amount);
    if (!(value >= large && value < std::numeric_limits<float>::max())) return amount; // it is no number, or beyond all
    std::string text = tofstring(value / large);
    text.resize(std::max(text.size(), width), ' ');
    return text + "亿";
}

void NameRide(std::string& ride, std::string& level)
{
    const int number = ToInt(level);
    const auto* step = number < 0 ? nullptr : Line<_DBC_RIDE_STEP>(GetRideStep(number));
    const auto* row = step ? Row<_DBC_RIDE>(step->ride) : nullptr;
    if (!row) return;
    ride = row->name;
    level = tostring(GetRideStep(number)) + "阶" + tostring(GetRideStar(number)) + "星";
}

std::optional<int> PowerIn(int ranking, const RankCells& cells)
{
    switch (ranking) {
    case 1:
    case 2:
    case 3:
    case 24:
        return ToInt(cells[4]);
    case RANKING_Rides:
    case 16:
    case 17:
    case 18:
        return ToInt(cells[5]);
    default:
        return {};
    }
}

} // namespace

RankedOne ReadRanked(int ranking, const RankCells& cells)
{
    constexpr const char* best[] = {"第一战士", "第一法师", "第一道士"};
    const auto& [key, place, name, first, second, third] = cells;
    RankedOne one{.id = key, .texts = {place, name, first, second, third}, .power = PowerIn(ranking, cells)};
    const size_t mark = key.find('&');
    one.player = ToInt(mark == std::string::npos ? key : key.substr(mark + 1));
    if (mark != std::string::npos) one.hero = ToInt(key.substr(0, mark));

    auto& texts = one.texts;
    const auto change = [&texts](size_t column, auto how) {
        if (!texts[column].empty()) texts[column] = how(texts[column]);
    };
    switch (ranking) {
    case 1:
    case 2:
    case 3:
        texts[4] = place == "1" ? best[ranking - 1] : "";
        break;
    case 4:
    case 5:
    case 6:
    case 7:
        change(2, JobName);
        break;
    case 8:
        change(2, JobName);
        change(4, Shortened);
        break;
    case 9:
    case 10:
    case 12:
    case 13:
    case 14:
    case 15:
        change(3, JobName);
        break;
    case RANKING_Rides:
        if (first.empty() || second.empty()) break;
        NameRide(texts[2], texts[3]);
        if (!third.empty()) one.rideLevel = std::max(ToInt(second), -1);
        break;
    case RANKING_MagicWeapons:
        change(2, [](const std::string& tid) { return std::string(CObject_Item::GetItemName(ToInt(tid))); });
        break;
    case 21:
    case 22:
    case 23:
        change(3, JobName);
        change(4, Shortened);
        break;
    case 24:
        change(4, JobName);
        break;
    default:
        break;
    }
    for (size_t column = 2; column < texts.size(); ++column)
        if (texts[column].empty()) texts[column] = "-";
    return one;
}

int RankingAt(int tab, int list)
{
    for (const auto* row : Series<_DBC_RANKINGS_MENU>(0, 0, 1, RANKING_Last))
        if (row->tab == tab && (list <= 0 || row->list == list)) return row->id;
    return RANKING_None;
}
