// Rides and pets.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModPet : public CBaseModule {
public:
    void Init() override;
};
CModPet* ModPet();
