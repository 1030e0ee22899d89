// The war of the guilds of all servers: who has won it, and the way there.
#pragma once
#include "CastleStage.h"

class CInterServiceState : public CUIState {
public:
    CInterServiceState() : CUIState("Dialog_InterService_Form") {}
    void registerAllCallFunc() override;
    void HideShowEquip() { m_Stage.HideShowEquip(); } // how one would look in the prize

private:
    void OnShow();
    void DrawWinners();
    void DrawButtons();
    void SetPositionName(int post);

    CCastleStage m_Stage{*this, {1535, 67}, {1575, 76}, {{{505, 370}, {255, 275}, {740, 275}, {120, 225}, {870, 225}}}};
};
