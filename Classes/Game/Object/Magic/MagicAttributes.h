// What magic weapons and their beads give: it grows with stars or quality, and with the level.
#pragma once

struct MagicAttribute {
    int id = 0;
    float value = 0;
};
std::vector<MagicAttribute> BeadAttributes(int tid, int quality, int level);

enum MAGIC_GROUP { GROUP_PhyAttack, GROUP_MagicAttack, GROUP_DoxiAttack, GROUP_PhyDefense, GROUP_MagicDefense };
std::array<MagicAttribute, 2> GetMagicWeaponSkill(int tid, int level); // id 0: none
int GetMagicWeaponAttribute(MAGIC_GROUP group, int stars, int level, int tid);
