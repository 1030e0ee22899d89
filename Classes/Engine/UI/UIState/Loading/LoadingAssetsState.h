// What the player sees until the login window: how far the start has come, above a landscape that passes by.
#pragma once
#include "Engine/UI/UIState.h"

class CLoadingAssetsState : public CUIState {
public:
    CLoadingAssetsState();
    void registerAllCallFunc() override;
    void Tick() override;

    enum LOAD_STATE { Opened, Passing, LoggingIn, LoadingServers, LoadingPackages = 5 };
    void SetLoadState(LOAD_STATE state);

    bool m_bQuiet = false; // packages come without a word

private:
    void OnShow();
    void OnHide();
    void OnLoadingChange(int phase, int percent);
    void OnShowErrorInfo(std::string_view text);
    void OnLoadingFlag(bool passing);
    void OnStopScroll();
    void OnAirPlane();

    int m_nScroll = 0; // steps; the landscape stands still while it isn't above 0
    bool m_bPassing = false;
};
