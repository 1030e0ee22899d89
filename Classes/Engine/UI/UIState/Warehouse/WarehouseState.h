// The player's warehouse: four pages of things, and his money there. The small bag stands beside it.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CWarehouseState : public CUIState {
public:
    CWarehouseState() : CUIState("Dialog_WH") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow();
    void Draw();
    void DrawMoney();
    void OnPage(int button);
    void OnTurn(int by);
    void OnCell(const Tap& tap, int cell);
    void OnDoubleClick(int cell);
    void OnCoin() { OpenDeposit(WND_SaveCoinState, WND_SaveIngotState); }
    void OnIngot() { OpenDeposit(WND_SaveIngotState, WND_SaveCoinState); }
    void OpenDeposit(WND window, WND other);
    void OnSort();
    void OnMoreCells();
    void DrawMoreCells();
    CAnswer m_Paid{*this, {CMD_Active_WareHouse}, &CWarehouseState::DrawMoreCells};
};
