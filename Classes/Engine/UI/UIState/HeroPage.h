// The own companions: what each wears and can do, and whether he fights.
#pragma once
#include "RolePages.h"

class CHeroPage : public CUIPage {
public:
    explicit CHeroPage(CUIState& window) : CUIPage(window, "Static_MyHero", "Button_MyHero") {}
    void Draw() override;
    bool MayOpen() override { return HasOpened(SYSTEM_Heroes); }
};
