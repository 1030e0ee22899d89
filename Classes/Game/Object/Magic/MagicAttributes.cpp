#include "MagicAttributes.h"

#include "Engine/Base/Records/Item.h"
#include "Game/Object/Item/ItemRules.h"

namespace {

constexpr int kRows = 7; // of a group: three factors for the quality, three for the level, and what they are for

float Growth(std::span<const double, 3> factors, double by)
{
    return float((by * by * factors[0] + by * factors[1] + factors[2]) * 0.001);
}

template <class F> std::vector<MagicAttribute> Grown(int tid, int group, int quality, int level, F&& factor)
{
    std::array<double, kRows> factors{};
    std::vector<MagicAttribute> grown;
    for (int n = 1; n <= kRows; ++n) {
        const auto* row = Row<_DBC_ITEM_ATTR>(int64_t(tid) * 10'000 + group * kRows + n);
        if (!row) continue;
        const std::span all(factors);
        if (row->attribute == 0) factors[n - 1] = factor(row->value);
        if (row->attribute > 0)
            grown.push_back(
                {row->attribute, Growth(all.first<3>(), quality) * Growth(all.subspan<3, 3>(), level) * row->value});
    }
    return grown;
}

} // namespace

std::vector<MagicAttribute> BeadAttributes(int tid, int quality, int level)
{
    auto attributes = Grown(tid, 0, quality, level, [](float factor) { return factor; });
    if (IsPercentMagicBead(tid))
        for (MagicAttribute& attribute : attributes) attribute.value /= 100;
    return attributes;
}

int GetMagicWeaponAttribute(MAGIC_GROUP group, int stars, int level, int tid)
{
    constexpr float kMost = 2e9F;
    const auto attributes = Grown(tid, group, stars, level, [](float factor) { return std::trunc(factor); });
    return attributes.empty() ? 0 : int(std::fmin(std::fmax(attributes.back().value, -kMost), kMost));
}

// Three rows say how it grows with the level, and two what it raises.
std::array<MagicAttribute, 2> GetMagicWeaponSkill(int tid, int level)
{
    constexpr int set = 100;
    std::array<const _DBC_CIRCLE_ATTR*, 5> rows{};
    std::array<float, 5> factors{};
    for (int n = 0; n < 5; ++n)
        if ((rows[n] = Row<_DBC_CIRCLE_ATTR>(int64_t(tid) * 10'000 + set + n + 1))) factors[n] = float(rows[n]->value);
    const float grown = float(level) * (factors[0] + factors[1]) + factors[2];
    return {{{rows[3] ? int(rows[3]->attribute) : 0, grown / 1'000 * factors[3]},
             {rows[4] ? int(rows[4]->attribute) : 0, grown / 100'000 * (factors[4] / 10'000)}}};
}
