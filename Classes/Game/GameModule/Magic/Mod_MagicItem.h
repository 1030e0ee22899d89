// Magic weapons and magic beads.
#pragma once

class CMod_MagicItem {
public:
    enum HUNT { HUNT_One = 1, HUNT_Call, HUNT_All };

    int Request_GetMagicItemData(); // the weapon with its beads
    int Request_GetMagicBagData();
    int Request_UpgradeMagicItem(int way); // 1: feeds it once, 2: with all that there is
    int Request_MagicItemBreak();
    int Request_UseMagicWeaponDrug();

    int Request_TakeOnMagicItem(int way, int64_t bead, int slot); // 1: on, 2: off; slots from 1
    int Request_HandHunting(int level, HUNT hunt, bool ingots);
    int Request_DevourMagicBead(int64_t target, const std::vector<int64_t>& beads = {}); // without any: as many as fit
    int Request_LockMagicBead(int64_t bead);                                             // or unlocks it
    int Request_DeletMagicBead(int64_t bead);
};
CMod_MagicItem* ModMagicItem();
