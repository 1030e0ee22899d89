// The client and an update server that may misbehave in every way.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Procedure/Chunk.h"
#include "LoadingFixture.h"
#include "Tests/Stage/SoundFile.h"

#include <filesystem>

using namespace test;
using stage::Files::read;

TEST_F(LoadingTest, KnowsTheServersFilesFromTheSecondStartOn)
{
    Serve();
    EXPECT_FALSE(assets->CheckUpdateResParam("ArtRes/a.png")); // nothing is known yet
    AskServer();
    EXPECT_NE(server->Asked().find("config.zip"), std::string::npos);
    EXPECT_TRUE(assets->CheckUpdateResParam("ArtRes/a.png"));
    EXPECT_FALSE(assets->CheckUpdateResParam("ArtRes/b.plist"));
    EXPECT_TRUE(assets->CheckUpdateMapResParam("map/m01/m01_0000_0000.jpg"));
    ASSERT_NE(assets->GetImageImfo("ArtRes/a.png"), nullptr);
    EXPECT_EQ(assets->GetImageImfo("ArtRes/a.png")->width, 16);

    assets->DownLoadResOver("ArtRes/a.png");
    assets->DownLoadResOver("map/m01/m01_0000_0000.jpg");
    EXPECT_FALSE(assets->CheckUpdateResParam("ArtRes/a.png"));
    EXPECT_FALSE(assets->CheckUpdateMapResParam("map/m01/m01_0000_0000.jpg"));
    EXPECT_TRUE(assets->Save(here));

    Start();
    AskServer();
    EXPECT_EQ(server->Asked(), "GET /chunk/server_chunk_version.xml\n");
    EXPECT_FALSE(assets->CheckUpdateResParam("ArtRes/a.png"));
    EXPECT_TRUE(assets->CheckUpdateResParam("ArtRes/b.jpg"));

    // What an earlier client has taken for a sound isn't one.
    assets->DownLoadResOver("Sound/click.wav");
    EXPECT_TRUE(assets->Save(here));
    for (const char* stored : {"click", "<html>"}) {
        stage::Files::makeFolder(here + "Sound");
        stage::Files::replace(here + "Sound/click.wav", stored);
        Start();
        AskServer();
        EXPECT_EQ(assets->CheckUpdateResParam("Sound/click.wav"), *stored == '<');
    }

    expectLog("gave something else");
    server->Put("/chunk/server_chunk_version.xml", "page");
    Start();
    AskServer();
    EXPECT_EQ(server->Asked().find("config.zip"), std::string::npos); // the last known version is the same

    // Nobody stays outside for a server that says nothing.
    expectLog("the res = 42");
    for (const char* list : {"resimageinfo.txt", "mapimageinfo.txt"}) // there may be nothing to fetch
        stage::Files::replace(here + list, "ArtRes/a.png\t0\t9\n");
    AssetsManager::s_nSilence = 300;
    server->Put("/chunk/server_chunk_version.xml", "silent");
    Start();
    AskServer();
    EXPECT_EQ(server->Asked(), "GET /chunk/server_chunk_version.xml\n");
    AssetsManager::s_nSilence = 15'000;
    server->Put("/chunk/server_chunk_version.xml");

    expectLog("names a file for elsewhere: ../a.png");
    stage::Files::replace(here + "resimageinfo.txt", "../a.png\t1\t9\nArtRes/a.png\t1\t9\n");
    Start();
    AskServer();
    EXPECT_TRUE(assets->CheckUpdateResParam("ArtRes/a.png"));
    EXPECT_FALSE(assets->CheckUpdateResParam("../a.png"));

    // A list is gone, or says nothing: the version alone is worth nothing.
    const std::function<void()> losses[] = {[&] { ::unlink((here + "mapimageinfo.txt").c_str()); },
                                            [&] { stage::Files::replace(here + "resimageinfo.txt", ""); }};
    for (const auto& lose : losses) {
        lose();
        Start();
        AskServer();
        EXPECT_NE(server->Asked().find("config.zip"), std::string::npos);
        EXPECT_TRUE(assets->CheckUpdateResParam("ArtRes/b.jpg"));
    }
}

TEST_F(LoadingTest, APackageThatIsHereDoesNotComeAgain)
{
    const std::string path = "/chunk/updatapacket.zip", archive = test::folder() + "served" + path;
    const std::string name = "Data/help.txt", old = read(source + name);
    const auto comes = [&](const std::string& content) {
        EXPECT_TRUE(Package());
        EXPECT_TRUE(read(here + name) == content);
    };
    Serve();
    const stage::Bytes first = read(archive);
    comes(old);
    const auto written = std::filesystem::last_write_time(here + name);
    server->Put(path, "stop=1000"); // no more than that is needed
    comes(old);
    EXPECT_EQ(std::filesystem::last_write_time(here + name), written);
    stage::Files::replace(here + name, "damaged");
    comes(old);
    server->Put(path);
    expectLog("can not read zip file");
    stage::Bytes worn = read(here + "updatapacket.zip");
    ++worn[worn.size() / 2];
    stage::Files::replace(here + "updatapacket.zip", worn);
    stage::Files::replace(here + name, "damaged");
    comes(old);
    std::filesystem::remove(here + "updatapacket.zip"); // he has cleared it away
    comes(old);

    // Another one is never taken for it, whatever the server knows of parts and of what has changed.
    std::map<std::string, stage::Bytes> others;
    for (const std::string& content : {"as long" + old.substr(7), "longer" + old, old.substr(5'000)}) {
        Offer(name, content);
        Serve();
        others[content] = read(archive);
    }
    expectLog("down load end file");
    expectLog("can not open file");
    const std::pair<const char*, bool> manners[] = {{"", true},
                                                    {"whole", true},
                                                    {"careless", true},
                                                    {"careless", false},
                                                    {"status=206&times=1", true},
                                                    {"status=416&times=1", true}};
    for (const auto& [manner, hasMark] : manners)
        for (const auto& [content, other] : others) {
            SCOPED_TRACE(manner + std::to_string(content.size()));
            server->Put(path);
            stage::Files::replace(archive, first);
            comes(old);
            if (hasMark) stage::Files::replace(archive, other);
            server->Put(path, manner, hasMark ? "" : other);
            comes(content);
        }
}

TEST_F(LoadingTest, OnlyWhatWasFetchedEverGoes)
{
    namespace fs = std::filesystem;
    app = test::folder() + "app/";
    const std::string gone = "Data/gone.txt", his = client + "settings.txt", link = here + "Data/link.txt";
    const std::string names[] = {gone,
                                 "../settings.txt",
                                 his,
                                 "",
                                 "Data",
                                 "data/help.txt",
                                 "imageinfo.txt",
                                 "./imageinfo.txt",
                                 "linked/settings.txt",
                                 "Data/link.txt"};
    for (const std::string note : {"local_resimageinfo.txt", "packetinfo.txt"}) {
        SCOPED_TRACE(note);
        fs::remove_all(client);
        std::string noted;
        for (const std::string& name : names) {
            noted += name + "\t1\n";
            if (!name.empty() && name != his && name != "Data") Put(app + name, "newer"); // so each could go
        }
        Put(his, "his");
        Put(here + gone, "old");
        Put(here + "Data/help.txt", "old");
        Put(here + "imageinfo.txt", "old");
        Put(here + note, noted);
        fs::create_directory_symlink(client, here + "linked");
        fs::create_symlink(his, link);

        // Without whole lists nothing goes at all.
        Serve();
        expectLog("the code = 500");
        for (const char* path : {"updatapacket.zip", "config.zip", "chunk_version.xml"})
            server->Put("/chunk/" + std::string(path), "status=500");
        for (const bool whole : {false, true}) {
            if (whole) Serve();
            Start();
            EXPECT_EQ(Package(), whole);
            AskServer();
            EXPECT_EQ(read(gone), whole ? "newer" : "old");
            EXPECT_EQ(read(his), "his");
            EXPECT_TRUE(fs::is_symlink(link) && fs::exists(here + "imageinfo.txt") &&
                        fs::exists(here + "Data/help.txt"));
        }
    }
}

TEST_F(LoadingTest, AReleaseMayHaveNothingToOffer)
{
    const std::string table = "Data/help.txt", tile = "map/m01/m01_0000_0000.jpg", moved = "Sound/click.wav";
    app = test::folder() + "app/";
    for (const std::string& name : {table, tile, moved}) Put(app + name, "newer");
    Serve();
    Start();
    Put(here + "packetinfo.txt", moved + "\t1\n"); // it came in a packet first, and by itself since then
    AskServer();
    for (const std::string& name : {tile, moved}) {
        Put(here + name, "old");
        assets->DownLoadResOver(name);
    }
    EXPECT_TRUE(assets->Save(here));
    Start();
    EXPECT_TRUE(Package());
    AskServer();
    EXPECT_EQ(read(table), read(source + table));
    for (const std::string& name : {tile, moved}) EXPECT_EQ(read(name), "old") << "it is offered";

    for (const char* folder : {"Data", "map", "Sound"}) std::filesystem::remove_all(source + folder);
    Serve();
    for (int start = 0; start < 2; ++start) {
        server->Asked();
        Start();
        EXPECT_TRUE(Package());
        AskServer();
        for (const std::string& name : {table, tile, moved}) EXPECT_EQ(read(name), "newer") << name;
    }
    EXPECT_EQ(server->Asked().find("config.zip"), std::string::npos) << "that there are no maps is known";

    // Nor has it to bring an index that has nothing to tell, or the same as before. What a packet brought stays.
    Offer("chunk_001/lists/mapimageinfo.txt", "");
    const struct {
        std::string brought, offered;
        bool images, sheets;
    } updates[] = {{"imageinfo.txt", "", true, false},
                   {"both", "ArtRes/a.png\t1\t2\nArtRes/a.plist\t1\t2\n", true, true},
                   {"a picture", "ArtRes/a.png\t1\t3\n", true, false},
                   {"nothing", "", false, false}};
    for (const auto& [brought, offered, images, sheets] : updates) {
        Offer("chunk_001/lists/resimageinfo.txt", offered);
        Serve();
        server->Put("/chunk/config.zip", "", read(test::folder() + "served/res/chunk_001/1.0.0/lists.zip"));
        Put(here + "packetinfo.txt", brought + "\t1\n");
        for (const std::string index : {"imageinfo.txt", "plistinfo.txt"}) Put(here + index, "before");
        server->Put("/chunk/server_chunk_version.xml", "",
                    "<version><chunk_version>" + brought + "</chunk_version></version>");
        Start();
        AskServer();
        EXPECT_EQ(read(here + "imageinfo.txt").empty(), !images) << brought;
        EXPECT_EQ(read(here + "plistinfo.txt").empty(), !sheets) << brought;
    }
}

TEST_F(LoadingTest, PackagesGiveWayToTheAppsNextRelease)
{
    const std::string packages = client + "chunk_001/", table = "Data/a.txt";
    const auto note = [](const std::string& folder, const std::string& last, const std::string& more = "") {
        Put(folder + "version.txt",
            "<version><chunk_001_subversion>" + last + "</chunk_001_subversion>" + more + "</version>");
    };
    constexpr struct {
        const char *app, *installed, *begun; // the last package of each; under which release these began to come
        bool stays;
    } rows[] = {{"second", "third", "", true}, // an earlier client hasn't noted it
                {"another server's", "second", "", true},
                {"second", "second", "", false},
                {"second", "gone from the list", "", false},
                {"second", "", "", false}, // stopped in the middle of the first one
                {"first", "third", "first", true},
                {"second", "third", "first", false}, // this release may be newer than what the first one had
                {"", "third", "first", true}};
    for (int release = 0; const auto& [last, installed, begun, stays] : rows) {
        SCOPED_TRACE(release);
        app = test::folder() + "app" + std::to_string(release++) + "/";
        Put(app + table, "newer");
        if (*last) note(app, last);
        Put(packages + table, "old");
        if (*installed)
            note(packages, installed, *begun ? "<chunk_001_app>" + std::string(begun) + "</chunk_001_app>" : "");
        else
            ::unlink((packages + "version.txt").c_str());
        Start();
        strChunk chunk;
        EXPECT_TRUE(chunk.Begin("1.0.0|first|second|third", *this, "none of them comes"));
        EXPECT_EQ(read(table), stays ? "old" : "newer");
        EXPECT_EQ(chunk.getSubVersionLocalSave(), stays ? installed : last);
    }

    // A first release may have none to name. What came under it gives way, too.
    std::filesystem::remove_all(packages);
    app = test::folder() + "first/";
    Start();
    strChunk chunk;
    EXPECT_TRUE(chunk.Begin("1.0.0|first|second|third", *this, "none of them comes"));
    chunk.setSubVersionLocalSave("third");
    Put(packages + table, "old");
    app = test::folder() + "app0/";
    Start();
    EXPECT_EQ(read(packages + table), "");
}

TEST_F(LoadingTest, OldFilesOutliveABadServer)
{
    Serve();
    const std::string address = server->Address() + "/chunk/ArtRes/a.png", target = here + "ArtRes/a.png";
    const std::string whole = read(source + "ArtRes/a.png");
    stage::Files::makeFolder(here + "ArtRes");
    stage::Files::replace(target, "old");
    const struct {
        const char *habit, *log;
    } rows[] = {{"status=404", "the code = 404"},
                {"status=500", "the code = 500"},
                {"redirect=/chunk/ArtRes/b.jpg", "the code = 302"},
                {"page", "gave something else"},
                {"length=60", "gave something else"},
                {"length=100000", "the res = 18"},
                {"stop=50", "the res = 18"},
                {"silent", "the res = 42"}};
    AssetsManager::s_nSilence = 500;
    for (const auto& [habit, log] : rows) {
        SCOPED_TRACE(habit);
        expectLog(log);
        server->Put("/chunk/ArtRes/a.png", habit);
        const auto fetch = [&] { return AssetsManager::requestPackageFile({.address = address, .target = target}); };
        EXPECT_FALSE(stage::Workers::Ask(fetch).get()); // each on a connection of its own
        EXPECT_EQ(read(target), "old");
    }
    AssetsManager::s_nSilence = 15'000;
    expectLog("gave something else"); // nor is a page a sound
    server->Put("/chunk/Sound/click.wav", "page");
    EXPECT_FALSE(AssetsManager::requestPackageFile(
        {.address = server->Address() + "/chunk/Sound/click.wav", .target = here + "click.wav"}));
    EXPECT_TRUE(AssetsManager::requestPackageFile( // but a map begins like one
        {.address = server->Address() + "/chunk/Sound/click.wav", .target = here + "town.tmx"}));
    server->Put("/chunk/ArtRes/a.png", "status=500&times=2");
    server->Asked();
    EXPECT_TRUE(AssetsManager::requestPackageFile({.address = address, .target = target, .attempts = 3}));
    EXPECT_EQ(read(target), whole);
    const std::string line = "GET /chunk/ArtRes/a.png\n";
    EXPECT_EQ(server->Asked(), line + line + line);
    EXPECT_TRUE(std::filesystem::is_empty(client + "unfinished"));

    expectLog("the res = 1"); // no other protocol
    EXPECT_FALSE(AssetsManager::requestPackageFile({.address = "file:///etc/passwd", .target = target}));
    std::string text;
    EXPECT_TRUE(AssetsManager::request(server->Address() + "/notice", text));
    EXPECT_FALSE(AssetsManager::request(server->Address() + "/nothing here", text));
    EXPECT_TRUE(server->Asked().ends_with("/nothing%20here\n"));
}

TEST_F(LoadingTest, CertificatesAreChecked)
{
    Serve();
    const Transfer transfer{.address = server->SafeAddress() + "/chunk/Sound/click.wav", .target = here + "click.wav"};
    expectLog("the res = 60");
    expectLog("请检查手机的日期和时间"); // after an empty battery none is valid yet
    EXPECT_FALSE(AssetsManager::requestPackageFile(transfer));
    EXPECT_FALSE(std::filesystem::exists(transfer.target));
    AssetsManager::s_Certificates = read(test::folder() + "served.pem");
    EXPECT_TRUE(AssetsManager::requestPackageFile(transfer));
    AssetsManager::s_Certificates.clear();
}

TEST_F(LoadingTest, AnInterruptedPackageGoesOn)
{
    Serve();
    const std::string path = "/chunk/updatapacket.zip";
    expectLog("the res = 18");
    server->Put(path, "stop=1000");
    EXPECT_FALSE(Package()); // after ten attempts
    Start();
    expectLog("down load end file");
    server->Put(path, "status=500"); // the text of an error doesn't belong to it
    EXPECT_FALSE(Package());
    server->Asked();
    server->Put(path, "slow=100000");
    progress.clear();
    EXPECT_TRUE(Package());
    EXPECT_EQ(server->Asked(), "GET " + path + " bytes=10000-\n");
    EXPECT_EQ(read(here + "Data/help.txt"), read(source + "Data/help.txt"));
    EXPECT_GT(progress.size(), 2u);
    EXPECT_GE(progress.at(0), 9); // of the whole
    EXPECT_TRUE(std::ranges::is_sorted(progress));

    // A server that has nothing behind the part and doesn't say how long the whole is: it comes anew.
    std::filesystem::remove(here + "updatapacket.zip");
    server->Put(path, "stop=1000");
    EXPECT_FALSE(Package());
    server->Asked();
    server->Put(path, "status=416&times=1");
    EXPECT_TRUE(Package());
    EXPECT_EQ(server->Asked(), "GET " + path + " bytes=10000-\nGET " + path + "\n");

    // The part of an older package is of no use.
    std::filesystem::remove(here + "updatapacket.zip");
    server->Put(path, "stop=1000");
    EXPECT_FALSE(Package());
    server.reset();
    Offer("Data/help.txt", std::string(100'000, 'n') + read(source + "Data/help.txt"));
    Serve();
    EXPECT_TRUE(Package());
    EXPECT_EQ(server->Asked(), "GET " + path + " bytes=10000-\n"); // and the whole came
    EXPECT_EQ(read(here + "Data/help.txt"), read(source + "Data/help.txt"));

    // Of a large one a refusal on the way costs nothing that is here.
    const std::string large = "/res/chunk_001/1.0.0/start.zip";
    for (const std::string manner : {"stop=1000", "status=403", ""}) {
        server->Asked();
        server->Put(large, manner);
        EXPECT_EQ(AssetsManager::requestPackageEx({.address = server->Address() + large, .target = here + "large.zip"}),
                  manner.empty());
    }
    EXPECT_EQ(server->Asked(), "GET " + large + " bytes=1000-\n");
}

TEST_F(LoadingTest, NothingIsFetchedForEver)
{
    Offer("map/m01/beside its tiles.png", read(source + "ArtRes/a.png"));
    Serve();
    AskServer();
    stage::Files::makeFolder(here + "Sound/click.wav"); // which finds no place then
    expectLog("Is a directory");
    assets->DownLoadAllRes();
    EXPECT_TRUE(Until([&] { return !assets->IsDownLoading(); }));
}

TEST_F(LoadingTest, HostileArchivesChangeNothing)
{
    Serve();
    stage::Files::makeFolder(here + "Data");
    stage::Files::replace(here + "Data/help.txt", "old");
    const std::pair<const char*, const char*> rows[] = {{"truncated", "can not open downloaded zip file"},
                                                        {"parent", "has a file for elsewhere"},
                                                        {"absolute", "has a file for elsewhere"},
                                                        {"control", "has a file for elsewhere"},
                                                        {"long", "can not read file info"},
                                                        {"checksum", "can not read zip file last00.txt"},
                                                        {"lying", "can not read zip file last00.txt"},
                                                        {"bomb", "is larger than a package may be"},
                                                        {"wrap", "is larger than a package may be"}};
    for (const auto& [kind, log] : rows) {
        SCOPED_TRACE(kind);
        expectLog(log);
        server->Put("/chunk/updatapacket.zip", "archive=" + std::string(kind));
        EXPECT_FALSE(Package());
        EXPECT_EQ(told, "error 3 fail ");
        EXPECT_EQ(read(here + "Data/help.txt"), "old");
    }
    EXPECT_EQ(std::distance(std::filesystem::recursive_directory_iterator(client), {}), 4);

    server->Put("/chunk/updatapacket.zip", "archive=twice");
    EXPECT_TRUE(Package());
    EXPECT_EQ(read(here + "Data/help.txt"), std::string(123'457, '\0')); // the later of two

    stage::Bytes windows = read(test::folder() + "served/chunk/updatapacket.zip"); // as an old tool packs it there
    for (size_t at; (at = windows.find("Data/help.txt")) != windows.npos;) windows[at + 4] = '\\';
    server->Put("/chunk/updatapacket.zip", "", windows);
    EXPECT_TRUE(Package());
    EXPECT_EQ(read(here + "Data/help.txt"), read(source + "Data/help.txt"));

    // A package without what it is fetched for isn't the one.
    expectLog("has no resimageinfo.txt");
    server->Put("/chunk/config.zip", "", read(test::folder() + "served/chunk/updatapacket.zip"));
    AskServer();
    EXPECT_EQ(read(here + "chunk_version.xml"), "");
    EXPECT_FALSE(assets->DownLoadALLResCheckOver());
}

TEST_F(LoadingTest, SheetsAndPicturesOfAPackageAreLearnt)
{
    const std::string frame = "<dict><key>x</key><integer>3</integer><key>width</key><real>7</real></dict>";
    const auto sheet = [](const std::string& about, const std::string& frames) {
        return "<plist><dict>" + about + "<key>frames</key><dict><key>f</key>" + frames + "</dict></dict></plist>";
    };
    const std::string metadata = "<key>metadata</key><dict><key>textureFileName</key><string>t.png</string></dict>";
    Offer("chunk_001/second/ui/s.plist", sheet("", frame));
    Offer("chunk_001/second/ui/named.plist", sheet(metadata, frame));
    Offer("chunk_001/second/ui/other.plist", sheet("", "<dict><key>frame</key><string>{{0,0},{1,1}}</string></dict>"));
    Offer("chunk_001/second/ArtRes/UI/a.png", read(source + "ArtRes/a.png"));
    Offer("chunk_001/second/ui/named.png", read(source + "ArtRes/a.png"));
    Offer("chunk_001/second/ui/b.jpg", read(source + "ArtRes/b.jpg"));
    Offer("chunk_001/second/map/m01/m01_0000_0000.jpg", read(source + "ArtRes/b.jpg"));
    Serve();
    const std::string packages = client + "chunk_001/";
    for (int login = 0; login < 7; ++login) assets->InitImageAndPlistInfo(packages);
    AssetsManager::requestPackage(server->Address() + "/res/chunk_001/1.0.0/second.zip", packages, "second", this);
    EXPECT_TRUE(Until([&] { return told == "success "; }));
    EXPECT_TRUE(SpriteFrameCache()->load("ui/named.plist")); // there is no t.png: it was renamed with its sheet
    EXPECT_TRUE(assets->Save(packages));

    Start();
    assets->InitImageAndPlistInfo(packages);
    EXPECT_TRUE(Until([&] { return assets->GetPlistParam("ui/s.plist"); }));
    EXPECT_EQ(assets->GetPlistParam("ui/s.plist")->textureName, "ui/s.png");
    EXPECT_EQ(assets->GetPlistParam("ui/s.plist")->frames.at("f").width, 7);
    EXPECT_EQ(assets->GetPlistParam("ui/named.plist")->textureName, "ui/t.png");
    EXPECT_FALSE(assets->GetPlistParam("ui/other.plist")); // the frame cache reads it
    EXPECT_TRUE(assets->GetImageImfo("ArtRes/UI/a.png")->defaultPixel);
    EXPECT_FALSE(assets->GetImageImfo("ui/b.jpg")->hasAlpha);
    EXPECT_FALSE(assets->GetImageImfo("map/m01/m01_0000_0000.jpg"));
}

TEST_F(LoadingTest, EverythingAtOnce)
{
    for (int i = 0; i < 28; ++i) Offer("ArtRes/many/" + std::to_string(i) + ".png", read(source + "ArtRes/a.png"));
    Offer("map/m02/m02_0000_0000.jpg", read(source + "ArtRes/b.jpg"));
    const std::string sheet = "ArtRes/a36313.plist", picture = "ArtRes/b19862.png"; // only this one is fetched
    EXPECT_EQ(RS_HASH(sheet), RS_HASH(picture));
    Offer(sheet, read(source + "ArtRes/b.plist"));
    Offer(picture, read(source + "ArtRes/a.png"));
    std::string types = "INT\tSTRING\tSTRING\tSTRING", row = "701\t\tm01\t", size = "\t0\t0\t0\t0\t0\t1000\t700";
    for (int i = 4; i < 26; ++i) types += "\tINT";
    for (int i = 11; i < 26; ++i) size += "\t0";
    const std::string scenes = types + "\n" + types + "\n" + row + size + "\n";
    CDataBaseSystem::ReLoadData(TBL_scene_city, scenes, "scene_city.txt");
    Serve();
    AskServer();
    EXPECT_FALSE(assets->DownLoadALLResCheckOver());
    const int total = assets->DownLoadALLResCount();
    EXPECT_EQ(total, 28 + 4 + 2);

    expectLog("the res on load!");
    expectLog("many/7.png");
    expectLog("many/8.png");
    server->Put("/chunk/ArtRes/many/7.png", "status=404");
    server->Put("/chunk/ArtRes/many/8.png", "status=500&times=10"); // a dropout, longer than all attempts
    assets->DownLoadAllRes();
    assets->DownLoadAllRes(); // is under way
    EXPECT_TRUE(Until([&] { return !assets->IsDownLoading(); }));
    EXPECT_EQ(assets->m_nDownLoadCount, total);
    EXPECT_EQ(assets->m_nDownLoadTotal, total);
    EXPECT_EQ(assets->DownLoadALLResCount(), 1);
    EXPECT_FALSE(assets->DownLoadALLResCheckOver());
    EXPECT_FALSE(assets->CheckUpdateMapResParam("map/m01/m01_0002_0003.jpg"));
    EXPECT_TRUE(assets->CheckUpdateMapResParam("map/m01/m01_0003_0000.jpg"));
    EXPECT_EQ(read("map/m02/m02_0000_0000.jpg"), read(source + "ArtRes/b.jpg"));

    server->Put("/chunk/ArtRes/many/7.png");
    EXPECT_TRUE(Until([&] { return assets->DownLoadAllRes(), assets->m_nDownLoadTotal == 1; }));
    EXPECT_TRUE(Until([&] { return assets->DownLoadALLResCheckOver(); }));
    EXPECT_TRUE(assets->Save(here));
    Start();
    AskServer();
    EXPECT_TRUE(assets->DownLoadALLResCheckOver());
}

TEST_F(LoadingTest, AFullDiskEndsTheAttempts)
{
    Offer("Sound/long.wav", read(source + "Data/help.txt"));
    Serve();
    expectLog("No space left on device");
    const Transfer file{
        .address = server->Address() + "/chunk/Sound/click.wav", .target = here + "click.wav", .attempts = 9};
    for (int i = 0; i < 2; ++i) {
        server->Asked();
        failCall(Call::Write, 1);
        EXPECT_FALSE(AssetsManager::requestPackageFile(file));
        EXPECT_EQ(server->Asked(), "GET /chunk/Sound/click.wav\n");
        Frame();
    }
    constexpr struct {
        int room;
        const char* name;
        bool comes;
        int asked;
    } rows[] = {{0, "click.wav", false, 0},
                {80'000, "click.wav", true, 1},
                {80'000, "long.wav", false, 1},
                {80'000, "long.wav", false, 0}, // he may pay for each byte
                {200'000, "long.wav", true, 1}};
    for (const auto& [free, name, comes, asked] : rows) {
        leaveRoom(free);
        server->Asked();
        const std::string address = server->Address() + "/chunk/Sound/" + name;
        EXPECT_EQ(AssetsManager::requestPackageFile({.address = address, .target = here + "Sound/" + name}), comes)
            << free;
        EXPECT_EQ(std::ranges::count(server->Asked(), '\n'), asked) << free << name;
    }
    leaveRoom(80'000);
    server->Put("/chunk/Sound/long.wav", "length=0&slow=300000"); // nor does it say how much will come
    for (const int asked : {1, 0}) {
        server->Asked();
        if (asked) failCall(Call::Write, 3);
        EXPECT_FALSE(AssetsManager::requestPackageFile(
            {.address = server->Address() + "/chunk/Sound/long.wav", .target = here + "Sound/other.wav"}));
        EXPECT_EQ(std::ranges::count(server->Asked(), '\n'), asked);
    }
    EXPECT_FALSE(Package());
    EXPECT_EQ(told, "error 0 fail ");
    EXPECT_EQ(read(here + "updatapacket.zip"), "") << "nor does a part fill the disk";
    leaveRoom(-1);
    for (const auto& [call, nth] : {std::pair(Call::Write, 1), std::pair(Call::MakeFolder, 3)}) {
        failCall(call, nth);
        EXPECT_FALSE(Package());
        EXPECT_EQ(told, "error 0 fail ");
    }
    EXPECT_TRUE(Package());

    server->Asked();
    expectLog("Is a directory"); // the disk isn't full
    stage::Files::makeFolder(file.target);
    EXPECT_FALSE(AssetsManager::requestPackageFile(file));
    EXPECT_EQ(std::ranges::count(server->Asked(), '\n'), 9);
}

TEST_F(LoadingTest, WhatIsInTheWayIsMetBeforeAnythingMoves)
{
    Offer("Data/a.txt", "new");
    Offer("Data/b/c.txt", "new");
    Serve();
    stage::Files::makeFolder(here + "Data/a.txt");
    stage::Files::replace(here + "Data/help.txt", "old");
    for (const char* log : {"a.txt is a folder", "can not open destination file"}) {
        expectLog(log);
        EXPECT_FALSE(Package());
        EXPECT_EQ(told, "error 3 fail ");
        EXPECT_EQ(read(here + "Data/help.txt"), "old");
        ::rmdir((here + "Data/a.txt").c_str());
        ::rmdir((here + "Data/b").c_str());
        stage::Files::replace(here + "Data/b", "a file");
    }
}

TEST_F(LoadingTest, AFileHasALargestSize)
{
    Serve();
    server->Put("/chunk/Sound/click.wav", "", std::string(33 << 20, 'x'));
    expectLog("is larger than it may be");
    expectLog("the res = 23");
    EXPECT_FALSE(AssetsManager::requestPackageFile(
        {.address = server->Address() + "/chunk/Sound/click.wav", .target = here + "click.wav"}));
}

TEST_F(LoadingTest, AWorkerThatFailsGoesOn)
{
    expectLog("A worker has failed: once");
    static stage::Workers::Queue queue(1);
    std::promise<bool> next;
    queue.Add("first", [](const std::stop_token&) { throw std::runtime_error("once"); });
    queue.Add("next", [&](const std::stop_token&) { next.set_value(!queue.Has("first")); });
    EXPECT_TRUE(next.get_future().get());
    EXPECT_EQ(stage::Workers::Ask([]() -> int { throw std::runtime_error("once"); }).get(), 0);
}

TEST_F(LoadingTest, NewsMayBeWrittenInGBK)
{
    Serve();
    server->Put("/news", "", "\xB9\xAB\xB8\xE6");
    std::string news;
    AssetsManager::requestThreadCallBack(server->Address() + "/news", [&](bool, std::string& text) { news = text; });
    EXPECT_TRUE(Until([&] { return news == "公告"; }));
}

TEST_F(LoadingTest, TheEndWaitsForNoServer)
{
    Serve();
    for (const char* path : {"/chunk/ArtRes/a.png", "/chunk/updatapacket.zip", "/chunk/config.zip"})
        server->Put(path, "silent");
    stage::Workers::g_nHurry = 1;
    assets->RequestServerVersion();
    assets->RequestServerResInfoZIP(CGamePro_Assets::m_ResServerURL + "/updatapacket.zip", here, "updatapacket", this);
    AssetsManager::requestThreadCallBack(server->Address() + "/nothing", [](bool, std::string&) { FAIL(); });
    std::string asked;
    EXPECT_TRUE(Until([&] { return (asked += server->Asked()).find("config.zip") != asked.npos; }));
    AssetsManager::s_nSilence = 60'000; // milliseconds, which the end doesn't wait for
    const int64_t patience = stage::Host::nowMs() + AssetsManager::s_nSilence;
    CAssetsMgr::Release();
    EXPECT_LT(stage::Host::nowMs(), patience);
    AssetsManager::s_nSilence = 15'000;
    EXPECT_EQ(told, "");
}

TEST_F(LoadingTest, MusicBeginsWhenItHasArrived)
{
    Offer("music/map/a.wav", test::wav(1000, 60));
    CDataBaseSystem::ReLoadData(TBL_sound, "INT\tSTRING\tSTRING\nid\tfolder\tfile\n7\tmusic/map\ta.wav\n", "sound.txt");
    Serve();
    AskServer();
    expectLog("the code = 500");
    server->Put("/chunk/music/map/a.wav", "status=500&times=1"); // the first attempt fails
    CSoundEngine engine;
    engine.PlayBackgroundMusic(7, true);
    EXPECT_FALSE(engine.IsPlayingBackgroundMusic());
    stage::Host::clock([start = std::chrono::system_clock::now()] { // time flies
        const auto now = std::chrono::system_clock::now();
        return (now + 100 * (now - start)).time_since_epoch() / std::chrono::microseconds(1);
    });
    const auto isAsked = [this] { return assets->IsInDownLoadMap("music/map/a.wav"); };
    CGameProcedure::EnterBackGround(true); // where nobody would hear it
    EXPECT_TRUE(Until([&] { return !isAsked(); }));
    engine.Tick();
    EXPECT_FALSE(isAsked());
    CGameProcedure::EnterBackGround(false);
    EXPECT_TRUE(Until([&] { return engine.Tick(), engine.IsPlayingBackgroundMusic(); }));
    stage::Host::clock(nullptr);
}

TEST_F(LoadingTest, WhoWaitsForAFileIsCalledOnceForEachKey)
{
    static std::vector<int64_t> called;
    called.clear();
    const auto call = [](int64_t key, int64_t value) { called.insert(called.end(), {key, value}); };
    for (const auto& [key, value] : {std::pair(1, 5), {1, 6}, {2, 6}})
        assets->AddDownLoadInfo("a.png", call, key, value);
    EXPECT_TRUE(assets->IsInDownLoadMap("a.png"));
    AssetsManager::SendMessageEx(LoadMessage::ImageLoaded{"a.png", nullptr});
    Frame();
    EXPECT_EQ(called, (std::vector<int64_t>{1, 5, 2, 6}));
    EXPECT_FALSE(assets->IsInDownLoadMap("a.png"));
    for (int percent = 0; percent < 10; ++percent)
        AssetsManager::SendMessageEx(LoadMessage::Progress{this, percent, false});
    Frame();
    EXPECT_EQ(progress, std::vector{9}); // one call a frame
}
