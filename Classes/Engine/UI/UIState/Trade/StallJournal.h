// What happened at the own stall: sales, their income, and what others left to say.
#pragma once
#include "Engine/UI/UIState.h"

class CStallJournal : public CUIState {
public:
    CStallJournal() : CUIState("Dialog_StallJournal") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void Draw();
};
