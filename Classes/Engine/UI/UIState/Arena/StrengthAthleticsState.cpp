#include "StrengthAthleticsState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr CFigure kFigure{
    {.body = "Model_Pic_role", .weapon = "Model_Pic_role_Weapon", .wings = "Model_Pic_role_Swing"}};
constexpr LoopWay kSmall{.scale = 0.75f};
constexpr int kRules = 49; // a description; those of the tiers follow
constexpr Numbered kRivals{"Node_Role_", 1, 4}, kTiers{"Power", 1, 6};

// Of the bonus that a refresh draws.
std::string GetCombatPowerName(int tier)
{
    static constexpr const char* names[] = {"出击", "止杀", "威风", "锋芒", "神武", "天军"};
    const auto* name = At(names, tier - 1);
    return name ? *name : names[0];
}

std::string TimeOrNone(int64_t seconds, std::string_view pattern)
{
    return seconds > 0 ? TimeText(seconds, pattern) : "0";
}

} // namespace

void CStrengthAthleticsState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CStrengthAthleticsState::OnShow},
        {CMD_ChallageMemInfoList, &CStrengthAthleticsState::DrawRivals},
        {Record<strSendChallageMemInfoList>, &CStrengthAthleticsState::DrawRivals},
        {CMD_SendRefreshCombatPower, &CStrengthAthleticsState::DrawOwn},
        {Record<strSendRefreshCombatPower>, &CStrengthAthleticsState::DrawOwn},
        {CMD_SendActiveSendRankAward, &CStrengthAthleticsState::DrawOwn},
        {Record<strActiveSendRankAward>, &CStrengthAthleticsState::DrawOwn},
        {UIEvent::UpdateAwardEffect, &CStrengthAthleticsState::DrawOwn}, // he may challenge more or less often
        {UIEvent::UpdateRoleAttrib, &CStrengthAthleticsState::DrawOwn},
        {CMD_CombatPKStartAndResult, &CStrengthAthleticsState::OnFight},
        {Record<strCombatPKResult>, &CStrengthAthleticsState::OnFight},
        {CMD_GetCombatRanking, &CStrengthAthleticsState::OnRanking},
        {Record<strSendCombatTankingList>, &CStrengthAthleticsState::OnRanking},
        {Every(500), &CStrengthAthleticsState::DrawTimes},
        {{"Node_Role_", 1, 4, "Button_PK"}, UI_CLICK, &CStrengthAthleticsState::OnStartPK},
        {"Button_JinBi", UI_CLICK, &CStrengthAthleticsState::OnClickRefreshPowerButton, 1},
        {"Button_YuanBao", UI_CLICK, &CStrengthAthleticsState::OnClickRefreshPowerButton, 2},
        {"Button_WuDi", UI_CLICK, &CStrengthAthleticsState::OnClickRefreshPowerButton, 3},
        {"Button_CD", UI_CLICK, &CStrengthAthleticsState::OnClickClearCDButton},
        {"Button_AddTimes", UI_CLICK, &CStrengthAthleticsState::OnAddChallageTimes},
        {"Button_CombatLog", UI_CLICK, &CStrengthAthleticsState::OnClickButtonCheckRecord},
        {"Button_CombatRank", UI_CLICK, &CStrengthAthleticsState::OnClickButtonCombatRank},
        {"Button_Look", UI_CLICK, &CStrengthAthleticsState::OnTell, 0},
        {kTiers, UI_CLICK, &CStrengthAthleticsState::OnTell},
        {{"Button_AwardBox_", 1, 3}, UI_CLICK, &CStrengthAthleticsState::OnClickAwardBox},
    });
}

void CStrengthAthleticsState::OnShow()
{
    m_bLooksUp = false;
    DrawRivals();
    DrawOwn();
}

void CStrengthAthleticsState::DrawRivals()
{
    kFigure.Show(Ctrl("Node_Role_0"), GetHero() ? LookOf(*GetHero()) : Look(), kSmall);
    for (auto [place, rival] : Ctrl().Fill(RoleData<CCombatData>().rivals, kRivals)) {
        place.Shows(rival.nId);
        place["Static_Name"].Caption(rival.szName);
        place["Static_Lv"].Caption(rival.nLevel);
        place["Static_Rank"].Caption(rival.nStartIndex);
        kFigure.Show(place, LookOf(rival), kSmall);
    }
}

void CStrengthAthleticsState::DrawOwn()
{
    const CCombatData& arena = RoleData<CCombatData>();
    const CtrlRef own = Ctrl("Node_Role_0");
    own["Static_Rank"].Caption(arena.rank);
    own["Static_WinTimes"].Caption(arena.wins);
    own["Static_ChallageTimes"].Caption(std::to_string(arena.timesLeft) + "/" + std::to_string(arena.mostTimes));
    own["Static_Power"].Caption(GetHero() ? GetHero()->m_Attrib.nCombatPower : 0);
    const std::string bonus = "+" + std::to_string(arena.bonus) + "(" + GetCombatPowerName(arena.tier) + ")";
    own["Static_FuJia_Power"].Caption(arena.tier > 0 ? bonus : "");
    // He reads this one before he pays for another.
    for (const char* draws : {"Button_JinBi", "Button_YuanBao", "Button_WuDi"}) Ctrl(draws).Shows(bonus);
    std::string awards;
    for (const auto& award : arena.award) awards += ArenaAwardText(award.nType, award.nCount, " ") + " ";
    own["Static_Award"].Caption(awards);
    for (int tier = kTiers.first; tier <= kTiers.last; ++tier) Ctrl(kTiers[tier], "Power").Visible(tier == arena.tier);
    DrawTimes();
}

void CStrengthAthleticsState::DrawTimes()
{
    const CCombatData& arena = RoleData<CCombatData>();
    const CtrlRef own = Ctrl("Node_Role_0");
    own["Static_CD"].Caption(TimeOrNone(arena.rest.Left(), "[m分][s秒]"));
    for (int place = kRivals.first; place <= kRivals.last; ++place) Ctrl(kRivals[place], "Button_PK").Enabled(!m_Fight);
    for (const char* button : {"Button_JinBi", "Button_YuanBao", "Button_WuDi", "Button_AddTimes"})
        Ctrl(button).Enabled(!arena.paid);
    const bool rests = arena.rest.Left() > 0 || (arena.restsUntold && !arena.hasRested);
    Ctrl("Button_CD").Enabled(!arena.paid && rests);
    if (!rests) Unask(kArenaRest);
    own["Static_AwardTimes"].Caption(TimeOrNone(arena.nextAward.Left(), "[d天][h小时][m分][s秒]"));
}

void CStrengthAthleticsState::OnStartPK(int place)
{
    const auto* rival = At(RoleData<CCombatData>().rivals, place - 1);
    if (!rival) return;
    ModActive()->Request_CombatPKStart(rival->nId);
    m_Fight.Begin();
    m_bLooksUp = false;
    DrawTimes();
}

void CStrengthAthleticsState::OnFight()
{
    m_Fight.End();
    DrawTimes();
}

void CStrengthAthleticsState::OnClickRefreshPowerButton(int kind)
{
    const BOX box{kArenaBonus + kind};
    Confirm(box, {GetMsgBoxPrice(box)}, {kind});
}

void CStrengthAthleticsState::OnClickClearCDButton()
{
    if (RoleData<VipRights>().Has(VipRights::NoArenaRest))
        ModActive()->Request_OnClearCD();
    else
        Confirm(kArenaRest, {GetMsgBoxPrice(kArenaRest)});
}

void CStrengthAthleticsState::OnAddChallageTimes() { Confirm(kArenaTimes, {GetMsgBoxPrice(kArenaTimes)}); }

void CStrengthAthleticsState::OnClickButtonCheckRecord()
{
    ModActive()->Request_ChallageRecord();
    Open(WND_CombatRecordState);
}

void CStrengthAthleticsState::OnClickButtonCombatRank()
{
    constexpr int first = 1, last = 100;
    ModActive()->Request_GetCombatRanking(first, last);
    m_bLooksUp = true;
}

void CStrengthAthleticsState::OnRanking()
{
    if (std::exchange(m_bLooksUp, false)) Open(WND_CombatRankState);
}

void CStrengthAthleticsState::OnTell(const Tap& tap, int tier)
{
    ShowTips(tap.at, GetDescriptionString(kRules + tier));
}

void CStrengthAthleticsState::OnClickAwardBox(const Tap& tap, int place)
{
    constexpr int kWhen = 18; // a line
    const auto* winner = At(RoleData<CCombatData>().previousRank, place - 1);
    const auto* when = Line<_DBC_DESCRIPTION>(kWhen);
    if (!winner || !when) return;
    std::string text = "当前战力竞技第" + Coloured(2, std::to_string(place)) + "名：" +
                       Coloured(7, PlainText(winner->szName)) + "\\n奖励：{006\\n";
    for (const auto& award : winner->AwardList)
        if (const std::string line = ArenaAwardText(award.awardType, award.nAward, " X "); !line.empty())
            text += line + "\\n";
    ShowTips(tap.at, text + "}\\n" + when->text);
}
