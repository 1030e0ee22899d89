// Covers the way into a scene: how far it is, a tip to read, and a way back for who has just logged in.
#pragma once
#include "Engine/UI/UIState.h"

class CLoadingState : public CUIState {
public:
    CLoadingState();
    void registerAllCallFunc() override;
    void Tick() override;
    void HideForm() override;
    void OnHide(); // the scene is there

    bool m_bCanReturnLogin = false; // the player himself is entering
    bool m_bFromSelectRole = false; // with a character that he has chosen

private:
    void OnShow(bool mayBeRefused); // a scene that he has asked for
    void OnLoadingChange(float percent);
    void OnReturnLogin();
    void ShowTip();

    float m_fPercent = 10;
    int64_t m_nShowTime = 0;
    bool m_bMayBeRefused = false;
};
