// A challenge in the arena, which the server has decided, is played back.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Role/Puppet.h"

struct strAttackArray;

class CCombatPKState : public CUIState {
public:
    CCombatPKState() : CUIState("Dialog_CombatPK") {}
    void registerAllCallFunc() override;
    void Tick() override;

private:
    enum PHASE { None, Countdown, Charge, Fight, Over };
    enum SIDE { Own, Rival };
    struct SFighter {
        stage::Ref<CPuppet> puppet;
        int hp = 0, mostHp = 0;
    };

    void Start();
    void Leave();
    void Enter(SIDE side);
    void DrawHp(SIDE side);
    void Begin(PHASE phase);
    void Strike(const strAttackArray& blow);
    void End();

    SFighter m_Fighters[2];
    PHASE m_Phase = None;
    int64_t m_nSince = 0; // when the phase began, or the last blow fell
    size_t m_nBlows = 0;  // that have fallen
};
