// How many of a stack are used at once: Open(WND_BatchUse, id).
#pragma once
#include "Engine/UI/UIPages.h"

class CBatchUse : public CUIState {
public:
    CBatchUse() : CUIState("Dialog_BatchUse&Static_BG") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int64_t id);
    void OnAmount(int) {}
    void OnEnter();

    int64_t m_nItem = 0;
    CAmount m_Amount{
        *this, {"Edit_Input", "ECShop_Box_Num_Sub", "ECShop_Box_Num_Add", "ECShop_Box_Best"}, &CBatchUse::OnAmount};
};
