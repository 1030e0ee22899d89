/*
 * Checks the finding of ways at three scales: over the tiles of one map, along drawn lines that
 * meet in graph points, and over the exits between scenes. Small maps written as text give a grid,
 * a start and a goal, and the way found is drawn back into text to be compared. Random maps check
 * the tile search against the grid's own Connected, and the search in portions against the one in
 * a single call. The finders work on the grid they were given, so later changes to its tiles
 * count.
 */
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Map/PathFinder.h"
#include "Game/Object/Map/PathGraph.h"
#include "Tests/Support.h"

namespace {

// "#" is blocked, "a" the start, "b" the goal.
struct Map {
    // The first row sets the width, so the other rows must be at least as long.
    explicit Map(std::vector<std::string> rows)
    {
        EXPECT_TRUE(grid.create(rows[0].size(), rows.size()));
        for (int y = 0; y < grid.Height(); ++y)
            for (int x = 0; x < grid.Width(); ++x) {
                if (rows[y][x] == '#') grid.Set({x, y}, CTileGrid::Blocked);
                if (rows[y][x] == 'a') start = {x, y};
                if (rows[y][x] == 'b') goal = {x, y};
            }
    }

    // The map with the way drawn into it, by the numbers of its points.
    std::string Drawn(std::span<const tagPOINT> way) const
    {
        std::string drawn;
        for (int y = 0; y < grid.Height(); ++y, drawn += '\n')
            for (int x = 0; x < grid.Width(); ++x) {
                // The first match counts, so a tile that the way enters twice would show its
                // earlier number. Numbers start again at 0 after 36 points.
                const auto at = std::ranges::find(way, tagPOINT{x, y});
                drawn += at != way.end()               ? "0123456789abcdefghijklmnopqrstuvwxyz"[(at - way.begin()) % 36]
                         : grid.IsFree(tagPOINT{x, y}) ? '.'
                                                       : '#';
            }
        return drawn;
    }

    CTileGrid grid;
    tagPOINT start, goal;
};

} // namespace

TEST(Routes, WaysKeepTheirHeadingAndCutCorners)
{
    // The first drawing is from FindPathAStar, which names each tile of the way. The second is
    // from findPathEX, which names only a few points to head for, and these need not lie in one of
    // the eight directions: from 0 to 1 in the second case it is five tiles across and one up.
    const struct {
        std::vector<std::string> map;
        const char *far, *near;
    } cases[] = {
        {{"a....b"}, "012345\n", "0....1\n"},
        {{
             "................",
             ".a....#.........",
             "......#.........",
             "......#....b....",
             "......#.........",
         },
         "......567.......\n"
         ".01234#..8......\n"
         "......#...9.....\n"
         "......#....a....\n"
         "......#.........\n",
         "......1.........\n"
         ".0....#.........\n"
         "......#.........\n"
         "......#....2....\n"
         "......#.........\n"},
        // Between two blocked tiles.
        {{"a.....", "....#.", "..##.#", "..###b"},
         "0.....\n.123#.\n..##4#\n..###5\n",
         "0.....\n...1#.\n..##.#\n..###2\n"},
        // No corner is cut by way of the far end of the map.
        {{"....", "....", "...#", ".#.a", "b###"}, "....\n....\n.21#\n3#.0\n4###\n", "....\n....\n.1.#\n2#.0\n3###\n"},
    };
    for (const auto& [rows, far, near] : cases) {
        Map map(rows);
        PathFinder finder(map.grid);
        EXPECT_EQ(map.Drawn(finder.FindPathAStar(map.start, map.goal)), far);
        EXPECT_EQ(map.Drawn(finder.findPathEX(map.start, map.goal)), near);
    }
}

TEST(Routes, OnAnyMapEachStepIsFreeAndAWayIsFoundWhereThereIsOne)
{
    // The seed is fixed and the generator's numbers are set by the standard, so a failing map
    // comes up again on the next run.
    std::mt19937 random(1);
    int found = 0;
    for (int round = 0; round < 300; ++round) {
        const int width = 2 + random() % 40, height = 2 + random() % 40;
        std::vector<std::string> rows(height, std::string(width, '.'));
        for (std::string& row : rows)
            for (char& tile : row)
                if (random() % 100 < 45) tile = '#';
        // Start and goal are written after the walls, so neither can end up blocked.
        rows[0][0] = 'a';
        rows[height - 1][width - 1] = 'b';
        Map map(rows);
        PathFinder finder(map.grid);
        const auto way = finder.FindPathAStar(map.start, map.goal);
        ASSERT_EQ(way.empty(), !map.grid.Connected(map.start, map.goal));
        if (way.empty()) continue;
        ++found;
        // The search in portions gets a finder of its own, so nothing is left over from the search
        // before.
        PathFinder slow(map.grid);
        auto sought = slow.SeekPath(map.start, map.goal, 10);
        // One call with 10 must not come back with a way of more than ten steps, that is eleven
        // points.
        EXPECT_FALSE(sought && way.size() > 11);
        // An empty answer means the search is not done yet, so the same question is asked again.
        // The limit of 200 keeps a search that never ends from hanging the test.
        for (int steps = 0; !sought && steps < 200; ++steps) {
            if (steps == 3) slow.SeekPath(map.goal, map.start, 10); // another one ends it
            sought = slow.SeekPath(map.start, map.goal, 10);
        }
        ASSERT_TRUE(sought);
        EXPECT_TRUE(std::ranges::equal(*sought, way)) << "the same way, in steps";
        EXPECT_EQ(way.front(), map.start);
        EXPECT_EQ(way.back(), map.goal);
        for (size_t i = 1; i < way.size(); ++i) {
            ASSERT_TRUE(map.grid.IsFree(way[i]));
            ASSERT_TRUE(std::ranges::count(kSteps, way[i] - way[i - 1])) << map.Drawn(way);
        }
    }
    // Without this the test would pass even if nearly all maps were closed and no way was ever
    // compared.
    EXPECT_GT(found, 50);
}

TEST(Routes, GoalsAndEndsThatAreNotFree)
{
    Map map({
        "..........",
        "....###...",
        "....###...",
        "a...###...",
        "....###...",
    });
    PathFinder finder(map.grid);
    EXPECT_EQ(finder.FindPathAStar({0, 3}, {4, 4}).back(), (tagPOINT{9, 0}))
        << "the first free tile up and to the right";
    EXPECT_EQ(finder.FindPathAStar({5, 2}, {5, 0}).size(), 0u) << "walled in";
    EXPECT_EQ(finder.FindPathAStar({5, 1}, {5, 0}).size(), 2u) << "who stands on a blocked tile may leave it";
    EXPECT_EQ(finder.FindPathAStar({0, 3}, {0, 3}).size(), 1u);
    EXPECT_TRUE(finder.FindPathAStar({0, 3}, {10, 3}).empty()) << "beyond the edge";
    EXPECT_TRUE(finder.FindPathAStar({-1, 3}, {0, 3}).empty());

    // The finder is not built anew: it has to notice the changed tile by itself. The way is now
    // (5,2), (5,1), (5,0).
    map.grid.Clear({5, 1}, CTileGrid::Blocked);
    EXPECT_EQ(finder.FindPathAStar({5, 2}, {5, 0}).size(), 3u) << "the server opened the wall";
}

TEST(Routes, ALongWayIsCutWithoutLosingItsCorners)
{
    Map map({
        "a.........",
        "#########.",
        "b.........",
    });
    PathFinder finder(map.grid);
    // The whole way has 19 points: nine along the top, one in the gap and nine back. With 10
    // allowed, the points around the gap stay and the straight parts are thinned out. With 3, just
    // the start, the last tile before the gap and the goal are left.
    EXPECT_EQ(map.Drawn(finder.FindPathAStar(map.start, map.goal, 10)), "012345..6.\n#########7\n9.......8.\n");
    EXPECT_EQ(map.Drawn(finder.FindPathAStar(map.start, map.goal, 3)), "0.......1.\n#########.\n2.........\n");
}

TEST(Routes, OnePathIsWalkedWithStopsWhereItTurns)
{
    // A tile is 36 by 24, and points lie in its middle: tile (1,0) gives 1*36+18 = 54 and 12. The
    // tile he stands on is left out. He stops at (2,0), where the way turns diagonal, and at the
    // end.
    const tagPOINT way[] = {{0, 0}, {1, 0}, {2, 0}, {3, 1}, {4, 2}};
    std::string points;
    for (const WORLD_POS& point : WalkingPoints(way))
        points += std::to_string(int(point.x)) + "," + std::to_string(int(point.y)) + (point.stop ? " stop " : " ");
    EXPECT_EQ(points, "54,12 90,12 stop 126,36 162,60 stop ");
}

TEST(Routes, WayPointsWhereLinesMeet)
{
    CTileGrid grid;
    grid.create(20, 20);
    CPathGraph graph(grid);
    // The lines are in pixels: 240 / 24 is row 10 and 360 / 36 is column 10, so they cross at tile
    // (10,10), which becomes a graph point once both are drawn. Tile (3,3) is on neither line and
    // has no way.
    for (const char* points : {"0,240 684,240", "360,0 360,456"}) graph.MakePathLine(*graph.CreatePolyLine(points));
    graph.MakePathGraphPoint();
    const std::vector<tagPOINT> path{{0, 10}, {10, 10}, {10, 0}};
    EXPECT_EQ(graph.FindGraphPath({0, 10}, {10, 0}), path);
    EXPECT_EQ(grid.Flags({10, 10}), CTileGrid::PathLine | CTileGrid::GraphPoint);
    EXPECT_TRUE(graph.FindGraphPath({0, 10}, {3, 3}).empty());
}

TEST(Routes, OverScenesToAFarOne)
{
    // From 1 to 6 the ways over 2 and 4 and over 3 and 5 are equally long, and the exit listed
    // first wins. From 1 to 8 would take five scenes, 1 2 4 6 8, and gives nothing, though 6 to 8
    // works. Exit 99 and starts outside the 8 scenes must do no harm.
    CSceneExits exits(8);
    exits.Set(1, {2, 3});
    exits.Set(2, {1, 4});
    exits.Set(3, {1, 5});
    exits.Set(4, {2, 3, 6});
    exits.Set(5, {3, 7, 6});
    exits.Set(6, {8});
    exits.Set(7, {99});
    const struct {
        int from, to;
        std::vector<int> scenes;
    } cases[] = {
        {1, 2, {1, 2}}, {1, 6, {1, 2, 4, 6}}, {6, 8, {6, 8}}, {1, 8, {}},
        {1, 1, {}},     {7, 1, {}},           {-5, 1, {}},    {99, 1, {}},
    };
    for (const auto& [from, to, scenes] : cases) EXPECT_EQ(FindCrossMapPath(exits, from, to), scenes) << from << to;
}
