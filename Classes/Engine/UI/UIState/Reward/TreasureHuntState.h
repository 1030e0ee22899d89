// A hunt for treasures, once or many times at once. What is found goes to the treasure house; who is lucky, sees a
// gift.
#pragma once
#include "Engine/UI/UIState.h"

class CTreasureHuntState : public CUIState {
public:
    CTreasureHuntState() : CUIState("Dialog_TreasureHunt") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a hunt costs ingots

private:
    void OnShow();
    void Draw();
    void DrawMoney();
    void DrawLogs();
    void OnHuntByTimes(int times);
};

int GetLuckGiftID(int luck); // an item
