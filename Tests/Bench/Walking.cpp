#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/Character.h"
#include "Game/Object/World/ObjectManager.h"
#include "Tests/Bench/Beside.h"

namespace {

struct Crowd {
    explicit Crowd(int count)
    {
        for (int i = 0; i < count; ++i) {
            auto* one =
                static_cast<CObject_Character*>(objects.NewObject(CObject_Character::m_classCObject_Character, i));
            one->SetPosition({float(36 * (i % 40)), float(24 * (i / 40)), 0});
            one->SetSpeed(600);
            one->PushCommand({.id = COMMAND_Move, .route = {{20'000, 10'000}}});
        }
    }
    int step()
    {
        for (int i = 0; i < 10; ++i) objects.Tick();
        return objects.Count();
    }
    CObjectManager objects;
};

// A step of a thousand walking creatures beside one of a hundred.
void WalkingCrowd(benchmark::State& state)
{
    CWorldManager world;
    world.SetMap("largest", CTileGrid::kMaxWidth, CTileGrid::kMaxHeight);
    tTimeSystem time;
    time.Tick();
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    time.Tick();
    {
        Crowd many(1'000), few(100);
        Beside(state, [&] { return many.step(); }, [&] { return few.step(); });
    }
}
BENCHMARK(WalkingCrowd)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
