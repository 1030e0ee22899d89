// What rides give, as texts that are ready to be shown.
#pragma once

struct CObject_Pet;
struct _DBC_RIDE;

std::string RideStepText(int level);    // of another player's ride
std::string OwnRideStepText(int level); // with what the lent ones add
std::string RideFlyText(int exp);       // of one that flies, with so much experience in flight
std::string LentRideText(const _DBC_RIDE& ride);
std::string LentStateText(const CObject_Pet& ride); // and until when
