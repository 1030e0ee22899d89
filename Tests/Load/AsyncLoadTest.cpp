// Pictures that are read beside the game, and fetched from the server when they are old or not there.
#include "Engine/Base/SystemSetting.h"
#include "Engine/Load/AsyncDownLoadMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Procedure/Chunk.h"
#include "Host/Window/Window.h"
#include "LoadingFixture.h"
#include "Stage/Batch.h"
#include "Stage/Inside.h"
#include "Stage/Loop.h"
#include "Stage/Motion.h"
#include "Stage/Picture.h"
#include "Stage/Screen.h"

using namespace test;

namespace {

class AsyncLoadTest : public LoadingTest {
protected:
    AsyncLoadTest()
    {
        stage::Host::clock([this] { return now; });
        RegisterPictureCaches();
        CAsyncLoadMgr::GetMe();
        host::Window::open(100, 100);
        stage::Screen::design({100, 100});
        stage::Loop::show(stage::Ref<stage::Node>::make());
    }
    ~AsyncLoadTest() override
    {
        stage::Loop::show(nullptr);
        TextureCache()->dropUnused();
    }

    // What the middle of the screen shows with this picture there.
    stage::Bytes Shown(const std::string& path) { return Shown(stage::Picture::make(path)); }
    stage::Bytes Shown(const stage::Ref<stage::Node>& picture)
    {
        picture->position({50, 50});
        stage::Loop::root()->attach(picture);
        stage::Loop::step(0.025);
        const auto shot = stage::Screen::shot();
        stage::Loop::root()->detach(*picture);
        return shot->rgba;
    }
    int Fetched(const std::string& name)
    {
        int lines = 0;
        const std::string asked = server->Asked(), line = "/chunk/" + name + "\n";
        for (size_t at = asked.find(line); at != asked.npos; at = asked.find(line, at + 1)) ++lines;
        return lines;
    }

    int64_t now = 1'000'000'000'000;
};

// A wolf that is one frame of a sheet.
class FigureTest : public AsyncLoadTest {
protected:
    const std::string name = "ArtRes/wolf", picture = name + ".png", sheet = name + ".plist";

    FigureTest() { app = test::folder() + "app/"; }

    void StartAnew(bool upToTheButton = true)
    {
        SpriteFrameCache()->drop(sheet);
        stage::Inside::dropSheets();
        TextureCache()->drop(picture);
        Start();
        strChunk().createDownloadedDir();
        if (upToTheButton) AskServer();
    }
    stage::Ref<stage::Picture> Wolf() const
    {
        SpriteFrameCache()->load(sheet);
        return stage::Picture::make(SpriteFrameCache()->find(name));
    }
    std::string Colour(const stage::Ref<stage::Picture>& wolf) { return Colour(wolf, wolf); }
    std::string Colour(const stage::Ref<stage::Picture>& wolf, const stage::Ref<stage::Node>& around)
    {
        EXPECT_TRUE(Until([&] { return wolf->texture()->ready(); }));
        const stage::Bytes shot = Shown(around);
        const char* const middle = &shot[(50 * 100 + 50) * 4];
        return middle[0] ? "red" : middle[1] ? "green" : middle[2] ? "blue" : "none";
    }
};

} // namespace

TEST_F(AsyncLoadTest, TheOldPictureShowsUntilTheNewOneIsHere)
{
    const std::string name = "ArtRes/a.png";
    const auto isReady = [&] { return TextureCache()->addImage(name)->ready(); };
    Serve();
    AskServer();
    Settings().DownLoadCheck = 0;
    EXPECT_FALSE(isReady());
    Settings().DownLoadCheck = 1; // from now on it may come
    EXPECT_EQ(TextureCache()->addImage(name)->size(), stage::Size(16, 8));
    const stage::Bytes nothing = Shown(name);
    EXPECT_TRUE(Until(isReady));
    const stage::Bytes old = Shown(name);
    EXPECT_TRUE(old != nothing);
    EXPECT_TRUE(assets->Save(here));
    TextureCache()->drop(name);

    server.reset();
    Offer(name, stage::Files::read(SOURCE "Tests/Stage/Pictures/grey16.png"));
    Serve();
    Start();
    AskServer();
    server->Put("/chunk/" + name, "slow=500");
    EXPECT_TRUE(Until(isReady));
    EXPECT_TRUE(Shown(name) == old);
    EXPECT_TRUE(Until([&] { return Shown(name) != old; }));
    EXPECT_FALSE(assets->CheckUpdateResParam(name));

    // It is on the screen before the server tells that there is a new one, which has another size.
    const stage::Bytes second = Shown(name);
    const auto shown = stage::Picture::make(name);
    EXPECT_TRUE(assets->Save(here));
    server.reset();
    Offer(name, stage::Files::read(SOURCE "Tests/Stage/Pictures/white.png"));
    Serve();
    Start();
    AskServer();
    EXPECT_TRUE(Until([&] { return Shown(name) != second; }));
    shown->flip(false, false); // lays it out anew
    EXPECT_TRUE(Shown(shown) == second);
    EXPECT_EQ(stage::Picture::make(name)->size(), stage::Size(100, 20));
}

TEST_F(AsyncLoadTest, APictureOnViewChangesWithAnUpdate)
{
    const std::string name = "ArtRes/a.png";
    Serve();
    AskServer();
    const auto shown = stage::Picture::make(name);
    for (const bool updated : {false, true}) {
        const stage::Bytes before = Shown(shown);
        if (updated) {
            Offer(name, stage::Files::read(SOURCE "Tests/Stage/Pictures/grey16.png"));
            Serve();
            assets->RequestServerVersion();
        }
        EXPECT_TRUE(Until([&] { return Shown(shown) != before; })) << updated;
    }
}

TEST_F(AsyncLoadTest, AFullDownloadShowsWhatCouldNotComeByItself)
{
    static int told = 0;
    Serve();
    AskServer();
    Settings().DownLoadCheck = 0;
    const auto icon = TextureCache()->addImage("ArtRes/a.png");
    EXPECT_FALSE(TextureCache()->addImage("ArtRes/b.jpg", [](int64_t, int64_t) { ++told; }));
    server.reset();
    Offer("ArtRes/a.png", stage::Files::read(SOURCE "Tests/Stage/Pictures/white.png")); // it has grown meanwhile
    Serve();
    assets->RequestServerVersion();
    EXPECT_TRUE(Until([&] {
        const ImageParam* const next = assets->GetImageImfo("ArtRes/a.png");
        return next && next->width == 100;
    }));
    assets->DownLoadAllRes();
    EXPECT_TRUE(Until([&] { return icon->ready() && told == 2; })); // at once, and when it came
    EXPECT_EQ(icon->size(), stage::Size(100, 20));
    Settings().DownLoadCheck = 1;
}

TEST_F(FigureTest, KeepsItsPlacesUntilItsNewPictureIsHere)
{
    PutFigure(app, name, "colour.png", 0, 0);
    std::string old = "red";
    for (const auto& [pixels, x, y, next] : {std::tuple("interlaced.png", 8, 0, "blue"), {"frame.png", 1, 1, "red"}}) {
        SCOPED_TRACE(next);
        server.reset();
        PutFigure(source, name, pixels, x, y);
        Serve();
        expectLog("the code = 500");
        server->Put("/chunk/" + picture, "status=500");
        for (int starts = 0; starts < 2; ++starts) {
            StartAnew();
            EXPECT_EQ(Colour(Wolf()), old);
        }

        // Whoever moves on with the old one keeps it whole, also beside a new one, and when the phone takes the
        // surface.
        const auto moving = Wolf();
        moving->run(stage::Motion::forever(stage::Motion::frames({SpriteFrameCache()->find(name)}, 0.01f)));
        server->Put("/chunk/" + picture);
        EXPECT_TRUE(Until([&] { return now += 100'000, !assets->CheckUpdateResParam(picture); }));
        EXPECT_EQ(Colour(Wolf()), next);
        const auto pack = stage::Batch::make(picture);
        pack->attach(moving);
        for (const bool taken : {false, true}) {
            if (taken) {
                stage::Host::surfaceGone();
                host::Window::close();
                host::Window::open(100, 100);
            }
            for (int i = 0; i < 3; ++i) Shown(pack);
            EXPECT_EQ(Colour(moving, pack), old) << taken;
        }
        EXPECT_TRUE(assets->Save(here));
        old = next;
        StartAnew(false); // as the login window shows it
        EXPECT_EQ(Colour(Wolf()), old);
    }

    // Offered no more, the last one stays whole, since nothing lies beneath.
    server.reset();
    for (const std::string& file : {picture, sheet})
        for (const std::string& folder : {source, app}) ::unlink((folder + file).c_str());
    for (const char* map : {"map/m02/m02_0000_0000.jpg", "map/m03/m03_0000_0000.jpg"}) {
        Offer(map, stage::Files::read(source + "ArtRes/b.jpg"));
        Serve();
        StartAnew();
        EXPECT_EQ(Colour(Wolf()), old);
    }
}

TEST_F(FigureTest, InAPacketBringsItsPlaces)
{
    const std::string package = client + "chunk_001/";
    PutFigure(package, name, "colour.png", 0, 0);
    for (const std::string& folder : {package, here}) { // it came singly before
        Put(folder + "imageinfo.txt", picture + "\t16\t8\t8\t1\t1\t0\n");
        Put(folder + "plistinfo.txt", sheet + "\t" + picture + "\t" + name + "\t20\t20\t8\t8\t0\t0\t8\t8\n");
    }
    PutFigure(here, name, "frame.png", 6, 0); // as the packet does
    Put(here + "packetinfo.txt", picture + "\t1\n" + sheet + "\t1\n");
    Serve();
    for (const bool upToTheButton : {false, true}) {
        StartAnew(upToTheButton);
        EXPECT_TRUE(upToTheButton || Until([this] { return assets->GetPlistParam(sheet); }));
        EXPECT_EQ(Colour(Wolf()), "red") << upToTheButton;
    }
}

TEST_F(AsyncLoadTest, AFailedFetchIsTriedAgainAfterTenSeconds)
{
    const std::string name = "ArtRes/a.png", tile = "map/m01/m01_0000_0000.jpg";
    Serve();
    AskServer();
    expectLog("the code = 404");
    for (const auto& path : {name, tile}) {
        SCOPED_TRACE(path);
        const auto use = [&] { return TextureCache()->addImage(path)->ready(); };
        server->Put("/chunk/" + path, "status=404");
        server->Asked();
        for (int failed = 0; failed < 2; ++failed) {
            for (int i = 0; i < 300; ++i, Frame()) use();
            EXPECT_EQ(Fetched(path), 1);
            now += 10'001'000;
        }
        server->Put("/chunk/" + path);
        EXPECT_TRUE(Until(use));
    }

    // One that takes longer isn't fetched a second time beside the first.
    server->Put("/chunk/ArtRes/b.jpg", "slow=2000");
    server->Asked();
    const auto use = [] { return TextureCache()->addImage("ArtRes/b.jpg")->ready(); };
    for (int i = 0; i < 30; ++i, Frame()) {
        EXPECT_FALSE(use());
        now += 1'000'000;
    }
    EXPECT_TRUE(Until(use));
    EXPECT_EQ(Fetched("ArtRes/b.jpg"), 1);
}

TEST_F(AsyncLoadTest, WhoeverWaitsForAPictureIsCalled)
{
    static std::map<int64_t, int64_t> told;
    const auto tell = [](int64_t key, int64_t value) { told[key] += value; };
    Serve();
    AskServer();
    EXPECT_FALSE(TextureCache()->addImage("ArtRes/a.png", tell, 1, 5));
    EXPECT_FALSE(TextureCache()->addImage("ArtRes/a.png", tell, 2, 6));
    EXPECT_TRUE(
        Until([&] { return told == std::map<int64_t, int64_t>{{1, 10}, {2, 12}}; })); // at once, and when it came
    EXPECT_TRUE(TextureCache()->addImage("ArtRes/a.png", tell, 1, 5));

    expectLog("the code = 404");
    server->Put("/chunk/ArtRes/b.jpg", "status=404");
    EXPECT_FALSE(TextureCache()->addImage("ArtRes/b.jpg", tell, 3, 7));
    for (int i = 0; i < 300; ++i) Frame();
    server->Put("/chunk/ArtRes/b.jpg");
    CGameProcedure::EnterBackGround(true); // where he sees none
    now += 10'001'000;
    for (int i = 0; i < 300; ++i) Frame();
    EXPECT_EQ(told[3], 7);
    CGameProcedure::EnterBackGround(false);
    now += 10'001'000;
    EXPECT_TRUE(Until([&] { return told[3] == 14; })) << "nobody has asked again";
}

TEST_F(AsyncLoadTest, OnePictureForEachInterval)
{
    using Clock = std::chrono::steady_clock;
    stage::Workers::g_nHurry = 1;
    CAsyncLoadMgr& loader = *CAsyncLoadMgr::GetMe();
    stage::Files::makeFolder(here + "ArtRes/UI");
    stage::Files::replace(here + "ArtRes/UI/broken.png", "\x89PNG\r\n\x1a\nbut not for long");
    stage::Files::replace(here + "ArtRes/UI/a.png", stage::Files::read(source + "ArtRes/a.png"));
    const auto take = [&](int interval, std::initializer_list<const char*> names) {
        loader.SetUIInterValTime(interval);
        loader.SetUIInterValTime(-1);
        const auto start = Clock::now();
        for (const char* name : names) loader.LoadFile("ArtRes/UI/" + std::string(name));
        EXPECT_TRUE(Until([&] { return loader.IsIdle(); }));
        return Clock::now() - start;
    };
    using namespace std::chrono_literals;
    expectLog("picture ArtRes/UI/broken.png: ");
    take(0, {"a.png"});
    EXPECT_GE(take(50, {"a.png", "gone.png", "a.png", "a.png"}), 150ms);
    EXPECT_LT(take(10'000, {"a.bmp", "a.bmp"}), 5s);
    EXPECT_LT(take(0, {"broken.png", "a.png", "gone.png"}), 5s);
}

TEST_F(AsyncLoadTest, PackagesComeUnpackedAndNamesStayInside)
{
    Serve();
    CAsyncDownLoadQueue packages(2, EDownLoadQueueType::Packages);
    packages.DownLoadFile("map/m01");
    packages.DownLoadFile("../../map/m01");
    EXPECT_TRUE(Until([&] { return !stage::Files::read(here + "map/m01/m01_0000_0001.jpg").empty(); }));
    EXPECT_EQ(Fetched("map/m01.zip"), 1);
    CAssetsMgr::Release();
}
