// Rides and pets.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModPet : public CBaseModule {
public:
    void Init() override;
    int Request_RideOn();
    int Request_RideOff();
};
CModPet* ModPet();
