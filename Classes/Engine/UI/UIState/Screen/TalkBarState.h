// The strip between the thumbs: chat, experience and the way to more power.
#pragma once
#include "Engine/UI/UIState/Screen/TalkBarScenes.h"

class CTalkBarState : public CUIState {
public:
    CTalkBarState();
    void registerAllCallFunc() override;

private:
    void Draw();
    void DrawExp();
    void DrawUnread();
    void DrawHints();
    void OnPlayerEnterGame();
    void OnChat();

    CTalkBarScenes m_Scenes{*this};
};
