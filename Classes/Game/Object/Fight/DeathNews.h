// How the own player died, for the window that revives him.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

struct DeathNews {
    std::string text;    // empty: he lives, or nobody has told
    Countdown countdown; // at its end he is revived
    int value = 0;       // of the server, for the window
};
