// The soul stones in what the own player and his companions wear.
#pragma once
#include "RolePages.h"

class CStonePage : public CUIPage {
public:
    explicit CStonePage(CUIState& window) : CUIPage(window, "Static_SoulStone", "Button_Wraithstone") {}
    void Draw() override;
    bool MayOpen() override { return HasOpened(SYSTEM_Stones); }
};
