// A little game that passes the time while the client loads.
#pragma once
#include "Engine/UI/UIStates.h"

class CAirPlane {
public:
    void SetAirPlayType(int type);
    bool m_bOffline = false; // nobody counts the points
};
