// The war of the guilds of all servers.
#pragma once
#include "Engine/UI/UIStates.h"

class CInterServiceState {
public:
    void HideShowEquip(); // how one would look in the prize
};
