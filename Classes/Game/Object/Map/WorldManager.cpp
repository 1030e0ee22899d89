#include "WorldManager.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/Map/Steering.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

constexpr Client_GlobalParamID kMonsterInterval{25}; // milliseconds between arrivals, and how many arrive at once
constexpr Client_GlobalParamID kMonstersAtOnce{26};
constexpr Client_GlobalParamID kPlayerInterval{27};
constexpr Client_GlobalParamID kPlayersAtOnce{28};

KERNEL_RECORD(CWorldManager, tNode)

static void RideIfFar(const CObject_PlayerNPC& who, tagPOINT from, tagPOINT to, int far)
{
    constexpr int level = 40;
    if (who.IsMySelf() && who.GetLevel() >= level && CWorldManager::GetPointDis(from, to) >= far)
        ModPet()->Request_RideOn();
}

void CWorldManager::Tick()
{
    LetIn(m_Players, kPlayerInterval, kPlayersAtOnce);
    LetIn(m_Monsters, kMonsterInterval, kMonstersAtOnce);
    m_Ground.Tick();
}

void CWorldManager::LetIn(Arrivals& arrivals, Client_GlobalParamID interval, Client_GlobalParamID atOnce)
{
    if (arrivals.waiting.empty() || GetMSTime() - arrivals.last <= GetParamByType(interval)) return;
    for (int n = GetParamByType(atOnce); n > 0 && !arrivals.waiting.empty(); --n) {
        const auto arrive = std::move(arrivals.waiting.front());
        arrivals.waiting.pop_front();
        arrive();
    }
    arrivals.last = GetMSTime();
}

void CWorldManager::ReleaseObjQueue()
{
    m_Players.waiting.clear();
    m_Monsters.waiting.clear();
}

bool CWorldManager::SetMap(const std::string& name, int width, int height)
{
    const bool same = width == m_Tiles.Width() && height == m_Tiles.Height();
    const bool possible = same ? width > 0 : m_Tiles.create(width, height);
    m_strCurMapName = name;
    m_nCurMapWidth = m_Tiles.Width();
    m_nCurMapHeight = m_Tiles.Height();
    m_nCurMapWidthPix = m_nCurMapWidth * kTileWidth;
    m_nCurMapHeightPix = m_nCurMapHeight * kTileHeight;
    m_Blocks.clear();
    return possible;
}

void CWorldManager::DistoryMap()
{
    m_Ground.Release();
    m_Graph.Release();
    m_Paths.Forget();
    m_Tiles.create(m_nCurMapWidth, m_nCurMapHeight);
}

void CWorldManager::AddBlock(tagPOINT tile)
{
    m_Blocks.push_back(tile);
    m_Tiles.Set(tile, CTileGrid::Blocked);
}

void CWorldManager::RemoveBlock(tagPOINT tile)
{
    std::erase(m_Blocks, tile);
    m_Tiles.Clear(tile, CTileGrid::Blocked);
}

void CWorldManager::SetBlock()
{
    for (const tagPOINT tile : m_Blocks) m_Tiles.Set(tile, CTileGrid::Blocked);
}

tagPOINT CWorldManager::GetMapTilePos(float x, float y)
{
    const bool exists = x >= 0 && y >= 0 && x < CTileGrid::kMaxWidth * kTileWidth &&
                        y < CTileGrid::kMaxHeight * kTileHeight; // false for what is no number, too
    return exists ? tagPOINT{int(x) / kTileWidth, int(y) / kTileHeight} : kNoTile;
}

std::vector<tagPOINT> CWorldManager::GetMapTileRangeList(tagPOINT centre, int radius) const
{
    std::vector<tagPOINT> tiles;
    const auto add = [&](int x, int y) {
        const tagPOINT tile = centre + tagPOINT{x, y};
        if (m_Tiles.Exists(tile)) tiles.push_back(tile);
    };
    if (!m_Tiles.Exists(centre)) return tiles;
    add(0, 0);
    for (int r = 1; r < radius; ++r) {
        for (int y : {r, -r})
            for (int x = -r; x <= r; ++x) add(x, y);
        for (int x : {r, -r})
            for (int y = 1 - r; y < r; ++y) add(x, y);
    }
    return tiles;
}

tagPOINT CWorldManager::GetNonBlockTileByAttackRange(tagPOINT from, tagPOINT target, int range) const
{
    if (range <= 0) return target;
    const auto point = [](tagPOINT tile) { return fVector2{float(tile.x), float(tile.y)}; };
    const int direction = GetFaceDirQuadrant(ZRU_GetYAngle(point(from), point(target)));
    if (direction < 0 || direction > 7) return from;
    const tagPOINT near = target - range * kSteps[direction];
    for (int n = 0; n < 2 * range; ++n)
        if (const auto tile = m_Tiles.GetTileByRootAndRange(near, direction, n)) return *tile;
    return from;
}

void CWorldManager::IndexTables()
{
    const auto index = []<class Row>(ByMap<Row>& all) {
        all.clear();
        for (const Row& row : Rows<Row>()) all[row.id / kMapRows].push_back(&row);
    };
    index(m_Npcs);
    index(m_Teleports);
    index(m_Monster);
}

std::optional<tagPOINT> CWorldManager::getNPCTilePos(int map, std::string_view name) const
{
    if (name.empty()) return {};
    for (const _DBC_MAP_NPC* npc : NpcsOf(map))
        if (npc->name == name) return tagPOINT{npc->x, npc->y};
    return {};
}

std::optional<tagPOINT> CWorldManager::GetNPCPostionByTID(int id) const
{
    for (const auto& [map, npcs] : m_Npcs)
        for (const _DBC_MAP_NPC* npc : npcs)
            if (npc->npc == id) return tagPOINT{npc->x, npc->y};
    return {};
}

bool CWorldManager::FindPathAndMove(CObject_PlayerNPC& who, tagPOINT from, tagPOINT to, bool journey)
{
    const auto way = m_Paths.SeekPath(from, to);
    if (way && way->empty()) return false;
    const fVector2 end = CentreOf(to);
    SCommand_Object walk{.id = COMMAND_Move, .journey = journey, .seeks = !way, .route = {{end.x, end.y}}};
    if (way) walk.route = WalkingPoints(*way, !who.HasState(STATE_Mounted));
    return who.PushCommand(walk);
}

bool CWorldManager::StartMoveEx(CObject_PlayerNPC& who, tagPOINT from, tagPOINT to, bool journey)
{
    if (!MayWalk(who) || from == to) return false;
    if (!who.IsRun()) who.SetRunFlag(true);
    RideIfFar(who, from, to, 50);
    return FindPathAndMove(who, from, to, journey);
}

bool CWorldManager::StartFarMove(CObject_PlayerNPC& who, tagPOINT from, tagPOINT to)
{
    if (!MayWalk(who)) {
        stage::Log::line("StartFarMove cannt move");
        return false;
    }
    if (from == to) return false;
    RideIfFar(who, from, to, 51);
    return FindPathAndMove(who, from, to, true);
}

void CWorldManager::LookAt(fVector2 at)
{
    const auto* scene = Row<_DBC_SCENE_CITY>(m_nMapID);
    const auto place = [](int centre, float shown, int map, int before, int behind, int& from, int& to) {
        const int size = int(std::ceil(shown)); // a part of a point shows the map as well
        const int start = std::max(before, centre - size / 2);
        to = std::min(map - behind, start + size);
        from = std::min(start, to - size);
    };
    const stage::Size view = stage::Screen::design();
    place(int(at.x), view.w, m_nCurMapWidthPix, scene ? int(scene->left) : 0, scene ? int(scene->right) : 0,
          m_nViewLeftX, m_nViewRightX);
    place(int(at.y), view.h, m_nCurMapHeightPix, scene ? int(scene->top) : 0, scene ? int(scene->bottom) : 0,
          m_nViewLeftY, m_nViewRightY);
    m_Ground.Follow();
    CRenderSystem::SetSenceLayerPos(float(m_nViewLeftX), float(m_nCurMapHeightPix - m_nViewRightY));
}

int ServerToClientSpeed(int server) { return server > 0 ? int(1000.0f / server * kTileWidth) : 0; }
int ClinetToServerSpeed(int client) { return client > 0 ? int(1000.0f / (client / float(kTileWidth))) : 0; }
