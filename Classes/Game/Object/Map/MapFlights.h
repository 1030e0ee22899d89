#pragma once
#include "Game/Object/RoleData.h"

// Flights to other maps, today
struct MapFlights {
    int count = 0;
};
