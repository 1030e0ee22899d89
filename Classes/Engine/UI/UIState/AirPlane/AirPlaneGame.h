// A run of the aeroplane game, as plain values: it takes one step at a time, and where chance decides, it asks.
#pragma once
#include "Stage/Values.h"

class CAirPlaneGame {
public:
    enum KIND { SmallPlane = 1, MiddlePlane, LargePlane, ShotBox, BombBox };
    struct Thing {
        KIND kind;
        stage::Box place;
        int life;
    };
    struct Shot {
        int type; // 0 to 3
        stage::Box place;
        bool spent = false;
    };
    static constexpr int kBurst = 60'000; // and the kind: rows of the table of effects
    struct Burst {
        int effect;
        stage::Vec middle;
    };
    using Chance = std::function<int(int)>; // from 0 to below its value
    static constexpr int kStep = 25;        // milliseconds

    // They come from the left, he shoots to the left. The field begins at (0, 0).
    CAirPlaneGame(stage::Size field, Chance chance);
    void Steer(stage::Vec to);
    void Step();
    void Bomb(); // all planes, also those that aren't in sight yet

    float Pace() const; // of the planes, in points a step
    static float PaceOf(const Shot& shot);
    static constexpr float kBoxPace = 5;
    static int LifeOf(KIND kind);

    stage::Box own;
    std::vector<Thing> planes, boxes;
    std::vector<Shot> shots;
    int64_t score = 0;
    int bombs = 0, shotLevel = 0;
    int sent[LargePlane + 1] = {}; // planes of each kind
    bool doubled = false;          // what he shoots down counts twice
    bool over = false;

    std::vector<Burst> bursts; // whoever shows them takes them away
    bool heard = false;        // something was hit; the same

private:
    void Send();
    void Shoot();
    void Hit();
    void Collect();
    void Fall(const Thing& plane, bool inReach);
    const stage::Size m_Field;
    const Chance m_Chance;
    int m_nTime = 0, m_nNextPlane = 0, m_nNextShot = 0; // milliseconds
};
