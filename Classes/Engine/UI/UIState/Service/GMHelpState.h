// Faults, advice and questions for the game masters, and what they have answered.
#pragma once
#include "Engine/UI/UIState.h"

class CGMHelpState : public CUIState {
public:
    CGMHelpState() : CUIState("Dialog_GMHelp") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnClickCommitTap();
    void OnClickReponseTap();
    void OnKind(int kind);
    void OnClickCommit();
    void OnClickTitle(const Tap& tap);
    void DrawList();
    void DrawChosen();

    int m_nQuestionType = 1;
    int64_t m_nSelectQuestionID = 0;
    std::vector<int64_t> m_Listed; // as they stood when the page was opened, so that none moves under the finger
};
