// The titles that achievements bring: he may wear one.
#pragma once
#include "Engine/UI/UIState.h"

class CAchieveTitle : public CUIState {
public:
    CAchieveTitle() : CUIState("Dialog_AchieveTitle") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnTitle(const Tap& tap);
    void OnWear();
    void OnTakeOff();
    void Draw();

    int m_nChosen = 1;
};
