// The own player's companions.
#pragma once

struct Hero_Obj {
    enum STATE { Resting, Summoned, Fallen };
    int id = -1, state = Resting;
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
};

class CHeroSystem {
public:
    void Release();
    int GetFirstHeroID() const; // 0: he has none
    const Hero_Obj* GetHero(int id) const
    {
        const auto found = std::ranges::find(heroes, id, &Hero_Obj::id);
        return found == heroes.end() ? nullptr : &*found;
    }

    std::vector<Hero_Obj> heroes; // in the order in which they came
};

CHeroSystem* GetHeroSystem();
