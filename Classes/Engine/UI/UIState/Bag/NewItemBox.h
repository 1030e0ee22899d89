// Offers what has just come into the bag, or fits since his new level, and uses all of it at once. See NewItems.
#pragma once
#include "Engine/UI/UIState.h"

class CNewItemBox : public CUIState {
public:
    CNewItemBox() : CUIState("Dialog_NewItem_Box") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }
    void OnClose() override;

private:
    void Draw();
    void OnClickUseItem();
    void OnClickGird(const Tap& tap);
};
