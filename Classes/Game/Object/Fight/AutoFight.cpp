#include "AutoFight.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/AutoItems.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Client_GlobalParamID PARAM_ScanInterval{49}; // milliseconds between two looks round of the automatic fight

constexpr int kSight = 15; // tiles

bool FightsByHimself() { return RoleData<HudData>().fightsByHimself; }
CWorldManager& World() { return *CWorldManager::GetMe(); }

bool IsPickable(const CObject_ItemBox& box)
{
    const int role = GetHero()->m_nRoleID;
    return box.m_nExcludedRoleID != role && (box.m_nOwnerRoleID == 0 || box.m_nOwnerRoleID == role) &&
           IsCanPickUpItem(box.m_nItemTID);
}

void Apply(PROTECTED who, const SLife& life)
{
    constexpr int lastFleeing = 1;
    for (const int number : ProtectRulesFor(who, life, Settings())) {
        const auto& rule = Settings().rules[number];
        const AUTO_USE way = who == HisCompanion ? USE_ForCompanion : number <= lastFleeing ? USE_Flee : USE_Drink;
        AutomaticUseItem(way, rule.itemId, rule.interval, life.hp, life.mp);
    }
}

} // namespace

// The first of these creatures that fits, or null.
template <class F> CObject_PlayerNPC* CAI_PlayerMySelf::FirstOf(const std::vector<int>& ids, F&& fits) const
{
    for (const int id : ids) {
        auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
        if (who && !m_LeftAlone.contains(id) && fits(*who)) return who;
    }
    return nullptr;
}

void CAI_PlayerMySelf::Logic()
{
    if (m_Owner.IsDie() || LoginData::m_IsReLogin || GetMSTime() - m_nLastScan < GetParamByType(PARAM_ScanInterval))
        return;
    m_nLastScan = GetMSTime();
    Relent();
    UseItems();
    PoolLogic();
    if (m_Owner.IsOccupied()) return;
    UseSkill();
    if (FightsByHimself()) return Fight();
    m_bMayGoOn = true;
    GoOnAttacking();
}

void CAI_PlayerMySelf::HeroLogic()
{
    for (const Hero_Obj& companion : GetHeroSystem()->heroes)
        if (companion.state == Hero_Obj::Summoned)
            Apply(HisCompanion, {companion.hp, companion.maxHp, companion.mp, companion.maxMp});
}

void CAI_PlayerMySelf::UseItems() const
{
    constexpr int calm = 88; // the type of a buff
    if (m_Owner.HasState(STATE_Stall)) return;
    Apply(ThePlayer, {m_Owner.GetHp(), m_Owner.GetMaxHp(), m_Owner.GetMp(), m_Owner.GetMaxMp()});
    if (Settings().UseAngerDan == 1 && !m_Owner.m_Attrib.Anger().IsFull() && !RoleData<Buffs>().GetBuffByType(calm))
        AutomaticUseAngerDan();
}

void CAI_PlayerMySelf::PoolLogic()
{
    constexpr int interval = 3'000;
    if (m_Owner.m_nBloodPool <= 0 || m_Owner.GetHp() >= m_Owner.GetMaxHp()) return;
    if (GetMSTime() - m_nLastRefill < interval) return;
    m_nLastRefill = GetMSTime();
    ModPlayer()->Requset_UpDateBloodPool();
}

// Skills

SFight CAI_PlayerMySelf::Seen() const
{
    constexpr int close = 3;
    const HudData& hud = RoleData<HudData>();
    const auto buffs = std::views::keys(RoleData<Buffs>());
    const tagPOINT here = m_Owner.GetTile();
    const auto isWeaker = [&](const CObject_PlayerNPC& who) {
        const auto* row = Row<_DBC_MONSTER_TEMPLATE>(who.GetTemplateID());
        const bool beast = who.GetNpcType() == NPC_Monster || who.GetNpcType() == NPC_Pet;
        return beast && !who.IsDie() && row && row->level < m_Owner.GetLevel();
    };
    const CObject_Skill* push = m_Owner.GetSkillManager().GetSkillByID(SKILL_Shove);
    const auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(m_Owner.GetTargetID());
    return {.settings = Settings(),
            .test = [this](int skill) { return m_Owner.GetCanUseSkill(skill, false); },
            .nearby =
                [here](int radius) {
                    int count = 0;
                    for (const tagPOINT tile : World().GetMapTileRangeList(here, radius))
                        count += int(World().listNpc(tile).size());
                    return count;
                },
            .automatic = FightsByHimself(),
            .states = m_Owner.GetState(),
            .buffs = {buffs.begin(), buffs.end()},
            .ultimate = hud.ultimate,
            .weakerNear = std::ranges::any_of(World().GetMapTileRangeList(here, close),
                                              [&](tagPOINT tile) { return FirstOf(World().listNpc(tile), isWeaker); }),
            .sinceShove = GetMSTime() - (push ? push->GetLastUseTime() : 0),
            .hasTarget = target != nullptr,
            .isPoisoned = target && target->IsTinted(),
            .running = m_Owner.GetCurrentAction() == ACTION_Run,
            .scene = m_Owner.m_nMapID,
            .pets = m_Owner.m_Attrib.nPets};
}

void CAI_PlayerMySelf::UseSkill()
{
    constexpr int statesWithout[] = {STATE_Mounted, STATE_CantFight, STATE_CantAct};
    using Choice = SSkillChoice (*)(const SFight&);
    constexpr Choice choices[] = {nullptr, ChooseWarriorSkill, ChooseMageSkill, ChooseTaoistSkill};
    const int job = m_Owner.GetJob();
    const bool can = std::ranges::none_of(statesWithout, [this](int state) { return m_Owner.HasState(state); });
    if (!can || m_Owner.Does(DEED::Travel) || m_Owner.m_bWalking || job < 1 || job > 3) return;
    const SSkillChoice choice = choices[job](Seen());
    if (choice.skill < 0) return;
    const int target = m_Owner.GetTargetID();
    const bool attacks = m_Owner.IsAutoAttack();
    m_Owner.OnClickSkillBox(choice.skill);
    if (!choice.keepsTarget) return;
    m_Owner.SetTargetID(target);
    m_Owner.SetAutoAttack(attacks);
}

// Whom he fights

bool CAI_PlayerMySelf::IsHunting() const { return !RoleData<HudData>().freeFight && m_Owner.m_nHuntedMonster > 0; }

bool CAI_PlayerMySelf::IsCanValidTarget(const CObject_PlayerNPC* who) const
{
    if (!who || !CanBeChosen(*who) || IsSpecialObj(who->GetTemplateID())) return false;
    const NPC_TYPE type = who->GetNpcType();
    if (type == NPC_Talking || !IsAttackObj(who->GetID())) return false;
    return !FightsByHimself() || (!IsPerson(type) && !m_Owner.m_Actions.IsInDoubt(*who));
}

// Herbs and people to talk to have been asked once; asking again would begin anew. From a herb he may have been pushed.
bool CAI_PlayerMySelf::Act(const CObject_PlayerNPC& who)
{
    const NPC_TYPE type = who.GetNpcType();
    auto kind = IsPerson(type) ? CActionMsg::AttackPlayer : CActionMsg::None;
    if (type == NPC_Monster || type == NPC_Pet) kind = CActionMsg::Act;
    const bool herb = type == NPC_Gathering, left = herb && !m_Owner.Does(DEED::Gather);
    const bool tries = (herb || kind != CActionMsg::None) && !m_Owner.m_Actions.IsInDoubt(who);
    if (left || (tries && GivesUp(who))) return m_Owner.SetTargetID(-1), false;
    m_Owner.m_Actions.OnMsg({.kind = kind, .object = who.GetID()});
    return true;
}

void CAI_PlayerMySelf::StartAnew()
{
    m_LeftAlone.clear();
    m_nGoal = -1;
}

void CAI_PlayerMySelf::LeaveAlone(const CObject& what, bool forGood)
{
    m_LeftAlone[what.GetID()] = forGood ? INT64_MAX : GetMSTime();
}

// He tries each again. The more there are, the later, or he would only go from one to the next.
void CAI_PlayerMySelf::Relent()
{
    constexpr int64_t aWhile = 30'000, longest = 600'000;
    const int64_t pause = std::min(aWhile * std::ssize(m_LeftAlone), longest);
    std::erase_if(m_LeftAlone, [pause](const auto& left) {
        return GetMSTime() - left.second >= pause || !CObjectManager::GetMe()->FindObject(left.first);
    });
}

// He does something, or can't.
bool CAI_PlayerMySelf::IsBusy() const
{
    const bool acts = m_Owner.CharacterLogic_Get() != LOGIC_Idle && !m_Owner.IsLogicStopped();
    return acts || !m_Owner.IsCanMove();
}

// Who could but neither walks nor strikes has no way to it.
bool CAI_PlayerMySelf::GivesUp(const CObject& goal)
{
    constexpr int patience = 3'000, pause = 1'000;
    const int64_t now = GetMSTime();
    const bool anew = now - std::exchange(m_nLastTried, now) > pause;
    if (std::exchange(m_nGoal, goal.GetID()) != goal.GetID() || anew || IsBusy()) m_nIdleSince = now;
    if (now - std::max(m_nIdleSince, m_Owner.m_nLastStrike) < patience) return false;
    LeaveAlone(goal);
    return true;
}

void CAI_PlayerMySelf::Choose(const CObject_PlayerNPC& who)
{
    m_bWalks = false;
    m_bMayGoOn = true;
    Act(who);
}

void CAI_PlayerMySelf::Fight()
{
    const auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(m_Owner.GetTargetID());
    const bool keeps = IsCanValidTarget(target);
    if (!keeps) m_Owner.SetTargetID(-1);
    if (Collect() || (keeps && Act(*target))) return;
    const Tiles tiles = World().GetMapTileRangeList(m_Owner.GetTile(), kSight);
    if (HuntOn(tiles)) return;
    if (!IsHunting() && std::ranges::any_of(tiles, [this](tagPOINT tile) { return AttackOn(tile); })) return;
    if (std::exchange(m_bMayGoOn, false)) IsHunting() ? NextHuntingPoint() : NextPoint();
    CheckPoint();
}

bool CAI_PlayerMySelf::AttackOn(tagPOINT tile)
{
    const auto isCastleFoe = [](const CObject_PlayerNPC& who) {
        return !who.IsDie() && g_IsPersonMonster(who.GetTemplateID());
    };
    const auto isFoe = [this](const CObject_PlayerNPC& who) {
        return who.GetNpcType() == NPC_Monster && IsCanValidTarget(&who);
    };
    const CObject_PlayerNPC* who = nullptr;
    if (World().GetMapID() == kCastle) who = FirstOf(World().listPlayer(tile), isCastleFoe);
    if (!who) who = FirstOf(World().listNpc(tile), isFoe);
    if (who) Choose(*who);
    return who;
}

// Those that a quest wants, whoever else is near.
bool CAI_PlayerMySelf::HuntOn(const Tiles& tiles)
{
    if (m_Owner.m_nHuntedMonster <= 0) return false;
    Collect();
    const auto isWanted = [this](const CObject_PlayerNPC& who) {
        const NPC_TYPE type = who.GetNpcType();
        return who.GetTemplateID() == m_Owner.m_nHuntedMonster && !who.IsDie() && !IsSpecialObj(who.GetTemplateID()) &&
               (type == NPC_Monster || type == NPC_Pet || type == NPC_Gathering);
    };
    for (const tagPOINT tile : tiles)
        if (const auto* who = FirstOf(World().listNpc(tile), isWanted)) {
            if (who->GetNpcType() == NPC_Gathering) SetAttackState(1);
            m_Owner.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = who->GetID()});
            return true;
        }
    return ReturnToQuest();
}

bool CAI_PlayerMySelf::ReturnToQuest()
{
    constexpr float near = 150;
    const CQuestObj* quest = CQuestObj::GetMainQuest();
    const bool walks = m_Owner.CharacterLogic_Get() == LOGIC_Move || m_Owner.m_bWalking;
    if (!quest || m_Owner.IsInDungeon() || walks) return false;
    const CQuestObj::_Target& target = quest->m_Target;
    const fVector3 here = m_Owner.GetPosition();
    if (target.scene < 1 || target.scene != World().GetMapID() ||
        ZRU_GetDist(fVector2{here.x, here.y}, CornerOf(target.tile)) <= near)
        return false;
    SetAttackState(0);
    CQuestObj::Quest_MoveTo({target.scene, target.tile, target.name, quest->m_nID});
    return true;
}

void CAI_PlayerMySelf::GoOnAttacking()
{
    if (!m_Owner.IsAutoAttack()) return;
    const auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(m_Owner.GetTargetID());
    if (target && CanBeChosen(*target) && Act(*target)) return;
    m_Owner.SetTargetID(-1);
    const Tiles tiles = World().GetMapTileRangeList(m_Owner.GetTile(), kSight);
    if (HuntOn(tiles)) return;
    const auto isFoe = [this](const CObject_PlayerNPC& who) {
        return !IsPerson(who.GetNpcType()) && who.GetNpcType() != NPC_Gathering && IsCanValidTarget(&who);
    };
    const auto isCastleFoe = [this](const CObject_PlayerNPC& who) {
        return g_IsPersonMonster(who.GetTemplateID()) && IsCanValidTarget(&who);
    };
    for (const tagPOINT tile : tiles) {
        const auto* who = FirstOf(World().listNpc(tile), isFoe);
        if (!who && World().GetMapID() == kCastle) who = FirstOf(World().listPlayer(tile), isCastleFoe);
        if (who) return void(Act(*who));
    }
}

// What lies on the ground

const CObject_ItemBox* CAI_PlayerMySelf::Drop() const
{
    const CObject_Bag* bag = CObject_Bag::GetBag(BAG_Main);
    if (!bag || bag->GetActiveNum() - bag->GetBagValidPosNum() <= Settings().Number_Box0) return nullptr;
    const CObject_ItemBox* drop = nullptr;
    float nearest = 1'000; // map points
    const fVector3 here = m_Owner.GetPosition();
    CObjectManager::GetMe()->ForEach<CObject_ItemBox>([&](const CObject_ItemBox& box) {
        const float distance = ZRU_GetDist(fVector2{here.x, here.y}, {box.GetPosition().x, box.GetPosition().y});
        if (distance >= nearest || m_LeftAlone.contains(box.GetID()) || !IsPickable(box)) return;
        nearest = distance;
        drop = &box;
    });
    return drop;
}

// What is in reach is asked for in passing; true: he walks to another one.
bool CAI_PlayerMySelf::Collect()
{
    const int reach = std::max(GetParamByType(PARAM_PickUpRadius) - 1, 0);
    while (const CObject_ItemBox* drop = Drop()) {
        if (CWorldManager::GetPointDis(m_Owner.GetTile(), drop->GetTile()) > reach) {
            if (GivesUp(*drop)) continue;
            PickItem(*drop);
            return true;
        }
        EventManager()->SetGameEvent(REQUEST_PickupItem, drop->GetServerID(), drop->m_nItemTID);
        LeaveAlone(*drop);
    }
    return false;
}

void CAI_PlayerMySelf::PickItem(const CObject_ItemBox& box)
{
    if (GetMSTime() - m_nLastPick < GetParamByType(PARAM_ScanInterval)) return;
    const bool near = CWorldManager::GetPointDis(m_Owner.GetTile(), box.GetTile()) <= 1;
    const auto beyond = World().Tiles().GetTileByRootAndRange(box.GetTile(), m_Owner.GetDirINT(), 1);
    m_Owner.SetTargetID(-1);
    WalkTo(near || !beyond ? box.GetTile() : *beyond);
    if (m_Owner.m_nHuntedMonster <= 0) m_Owner.m_bWalking = false; // he may cast on the way
    m_bMayGoOn = true;
    m_bWalks = false;
    m_nLastPick = GetMSTime();
}

// The round

void CAI_PlayerMySelf::WalkTo(tagPOINT tile) { CQuestObj::GoOnTo({World().GetMapID(), tile}); }

void CAI_PlayerMySelf::NextPoint()
{
    m_Owner.SetAutoAttack(false);
    const auto* row = Row<_DBC_MAP_MONSTER>(World().GetMapID() * kMapRows + m_nPoint);
    m_nPoint = row ? m_nPoint + 1 : 0;
    m_bMayGoOn = !row || row->patrol != 1;
    if (m_bMayGoOn) return;
    m_Point = {row->x, row->y};
    WalkTo(m_Point);
    SetAttackState(1);
    m_bWalks = true;
}

// To the next place where those live that he hunts.
void CAI_PlayerMySelf::NextHuntingPoint()
{
    m_Owner.SetAutoAttack(false);
    const auto& rows = World().MonstersOf(World().GetMapID());
    const _DBC_MAP_MONSTER *first = nullptr, *next = nullptr;
    for (const _DBC_MAP_MONSTER* row : rows) {
        if (row->monster != m_Owner.m_nHuntedMonster) continue;
        if (!first) first = row;
        if (!next && row->id % kMapRows >= m_nPoint) next = row;
    }
    if (!next) next = first;
    if (!next) return SetNotQuestAttack(true);
    m_nPoint = next->id % kMapRows + 1;
    m_Point = {next->x, next->y};
    WalkTo(m_Point);
    SetAttackState(1);
}

// He has reached it, or can't: then the next one will do.
void CAI_PlayerMySelf::CheckPoint()
{
    constexpr int near = 2, interval = 2'000, patience = 5'000;
    if (IsBusy()) m_nWalkedAt = GetMSTime();
    const bool stuck = GetMSTime() - m_nWalkedAt >= patience;
    if (stuck || (m_Point != kNoTile && CWorldManager::GetPointDis(m_Owner.GetTile(), m_Point) <= near)) {
        m_nWalkedAt = GetMSTime();
        m_bWalks = false;
        m_bMayGoOn = true;
    } else if (m_bWalks && GetMSTime() - m_nLastRepeat >= interval) {
        WalkTo(m_Point);
        m_nLastRepeat = GetMSTime();
    }
    m_Owner.SetAutoAttack(true);
}
