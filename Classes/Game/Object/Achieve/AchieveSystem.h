// Achievements, their awards and titles.
#pragma once

class CAchieveSystem {
public:
    void InitAllDataAndAward(); // once the tables are there
    void Release();
};
CAchieveSystem* GetAchieveSystem();
