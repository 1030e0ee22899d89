// All that a reward holds, where a window has room for its first things only.
#pragma once
#include "Engine/UI/UIState.h"

struct MoreAward {
    int item = 0, count = 0; // its template
    bool bound = false;
};
void ShowMoreAward(std::vector<MoreAward> awards); // nothing when there are none

class CMoreAwardState : public CUIState {
public:
    CMoreAwardState() : CUIState("Dialog_MoreAward") {}
    void registerAllCallFunc() override;
    void Show(std::vector<MoreAward> awards);

private:
    void ShowAward();
    std::vector<MoreAward> m_Awards;
};
