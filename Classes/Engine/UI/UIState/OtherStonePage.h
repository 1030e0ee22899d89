// The soul stones of another player and of his companion.
#pragma once
#include "RolePages.h"

class COtherStonePage : public CUIPage {
public:
    explicit COtherStonePage(CUIState& window) : CUIPage(window, "Static_SoulStone", "Button_Wraithstone") {}
    void Draw() override;
    bool MayOpen() override { return OtherHasOpened(SYSTEM_Stones); }
};
