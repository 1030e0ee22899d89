#include "Engine/Base/Records/Scene.h"
#include "Engine/Load/TextureCache.h"
#include "Stage/Files.h"
#include "Tests/Phone.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class MapLoad : public WorldTest {
protected:
    MapLoad()
    {
        RegisterPictureCaches();
        Host::folders(folder(), folder() + "own");
        Files::makeFolder(folder() + "map/wwm");
    }

    bool load(const std::string& text)
    {
        EXPECT_TRUE(world.SetMap("town", 64, 64));
        world.DistoryMap();
        Files::replace(folder() + "map/wwm/town.tmx", text);
        return LoadMapWWM("town");
    }
    void look(int left, int top)
    {
        CWorldManager::m_nViewLeftX = left;
        CWorldManager::m_nViewLeftY = top;
        CWorldManager::m_nViewRightX = left + 500;
        CWorldManager::m_nViewRightY = top + 300;
        world.Ground().Follow();
    }
};

std::string group(const char* name, const char* place)
{
    return "<map><objectgroup name='" + std::string(name) + "'><object " + place + "/></objectgroup></map>";
}

} // namespace

static const test::Alone alone("MapLoad");

TEST_F(MapLoad, RectanglesMarkTheTilesTheyReachInto)
{
    const struct {
        const char* place;
        tagPOINT first, last; // blocked, and nothing around them
    } cases[] = {{"x='30' y='20' width='20' height='10'", {0, 0}, {1, 0}},
                 {"x='720' y='240' width='36' height='24'", {20, 10}, {20, 10}},
                 {"x='36' y='24' width='46' height='31'", {1, 1}, {2, 2}},
                 {"x='36' y='24' width='45' height='30'", {1, 1}, {1, 1}},
                 {"x='-2000000000' y='1200' width='2147483647' height='2147483647'", {0, 50}, {63, 63}},
                 {"x='2147483647' y='2147483647' width='2147483647' height='2147483647'", {9, 9}, {0, 0}}};
    for (const auto& c : cases) {
        EXPECT_TRUE(load(group("Block", c.place))) << c.place;
        for (int y = 0; y < 64; ++y)
            for (int x = 0; x < 64; ++x)
                ASSERT_EQ(!world.Tiles().IsFree(tagPOINT{x, y}),
                          x >= c.first.x && x <= c.last.x && y >= c.first.y && y <= c.last.y)
                    << c.place << ": " << x << " " << y;
    }
    EXPECT_TRUE(load(group("Covering", "x='0' y='0' width='36' height='24'")));
    EXPECT_EQ(world.Tiles().Flags({0, 0}), uint32_t(CTileGrid::Covering));
    EXPECT_TRUE(load(group("Decoration", "x='0' y='0' width='36' height='24'")));
    EXPECT_EQ(world.Tiles().Flags({0, 0}), 0u);
}

TEST_F(MapLoad, ABrokenFileLeavesAnOpenMap)
{
    expectLog("map/wwm/town.tmx:1: ");
    std::string deep;
    for (int i = 0; i < 100'000; ++i) deep += "<map>";
    for (const std::string& text : {std::string(), std::string("<map"), std::string("<map/>"), deep}) {
        EXPECT_FALSE(load(text));
        EXPECT_TRUE(world.Tiles().IsFree(tagPOINT{0, 0}));
    }
    Files::replace(folder() + "secret.tmx", group("Block", "x='0' y='0' width='36' height='24'"));
    EXPECT_FALSE(LoadMapWWM("../../secret"));
    EXPECT_FALSE(LoadMapRes("1_nowhere"));
}

TEST_F(MapLoad, TheGroundIsThereWhereOneLooks)
{
    table<_DBC_SCENE_CITY>(701, {"1\ttown\ttown"});
    look(0, 0);
    EXPECT_EQ(objects.Count(), 0) << "the scene isn't known yet";
    world.SetMapID(1);
    look(0, 0);
    EXPECT_EQ(objects.Count(), 4 * 3 + 1); // up to 788 × 540 points, and one coarse square
    EXPECT_TRUE(TextureCache()->find("map/town/town_0002_0003.jpg")) << "its row, then its column";
    const auto& ground = CRenderSystem::Layer(LAYER_SURFACE).children();
    const int first = objects.Count();
    look(10, 10);
    EXPECT_EQ(objects.Count(), first);
    look(2304 - 500, 1536 - 300); // the far corner
    EXPECT_EQ(objects.Count(), 4 * 3 + 4);
    EXPECT_EQ(ground.size(), 12u);
    for (const auto& square : ground) EXPECT_LT(square->position().x, 2304);
    for (const char* time : {"first", "again"}) {
        SCOPED_TRACE(time);
        world.DistoryMap();
        EXPECT_EQ(objects.Count(), 0);
        EXPECT_EQ(ground.size(), 0u);
        look(0, 0);
        EXPECT_EQ(objects.Count(), first) << "also the coarse ground";
    }
    world.DistoryMap();

    EXPECT_TRUE(world.SetMap("../town", 64, 64));
    look(0, 0);
    EXPECT_EQ(objects.Count(), 0);
}

TEST_F(MapLoad, WithoutMemoryTheGroundIsPlainWhereOneLooksByThen)
{
    static int64_t freeMemory = 1;
    class Phone : public CPlatformHelper {
        int64_t getMensFree() override { return freeMemory; }
    };
    playOn<Phone>();
    Host::folders(SOURCE "Resources/", folder() + "own");
    world.SetMapID(1);
    const auto& ground = CRenderSystem::Layer(LAYER_SURFACE).children();
    look(0, 0);
    look(2304 - 500, 1536 - 300);
    EXPECT_TRUE(ground.empty());
    GetCallBackFunctionMgr()->Tick();
    EXPECT_EQ(ground.size(), 12u);
    for (const auto& square : ground)
        EXPECT_EQ(static_cast<const Picture&>(*square).texture(), TextureCache()->find("ArtRes/MiniMap/mapneicun.jpg"));
    freeMemory = 0; // not known
}

TEST_F(MapLoad, TheSampleTownCanBeWalked)
{
    Host::folders(SOURCE "Resources/", folder() + "own");
    EXPECT_TRUE(LoadMapWWM("town"));
    EXPECT_TRUE(LoadMapRes("1_town"));
    const tagPOINT hero{20, 20};
    for (const tagPOINT place : {tagPOINT{24, 18}, {30, 20}, {25, 24}}) // the elder and the wolf
        EXPECT_TRUE(world.Tiles().IsFree(place) && world.Tiles().Connected(hero, place)) << place.x;
    EXPECT_FALSE(world.Tiles().IsFree(tagPOINT{20, 10})) << "the well";
}
