// The operations by their numbers, as prices and requests name them.
#pragma once

enum FORGING : int {
    FORGING_Upgrade = 1,
    FORGING_Strengthen = 2,
    FORGING_Identify = 3,
    FORGING_Wash = 4,
    FORGING_Circle = 6,             // one more rebirth
    FORGING_StrengthenPhantom = 17, // these three grow by sharpness
    FORGING_StrengthenWings = 18,
    FORGING_UpgradeFootprint = 19,
};

// Which choice of a request says that ingots stand in for what is missing; -1: none.
int IngotChoice(int operation);
