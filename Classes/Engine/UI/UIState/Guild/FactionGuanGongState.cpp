#include "FactionGuanGongState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/VipRights.h"

namespace {

constexpr const char* kRow = "Pic_Incense";
constexpr Numbered kRows{kRow, 1, 3};

const char* NameOf(int grade) { return grade == 1 ? "檀香" : grade == 2 ? "荷香" : "天香"; }

std::string AwardText(const GuildAward& award)
{
    const char* name = award.kind == AWARD_Exp || award.kind == AWARD_ExpToo ? "经验 "
                       : award.kind == AWARD_Contribution                    ? "贡献 "
                       : award.kind == AWARD_GuildMoney                      ? "行会资金 "
                                                                             : "";
    return name + ("+" + tostring(award.amount));
}

int Fashion()
{
    constexpr int forMen = 1722, forWomen = 1723; // templates
    return MySelf().sex == 1 ? forWomen : forMen;
}

} // namespace

void CFactionGuanGongState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionGuanGongState::OnShow},
        {CMD_GuildSXData, &CFactionGuanGongState::DrawIncense},
        {CMD_TodayGX, &CFactionGuanGongState::DrawContribution},
        {CMD_VIPAwardsInfo, &CFactionGuanGongState::DrawTimes},
        {{kRow, 1, 3, "Button_BurnIncense"}, UI_CLICK, &CFactionGuanGongState::OnBurnIncense},
        {"Button_Add", UI_CLICK, &CFactionGuanGongState::OnAddTimes},
        {"Button_GetAward", UI_CLICK, &CFactionGuanGongState::OnGetAward},
        {"Button_FashionShow", UI_CLICK, &CFactionGuanGongState::OnFashion},
    });
}

void CFactionGuanGongState::OnShow()
{
    constexpr int about = 16;
    Ctrl("Incese_LeftBg", "Text_Content").Text(GetDescriptionString(about));
    ShowItem(Ctrl("Button_FashionShow"), LookOf(Fashion()), {"Pic_FashionShow"});
    ModFaction()->Request_GuildSXData();
    ModFaction()->Request_TodayGX();
    DrawIncense();
}

void CFactionGuanGongState::DrawIncense()
{
    for (int grade = kRows.first; grade <= kRows.last; ++grade) {
        const auto& grades = RoleData<GuildIncense>().grades;
        const auto incense = std::ranges::find(grades, grade, &IncenseData::grade);
        const CtrlRef row = Ctrl(kRows[grade]);
        row.Visible(incense != grades.end());
        if (incense == grades.end()) continue;
        row["Text_Name"].Caption(NameOf(grade));
        row["Text_Award"].Lines(incense->awards, AwardText);
        row["Text_Spend"].Caption("X" + tostring(incense->cost));
    }
    DrawContribution();
    DrawTimes();
}

void CFactionGuanGongState::DrawContribution()
{
    Ctrl("Text_Contribution")
        .Caption(tostring(GetGuildSystem()->self.todayContribution) + "/" +
                 tostring(RoleData<GuildIncense>().needContribution));
}

void CFactionGuanGongState::DrawTimes()
{
    const bool mayAdd = RoleData<VipRights>().Has(VipRights::Incense);
    Ctrl("Text_Counter").Text(tostring(RoleData<GuildIncense>().todayTimes) + Coloured(mayAdd ? 0 : 5, "(VIP)"));
    Ctrl("Button_Add").Enabled(mayAdd && !m_Paid);
    for (int grade = kRows.first; grade <= kRows.last; ++grade)
        Ctrl(kRows[grade], "Button_BurnIncense").Enabled(!m_Paid);
}

void CFactionGuanGongState::OnBurnIncense(int grade)
{
    ModFaction()->Request_SXOpt(grade);
    ModFaction()->Request_TodayGX();
    m_Paid.Await();
}

void CFactionGuanGongState::OnAddTimes()
{
    constexpr BOX asks{20070};
    Confirm(asks, {GetMsgBoxPrice(asks)});
    if (IsNoShowAgain(asks)) m_Paid.Await();
}

void CFactionGuanGongState::OnGetAward()
{
    constexpr NOTICE tooLittle{72};
    if (GetGuildSystem()->self.todayContribution < RoleData<GuildIncense>().needContribution) return Notice(tooLittle);
    ModFaction()->Request_GuGongClose();
}

void CFactionGuanGongState::OnFashion(const Tap& tap) { ShowItemTip(tap.at, StoryOf(Fashion())); }
