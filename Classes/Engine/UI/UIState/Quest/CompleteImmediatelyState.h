// Whoever is in a hurry pays for a quest, and it is done.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/GameModule/Quest/ModQuest.h"

class CCompleteImmediatelyState : public CUIState {
public:
    CCompleteImmediatelyState() : CUIState("Dialog_CompleteImmediately&Static_BG") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }

private:
    void Draw();
    void OnQuests();
    void OnAward(FASTOVER award);
    void OnGoQuest();
    bool m_bHasIt = false; // the quest, and it isn't done
};
