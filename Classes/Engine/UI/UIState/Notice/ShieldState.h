// The poem that is written over the screen, character by character. Touches end here.
#pragma once
#include "Engine/UI/UIState.h"

class CShieldState : public CUIState {
public:
    CShieldState();
    void registerAllCallFunc() override;
    void ShowForm() override;
    void NextAction(); // the next two characters
    void HidePoem() { HideForm(); }

private:
    void OnHeroState();
    void ShowPoem();
    int m_nNext = 1;
};
