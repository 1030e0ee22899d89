// The own ride, how it grows, and those that are lent for a time.
#pragma once
#include "RolePages.h"

class CRidePage : public CUIPage {
public:
    explicit CRidePage(CUIState& window) : CUIPage(window, "Static_Ride", "Button_Ride") {}
    void Draw() override;
    bool MayOpen() override { return HasOpened(SYSTEM_Ride); }
};
