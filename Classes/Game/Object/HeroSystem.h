// The own player's companions.
#pragma once

class CHeroSystem {
public:
    void Release();
    int GetFirstHeroID() const; // 0: he has none
};

CHeroSystem* GetHeroSystem();
