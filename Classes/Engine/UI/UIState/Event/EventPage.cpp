#include "EventPage.h"

#include "Engine/UI/UITexts.h"

void CEventPage::BindAll()
{
    CUIPage::BindAll();
    Bind({{"Button_GoToVoucherCenter", UI_CLICK, WND_INFOState}}); // unless the page has bound it already
}

void ComeIntoView(const CtrlRef& list, int row)
{
    list.ToTop();
    list.Set<ATTR_SCROLL_BY>({0, float(row)});
}

std::string LeftText(int64_t seconds)
{
    constexpr int hour = 3'600;
    return TimeText(seconds, seconds > hour ? "hh小时mm分钟" : "mm分钟ss秒");
}
