// The soul stones of another player and of his companion.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIState/Role/RolePages.h"
#include "Game/Object/Magic/DiamondSystem.h"

class COtherStonePage : public CUIPage {
public:
    explicit COtherStonePage(CUIState& window) : CUIPage(window, "Static_SoulStone", "Button_Wraithstone") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool MayOpen() override { return OtherHasOpened(SYSTEM_Stones); }
    struct SChoice {
        int owner, slot;
    };
    SChoice Chosen() const { return {m_Owner.Value(), m_nSlot}; }
    void Choose(SChoice choice);

private:
    void DrawAll();
    void OnOwner(int);
    void AskForStones();
    void OnStones(int command);
    SlotDiamonds StonesAt(int slot) const;
    void OnPiece(int slot);
    void OnStone(const Tap& tap, int hole);

    int m_nSlot = 0;
    std::vector<SlotDiamonds> m_Slots; // of the chosen owner
    CChooser m_Owner{*this, kStoneOwner, &COtherStonePage::OnOwner};
    CInquiry m_Stones{*this, {CMD_GetOtherDiamondData}, &COtherStonePage::AskForStones, &COtherStonePage::OnStones};
};
