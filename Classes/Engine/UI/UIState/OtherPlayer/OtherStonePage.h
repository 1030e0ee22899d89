// The soul stones of another player and of his companion.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"

class COtherStonePage : public CUIPage {
public:
    explicit COtherStonePage(CUIState& window) : CUIPage(window, "Static_SoulStone", "Button_Wraithstone") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool MayOpen() override { return OtherHasOpened(SYSTEM_Stones); }

private:
    void DrawAll();
    void OnOwner(int owner);
    void OnPiece(int slot);
    void OnStone(const Tap& tap, int hole);

    int m_nSlot = 0;
    CChooser m_Owner{*this, kStoneOwner, &COtherStonePage::OnOwner};
};
