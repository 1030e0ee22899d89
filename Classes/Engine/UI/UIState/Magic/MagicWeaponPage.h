// What the worn magic weapon gives, and how it grows.
#pragma once
#include "Engine/UI/UIPages.h"

class CMagicWeaponPage : public CUIPage {
public:
    explicit CMagicWeaponPage(CUIState& window) : CUIPage(window, "Static_WeaponAttribute", "Button_WeaponAttribute") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void OnBead(const Tap& tap, int slot);
    void OnFeed(int way);
    void DrawGrowth();
    void OnDrug();
    void OnCost(const Tap& tap);
    void OnTakeOff();
    void OnBreak();
    void OnChange();
};
