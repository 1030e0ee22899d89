// Soul stones in what is worn. Their old names are diamonds and gems.
#pragma once

class CModDiamond {
public:
    // See StonePlace for the owner and the character, CDiamondSystem for slots and holes.
    int Request_TakeOnDiamond(int owner, int slot, int hole, int64_t gem, int character);
    int Request_TakeOffDiamond(int owner, int slot, int hole, int character);
    int Request_UpgradeDiamond(int owner, int slot, int hole, int character);
    int Request_GetDiamondData(int owner);
    int Request_GetOtherDiamondData(const std::string& name, int value); // -1 without a name
};
CModDiamond* ModDiamond();
