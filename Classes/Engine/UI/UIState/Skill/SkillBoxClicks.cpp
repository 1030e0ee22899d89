#include "SkillBoxClicks.h"

#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "SkillBoxBarState.h"

namespace {

constexpr NOTICE kItemIsGone{111}, kNotLearnt{112}, kWorksByItself{113}, kNoLongerUsual{114}, kUsual{115},
    kNotInEscort{116}, kFightsByHimself{253};

bool IsButton(int skill) { return skill == SKILL_BasicAttack || skill == SKILL_CallHero; }
// He goes on with what he did before.
bool IsForOnce(int skill) { return skill == SKILL_Capture || IsUltimateSkill(skill) || IsButton(skill); }

void PlaceItem(int cell, const SkillBar::Cell& what)
{
    UIManager()->ShowState(WND_AuctionState); // beside the bag
    if (CObject_Bag::GetBagItemNumber(int(what.id)) > 0)
        SkillBoxBarState()->SetShortBoxIndex(cell, what);
    else
        Notice(kItemIsGone);
}

void PlaceSkill(int cell, const SkillBar::Cell& what)
{
    const CObject_Skill* skill = GetHero()->GetSkillManager().GetSkillByID(int(what.id));
    if (!skill || !skill->GetTemplate()) return Notice(kNotLearnt);
    if (IsPassive(*skill)) return Notice(kWorksByItself);
    SkillBoxBarState()->SetShortBoxIndex(cell, what);
}

// In place of his usual blow, until it is tapped again.
void Toggle(int skill)
{
    const bool on = GetHero()->m_nDefaultSkill != skill;
    SkillBoxBarState()->SetShortBoxIndex(SkillBar::kUsual, {SkillBar::Skill, on ? skill : 0});
    Notice(on ? kUsual : kNoLongerUsual);
}

} // namespace

bool IsPlacing()
{
    const int kind = RoleData<HudData>().toPlace.kind;
    return kind != SkillBar::None && IsShowing(kind == SkillBar::Item ? WND_BagState : WND_SkillState);
}

void CSkillBoxClicks::registerAllCallFunc()
{
    constexpr Numbered buttons{"Skill_Box", 1, SkillBar::kUsual};
    Bind({
        {buttons, UI_CLICK, &CSkillBoxClicks::OnClick},
        {buttons, UI_LONG_TOUCH, &CSkillBoxClicks::OnLongClickShortBox},
        {buttons, UI_LONG_END, &CSkillBoxClicks::OnLongClickShortBoxUp},
        {UI_HIDDEN, &CSkillBoxClicks::OnLongClickShortBoxUp},
    });
}

// Two taps on an empty button ask what could lie there.
void CSkillBoxClicks::OnClick(int n)
{
    constexpr int soon = 250;
    const bool empty = !IsPlacing() && RoleData<SkillBar>().cells[size_t(n) - 1].kind == SkillBar::None;
    const bool again = std::exchange(m_nEmpty, empty ? n : 0) == n && GetMSTime() - m_nEmptySince < soon;
    m_nEmptySince = GetMSTime();
    if (empty && again) return Open(WND_SkillState, true);
    OnSkillClick(n);
}

void CSkillBoxClicks::OnLongClickShortBox(int n)
{
    if (m_bPlaced) return;
    m_bPlaced = IsPlacing();
    OnSkillClick(n);
    m_bLongPress = true;
}

void CSkillBoxClicks::OnSkillClick(int n)
{
    if (!GetHero()) return;
    HudData& hud = RoleData<HudData>();
    hud.waitingSkill = 0;
    if (IsPlacing()) {
        (hud.toPlace.kind == SkillBar::Item ? PlaceItem : PlaceSkill)(n - 1, hud.toPlace);
        return ChooseForWheel();
    }
    const SkillBar::Cell what = RoleData<SkillBar>().cells[size_t(n) - 1];
    if (what.kind == SkillBar::Item) UseFirst(int(what.id));
    if (what.kind == SkillBar::Skill) UseSkill(int(what.id));
    SkillBoxBarState()->ShowAllListSkillBox();
}

void CSkillBoxClicks::UseSkill(int id) const
{
    CObject_PlayerMySelf& hero = *GetHero();
    HudData& hud = RoleData<HudData>();
    const CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(id);
    if (!skill) return;
    if (id == SKILL_Piercing || id == SKILL_Wide) return m_bLongPress ? void() : Toggle(id);
    if (id == SKILL_Transfer && RoleData<LimitedActivity>().IsEscort()) return Notice(kNotInEscort);
    if (id == SKILL_Capture && hud.fightsByHimself) return Notice(kFightsByHimself);
    if (skill->IsCanUseSkill(true) == CObject_Skill::CoolingDown) return;

    hero.SetAutoAttack(false);
    if (hud.stickNearCentre && !IsButton(id)) {
        hero.RequestUseSkill(id, 0, hero.GetTile());
    } else {
        if (!IsForOnce(id)) hero.m_nAutoSkill = id;
        hero.OnClickSkillBox(id);
        const bool joins = !IsForOnce(id) && id != SKILL_Pet && id != SKILL_StrongerPet;
        if (hud.fightsByHimself && joins) hud.armedSkill = id;
    }
    if (skill->GetTemplate() && skill->GetTemplate()->release == RELEASE_Place) hud.waitingSkill = id;
}
