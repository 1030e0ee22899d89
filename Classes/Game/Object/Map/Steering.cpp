#include "Steering.h"

#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/World/PlayerMySelf.h"

bool MayWalk(const CObject_PlayerNPC& who)
{
    if (who.HasState(STATE_Stall)) SendMsgTips(TIP_Floating, "您处于摆摊状态，无法前往！");
    return who.IsCanMove();
}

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
