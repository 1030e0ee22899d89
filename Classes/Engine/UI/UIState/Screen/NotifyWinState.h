// On the main screen: all quests with which the player can go on. A touch leads him there.
#pragma once
#include "Engine/UI/UIState.h"

class CNotifyWinState : public CUIState {
public:
    CNotifyWinState() : CUIState("Dialog_NotifyWin") {}
    void registerAllCallFunc() override;
    void HideForm() override;

private:
    void OnShow();
    void Draw();
    void OnQuest(const Tap& tap);
    void OnSecond();

    std::vector<int> m_Shown; // the quests, as they are listed
    float m_fOffset = 0;      // where he had scrolled to
    bool m_bActivity = false; // one runs
};
