// Another magic weapon takes the place of the worn one, and keeps the better of both.
#pragma once
#include "Engine/UI/UIPages.h"

class CObject_Item;

class CMagicChangePage : public CUIPage {
public:
    explicit CMagicChangePage(CUIState& window) : CUIPage(window, "Static_WeaponChange", "Button_WeaponChange") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void DrawWeapons();
    const CObject_Item* Chosen() const; // null: none, or it has left the bag
    void PutIn(int64_t weapon);
    void OnThing(const Tap& tap, int cell);
    void OnDoubleTap(int cell);
    void OnPick();
    void OnChange();

    int64_t m_nChosen = 0;
    std::vector<int64_t> m_Shown;
};
