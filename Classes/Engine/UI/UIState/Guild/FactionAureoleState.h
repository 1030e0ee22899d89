// Six lights that the guild's leaders let shine on all members for a while.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionAureoleState : public CUIState {
public:
    CFactionAureoleState() : CUIState("Dialog_FactionAureole") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // who doesn't want to be asked pays at once

private:
    void OnOpen(int aureole);
};
