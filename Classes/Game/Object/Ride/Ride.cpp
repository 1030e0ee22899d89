#include "Ride.h"

#include "Engine/UI/UITables.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

bool IsRideFlying(int level)
{
    constexpr Client_GlobalParamID step{51}, star{52}, canFly{72};
    return GetParamByType(canFly) != 0 && GetRideStep(level) == GetParamByType(step) &&
           GetRideStar(level) == GetParamByType(star);
}

const _DBC_RIDE_STEP_INFO* GetRideInfo(int level)
{
    return Row<_DBC_RIDE_STEP_INFO>(GetRideStep(level) * 1000 + GetRideStar(level));
}

bool DoesOwnRideGlow(int level, int ride)
{
    constexpr int beyondAll = 10; // of those that are lent
    const auto* row = First<_DBC_RIDE_STEP>(&_DBC_RIDE_STEP::ride, ride);
    const int step = row ? int(row->step) : beyondAll;
    return GetRideStep(level) > step || (GetRideStep(level) == step && DoesRideGlow(level));
}

void KeepDefaultRide()
{
    CObject_PlayerMySelf* hero = GetHero();
    const CObject_Pet* ride = hero ? RoleData<CRideMgr>().GetRide(hero->GetDefaultRideTID()) : nullptr;
    const auto* own = hero ? Row<_DBC_RIDE_STEP>(GetRideStep(hero->m_Attrib.nRideLevel)) : nullptr;
    if (ride && ride->state != CObject_Pet::Active && own) hero->SetDefaultRideID(own->ride);
}
