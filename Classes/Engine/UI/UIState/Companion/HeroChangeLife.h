// A companion is reborn: he begins anew with the first level, and another one is given up for it.
// Open(WND_HeroChangeLife, id); without an id it is the first of them.
#pragma once
#include "Engine/UI/UIState.h"

class Hero_Obj;

class CHeroChangeLife : public CUIState {
public:
    CHeroChangeLife() : CUIState("Dialog_HeroLife") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // who is given up doesn't come back

private:
    void OnShow(int hero);
    void OnHero(int n);
    void OnDeleted();
    void OnStart();
    void OnReturn();
    void Draw();
    void ShowCost();
    std::vector<const Hero_Obj*> Others() const; // who could be given up

    int m_nHero = 0, m_nGivenUp = 0; // 0: nobody
};
