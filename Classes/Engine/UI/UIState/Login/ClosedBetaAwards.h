// The list of awards for those who played before the game was open, wherever it is shown.
#pragma once
#include "Engine/UI/UIPiece.h"

class CClosedBetaAwards : public CUIPiece {
public:
    explicit CClosedBetaAwards(CUIPiece& owner, const CtrlPath& below = {}) : CUIPiece(owner, below) {}
    void Draw();
    static bool HasGetAward(); // one waits

private:
    void registerAllCallFunc() override;
    void OnSelectItem(const Tap& tap);
};
