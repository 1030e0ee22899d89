#include "PathGraph.h"

#include "Engine/Base/Geometry.h"
#include "Stage/Log.h"

using stage::Log::error;

namespace {

constexpr size_t kLongest = 512;

int Key(tagPOINT tile) { return tile.x + tile.y * CTileGrid::kMaxWidth; }
bool HasKey(tagPOINT tile) { return tile.x >= 0 && tile.y >= 0 && tile.x < CTileGrid::kMaxWidth; }

template <class Point> Point* Find(std::map<int, Point>& points, tagPOINT tile)
{
    const auto found = HasKey(tile) ? points.find(Key(tile)) : points.end();
    return found == points.end() ? nullptr : &found->second;
}

} // namespace

PathPoint* CPathGraph::GetPathPoint(tagPOINT tile) { return Find(m_PathPoints, tile); }

GraphPoint* CPathGraph::GetGraphPoint(tagPOINT tile) { return Find(m_GraphPoints, tile); }

PathPoint* CPathGraph::AddPathPoint(tagPOINT tile)
{
    if (!HasKey(tile)) {
        error("invalid pathpoint x:%d,y:%d", tile.x, tile.y);
        return nullptr;
    }
    return &m_PathPoints.try_emplace(Key(tile), PathPoint{tile}).first->second;
}

GraphPoint* CPathGraph::AddGraphPoint(tagPOINT tile)
{
    if (!HasKey(tile)) {
        error("invalid GraphPoint x:%d,y:%d", tile.x, tile.y);
        return nullptr;
    }
    m_Grid.Set(tile, CTileGrid::GraphPoint);
    return &m_GraphPoints.try_emplace(Key(tile), GraphPoint{tile}).first->second;
}

PathPolyline* CPathGraph::CreatePolyLine(const char* points, tagPOINT offset)
{
    if (!points) {
        error("CreatePolyLine failed! invalid points!");
        return nullptr;
    }
    PathPolyline& line = m_Polylines.emplace_back();
    for (int x, y, read; std::sscanf(points, "%d,%d%n", &x, &y, &read) == 2; points += read) {
        const tagPOINT tile{(x + offset.x) / kTileWidth, (y + offset.y) / kTileHeight};
        if (PathPoint* vertex = AddPathPoint(tile)) line.vertices.push_back(vertex);
        if (!AddGraphPoint(tile)) error("error!!! GraphPoint add failed!!!");
    }
    return &line;
}

void CPathGraph::MakePathLine(PathPolyline& line)
{
    for (size_t i = 1; i < line.vertices.size(); ++i)
        AddLine(line.lines.emplace_back(), line.vertices[i - 1]->tile, line.vertices[i]->tile);
}

// One tile for each column that the line crosses, or for each row when it is upright.
void CPathGraph::AddLine(PathLine& line, tagPOINT from, tagPOINT to)
{
    const tagPOINT way = to - from;
    const int steps = way.x ? std::abs(way.x) : std::abs(way.y);
    if (steps == 0) error("the same point Pathline!");
    for (int step = 0; step <= steps; ++step) {
        const auto along = [&](int start, int length) {
            return steps ? (start * steps + length * step) / steps : start;
        };
        const tagPOINT tile{along(from.x, way.x), along(from.y, way.y)};
        m_Grid.Set(tile, CTileGrid::PathLine);
        PathPoint* point = AddPathPoint(tile);
        ++point->uses;
        line.push_back(point);
    }
}

void CPathGraph::MakePathGraphPoint()
{
    for (const PathPolyline& line : m_Polylines) MakeGraphPoint(line);
}

void CPathGraph::MakeGraphPoint(const PathPolyline& polyline)
{
    GraphPoint* last = nullptr;
    for (const PathLine& line : polyline.lines)
        for (const PathPoint* point : line) {
            GraphPoint* here = point->uses >= 2 ? AddGraphPoint(point->tile) : GetGraphPoint(point->tile);
            if (!here || here == last) continue;
            if (last) {
                const int distance = GetPointDistance(last->tile.x, last->tile.y, here->tile.x, here->tile.y);
                last->edges[Key(here->tile)] = here->edges[Key(last->tile)] = distance;
            }
            last = here;
        }
}

void CPathGraph::Release()
{
    m_Polylines.clear();
    m_PathPoints.clear();
    m_GraphPoints.clear();
}

std::vector<tagPOINT> CPathGraph::FindGraphPath(tagPOINT from, tagPOINT to) const
{
    struct Visit {
        int distance, before;
    };
    std::map<int, Visit> known{{Key(from), {0, -1}}};
    std::set<std::pair<int, int>> open{{0, Key(from)}}; // distance and key
    while (!open.empty()) {
        const auto [distance, key] = *open.begin();
        open.erase(open.begin());
        const auto point = m_GraphPoints.find(key);
        if (point == m_GraphPoints.end()) break; // only the start can be unknown
        if (key == Key(to)) {
            std::vector<tagPOINT> path;
            for (int at = key; at != -1; at = known[at].before) path.push_back(m_GraphPoints.at(at).tile);
            std::ranges::reverse(path);
            path.resize(std::min(path.size(), kLongest));
            return path;
        }
        for (const auto& [neighbour, length] : point->second.edges) {
            const auto [visit, isNew] = known.try_emplace(neighbour, Visit{INT_MAX, key});
            if (distance + length >= visit->second.distance) continue;
            open.erase({visit->second.distance, neighbour});
            visit->second = {distance + length, key};
            open.insert({distance + length, neighbour});
        }
    }
    return {};
}
