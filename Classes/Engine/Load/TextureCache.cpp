#include "Engine/Load/TextureCache.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncDownLoadMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/MyImage.h"
#include "Engine/Load/Package.h"
#include "Engine/Load/Places.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/UI/UITexts.h"
#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Workers.h"

using namespace stage;

namespace {

constexpr NOTICE kLowMemory{237};

constexpr int64_t kMegabyte = 1 << 20;
constexpr int64_t kLeastForMaps = 20 * kMegabyte;
constexpr int kAlwaysPasses = 9999999;
constexpr size_t kHeader = 1 << 16; // bytes: a photo's begins with notes and a small picture
constexpr int64_t kRefused = 3;     // what a callback hears instead of its own value

bool HasMemory(int64_t least)
{
    const int64_t free = CPlatformHelper::sharedHelper()->getMensFree();
    return free == 0 || free > least; // 0: the host doesn't know
}

bool HasToBeFetched(const std::string& path)
{
    return QueueOf(path) == LOAD_QUEUE::Map ? CAssetsMgr::GetMe()->CheckUpdateMapResParam(path)
                                            : CAssetsMgr::GetMe()->CheckUpdateResParam(path);
}

// The index tells of a newer picture than is here or, before the server's lists are read, of an older one.
bool IsAnother(const std::string& path)
{
    return HasToBeFetched(path) ||
           (!CAssetsMgr::GetMe()->IsCanEnterGame() && CFileInterFace::IsFile(CAssetsMgr::GetChuckResPath() + path));
}

// A fetch that is under way is not begun again, but who waits for it is noted.
void Fetch(const std::string& path, CallBackFunction callback = nullptr, int64_t key = 0, int64_t value = 0)
{
    CAssetsMgr& assets = *CAssetsMgr::GetMe();
    const bool begins = Settings().DownLoadCheck && !assets.IsInDownLoadMap(path);
    if (begins) CAsyncDownLoadMgr::GetMe()->DownLoadFile(path);
    if (begins || callback) assets.AddDownLoadInfo(path, callback, key, value);
}

std::pair<int, int> SizeOf(const std::string& picture)
{
    ImageParam header;
    GetImageInfo(false, Files::begin(picture, kHeader), header);
    return {header.width, header.height};
}

Ref<CMyImage> ReadImage(const std::string& path, Bytes data)
{
    const IMAGE_FORMAT format = ComputeImageFormatType(path);
    auto image = Ref<CMyImage>::make();
    if (data.empty() || !image->InitWithMyFile(std::move(data), format, path)) return nullptr;
    SaveMemory(path, *image);
    return image;
}

} // namespace

Ref<Texture> CMyTextureCache::addImage(const std::string& path, CallBackFunction callback, int64_t key, int64_t value)
{
    if (path.empty()) return Empty();
    if (const auto known = find(path)) {
        if (!known->ready() && HasToBeFetched(path)) Fetch(path); // the last attempt may have failed
        return known;
    }
    if (QueueOf(path) == LOAD_QUEUE::Map) return AddMapTile(path, callback, key, value);

    const ImageParam* param = CAssetsMgr::GetMe()->GetImageImfo(path);
    if (!param) return m_isAsyncLoad ? ReadBeside(path) : ReadNow(path);
    if (IsPathCheckMemory(path) && !IsCanNewMemory(int(key))) {
        GetCallBackFunctionMgr()->AddCallBackInfoEx(path, callback, key, kRefused);
        return nullptr;
    }
    const bool fetch = HasToBeFetched(path);
    if (!fetch && !m_isAsyncLoad) return ReadNow(path);
    if (fetch) Fetch(path, callback, key, value);
    if (fetch && callback) {
        GetCallBackFunctionMgr()->AddCallBackInfoEx(path, callback, key, value);
        return nullptr;
    }
    CAsyncLoadMgr::GetMe()->LoadFile(path);
    ImageParam size = *param;
    if (IsAnother(path)) GetImageInfo(false, Files::begin(path, kHeader), size);
    return Announce(path, size.width, size.height);
}

Ref<Texture> CMyTextureCache::AddMapTile(const std::string& path, CallBackFunction callback, int64_t key, int64_t value)
{
    if (!IsCanNewMapMemory()) {
        GetCallBackFunctionMgr()->AddCallBackInfoEx(path, callback, key, value);
        return nullptr;
    }
    if (HasToBeFetched(path)) Fetch(path);
    CAsyncLoadMgr::GetMe()->LoadFile(path); // the old one until then
    const int side = path.find("fuzzy_map/") != path.npos ? 1024 : 256;
    return Announce(path, side, side);
}

Ref<Texture> CMyTextureCache::ReadNow(const std::string& path)
{
    if (missing(path)) return Empty();
    const auto ahead = m_ahead.empty() ? decltype(m_ahead)::node_type() : m_ahead.extract(Files::full(path));
    const auto image = ahead ? ahead.mapped().get() : ReadImage(path, Files::read(path));
    if (!image) {
        const bool unknown = ComputeImageFormatType(path) == FORMAT_UNKNOWN;
        if (missed(path)) Log::line(unknown ? "unsupported format %s" : "can not load %s", path.c_str());
        return Empty();
    }
    const auto texture = keep(path, Ref<Texture>::make());
    texture->fill(image);
    return texture;
}

void CMyTextureCache::ReadAhead(const std::string& path)
{
    m_ahead[Files::full(path)] = Workers::Ask([path] { return ReadImage(path, Files::read(path)); });
}

// How large it will be stands in its first bytes.
Ref<Texture> CMyTextureCache::ReadBeside(const std::string& path)
{
    ImageParam header;
    const bool known = ComputeImageFormatType(path) != FORMAT_UNKNOWN && !missing(path) &&
                       GetImageInfo(false, Files::begin(path, kHeader), header);
    if (!known) return ReadNow(path);
    CAsyncLoadMgr::GetMe()->LoadFile(path);
    return Announce(path, header.width, header.height);
}

Ref<Texture> CMyTextureCache::Announce(const std::string& path, int width, int height)
{
    const auto texture = keep(path, Ref<Texture>::make());
    texture->reserve(width, height);
    return texture;
}

void CMyTextureCache::refill(Texture& texture, const Bytes& file, const std::string& path)
{
    texture.fill(ReadImage(path, file));
}

void CMyTextureCache::MakeWay(const std::string& path)
{
    const auto shown = find(path);
    if (!shown) return;
    const auto old = SizeOf(path);
    if (old.first > 0 && old != SizeOf(Unfinished::Arrived(path))) shown->cut(); // who shows it whole goes by its size
    supersede(path);
    const ImageParam* const next = CAssetsMgr::GetMe()->GetImageImfo(path);
    if (next && !shown->ready()) shown->reserve(next->width, next->height); // there was none before
}

void CMyTextureCache::Renew()
{
    for (const auto& [path, texture] : textures)
        if (HasToBeFetched(path)) Fetch(path);
    for (const auto& [path, waiting] : CAssetsMgr::GetMe()->Awaited()) // a creature's is no texture before it is here
        if (waiting.callback && HasToBeFetched(path)) Fetch(path);
}

Ref<Texture> CMyTextureCache::FindTexture(const std::string& path)
{
    const auto known = find(path);
    return known ? known : Empty();
}

Ref<Texture> CMyTextureCache::Empty()
{
    if (m_empty) return m_empty;
    const auto pixel = Ref<Pixels>::make();
    pixel->width = pixel->height = 1;
    pixel->hasAlpha = true;
    pixel->rgba.assign(4, '\0');
    m_empty = Ref<Texture>::make();
    m_empty->fill(pixel);
    return m_empty;
}

bool CMyTextureCache::IsCanNewMemory(int sizeHint)
{
    if (sizeHint == kAlwaysPasses) return true;
    if (HasMemory(s_nMemoryLimit * kMegabyte)) {
        m_warned = false;
        return !SpriteBatchProcess()->IsCheckMemoryLimitWarning();
    }
    if (!std::exchange(m_warned, true)) Notice(kLowMemory);
    return false;
}

bool CMyTextureCache::IsCanNewMapMemory() { return HasMemory(kLeastForMaps); }

bool CMyTextureCache::IsPathCheckMemory(std::string_view path)
{
    constexpr std::string_view always[] = {"ArtRes/UI/",           "ArtRes/uibulk/",       "ArtRes/MiniMap/",
                                           "ArtRes/icon/item/",    "ArtRes/show/",         "ArtRes/NPC/",
                                           "ArtRes/specialother/", "ArtRes/effect/Other/", "ArtRes/Monster/"};
    return std::ranges::none_of(always, [path](std::string_view part) { return path.find(part) != path.npos; });
}

bool CMySpriteFrameCache::load(const std::string& sheet)
{
    if (loaded.contains(sheet)) return true;
    const CAssetsMgr& assets = *CAssetsMgr::GetMe();
    const std::string stem = sheet.substr(0, sheet.rfind('.'));
    const PlistParam* param = assets.GetPlistParam(sheet);
    if (!param) param = assets.GetPlistParam(stem);

    const bool renamed = !param || (!assets.GetImageImfo(param->textureName) && assets.GetImageImfo(stem + ".png"));
    const std::string picture = renamed ? stem + ".png" : param->textureName;
    PlistParams noted;
    if (!param || IsAnother(picture)) param = Places::Here(param ? param->plistName : sheet, picture, param, noted);
    if (!param) return FrameStore::load(sheet);

    const auto texture = TextureStore::get().add(picture);
    if (!texture) return false;
    loaded.insert(sheet);
    for (const auto& [name, item] : param->frames) {
        const auto frame = Ref<Frame>::make(texture, Box{item.x, item.y, item.width, item.height});
        frame->offset = {item.offsetX, item.offsetY};
        frame->whole = {float(std::abs(item.originalWidth)), float(std::abs(item.originalHeight))};
        add(sheet, name, frame);
    }
    return true;
}

Ref<Frame> CMySpriteFrameCache::FindSpriteFrame(const std::string& name)
{
    if (const auto known = find(name)) return known;
    return Ref<Frame>::make(TextureStore::get().add("ArtRes/tousle/alpha.png"), Box{0, 0, 1, 1});
}

void RegisterPictureCaches()
{
    static bool registered = false;
    if (std::exchange(registered, true)) return;
    TextureStore::install(TextureCache());
    FrameStore::install(SpriteFrameCache());
}

CMyTextureCache* TextureCache()
{
    static auto& cache = *new Ref(Ref<CMyTextureCache>::make());
    return cache.get();
}

CMySpriteFrameCache* SpriteFrameCache()
{
    static auto& cache = *new Ref(Ref<CMySpriteFrameCache>::make());
    return cache.get();
}
