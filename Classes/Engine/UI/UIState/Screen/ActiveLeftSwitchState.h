// Beside the world: the quest to go on with, or what runs for a while, and the way to the list of all quests.
#pragma once
#include "Engine/UI/UIState.h"

struct LimitedActivity;

class CActiveLeftSwitchState : public CUIState {
public:
    CActiveLeftSwitchState() : CUIState("Dialog_ActiveLeftSwitch") {}
    void registerAllCallFunc() override;
    void PlayAniHand(bool play); // it points at the quest
    void OnNotifyWin(bool show); // all of them

private:
    void Draw();
    void DrawQuest();
    void DrawActivity(const LimitedActivity& activity);
    void OnTarget();
    void OnQuest();
    void OnActivity();

    std::string m_Activity; // that was shown last
};
