// The guild's grounds: four buildings, which it raises one after the other, and the money for that.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionBuildState : public CUIState {
public:
    CFactionBuildState() : CUIState("Dlg_FactionBuild") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnLevels();
    void DrawLevels();
    void DrawMoney();
    void DrawQueue();
    void OnBuilding(const Tap& tap, int kind);
    void OnAureole();

    int m_nTold = 0, m_nLevel = 0; // the building whose next step he reads about, and what it was then
};
