// Who would like to join the guild.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionReviewListState : public CUIState {
public:
    CFactionReviewListState() : CUIState("Dlg_FactionReviewList") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void AskAgain();
    void Draw();
    void OnApplicant(const Tap& tap);
    void OnOneKey();

    // Only those of some level: no server knows of it, so it is never on view.
    void OnCheck();
    void OnLevel(int choice);
    void ShowLevels(bool shown);
    bool m_bChecked = false;
};
