#include "PathFinder.h"

#include "Engine/Base/Geometry.h"
#include "Stage/Log.h"

namespace {

constexpr float kHeaps = 8;                // a tile's length
constexpr uint32_t kDone = 8, kMarks = 15; // beside the direction, in a node's visit

fVector2 Point(tagPOINT at) { return {float(at.x), float(at.y)}; }

int Sign(int n) { return (n > 0) - (n < 0); }

tagPOINT StepTowards(tagPOINT from, tagPOINT to) { return {Sign(to.x - from.x), Sign(to.y - from.y)}; }

// Whether steps of this kind lead over free tiles to exactly that one.
bool canConnect(const CTileGrid& grid, tagPOINT from, tagPOINT to, tagPOINT step)
{
    for (; grid.IsFree(from); from = from + step)
        if (from == to) return true;
    return false;
}

// Where the line through a and b meets the one through c and d, rounded up; none when they are parallel.
std::optional<tagPOINT> Crossing(tagPOINT a, tagPOINT b, tagPOINT c, tagPOINT d)
{
    const auto cross = [](tagPOINT p, tagPOINT q) { return int64_t(p.x) * q.y - int64_t(p.y) * q.x; };
    const int64_t whole = cross(b - a, d - c), part = cross(c - a, d - c);
    if (whole == 0) return {};
    const auto along = [&](int length) { return int(std::ceil(double(part * length) / double(whole))); };
    return a + tagPOINT{along(b.x - a.x), along(b.y - a.y)};
}

// The corner at which the leg from a to b can go straight over into the one from c to d.
std::optional<tagPOINT> testConnect(const CTileGrid& grid, tagPOINT a, tagPOINT b, tagPOINT c, tagPOINT d)
{
    const auto joint = Crossing(a, b, c, d);
    if (!joint || !grid.IsFree(*joint)) return {};
    const tagPOINT first = StepTowards(a, b), second = StepTowards(c, d);
    if (StepTowards(a, *joint) != first || StepTowards(*joint, d) != second) return {};
    if (!canConnect(grid, a, *joint, first) || !canConnect(grid, *joint, d, second)) return {};
    return joint;
}

float Length(std::span<const tagPOINT> corners)
{
    float length = 0;
    for (size_t i = 1; i < corners.size(); ++i) length += ZRU_GetDist(Point(corners[i - 1]), Point(corners[i]));
    return length;
}

// Whether all tiles are free that the line between two tiles touches.
bool testPixConnectPoint(const CTileGrid& grid, tagPOINT a, tagPOINT b)
{
    const tagPOINT way = b - a, step = StepTowards(a, b);
    const int columns = std::abs(way.x);
    if (way.x == 0 || way.y == 0 || columns == std::abs(way.y)) {
        for (tagPOINT at = a + step; at != b; at = at + step)
            if (!grid.IsFree(at)) return false;
        return true;
    }
    const auto rowBefore = [&](int column) { return int(a.y + way.y * (column - 0.5) / columns + 0.5); };
    for (int column = 0; column <= columns; ++column) {
        const int from = column == 0 ? a.y : rowBefore(column), to = column == columns ? b.y : rowBefore(column + 1);
        for (int y = std::min(from, to); y <= std::max(from, to); ++y) {
            const tagPOINT at{a.x + column * step.x, y};
            if (at != a && !grid.IsFree(at)) return false;
        }
    }
    return true;
}

// Leaves out every point that can be passed in a straight line.
void pathPixOptimize(const CTileGrid& grid, std::vector<tagPOINT>& way)
{
    size_t kept = 1;
    for (size_t at = 0; at + 1 < way.size(); way[kept++] = way[at]) {
        size_t next = way.size() - 1;
        while (next > at + 1 && !testPixConnectPoint(grid, way[at], way[next])) --next;
        at = next;
    }
    way.resize(kept);
}

} // namespace

// Whoever walks far keeps his heading where he can.
struct PathFinder::FarRules {
    static constexpr float kDiagonal = 1.4142f;
    static constexpr bool kImprovesDone = false;
    static unsigned Direction(unsigned nth, unsigned heading) { return (heading + nth) % 8; }
    static float Estimate(tagPOINT way)
    {
        const auto [less, more] = std::minmax({std::abs(way.x), std::abs(way.y)});
        return less == more ? more : more + 0.4142f * less;
    }
    static bool AtTheEdge(tagPOINT) { return false; }
};

struct PathFinder::NearRules {
    static constexpr float kDiagonal = 1.4f;
    static constexpr bool kImprovesDone = true;
    static unsigned Direction(unsigned nth, unsigned)
    {
        static constexpr unsigned rowByRow[] = {7, 0, 1, 6, 2, 5, 4, 3};
        return rowByRow[nth];
    }
    static float Estimate(tagPOINT way) { return std::sqrt(float(way.x * way.x + way.y * way.y)); }
    static bool Reaches(tagPOINT way) { return std::min(way.x, way.y) >= -256 && std::max(way.x, way.y) < 256; }
    static bool AtTheEdge(tagPOINT way) { return !Reaches(way - tagPOINT{1, 1}) || !Reaches(way + tagPOINT{1, 1}); }
};

template <class Rules> void PathFinder::BeginSearch(tagPOINT start, tagPOINT goal, Rules rules)
{
    m_Start = start;
    m_Goal = goal;
    m_Seeks = false;
    m_Visit += kMarks + 1;
    if (m_Nodes.size() != m_Grid.Size() || m_Visit == 0) {
        m_Nodes.assign(m_Grid.Size(), {});
        m_Visit = kMarks + 1;
    }
    m_Serial = 0;
    for (auto& heap : m_Queue) heap.clear();
    m_First = m_Queue.size();
    Open(m_Grid.Index(start), GetFaceDirQuadrant(ZRU_GetYAngle(Point(start), Point(goal))), 0,
         rules.Estimate(goal - start));
}

void PathFinder::Open(uint32_t tile, int direction, float cost, float estimate)
{
    m_Nodes[tile] = {cost, ++m_Serial, m_Visit | uint32_t(direction)};
    const float length = cost + estimate;
    const auto place = size_t(length * kHeaps);
    if (place >= m_Queue.size()) m_Queue.resize(place + 1);
    m_First = std::min(m_First, place);
    auto& heap = m_Queue[place];
    heap.push_back({uint64_t(std::bit_cast<uint32_t>(length)) << 32 | m_Serial, tile});
    std::ranges::push_heap(heap, std::greater(), &Entry::order);
}

std::optional<PathFinder::Entry> PathFinder::Next()
{
    while (m_First < m_Queue.size() && m_Queue[m_First].empty()) ++m_First;
    if (m_First == m_Queue.size()) return {};
    auto& heap = m_Queue[m_First];
    std::ranges::pop_heap(heap, std::greater(), &Entry::order);
    const Entry entry = heap.back();
    heap.pop_back();
    return entry;
}

// A*. Afterwards each tile that was reached knows the direction in which it was entered.
template <class Rules> PathFinder::RESULT PathFinder::Search(size_t tiles, Rules rules)
{
    std::array<int, 8> offsets;
    for (int direction = 0; direction < 8; ++direction) offsets[direction] = m_Grid.Offset(direction);
    const tagPOINT start = m_Start, goal = m_Goal;
    const uint32_t visit = m_Visit, end = m_Grid.Index(goal);
    while (tiles > 0) {
        const auto entry = Next();
        if (!entry) return NoWay;
        const uint32_t from = entry->tile;
        Node& node = m_Nodes[from];
        if (node.serial != uint32_t(entry->order)) continue; // a cheaper way here has been found since
        --tiles;
        if (from == end) return Found;
        node.visit |= kDone;
        const tagPOINT at = m_Grid.At(from);
        if (rules.AtTheEdge(at - start)) return NoWay;
        const float costs[] = {node.cost + 1, node.cost + rules.kDiagonal};
        const unsigned heading = node.visit % 8;
        for (unsigned nth = 0; nth < 8; ++nth) {
            const unsigned direction = rules.Direction(nth, heading);
            const uint32_t tile = from + offsets[direction];
            if (!m_Grid.IsFree(tile)) continue;
            const float cost = costs[direction % 2];
            Node& known = m_Nodes[tile];
            const bool seen = (known.visit & ~kMarks) == visit;
            if (seen && known.cost <= cost) continue;
            if (!seen || !(known.visit & kDone))
                Open(tile, direction, cost, rules.Estimate(goal - at - kSteps[direction]));
            else if (rules.kImprovesDone)
                known = {cost, known.serial, visit | kDone | direction};
        }
    }
    return Unfinished;
}

int PathFinder::ArrivalAt(tagPOINT at) const { return m_Nodes[m_Grid.Index(at)].visit % 8; }

std::optional<tagPOINT> PathFinder::FreeGoal(tagPOINT goal) const
{
    if (m_Grid.IsFree(goal)) return goal;
    if (!m_Grid.Exists(goal)) return {};
    for (int range : {5, 10, 15})
        if (const auto free = m_Grid.GetTileByRootAndRange(goal, 1, range)) return free;
    stage::Log::line("end point is Blok,x = %d,y = %d", goal.x, goal.y);
    return {};
}

std::span<const tagPOINT> PathFinder::FindPathAStar(tagPOINT start, tagPOINT goal, size_t capacity)
{
    return *SeekPath(start, goal, SIZE_MAX, capacity);
}

std::optional<std::span<const tagPOINT>> PathFinder::SeekPath(tagPOINT start, tagPOINT goal, size_t tiles,
                                                              size_t capacity)
{
    constexpr std::span<const tagPOINT> none;
    const auto free = FreeGoal(goal);
    if (!free || !m_Grid.Exists(start) || capacity == 0) return none;
    RESULT result = NoWay;
    if (m_Grid.Connected(start, *free)) {
        const bool goesOn = m_Seeks && start == m_Start && *free == m_Goal && m_Nodes.size() == m_Grid.Size();
        if (!goesOn) BeginSearch(start, *free, FarRules());
        result = Search(tiles, FarRules());
    }
    m_Seeks = result == Unfinished;
    if (m_Seeks) return {};
    if (result == NoWay) {
        stage::Log::line(" find nearest path point failed x = %d y = %d", start.x, start.y);
        return none;
    }
    FindCorners(start, *free);
    CutCorners();
    WriteWay(capacity);
    return m_Way;
}

void PathFinder::FindCorners(tagPOINT start, tagPOINT goal)
{
    m_Corners.assign(1, goal);
    for (tagPOINT at = goal; at != start;) {
        const int direction = ArrivalAt(at);
        at = at - kSteps[direction];
        if (at == start || ArrivalAt(at) != direction) m_Corners.push_back(at);
    }
    std::ranges::reverse(m_Corners);
}

// Where a leg can be lengthened until it meets the third one after it, those between are left out, but for no detour.
void PathFinder::CutCorners()
{
    constexpr float rounding = 0.01f;
    for (size_t i = 0; i + 4 < m_Corners.size();) {
        const auto corner = m_Corners.begin() + i;
        const auto joint = testConnect(m_Grid, corner[0], corner[1], corner[3], corner[4]);
        if (!joint || Length(std::array{corner[0], *joint, corner[4]}) > Length({corner, 5}) + rounding) {
            ++i;
            continue;
        }
        corner[1] = *joint;
        m_Corners.erase(corner + 2, corner + 4);
        i = 0;
    }
}

// Every tile of every leg; when there are too many, legs are cut short, but no corner is lost.
void PathFinder::WriteWay(size_t capacity)
{
    m_Way.clear();
    const size_t legs = m_Corners.size() - 1;
    for (size_t leg = 0; leg < legs && m_Way.size() < capacity; ++leg) {
        const tagPOINT from = m_Corners[leg], to = m_Corners[leg + 1], step = StepTowards(from, to);
        for (tagPOINT at = from; at != to; at = at + step) {
            m_Way.push_back(at);
            if (legs + m_Way.size() + 1 > capacity) break;
        }
    }
    const tagPOINT goal = m_Corners.back();
    if (m_Way.size() == capacity) m_Way.pop_back();
    if (m_Way.empty() || m_Way.back() != goal) m_Way.push_back(goal);
}

std::span<const tagPOINT> PathFinder::findPathEX(tagPOINT start, tagPOINT goal, MODE mode)
{
    const auto free = FreeGoal(goal);
    if (!free || !m_Grid.Exists(start) || start == *free) return {};
    if (mode == Straight) {
        m_Way = {start, *free};
        return m_Way;
    }
    if (!NearRules::Reaches(*free - start)) return {};
    if (!WalkStraight(start, *free)) {
        constexpr size_t most = 512;
        if (!m_Grid.Connected(start, *free)) return {};
        BeginSearch(start, *free, NearRules());
        if (Search(most, NearRules()) != Found) return {};
        m_Way.assign(1, *free);
        while (m_Way.back() != start) m_Way.push_back(m_Way.back() - kSteps[ArrivalAt(m_Way.back())]);
        std::ranges::reverse(m_Way);
    }
    pathPixOptimize(m_Grid, m_Way);
    return m_Way;
}

bool PathFinder::WalkStraight(tagPOINT start, tagPOINT goal)
{
    m_Way.assign(1, start);
    while (m_Way.back() != goal) {
        const tagPOINT next = m_Way.back() + StepTowards(m_Way.back(), goal);
        if (!m_Grid.IsFree(next)) return false;
        m_Way.push_back(next);
    }
    return true;
}

std::vector<WORLD_POS> WalkingPoints(std::span<const tagPOINT> way, bool stopsAtTurns)
{
    constexpr float sameHeading = 0.5235987755833333f; // 30°
    std::vector<WORLD_POS> points;
    for (size_t i = 1; i < way.size(); ++i) {
        const bool last = i + 1 == way.size();
        const bool turns = !last && i > 1 &&
                           std::abs(ZRU_GetYAngle(Point(way[i - 1]), Point(way[i])) -
                                    ZRU_GetYAngle(Point(way[i]), Point(way[i + 1]))) >= sameHeading;
        points.push_back({way[i].x * kTileWidth + kTileWidth / 2.0f, way[i].y * kTileHeight + kTileHeight / 2.0f,
                          stopsAtTurns && (last || turns)});
    }
    return points;
}
