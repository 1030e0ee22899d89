// A hunt for treasures, once or many times at once. What is found goes to the treasure house; who is lucky, sees a
// gift.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CTreasureHuntState : public CUIState {
public:
    CTreasureHuntState() : CUIState("Dialog_TreasureHunt") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a hunt costs ingots

private:
    void OnShow();
    void Draw();
    void DrawDeeds();
    void DrawMoney();
    void DrawLogs();
    void OnHuntByTimes(int times);

    CAnswer m_Asked{*this, {CMD_TreasureHuntLuckValue}, &CTreasureHuntState::DrawDeeds};
};

int GetLuckGiftID(int luck); // an item
