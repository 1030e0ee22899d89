// The activity that the player takes part in: how far it is, and how long it lasts.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

struct ActivityBoard {
    std::string name, tips;
    std::vector<std::string> titles; // each with its number, if there is one
    std::vector<int> progress;
    Countdown left;
    Countdown starts; // large, over the scene
};
