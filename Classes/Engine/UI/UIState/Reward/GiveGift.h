// A code that is good for a present, and what such presents hold.
#pragma once
#include "GiftCards.h"

class CGiveGift : public CUIState {
public:
    CGiveGift() : CUIState("Dialog_GiftGive") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnClickAwordInsure();

    CGiftCards m_Cards{*this, "Static_GiftGive"}; // a layout may offer them one by one
};
