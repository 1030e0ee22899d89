// What one sees of a skill: a flash, a missile, a glow that stays. Each creature keeps its own.
#pragma once
#include "Game/Object/Object.h"

struct SSurfaceRequest {
    int type = 0;   // 1 and 4 at once, 2 and 3 flying, 5 on the ground, 6 on its target
    int effect = 0; // row of "Effect.txt"
    int keepTime = 1;
    int64_t target = -1;
    bool onGround = false;
    tagPOINT tile{};
    int flySpeed = 0; // as the server counts it
};

class CSurfaceMgr {
public:
    explicit CSurfaceMgr(CObject_Map& owner);
    ~CSurfaceMgr();
    int64_t AddEffect(const SSurfaceRequest&); // its id, or -1
    int64_t AddTousleEffect(const SAnimation&, fVector3 place, bool atOwner);
    void RemoveEffect(int64_t id);
    void RemoveEffect(int type, int effect);
    void ClearAllSurface();
    void Tick();

private:
    [[maybe_unused]] CObject_Map& m_Owner;
};
