// Companion heroes.
#pragma once

class CModGirl {
public:
    int Request_ApplySetHeroState(int hero, int state); // summons or dismisses him
};
CModGirl* ModGirl();
