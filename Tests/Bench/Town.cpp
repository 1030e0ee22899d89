// What a phone feels in the village: how often each pixel is painted in a step, how long the longest step is when the
// bag first opens, and what its battery and its plan pay while the player does nothing, while his hero fights and while
// the game lies in the background. A process of its own plays each, beside the servers of this machine.
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Screen/HudData.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Tests/Bench/Stage.h"

#include <filesystem>
#include <fstream>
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

const std::string kFolder = "/dev/shm/client-town/";

void Enter()
{
    const std::string &folder = kFolder, client = folder + "client/";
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
}

using Figures = std::map<std::string, double>;

// A lower figure is better.
Figures Looks()
{
    double pixels = 0;
    painted = &pixels;
    Step();
    painted = nullptr;
    UIManager()->ShowState(WND_BagState);
    double longest = 0;
    for (int i = 0; i < 40; ++i) longest = std::max(longest, Step());
    return {{"painted", pixels / (Stage::kWidth * Stage::kHeight)}, // at most 2
            {"steps", longest}};                                    // at most 0.2
}

// How often the threads beside the calling one have been woken.
double Woken()
{
    double all = 0;
    for (const auto& task : std::filesystem::directory_iterator("/proc/self/task")) {
        if (task.path().filename() == std::to_string(gettid())) continue;
        std::ifstream status(task.path() / "status");
        for (std::string word; status >> word;)
            if (double rests; word == "voluntary_ctxt_switches:" && status >> rests) all += rests;
    }
    return all;
}

// As a phone has it: the host asks for frame after frame.
Figures Pays()
{
    const auto pass = [](int seconds) {
        for (const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
             std::chrono::steady_clock::now() < end;)
            stage::Host::frame();
    };
    constexpr int settles = 3, lasts = 20;
    pass(settles);
    const auto core = std::clock();
    const double woken = Woken();
    const auto bytes = Net()->BytesReceived() + Net()->BytesSent();
    pass(lasts);
    return {{"core", double(std::clock() - core) / CLOCKS_PER_SEC / lasts}, // its share, without the drawing
            {"wakes", (Woken() - woken) / lasts},                           // a second, beside the game's own steps
            {"bytes", double(Net()->BytesReceived() + Net()->BytesSent() - bytes) * 60 / lasts}}; // a minute
}

Figures Fights()
{
    OnChangeAttackState();
    return Pays();
}

Figures Sleeps()
{
    stage::Host::background();
    stage::Host::surfaceGone();
    return Pays();
}

void Town(benchmark::State& state, const char* name, Figures (*live)())
{
    if (getenv("IN_TOWN")) {
        Enter();
        for (const auto& [figure, value] : live()) std::printf("\ntown %s %f\n", figure.c_str(), value);
        std::fflush(stdout);
        std::filesystem::remove_all(kFolder);
        _exit(0);
    }
    const std::string again = "IN_TOWN=1 SDL_AUDIODRIVER=dummy timeout -s KILL 120 " +
                              std::filesystem::read_symlink("/proc/self/exe").string() + " --benchmark_filter='^Town/" +
                              name + "/'";
    for (auto _ : state) {
        FILE* played = popen(again.c_str(), "r");
        char figure[20];
        double value;
        for (char line[256]; std::fgets(line, sizeof line, played);)
            if (std::sscanf(line, "town %19s %lf", figure, &value) == 2) state.counters[figure] = value;
        if (pclose(played) != 0 || state.counters.empty())
            return state.SkipWithError("the game didn't reach the village");
    }
}
BENCHMARK_CAPTURE(Town, looks, "looks", Looks)->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(Town, idle, "idle", Pays)->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(Town, fight, "fight", Fights)->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(Town, background, "background", Sleeps)->Iterations(1)->Unit(benchmark::kSecond);

} // namespace
