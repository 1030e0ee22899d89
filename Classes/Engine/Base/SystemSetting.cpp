#include "SystemSetting.h"

#include "Engine/Base/Job.h"

SystemSetting& Settings()
{
    static auto& one = *new SystemSetting;
    return one;
}

SystemSetting DefaultSettings(int job)
{
    SystemSetting settings;
    if (job == JOB_Mage) settings.AutomaticDefence = 0;
    return settings;
}
