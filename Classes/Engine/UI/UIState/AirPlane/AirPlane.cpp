#include "Engine/UI/UIState/AirPlane/AirPlane.h"

#include "NotYet.h"

void CAirPlane::SetAirPlayType(int) NOT_YET(CAirPlane::SetAirPlayType)
