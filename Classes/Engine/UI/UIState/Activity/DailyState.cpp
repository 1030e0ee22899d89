#include "DailyState.h"

#include "ClientNet/Source/Commands.h"
#include "DailyEntries.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Activity/Activities.h"

namespace {

constexpr int kMerit = 11014; // a picture
constexpr struct {
    DAILY_LIST list;
    const char *name, *row, *button;
} kLists[] = {
    {DAILY_Events, "Static_OpenServe", "OpenServe_", "OpenServeButton"},
    {DAILY_FeedBack, "Static_FeedBack", "FeedBack_", "FeedBackButton"},
    {DAILY_Help, "Static_GameHelp", "GameHelp_", "GameHelpButton"},
};

HOURS When(const _DBC_OPEN_ACTIVITY& entry)
{
    return IsOpenTimeActivity(entry.activity) ? HoursNow(entry.start, entry.end, LISTED_Daily) : HOURS_None;
}

std::string TextOf(const _DBC_OPEN_ACTIVITY& entry, HOURS when)
{
    const CServerTime now = ServerNow();
    const int left = entry.end / 100 * 60 + entry.end % 100 - now.hour * 60 - now.minute;
    switch (when) {
    case HOURS_Run:
        return Coloured(2, "剩余" + tostring(left) + "分钟");
    case HOURS_Come:
        return Coloured(1, tostring(entry.start / 100, 2) + ":" + tostring(entry.start % 100, 2));
    case HOURS_Over:
        return Coloured(5, "已结束");
    default:
        return Coloured(11, "未开启");
    }
}

} // namespace

void CDailyState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CDailyState::OnShow},
        {CMD_SysServerTime, &CDailyState::ShowTimeActive},
        {Every(1000), &CDailyState::ShowTimeActive},
        {Every(60'000), &CDailyState::AskTime},
        {UIEvent::UpdateSubMenu, &CDailyState::UpDateEffect},
        {"Static_Important", UI_CLICK, &CDailyState::OnClickImportant},
        {"Static_OpenServe", UI_CLICK, &CDailyState::OnClickEntry, 0},
        {"Static_FeedBack", UI_CLICK, &CDailyState::OnClickEntry, 1},
        {"Static_GameHelp", UI_CLICK, &CDailyState::OnClickEntry, 2},
        {"Static_ActiveBox&Button_Close", UI_CLICK, &CDailyState::OnCloseBoxes},
        {"Static_ActiveBox&Button_GO", UI_CLICK, &CDailyState::OnClickGoTo},
        {"Static_ActiveBox&AwordItem_List", UI_CLICK, &CDailyState::OnItem},
        {Outside("Static_ActiveBox&Chose_Box"), UI_DOWN, &CDailyState::HideChoseBox},
        {"Static_GuajiBox&Button_Close", UI_CLICK, &CDailyState::OnCloseBoxes},
        {"Static_GuajiBox&Button_Left", UI_CLICK, &CDailyState::OnTurn, -1},
        {"Static_GuajiBox&Button_Right", UI_CLICK, &CDailyState::OnTurn, 1},
        {Swipe("Static_GuajiBox&dirslider"), &CDailyState::OnSwipe},
        {"Static_GuajiBox&Button_GOLevel", UI_CLICK, &CDailyState::OnClickGoLevel},
    });
}

void CDailyState::OnShow(int page, int entry)
{
    AskTime();
    OnCloseBoxes();
    ShowTimeActive();
    UpDateEffect();
    if (entry > 0) page == PAGE_HangUp ? ShowGuajiDes(entry) : ShowActivieDes(entry);
}

void CDailyState::AskTime() { ModTown()->Request_SysServerTime(); }

// What is alike stays in the order of the table.
void CDailyState::ShowTimeActive()
{
    m_Timed = EntriesOf(DAILY_Timed);
    std::ranges::sort(m_Timed, {}, [](const auto* entry) { return std::pair(When(*entry), entry); });
    for (auto [row, entry] : Ctrl("Static_Important").Fill(m_Timed, {"Important_", 1})) {
        const CtrlRef body = row["ImportantButton"];
        const HOURS when = When(*entry);
        body["Button_Important"]["Pic_Icon"].Pic(std::string(entry->picture));
        body["Activity_Name"].Text(Coloured(7, entry->name));
        body["Activity_Time"].Text(TextOf(*entry, when));
        body["Pic_Merit"].Pic(entry->merit == 1 ? kMerit : 0);
        body["Ani_Grid"].Play(when == HOURS_Run);
    }
}

void CDailyState::UpDateEffect()
{
    for (size_t n = 0; n < std::size(kLists); ++n) {
        const auto& [list, name, rows, button] = kLists[n];
        m_Entries[n] = EntriesOf(list);
        for (auto [row, entry] : Ctrl(name).Fill(m_Entries[n], {rows, 1})) {
            const CtrlRef body = row[button];
            body.Pic(std::string(entry->picture));
            body.Set<ATTR_PIC_LIGHT>(entry->pressed);
            body["Ani_New"].Play(IsPlaySubMenuAnimation(entry->id));
            body["Pic_Merit"].Pic(entry->merit == 1 ? kMerit : 0);
        }
    }
}

void CDailyState::OnClickImportant(const Tap& tap)
{
    if (const auto* entry = At(m_Timed, tap.index)) ShowActivieDes((*entry)->activity);
}

void CDailyState::OnClickEntry(const Tap& tap, int list)
{
    if (const auto* entry = At(m_Entries[list], tap.index)) OpenEntry((*entry)->id);
}

void CDailyState::ShowActivieDes(int activity)
{
    const auto* row = Row<_DBC_ACTIVE>(activity);
    OnCloseBoxes();
    if (!row) return;
    m_nActivity = activity;
    const CtrlRef box = Ctrl("Static_ActiveBox");
    box.Visible(true);
    box["Static_Name"].Caption(std::string(row->name));
    box["Static_Red"]["Infor"].Text(row->description);
    box["Static_Red"].ToTop();
    box["Button_GO"].Enabled(row->canGo > 0);
    m_Finish.Offer(row->fastFinish, row->name);
    std::vector<ItemLook> awards;
    for (const auto& award : Rows<_DBC_ACTIVE_AWARD>())
        if (award.activity == activity) awards.push_back(LookOfAward(award.award, award.item, 1));
    for (auto [cell, award] : box["AwordItem_List"].Fill(awards, {"AwardItem_"})) ShowItem(cell["Item_Button"], award);
}

void CDailyState::OnCloseBoxes()
{
    Unmark();
    HideChoseBox();
    for (const char* box : {"Static_ActiveBox", "Static_GuajiBox"}) Ctrl(box).Visible(false);
}

void CDailyState::OnClickGoTo()
{
    const auto* row = Row<_DBC_ACTIVE>(m_nActivity);
    if (row && GoToActivity(*row, LISTED_Daily)) HideForm();
}

void CDailyState::ShowGuajiDes(int n)
{
    const int last = int(Rows<_DBC_GUAJI_FUBEN>().size());
    m_nGuaji = std::clamp(n, 1, std::max(last, 1));
    const auto* row = Row<_DBC_GUAJI_FUBEN>(m_nGuaji);
    if (!row) return;
    const CtrlRef box = Ctrl("Static_GuajiBox");
    box.Visible(true);
    box["Static_Name"].Caption(std::string(row->name));
    box["Static_Level"].Caption(std::string(row->level));
    box["Static_Red"]["Infor"].Text(row->description);
    box["Button_Left"].Enabled(m_nGuaji > 1);
    box["Button_Right"].Enabled(m_nGuaji < last);
}

void CDailyState::OnClickGoLevel()
{
    const auto* row = Row<_DBC_GUAJI_FUBEN>(m_nGuaji);
    if (row && row->dungeon > 0) ModTown()->Request_EnterGuaJiFuBen(row->dungeon);
    HideOnceSaid();
}

bool CDailyState::IsShowActiveEffect()
{
    return std::ranges::any_of(kLists, [](const auto& list) {
        return std::ranges::any_of(EntriesOf(list.list), [](auto* entry) { return IsPlaySubMenuAnimation(entry->id); });
    });
}

int CDailyState::GetIndex(DAILY_LIST list, int entry)
{
    constexpr ptrdiff_t most = 12; // to which lessons point
    const auto entries = EntriesOf(list);
    const auto found = std::ranges::find(entries, entry, [](auto* row) { return int(row->id); });
    const ptrdiff_t place = found - entries.begin() + 1;
    return found != entries.end() && place <= most ? int(place) : -1;
}
