// He invests once, and is paid for each day from then on.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"

class CInvestState : public CUIState {
public:
    static bool IsFinishInvest(int plan); // he has invested in it
    static STEP StateOf(int plan, int step);
    static void Invest(int plan, int64_t price); // says what he lacks; the server decides

    CInvestState() : CUIState("Dialog_Invest_Form") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // to invest costs ingots

private:
    void OnShow();
    void ShowInvest(int plan); // 0: all of them
    void Draw();
    void DrawPlan();
    void ShowTime();
    void OnClickInvest();
    void OnClickInvestAward(const Tap& tap);
    int m_nPlan = 1; // that he looks at
};
