// The map: its tiles, its ground, who stands where, and the ways over it.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Kernel.h"
#include "Game/Object/Map/MapLoad.h"
#include "Game/Object/Map/PathFinder.h"
#include "Game/Object/Map/PathGraph.h"
#include "Game/Object/Map/TileObjects.h"
#include "Stage/Values.h"

class CObject_PlayerNPC;
struct _DBC_MAP_MONSTER;
struct _DBC_MAP_NPC;
struct _DBC_MAP_TELEPORT;
enum Client_GlobalParamID : int;

constexpr int kCastle = 113; // a map on which all players look alike, and monsters like them

class CWorldManager : public tSystem<CWorldManager> {
    KERNEL_CLASS(CWorldManager)

    void Tick() override;
    void Release() override
    {
        DistoryMap();
        m_nMapID = -1;
    }

    // A scene is entered: the name of its files, and its size in tiles. False for a size that no map has.
    bool SetMap(const std::string& name, int width, int height);
    void SetMapID(int id) { m_nMapID = id; }
    int GetMapID() const { return m_nMapID; } // -1 before his first scene
    void DistoryMap();                        // open ground of the new size; whoever stands on it stays
    CTileGrid& Tiles() { return m_Tiles; }
    PathFinder& Paths() { return m_Paths; }
    PathFinder& CompanionPaths() { return m_CompanionPaths; } // they follow while the own player's way is sought
    CPathGraph& Graph() { return m_Graph; }
    CMapGround& Ground() { return m_Ground; }
    CTileObjects& Standing() { return m_Standing; }
    const std::vector<int>& listPlayer(tagPOINT tile) const { return m_Standing.On(tile, LIST_Players); }
    const std::vector<int>& listNpc(tagPOINT tile) const { return m_Standing.On(tile, LIST_Npcs); }
    const std::vector<int>& listItem(tagPOINT tile) const { return m_Standing.On(tile, LIST_Items); }

    // Tiles that the server blocks, from the scene's announcement on. Whoever loads its map sets them again.
    void AddBlock(tagPOINT tile);
    void RemoveBlock(tagPOINT tile);
    void SetBlock();

    // Arrivals that may wait: some of them each time. So far whoever comes is there at once.
    void AddPlayerLater(std::function<void()> arrive) { m_Players.waiting.push_back(std::move(arrive)); }
    void AddMonsterLater(std::function<void()> arrive) { m_Monsters.waiting.push_back(std::move(arrive)); }
    void ReleaseObjQueue();

    static tagPOINT GetMapTilePos(float x, float y);   // of a map point; kNoTile outside of all maps
    static int64_t GetPointDis(tagPOINT a, tagPOINT b) // the server may name any tile
    {
        return std::max(std::abs(int64_t{a.x} - b.x), std::abs(int64_t{a.y} - b.y));
    }
    static float GetfVector2Dis(fVector2 a, fVector2 b) { return std::max(std::abs(a.x - b.x), std::abs(a.y - b.y)); }
    static tagPOINT GetMinDisNonBlockTile(tagPOINT from, tagPOINT) { return from; } // who taps a wall stays
    std::vector<tagPOINT> GetMapTileRangeList(tagPOINT centre, int radius) const;   // the nearest ring first
    tagPOINT GetNonBlockTileByAttackRange(tagPOINT from, tagPOINT target, int range) const;

    // What the tables say of each map. Their rows come once all tables are loaded.
    void IndexTables();
    const std::vector<const _DBC_MAP_NPC*>& NpcsOf(int map) const { return Of(m_Npcs, map); }
    const std::vector<const _DBC_MAP_TELEPORT*>& TeleportsOf(int map) const { return Of(m_Teleports, map); }
    const std::vector<const _DBC_MAP_MONSTER*>& MonstersOf(int map) const { return Of(m_Monster, map); }
    std::optional<tagPOINT> getNPCTilePos(int map, std::string_view name) const;
    std::optional<tagPOINT> GetNPCPostionByTID(int npc) const;

    // True when it walks, or will as soon as its way is found. On a journey the own player fights nobody by himself.
    bool FindPathAndMove(CObject_PlayerNPC&, tagPOINT from, tagPOINT to, bool journey);
    bool StartMoveEx(CObject_PlayerNPC&, tagPOINT from, tagPOINT to, bool journey); // rides when it is far
    bool StartFarMove(CObject_PlayerNPC&, tagPOINT from, tagPOINT to);

    void LookAt(fVector2); // as far as the map's margins let the view go, and loads the ground there

    static inline int m_nCurMapWidth = 0, m_nCurMapHeight = 0;                                  // tiles
    static inline int m_nCurMapWidthPix = 0, m_nCurMapHeightPix = 0;                            // map points
    static inline int m_nViewLeftX = 0, m_nViewLeftY = 0, m_nViewRightX = 0, m_nViewRightY = 0; // what one sees of it
    static int ViewToMap_X(int x) { return x + m_nViewLeftX; }
    static int ViewToMap_Y(int y) { return m_nViewRightY - y; }
    static inline std::string m_szSceneName, m_strCurMapName;

private:
    struct Arrivals {
        std::deque<std::function<void()>> waiting;
        int64_t last = 0;
    };
    static void LetIn(Arrivals&, Client_GlobalParamID interval, Client_GlobalParamID atOnce);

    template <class Row> using ByMap = std::map<int, std::vector<const Row*>>;
    template <class Row> static const std::vector<const Row*>& Of(const ByMap<Row>& all, int map)
    {
        static const std::vector<const Row*> none;
        const auto found = all.find(map);
        return found == all.end() ? none : found->second;
    }

    int m_nMapID = -1;
    CTileGrid m_Tiles;
    CTileObjects m_Standing;
    PathFinder m_Paths{m_Tiles}, m_CompanionPaths{m_Tiles};
    CPathGraph m_Graph{m_Tiles};
    CMapGround m_Ground;
    std::vector<tagPOINT> m_Blocks;
    Arrivals m_Players, m_Monsters;
    ByMap<_DBC_MAP_NPC> m_Npcs;
    ByMap<_DBC_MAP_TELEPORT> m_Teleports;
    ByMap<_DBC_MAP_MONSTER> m_Monster;
};

// The server counts milliseconds for a tile, the client map points in a second. What can't be is 0.
int ServerToClientSpeed(int server);
int ClinetToServerSpeed(int client);

// Map points of a tile. One that no map has, as a server may name it, lies just outside of all maps.
constexpr fVector2 CornerOf(tagPOINT tile)
{
    constexpr int far = std::max(CTileGrid::kMaxWidth, CTileGrid::kMaxHeight);
    return {float(std::clamp(tile.x, -far, far) * kTileWidth), float(std::clamp(tile.y, -far, far) * kTileHeight)};
}
constexpr fVector2 CentreOf(tagPOINT tile)
{
    const fVector2 corner = CornerOf(tile);
    return {corner.x + kTileWidth / 2, corner.y + kTileHeight / 2};
}

// A map point as the scene has it, where y grows upwards.
inline stage::Vec InScene(fVector2 point) { return {point.x, float(CWorldManager::m_nCurMapHeightPix) - point.y}; }
