// The girls and the clones that the player has.
#pragma once

struct Girls {
    struct Girl {
        int id = -1;
        int agility = 0, bones = 0, body = 0, wits = 0;
    };
    std::vector<int> owned; // their ids
    Girl shown, stored;
};

struct Clones {
    struct Clone {
        int id = -1, level = 1, exp = 0;
        int attack = 0, magicAttack = 0, defence = 0, magicDefence = 0;
        int hp = 0, mp = 0;
        int coolDown = 0, usedExp = 0;
        int64_t NextLevel() const { return int64_t(level) * 2'000; } // experience
    };
    std::vector<int> owned; // their ids
    Clone shown;
};
