// Awards for tokens, as long as there are any.
#pragma once
#include "Game/Object/RoleData.h"

struct AwordInfo {
    int id = 0; // a row of the quests' awards
    int unread = 0;
    int64_t count = 0;
};
struct SecSkillInfo {
    int id = 0; // a row of "SecKill.txt"
    int time = 0, tokens = 0, unread = 0;
    std::vector<AwordInfo> awards;
};
struct FlashSales {
    static constexpr bool kGoesWithLine = true;

    std::vector<SecSkillInfo> all;
    std::vector<SecSkillInfo> coming; // one by one, each time all of them
    bool refused = false;             // his last claim; else a new list comes
};
