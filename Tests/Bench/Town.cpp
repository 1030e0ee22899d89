// What a phone feels in the village: how often each pixel is painted in a step, and how long the longest step is when
// the bag first opens. A process of its own plays it, beside the servers of this machine.
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Tests/Bench/Stage.h"

#include <filesystem>
#include <unistd.h>

namespace {

using P = CGameProcedure;

constexpr double kStep = 0.025;

// The first line that a local server prints; it ends with this process.
std::string Serve(const std::string& command)
{
    char line[100] = "";
    std::fgets(line, sizeof line, popen(("exec setpriv --pdeathsig TERM /usr/bin/python3 -B " + command).c_str(), "r"));
    return std::string(line, std::strcspn(line, "\n"));
}

double Step()
{
    const auto start = std::chrono::steady_clock::now();
    stage::Loop::step(kStep);
    const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - start;
    std::this_thread::sleep_for(std::chrono::milliseconds(5)); // for those who load beside it
    return taken.count() / kStep;
}

template <class Condition> void Until(Condition condition)
{
    while (!condition()) Step();
}

[[noreturn]] void Play()
{
    const std::string folder = "/dev/shm/client-town/", client = folder + "client/";
    std::filesystem::remove_all(folder);
    stage::Files::makeFolder(folder + "source/Data");
    stage::Files::makeFolder(client + "Resources");
    stage::Files::replace(folder + "source/Data/single.txt", "single");
    const std::string game = Serve(SOURCE "LocalServer/GameServer.py --quiet"), port = game.substr(game.rfind(':') + 1);
    Serve(SOURCE "LocalServer/UpdateServer.py --settings " SOURCE "Resources/config_sorvan.xml " + client +
          "Resources/config_sorvan.xml --game " + port + " " + folder + "source " + folder + "served");
    stage::Log::ordinary(false);
    stage::Host::folders(SOURCE "Resources/", client);
    Stage::get().use();
    NativeInit(Stage::kWidth, Stage::kHeight);
    Until([] { return P::s_pProcActive == P::s_pProcLogIn && P::IsCanEnterGame(); });
    Net()->Connect("127.0.0.1", std::atoi(port.c_str()));
    ModPlayer()->Request_EnterGame(1, 1);
    Until([] { return P::s_pProcActive == P::s_pProcMain && UIManager()->IsFormShow(WND_GroundState); });
    Until([] { return stage::Loop::settled() && CAsyncLoadMgr::GetMe()->IsIdle(); });

    double pixels = 0;
    painted = &pixels;
    Step();
    painted = nullptr;
    const double times = pixels / (Stage::kWidth * Stage::kHeight);
    UIManager()->ShowState(WND_BagState);
    double longest = 0;
    for (int i = 0; i < 40; ++i) longest = std::max(longest, Step());
    std::printf("\ntown %f %f\n", times, longest);
    std::fflush(stdout);
    std::filesystem::remove_all(folder);
    _exit(0);
}

void Town(benchmark::State& state)
{
    if (getenv("IN_TOWN")) Play();
    const std::string again = "IN_TOWN=1 timeout -s KILL 120 " +
                              std::filesystem::read_symlink("/proc/self/exe").string() + " --benchmark_filter='^Town/'";
    double times = 0, longest = 0;
    for (auto _ : state) {
        FILE* played = popen(again.c_str(), "r");
        for (char line[256]; std::fgets(line, sizeof line, played);)
            std::sscanf(line, "town %lf %lf", &times, &longest);
        if (pclose(played) != 0 || times <= 0) return state.SkipWithError("the game didn't reach the village");
        state.SetIterationTime(longest * kStep);
    }
    state.counters["painted"] = times; // at most 2
    state.counters["steps"] = longest; // at most 0.2
}
BENCHMARK(Town)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

} // namespace
