// Offers a newcomer the package of his level, and shows what it holds for him. See NewItems.
#pragma once
#include "Engine/UI/UIState.h"

class CNoobGiftState : public CUIState {
public:
    CNoobGiftState() : CUIState("Dialog_NewItem_Box") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void ShowGift();
    void OnClickUseItem();
};
