// The castle: who fights for it next, and who holds its five posts.
#pragma once
#include "Engine/UI/UIPages.h"

class CFactionAttackPage : public CUIPage {
public:
    explicit CFactionAttackPage(CUIState& window) : CUIPage(window, "Dialog_FactionAttack", "Button_Type2") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void DrawCastle();
    void DrawPosts();
    void OnTold();
    void OnChangePost(int post);
    void OnWelfare();
    void OnTitle(const Tap& tap);
    void OnAward(const Tap& tap, int item);

    bool m_bTold = false; // who holds them now: until then nobody can do anything
};
