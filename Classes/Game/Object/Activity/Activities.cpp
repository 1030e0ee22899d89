#include "Activities.h"

#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/TimeSystem.h"

bool IsRunning(const _DBC_ACTIVE& activity, const SYSTEMTIME_EX& now)
{
    constexpr int withLastMinute = 1, withoutIt = 5; // kinds; the others have no hours
    if (now.weekday < 0 || now.weekday > 6 || activity.days[now.weekday] <= 0) return false;
    const int time = now.hour * 100 + now.minute;
    if (time < activity.start) return false;
    return (activity.kind == withLastMinute && time <= activity.end) ||
           (activity.kind == withoutIt && time < activity.end);
}
