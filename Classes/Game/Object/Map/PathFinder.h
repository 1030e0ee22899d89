// Finds the way from tile to tile on a map.
#pragma once
#include "Game/Object/Map/TileGrid.h"

// A point to walk to, in map points.
struct WORLD_POS {
    float x = 0, y = 0;
    bool stop = false; // to be reached exactly: the way turns or ends here
};

class PathFinder {
public:
    static constexpr size_t kLongest = 512; // points of a way

    explicit PathFinder(CTileGrid& grid) : m_Grid(grid) {}

    // Both give a way with its start and its end, valid until the next search; none when there is no way. A blocked
    // goal gives way to a free tile nearby.
    std::span<const tagPOINT> FindPathAStar(tagPOINT start, tagPOINT goal, size_t capacity = kLongest);
    // The same in steps, since the longest ways take a while to find: after so many tiles there may be none yet. Asked
    // again for the same way, it goes on.
    static constexpr size_t kTilesAStep = 20'000;
    std::optional<std::span<const tagPOINT>> SeekPath(tagPOINT start, tagPOINT goal, size_t tiles = kTilesAStep,
                                                      size_t capacity = kLongest);
    void Forget() { m_Nodes.clear(); } // the map is another one
    // For companions, who stay near: only the points between which they walk in a straight line.
    enum MODE { Around, Straight }; // the second doesn't ask what lies in the way
    std::span<const tagPOINT> findPathEX(tagPOINT start, tagPOINT goal, MODE = Around);

private:
    struct Node {
        float cost;      // from the start
        uint32_t serial; // of its entry in the queue
        uint32_t visit;  // the search that came here, whether it is done with, and the direction it came in
    };
    struct Entry {
        uint64_t order; // cost and estimate as a float's bits, then the serial number: of equals, the first comes first
        uint32_t tile;
    };
    struct FarRules;
    struct NearRules;

    enum RESULT { Found, NoWay, Unfinished };

    std::optional<tagPOINT> FreeGoal(tagPOINT goal) const;
    template <class Rules> void BeginSearch(tagPOINT start, tagPOINT goal, Rules rules);
    template <class Rules> RESULT Search(size_t tiles, Rules rules); // of so many
    void Open(uint32_t tile, int direction, float cost, float estimate);
    std::optional<Entry> Next();
    int ArrivalAt(tagPOINT at) const;
    void FindCorners(tagPOINT start, tagPOINT goal);
    void CutCorners();
    void WriteWay(size_t capacity);
    bool WalkStraight(tagPOINT start, tagPOINT goal);

    CTileGrid& m_Grid;
    std::vector<Node> m_Nodes;
    std::vector<std::vector<Entry>> m_Queue; // by cost and estimate, each a small heap
    size_t m_First = 0;                      // none before this one has entries
    uint32_t m_Visit = 0, m_Serial = 0;
    tagPOINT m_Start, m_Goal;
    bool m_Seeks = false; // the search for a path isn't over
    std::vector<tagPOINT> m_Way, m_Corners;
};

// The way without its start, as a character walks it.
std::vector<WORLD_POS> WalkingPoints(std::span<const tagPOINT> way, bool stopsAtTurns = true);
