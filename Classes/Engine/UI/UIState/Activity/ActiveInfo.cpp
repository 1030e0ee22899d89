#include "ActiveInfo.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/World/ModTown.h"
#include "Stage/Log.h"

constexpr const char *kActivities = "Static_Active&Active_Info", *kDungeons = "Static_Active_FuBen&Active_Info";

void CActiveInfo::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CActiveInfo::ShowNowArea},
        {CMD_GetFubenTimes, &CActiveInfo::ShowRows},
        {"Button_Day_Fuben", UI_CLICK, &CActiveInfo::OnButtonSelect, CALENDAR_Dungeons},
        {"Button_AllDay_Active", UI_CLICK, &CActiveInfo::OnButtonSelect, CALENDAR_Activities},
        {kActivities, UI_CLICK, &CActiveInfo::OnClickInfo},
        {kDungeons, UI_CLICK, &CActiveInfo::OnClickInfo},
        {"Static_Active_Inclue&Button_FlyToNpc", UI_CLICK, &CActiveInfo::OnClickFly},
    });
}

void CActiveInfo::OnButtonSelect(int list)
{
    m_List = CALENDAR(list);
    Choose(list - CALENDAR_Dungeons,
           {{"Button_Day_Fuben", "Static_Active_FuBen"}, {"Button_AllDay_Active", "Static_Active"}});
    Ctrl("Static_Active_Other").Visible(false);
    if (list == CALENDAR_Dungeons) ModTown()->Request_GetFubenTimes();
    ShowRows();
}

void CActiveInfo::ShowRows()
{
    const bool isDungeons = m_List == CALENDAR_Dungeons;
    m_Listed = EntriesOf(m_List);
    const Numbered rows{isDungeons ? "FubenItem_" : "TimeActiveItem_"};
    for (auto [row, entry] : Ctrl(isDungeons ? kDungeons : kActivities).Fill(m_Listed, rows)) {
        row["Active_Item_Button"].Caption(entry.name);
        row["Active_Item_Button"].Selected(entry.id == m_nChosen);
    }
}

void CActiveInfo::OnClickInfo(const Tap& tap)
{
    const auto* entry = At(m_Listed, tap.index);
    if (!entry) return;
    m_nChosen = entry->id;
    ShowInclueInfo(*entry);
    ShowRows();
}

// No flash sale belongs to an entry any more.
void CActiveInfo::ShowInclueInfo(const CalendarEntry& entry)
{
    const CtrlRef pane = Ctrl("Static_Active_Inclue");
    pane["Active_NPC"].Text(Coloured(20, "活动NPC：") + "  " + (entry.npc.empty() ? "-" : "[020" + entry.npc + "]"));
    pane["ScrollBar"]["Active_Desc"].Text(entry.description);
    pane["ScrollBar"].ToTop();
    pane["Button_FlyToNpc"].Visible(entry.hasPlace);
    pane["Static_Read1"].Visible(false);
    pane["Static_Read2"].Visible(true);
    Ctrl("Button_SecKill").Visible(false);
}

void CActiveInfo::OnClickFly()
{
    if (m_nChosen <= 0) return;
    OpenOwnWindow(m_nChosen);
    m_Window.HideForm();
}

void CActiveInfo::ShowTime()
{
    ModTown()->Request_SysServerTime();
    EventManager()->SetGameEvent(REQUEST_GetWorldLevel);
    ModTown()->Request_GetBossInfo();
}

void CActiveInfo::ShowNowArea()
{
    const CtrlRef place = Ctrl("Child_Active");
    const auto* server = First<_DBC_SERVER>(&_DBC_SERVER::id, CLoginServer::current);
    if (!place || !server) return;
    const bool isOwn = CPlatformHelper::sharedHelper()->getPlatform() == -1;
    stage::Log::line(isOwn ? "Show Location ServerName!" : "Show PingTai ServerName!");
    place["StaticText_Area"].Caption(std::string(server->areaName));
    place["StaticText_Server"].Caption(std::string(server->name));
}
