// What pictures cost the game's own thread when they load beside it.
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/TextureCache.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

#include <filesystem>

namespace {

constexpr int kPictures = 500;

struct Loaded {
    ~Loaded() { TextureCache()->dropUnused(); }
};

void LoadPictures(benchmark::State& state)
{
    const std::string folder = "/dev/shm/client-bench-pictures/";
    Stage::get().use();
    stage::Log::ordinary(false);
    const std::string picture = stage::Files::read(SOURCE "Resources/ArtRes/icon/item.png");
    stage::Host::folders(folder, folder + "own");
    CAssetsMgr& assets = *CAssetsMgr::GetMe();
    assets.Init();
    std::vector<std::string> names;
    for (int i = 0; i < kPictures; ++i) {
        names.push_back("ArtRes/" + std::to_string(i) + ".png");
        stage::Files::makeFolder(folder + "ArtRes");
        stage::Files::replace(folder + names.back(), picture);
        assets.addImageInfo({.directory = folder, .name = names.back(), .width = 480, .height = 192});
    }
    assets.Tick();
    CAsyncLoadMgr::GetMe()->SetResInterValTime(0);
    const auto load = [&](bool beside) {
        CMyTextureCache::m_isAsyncLoad = beside;
        for (const std::string& name : names) TextureCache()->addImage(name);
        while (!std::ranges::all_of(names, [](auto& name) { return TextureCache()->find(name)->ready(); })) {
            assets.Tick();
            std::this_thread::sleep_for(std::chrono::milliseconds(25)); // a frame
        }
        return Loaded();
    };
    Beside<ThreadClock>(state, [&] { return load(true); }, [&] { return load(false); });
    CAssetsMgr::Release();
    std::filesystem::remove_all(folder);
}
BENCHMARK(LoadPictures)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);

} // namespace
