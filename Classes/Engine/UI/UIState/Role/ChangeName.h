// The player gives himself another name, for a card: Open(WND_ChangeName, card).
#pragma once
#include "Engine/UI/UIState.h"

class CChangeName : public CUIState {
public:
    CChangeName() : CUIState("Dialog_ChangeName&Static_PlayerChangeName") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int64_t card) { m_nCard = card; }
    void OnClickChangeNameSure();

    int64_t m_nCard = 0;
};
