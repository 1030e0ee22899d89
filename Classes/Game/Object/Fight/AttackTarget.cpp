#include "AttackTarget.h"

#include "Game/Object/Fight/AutoFight.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kSight = 15; // tiles

std::vector<tagPOINT> Around(const CObject_PlayerMySelf& hero, int radius)
{
    return CWorldManager::GetMe()->GetMapTileRangeList(hero.GetTile(), radius);
}

// The first of them that he may attack and that fits, or -1.
template <class F> int FirstFoe(const std::vector<int>& ids, F fits)
{
    for (const int id : ids) {
        const auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
        if (who && !who->IsMySelf() && !who->IsDie() && !IsGuard(who->GetTemplateID()) && IsAttackObj(id) && fits(*who))
            return id;
    }
    return -1;
}

bool IsMonster(const CObject_PlayerNPC& who)
{
    return who.GetNpcType() == NPC_Monster && !IsSpecialObj(who.GetTemplateID());
}

bool IsPlayer(const CObject_PlayerNPC& who) { return who.GetNpcType() != NPC_Pet && who.GetNpcType() != NPC_Hero; }

// Who is led by the stick doesn't run to a target: only those in reach count.
int Reach(const CObject_PlayerMySelf& hero)
{
    const CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(hero.m_nDefaultSkill);
    const bool led = RoleData<HudData>().stickHeld && skill && skill->GetSkillLevelInfo();
    return led ? skill->GetDistance() + 1 : kSight;
}

} // namespace

int GetAttackTargetID()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return -1;
    const int mode = hero->m_Attrib.nPkMode;
    const bool peace = mode == SAttacker::Peace;
    if (mode < 0 || (mode > SAttacker::All && mode != SAttacker::Camp)) return -1;

    const auto isOpponent = [&](const CObject_PlayerNPC& who) {
        return IsPlayer(who) && (!peace || (hero->m_nMapID == kCastle && g_IsPersonMonster(who.GetTemplateID())));
    };
    const CWorldManager& world = *CWorldManager::GetMe();
    int monster = -1;
    for (const tagPOINT tile : Around(*hero, Reach(*hero))) {
        if (monster < 0) monster = FirstFoe(world.listNpc(tile), IsMonster);
        if (peace && monster >= 0) return monster;
        const int player = FirstFoe(world.listPlayer(tile), isOpponent);
        if (player >= 0) return player;
    }
    return monster;
}

int NextPlayerTarget(std::vector<int>& by)
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return -1;
    const auto isNext = [&](const CObject_PlayerNPC& who) {
        return IsPlayer(who) && std::ranges::find(by, who.GetID()) == by.end();
    };
    for (const bool again : {false, true}) {
        if (again) by.clear();
        for (const tagPOINT tile : Around(*hero, kSight)) {
            const int id = FirstFoe(CWorldManager::GetMe()->listPlayer(tile), isNext);
            if (id < 0) continue;
            by.push_back(id);
            return id;
        }
    }
    return -1;
}
