// The whole way of an update, with every call that can fail failing once, and with the process killed at each.
#include "Engine/Load/Package.h"
#include "Engine/Procedure/Chunk.h"
#include "LoadingFixture.h"
#include "Stage/Log.h"

#include <filesystem>
#include <regex>
#include <sys/wait.h>

namespace fs = std::filesystem;
using namespace test;

namespace {

using State = std::map<std::string, std::string>; // all files, but for archives on their way

State StateOf(const std::string& folder)
{
    State state;
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        const std::string name = entry.path().string().substr(folder.size());
        const bool onItsWay =
            name.starts_with("unfinished/") || name.find(".zip") != name.npos || name.ends_with(".new");
        if (!entry.is_regular_file() || onItsWay) continue;
        const std::string content = stage::Files::read(entry.path().string());
        static const std::regex going("[^\n]*\t0\n"); // is noted until the next start
        state[name] = name.ends_with("info.txt") ? std::regex_replace(content, going, "") : content;
    }
    return state;
}

class RoadTest : public LoadingTest {
protected:
    const std::string wolf = "ArtRes/wolf.png";

    // One more release of the app and of what the server offers.
    void Release(const std::string& number, const std::string& lastPackage, const char* pixels)
    {
        server.reset();
        app = test::folder() + "app" + number + "/";
        Put(app + "version.txt", "<version><chunk_001_subversion>" + lastPackage + "</chunk_001_subversion></version>");
        PutFigure(source, "ArtRes/wolf", pixels, int(number[0] - '0'), 0);
        Offer("Data/price.txt", number);
        Serve();
    }

    // The packages, the tables, the server's lists, the pictures that he looks at, and the index.
    void Road(const std::string& packages, std::initializer_list<std::string> pictures = {})
    {
        Start();
        CGamePro_Assets::m_ResourseURL = server->Address() + "/res";
        m_chunk.Begin("1.0.0|start|" + packages, *this);
        EXPECT_TRUE(Until([this] { return m_chunk.Current().empty(); }));
        Package();
        AskServer();
        for (const std::string& name : pictures)
            if (AssetsManager::requestPackageFile(
                    {.address = CGamePro_Assets::m_ResServerURL + "/" + name, .target = Unfinished::Arrived(name)}))
                assets->DownLoadResOver(name);
        assets->Save(here);
        CAssetsMgr::Release();
    }

    // What the game reads under each name.
    State Seen() const
    {
        State seen;
        for (const std::string& folder : {app, client + "chunk_001/", here})
            for (const auto& [name, content] : StateOf(folder))
                if (name.find('/') != name.npos && !name.ends_with(".places")) seen[name] = stage::Files::read(name);
        return seen;
    }

    void onSuccess() override
    {
        m_chunk.OnSuccess();
        LoadingTest::onSuccess();
    }
    void onFail() override
    {
        m_chunk.OnFail();
        LoadingTest::onFail();
    }

    void Walk(void (*disturb)(int nth));

    strChunk m_chunk;
};

enum { Reported = 1, Reached = 2, Stuck = 4 }; // how a disturbed run ends

// A player who skips the second release, and lets nothing come in the background from the third one on.
void RoadTest::Walk(void (*disturb)(int nth))
{
    const std::string oldClient = test::folder() + "old/", packages = "first|second|third";
    const std::string picture = stage::Files::read(SOURCE "Tests/Stage/Pictures/white.png");
    const std::pair<std::string, std::string> his[] = {{"settings.txt", "his"}, {"MyRecording/Data/price.txt", "his"}};
    for (const auto& [name, content] : his) Put(client + name, content);
    Offer("Data/former.txt", "1");
    Release("1", "start", "colour.png");
    Road("first", {wolf, "ArtRes/b.jpg"});
    const State old = StateOf(client);
    const std::string oldWolf = old.at("chunk_res/" + wolf);
    fs::copy(client, oldClient, fs::copy_options::recursive);

    Offer("Data/skipped.txt", "2");
    Offer("chunk_001/second/ArtRes/UI/first.png", picture);
    Release("2", "first", "interlaced.png");

    // The app has by now what came singly, in a packet and in packages.
    for (const std::string name : {"Data/former.txt", "Data/skipped.txt", "ArtRes/b.jpg"}) fs::remove(source + name);
    Offer("Data/help.txt", "new" + stage::Files::read(source + "Data/help.txt").substr(3)); // just as long
    Offer("chunk_001/third/ArtRes/UI/third.png", picture);
    Release("3", "second", "frame.png");
    for (const std::string name : {"Data/former.txt", "ArtRes/b.jpg", "ArtRes/UI/first.png"}) Put(app + name, "3");

    fs::remove_all(client);
    Road(packages);
    State fresh = Seen();
    fs::remove_all(client);
    fs::copy(oldClient, client, fs::copy_options::recursive);
    Road(packages);
    const State end = StateOf(client);
    for (const auto& [name, content] : his) ASSERT_EQ(end.at(name), content);
    fresh[wolf] = oldWolf; // better than none
    ASSERT_EQ(Seen(), fresh);

    const int step = sanitized() ? 5 : 1; // there a process takes long to copy
    for (int nth = 1, reached = Reached; reached; nth += step) {
        SCOPED_TRACE(nth);
        fs::remove_all(client);
        fs::copy(oldClient, client, fs::copy_options::recursive);
        const pid_t child = fork();
        if (child == 0) {
            static std::atomic<int> result = 0;
            stage::Log::watch([](bool error, std::string_view) { result = result | (error ? Reported : 0); });
            disturb(nth);
            Road(packages);
            _exit(result | (callsSeen() >= nth ? Reached : 0) | (HasFailure() ? Stuck : 0));
        }
        int status = 0;
        waitpid(child, &status, 0);
        const int result = WIFSIGNALED(status) ? Reported | Reached : WEXITSTATUS(status);
        reached = result & Reached;

        const State now = StateOf(client);
        for (const auto& [name, content] : now) {
            const auto before = old.find(name), after = end.find(name);
            const bool known = (before != old.end() && before->second == content) ||
                               (after != end.end() && after->second == content) || content == picture ||
                               name.starts_with("chunk_001/imageinfo") || name == "chunk_001/version.txt" ||
                               name.ends_with(".places"); // these change in steps
            ASSERT_TRUE(known) << name << " is neither old nor new:\n" << content.substr(0, 1000);
        }
        for (const auto& [name, content] : old)
            ASSERT_TRUE(now.contains(name) || !end.contains(name) || name.starts_with("chunk_001/")) << name;
        ASSERT_TRUE(now == end || result & Reported);
        ASSERT_FALSE(result & Stuck);
        Road(packages);
        ASSERT_EQ(StateOf(client), end);
    }
}
} // namespace

static const test::Alone alone("RoadTest");

TEST_F(RoadTest, AFailedCallLeavesOldOrNewFiles)
{
    Walk([](int nth) { failCall(Call::Any, nth); });
}

TEST_F(RoadTest, AKillLeavesOldOrNewFiles) { Walk(dieAtCall); }
