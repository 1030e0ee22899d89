// The stalls nearby, five a page; and the way to the own one.
#pragma once
#include "Engine/UI/UIState.h"

class CStallInforForm : public CUIState {
public:
    CStallInforForm() : CUIState("Dialog_StallInfor") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnNearby();
    void OnView(); // of a stall: it may have opened in its place
    void OnOwn();
    void OnTurn(int by);
    void OnStall(int button);
    void Draw();
    std::vector<int64_t> m_Stalls; // the nearest first
    int m_nPage = 1;
};
