// The own player's companions.
#pragma once

class CHeroSystem {
public:
    int GetFirstHeroID() const; // 0: he has none
};

CHeroSystem* GetHeroSystem();
