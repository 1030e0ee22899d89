#include "SkillBoxFight.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Job.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Fight/AttackTarget.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "SkillBoxBarState.h"

namespace {

constexpr NOTICE kPlaceItem{118}, kPlaceSkill{119}, kNoRageHere{120};
constexpr int kTalks = 3003; // the picture for it

bool IsEnraged()
{
    if (!GetHero()) return false;
    const auto anger = GetHero()->m_Attrib.Anger();
    return anger.most > 0 && anger.IsFull();
}

int UltimateOf(int job) { return job >= JOB_Warrior && job <= JOB_Taoist ? SKILL_WarriorsRage + job - JOB_Warrior : 0; }

bool IsCalm(int scene)
{
    constexpr int scenes[] = {9, 36, 38, 59, 113, 114, 115, 116, 117, 148, 216};
    return std::ranges::find(scenes, scene) != std::end(scenes);
}

const CObject_PlayerNPC* Target()
{
    return CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetHero()->GetTargetID());
}

// With his other thumb resting on the stick he strikes where he stands.
void Strike(CObject_PlayerMySelf& hero)
{
    if (RoleData<HudData>().stickNearCentre)
        hero.RequestUseSkill(hero.m_nDefaultSkill, 0, hero.GetTile());
    else
        hero.OnClickSkillBox(hero.m_nDefaultSkill);
}

void AutomatedOp(CObject_PlayerMySelf& hero)
{
    hero.SetTargetID(GetAttackTargetID());
    const HudData& hud = RoleData<HudData>();
    if (Target() || hud.stickNearCentre) return Strike(hero);
    const int skill = hero.m_nDefaultSkill;
    if (hud.stickHeld && (skill == SKILL_Piercing || skill == SKILL_Wide))
        hero.RequestUseSkill(skill, 0, hero.GetTile());
}

} // namespace

void SetMainAttackSkill()
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const auto prefer = [hero](int skill) {
        if (hero->GetSkillManager().IsLearn(skill)) hero->m_nDefaultSkill = skill;
    };
    if (hero->GetJob() == JOB_Mage)
        for (const int skill : {SKILL_Fireball, SKILL_Thunder}) prefer(skill);
    if (hero->GetJob() == JOB_Taoist) prefer(SKILL_Fire);
}

void OnNuChange()
{
    if (!IsEnraged()) RoleData<HudData>().ultimate = false;
}

void CSkillBoxFight::registerAllCallFunc()
{
    Bind({
        {UI_HIDDEN, &CSkillBoxFight::OnLongClickFunctionUp},
        {UIEvent::HudMode, &CSkillBoxFight::Draw},
        {UIEvent::TargetChanged, &CSkillBoxFight::Draw},
        {UIEvent::AttackState, &CSkillBoxFight::Draw},
        {UIEvent::ChangeNu, &CSkillBoxFight::Draw},
        {UIEvent::ChangeArea, &CSkillBoxFight::Draw},
        {UIEvent::HeroGrew, &CSkillBoxFight::Draw},
        {"Static_Change", UI_CLICK, &CSkillBoxFight::OnClickFunctionButton},
        {"Static_Change", UI_LONG_TOUCH, &CSkillBoxFight::OnLongClickFunction},
        {"Static_Change", UI_LONG_END, &CSkillBoxFight::OnLongClickFunctionUp},
        {"Static_Switch", UI_CLICK, &CSkillBoxFight::OnSwitch},
        {"Static_NuSkill", UI_CLICK, &CSkillBoxFight::OnClickNuSkill},
        {"Button_HungUp", UI_CLICK, OnClickHungUp},
        {"Button_Stall", UI_CLICK, WND_StallInforForm},
    });
}

void CSkillBoxFight::Draw() const
{
    constexpr int grown = 39;
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    const HudData& hud = RoleData<HudData>();
    ShowFunctionButton();
    Ctrl("Static_NuSkill").Visible(IsEnraged());
    Ctrl("Static_Switch").Visible(hud.mode == HUD_Simple);
    Ctrl("Button_HungUp").Selected(hud.fightsByHimself);
    Ctrl("Ani_Hung").Play(hud.freeFight);
    Ctrl("Button_Stall").Visible(m_bInStallArea && WholeLevel(hero->GetLevel(), hero->GetCircle()) > grown);
}

// A speech bubble while he has turned to somebody who talks, else his usual skill.
void CSkillBoxFight::ShowFunctionButton() const
{
    const CtrlRef button = Ctrl("Static_Change");
    const CObject_PlayerNPC* target = Target();
    const bool talks = target && target->GetNpcType() == NPC_Talking;
    const CObject_Skill* skill = GetHero()->GetSkillManager().GetSkillByID(GetHero()->m_nDefaultSkill);
    if (talks)
        button["Static_Pic"].Pic(kTalks);
    else if (skill && !SkillPicture(*skill).empty())
        button["Static_Pic"].Pic(SkillPicture(*skill));
    Ctrl("Static_AttackBlack").Visible(!talks && IsEnraged());
    button["Static_NuPic"].Visible(!talks && !IsEnraged());
}

void CSkillBoxFight::OnClickFunctionButton()
{
    Ctrl("Guide_Attack_Step").Play(false);
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    SetMainAttackSkill();
    HudData& hud = RoleData<HudData>();
    if (IsPlacing()) return Notice(hud.toPlace.kind == SkillBar::Item ? kPlaceItem : kPlaceSkill);
    SkillBoxBarState()->ClearWaitSkill(hud.waitingSkill);
    if (!m_bLongPress && hero->GetCanUseSkill(hero->m_nDefaultSkill, true) == CObject_Skill::CoolingDown) return;
    const CObject_PlayerNPC* target = Target();
    if (!target || target->IsDie() || target->GetNpcType() == NPC_Talking)
        AutomatedOp(*hero);
    else
        Strike(*hero);
}

void CSkillBoxFight::OnLongClickFunction()
{
    OnClickFunctionButton();
    m_bLongPress = true;
}

void CSkillBoxFight::OnSwitch()
{
    const int next = NextPlayerTarget(m_vecLastTarget);
    if (next >= 0) GetHero()->SetTargetID(next);
}

void CSkillBoxFight::OnClickNuSkill()
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (IsCalm(hero->m_nMapID)) return Notice(kNoRageHere);
    const int skill = UltimateOf(hero->GetJob());
    hero->m_nAutoSkill = skill;
    EventManager()->SetGameEvent(REQUEST_UseSkill, hero->GetServerID(), skill);
    RoleData<HudData>().ultimate = true;
}

void OnClickHungUp()
{
    if (!GetHero()) return;
    if (GetHero()->HasState(STATE_Stall)) return Notice(NOTICE_HasStall);
    Close(WND_FindItemState);
    OnChangeAttackState();
}

void CSkillBoxFight::OnChangeArea(std::string_view area)
{
    if (!area.empty()) m_bInStallArea = area == "摆摊区域";
}
