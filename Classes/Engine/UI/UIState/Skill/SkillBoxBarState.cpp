#include "SkillBoxBarState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIAction.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "SkillNoticeState.h"

namespace {

constexpr NOTICE kWorksByItself{113};
constexpr const char* kWheel = "Skill_BackGround";
constexpr Numbered kButtons{"Skill_Box", 1, SkillBar::kUsual};
constexpr float kQuarter = 90;

bool Holds(const SkillBar::Cell& cell, int64_t skill) { return cell.kind == SkillBar::Skill && cell.id == skill; }

const CObject_Skill* Learnt(const SkillBar::Cell& cell)
{
    return GetHero() && cell.kind == SkillBar::Skill ? GetHero()->GetSkillManager().GetSkillByID(int(cell.id))
                                                     : nullptr;
}

const CObject_Item* FirstOf(const SkillBar::Cell& cell)
{
    const CObject_Bag* bag = cell.kind == SkillBar::Item ? CObject_Bag::FindBag(BAG_Main) : nullptr;
    return bag ? bag->GetItemObjByTID(int(cell.id)) : nullptr;
}

// The lesson in which a newcomer uses it; -1: none.
int LessonOf(int job, int skill)
{
    switch (job) {
    case JOB_Warrior:
        return 5;
    case JOB_Mage:
        return skill == SKILL_Fireball ? 4 : skill == SKILL_Blaze ? 30 : -1;
    case JOB_Taoist:
        return 3;
    default:
        return -1;
    }
}

void Congratulate(const CObject_PlayerMySelf& hero, int skill)
{
    SkillNoticeState()->m_nSkillID = skill;
    const auto teach = [&] { return NGuideMgr()->CreateGuide(TRIGGER_NewSkill, skill, hero.GetJob()); };
    const int lesson = LessonOf(hero.GetJob(), skill);
    if (lesson >= 0 && !NGuideMgr()->IsFinished(lesson) && hero.IsNewMan() && teach()) return;
    if (!NGuideMgr()->CreateOtherGuide(GUIDE_NewSkill, WND_SkillNoticeState)) teach();
}

// Unless he has one already.
void ChooseFirstAttack()
{
    if (GetHero() && GetHero()->m_nDefaultSkill == 0) SetMainAttackSkill();
}

} // namespace

bool IsPassive(const CObject_Skill& skill)
{
    constexpr int passive = 1;
    return skill.GetTemplate() && skill.GetTemplate()->type == passive;
}

std::string_view SkillPicture(const CObject_Skill& skill)
{
    const auto* icon = Row<_DBC_SKILL_ICON>(skill.GetSkillIcon());
    return icon ? std::string_view(icon->picture) : "";
}

void ShowCoolDown(const CtrlRef& timer, const CObject_Skill* skill)
{
    const int whole = skill ? skill->GetCD() : 0;
    const int64_t left = skill ? whole - (GetMSTime() - skill->GetLastUseTime()) : 0;
    timer.Play(left > 0);
    if (left <= 0) return;
    constexpr int early = 200; // milliseconds that a timer takes off
    timer.Set<ATTR_ANI_SPEED>(whole + early);
    timer.Set<ATTR_PERCENTAGE>(100 * float(left + early) / float(whole + early));
}

CSkillBoxBarState::CSkillBoxBarState() : CUIState("Dialog_Main2")
{
    OnEvent({
        {UIEvent::PlayerEnterGame, ChooseFirstAttack},
        {CMD_Skill_List, ChooseFirstAttack}, // some servers tell it after the scene
        {UIEvent::UpdateItem, &CSkillBoxBarState::OnUpdateItem},
        {UIEvent::LearnNewSkill, &CSkillBoxBarState::OnLearnNewSkill},
        {UIEvent::SkillCD, &CSkillBoxBarState::ClearWaitSkill},
        {UIEvent::ChangeArea, &CSkillBoxBarState::OnChangeArea},
        {UIEvent::ChangeNu, OnNuChange},
    });
}

void CSkillBoxBarState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSkillBoxBarState::OnShow},
        {CMD_SYS_ShortBox, &CSkillBoxBarState::OnShow},
        {CMD_Skill_List, &CSkillBoxBarState::ShowAllListSkillBox},
        {CMD_DeleteSkill, &CSkillBoxBarState::ShowAllListSkillBox},
        {CMD_Skill_UseSkillResult, &CSkillBoxBarState::ShowAllListSkillBox},
        {UIEvent::UpdateItem, &CSkillBoxBarState::ShowAllListSkillBox},
        {UIEvent::LearnNewSkill, &CSkillBoxBarState::ShowAllListSkillBox},
        {UIEvent::SkillCD, &CSkillBoxBarState::ShowAllListSkillBox},
        {UIEvent::ChooseForWheel, &CSkillBoxBarState::ShowAllListSkillBox},
        {"dirslider", UI_SWIPE_UP, &CSkillBoxBarState::RunSkillRotation, 1},
        {"dirslider", UI_SWIPE_UP_RIGHT, &CSkillBoxBarState::RunSkillRotation, 1},
        {"dirslider", UI_SWIPE_RIGHT, &CSkillBoxBarState::RunSkillRotation, 1},
        {"dirslider", UI_SWIPE_DOWN, &CSkillBoxBarState::RunSkillRotation, -1},
        {"dirslider", UI_SWIPE_DOWN_LEFT, &CSkillBoxBarState::RunSkillRotation, -1},
        {"dirslider", UI_SWIPE_LEFT, &CSkillBoxBarState::RunSkillRotation, -1},
    });
}

void CSkillBoxBarState::OnShow()
{
    ShowAllListSkillBox();
    InitSkillBoxStatus();
}

// What lies on the wheel

void CSkillBoxBarState::SetShortBoxIndex(int cell, const SkillBar::Cell& what)
{
    SkillBar::Cell* at = At(RoleData<SkillBar>().cells, cell);
    if (!at || !GetHero()) return;
    *at = what;
    if (cell == SkillBar::kUsual && what.kind == SkillBar::Skill && what.id >= 0)
        GetHero()->m_nDefaultSkill = int(what.id);
    EventManager()->SetGameEvent(REQUEST_SetShortBox, cell, int(what.kind), what.id);
    ShowAllListSkillBox();
}

void CSkillBoxBarState::ShowAllListSkillBox() const
{
    for (int cell = 0; cell < SkillBar::kUsual; ++cell) ShowShortBoxPic(cell);
    m_Fight.Draw();
}

void CSkillBoxBarState::ShowShortBoxPic(int cell) const
{
    const SkillBar::Cell& what = RoleData<SkillBar>().cells[size_t(cell)];
    const CObject_Skill* skill = Learnt(what);
    if (skill && IsPassive(*skill) && IsShowing(WND_SkillState)) {
        Notice(kWorksByItself);
        skill = nullptr;
    }
    const ItemLook item = LookOf(FirstOf(what));
    const CtrlRef button = Ctrl(kWheel, kButtons[cell + 1]);
    button["Pic"].Pic(skill ? SkillPicture(*skill) : std::string_view(item.icon));
    button["Static_Num"].Visible(item.id >= 0);
    button["Static_Num"]["Num_Value"].Caption(item.count);
    const bool warrior = GetHero() && GetHero()->GetJob() == JOB_Warrior;
    button["Pic_Select"].Visible(warrior && Holds(what, GetHero()->m_nDefaultSkill));
    const int waiting = RoleData<HudData>().waitingSkill;
    button["Ani_Grid"].Play(IsPlacing() || (waiting > 0 && Holds(what, waiting)));
    ShowCoolDown(button["CD_SkillActive"], skill);
}

void CSkillBoxBarState::ClearWaitSkill(int skill)
{
    if (RoleData<HudData>().waitingSkill != skill) return;
    RoleData<HudData>().waitingSkill = 0;
    ShowAllListSkillBox();
}

// What he has used up leaves the wheel. After a lost connection the bag is empty for a moment, which says nothing.
void CSkillBoxBarState::OnUpdateItem()
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    if (!bag || bag->GetBagValidPosNum() == 0) return;
    const auto& cells = RoleData<SkillBar>().cells;
    for (int cell = 0; cell < int(cells.size()); ++cell)
        if (cells[size_t(cell)].kind == SkillBar::Item && !FirstOf(cells[size_t(cell)])) SetShortBoxIndex(cell, {});
}

void CSkillBoxBarState::OnLearnNewSkill(int id)
{
    constexpr int unplaced = 4;
    const CObject_PlayerMySelf* hero = GetHero();
    const CObject_Skill* skill = hero ? hero->GetSkillManager().GetSkillByID(id) : nullptr;
    const _DBC_SKILL* row = skill ? skill->GetTemplate() : nullptr;
    if (!row || IsPassive(*skill) || row->type == unplaced || skill->GetLevel() != 1) return;
    if (row->cell >= 0) SetShortBoxIndex(row->cell, {SkillBar::Skill, id});
    if (row->mainAttack == 1) SetShortBoxIndex(SkillBar::kUsual, {SkillBar::Skill, id});
    if (row->notice != 0) Congratulate(*hero, id);
}

void CSkillBoxBarState::OnChangeArea(std::string_view area) { m_Fight.OnChangeArea(area); }

// Its pages

void CSkillBoxBarState::InitSkillBoxStatus()
{
    CShortBoxUserDefault::ReadFromSkillMove();
    const int page = CShortBoxUserDefault::value;
    SetSliderStatus();
    SetSkillAngle(page == 1 || page == 2 ? kQuarter * float(page) : 0);
}

void CSkillBoxBarState::SetSliderStatus()
{
    const int page = CShortBoxUserDefault::value;
    Ctrl("Pic_Up").Visible(page == 0 || page == 1);
    Ctrl("Pic_Down").Visible(page == 1 || page == 2);
}

// The buttons turn against the wheel: their pictures stay upright.
void CSkillBoxBarState::SetSkillAngle(float angle) const
{
    const auto put = [](const CtrlRef& ctrl, float angle) {
        stage::Node* node = ctrl.Get<ATTR_CONTROL>();
        if (!node) return;
        node->stopAll(); // or a turn would go on from there
        node->rotation(angle);
    };
    put(Ctrl(kWheel), angle);
    for (int n = kButtons.first; n <= kButtons.last; ++n) put(Ctrl(kWheel, kButtons[n]), -angle);
}

void CSkillBoxBarState::RunSkillRotation(int quarters)
{
    if (quarters < 0) Ctrl("Guide_Skill_Left").Play(false);
    stage::Node* wheel = Ctrl(kWheel).Get<ATTR_CONTROL>();
    if (!wheel) return;
    const float turn = kQuarter * float(quarters), to = wheel->rotation() + turn;
    if ((m_Turn && m_Turn->target()) || to < 0 || to > 2 * kQuarter) return;
    m_Turn = wheel->run(GetUIAction()->GetRotationForSkill(turn));
    for (int n = kButtons.first; n <= kButtons.last; ++n)
        if (stage::Node* button = Ctrl(kWheel, kButtons[n]).Get<ATTR_CONTROL>())
            button->run(GetUIAction()->GetRotationForButton(-turn, kButtons[n]));
}
