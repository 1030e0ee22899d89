// The player pays for a better quality of the quest that an NPC offers him.
#pragma once
#include "Engine/UI/UIState.h"

class CQuestRefreshState : public CUIState {
public:
    CQuestRefreshState() : CUIState("Dialog_QuestRefresh") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a quality costs ingots

private:
    void Draw();
    void OnQuestQuality(int quality);
};
