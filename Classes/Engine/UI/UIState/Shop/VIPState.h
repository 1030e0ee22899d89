// The player's VIP level, the way to the next one, and what each level lets him do and gives him.
#pragma once
#include "Engine/UI/UIState.h"

class CVIPState : public CUIState {
public:
    CVIPState() : CUIState("Dialog_VIP") {}
    void registerAllCallFunc() override;
    void OnClear(); // his PK points

private:
    void OnShow(int level); // 0: his own
    void Draw();
    void ShowNowVip();
    void ShowVipDes();
    void OnShowVipGiftPackct();
    void ShowGiftPacketButtonStatus();
    void OnBrowse(int by);
    void OnClickShowGiftItem(const Tap& tap, int n);
    void OnClickInputIngot();

    int m_nLevel = 1; // that he looks at
};
