// A box out of which the player takes one thing: Open(WND_TreasureBoxState, box).
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"
#include "Game/Object/Forging/ForgingData.h"

class CTreasureBoxState : public CUIState {
public:
    CTreasureBoxState() : CUIState("Dialog_TreasureBox") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int64_t box);
    bool IsOffered(int item) const;
    void AskForGoods();
    void SetTreasureBoxItem(int command);
    void Draw();
    void OnClickTreasureItem(const Tap& tap);
    void OnSelectItem();

    int64_t m_nBox = 0;
    int m_nChosen = 0; // a template
    std::vector<WishBox::Good> m_Goods;
    CInquiry m_Asks{
        *this, {CMD_GetWishItemData}, &CTreasureBoxState::AskForGoods, &CTreasureBoxState::SetTreasureBoxItem};
};
