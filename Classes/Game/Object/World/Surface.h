// What one sees of a skill: a flash, a missile, a glow that stays. Each creature keeps its own.
#pragma once
#include "Game/Object/World/Object.h"

struct CObject_Surface;
struct _DBC_EFFECT;

enum SURFACE_TYPE {
    SURFACE_ByNames = 0, // not out of the table of effects
    SURFACE_Once = 1,    // also 4
    SURFACE_Flying = 3,  // also 2
    SURFACE_Ground = 5,  // until it is removed
    SURFACE_Aura = 6,    // for its time
};

struct SSurfaceRequest {
    int type = 0;
    int effect = 0;   // row of "Effect.txt"
    int keepTime = 1; // milliseconds
    int64_t target = -1;
    bool onGround = false;
    tagPOINT tile{};
    int flySpeed = 0; // as the server counts it
};

class CSurfaceMgr {
public:
    explicit CSurfaceMgr(CObject_Map& owner);
    ~CSurfaceMgr();
    int64_t AddEffect(const SSurfaceRequest&);                                // its id, or -1
    int64_t AddTousleEffect(const SAnimation&, fVector3 place, bool atOwner); // the place as the scene has it
    void RemoveEffect(int64_t id);
    void RemoveEffect(int type, int effect);
    void ClearAllSurface();
    void LeaveGround(); // what lies there stays behind
    void Tick();
    int Count() const { return int(m_Surfaces.size()); }

private:
    int64_t Add(std::unique_ptr<CObject_Surface>);
    void Place(CObject_Surface&, const SSurfaceRequest&, const _DBC_EFFECT&);
    void Aim(CObject_Surface&, const SSurfaceRequest&, const _DBC_EFFECT&);

    CObject_Map& m_Owner;
    std::map<int64_t, std::unique_ptr<CObject_Surface>> m_Surfaces;
    int64_t m_nLast = 0, m_nSwept;
};
