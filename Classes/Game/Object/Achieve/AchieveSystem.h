// Achievements, their awards and titles.
#pragma once

class CAchieveSystem {
public:
    void InitAllDataAndAward(); // once the tables are there
    void Release();
    bool IsReached(int achievement) const;
};
CAchieveSystem* GetAchieveSystem();
