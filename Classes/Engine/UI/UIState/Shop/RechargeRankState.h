// Who has recharged most. The server's answer opens it, and it shows that answer alone.
#pragma once
#include "Engine/UI/UIState.h"

class CRechargeRankState : public CUIState {
public:
    CRechargeRankState() : CUIState("Dialog_RechargeRank") {}
    void registerAllCallFunc() override;

private:
    void Draw();
};
