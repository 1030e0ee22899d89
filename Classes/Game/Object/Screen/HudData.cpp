#include "HudData.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/World/PlayerMySelf.h"

void SetAttackState(int state)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    RoleData<HudData>().fightsByHimself = state == 1;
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
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (RoleData<HudData>().fightsByHimself) {
        hero->OnMoveStop();
        hero->SetTargetID(-1);
        return SetAttackState(0);
    }
    hero->Begin(DEED::Fight);
    hero->m_AI.StartAnew();
    RoleData<HudData>().awardsFolded = true; // he sees whom he fights
    SetAttackState(1);
}
