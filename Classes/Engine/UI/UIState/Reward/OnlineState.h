// Experience for the time that he was away, what goes on today, and what is new.
#pragma once
#include "Engine/UI/UIState.h"

class COnlineState : public CUIState {
public:
    COnlineState() : CUIState("Dialog_Online") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int page);
    void OnClickSwitch(int page);
    void ShowOffLineInfo();
    void OnExpTaken();
    void ShowTips();
    void OnClickExpRate(int choice);
    void OnClickGetExp();

    int m_nChoice = 1;
};
