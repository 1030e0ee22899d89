// Which windows the main screen has in a fight, among its functions, and when it is simple. Its own window is the panel
// of functions.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/HudData.h"

class CMainState : public CUIState {
public:
    CMainState();
    void registerAllCallFunc() override;

    static void SetMode(HUD mode);
    static void OnChangeUI();    // between a fight and the functions
    static void OnChangeSkill(); // the same for who doesn't walk just now; a simple screen is whole again

    // The award strip, the talk bar and the activities make room for the stick.
    static void MoveHideButton();
    static void MoveShowButton();

private:
    void OnShow();
    void OnPlayerEnterGame(int scene, int before);
};
