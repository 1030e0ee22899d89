#include "HeroSkillState.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Engine/UI/UIState/Skill/SkillTooltip.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/Shop/ShopGoods.h"

namespace {

constexpr Numbered kHeroes{"HeroButton", 1, 4}, kSlots{"Skill_", 1, 10}, kOffered{"LearnSkill_", 1, 10};
constexpr const char* kGrid = "ButtonSmallGrid";
constexpr int kJointSlot = 8; // of the skill that needs the player, too

std::span<const int> SkillsOf(int job)
{
    static constexpr int warrior[]{80, 81, 82, 83, 92, 93, 94, 137}, mage[]{84, 85, 86, 87, 92, 93, 94, 137},
        taoist[]{88, 89, 90, 91, 92, 93, 94, 137};
    switch (job) {
    case JOB_Warrior:
        return warrior;
    case JOB_Mage:
        return mage;
    case JOB_Taoist:
        return taoist;
    default:
        return {};
    }
}

// What is said of a skill; by itself of none.
struct Sheet {
    std::string level, now, next, does, nextDoes, progress;
    int exp = 0, maxExp = 0; // the same when it is full
    bool isTop = false;
};

Sheet SheetOf(int skill, const CHeroSkill* learnt)
{
    const int64_t level = learnt ? learnt->level : 0;
    const auto *now = GetSkillLevelInfo(skill, level), *next = GetSkillLevelInfo(skill, level + 1);
    Sheet sheet{.level = "等级:" + tostring(level), .now = tostring(level), .next = tostring(level + 1)};
    if (next) sheet.nextDoes = next->description;
    if (!learnt) {
        sheet.does = "您的英雄还没有学习该技能";
        sheet.progress = "0/9999";
        return sheet;
    }
    if (now) sheet.does = now->description;
    if (next) {
        sheet.progress = tostring(learnt->exp) + "/" + tostring(learnt->maxExp);
        sheet.exp = learnt->exp, sheet.maxExp = learnt->maxExp;
        return sheet;
    }
    sheet.next = "";
    sheet.nextDoes = "您的英雄技能已经到最高等级！";
    sheet.exp = sheet.maxExp = 1;
    sheet.isTop = true;
    return sheet;
}

std::string Cost(int tid)
{
    const int price = CObject_Bag::GetBagItemNumber(tid) > 0 ? 0 : GetPriceByItemTID(tid);
    return "需要" + tostring(price) + "元宝";
}

} // namespace

void CHeroSkillState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CHeroSkillState::OnShow},
        {CMD_DeleteHero, &CHeroSkillState::Draw},
        {CMD_SendHeroSkill, &CHeroSkillState::Draw},
        {UIEvent::UpdateItem, &CHeroSkillState::Draw},
        {kHeroes, UI_CLICK, &CHeroSkillState::OnHero},
        {{kSlots.name, kSlots.first, kSlots.last, kGrid}, UI_CLICK, &CHeroSkillState::OnSkill},
        {{kOffered.name, kOffered.first, kOffered.last, kGrid}, UI_CLICK, &CHeroSkillState::OnLearnSkill},
        {"Button_LearnSkill", UI_CLICK, &CHeroSkillState::OnLearn},
        {"Button_UpGrandSkill", UI_CLICK, &CHeroSkillState::OnUpGrand},
        {"Button_UseIngot", UI_CLICK, &CHeroSkillState::OnUseIngot},
        {"ShowSkill", UI_CLICK, &CHeroSkillState::OnShowSkill},
        {"ItemGrid", UI_CLICK, &CHeroSkillState::OnItem},
        {"Button_Buy", UI_CLICK, &CHeroSkillState::OnBuyItem},
        {"Button_BuySkillBook", UI_CLICK, &CHeroSkillState::OnBuySkillBook},
        {"Button_Return", UI_CLICK, &CHeroSkillState::OnReturn},
    });
}

Hero_Obj* CHeroSkillState::Hero() const { return GetHeroSystem()->GetHero(m_nHero); }

int CHeroSkillState::SkillIn(int slot) const
{
    const std::span<const int> skills = SkillsOf(Hero() ? Hero()->job : 0);
    const int* skill = At(skills, slot - 1);
    return skill ? *skill : 0;
}

// What he chooses

void CHeroSkillState::OnShow()
{
    m_bIngots = false;
    m_nHero = 0;
    OnSkill(m_nSlot);
    OnHero(1);
}

void CHeroSkillState::OnHero(int n)
{
    constexpr NOTICE nobody{81};
    const Hero_Obj* hero = GetHeroSystem()->GetHeroByIndex(n - 1);
    if (!hero) return Notice(nobody);
    if (std::exchange(m_nHero, hero->id) != hero->id) m_Asked.End();
    Ctrl("NeedIngot").Visible(true);
    OnSkill(m_nSlot);
}

void CHeroSkillState::OnSkill(int slot)
{
    if (SkillIn(slot) > 0 && std::exchange(m_nSlot, slot) != slot) m_Asked.End();
    m_Material = {};
    m_Offered.clear();
    Draw();
}

void CHeroSkillState::OfferSkills(std::vector<int> skills)
{
    m_Offered = std::move(skills);
    Draw();
}

void CHeroSkillState::OnLearnSkill(const Tap& tap, int n)
{
    const int* skill = At(m_Offered, n - 1);
    const auto* row = skill ? Row<_DBC_SKILL>(*skill) : nullptr;
    if (!row) return;
    m_Material = {row->book, row->bookGood};
    Draw();
    Mark(tap);
    SkillTooltip()->ShowMoveSkillToolTip(tap.at, *skill, 1);
}

void CHeroSkillState::OnUseIngot()
{
    m_bIngots = !m_bIngots;
    m_Asked.End(); // without them he may have been refused
    Ctrl("NeedIngot").Visible(m_bIngots);
    Draw();
}

// What he does

void CHeroSkillState::OnLearn()
{
    const int skill = SkillIn(m_nSlot);
    if (skill == 0) return;
    ModGirl()->Request_HeroLearnSkill(m_nHero, skill, m_nSlot, m_bIngots);
    m_Asked.Await();
}

// One pill may follow the other quickly, but the last one no ingots that he hasn't seen.
void CHeroSkillState::OnUpGrand()
{
    const int skill = SkillIn(m_nSlot);
    if (skill == 0) return;
    ModGirl()->Request_HeroUpgrandSkill(m_nHero, skill, m_bIngots);
    if (m_bIngots) m_Asked.Await();
}

void CHeroSkillState::OnShowSkill(const Tap& tap)
{
    const int skill = SkillIn(m_nSlot);
    if (skill == 0) return;
    const CHeroSkill* learnt = Hero()->GetHeroSkill(skill);
    SkillTooltip()->ShowMoveSkillToolTip(tap.at, skill, learnt ? learnt->level : 1);
}

void CHeroSkillState::OnBuyItem()
{
    if (SkillIn(m_nSlot) == 0) return;
    Offer offer = StoreOffer(m_Material.good);
    offer.title = "您购买的物品为：";
    OpenBuyBox(offer);
}

void CHeroSkillState::OnBuySkillBook()
{
    HideForm();
    Open(WND_ECShop);
}

void CHeroSkillState::OnReturn()
{
    HideForm();
    Open(WND_RoleState, ROLE_Companions);
}

// What he sees

void CHeroSkillState::Draw()
{
    ShowHeroes();
    for (int n = kSlots.first; n <= kSlots.last; ++n) {
        const int skill = SkillIn(n);
        const CHeroSkill* learnt = skill > 0 ? Hero()->GetHeroSkill(skill) : nullptr;
        const CtrlRef slot = Ctrl(kSlots[n], kGrid);
        slot["Static_Grid"].Pic(skill > 0 ? HeroSkillIcon(skill) : "");
        slot["Name"].Caption(skill == 0 ? "" : learnt ? "等级" + tostring(learnt->level) : "未学习");
        slot.Selected(skill > 0 && n == m_nSlot);
        slot["Ani"].Play(skill > 0 && n == m_nSlot);
    }
    for (auto [cell, skill] : Ctrl().Fill(m_Offered, kOffered)) cell[kGrid]["Static_Grid"].Pic(HeroSkillIcon(skill));
    Ctrl("LearnInfor").Visible(!m_Offered.empty());
    ShowSkill();
}

void CHeroSkillState::ShowHeroes() const
{
    for (int n = kHeroes.first; n <= kHeroes.last; ++n) {
        const Hero_Obj* hero = GetHeroSystem()->GetHeroByIndex(n - 1);
        const bool chosen = hero && hero->id == m_nHero;
        const CtrlRef button = Ctrl(kHeroes[n]);
        button["Pic_Role"].Pic(hero ? HeroPortrait(hero->kind, hero->sex, chosen) : "");
        button["Button_Rolebox"].Selected(chosen);
    }
}

void CHeroSkillState::ShowSkill() const
{
    const int skill = SkillIn(m_nSlot);
    const auto* row = skill > 0 ? Row<_DBC_SKILL>(skill) : nullptr;
    const CHeroSkill* learnt = row ? Hero()->GetHeroSkill(skill) : nullptr;
    const Sheet sheet = row ? SheetOf(skill, learnt) : Sheet();
    Ctrl("ShowSkill", kGrid, "Static_Grid").Pic(row ? HeroSkillIcon(skill) : "");
    Ctrl("SkillName").Caption(row ? std::string_view(row->name) : "");
    Ctrl("SkillLevel").Caption(sheet.level);
    Ctrl("Front_NowLevel").Caption(sheet.now);
    Ctrl("Front_NextLevel").Caption(sheet.next);
    Ctrl("RedInfor").Caption(sheet.does);
    Ctrl("RedNextInfor").Caption(sheet.nextDoes);
    Ctrl("skill_num").Caption(sheet.progress);
    Ctrl("skill_exp").Percent(sheet.exp, sheet.maxExp);
    Ctrl("SkillNotice").Visible(row && m_nSlot == kJointSlot);

    const int needed = learnt ? Material().tid : row ? int(row->book) : 0;
    Ctrl("ItemGrid").Visible(row);
    ShowItem(Ctrl("ItemGrid"), LookOf(m_Material.tid, CObject_Bag::GetBagItemNumber(m_Material.tid)));
    const std::string cost = row ? Cost(needed) : "";
    Ctrl("NeedIngot").Caption(cost);
    for (const char* button : {"Button_LearnSkill", "Button_UpGrandSkill"}) Ctrl(button).Shows(cost);
    Ctrl("Button_UseIngot").Checked(m_bIngots);
    Ctrl("Button_LearnSkill").Visible(row && !learnt);
    Ctrl("Button_UpGrandSkill").Visible(learnt);
    Ctrl("Button_LearnSkill").Enabled(!m_Asked);
    Ctrl("Button_UpGrandSkill").Enabled(!m_Asked && !sheet.isTop);
}
