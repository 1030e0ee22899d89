// Reads what stands on a map, and keeps the pictures of its ground that the view needs.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Game/Object/Map/TileGrid.h"
#include "Render/RenderObj/RenderSystem.h"

class CObject_Map;

// False, with a line in the log, when there is no such description. The map is open then.
bool LoadMapWWM(const std::string& name); // blocked and covering tiles
bool LoadMapRes(const std::string& name);

// The ground lies in squares. Large coarse ones are there at once, the fine ones over them come when they are read.
class CMapGround {
public:
    void Follow(); // the view: loads what comes near, drops what is left behind
    void Tick();
    void Release();

private:
    struct SLevel {
        const char* folder;
        int side; // of a square, in map points
        SENCELAYER layer;
        std::map<std::pair<int, int>, int> areas; // column, row: the object that shows it
    };
    void Keep(SLevel&, int left, int top, int right, int bottom, bool load);
    bool IsFineComplete() const;
    void LoadOneAera(SLevel&, int x, int y);
    void LoadPicture(const SLevel&, CObject_Map&, const std::string& file, CallBackFunction noMemory);
    static void MemLimitMap(int64_t object, int64_t);

    SLevel m_Coarse{"fuzzy_map", 1024, LAYER_MAP, {}}, m_Fine{"map", 256, LAYER_SURFACE, {}};
};
