// The titles that the player has, on a page for the usual and one for the super titles. A tap puts one on.
#pragma once
#include "Engine/UI/UIState.h"

class CTitleState : public CUIState {
public:
    CTitleState() : CUIState("Dialog_Titles") {}
    void registerAllCallFunc() override;
    void RemoveTitle(int title); // he has lost it

private:
    void ShowPage(bool super);
    void OnTitle(const Tap& tap);
    void Draw();

    bool m_bSuper = false;
    std::vector<int> m_Shown;
};
