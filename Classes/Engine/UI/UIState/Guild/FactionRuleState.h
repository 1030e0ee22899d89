// The rules of the wars for castles, beside what their winners wear. Open(WND_FactionRuleState, 1): the own server's,
// 2: what it gives, 3: those of all servers, 4: which guilds take part in them.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionRuleState : public CUIState {
public:
    CFactionRuleState() : CUIState("Dialog_FactionRule") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int kind);
    void ShowPrizes();
    void OnPrize(const Tap& tap, int item);
    template <class R> void Show(const char* picture, stage::Vec place, const R* row);
    int m_nKind = 0;
};
