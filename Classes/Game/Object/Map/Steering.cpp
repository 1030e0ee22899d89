#include "Steering.h"

int DirectionOf(fVector2 finger) { return GetFaceDirQuadrant(ZRU_GetYAngleEx({}, finger)); }

std::optional<tagPOINT> StepInto(const CTileGrid& tiles, tagPOINT from, int direction)
{
    constexpr int directions = std::size(kSteps);
    for (const int turn : {0, 1, directions - 1}) {
        const tagPOINT to = from + kSteps[(direction + turn) % directions];
        if (tiles.IsFree(to)) return to;
    }
    return {};
}
