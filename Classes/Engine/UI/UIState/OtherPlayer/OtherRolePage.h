// What another player wears, his values and his figure.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"

class COtherRolePage : public CUIPage {
public:
    explicit COtherRolePage(CUIState& window) : CUIPage(window, "Static_Role", "Button_Hero") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void OnPiece(const Tap& tap, int n);
};
