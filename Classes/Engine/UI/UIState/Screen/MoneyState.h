// What the player owns, with the ways to the functions and to the market.
#pragma once
#include "Engine/UI/UIState.h"

class CMoneyState : public CUIState {
public:
    CMoneyState() : CUIState("Dialog_Money") {}
    void registerAllCallFunc() override;

private:
    void Draw();
    void DrawMoney();
    void DrawBag();
    void DrawTime();
};
