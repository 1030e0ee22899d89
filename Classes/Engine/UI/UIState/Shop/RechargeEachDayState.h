// What the recharges of a day bring, in two stages.
#pragma once
#include "RechargeAward.h"

class CRechargeEachDayState : public CRechargeAward {
public:
    CRechargeEachDayState()
        : CRechargeAward({.first = 256,
                          .panel = "Pic_EachDay",
                          .other = "Pic_EachDayNext",
                          .slots = 6,
                          .stage = [](int n) { return n == 1 || n == 2 ? 255 + n : -1; },
                          .byStage = true,
                          .advertises = false})
    {}
};
