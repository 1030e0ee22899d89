#include "WelfareOnlinePage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Notice/ServerNews.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Reward/OfflineExp.h"

namespace {

enum WHEN { Running, Soon, Else };

WHEN When(const _DBC_ACTIVE& activity, const CServerTime& now)
{
    constexpr int minutesBefore = 4;
    const auto minutes = [](int time) { return time / 100 * 60 + time % 100; };
    const int time = now.hour * 60 + now.minute, start = minutes(activity.start);
    if (activity.npc == "-1" || !IsOpenTimeActivity(activity, now)) return Else;
    if (time >= start) return time < minutes(activity.end) ? Running : Else;
    return start - time <= minutesBefore ? Soon : Else;
}

CQuestObj::SWay WayTo(const _DBC_ACTIVE& activity)
{
    return {.scene = activity.scene,
            .tile = {activity.x, activity.y},
            .name = activity.npc == "NULL" ? "" : std::string(activity.npc)};
}

} // namespace

void CWelfareOnlinePage::registerAllCallFunc()
{
    Bind({
        {CMD_GetBaseExp, &CWelfareOnlinePage::ShowOutLineInfo},
        {CMD_GetLogOutExp, &CWelfareOnlinePage::ShowOutLineInfo},
        {CMD_GetExpResult, &CWelfareOnlinePage::ShowOutLineInfo},
        {CMD_GetUpdateTips, &CWelfareOnlinePage::ShowUpdateTips},
        {CMD_SysServerTime, &CWelfareOnlinePage::ShowRecommend},
        {"Static_OutlineExp&Button_GetExp", UI_CLICK, WND_OnlineState, 1},
        {{"Static_Recommend&Button_Recommend_", 1, 3, "Button_Go"}, UI_CLICK, &CWelfareOnlinePage::OnClickRecommendNPC},
        {{"Static_Recommend&Button_Recommend_", 1, 3, "Button_Feet"},
         UI_CLICK,
         &CWelfareOnlinePage::OnClickRecommendFeet},
    });
}

void CWelfareOnlinePage::Draw()
{
    ShowOutLineInfo();
    ShowUpdateTips();
    ShowRecommend();
}

void CWelfareOnlinePage::ShowOutLineInfo()
{
    constexpr int best = 5; // times the plain experience
    const auto& away = RoleData<OfflineExp>();
    const CtrlRef panel = Ctrl("Static_OutlineExp");
    panel["Text_OutLine_Hour"].Caption(away.Hours());
    panel["Text_Five_Exp"].Caption(away.Multiplied(best, away.Hours()));
    panel["Button_GetExp"].Enabled(away.Hours() != 0);
}

void CWelfareOnlinePage::ShowUpdateTips()
{
    Ctrl("Static_Update_Notic", "Update_Desc").Text(RoleData<ServerNews>().updates);
}

// A quest that he can hand in, an activity that runs, and one that begins in a moment.
std::vector<CWelfareOnlinePage::Recommended> CWelfareOnlinePage::WorthDoing()
{
    std::vector<Recommended> all;
    if (const CQuestObj* quest = CQuestObj::GetQuest(CQuestObj::CanFinishQuestID()))
        all.push_back({quest->m_nID, true, quest->m_Name, quest->m_Finisher.name, "完成"});
    const CServerTime now = ServerNow();
    for (const auto& [when, status] : {std::pair(Running, "进行中"), std::pair(Soon, "准备中")})
        for (const auto& activity : Rows<_DBC_ACTIVE>())
            if (When(activity, now) == when) {
                all.push_back({activity.id, false, std::string(activity.name), WayTo(activity).name, status});
                break;
            }
    return all;
}

void CWelfareOnlinePage::ShowRecommend()
{
    m_Recommended = WorthDoing();
    const CtrlRef panel = Ctrl("Static_Recommend");
    panel["Nothing"].Visible(m_Recommended.empty());
    for (auto [row, one] : panel.Fill(m_Recommended, {"Button_Recommend_", 1, 3})) {
        row["Text_Name"].Caption(one.name);
        row["Text_Status"].Caption(one.status);
        row["Text_Npc"].Text(one.npc);
    }
}

void CWelfareOnlinePage::OnClickRecommendNPC(int n)
{
    const auto* one = At(m_Recommended, n - 1);
    if (!one) return;
    if (one->isQuest)
        CQuestObj::OnGoTo(one->id);
    else if (const auto* activity = Row<_DBC_ACTIVE>(one->id))
        CQuestObj::Quest_MoveTo(WayTo(*activity));
    m_Window.HideForm();
}

void CWelfareOnlinePage::OnClickRecommendFeet(int n)
{
    const auto* one = At(m_Recommended, n - 1);
    if (!one) return;
    if (one->isQuest)
        CQuestObj::OnFreeFlyTo(one->id);
    else if (const auto* activity = Row<_DBC_ACTIVE>(one->id)) {
        CQuestObj::SWay way = WayTo(*activity);
        way.quest = 0;
        CQuestObj::Quest_FlyTo(way);
    }
    m_Window.HideForm();
}
