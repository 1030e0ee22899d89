// A character's values as the server works them out for the character window.
#pragma once
#include "Game/Object/RoleData.h"

struct RoleSheet {
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    int root = 0, agility = 0, insight = 0, physique = 0, points = 0; // the base values; points are left for them
    int attack = 0, defence = 0, magicAttack = 0, magicDefence = 0;
    int exp = 0, maxExp = 0;
};
