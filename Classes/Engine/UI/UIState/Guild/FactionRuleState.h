// The rules of the wars for castles, beside what their winners wear: Open(WND_FactionRuleState, int(WAR_Rules)).
#pragma once
#include "Engine/UI/UIState.h"

class CFactionRuleState : public CUIState {
public:
    CFactionRuleState() : CUIState("Dialog_FactionRule") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int about);
    void ShowPrizes();
    void OnPrize(const Tap& tap, int item);
    template <class R> void Show(const char* picture, stage::Vec place, const R* row);
    int m_nAbout = 0;
};
