#include "SkillState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Login.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Shop/ShopGoods.h"
#include "Game/Object/Skill/SkillGrowth.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "SkillNoticeState.h"

namespace {

std::vector<int> SkillsOf(int job)
{
    std::vector<int> skills;
    for (const auto& row : Rows<_DBC_ROLE_SKILL>())
        if (row.job == job && Row<_DBC_SKILL>(row.skill) && !std::ranges::count(skills, row.skill))
            skills.push_back(row.skill);
    return skills;
}

const CObject_Skill* Learnt(int skill)
{
    return GetHero() ? GetHero()->GetSkillManager().GetSkillByID(skill) : nullptr;
}

// The level that he has, or the first one.
int LevelOf(int skill) { return Learnt(skill) ? Learnt(skill)->GetLevel() : 1; }

const _DBC_SKILL_ICON* IconOf(int skill)
{
    const auto* level = GetSkillLevelInfo(skill, LevelOf(skill));
    return level ? Row<_DBC_SKILL_ICON>(level->icon) : nullptr;
}

} // namespace

void CSkillState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSkillState::OnShow},
        {UI_HIDDEN, &CSkillState::OnHide},
        {UIEvent::SKILLINFOUPGRADE, &CSkillState::OnLevel},
        {UIEvent::ChooseForWheel, &CSkillState::Draw},
        {CMD_Skill_ChangeExp, &CSkillState::Draw},
        {CMD_DeleteSkill, &CSkillState::Draw},
        {"ListSkillItem", UI_CLICK, &CSkillState::OnSkill},
        {"SkillDetail&Pic_Better&Skill_Study", UI_CLICK, &CSkillState::OnStudySkill},
        {"SkillDetail&Pic_Better&Skill_LevelUp", UI_CLICK, &CSkillState::OnLevelUpSkill},
    });
}

int CSkillState::GetSkillIndex(int skill) const
{
    const auto found = std::ranges::find(m_Skills, skill);
    return found == m_Skills.end() ? 0 : int(found - m_Skills.begin());
}

int CSkillState::Selected() const
{
    const int* skill = At(m_Skills, m_nRow);
    return skill ? *skill : 0;
}

// One that he has just learnt comes first, wherever it stands in the list.
void CSkillState::OnShow(bool anyToWheel)
{
    m_Skills = SkillsOf(MySelf().job);
    const int learnt = std::exchange(SkillNoticeState()->m_nSkillID, -1);
    Select(learnt > 0 ? GetSkillIndex(learnt) : At(m_Skills, m_nRow) ? m_nRow : 0, anyToWheel);
    const CtrlRef list = Ctrl("ListSkillItem");
    const float below = list["ListSkill_0"].Get<ATTR_CY>() * float(m_nRow + 1);
    list.Set<ATTR_OFFSET_Y>(std::max(list.Get<ATTR_CY>(), below));
}

void CSkillState::OnHide()
{
    if (RoleData<HudData>().toPlace.kind == SkillBar::Skill) ChooseForWheel();
}

void CSkillState::Select(int row, bool anyToWheel)
{
    m_nRow = row;
    m_bAnyToWheel = anyToWheel;
    if (Selected() > 0) ChooseForWheel({SkillBar::Skill, Selected()});
    DrawAnew();
}

// He reads on, unless it says something else now.
void CSkillState::OnLevel() { LevelOf(Selected()) == m_nLevel ? Draw() : DrawAnew(); }

void CSkillState::DrawAnew()
{
    m_nLevel = LevelOf(Selected());
    Draw();
    for (const char* view : {"ListSkill_Info", "ListSkill_NextInfo"}) Ctrl("SkillDetail", view).ToTop();
}

void CSkillState::Draw()
{
    constexpr int bright = 0xFFFFFF, dark = 0x323232;
    const SkillBar::Cell& toWheel = RoleData<HudData>().toPlace;
    for (auto [row, skill] : Ctrl("ListSkillItem").Fill(m_Skills, {"ListSkill_"})) {
        const auto* icon = IconOf(skill);
        row["ButtonPic"].Pic(icon ? std::string_view(icon->picture) : "");
        if (icon) row["ButtonPic"].Set<ATTR_PIC_SIZE>({icon->width, icon->height});
        row["ButtonPic"].Set<ATTR_COLOR>(Learnt(skill) ? bright : dark);
        row["SkillName"].Caption(GetSkillName(skill));
        row["SkillIconBox"].Selected(row.index == m_nRow);
        row["Ani_Grid"].Play(toWheel.kind == SkillBar::Skill && (m_bAnyToWheel || toWheel.id == skill));
    }
    ShowSkillDetail(Selected());
}

// Of a skill without a row for its level only the name is known.
void CSkillState::ShowSkillDetail(int skill)
{
    constexpr int name = 18, lack = 1;
    const CObject_Skill* learnt = Learnt(skill);
    const int level = LevelOf(skill);
    const auto *now = GetSkillLevelInfo(skill, level), *next = GetSkillLevelInfo(skill, level + 1);
    const auto* icon = IconOf(skill);
    const SMySelf me = MySelf();
    const CtrlRef detail = Ctrl("SkillDetail");
    detail["SkillName"].Text(Coloured(name, GetSkillName(skill)) +
                             (learnt ? "" : "   " + Coloured(lack, "【未学习】")));
    detail["Pic_Skill"].Pic(icon ? std::string_view(icon->largePicture) : "");
    detail["ListSkill_Info"]["skill_info"].Text(now ? SkillStory(*now, level, learnt, me) : "");
    detail["ListSkill_NextInfo"]["skill_next_info"].Text(now ? NextLevelStory(next, level + 1, me) : "");

    const SkillOffer offer = now ? OfferFor(skill, learnt, *now, next) : SkillOffer::Nothing;
    detail["Pic_Better"]["Skill_Study"].Visible(offer == SkillOffer::Study);
    detail["Pic_Better"]["Skill_LevelUp"].Visible(offer == SkillOffer::LevelUp);
    DrawRaise();
    const CtrlRef progress = detail["Pic_Progress"];
    progress.Visible(offer == SkillOffer::Experience);
    if (!learnt) return;
    progress["skill_exp"].Percent(learnt->GetSkillExp(), learnt->GetMaxExp());
    progress["SkillLevel"].Caption(tostring(learnt->GetSkillExp()) + "/" + tostring(learnt->GetMaxExp()));
}

void CSkillState::DrawRaise()
{
    Ctrl("SkillDetail", "Pic_Better", "Skill_LevelUp").Enabled(!m_Raise || m_nRaised != Selected());
}

void CSkillState::Await(int skill)
{
    m_nRaised = skill;
    m_Raise.Await();
}

void CSkillState::RaiseForIngots(int skill)
{
    Await(skill);
    EventManager()->SetGameEvent(REQUEST_Skill_UpgradeByYB, skill);
}

void CSkillState::OnStudySkill()
{
    constexpr NOTICE neverReborn{210};
    if (RefusedOnCrossServer() || !IsRebirthSkill(Selected())) return;
    if (MySelf().circle <= 0) return Notice(neverReborn);
    const int book = RebirthBook(MySelf().job, 1);
    if (!UseFirst(book)) BuyGoodsByItemTID(book);
}

void CSkillState::OnLevelUpSkill()
{
    constexpr BOX forIngots{20138};
    if (RefusedOnCrossServer()) return;
    const int id = Selected();
    const CObject_Skill* skill = Learnt(id);
    const auto* row = skill ? skill->GetSkillLevelInfo() : nullptr;
    if (!row) return;
    const SkillRaise raise = HowToRaise({.level = skill->GetLevel(),
                                         .job = MySelf().job,
                                         .place = GetSkillIndex(id),
                                         .count = int(m_Skills.size()),
                                         .item = row->item,
                                         .hasItem = CObject_Bag::GetBagItemNumber(row->item) > 0});
    if (raise.way == SkillRaise::Not) return;
    if (raise.way == SkillRaise::Ingots) return Confirm(forIngots, {GetPriceByItemTID(raise.tid)}, {id});
    if (UseFirst(raise.tid)) return Await(id);
    Open(WND_EquipForgingExState, MAKE_SkillBook, int(raise.way == SkillRaise::LastBook));
}
