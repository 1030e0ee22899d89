// Functions and awards in a strip that can be folded away, the way out of a dungeon, and the network's signal.
#pragma once
#include "Engine/UI/UIState.h"

class CAwardFunctionState : public CUIState {
public:
    CAwardFunctionState();
    void registerAllCallFunc() override;

    void SetAwardBtnStatus(bool unfolded);
    void ShowWayOut();                           // the dungeon is done
    int GetAwardButtonIndex(int function) const; // its place, or -1

private:
    void Draw();
    void DrawStrip();
    void DrawDownload();
    void OnPlayerEnterGame(int scene);
    void OnMainMenuFunction(int place);
    void OnExitFuBen();
    void OnNet(const Tap& tap);

    std::vector<int> m_Functions; // by their places
    bool m_bDone = false;
};
