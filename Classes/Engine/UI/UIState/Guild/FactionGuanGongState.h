// Incense that members burn for the guild, three kinds of it. Who has given enough in a day gets an award.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionGuanGongState : public CUIState {
public:
    CFactionGuanGongState() : CUIState("Dialog_FactionGuanGong") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void DrawIncense();
    void DrawContribution();
    void DrawTimes();
    void OnBurnIncense(int grade);
    void OnAddTimes();
    void OnGetAward();
    void OnFashion(const Tap& tap);
};
