// Windows in which something runs by the clock: it goes on only while the test lets it.
#pragma once
#include "Tests/UI/ItemWindows.h"

namespace test {

class ClockWindowTest : public ItemWindowTest {
protected:
    ClockWindowTest()
    {
        now = GetMSTime() * 1'000;
        Host::clock([] { return now; });
    }
    ~ClockWindowTest() override { Host::clock(nullptr); }
    void run(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.05) {
            now += 50'000;
            pass(0.05);
        }
    }
    std::string told() // a notice, and it goes
    {
        const std::string text = notice();
        run(5);
        return text;
    }
    static std::string said(const CtrlRef& ctrl) { return TextIn(*ctrl.Control()); }

private:
    static inline int64_t now; // microseconds
};

} // namespace test
