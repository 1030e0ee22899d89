#include "Game/Object/Map/PathFinder.h"
#include "Stage/Log.h"
#include "Tests/Bench/Beside.h"

namespace {

// The plain way: outwards from the start, until the goal comes.
size_t BreadthFirst(const CTileGrid& grid, tagPOINT start, tagPOINT goal)
{
    std::vector<char> seen(grid.Width() * grid.Height());
    std::vector<tagPOINT> queue{start};
    for (size_t next = 0; next < queue.size() && queue[next] != goal; ++next)
        for (tagPOINT step : kSteps) {
            const tagPOINT at = queue[next] + step;
            if (!grid.IsFree(at) || seen[at.y * grid.Width() + at.x]) continue;
            seen[at.y * grid.Width() + at.x] = true;
            queue.push_back(at);
        }
    return queue.size();
}

void Block(CTileGrid& grid, tagPOINT at, int width, int height)
{
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) grid.Set({at.x + x, at.y + y}, CTileGrid::Blocked);
}

void Lakes(CTileGrid& grid)
{
    std::mt19937 random(1);
    for (int i = 0; i < 900; ++i)
        Block(grid, {5 + int(random() % 630), 5 + int(random() % 480)}, 2 + random() % 12, 2 + random() % 9);
}

void Walls(CTileGrid& grid)
{
    for (int i = 0; i < 12; ++i) Block(grid, {50 * (i + 1), i % 2 ? 2 : 0}, 2, CTileGrid::kMaxHeight - 2);
}

// Across the largest map.
void Way(benchmark::State& state, void (*build)(CTileGrid&))
{
    CTileGrid grid;
    grid.create(CTileGrid::kMaxWidth, CTileGrid::kMaxHeight);
    build(grid);
    const tagPOINT start{0, 0}, goal{CTileGrid::kMaxWidth - 1, CTileGrid::kMaxHeight - 1};
    PathFinder finder(grid);
    if (finder.FindPathAStar(start, goal).empty()) state.SkipWithError("no way");
    Beside(state, [&] { return finder.FindPathAStar(start, goal); }, [&] { return BreadthFirst(grid, start, goal); });
}
BENCHMARK_CAPTURE(Way, Lakes, Lakes)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Way, Walls, Walls)->UseManualTime()->Unit(benchmark::kMillisecond);

} // namespace
