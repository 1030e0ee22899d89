// Companion heroes.
#pragma once

class CModGirl {
public:
    // ModGirl.cpp
    int Request_ApplySetHeroState(int hero, int state); // summons or dismisses him

    // ModGirlItems.cpp
};
CModGirl* ModGirl();
