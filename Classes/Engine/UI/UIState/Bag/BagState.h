// The player's bag: seven pages of things, or those of one kind. From here each is used, compared and passed on.
#pragma once
#include "BagCells.h"
#include "BagUse.h"

class CBagState : public CUIState {
public:
    CBagState();
    void registerAllCallFunc() override;
    void OnClose() override;

    // Where lessons point: the cell of the shown page, and the page, that the first of a template is in.
    int GetUIPosByItemID(int tid) const { return m_Cells.GetUIPosByItemID(tid); }
    void BuyCells(int count, int last) { m_Cells.Buy(count, last); }
    static int GetUIPageByItemID(int tid);

private:
    void OnShow(int page);
    void OnHide();
    void OnUpdateItem();
    void Draw();
    void DrawMoney();
    void OnTab(int tab);
    void OnPage(int page);
    void OnTurn(int by);

    void OnMenu();
    void OnElse(); // a touch anywhere else
    void ShowMenu(bool shown);
    void CloseMenu() { ShowMenu(false); }
    void OnSort();
    void OnUseAll();
    void OnRecycle();
    void OnTreasureHouse();

    void OnWarehouse();
    void OnShop();
    void OnStall();
    void OnRepair(int money);

    int m_nTab = TAB_All, m_nPage = 1;
    bool m_bMenu = false;
    CBagCells m_Cells{*this};
    CBagUse m_Use{*this};
};

// With the limited goods, which stand beside it.
void OpenBag(int page = 0); // 0: where it was
void CloseBag();
