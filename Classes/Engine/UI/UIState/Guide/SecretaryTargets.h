// Achievements that lead a new player: those whose award waits come first.
#pragma once
#include "Engine/UI/UIPages.h"

struct _DBC_ACHIEVE_DATA;

class CSecretaryTargets : public CUIPage {
public:
    explicit CSecretaryTargets(CUIState& window) : CUIPage(window, "Static_Target", "Button_Target") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void DrawList();
    void OnNews();
    void OnClickListTarget(const Tap& tap) { TurnTo(tap.index); }
    void TurnTo(int index);
    void ChooseTarget(int index);
    void OnClickListAward(const Tap& tap) { m_Window.OnItem(tap); }
    void OnClickGet();

    std::vector<const _DBC_ACHIEVE_DATA*> m_Targets;
    int m_nChosen = 0;     // its place among them
    bool m_bWaits = false; // its award does
};
