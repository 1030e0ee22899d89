// Gems: their store and their sockets.
#pragma once

class CModDiamond {
public:
    // The owner is the player or his hero.
    int Request_TakeOnDiamond(int owner, int slot, int hole, int64_t gem, int character);
    int Request_TakeOffDiamond(int owner, int slot, int hole, int character);
    int Request_UpgradeDiamond(int owner, int slot, int hole, int character);
    int Request_GetDiamondData(int owner);
    int Request_GetOtherDiamondData(const std::string& name, int value); // -1 without a name
};
CModDiamond* ModDiamond();
