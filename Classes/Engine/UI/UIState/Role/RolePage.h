// What the own player wears, his values and his figure.
#pragma once
#include "RolePages.h"

class CRolePage : public CUIPage {
public:
    explicit CRolePage(CUIState& window) : CUIPage(window, "Static_Role", "Button_Hero") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void OnShow();
    void DrawValues();
    void OnPiece(const Tap& tap, int n);
    void OnDoubleTap(const Tap& tap, int n);
    void OnHide(int what);
    void OnStrength(const Tap& tap);
    void OnCircle(const Tap& tap);
    void OnStones(const Tap& tap);
    void OnHelp(const Tap& tap);
};
