// The magic weapon: what it gives, and the beads that are hunted, set into it, or devoured by others.
#pragma once
#include "DevourPanel.h"
#include "MagicBeadPage.h"
#include "MagicWeaponPage.h"

// Tells how all of it works.
class CMagicReadPage : public CUIPage {
public:
    explicit CMagicReadPage(CUIState& window) : CUIPage(window, "Static_BG") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void OnEnter() { m_Window.OpenPage(MAGIC_Beads); }
};

class CMagicWeapon : public CUIState {
public:
    CMagicWeapon() : CUIState("Dialog_MagicWeapon") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow(int page);
    CMagicWeaponPage m_Weapon{*this}; // in the order of MAGIC_PAGE
    CMagicBeadPage m_Beads{*this};
    CDevourPage m_Devour{*this};
    CMagicReadPage m_Read{*this};
};
