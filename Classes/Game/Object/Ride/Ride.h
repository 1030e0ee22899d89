// The own player's rides.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/Records/Ride.h"

// One that is lent for a time, as the server sends it.
struct CObject_Pet {
    enum STATE { Inactive, Active, Ready }; // to be activated
    int id = -1;
    int state = Inactive;
    int year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0;

    const _DBC_RIDE* GetTemplate() const { return Row<_DBC_RIDE>(id); } // null when the table has no such row
};

// RoleData<CRideMgr>()
class CRideMgr {
public:
    static constexpr bool kGoesWithLine = true;
    CObject_Pet& NewRide(int id) // or the known one
    {
        CObject_Pet& ride = m_Rides[id];
        ride.id = id;
        return ride;
    }
    CObject_Pet* GetRide(int id)
    {
        const auto found = m_Rides.find(id);
        return found == m_Rides.end() ? nullptr : &found->second;
    }
    void RemoveRide(int id) { m_Rides.erase(id); }
    void RemoveAll() { m_Rides.clear(); }
    const std::map<int, CObject_Pet>& All() const { return m_Rides; }
    int active = 0; // the lent one that he rides now
    Waiting paid;   // for more time with a lent one, or with all that raises his own

private:
    std::map<int, CObject_Pet> m_Rides;
};

// Ten stars make a step, from level 1 on.
inline int GetRideStep(int level) { return level > 0 ? (level - 1) / 10 : 0; }
inline int GetRideStar(int level) { return level > 0 ? (level - 1) % 10 + 1 : 0; }
constexpr int kMostRideLevel = 110;

bool IsRideFlying(int level);                      // those of one certain star do
const _DBC_RIDE_STEP_INFO* GetRideInfo(int level); // null without a row

// A ride glows from the fifth star of its step on. The own panel shows that also of the steps that he has behind him.
inline bool DoesRideGlow(int level) { return GetRideStar(level) >= 5; }
bool DoesOwnRideGlow(int level, int ride);

void KeepDefaultRide(); // a lent one that has ended gives way to his own
