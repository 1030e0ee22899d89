// Finds where another player is, and leads there.
#pragma once
#include "Engine/UI/UIState.h"

class CFriendTrackPlayerState : public CUIState {
public:
    CFriendTrackPlayerState() : CUIState("Dialog_FriendTrackPlayer") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow(std::string_view name);
    void Draw();
    void OnAlter();
    void OnTrack();
    void OnGoTo();
};
