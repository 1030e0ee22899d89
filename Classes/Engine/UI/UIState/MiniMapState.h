// The map in the corner of the main screen.
#pragma once
#include "Engine/UI/UIStates.h"

class CMiniMapState {
public:
    void UpdateMiniMap();
};
