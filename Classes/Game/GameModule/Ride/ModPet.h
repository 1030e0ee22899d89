// Rides and pets.
#pragma once

class CModPet {
public:
    int Request_RideOnOrOff(int ride); // off, if he rides
    int Request_RideOn();
    int Request_RideOff();
    int Request_UpdateRidePet(int way); // 1: for honour, 2: for gold, 3: with all that he has for it
    int Request_GetTimeRideList();
    int Request_TakeOnTimeRide(int value, int ride);
    int Request_RenewTimeRide(int ride);

    int Request_ChangePetBattleState();
    int Request_CallBackPet();
    int Request_UpdateLevelPet();
    int Request_CallPartner(int partner);
};
CModPet* ModPet();
