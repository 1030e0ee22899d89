#include "SystemSetting.h"

SystemSetting& Settings()
{
    static auto& one = *new SystemSetting;
    return one;
}

SystemSetting DefaultSettings(int job)
{
    constexpr int kMage = 2;
    SystemSetting settings;
    if (job == kMage) settings.AutomaticDefence = 0;
    return settings;
}
