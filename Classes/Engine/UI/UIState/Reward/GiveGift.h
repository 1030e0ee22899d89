// A code that is good for a present, and what such presents hold.
#pragma once
#include "Engine/UI/UIState.h"

class CGiveGift : public CUIState {
public:
    CGiveGift() : CUIState("Dialog_GiftGive") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void ShowAwordItem();
    void UpdateValidateCardButtonState();
    void OnClickAwordInsure();
    void OnClickGetGiftBag();
    void OnClickAwordCancel();
};
