#include "WelfareActivityPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Reward/DayAwards.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kTiers{"Static_Actvity_Award_", 1, 4};
constexpr std::string_view kNobody = "-"; // in place of an NPC

std::string TimesOf(int achievement, bool done)
{
    const auto* condition = Row<_DBC_ACHIEVE_CONDITION>(achievement);
    if (!condition) return "";
    const int needed = condition->count;
    return tostring(done ? needed : GetAchieveSystem()->GetAchieveFinishCount(achievement)) + " / " + tostring(needed);
}

// The tower and the arena ask anew how he stands there, and keep out whom they haven't opened to.
void GoTo(WND window)
{
    if (window == WND_PataState) return OnHistory();
    if (window == WND_StrengthAthleticsState) return OnClickSports();
    Open(window);
}

} // namespace

void CWelfareActivityPage::registerAllCallFunc()
{
    Bind({
        {CMD_AchieveData, &CWelfareActivityPage::Draw},
        {UIEvent::UpdateAchieve, &CWelfareActivityPage::Draw},
        {UIEvent::UpdateCheckSign, &CWelfareActivityPage::ShowActvityInfo},
        {UIEvent::UpdateActivity, &CWelfareActivityPage::ShowActvityInfo},
        {UIEvent::UpdateSocialMask, &CWelfareActivityPage::ShowActvityInfo},
        {"Static_Actvity_Left&Achieve_List", UI_CLICK, &CWelfareActivityPage::OnClickAchieveList},
        {"Static_Actvity_Right&Button_Sign", UI_CLICK, [] { ModActive()->Request_CheckIns(); }},
        {{"Static_Actvity_Right&Static_Actvity_Award_", 1, 4, "Button_GetActvityAward"},
         UI_CLICK,
         &CWelfareActivityPage::OnClickGetActvityAward},
        {{"Static_Actvity_Right&Static_Actvity_Award_", 1, 4, "Sellback_List"},
         UI_CLICK,
         &CWelfareActivityPage::OnClickActvityAward},
    });
}

void CWelfareActivityPage::Draw()
{
    ShowActvityInfo();
    ShowExpectActvity();
}

void CWelfareActivityPage::ShowActvityInfo()
{
    constexpr int signedIn = 147; // an achievement
    if (!GetHero()) return;
    const auto& hero = GetHero()->m_Attrib;
    const CtrlRef panel = Ctrl("Static_Actvity_Right");
    panel["Text_Sign_Day"].Text(Coloured(7, "您已上线" + tostring(hero.nCheckins) + "天"));
    panel["Text_Actvity_Value"].Caption(tostring(hero.nActvity) + "/100");
    panel["Progress_Actvity_Value"].Percent(hero.nActvity, 100);
    panel["Button_Sign"].Enabled(!GetAchieveSystem()->IsAchieveFinished(signedIn));
    for (int tier = kTiers.first; tier <= kTiers.last; ++tier) {
        std::vector<const _DBC_ACTVITY_AWARD*> awards;
        for (const auto& row : Rows<_DBC_ACTVITY_AWARD>())
            if ((row.tier >= 1 && row.tier <= 3 ? int(row.tier) : 4) == tier) awards.push_back(&row);
        for (auto [cell, award] : panel[kTiers[tier]]["Sellback_List"].Fill(awards, {"AwardItem_"}))
            ShowItem(cell["Button_AwardItem"], LookOfAward(award->award, award->item, award->award ? 1 : award->count),
                     {"Pic_Grid", "Text_Num"});
    }
    ShowActivityPic();
}

void CWelfareActivityPage::ShowActivityPic()
{
    const auto& hero = GetHero()->m_Attrib;
    for (int tier = kTiers.first; tier <= kTiers.last; ++tier) {
        const auto& [points, taken] = kDayAwards[tier - 1];
        const bool isReached = hero.nActvity >= points, isTaken = (hero.nSocialMask >> taken & 1) != 0;
        const CtrlRef panel = Ctrl("Static_Actvity_Right", kTiers[tier]);
        panel["pic_ActivityNum"].Caption("活跃度 " + tostring(points));
        panel["pic_ActivityNum"].Visible(!isReached);
        panel["Button_GetActvityAward"].Visible(isReached && !isTaken);
        panel["pic_title_ok"].Visible(isReached && isTaken);
    }
}

// First what is still to be done, and of that first what needs no way to somebody.
void CWelfareActivityPage::ShowExpectActvity()
{
    m_Expected.clear();
    for (const bool done : {false, true}) {
        if (done) m_Expected.push_back({});
        for (const bool hasNpc : {false, true})
            for (const auto& row : Rows<_DBC_DAYTARGE>())
                if (row.listed != 0 && (row.npc != kNobody) == hasNpc &&
                    GetAchieveSystem()->IsAchieveFinished(row.achievement) == done)
                    m_Expected.push_back({&row, row.id, done});
    }
    const CtrlRef list = Ctrl("Static_Actvity_Left", "Achieve_List");
    for (auto [row, activity] : list.Fill(m_Expected, {"WillFinishListItem_"})) {
        const auto* data = activity.row;
        const CtrlRef texts = row["Button_Des"];
        texts.Caption(data ? "" : "您已经达成的活跃项");
        texts["AchieveName"].Caption(data ? std::string(data->name) : "");
        texts["AchieveNpcName"].Caption(data && data->npc != kNobody ? std::string(data->npc) : "");
        texts["AchieveTimes"].Caption(data ? TimesOf(data->achievement, activity.done) : "");
        row["Button_Kill"].Visible(false); // he only goes there
        row["Button_Fly"].Visible(data && !activity.done && (data->npc != kNobody || data->window > 0));
    }
}

void CWelfareActivityPage::OnClickAchieveList(const Tap& tap)
{
    const auto* activity = At(m_Expected, tap.index);
    if (!activity || !activity->row || tap.part != "Button_Fly") return;
    const _DBC_DAYTARGE& row = *activity->row;
    if (row.window > 0)
        GoTo(WND(int(row.window)));
    else if (const auto* npc = First<_DBC_MAP_NPC>(&_DBC_MAP_NPC::name, row.npc))
        CQuestObj::Quest_MoveTo(
            {.scene = npc->id / kMapRows, .tile = {npc->x, npc->y}, .name = std::string(npc->name)});
    m_Window.HideForm();
}

void CWelfareActivityPage::OnClickGetActvityAward(int tier) { ModActive()->Request_GetActvityAward(tier); }
