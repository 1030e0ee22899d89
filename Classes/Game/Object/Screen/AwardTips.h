// What waits to be taken, as the main screen offers it.
#pragma once
#include "Game/Object/RoleData.h"

struct TipsMsgInfo {
    int kind = 0; // of the answer
    std::string text;
    int64_t id = -1;
    int value = -1;
};
struct AwardTips : std::deque<TipsMsgInfo> { // the first is offered
    static constexpr bool kGoesWithLine = true;
};
void AddTipsMsg(const TipsMsgInfo& tip);
void DealetFirstAward();  // he has answered
void TellAwardsChanged(); // something can be taken, or no longer
