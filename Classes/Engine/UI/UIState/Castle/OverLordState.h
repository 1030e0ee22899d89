// Who rules the castle: the holders of its posts, and what it pays them.
#pragma once
#include "CastleStage.h"

class COverLordState : public CUIState {
public:
    COverLordState() : CUIState("Dialog_OverLord_Form") {}
    void registerAllCallFunc() override;
    void HideShowEquip() { m_Stage.HideShowEquip(); } // how one would look in the prize

private:
    void OnShow();
    void OnHolders();
    void AskPackets();
    void DrawPackets();
    void DrawPosts();
    void OnClickFlyButton();

    CCastleStage m_Stage{*this, {270, 32}, {271, 33}, {{{505, 350}, {285, 315}, {720, 315}, {140, 225}, {860, 223}}}};
};
