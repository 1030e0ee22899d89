// The whole way of an update, with every call that can fail failing once, and with the process killed at each.
#include "Engine/Procedure/Chunk.h"
#include "LoadingFixture.h"
#include "Stage/Log.h"

#include <filesystem>
#include <sys/wait.h>

namespace fs = std::filesystem;
using namespace test;

namespace {

using State = std::map<std::string, std::string>; // what has been fetched, but for archives on their way

State StateOf(const std::string& folder)
{
    State state;
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        const std::string name = entry.path().string().substr(folder.size());
        const bool onItsWay =
            name.starts_with("unfinished/") || name.find(".zip") != name.npos || name.ends_with(".new");
        if (entry.is_regular_file() && !onItsWay) state[name] = stage::Files::read(entry.path().string());
    }
    return state;
}

class RoadTest : public LoadingTest {
protected:
    // A package, the tables, the server's lists, a picture and the index.
    void Road(const std::string& package)
    {
        Start();
        CGamePro_Assets::m_ResourseURL = server->Address() + "/res";
        m_chunk.Begin("1.0.0|" + package, *this);
        EXPECT_TRUE(Until([this] { return m_chunk.Current().empty(); }));
        Package();
        AskServer();
        const std::string name = "ArtRes/a.png";
        const Transfer picture{.address = CGamePro_Assets::m_ResServerURL + "/" + name, .target = here + name};
        if (assets->CheckUpdateResParam(name) && AssetsManager::requestPackageFile(picture))
            assets->DownLoadResOver(name);
        assets->Save(here);
        CAssetsMgr::Release();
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

void RoadTest::Walk(void (*disturb)(int nth))
{
    const std::string oldClient = test::folder() + "old/";
    Serve();
    Road("first");
    const State old = StateOf(client);
    fs::copy(client, oldClient, fs::copy_options::recursive);

    server.reset();
    const std::string picture = stage::Files::read(SOURCE "Tests/Stage/Pictures/white.png");
    Offer("ArtRes/a.png", picture);
    Offer("Data/help.txt", "new" + stage::Files::read(source + "Data/help.txt").substr(3)); // just as long
    Offer("chunk_001/second/ArtRes/UI/first.png", picture);
    Offer("chunk_001/second/ArtRes/UI/second.png", picture);
    Serve();
    Road("second");
    const State fresh = StateOf(client);
    ASSERT_EQ(fresh.at("chunk_res/ArtRes/a.png"), picture);
    ASSERT_NE(fresh.at("chunk_001/imageinfo.txt"), old.at("chunk_001/imageinfo.txt"));

    const int step = sanitized() ? 5 : 1; // there a process takes long to copy
    for (int nth = 1, reached = Reached; reached; nth += step) {
        SCOPED_TRACE(nth);
        fs::remove_all(client);
        fs::copy(oldClient, client, fs::copy_options::recursive);
        const pid_t child = fork();
        if (child == 0) {
            static std::atomic<int> end = 0;
            stage::Log::watch([](bool error, std::string_view) { end = end | (error ? Reported : 0); });
            disturb(nth);
            Road("second");
            _exit(end | (callsSeen() >= nth ? Reached : 0) | (HasFailure() ? Stuck : 0));
        }
        int status = 0;
        waitpid(child, &status, 0);
        const int end = WIFSIGNALED(status) ? Reported | Reached : WEXITSTATUS(status);
        reached = end & Reached;

        const State now = StateOf(client);
        for (const auto& [name, content] : now) {
            const auto before = old.find(name), after = fresh.find(name);
            const bool known = (before != old.end() && before->second == content) ||
                               (after != fresh.end() && after->second == content);
            ASSERT_TRUE(known) << name << " is neither old nor new:\n" << content.substr(0, 1000);
        }
        for (const auto& [name, content] : old) ASSERT_TRUE(now.contains(name)) << name << " is gone";
        ASSERT_TRUE(now == fresh || end & Reported);
        ASSERT_FALSE(end & Stuck);
        Road("second");
        ASSERT_EQ(StateOf(client), fresh);
    }
}
} // namespace

static const test::Alone alone("RoadTest");

TEST_F(RoadTest, AFailedCallLeavesOldOrNewFiles)
{
    Walk([](int nth) { failCall(Call::Any, nth); });
}

TEST_F(RoadTest, AKillLeavesOldOrNewFiles) { Walk(dieAtCall); }
