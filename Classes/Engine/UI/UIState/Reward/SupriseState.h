// The gift bags for recharging.
#pragma once
#include "GiftBags.h"

class CSupriseState : public CUIState {
public:
    CSupriseState() : CUIState("Dialog_Suprise") {}
    void registerAllCallFunc() override;

private:
    void OnShow() { m_Bags.Show(); }

    CGiftBags m_Bags{*this, "Static_Suprise"};
};
