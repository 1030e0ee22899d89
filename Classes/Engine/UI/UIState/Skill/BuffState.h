// What works on the own player just now: what it does, and for how long.
#pragma once
#include "Engine/UI/UIState.h"

struct CBuffInfo;

class CBuffState : public CUIState {
public:
    CBuffState() : CUIState("Dialog_Buff") {}
    void registerAllCallFunc() override;

private:
    void OnShow(stage::Vec at);
    void Draw();
};

int ShownType(const CBuffInfo& buff); // as what its icon and its text are found: some come from one potion
std::string BuffText(const CBuffInfo& buff, int64_t milliseconds); // that are left
