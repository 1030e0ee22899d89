#include "ActiveState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Notice/ServerNews.h"

constexpr Numbered kAwards{"Item_Button", 0, 2}; // in each row

void CActiveState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CActiveState::OnShow},
        {CMD_GetFubenTimes, &CActiveState::ShowList},
        {CMD_SysServerTime, &CActiveState::ShowList},
        {Every(1000), &CActiveState::ShowList},
        {CMD_GetWorldCultureInfo, &CActiveState::ShowWorld},
        {"ListActiveItem", UI_CLICK, &CActiveState::OnClickListActive},
        {"ShowListActiveItem", UI_CLICK, &CActiveState::OnClickListChildActive},
        {"AwordItem_List1", UI_CELL, &CActiveState::OnFillActiveAwardCellData},
        {"AwordItem_List1", UI_CLICK, &CActiveState::OnClickLastAardItem},
        {"Button_GO", UI_CLICK, &CActiveState::OnClickGoTo},
    });
}

void CActiveState::OnShow(int list)
{
    ModTown()->Request_SysServerTime();
    EventManager()->SetGameEvent(REQUEST_GetWorldLevel);
    ShowTab(list == CALENDAR_Activities ? CALENDAR_Activities : CALENDAR_Dungeons);
}

void CActiveState::OnClickListActive(const Tap& tap)
{
    if (tap.index >= 0) ShowTab(CALENDAR(tap.index + 1));
}

void CActiveState::ShowTab(CALENDAR list)
{
    constexpr int titles[] = {15001, 15002}, heads = 16001; // pictures
    m_nCurTab = list;
    for (auto [tab, title] : Ctrl("ListActiveItem").Fill(titles, {"ActiveButton", 1})) {
        tab["front_title"].Pic(title);
        tab["ActiveButton"].Selected(tab.index + 1 == list);
    }
    Ctrl("Pic_read_Text").Pic(heads);
    if (list == CALENDAR_Dungeons) ModTown()->Request_GetFubenTimes();
    m_nSelectedID = -1;
    ShowList();
    Ctrl("ShowListActiveItem").ToTop();
    ShowWorld();
}

// The selected one stays so as long as it is listed.
void CActiveState::ShowList()
{
    m_Listed = EntriesOf(m_nCurTab);
    const bool isListed = std::ranges::count(m_Listed, m_nSelectedID, &CalendarEntry::id) > 0;
    const int selected = isListed ? m_nSelectedID : m_Listed.empty() ? 0 : m_Listed.front().id;
    const bool isOther = std::exchange(m_nSelectedID, selected) != selected;
    for (auto [row, entry] : Ctrl("ShowListActiveItem").Fill(m_Listed, {"TimeActiveItem_"})) {
        const CtrlRef body = row["ActiveShowButton"];
        body.Selected(entry.id == m_nSelectedID);
        body["Static_Name"].Text(entry.name);
        body["Static_Award"].Text(entry.award);
        body["Static_Level"].Text(entry.level);
        body["Static_Time"].Text(entry.time);
        body["Static_State"].Text(entry.state);
    }
    if (isOther) ShowSelected();
}

void CActiveState::ShowSelected()
{
    Unmark();
    const auto found = std::ranges::find(m_Listed, m_nSelectedID, &CalendarEntry::id);
    const CalendarEntry entry = found != m_Listed.end() ? *found : CalendarEntry();
    Ctrl("Static_Name").Caption(entry.name);
    Ctrl("Static_Red", "Infor").Text(entry.description);
    Ctrl("Static_Red").ToTop();
    Ctrl("Button_GO").Visible(entry.canGo);
    m_Awards = AwardsOf(m_nCurTab, entry.id);
    Ctrl("AwordItem_List1").Cells((m_Awards.size() + kAwards.Count() - 1) / kAwards.Count());
}

// Of the server: since when it stands, and how far its players are.
void CActiveState::ShowWorld()
{
    const ServerNews& news = RoleData<ServerNews>();
    const CDateTime& day = news.opened;
    for (const char* part : {"StaticText_Server", "OpenServiceTime", "WorldLevel", "Txt_OpenServer", "Txt_WorldLevel"})
        Ctrl(part).Visible(m_nCurTab == CALENDAR_Dungeons && day.year > 0);
    Ctrl("Txt_OpenServer").Caption(tostring(day.year) + "年" + tostring(day.month) + "月" + tostring(day.day) + "日");
    Ctrl("Txt_WorldLevel").Caption(tostring(news.worldLevel) + "级");
}

void CActiveState::OnClickListChildActive(const Tap& tap)
{
    const auto* entry = At(m_Listed, tap.index);
    if (!entry) return;
    m_nSelectedID = entry->id;
    ShowList();
    ShowSelected();
}

void CActiveState::OnFillActiveAwardCellData(const Cell& cell)
{
    for (int n = kAwards.first; n <= kAwards.last; ++n) {
        const auto* award = At(m_Awards, cell.index * kAwards.Count() + n);
        cell[kAwards[n]].Visible(award);
        ShowItem(cell[kAwards[n]], award ? award->look : ItemLook());
    }
}

void CActiveState::OnClickLastAardItem(const Tap& tap)
{
    int n = kAwards.first;
    while (n <= kAwards.last && !kAwards.Is(tap.part, n)) ++n;
    const auto* award = n <= kAwards.last ? At(m_Awards, tap.index * kAwards.Count() + n) : nullptr;
    if (!award) return;
    OnItem(tap);
    if (!award->tip.empty()) ShowTips(tap.at, award->tip);
}

// What has a window of its own is in that, and he sets out all the same.
void CActiveState::OnClickGoTo()
{
    if (m_nSelectedID <= 0 || !OpenOwnWindow(m_nSelectedID)) return;
    GoToEntry(m_nCurTab, m_nSelectedID);
    HideForm();
}
