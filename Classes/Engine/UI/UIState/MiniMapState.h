// The map in the corner of the main screen.
#pragma once

class CMiniMapState {
public:
    void UpdateMiniMap();
};
CMiniMapState* MiniMapState();
