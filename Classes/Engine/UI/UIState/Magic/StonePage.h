// The soul stones in what the own player and his companions wear.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState/Role/RolePages.h"

struct StonePlace;

class CStonePage : public CUIPage {
public:
    explicit CStonePage(CUIState& window) : CUIPage(window, "Static_SoulStone", "Button_Wraithstone") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool MayOpen() override { return !RefusedUntilOpen(SYSTEM_Stones, 44); }

private:
    void DrawAll();
    void OnNews();
    void OnOwner(int hero);
    void OnPiece(int slot);
    void OnStone(const Tap& tap, int hole);
    void OnDoubleTap(int hole);
    void Upgrade(const StonePlace& place, int hole);

    CChooser m_Owner{*this, kStoneOwner, &CStonePage::OnOwner};
    Waiting m_Upgrade; // of the stone in this hole: until the answer it can't go on, for the next level costs more
    int m_nHole = 0;
};
