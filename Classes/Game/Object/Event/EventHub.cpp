#include "EventHub.h"

#include "Stage/Log.h"

int StepCount(int told)
{
    constexpr int most = 100;
    if (told > most) stage::Log::line("an event of %d steps: only %d count", told, most);
    return std::clamp(told, 0, most);
}
