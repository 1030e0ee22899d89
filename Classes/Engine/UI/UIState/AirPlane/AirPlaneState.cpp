#include "Engine/UI/UIState/AirPlane/AirPlaneState.h"

#include "NotYet.h"

void CAirPlane::SetAirPlayType(int) NOT_YET(CAirPlane::SetAirPlayType)
