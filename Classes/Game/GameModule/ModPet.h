// Rides and pets.
#pragma once

class CModPet {
public:
    int Request_RideOn();
    int Request_RideOff();
};
CModPet* ModPet();
