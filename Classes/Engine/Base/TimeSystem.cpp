#include "TimeSystem.h"

#include "Text.h"

KERNEL_RECORD(tTimeSystem, tNode)

namespace {

struct {
    CServerTime said;
    int64_t at = 0; // our clock when it was said
} server;

} // namespace

void tTimeSystem::Initial(void*)
{
    m_averaged = m_counted = {};
    m_ticks = 0;
    m_now = _timeGetTime();
}

void tTimeSystem::Tick()
{
    ++m_ticks;
    m_now = _timeGetTime();
    m_frameTime = float(CalSubTime(std::exchange(m_before, m_now), m_now));
    if (m_averaged.Add(m_frameTime, 20)) {
        m_average = m_averaged.sum / float(m_averaged.count) / 1000;
        m_averaged = {};
    }
    if (m_counted.Add(m_frameTime, 1000)) {
        m_framesPerSecond = float(m_counted.count) * 1000 / m_counted.sum;
        m_counted = {};
    }
    m_accumulated += m_average;
}

int tTimeSystem::GetMonthDayCount(int year, int month)
{
    if (month == 2) return Isleap(year) ? 29 : 28;
    return month == 4 || month == 6 || month == 9 || month == 11 ? 30 : 31;
}

int tTimeSystem::GetMonthDayCount()
{
    const CServerTime now = ServerNow();
    return GetMonthDayCount(now.year, now.month);
}

std::string tTimeSystem::GetStrWeek(int day)
{
    static constexpr const char* kNames[] = {"周日", "周一", "周二", "周三", "周四", "周五", "周六"};
    return day >= 0 && day < 7 ? kNames[day] : "";
}

std::string tTimeSystem::GetRemainTime(int seconds)
{
    std::string text;
    const auto add = [&](int count, const char* unit) {
        if (count > 0) text += tostring(count) + unit;
    };
    add(seconds / 86400, "天");
    add(seconds % 86400 / 3600, "小时");
    add(seconds % 3600 / 60, "分钟");
    return text;
}

void tTimeSystem::SetServerTime(const CServerTime& time)
{
    server.said = time;
    server.at = GetMSTime();
}

CServerTime ServerNow()
{
    using namespace std::chrono;
    CServerTime now = server.said;
    const year_month_day said{year(now.year), month(unsigned(now.month)), day(unsigned(now.day))};
    const bool isTime = std::clamp(now.hour, 0, 23) == now.hour && std::clamp(now.minute, 0, 59) == now.minute &&
                        std::clamp(now.second, 0, 59) == now.second;
    if (!said.ok() || !isTime) return now;
    const int64_t seconds = now.hour * 3600 + now.minute * 60 + now.second + (GetMSTime() - server.at) / 1000;
    const int passed = int(seconds / 86400);
    const year_month_day today = sys_days(said) + days(passed);
    now.year = int(today.year());
    now.month = int(unsigned(today.month()));
    now.day = int(unsigned(today.day()));
    now.weekday = (now.weekday + passed) % 7;
    now.hour = int(seconds % 86400 / 3600);
    now.minute = int(seconds % 3600 / 60);
    now.second = int(seconds % 60);
    now.CurOpenServerDay += passed;
    return now;
}
