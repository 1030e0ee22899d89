// What the guild's leaders open for all, and each member then takes a few times.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionWelfareState : public CUIState {
public:
    CFactionWelfareState() : CUIState("Dialog_FactionWelfare") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void OnGoods(const Tap& tap, int row);
    void OnOpenWelfare(int row);
    void OnGetAward(int row);
};
