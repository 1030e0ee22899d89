// Another player's ride.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"

class COtherRidePage : public CUIPage {
public:
    explicit COtherRidePage(CUIState& window) : CUIPage(window, "Static_Ride", "Button_Ride") {}
    void Draw() override;
    bool MayOpen() override { return OtherHasOpened(SYSTEM_Ride); }
};
