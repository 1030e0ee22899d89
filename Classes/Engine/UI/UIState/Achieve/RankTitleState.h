// The titles for a place in the rankings: how one gets each, and how long it lasts.
#pragma once
#include "Engine/UI/UIState.h"

class CRankTitleState : public CUIState {
public:
    CRankTitleState() : CUIState("Dialog_RankTitle") {}
    void registerAllCallFunc() override;
    void GetTime(int seconds); // that have passed of the day for which titles last

private:
    void OnShow();
    void OnTitle(const Tap& tap);
    void Draw();
    std::string LeftTime();

    int m_nChosen = 0;
    int64_t m_nPassed = 0, m_nCountedAt = 0; // seconds; milliseconds
};
