// Gift bags for recharging, one for each VIP level: the hub and a window of their own show them.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CGiftBags : public CUIPiece {
public:
    explicit CGiftBags(CUIPiece& owner, const CtrlPath& below = {}) : CUIPiece(owner, below) {}
    void Show();

private:
    void registerAllCallFunc() override;
    void UpdatePicState();
    void ShowGetAward();
    void ShowIngots();
    void OnClickGiftBag(int bag);
    void OnClickShowGiftItem(const Tap& tap, int n);
    void OnGetAward();
    void OnAwardTaken();

    int m_nBag = 1;
    int m_nAsked = 0; // the bag whose award he has asked for
    Waiting m_Answer;
};
