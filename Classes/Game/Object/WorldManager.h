// The map: its tiles, its ground and what lies where.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Game/Object/MapLoad.h"
#include "Game/Object/PathFinder.h"
#include "Game/Object/PathGraph.h"

class CObject_Character;

class CWorldManager : public tNode {
    KERNEL_CLASS(CWorldManager)

    CWorldManager();
    ~CWorldManager() override;
    static CWorldManager* GetMe() { return m_pMe; }
    void Tick() override;
    void Release() override; // the map is gone
    void ReleaseObjQueue();
    void IndexTables(); // NPCs, teleports and monsters by map, once the tables are there

    // In tiles. Whoever stands where stays; a new map has no blocks yet.
    bool SetMapSize(int width, int height);
    void SetMapID(int id) { m_nMapID = id; }
    int GetMapID() const { return m_nMapID; } // -1 before the first scene
    void DistoryMap();
    CTileGrid& Tiles() { return m_Tiles; }
    PathFinder& Paths() { return m_Paths; }
    CMapGround& Ground() { return m_Ground; }

    // Who stands on a tile, by client id.
    enum LIST { ListPlayers, ListNpcs, ListItems, ListCount };
    const std::vector<int>& On(tagPOINT tile, LIST) const;
    void Add(tagPOINT tile, LIST, int id);
    void Remove(tagPOINT tile, LIST, int id);

    // Tiles that the server blocks. They hold from when the map is loaded.
    void AddBlock(int x, int y);
    void SetBlock();

    static tagPOINT GetMapTilePos(float x, float y);                              // of a map point; (-1, -1): on no map
    static int GetPointDis(tagPOINT a, tagPOINT b);                               // in steps
    std::vector<tagPOINT> GetMapTileRangeList(tagPOINT centre, int radius) const; // the nearest ring first
    tagPOINT GetNonBlockTileByAttackRange(tagPOINT from, tagPOINT target, int range) const;
    std::optional<tagPOINT> getNPCTilePos(int map, std::string_view name) const;
    std::optional<tagPOINT> GetNPCPostionByTID(int npc) const;

    // False: no way, or it may not move.
    bool StartMoveEx(CObject_Character&, tagPOINT from, tagPOINT to, int kind);

    static inline int m_nCurMapWidth = 0, m_nCurMapHeight = 0;                                  // tiles
    static inline int m_nCurMapWidthPix = 0, m_nCurMapHeightPix = 0;                            // map points
    static inline int m_nViewLeftX = 0, m_nViewLeftY = 0, m_nViewRightX = 0, m_nViewRightY = 0; // what one sees of it
    static inline std::string m_szSceneName, m_strCurMapName;

private:
    static inline CWorldManager* m_pMe = nullptr;

    int m_nMapID = -1;
    CTileGrid m_Tiles;
    PathFinder m_Paths{m_Tiles};
    CMapGround m_Ground;
};

// Milliseconds for a tile, and map points in a second. What can't be is 0.
int ServerToClientSpeed(int server);
int ClinetToServerSpeed(int client);
constexpr fVector2 CentreOf(tagPOINT tile)
{
    return {float(tile.x * kTileWidth + kTileWidth / 2), float(tile.y * kTileHeight + kTileHeight / 2)};
}
