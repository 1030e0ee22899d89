// What the own player wears, his values and his figure.
#pragma once
#include "RolePages.h"

class CRolePage : public CUIPage {
public:
    explicit CRolePage(CUIState& window) : CUIPage(window, "Static_Role", "Button_Hero") {}
    void Draw() override;
};
