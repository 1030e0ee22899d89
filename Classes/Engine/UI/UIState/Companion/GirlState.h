// The girls who go with the player, and what each shall do.
#pragma once
#include "Engine/UI/UIState.h"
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
    void OnOrder(CModPlayer::GIRL_ORDER order);
    std::vector<const _DBC_GIRL*> m_Girls;
};
