// The two buttons, of which one shows, that switch music and effects in the windows before the game.
#pragma once
#include "Engine/UI/UIPiece.h"

class CSoundSwitch : public CUIPiece {
public:
    explicit CSoundSwitch(CUIPiece& window) : CUIPiece(window, {}) {}
    void Show(); // as the player left it, and the music plays if he wants it

private:
    void registerAllCallFunc() override;
    CtrlRef Button(bool on) const; // that switches it so
    void OnSwitch(bool on);
    void Draw();
};
