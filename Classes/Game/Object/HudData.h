// What the world asks of the main screen. Its windows fill it.
#pragma once
#include "Game/Object/RoleData.h"

struct HudData {
    int attackState = 0;   // 1: he fights by himself
    int freeFight = 0;     // and not only for a quest
    int armedSkill = -1;   // chosen in the skill bar, for the next target
    bool ultimate = false; // the skill bar asks for the job's strongest skill
    bool stickHeld = false, stickNearCentre = false;
    bool gathering = false;
    std::vector<int> buffs; // the own player's, by their ids
};
