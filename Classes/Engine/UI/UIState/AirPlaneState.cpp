#include "Engine/UI/UIState/AirPlaneState.h"

#include "NotYet.h"

void CAirPlane::SetAirPlayType(int) NOT_YET(CAirPlane::SetAirPlayType)
