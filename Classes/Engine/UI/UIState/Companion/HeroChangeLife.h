// A companion is reborn: he begins anew with the first level, and another one is given up for it.
// Open(WND_HeroChangeLife, id); without an id it is the first of them.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class Hero_Obj;

class CHeroChangeLife : public CUIState {
public:
    CHeroChangeLife() : CUIState("Dialog_HeroLife") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // who is given up doesn't come back
    void Begin(int hero, int givenUp);

private:
    void OnShow(int hero);
    void OnHero(int n);
    void OnDeleted();
    void OnStart();
    void OnReturn();
    void Draw();
    void AskCost();
    void ShowCost(int command);
    void DrawStart() { Ctrl("Button_Start").Enabled(!m_Reborn && !m_Cost); }
    std::vector<const Hero_Obj*> Others() const; // who could be given up

    int m_nHero = 0, m_nGivenUp = 0; // 0: nobody
    int m_nGoes = 0;                 // whom he has given up; he may choose another one meanwhile
    CInquiry m_Cost{*this, {CMD_GetHeroCircleMoney}, &CHeroChangeLife::AskCost, &CHeroChangeLife::ShowCost};
    CAnswer m_Reborn{*this, {CMD_DeleteHero}, &CHeroChangeLife::DrawStart};
};
