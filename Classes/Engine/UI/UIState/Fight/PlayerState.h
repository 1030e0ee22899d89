// Whom the own player may hit: five buttons beside the one that opens them.
#pragma once
#include "Engine/UI/UIState.h"

class CPlayerState : public CUIState {
public:
    CPlayerState() : CUIState("Dialog_PlayerState&Static_PK") {}
    void registerAllCallFunc() override;

private:
    void OnChosePKType(int mode);
};
