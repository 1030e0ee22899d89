// Where ingots are bought for real money. A tap on an amount pays at once; the host carries it out.
#pragma once
#include "Engine/UI/UIState.h"

class CINFOState : public CUIState {
public:
    CINFOState() : CUIState("Dialog_INFO") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }

private:
    void OnShow();
    void ShowMyMoney();
    void ShowIngotReturn(bool shown);
    void OnPayWait(bool waits) { Ctrl("Pic_Load").Visible(waits); }
    void OnChangeMoney(int n);
    void OnGoActive();

    std::vector<int> m_Amounts; // yuan
    int m_nChosen = -1;         // the last one that was tapped
};
