// Where the prizes of all games of luck wait until the player takes them out: four pages, and the bag beside them.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CTreasureHouseState : public CUIState {
public:
    CTreasureHouseState() : CUIState("Dialog_TreasureHouse") {}
    void registerAllCallFunc() override;
    void ShowForm() override;

private:
    void OnShow();
    void OnHidden();
    void AskFor(int page);
    void ShowPage();
    void Draw();
    void OnPage(int page);
    void OnTurn(int by);
    void OnTrim();
    void OnClick(const Tap& tap, int cell);
    void OnDoubleClick(int cell);
    void OnFastGetOut();

    int m_nPage = 1;      // that was asked for last
    Waiting m_Asked;      // for it
    int m_nQuestion = 0;  // the last one
    int64_t m_nTaken = 0; // when a double tap took something out, in milliseconds
};
