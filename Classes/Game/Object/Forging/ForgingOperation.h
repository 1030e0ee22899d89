// What can be made, and how prices and requests name it.
#pragma once

// The codes of operations, as prices, requests and results have them.
enum FORGING : int {
    FORGING_Upgrade = 1,
    FORGING_Strengthen = 2,
    FORGING_Identify = 3,
    FORGING_Wash = 4,
    FORGING_Wings = 5,
    FORGING_Circle = 6, // one more rebirth
    FORGING_Make = 8,   // books, materials, beads and medals
    FORGING_Stone = 9,
    FORGING_ReplaceStone = 10,
    FORGING_MoveSpecial = 11,
    FORGING_ClearSpecial = 12,
    FORGING_ReplacePhantom = 13,
    FORGING_MakeMagicWeapon = 14,
    FORGING_ChangeMagicWeapon = 15,
    FORGING_StrengthenPhantom = 17, // these three grow by sharpness
    FORGING_StrengthenWings = 18,
    FORGING_UpgradeFootprint = 19,
    FORGING_MoveFootprint = 20,
    FORGING_MoveFashion = 21,
    FORGING_FusedStone = 22,
    FORGING_MoveStrength = 23,
};

// Which choice of a request says that ingots stand in for what is missing; -1: none.
int IngotChoice(int code);

// The operations by their numbers in "EquipForgingTable.txt", with which other windows open that of forging.
enum MAKE : int {
    MAKE_Upgrade = 401,
    MAKE_Strengthen,
    MAKE_Identify,
    MAKE_Circle,
    MAKE_Wings = 501,
    MAKE_SkillBook,
    MAKE_Stone,
    MAKE_FusedStone,
    MAKE_Material,
    MAKE_Bead,
    MAKE_Medal,
    MAKE_MoveFashion = 601,
    MAKE_MoveFootprint,
    MAKE_MoveSpecial,
    MAKE_MoveStrength,
    MAKE_ReplacePhantom,
    MAKE_ReplaceStone,
    MAKE_ClearSpecial,
};

struct SMake {
    MAKE id;
    int code;         // a FORGING; where one page shows several, the first
    bool takesIngots; // the tick counts; where not, only "finish at once" takes them
    int warns = 0;    // descriptions: beside it,
    int asks = 0;     // and as a question before it is done, with the name of the piece that goes
};
const SMake& MakeOf(int id); // one that isn't known makes nothing
