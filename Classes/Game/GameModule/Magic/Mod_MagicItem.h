// Magic weapons and magic beads.
#pragma once

class CMod_MagicItem {
public:
    enum HUNT { HUNT_One = 1, HUNT_Call, HUNT_All };
    enum WEAR { WEAR_On = 1, WEAR_Off };
    enum FEED { FEED_Once = 1, FEED_ToNextLevel };

    int Request_GetMagicItemData(); // the weapon with its beads
    int Request_GetMagicBagData();
    int Request_UpgradeMagicItem(FEED way);
    int Request_MagicItemBreak(); // it breaks through to the next star
    int Request_UseMagicWeaponDrug();

    int Request_TakeOnMagicItem(WEAR way, int64_t item, int slot); // a bead, slots from 1; or the weapon, 0
    int Request_HandHunting(int level, HUNT hunt, bool ingots);
    int Request_DevourMagicBead(int64_t target, const std::vector<int64_t>& beads = {}); // without any: as many as fit
    int Request_LockMagicBead(int64_t bead);                                             // or unlocks it
    int Request_DeletMagicBead(int64_t bead);
};
CMod_MagicItem* ModMagicItem();
