// The girls who go with the player, and what each shall do.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"
#include "Game/GameModule/ModPlayer.h"

struct _DBC_GIRL;

class CGirlState : public CUIState {
public:
    CGirlState() : CUIState("Dialog_Girl") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void OnClickGirl(const Tap& tap);
    void AskForChosen();
    void OnOrder(CModPlayer::GIRL_ORDER order);
    std::vector<const _DBC_GIRL*> m_Girls;
    int m_nChosen = 0;
    CInquiry m_About{*this, {CMD_SetGirlInfo}, &CGirlState::AskForChosen, &CGirlState::Draw};
};
