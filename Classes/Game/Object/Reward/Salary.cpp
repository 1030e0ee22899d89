#include "Salary.h"

#include "Engine/Base/TimeSystem.h"

int Salary::ReachedAwards() const
{
    int reached = 0;
    for (size_t n = 0; n < std::size(kTimes); ++n) reached |= int(signedTimes >= kTimes[n]) << n;
    return reached;
}

std::array<CCalendar, 42> CalendarOf(int year, int month)
{
    using namespace std::chrono;
    std::array<CCalendar, 42> calendar;
    const year_month_day first = std::chrono::year(year) / month / 1;
    if (!first.ok()) return calendar;
    const int days = tTimeSystem::GetMonthDayCount(year, month);
    const int before = tTimeSystem::GetMonthDayCount(year, month - 1);
    int day = 1 - int(weekday(first).c_encoding());
    for (CCalendar& cell : calendar) {
        cell = {day < 1 ? day + before : day > days ? day - days : day, day >= 1 && day <= days};
        ++day;
    }
    return calendar;
}
