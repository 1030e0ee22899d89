// The same for ingots, which the warehouse takes by the five hundred.
#pragma once
#include "SaveCoinState.h"

constexpr NOTICE kOddIngots{108};

class CSaveIngotState : public CSaveCoinState {
public:
    CSaveIngotState()
        : CSaveCoinState({"Dialog_SaveIngot",
                          "Edit_Ingot",
                          MONEY_Ingot,
                          {500, 1000, 2000, 5000},
                          kOddIngots,
                          [](int amount, bool typed) { return typed && amount % 500 != 0; }})
    {}
};
