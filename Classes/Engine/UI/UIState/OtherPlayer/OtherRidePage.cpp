#include "OtherRidePage.h"

#include "Engine/UI/UIState/Role/Figure.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Ride/RideText.h"
#include "Game/Object/RoleData.h"

void COtherRidePage::Draw()
{
    constexpr stage::Vec place{640, 210};
    const auto& player = RoleData<OtherPlayer>();
    const int level = player.rideLevel;
    ShowRideValues(Ctrl(), {.level = level,
                            .power = player.ridePower,
                            .exp = player.rideExp,
                            .flyExp = player.rideFlyExp,
                            .flyMaxExp = player.rideFlyMaxExp,
                            .flies = IsRideFlying(level),
                            .gives = level < 0 ? "" : RideStepText(level)});

    const auto* step = Row<_DBC_RIDE_STEP>(GetRideStep(level));
    const auto* ride = Row<_DBC_RIDE>(player.ride > 0 ? player.ride : step ? int(step->ride) : 0);
    Ctrl("RideName").Caption(ride ? std::string_view(ride->name) : "");
    Ctrl("View_Ride", "Grid_Ride_1", "Static_Grid").Pic(ride ? std::string_view(ride->icon) : "");
    ShowRide(Ctrl(), ride ? LookOf(*ride, DoesRideGlow(level)) : RideLook(), place);
}
