// Golden eggs that the player breaks for what is in them.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Game/Object/RoleData.h"

struct OpenEggInfo {
    int64_t time = 0; // seconds since 1970
    std::string player;
    std::string prize; // rich text
};
struct GoldEggs {
    static constexpr bool kGoesWithLine = true;
    static constexpr size_t kMostLines = 200; // of each log

    std::vector<OpenEggInfo> own, everybodys;
    Waiting asked;          // for both
    bool areOpened = false; // the last ones that he has asked for
};
