// Where the game is to be had and where its players meet, to be copied or read by another phone's camera.
#pragma once
#include "Engine/UI/UIState.h"

class CGameSharingState : public CUIState {
public:
    CGameSharingState() : CUIState("Dialog_GameSharing") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnPage(int page);
    void OnCopyLink(int type);
};

void Copy2SystemClipboard(std::string text); // and the player is told, if there was any
