// Reads what stands on a map, and keeps the pictures of its ground that the view needs.
#pragma once
#include "Game/Object/TileGrid.h"

class CObject_Map;

// False, with a line in the log, when there is no such description. The map is open then.
bool LoadMapWWM(const std::string& name); // blocked and covering tiles
bool LoadMapRes(const std::string& name);

class CMapGround {
public:
    void Follow(); // the view: loads what comes near, drops what is left behind
    void Release();
};
