// Awards for the time that the player stays online: eight steps, one after the other.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Stage/Ticker.h"

struct _DBC_ONLINE_AWARD;

class COnlineAward {
public:
    static constexpr int kSteps = 8;

    void Start(int step, int spent = 0); // seconds of it; more than it needs count as none
    void TimeIsUp(int step);
    void Asked(); // the server's answer will tell

    int Step() const { return m_nStep; } // after the last one: more than there are; before the server has told it: -1
    bool IsRunning() const { return m_nStep >= 1 && m_nStep <= kSteps; }
    bool IsReady() const { return IsRunning() && m_Time.Left() == 0; }
    int64_t Left() const { return m_Time.Left(); }

private:
    void Wait(double seconds);
    int m_nStep = -1;
    Countdown m_Time;
    stage::Slot m_Ready; // tells the main screen, whichever windows are open
};
