// What workers tell the game, and what it does when it hears of it.
#include "Engine/Base/SoundEngine.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/Fetch.h"
#include "Stage/Files.h"

using namespace stage;

namespace {

struct Messages {
    std::mutex lock;
    std::vector<LoadMessage::Any> waiting;
};

Messages& messages()
{
    static auto& one = *new Messages;
    return one;
}

// What the game does when it hears of something.
struct Hear {
    void operator()(LoadMessage::FileCame& file) const
    {
        if (!CAssetsMgr::GetMe()->DownLoadResOver(file.name)) return;
        if (file.name.find("music/") == file.name.npos)
            CAsyncLoadMgr::GetMe()->LoadFile(file.name);
        else if (file.name.find("music/map/") != file.name.npos && CSoundEngine::GetMe())
            CSoundEngine::GetMe()->DownLoadBackMusic(file.name);
    }
    void operator()(LoadMessage::ImageLoaded& loaded) const
    {
        CAssetsMgr::GetMe()->pushImage(loaded.name, std::move(loaded.image));
    }
    void operator()(LoadMessage::NoSpace&) const { CAssetsMgr::GetMe()->OnNoSpace(); }
    void operator()(LoadMessage::ResFileOver& file) const
    {
        CAssetsMgr::GetMe()->DownLoadAssertRes(file.name, file.arrived);
    }
    void operator()(LoadMessage::MapPackageOver& map) const
    {
        CAssetsMgr::GetMe()->DownLoadAllMapOver(map.name, map.version, map.arrived);
    }
    void operator()(LoadMessage::BatchOver&) const { CAssetsMgr::GetMe()->DownLoadResAllOver(); }
    void operator()(LoadMessage::Progress& progress) const
    {
        progress.unzip ? progress.receiver->onUnZipProgress(progress.percent)
                       : progress.receiver->onProgress(progress.percent);
    }
    void operator()(LoadMessage::Error& error) const { error.receiver->onError(error.code); }
    void operator()(LoadMessage::PackageOver& package) const
    {
        Files::searchFirst(package.archive.substr(0, package.archive.rfind('/')));
        CAssetsMgr::GetMe()->SetChunkResSearchPath(); // what was fetched by itself is newer
        if (!package.arrived) {
            package.receiver->onFail();
            return;
        }
        package.receiver->onSuccess();
        if (!package.keeps) RemoveArchive(package.archive);
    }
    void operator()(ImageParam& image) const { CAssetsMgr::GetMe()->addImageInfo(std::move(image)); }
    void operator()(ServerInfo& info) const { CAssetsMgr::GetMe()->TakeServerInfo(std::move(info)); }
    void operator()(PlistParam& sheet) const { CAssetsMgr::GetMe()->CreateOReplacePlistParam(std::move(sheet)); }
};

// Of several steps in one frame the last is enough.
bool Follows(const LoadMessage::Any& before, const LoadMessage::Any& message)
{
    const auto* first = std::get_if<LoadMessage::Progress>(&before);
    const auto* second = std::get_if<LoadMessage::Progress>(&message);
    return first && second && first->receiver == second->receiver && first->unzip == second->unzip;
}

} // namespace

void AssetsManager::SendMessageEx(LoadMessage::Any message)
{
    std::lock_guard guard(messages().lock);
    auto& waiting = messages().waiting;
    if (!waiting.empty() && Follows(waiting.back(), message)) waiting.pop_back();
    waiting.push_back(std::move(message));
}

void AssetsManager::DropMessages()
{
    std::lock_guard guard(messages().lock);
    messages().waiting.clear();
}

void AssetsManager::Tick()
{
    std::vector<LoadMessage::Any> waiting;
    {
        std::lock_guard guard(messages().lock);
        waiting.swap(messages().waiting);
    }
    for (auto& message : waiting) std::visit(Hear{}, message);
}
