// What an NPC says of one quest: what is to be done, what it brings, and the answers that take it, hand it in or double
// its reward.
#pragma once
#include "Engine/UI/UIState.h"

class CNPCTalkSecond : public CUIState {
public:
    CNPCTalkSecond() : CUIState("Dlg_NPCTalkSecond") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override; // to double the reward costs ingots

private:
    void Draw();
    void DrawButton(int n);
    void DrawRewards();
    void OnClickButton1();
    void OnDoubleAward();
};
