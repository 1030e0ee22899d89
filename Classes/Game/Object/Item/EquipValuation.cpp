/*
 * Scores equipment by adding up its attributes, each times a weight for the job, and multiplying
 * the sum by a common factor. The calls for a whole item lead to GetEquipValuationByTemp, which
 * takes the template's rows, the bonuses for circle and strength, and the piece's own lines. The
 * weights come from a table that WeightsNow copies into an array and reuses.
 */
#include "EquipValuation.h"

#include "Engine/Base/Records/Item.h"

namespace {

constexpr int kAttributes = 290, kJobs = 3;
using Weights = std::array<std::array<float, kAttributes>, kJobs>;

// Scanning the table for each line of each item would take long.
const Weights& WeightsNow()
{
    static Weights weights;
    static const CDataBase* read = nullptr;
    const CDataBase* table = Tables::Of<_DBC_POWER>();
    // The copy holds as long as the table's address is the same; another table makes it be read
    // anew.
    if (table == read) return weights;
    read = table;
    // Cleared first, so that an attribute which the new table lacks weighs 0 and doesn't keep its
    // old weight.
    weights = {};
    for (const _DBC_POWER& row : Rows<_DBC_POWER>())
        if (row.job >= 0 && row.job < kJobs && row.attribute >= 0 && row.attribute < kAttributes)
            weights[row.job][row.attribute] = row.weight;
    return weights;
}

bool AreLoaded()
{
    return Tables::Of<_DBC_ITEM_ATTR>() && Tables::Of<_DBC_CIRCLE_ATTR>() && Tables::Of<_DBC_STRONG_ATTR>();
}

} // namespace

int CEquipValuation::GetEquipValuationByTemp(int tid, int job, int circle, int strength,
                                             std::span<const ItemLine> previewed) const
{
    constexpr int kMostRows = 100;
    if (job < 0 || job > kJobs || !Row<_DBC_ITEM_TEMPLATE>(tid) || !AreLoaded()) return 0;
    float sum = 0;
    for (int n = 1; n <= kMostRows; ++n) {
        // Rows are numbered from 1 behind the template's id, and the first gap ends them. The key
        // is 64 bits wide because an id above 214,748 times 10,000 no longer fits an int.
        const auto* row = Row<_DBC_ITEM_ATTR>(int64_t(tid) * 10'000 + n);
        if (!row) break;
        const float weight = GetAttribEquipValuation(row->attribute, job);
        sum += (row->value + float(CircleBonus(tid, circle, row->attribute))) * weight;
        sum += StrengthBonus(tid, strength, row->attribute) * weight;
        if (row->attribute < 1) break;
    }
    for (const ItemLine& line : previewed) sum += line.Amount() * GetAttribEquipValuation(line.attribute, job);
    // The fraction is cut off before the factor is applied: a sum of 12.9 with a factor of 10
    // gives 120, not 129.
    return GetPowerNum() * int(sum);
}

int CEquipValuation::GetEquipValuation(const ItemRow& item, int job, int strength) const
{
    return GetEquipValuationAttrMove(item, item, job, strength);
}

int CEquipValuation::GetEquipValuationAttrMove(const ItemRow& item, const ItemRow& source, int job, int strength) const
{
    // Template and circle stay those of the item; only lines and level come from the source. A
    // strength of 0 or less means the source's level.
    return GetEquipValuationByTemp(item.tid, job, item.circle, strength > 0 ? strength : source.level, source.Lines());
}

float CEquipValuation::GetAttribEquipValuation(int attribute, int job)
{
    if (job < 1 || job > kJobs || attribute < 1 || attribute >= kAttributes) return 0;
    // Jobs count from 1 for callers but from 0 in the array.
    return WeightsNow()[job - 1][attribute];
}

CEquipValuation* EquipValuationSystem()
{
    static CEquipValuation system;
    return &system;
}

int GetPowerNum()
{
    const auto* row = Row<_DBC_POWER>(1);
    return row ? int(row->factor) : 0;
}
