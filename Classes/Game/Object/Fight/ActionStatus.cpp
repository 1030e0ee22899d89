#include "ActionStatus.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Map/Steering.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

using stage::Log::line;

namespace {

// Some guards are attacked only when the player is sure of it.
bool IsSure(const CObject_PlayerMySelf& hero, const CObject_PlayerNPC& target)
{
    constexpr int guards[] = {187, 188};
    return std::ranges::find(guards, target.GetTemplateID()) == std::end(guards) || IsNoShowAgain(BOX_AttackGuard) ||
           hero.m_nConfirmedGuard == target.GetID();
}

} // namespace

bool CActionStatusMachine::OnMsg(const CActionMsg& message)
{
    if (m_Owner.Does(DEED::Dig)) m_Owner.Begin(DEED::None);
    switch (message.kind) {
    case CActionMsg::Act:
        return Act(message.object);
    case CActionMsg::AttackPlayer:
        return AttackPlayer(message.object);
    case CActionMsg::PickUp:
        return PickUp(message.object);
    case CActionMsg::GoTo:
        return GoTo({float(message.x), float(message.y)});
    default:
        return true;
    }
}

bool CActionStatusMachine::IsInDoubt(const CObject_PlayerNPC& target) const
{
    return IsAsked(BOX_AttackGuard) && !IsSure(m_Owner, target);
}

void CActionStatusMachine::FoldMenu(int object) const
{
    const bool turns = m_Owner.GetTargetID() == -1 || m_Owner.GetTargetID() != object;
    if (turns && !RoleData<HudData>().fightsByHimself && NGuideMgr()->IsDoingGuide() < 0) Announce(UIEvent::FoldMenu);
}

CObject_Skill* CActionStatusMachine::ArmedSkill() const
{
    const int armed = RoleData<HudData>().armedSkill;
    return m_Owner.GetSkillManager().GetSkillByID(armed >= 0 ? armed : m_Owner.m_nAutoSkill);
}

CObject_Skill* CActionStatusMachine::UsualSkill() const
{
    const CSkillManager& skills = m_Owner.GetSkillManager();
    if (m_Owner.GetJob() == JOB_Mage) return skills.GetSkillByID(m_Owner.m_nDefaultSkill);
    const bool throwsFire = m_Owner.GetJob() == JOB_Taoist && Settings().SkillBox1 == 1 && skills.IsLearn(SKILL_Fire);
    return skills.GetSkillByID(throwsFire ? SKILL_Fire : 0);
}

// On whom he acts

bool CActionStatusMachine::Act(int id)
{
    FoldMenu(id);
    auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
    const NPC_TYPE type = who ? who->GetNpcType() : NPC_None;
    if (!who || IsPerson(type) || who->GetHp() <= 0) {
        m_Owner.SetTargetID(-1);
        return false;
    }
    const bool again = m_Owner.GetTargetID() == id, beast = type == NPC_Monster || type == NPC_Pet;
    if (again && beast && !m_Owner.IsAutoAttack() && !who->IsMine()) m_Owner.SetAutoAttack(true);
    m_Owner.SetTargetID(id);
    m_Owner.m_Destination.name.clear();
    if (type == NPC_Talking) TalkTo(*who);
    if (type == NPC_Gathering) Gather(*who);
    return !beast || AttackMonster(*who);
}

void CActionStatusMachine::TalkTo(const CObject_PlayerNPC& npc)
{
    m_Owner.Begin(DEED::Talk);
    ModPlayer()->RequestNPCTalk(npc.GetServerID(), "main");
    line("OnMsg SendOpen Dlg , npc id %lld", static_cast<long long>(npc.GetServerID()));
    if (const CQuestObj* quest = CQuestObj::GetMainQuest()) line("Current Quest id %d ", quest->m_nID);
    ShowWaiting(true);
    m_Owner.OnMoveStop();
}

void CActionStatusMachine::Gather(const CObject_PlayerNPC& plant)
{
    m_Owner.Begin(DEED::Gather);
    m_Owner.CharacterLogic_Stop(true);
    ModPlayer()->Request_GatherMonster(plant.GetServerID(), m_Owner.GetTile());
}

bool CActionStatusMachine::AttackMonster(CObject_PlayerNPC& monster)
{
    if (monster.IsMine()) return false;
    if (!IsSure(m_Owner, monster)) {
        if (!IsAsked(BOX_AttackGuard)) Ask(BOX_AttackGuard, {}, {monster.GetID()});
        return false;
    }
    const CObject_Skill* skill = ArmedSkill();
    if (!skill && m_Owner.IsAutoAttack()) skill = UsualSkill();
    if (skill && skill->GetSkillID() == SKILL_BasicAttack)
        skill = m_Owner.GetSkillManager().GetSkillByID(m_Owner.m_nDefaultSkill);
    if (skill) Use(*skill, monster);
    return true;
}

bool CActionStatusMachine::AttackPlayer(int id)
{
    if (m_Owner.HasState(STATE_CantAct)) return false;
    FoldMenu(id);
    const auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
    const bool person = who && IsPerson(who->GetNpcType());
    if (!person || (who->IsMine() && IsGuard(who->GetTemplateID()))) {
        m_Owner.SetTargetID(-1);
        return false;
    }
    m_Owner.m_Destination.name.clear();
    if (m_Owner.GetTargetID() != id) m_Owner.SetTargetID(id);
    const CObject_Skill* skill = ArmedSkill();
    if (!skill && m_Owner.IsAutoAttack()) skill = m_Owner.GetSkillManager().GetSkillByID(m_Owner.m_nDefaultSkill);
    if (skill) Use(*skill, *who);
    return true;
}

void CActionStatusMachine::Use(const CObject_Skill& skill, const CObject_PlayerNPC& target)
{
    if (skill.GetSkillLevelInfo() && m_Owner.UseWithoutTarget(skill)) return m_Owner.OnMoveStop();
    const bool trades = IsPerson(target.GetNpcType()) && target.HasState(STATE_Stall);
    if (!m_Owner.IsAutoAttack() || trades) return;
    m_Owner.Begin(DEED::Fight);
    const int reach = skill.GetDistance();
    if (reach > 0 && CWorldManager::GetPointDis(m_Owner.GetTile(), target.GetTile()) > reach)
        WalkTo(CWorldManager::GetMe()->GetNonBlockTileByAttackRange(m_Owner.GetTile(), target.GetTile(),
                                                                    std::max(reach - 1, 1)), // beside it, not on it
               target.GetID());
    else
        m_Owner.RequestUseSkill(skill.GetSkillID(), target.GetServerID(), m_Owner.GetTile());
}

bool CActionStatusMachine::PickUp(int id)
{
    if (m_Owner.HasState(STATE_CantAct)) return false;
    const auto* box = CObjectManager::GetMe()->FindObject<CObject_ItemBox>(id);
    if (!box) return true;
    EventManager()->SetGameEvent(REQUEST_PickupItem, box->GetServerID(), box->m_nItemTID);
    m_Owner.SetTargetID(-1);
    if (m_Owner.Does(DEED::Travel)) m_Owner.BreakOff();
    return true;
}

// Where he goes

bool CActionStatusMachine::GoTo(fVector2 point)
{
    constexpr int tap = 70'001;
    const HudData& hud = RoleData<HudData>();
    const stage::Vec place = InScene(point);
    if (m_Owner.HasState(STATE_CantAct)) return false;
    if (m_Owner.GetTargetID() == m_Owner.GetID()) m_Owner.SetTargetID(-1);
    m_Owner.m_nHuntedMonster = -1;
    PlayTousleEffect(tap, &m_Owner, {.layer = LAYER_SHADOW, .place = {place.x, place.y}, .atCreature = false});
    if (hud.stickHeld && hud.stickNearCentre) {
        const fVector3 here = m_Owner.GetPosition();
        m_Owner.SetDirINT(GetFaceDirQuadrant(ZRU_GetYAngle({here.x, here.y}, point)));
        m_Owner.UpdateModle(-1, false);
        return true;
    }
    const CObject_Skill* skill = ArmedSkill();
    EndWhatHeDid();

    const tagPOINT tile = CWorldManager::GetMapTilePos(point.x, point.y);
    const CWorldManager& world = *CWorldManager::GetMe();
    const CTileGrid& tiles = CWorldManager::GetMe()->Tiles();
    if (!tiles.Exists(tile)) return line("Touch Invalid Point"), true;
    if (skill && skill->GetTemplate() && skill->GetTemplate()->release == RELEASE_Place) return UseAt(*skill, tile);
    if (tiles.IsFree(tile)) {
        m_Owner.m_Destination.point = point;
        m_Owner.m_Destination.map = world.GetMapID();
        SetOut();
    } else if (!DigAt(tile)) {
        WalkTo(CWorldManager::GetMinDisNonBlockTile(m_Owner.GetTile(), tile));
    }
    return true;
}

void CActionStatusMachine::EndWhatHeDid()
{
    FoldMenu(-1);
    m_Owner.Begin(DEED::Walk);
    m_Owner.m_nAutoSkill = -1;
}

void CActionStatusMachine::WalkTo(tagPOINT tile, int object)
{
    m_Owner.m_Destination.point = CornerOf(tile);
    m_Owner.m_Destination.map = CWorldManager::GetMe()->GetMapID();
    m_Owner.m_Destination.object = object;
    SetOut();
}

// Where no way leads he doesn't go on to where he was going.
void CActionStatusMachine::SetOut()
{
    if (!StartMove()) m_Owner.OnMoveStop();
}

bool CActionStatusMachine::UseAt(const CObject_Skill& skill, tagPOINT tile)
{
    constexpr int anywhere = -1;
    const int reach = skill.GetDistance();
    const bool blocked = !CWorldManager::GetMe()->Tiles().IsFree(tile);
    if (blocked && reach != anywhere) {
        if (!m_Owner.HoldsPickaxe() || !DigAt(tile)) line("need tell player is block, cant attack");
        return true;
    }
    if (reach == anywhere || CWorldManager::GetPointDis(m_Owner.GetTile(), tile) <= reach)
        m_Owner.RequestUseSkill(skill.GetSkillID(), 0, tile);
    else
        WalkTo(CWorldManager::GetMe()->GetNonBlockTileByAttackRange(m_Owner.GetTile(), tile, reach));
    return true;
}

// The walls of the mines hold ore.
bool CActionStatusMachine::DigAt(tagPOINT wall)
{
    if (!m_Owner.IsInMine()) return false;
    if (m_Owner.HoldsPickaxe()) {
        m_Owner.RequestUseSkill(SKILL_Dig, 0, wall);
        m_Owner.EnterAutoDig();
        return true;
    }
    const CObject_Bag* worn = CObject_Bag::GetBag(BAG_Equipment);
    if (worn && worn->GetItemByUIPos(WORN_Weapon))
        SendMsgTips(TIP_Floating, "装备锄头才可以挖矿。你可以到杂货商那里找到锄头");
    return false;
}

bool CActionStatusMachine::StartMove()
{
    constexpr int near = 49;
    StopGathering();
    if (!m_Owner.IsRun()) m_Owner.SetRunFlag(true);
    if (!MayWalk(m_Owner)) return line("StartMove cannt move"), false;
    m_Owner.CleanupLogicCommandList(); // he goes as soon as his blow has fallen
    CWorldManager& world = *CWorldManager::GetMe();
    const fVector2 point = m_Owner.m_Destination.point;
    const tagPOINT from = m_Owner.GetTile(), to = CWorldManager::GetMapTilePos(point.x, point.y);
    if (!world.Tiles().Exists(from) || !world.Tiles().Exists(to)) return false;
    return world.StartMoveEx(m_Owner, from, to, CWorldManager::GetPointDis(from, to) > near);
}
