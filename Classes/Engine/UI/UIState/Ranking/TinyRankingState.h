// Who is best in the activity that runs here, and what each place brings.
#pragma once
#include "Engine/UI/UIState.h"

class CTinyRankingState : public CUIState {
public:
    CTinyRankingState() : CUIState("Dialog_TinyRanking") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
};
