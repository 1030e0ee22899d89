// Incense that members burn for the guild, three kinds of it. Who has given enough in a day gets an award.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CFactionGuanGongState : public CUIState {
public:
    CFactionGuanGongState() : CUIState("Dialog_FactionGuanGong") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // incense costs coins

private:
    void OnShow();
    void DrawIncense();
    void DrawContribution();
    void DrawTimes();
    void OnBurnIncense(int grade);
    void OnAddTimes();
    void OnGetAward();
    void OnFashion(const Tap& tap);

    // He sees what came of the last stick before he pays for another one.
    CAnswer m_Paid{*this, {CMD_TodayGX, CMD_SXTimes}, &CFactionGuanGongState::DrawTimes};
};
