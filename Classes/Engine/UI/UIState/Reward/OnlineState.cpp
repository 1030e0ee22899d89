#include "OnlineState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Notice/ServerNews.h"
#include "Game/Object/Reward/OfflineExp.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kPages = 3, kFree = 1;

// How he may take it. All but the first take a pill for each hour, or cost the price of those that are missing.
struct ExpRate {
    const char* button;
    int times;
    int pill;
    Client_GlobalParamID price;
    const char *has, *unit; // how many pills of it lie in the bag
};
constexpr ExpRate kRates[] = {
    {"Button_exp_gratis", 1, 0, {}, "", ""},
    {"Button_exp_two", 2, 478, Client_GlobalParamID{62}, "2倍累积经验丹，您的背包中有", "个2倍累积经验丹"},
    {"Button_exp_three", 3, 479, Client_GlobalParamID{63}, "3倍累积经验丹，您背包中有", "个3倍累积经验丹"},
    {"Button_exp_five", 5, 480, Client_GlobalParamID{64}, "5倍累积经验丹，您的背包中有", "个5倍累积经验丹"},
};
constexpr const ExpRate& kBest = kRates[3];

const OfflineExp& Away() { return RoleData<OfflineExp>(); }

} // namespace

void COnlineState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COnlineState::OnShow},
        {CMD_GetBaseExp, &COnlineState::ShowOffLineInfo},
        {CMD_GetLogOutExp, &COnlineState::ShowOffLineInfo},
        {CMD_GetExpResult, &COnlineState::OnExpTaken},
        {CMD_GetUpdateTips, &COnlineState::ShowTips},
        {CMD_GetActivityTips, &COnlineState::ShowTips},
        {"Button_Offline", UI_CLICK, &COnlineState::OnClickSwitch, 1},
        {"Button_Activity", UI_CLICK, &COnlineState::OnClickSwitch, 2},
        {"Button_Update", UI_CLICK, &COnlineState::OnClickSwitch, 3},
        {"Static_OutlineExp&Button_exp_gratis", UI_CLICK, &COnlineState::OnClickExpRate, 1},
        {"Static_OutlineExp&Button_exp_two", UI_CLICK, &COnlineState::OnClickExpRate, 2},
        {"Static_OutlineExp&Button_exp_three", UI_CLICK, &COnlineState::OnClickExpRate, 3},
        {"Static_OutlineExp&Button_exp_five", UI_CLICK, &COnlineState::OnClickExpRate, 4},
        {"Static_OutlineExp&Button_GetExp", UI_CLICK, &COnlineState::OnClickGetExp},
    });
}

// Whoever opens it may say which page he means, else the server has.
void COnlineState::OnShow(int page)
{
    const auto isOne = [](int n) { return n >= 1 && n <= kPages; };
    const int first = RoleData<ServerNews>().firstPage;
    OnClickSwitch(isOne(page) ? page : isOne(first) ? first : 1);
    m_nChoice = kFree;
    ShowOffLineInfo();
    ShowTips();
    ModActive()->Request_GetLogOutExp();
    EventManager()->SetGameEvent(REQUEST_GetUpdateTips);
    EventManager()->SetGameEvent(REQUEST_GetActivityTips);
}

void COnlineState::OnClickSwitch(int page)
{
    Choose(page - 1, {{"Button_Offline", "Static_OutlineExp"},
                      {"Button_Activity", "Static_Activity"},
                      {"Button_Update", "Static_Update"}});
}

// An answer may come late: what he has chosen meanwhile holds, or he would be paid at once and too little.
void COnlineState::ShowOffLineInfo()
{
    const CtrlRef panel = Ctrl("Static_OutlineExp");
    panel["Text_OutLine_Hour"].Text("{002你的时间累积 " + Coloured(7, tostring(Away().minutes)) + " 分钟}" +
                                    Coloured(7, " 最多1440分钟（24小时）"));
    panel["Text_Five_Exp"].Text("{002选择" + Coloured(7, "五倍找回") + "最高可领取：" +
                                Coloured(7, tostring(Away().Multiplied(kBest.times, Away().Hours()))) + " 经验}");
    panel["Button_GetExp"].Enabled(Away().minutes > 0 && Away().perMinute > 0);
    OnClickExpRate(m_nChoice);
}

// After a refusal he still means what he has chosen.
void COnlineState::OnExpTaken()
{
    if (Away().refused) return;
    m_nChoice = kFree;
    ShowOffLineInfo();
}

void COnlineState::ShowTips()
{
    const auto& news = RoleData<ServerNews>();
    Ctrl("Static_Activity", "Static_Activity_Notic", "Activity_Desc").Text(news.activities);
    Ctrl("Static_Update", "Static_Update_Notic", "Update_Desc").Text(news.updates);
}

void COnlineState::OnClickExpRate(int choice)
{
    m_nChoice = choice;
    const ExpRate& rate = kRates[choice - 1];
    const CtrlRef panel = Ctrl("Static_OutlineExp");
    for (const ExpRate& each : kRates) panel[each.button].Selected(&each == &rate);
    const int hours = Away().Hours();
    panel["Text_Prop"].Text(choice == kFree
                                ? Coloured(20, "选择多倍找回可获得更多的累积经验")
                                : Coloured(20, "总共需要" + Coloured(7, tostring(hours)) + "个" + rate.has +
                                                   Coloured(7, tostring(CObject_Bag::GetBagItemNumber(rate.pill))) +
                                                   rate.unit));
    const int64_t most = choice == kFree ? Away().Plain() : Away().Multiplied(rate.times, hours);
    panel["Text_Max_Exp"].Text("{002你最多可获得 " + Coloured(7, tostring(most)) + " 经验}");
}

void COnlineState::OnClickGetExp()
{
    constexpr Client_GlobalParamID lowestLevel{5};
    constexpr NOTICE levelTooLow{98}, tooShort{261};
    constexpr BOX missingPills{20162};
    const int least = GetParamByType(lowestLevel);
    if (GetHero() && GetHero()->GetLevel() < least && GetHero()->GetCircle() < 1) return Notice(levelTooLow, least);
    if (m_nChoice == kFree) return EventManager()->SetGameEvent(REQUEST_GetOutLineExp, m_nChoice, 0);

    const ExpRate& rate = kRates[m_nChoice - 1];
    const int hours = Away().Hours(), missing = std::max(hours - CObject_Bag::GetBagItemNumber(rate.pill), 0);
    const int64_t now = Away().Multiplied(rate.times, hours - missing);
    if (now <= 0) return Notice(tooShort);
    Ask(missingPills, {missing, now, GetParamByType(rate.price) * missing, Away().Multiplied(rate.times, hours)},
        {m_nChoice});
}
