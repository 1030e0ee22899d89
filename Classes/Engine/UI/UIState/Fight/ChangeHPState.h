// Red at the edges of the screen: another player has hit him, or he is about to die.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/World/WorldEffects.h"

enum WARNING { WARNING_None, WARNING_Hurt, WARNING_Danger, WARNING_NearDeath };
WARNING WarningFor(int hp, int maxHp);

class CChangeHPState : public CUIState {
public:
    CChangeHPState();
    ~CChangeHPState() override { StopSound(m_nSound); } // the next player is well
    void Tick() override;
    bool OnlyTells() const override { return true; }
    bool ComesBack() const override { return m_Warning != WARNING_None; }

private:
    void OnLifeChange(int now, int most, int64_t who);
    void OnHurt();
    void Warn(WARNING warning);
    WARNING m_Warning = WARNING_None;
    int64_t m_nSince = 0; // this pulse
    int m_nSound = 0;
};
