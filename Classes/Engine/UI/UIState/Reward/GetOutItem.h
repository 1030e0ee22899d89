// How many pieces of equipment leave a cell of the treasure house:
// Open(WND_GetOutItem, page, row, column, item, count).
#pragma once
#include "Engine/UI/UIPages.h"

class CGetOutItem : public CUIState {
public:
    CGetOutItem() : CUIState("Dialog_GetOut&Static_BG") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int page, int row, int column, int item, int count);
    void OnCount(int) {}
    void OnClickEnter();

    int m_nPage = 0, m_nRow = 0, m_nColumn = 0;
    CAmount m_Count{
        *this, {"Edit_Input", "ECShop_Box_Num_Sub", "ECShop_Box_Num_Add", "ECShop_Box_Best"}, &CGetOutItem::OnCount};
};
