// What the first purchase of ingots brings.
#pragma once
#include "RechargeAward.h"

class CRechargeFirstState : public CRechargeAward {
public:
    CRechargeFirstState();
    void registerAllCallFunc() override;
    void PlayAniHand(bool play); // it points at the way to buy some
    void ShowWeaponModel(int show);
    void ShowSwingModel(int show);

private:
    void OnGoToVoucherCenter() override;
    void OnHidden();
};
