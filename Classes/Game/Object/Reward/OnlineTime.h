// How long the player has been in the game, over all his days.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/RoleData.h"

struct OnlineTime {
    int told = 0; // in seconds, when he entered
    int64_t at = 0;

    void Tell(int seconds) { *this = {seconds, GetMSTime()}; }
    int64_t Seconds() const { return told + (at > 0 ? (GetMSTime() - at) / 1000 : 0); }
};
