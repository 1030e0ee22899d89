// The wages of the week, and the days on which he has signed in.
#pragma once
#include "Engine/UI/UIState.h"

class CSalaryState : public CUIState {
public:
    CSalaryState() : CUIState("Dialog_Salary") {}
    void registerAllCallFunc() override;

    static bool IsShowMainEffect(); // something can be taken

private:
    void OnShow();
    void UpdateSalaryInfo();
    void Draw();
    void UpdateCalendar();
    void UpdateOtherInfo();
    void OnSignInTimes(int tier);
    void OnGetAward();
    void OnGetTimesAward();

    int m_nTier = 1; // of the awards for signing in
};
