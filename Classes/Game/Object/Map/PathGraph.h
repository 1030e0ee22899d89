// Way points drawn over a map as lines: where they meet, one can plan from point to point. No map has any yet: all
// ways are found by PathFinder.
#pragma once
#include "Game/Object/Map/TileGrid.h"

struct PathPoint {
    tagPOINT tile;
    int uses = 0; // how many lines pass it
};

struct GraphPoint {
    tagPOINT tile;
    std::map<int, int> edges; // distance in tiles by the neighbour's key
};

using PathLine = std::vector<PathPoint*>; // the points that it passes

struct PathPolyline {
    std::vector<PathPoint*> vertices;
    std::vector<PathLine> lines;
};

class CPathGraph {
public:
    explicit CPathGraph(CTileGrid& grid) : m_Grid(grid) {}

    // From pairs like "720,240 756,264" in map points. Null when there are none.
    PathPolyline* CreatePolyLine(const char* points, tagPOINT offset = {});
    void MakePathLine(PathPolyline&);
    void MakePathGraphPoint(); // joins what all lines pass
    void Release();

    // By tile. Those that add give the known one, or null for a tile that no map has.
    PathPoint* AddPathPoint(tagPOINT tile);
    GraphPoint* AddGraphPoint(tagPOINT tile);
    PathPoint* GetPathPoint(tagPOINT tile);
    GraphPoint* GetGraphPoint(tagPOINT tile);

    std::vector<tagPOINT> FindGraphPath(tagPOINT from, tagPOINT to) const; // both included; empty when there is none

private:
    void AddLine(PathLine&, tagPOINT from, tagPOINT to);
    void MakeGraphPoint(const PathPolyline&);

    CTileGrid& m_Grid;
    std::map<int, PathPoint> m_PathPoints;
    std::map<int, GraphPoint> m_GraphPoints;
    std::deque<PathPolyline> m_Polylines;
};
