// The seven dragon balls: what is told of each, and how many of them the player has.
#pragma once
#include "Engine/UI/UIState.h"

struct _DBC_DARGON_BALL;

class CDargonBallState : public CUIState {
public:
    CDargonBallState() : CUIState("Dialog_DargonBall") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnChoose(const Tap& tap);
    std::vector<const _DBC_DARGON_BALL*> m_Balls;
};
