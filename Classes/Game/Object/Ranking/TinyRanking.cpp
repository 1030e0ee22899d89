#include "TinyRanking.h"

#include "Engine/Base/Records/Ranking.h"

int RankedActivityIn(int scene)
{
    switch (scene) {
    case 9:
        return 1;
    case 36:
        return 2;
    case 187:
        return 3;
    case 206:
        return 4;
    case 215:
    case 216:
        return 5;
    default:
        return 0;
    }
}

int AwardFor(int activity, int place, int side)
{
    constexpr int single = 3, listed = 10; // places
    int step = 0;
    if (place >= 1 && place <= listed)
        step = std::min(place, single + 1);
    else if (place > listed && (side == 0 || side == 1))
        step = side == 1 ? 5 : 6;
    const auto* row = step > 0 ? Row<_DBC_TINY_RANKING_AWARD>(activity * 100 + step) : nullptr;
    return row ? int(row->item) : -1;
}
