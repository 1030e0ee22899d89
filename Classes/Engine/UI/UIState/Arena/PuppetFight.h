// A fight that is played back: each fighter has a list of blows and goes where they lead him.
#pragma once
#include "Engine/Base/Geometry.h"

class CPuppet;

// A blow, as the server has reckoned it.
struct CAttackArray {
    int side = 0;              // who strikes, in the arena
    int skill = 0, effect = 0; // what is seen of it on him and on his target
    int hurt = 0;
    int flag = 0; // he sweeps all others away; in the arena: a critical blow
    int target = 0;
};

class CPuppetFight {
public:
    struct Fighter {
        fVector2 place;
        int64_t hp = 0;
        std::deque<CAttackArray> steps;
        int action = 0, direction = 4;
        int64_t struck = 0; // when he did it last
    };
    struct Blow {
        int from = 0; // 0: somebody who has fallen meanwhile
        int to = 0;
        int64_t hurt = 0;
        int skill = 0, effect = 0;
        bool sweeps = false;
    };
    std::vector<Blow> Tick(int64_t now, float seconds); // milliseconds; the blows that fall now
    bool IsOver() const;                                // no blow is left that can hurt anybody
    void Finish();                                      // all that are left count now

    std::map<int, Fighter> fighters; // 11 to 19 against 21 to 29
    int own = 0;                     // he stands up again
    bool won = false;

private:
    Fighter* Alive(int id);
    static int Others(int id) { return id < 20 ? 20 : 10; } // the other side begins behind it
    void Step(int id, Fighter& fighter, int64_t now, float seconds);
    void Rest(int id, Fighter& fighter, int64_t now);
    void Strike(int id, Fighter& fighter);
    void Sweep(int id, Fighter& fighter);
    void Hurt(Fighter& target, const Blow& blow);
    std::vector<Blow> m_Blows;
};

// Draws where it has come to. The puppets are found by their numbers; who has none isn't drawn.
void Show(const CPuppetFight& fight, const std::vector<CPuppetFight::Blow>& blows,
          const std::function<CPuppet*(int)>& puppetOf);
