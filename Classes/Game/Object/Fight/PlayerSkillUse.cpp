// How the own player uses his skills, and digs for ore.
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Fight/AttackTarget.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/Pickaxes.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr NOTICE kNoHero{163};
constexpr NOTICE kHeroIsAttached{254};

const CObject_Item* Worn(int cell)
{
    const CObject_Bag* bag = CObject_Bag::GetBag(BAG_Equipment);
    return bag ? bag->GetItemByUIPos(cell) : nullptr;
}

bool Helps(const CObject_Skill& skill) { return skill.GetTemplate() && skill.GetTemplate()->kind == 1; }

// Rests, comes, or can't.
void CallOrDismiss(const Hero_Obj& companion)
{
    if (companion.state == Hero_Obj::Resting) ModGirl()->Request_ApplySetHeroState(companion.id, Hero_Obj::Summoned);
    if (companion.state == Hero_Obj::Summoned) ModGirl()->Request_ApplySetHeroState(companion.id, Hero_Obj::Resting);
    if (companion.state == Hero_Obj::Attached) Notice(kHeroIsAttached);
}

void CallHero()
{
    CHeroSystem& heroes = *GetHeroSystem();
    if (!HasOpened(SYSTEM_Heroes) || heroes.heroes.empty()) return Notice(kNoHero);
    if (const Hero_Obj* usual = heroes.GetHero(CDefaultCallHero::hero)) return CallOrDismiss(*usual);
    CallOrDismiss(heroes.heroes.front());
    CDefaultCallHero::hero = heroes.heroes.front().id;
    CDefaultCallHero::SaveDefaultCallHeroID();
}

} // namespace

CObject_PlayerNPC* CObject_PlayerMySelf::LivingTarget() const
{
    auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetTargetID());
    return target && !target->IsDie() ? target : nullptr;
}

// A button is pressed

const char* CObject_PlayerMySelf::WhyNot(int skill) const
{
    if (skill == SKILL_Poison && !Worn(WORN_Poison)) return "您的装备栏中没有毒药材料，不能使用毒药术！";
    if (skill == SKILL_Transfer && IsInDungeon()) return "您当前在副本中，无法使用空间转移！";
    if (IsUltimateSkill(skill) && !m_Attrib.Anger().IsFull()) return "您的怒气不足，无法使用必杀技！";
    return nullptr;
}

void CObject_PlayerMySelf::OnClickSkillBox(int id)
{
    const CObject_Skill* skill = GetSkillManager().GetSkillByID(id);
    if (!skill) return;
    if (const char* reason = WhyNot(id)) return SendMsgTips(TIP_Floating, reason);
    if (id == SKILL_CallHero) return CallHero();
    Begin(DEED::Fight);
    if (IsUltimateSkill(id)) return EventManager()->SetGameEvent(REQUEST_UseSkill, GetServerID(), id);
    if (id == SKILL_BasicAttack) return BasicAttack();
    if (IsOutOfReach(*skill) || UseWithoutTarget(*skill)) return;
    if (skill->GetTemplate()->release == RELEASE_Target) OnClickTargetSkill(*skill);
}

// Warriors may have put another skill in its place.
void CObject_PlayerMySelf::BasicAttack()
{
    constexpr int replacements[] = {SKILL_Piercing, SKILL_Wide, SKILL_Charge};
    if (GetJob() != JOB_Warrior || m_nDefaultSkill == 0)
        EventManager()->SetGameEvent(REQUEST_UseSkillNearAttack, GetServerID());
    else if (std::ranges::find(replacements, m_nDefaultSkill) != std::end(replacements))
        EventManager()->SetGameEvent(REQUEST_UseSkill, GetServerID(), m_nDefaultSkill);
}

// Who holds the stick goes where he wants to: he doesn't run to a target.
bool CObject_PlayerMySelf::IsOutOfReach(const CObject_Skill& skill) const
{
    const CObject_PlayerNPC* target = RoleData<HudData>().stickHeld ? LivingTarget() : nullptr;
    return target && target->GetNpcType() != NPC_Talking && skill.GetSkillLevelInfo() &&
           skill.GetDistance() < CWorldManager::GetPointDis(GetTile(), target->GetTile());
}

bool CObject_PlayerMySelf::UseWithoutTarget(const CObject_Skill& skill)
{
    const int release = skill.GetTemplate() ? int(skill.GetTemplate()->release) : -1;
    const CObject_PlayerNPC* target = release == RELEASE_Self ? LivingTarget() : nullptr;
    if (release == RELEASE_Place)
        OnClickPosSkill(skill);
    else if (release == RELEASE_Self || release == RELEASE_Direct)
        RequestUseSkill(skill.GetSkillID(), target ? target->GetServerID() : 0, GetTile());
    else
        return false;
    return true;
}

void CObject_PlayerMySelf::OnClickPosSkill(const CObject_Skill& skill)
{
    const int id = skill.GetSkillID();
    const CObject_PlayerNPC* target = LivingTarget();
    if (!target) {
        RequestUseSkill(id, GetServerID(), GetTile());
        m_nAutoSkill = id;
        return;
    }
    RequestUseSkill(id, target->GetServerID(), target->GetTile());
    if (Helps(skill) || skill.GetTemplate()->repeats < 1) return;
    m_nAutoSkill = id;
    SetAutoAttack(true);
}

// The automatic attack walks into reach and uses it.
void CObject_PlayerMySelf::OnClickTargetSkill(const CObject_Skill& skill)
{
    const int id = skill.GetSkillID();
    const auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetTargetID());
    if (target && !target->IsDie() && Helps(skill))
        return RequestUseSkill(id, target->GetServerID(), target->GetTile());
    if (id == SKILL_Capture && !CanCapture(target)) return;
    if (target && !Helps(skill) && (target->GetNpcType() == NPC_Talking || target->GetNpcType() == NPC_Gathering)) {
        SetTargetID(GetAttackTargetID()); // nobody strikes those
        target = LivingTarget();
    }
    if (!target || !target->IsDie()) {
        m_nAutoSkill = id;
        SetAutoAttack(true);
    }
    if (Helps(skill) && GetTargetID() == -1) {
        RequestUseSkill(id, GetServerID(), GetTile());
        m_nAutoSkill = id;
    }
}

bool CObject_PlayerMySelf::CanCapture(const CObject_PlayerNPC* target) const
{
    const auto refuse = [](const char* reason) { return SendMsgTips(TIP_Floating, reason), false; };
    if (!target) return refuse("请先选择一个抓捕目标！");
    if (!IsAttackObj(target->GetID()) || !IsPerson(target->GetNpcType())) return refuse("目标不可抓取！");
    if (std::pair(target->GetCircle(), target->GetLevel()) > std::pair(GetCircle(), GetLevel()))
        return refuse("目标等级高于您的等级，不可抓取！");
    return true;
}

// The skill is asked for

CObject_Skill::USE CObject_PlayerMySelf::GetCanUseSkill(int id, bool show) const
{
    const CObject_Skill* skill = GetSkillManager().GetSkillByID(id);
    return skill ? skill->IsCanUseSkill(show) : CObject_Skill::NotLearnt;
}

void CObject_PlayerMySelf::RequestUseSkill(int id, int64_t target, tagPOINT tile)
{
    if (id != SKILL_Dig) Begin(DEED::Fight);
    OnMoveStop();
    const CObject_Skill* skill = GetSkillManager().GetSkillByID(id);
    if (!skill) return;
    target = std::max<int64_t>(target, 0);
    if (!Helps(*skill) && target == GetServerID()) return SetAutoAttack(false);

    const auto* goal = CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(target);
    const int kind = goal ? goal->GetTemplateID() : 0;
    if (goal && (goal->IsDie() || IsUntouchable(kind))) return;
    const bool stranger = goal && (goal->GetNpcType() == NPC_Monster || goal->GetNpcType() == NPC_Talking ||
                                   IsGuard(kind) || IsAttackObj(goal->GetID()));
    if (stranger && Helps(*skill)) {
        target = GetServerID();
        tile = GetTile();
    }
    m_nLastStrike = GetMSTime();
    ModPlayer()->RequestUseSkill({.caster = GetServerID(), .skill = id, .target = target, .tile = tile});
    if (goal && IsPerson(goal->GetNpcType()) && !g_IsPersonMonster(kind)) SetAutoAttack(false);
}

bool CObject_PlayerMySelf::SendAttackCommand(const SCommand_Object& attack, bool immediately)
{
    if (!GetSkillManager().IsLearn(attack.skill)) return false;
    SCommand_Object command = attack;
    command.id = COMMAND_Attack;
    command.time = 500;
    if (immediately)
        HoldAttack(command);
    else
        PushCommand(command);
    return true;
}

void CObject_PlayerMySelf::PlayHeldHit()
{
    if (!m_HeldHit) return;
    const SSkillCast hit = *std::exchange(m_HeldHit, std::nullopt);
    EventManager()->SetGameEvent(REQUEST_PlaySelfHitEffect, hit.caster, hit.skill, hit.target, hit.tile.x, hit.tile.y);
}

// Ore

bool CObject_PlayerMySelf::IsInMine() const
{
    const int map = CWorldManager::GetMe()->GetMapID();
    return map == 4 || map == 5;
}

bool CObject_PlayerMySelf::HoldsPickaxe() const
{
    const CObject_Item* weapon = Worn(WORN_Weapon);
    return weapon && std::ranges::find(kPickaxes, weapon->tid) != std::end(kPickaxes);
}

void CObject_PlayerMySelf::EnterAutoDig()
{
    constexpr int most = 30 * 60 * 1'000;
    const bool may = m_nDigTime < most;
    Begin(may ? DEED::Dig : DEED::None);
    if (!may) SendMsgTips(TIP_Rising, "今日挖矿时间已超时");
}

void CObject_PlayerMySelf::DigTick()
{
    constexpr int interval = 500;
    if (!Does(DEED::Dig) || GetMSTime() - m_nLastDig < interval) return;
    if (GetCanUseSkill(SKILL_Dig, false) == CObject_Skill::CoolingDown) return; // or another skill takes its place
    m_nLastDig = GetMSTime();
    if (!IsInMine() || !HoldsPickaxe()) return;
    SetTargetID(-1);
    RequestUseSkill(SKILL_Dig, 0, {});
}
