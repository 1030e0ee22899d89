// The magic weapon: what it gives, the beads that are hunted, set into it, or devoured by others, and new ones.
#pragma once
#include "DevourPanel.h"
#include "MagicBeadPage.h"
#include "MagicWeaponChange.h"
#include "MagicWeaponMake.h"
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
    bool MustBeRead() const override { return true; } // to feed it costs coins

    void InsureUseBindMaterial() { m_Make.UseBound(); }
    void ShowSubBread(int64_t bead) { m_Beads.ShowSubBread(bead); }
    int OnGetMagicWeaponChangeConsume(int value); // what a change costs

private:
    void OnShow(int page);
    void OnBag();
    void OnResult(int);
    CMagicWeaponPage m_Weapon{*this}; // in the order of MAGIC_PAGE
    CMagicBeadPage m_Beads{*this};
    CMagicMakePage m_Make{*this};
    CMagicChangePage m_Change{*this};
    CDevourPage m_Devour{*this};
    CMagicReadPage m_Read{*this};
    std::vector<int64_t> m_InBag; // magic weapons
};
