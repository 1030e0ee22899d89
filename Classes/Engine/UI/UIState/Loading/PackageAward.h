// The download of all resources while the game runs, as two windows offer it: its button, how far it is, its reward.
#pragma once
#include "Engine/UI/UIState.h"

class CPackageAward : public CUIPiece {
public:
    explicit CPackageAward(CUIState& window, const CtrlPath& below = {}) : CUIPiece(window, below) {}
    void Show() const;

private:
    void registerAllCallFunc() override;
    void OnDownload() const;
};
