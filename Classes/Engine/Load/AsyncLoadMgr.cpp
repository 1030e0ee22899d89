#include "Engine/Load/AsyncLoadMgr.h"

#include "Engine/Load/Downloader.h"
#include "Engine/Load/TextureCache.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

using namespace stage;

LOAD_QUEUE QueueOf(std::string_view path)
{
    const auto has = [path](std::string_view part) { return path.find(part) != path.npos; };
    if (has("ArtRes/UI/") || has("ArtRes/uibulk/")) return LOAD_QUEUE::UI;
    return has("map/") && !has("ArtRes/") ? LOAD_QUEUE::Map : LOAD_QUEUE::Model;
}

// The ground, and the sheets of creatures where they are so large that a crowd would fill a phone's memory.
void SaveMemory(std::string_view path, stage::Pixels& image)
{
    constexpr int kLarge = 1 << 20; // pixels
    const LOAD_QUEUE queue = QueueOf(path);
    const bool large = queue == LOAD_QUEUE::Model && image.width * image.height > kLarge;
    if (large || queue == LOAD_QUEUE::Map) image.halve();
}

void CAsyncLoadQueue::LoadFile(const std::string& path)
{
    m_Queue.Add(path, [this, path](const std::stop_token& stop) { Load(path, stop); });
}

void CAsyncLoadQueue::SetInterval(int milliseconds)
{
    if (milliseconds >= 0) m_nInterval = milliseconds;
}

void CAsyncLoadQueue::Load(const std::string& path, const std::stop_token& stop)
{
    using namespace std::chrono;
    const IMAGE_FORMAT format = ComputeImageFormatType(path);
    if (format == FORMAT_UNKNOWN) return Log::line("unsupported format %s", path.c_str());
    const auto next = m_Last + milliseconds(m_nInterval);
    if (!Workers::Pause(ceil<milliseconds>(next - steady_clock::now()), stop)) return;

    Bytes data = Files::read(path);
    if (data.empty()) {
        Log::line("can not find %s", path.c_str());
    } else {
        auto image = Ref<CMyImage>::make();
        if (!image->InitWithMyFile(std::move(data), format, path)) return Log::line("can not load %s", path.c_str());
        SaveMemory(path, *image);
        AssetsManager::SendMessageEx(LoadMessage::ImageLoaded{path, std::move(image)});
    }
    m_Last = steady_clock::now();
}

CAsyncLoadMgr* CAsyncLoadMgr::GetMe()
{
    static auto& manager = *new CAsyncLoadMgr;
    return &manager;
}

CAsyncLoadMgr::CAsyncLoadMgr() { CMyTextureCache::m_isAsyncLoad = true; }
