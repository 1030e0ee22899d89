#include "EventPage.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"

void CEventPage::BindAll()
{
    CUIPage::BindAll();
    Bind({{"Button_GoToVoucherCenter", UI_CLICK, WND_INFOState}}); // unless the page has bound it already
}

void CEventPage::OnItem(const Tap& tap) { m_Window.OnItem(tap); }

// Every reply that brings steps, or takes one, tells that awards have changed.
void CEventListPage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateAwardEffect, &CEventListPage::DrawAll},
        {"Award_List", UI_CLICK, &CEventListPage::OnList},
    });
}

void CEventListPage::Draw()
{
    DrawAll();
    const auto all = std::views::iota(1, Count() + 1);
    const auto ready = std::ranges::find_if(all, [this](int n) { return StateOf(n) == STEP_Ready; });
    const CtrlRef list = Ctrl("Award_List");
    list.ToTop();
    if (ready != all.end()) list.Set<ATTR_SCROLL_BY>({0, float(*ready - 1)});
}

void CEventListPage::DrawAll()
{
    for (auto [item, n] : Ctrl("Award_List").Fill(std::views::iota(1, Count() + 1))) {
        const CtrlRef row = item[m_Row];
        row["Pic_Pass"].Visible(false);
        ShowStep(row, StateOf(n));
        DrawRow(row, n);
    }
}

void CEventListPage::OnList(const Tap& tap)
{
    if (tap.part == "Button_GetAward")
        Take(tap.index + 1);
    else if (tap.part.starts_with(kEventCells.name))
        OnAward(tap, tap.index + 1);
}

void ShowEventAward(const CtrlRef& cell, int item, int count, bool shines)
{
    ShowItem(cell, LookOf(item, count), {"Pic_Grid", "Text_Num"});
    cell["Ani_GridWell"].Play(shines);
}

static float RoomBeside(const CtrlRef& line, size_t gifts)
{
    constexpr float across = 75;
    return line.Get<ATTR_CX>() - across * float(gifts);
}

void Centre(const CtrlRef& line, size_t gifts)
{
    if (const float room = RoomBeside(line, gifts); room >= 0) line.Set<ATTR_OFFSET_X>(room / 2);
}

CtrlRef LineFor(const CtrlRef& page, size_t gifts)
{
    const CtrlRef few = page["AwardItem_Static"], many = page["AwardItem_Dynamic"];
    const bool scrolls = many && RoomBeside(few, gifts) < 0;
    few.Visible(!scrolls);
    many.Visible(scrolls);
    Centre(few, gifts);
    return scrolls ? many : few;
}

std::string LeftText(int64_t seconds)
{
    constexpr int hour = 3'600;
    return TimeText(seconds, seconds > hour ? "hh小时mm分钟" : "mm分钟ss秒");
}
