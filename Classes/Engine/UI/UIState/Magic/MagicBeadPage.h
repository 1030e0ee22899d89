// Beads are hunted, and set into the magic weapon.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

enum MAGIC_PAGE { MAGIC_Weapon, MAGIC_Beads, MAGIC_Make, MAGIC_Change, MAGIC_Devour, MAGIC_Read };

class CMagicBeadPage : public CUIPage {
public:
    explicit CMagicBeadPage(CUIState& window) : CUIPage(window, "Static_WeaponAdd", "Button_WeaponAdd") {}
    void registerAllCallFunc() override;
    void Draw() override;
    void ShowSubBread(int64_t bead); // beside the one that grows; it is hidden while there is none

private:
    void DrawBeads();
    void ShowSlots();
    void OnTarget(const Tap& tap);
    void OnSecond(const Tap& tap);
    void OnHunt(int level);
    void OnHuntAll();
    void OnCall();
    void DrawCall() { Ctrl("Button_Call").Enabled(!m_Called); }
    void OnIngots() { PayWithIngots(!m_bIngots); }
    void PayWithIngots(bool pays);
    void OnBead(const Tap& tap, int cell);
    void OnWorn(const Tap& tap, int slot);
    void OnRead() { m_Window.OpenPage(MAGIC_Read); }
    void OnDevour();
    void Grow(int64_t bead);
    bool m_bIngots = false; // pay for the hunt
    int64_t m_nSecond = 0;
    CAnswer m_Called{*this, {CMD_HandHunting, CMD_HandHuntingResult}, &CMagicBeadPage::DrawCall}; // it comes only once
};
