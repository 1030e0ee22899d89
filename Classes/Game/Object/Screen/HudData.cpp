#include "HudData.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/World/PlayerMySelf.h"

void SetAttackState(int state)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    RoleData<HudData>().attackState = state;
    hero->SetAutoAttack(state == 1);
    SetNotQuestAttack(state == 1);
}

void SetNotQuestAttack(bool free)
{
    RoleData<HudData>().freeFight = free;
    Announce(UIEvent::AttackState);
}

void StopGathering()
{
    if (std::exchange(RoleData<HudData>().gatherTime, 0) > 0) Announce(UIEvent::StopGather);
}

void ChooseForWheel(const SkillBar::Cell& what)
{
    RoleData<HudData>().toPlace = what;
    Announce(UIEvent::ChooseForWheel);
}

void OnChangeAttackState()
{
    const int state = RoleData<HudData>().attackState;
    CObject_PlayerMySelf* hero = GetHero();
    if (state == 0) {
        if (!hero) return;
        hero->Begin(DEED::Fight);
        hero->m_AI.StartAnew();
        RoleData<HudData>().awardsFolded = true; // he sees whom he fights
        SetAttackState(1);
    }
    if (state != 1 || !hero) return;
    hero->OnMoveStop();
    hero->SetTargetID(-1);
    SetAttackState(0);
}
