// The frame clock, the server's date and the small things of the calendar.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Stage/Host.h"

inline int64_t GetMSTime() { return stage::Host::nowMs(); }
inline uint32_t _timeGetTime() { return uint32_t(GetMSTime()); }

// A date of the server, in the order in which it sends it.
struct SYSTEMTIME_EX {
    int year = 0, month = 0;
    int weekday = 0; // 0 is Sunday
    int day = 0, hour = 0, minute = 0, second = 0;
    bool operator==(const SYSTEMTIME_EX&) const = default;
};

struct CServerTime : SYSTEMTIME_EX {
    int CurOpenServerDay = 0; // days since the server opened
    int hidesDefender = 0;    // above 0: beside the castle's awards nobody is named
};

// What the server last said, with what our clock has run since. All zero before it has spoken.
CServerTime ServerNow();

class tTimeSystem : public tSystem<tTimeSystem> {
    KERNEL_CLASS(tTimeSystem)

    void Initial(void*) override;
    void Tick() override;

    uint32_t Now() const { return m_now; } // milliseconds at the last tick; it wraps
    uint32_t TickCount() const { return m_ticks; }
    float FrameTime() const { return m_frameTime; }      // of the last frame, in milliseconds
    float AverageFrameTime() const { return m_average; } // seconds
    float AccumulatedTime() const { return m_accumulated; }
    float FramesPerSecond() const { return m_framesPerSecond; }

    static uint32_t CalSubTime(uint32_t from, uint32_t to) { return to >= from ? to - from : 0xFFFFFFFF - from + to; }
    static int64_t millisecondNow() { return GetMSTime(); }
    static bool Isleap(int year) { return (year % 4 == 0 && year % 100 != 0) || year % 400 == 0; }
    static int GetMonthDayCount(int year, int month);
    static int GetMonthDayCount(); // of the server's month
    static std::string GetStrWeek(int day);
    static std::string GetRemainTime(int seconds);
    static void SetServerTime(const CServerTime& time);

private:
    struct Mean {
        float sum = 0;
        int count = 0;
        bool Add(float value, float enough)
        {
            ++count;
            return (sum += value) > enough;
        }
    };

    uint32_t m_now = 0, m_before = 0, m_ticks = 0;
    float m_frameTime = 0, m_average = 0, m_accumulated = 0, m_framesPerSecond = 0;
    Mean m_averaged, m_counted;
};

inline tTimeSystem* TimeSystem() { return tTimeSystem::GetMe(); }
