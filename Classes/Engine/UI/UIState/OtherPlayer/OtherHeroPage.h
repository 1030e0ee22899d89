// Another player's companion.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"

class COtherHeroPage : public CUIPage {
public:
    explicit COtherHeroPage(CUIState& window) : CUIPage(window, "Static_MyHero", "Button_MyHero") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool MayOpen() override { return OtherHasOpened(SYSTEM_Heroes); }

private:
    void Update();
    void OnPiece(const Tap& tap, int n);
};
