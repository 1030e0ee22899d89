#include "Engine/Base/Records/Quest.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

using SWay = CQuestObj::SWay;

// He is there already: true when there was something to do.
bool ActOn(CObject_PlayerMySelf& hero, const SWay& way)
{
    constexpr float near = 130;
    const auto* who = CObjectManager::GetMe()->FindObjectByName(way.name);
    if (!who) return false;
    const bool waits = who->GetNpcType() == NPC_Talking || who->GetNpcType() == NPC_Gathering;
    const fVector3 here = hero.GetPosition();
    if (waits && ZRU_GetDist({here.x, here.y}, CornerOf(way.tile)) > near) return false;
    hero.SetTargetID(who->GetID());
    if (who->GetNpcType() != NPC_Talking) {
        hero.m_nHuntedMonster = who->GetTemplateID();
        SetAttackState(1);
    }
    if (waits) hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = who->GetID()});
    return true;
}

bool IsStrongMonsterNear(const CObject_PlayerMySelf& hero, int level)
{
    constexpr int sight = 15;
    const CWorldManager& world = *CWorldManager::GetMe();
    const auto isStrong = [level](int id) {
        const auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
        const bool beast = who && (who->GetNpcType() == NPC_Monster || who->GetNpcType() == NPC_Pet);
        return beast && !who->IsDie() && who->GetLevel() >= level;
    };
    return std::ranges::any_of(world.GetMapTileRangeList(hero.GetTile(), sight + 1),
                               [&](tagPOINT tile) { return std::ranges::any_of(world.listNpc(tile), isStrong); });
}

// Whoever is near will do.
bool FightHere(const CObject_PlayerMySelf& hero, const SWay& way)
{
    using Target = CQuestObj::_Target;
    const CQuestObj* quest = way.name == "Any" ? CQuestObj::GetQuest(way.quest) : nullptr;
    if (!quest) return false;
    const Target& target = quest->m_Target;
    const bool hunts = target.kind == Target::HuntLevel && (target.id < 1 || IsStrongMonsterNear(hero, target.id));
    if (!hunts && target.kind != Target::Gather) return false;
    SetAttackState(1);
    return true;
}

bool WalkHere(CObject_PlayerMySelf& hero, const SWay& way)
{
    CWorldManager& world = *CWorldManager::GetMe();
    if (ActOn(hero, way) || FightHere(hero, way)) return false;
    if (world.StartMoveEx(hero, hero.GetTile(), way.tile, true)) return true;
    if (const auto tile = world.getNPCTilePos(way.scene, way.name))
        world.StartMoveEx(hero, hero.GetTile(), *tile, true);
    return true;
}

bool WalkFar(CObject_PlayerMySelf& hero, const SWay& way)
{
    CCrossMapWalk& walk = *GetCrossMapWalkMgr();
    walk.m_Goal = way.tile;
    if (!walk.FindCrossMapPath(CWorldManager::GetMe()->GetMapID(), way.scene)) return false;
    walk.ToCrossWalk2();
    return true;
}

bool IsToDo(const CQuestObj& quest) { return &quest == CQuestObj::GetQuest(quest.m_nID) && !quest.CanFinish(); }

} // namespace

bool CanUseFlyTo(bool tell)
{
    constexpr NOTICE notHere{94};
    constexpr std::pair<int, NOTICE> states[] = {{STATE_CantFight, NOTICE{93}},
                                                 {STATE_RefusesMoves, notHere},
                                                 {STATE_CantAct, NOTICE{95}},
                                                 {STATE_Stall, NOTICE{96}}};
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return true;
    for (const auto& [state, why] : states) {
        if (!hero->HasState(state) && !(why == notHere && hero->IsInDungeon())) continue;
        if (tell) Notice(why);
        return false;
    }
    return true;
}

bool CQuestObj::IsOperationUI(int id, bool onlyAsk)
{
    constexpr int kForging = 400; // its pages follow
    const CQuestObj* quest = GetHero() ? GetQuest(id) : nullptr;
    if (!quest) return false;
    const _Target& target = quest->m_Target;
    if (target.kind == _Target::ReachLevel && GetHero()->GetLevel() < target.needed) return true;
    if (target.kind == _Target::Forge && target.id >= 1 && target.id <= 3) {
        if (!onlyAsk) Open(WND_EquipForgingExState, kForging + target.id);
        return true;
    }
    const auto* row = Row<_DBC_QUEST_OP_UI>(id);
    const CCallBack* open = row ? G_UICallBackFunc(row->opens) : nullptr;
    if (open && !onlyAsk) (*open)();
    return open;
}

SWay CQuestObj::NextWay() const
{
    const auto to = [this](const SNpc& npc) { return SWay{npc.scene, npc.tile, npc.name, m_nID}; };
    if (this != GetQuest(m_nID)) return to(m_Giver);
    return CanFinish() ? to(m_Finisher) : SWay{m_Target.scene, m_Target.tile, m_Target.name, m_nID};
}

void CQuestObj::OnGoTo(int id)
{
    const bool arrives = IsShowing(WND_LoadingState);
    if (arrives && GetHero()) return GetHero()->GoToQuestLater(id);
    const CQuestObj* quest = Find(id);
    if (!quest) return;
    SWay way = quest->NextWay();
    if (IsToDo(*quest)) {
        if (IsOperationUI(id, false)) return;
        const int kind = quest->m_Target.kind;
        if (kind == _Target::HuntLevel || kind == _Target::Gather) way.name = "Any";
    }
    if (way.scene > 0 && way.tile.x >= 0 && way.tile.y >= 0) Quest_MoveTo(way);
}

void CQuestObj::OnFreeFlyTo(int id)
{
    constexpr int kFarewell = 39, kItsScene = 4, kByHimself = 0;
    const CQuestObj* quest = Find(id);
    if (!quest) return;
    if (IsToDo(*quest)) {
        if (id == kFarewell && GetHero() && GetHero()->m_nMapID != kItsScene)
            return Quest_FlyTo({.scene = kItsScene, .tile = {20, 72}, .quest = 0}, kByHimself);
        if (IsOperationUI(id, false)) return;
    }
    Quest_FlyTo(quest->NextWay(), kByHimself);
    Close(WND_QuestState);
}

void CQuestObj::Quest_MoveTo(const SWay& way)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (way.scene <= 0 || !hero) return;
    hero->Begin(way.scene == hero->m_nMapID ? DEED::Walk : DEED::Travel);
    if (way.quest != -1) {
        hero->SetTargetID(-1);
        hero->m_nHuntedMonster = -1;
    }
    GoOnTo(way);
}

void CQuestObj::GoOnTo(const SWay& way)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero || hero->m_nMapID <= 0) return;
    RoleData<SWay>() = way;
    Announce(UIEvent::GoesToQuest);
    if (way.scene == hero->m_nMapID ? WalkHere(*hero, way) : WalkFar(*hero, way)) hero->m_Destination.name = way.name;
}

void CQuestObj::Quest_FlyTo(const SWay& way, int kind)
{
    const CQuestObj* quest = GetQuest(way.quest);
    if (GetHero()) GetHero()->m_bFliesToTalk = !way.name.empty() && (!quest || quest->CanFinish());
    ModQuest()->Request_QuestFastFly(way, kind);
    Close(WND_DailyState);
}
