// Files that are fetched while the game runs: who waits for them, what is noted of them, and all of them at once.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/Package.h"
#include "Engine/Load/Places.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

#include <unistd.h>

using namespace std::chrono_literals;

namespace {

constexpr int64_t kLostAfter = 10'000; // milliseconds
constexpr int kAttempts = 10;
constexpr int kTileSide = 256;

std::string FolderOf(const std::string& path) { return path.substr(0, path.rfind('/')); }
std::string FileOf(const std::string& path) { return path.substr(path.rfind('/') + 1); }

void TellWindows() { Announce(UIEvent::DownNumChange); }

int WorkersFor(int processors) { return processors <= 5 ? 4 : processors <= 15 ? processors - 2 : 14; }

using Batch = std::vector<ResImageParam>;

// With a pause before each, so that the game keeps most of the line.
template <class Fetch> void DownLoadBatch(Batch batch, std::chrono::milliseconds pause, Fetch fetch)
{
    stage::Workers::Start(
        [=, batch = std::move(batch), host = CGamePro_Assets::m_ResServerURL](const std::stop_token& stop) {
            for (const ResImageParam& file : batch) {
                if (!stage::Workers::Pause(pause, stop)) return;
                const Transfer transfer{.address = host + "/" + file.name,
                                        .target = CAssetsMgr::GetChuckResPath() + file.name,
                                        .stop = stop,
                                        .attempts = kAttempts};
                fetch(file, transfer);
            }
            AssetsManager::SendMessageEx(LoadMessage::BatchOver{});
        });
}

// Whoever has asked for it by itself may still wait, or show it without pixels.
void TellWhoWaits(const std::string& name)
{
    if (TextureCache()->find(name) || CAssetsMgr::GetMe()->Awaited().contains(name))
        AssetsManager::SendMessageEx(LoadMessage::FileCame{name});
}

void DownLoadAllResThread(const ResImageParam& file, Transfer transfer)
{
    transfer.target = Unfinished::Arrived(file.name);
    const bool arrived = AssetsManager::requestPackageFile(transfer);
    if (arrived)
        stage::Log::line("DownLoad res = %s success and load start", file.name.c_str());
    else
        stage::Log::line("DownLoad Fail file = %s , the URL = %s", file.name.c_str(), transfer.address.c_str());
    AssetsManager::SendMessageEx(LoadMessage::ResFileOver{file.name, arrived});
}

void DownLoadAllMapZipThread(const ResImageParam& map, Transfer transfer)
{
    transfer.address += ".zip";
    transfer.target += ".zip";
    const bool arrived = AssetsManager::requestPackageEx(transfer);
    AssetsManager::SendMessageEx(LoadMessage::MapPackageOver{map.name, map.version, arrived});
}

} // namespace

void CAssetsMgr::AddDownLoadInfo(const std::string& name, CallBackFunction callback, int64_t key, int64_t value)
{
    const bool isLost = !IsInDownLoadMap(name);
    CallBackInfo& info = m_DownLoads.try_emplace(name, CallBackInfo{0, name, callback, {}}).first->second;
    if (isLost) info.time = GetMSTime();
    if (!info.callback) info.callback = callback; // the first one needed none
    info.args.emplace(key, value);
}

bool CAssetsMgr::IsInDownLoadMap(const std::string& name) const
{
    const auto info = m_DownLoads.find(name);
    return info != m_DownLoads.end() && GetMSTime() - info->second.time <= kLostAfter;
}

CallBackInfo CAssetsMgr::GetDownLoadCallBackInfo(const std::string& name)
{
    const auto info = m_DownLoads.extract(name);
    return info ? std::move(info.mapped()) : CallBackInfo();
}

void CAssetsMgr::pushImage(const std::string& name, stage::Ref<CMyImage> image)
{
    m_Images.emplace_back(name, std::move(image));
}

// Tiles have the version of their map.
const ResImageParam* CAssetsMgr::ServerMapOf(const std::string& tile) const
{
    return FindRecord(m_Server.maps, FolderOf(tile));
}

bool CAssetsMgr::CheckUpdateResParam(const std::string& path) const
{
    const ResImageParam* file = FindRecord(m_Server.files, path);
    return file && IsMissing(*file);
}

bool CAssetsMgr::IsMissing(const ResImageParam& file) const
{
    const CImageAndPlistInfo& here = m_Sets[kDownloaded];
    const ResImageParam* ours = here.GetRes(file.name);
    return here.IsLoadOver() && (!ours || ours->version != file.version);
}

bool CAssetsMgr::CheckUpdateMapResParam(const std::string& path) const
{
    const CImageAndPlistInfo& here = m_Sets[kDownloaded];
    const ResImageParam* map = ServerMapOf(path);
    const ResImageParam* ours = here.GetMapRes(path);
    return map && here.IsLoadOver() && (!ours || ours->version != map->version);
}

bool CAssetsMgr::DownLoadResOver(const std::string& name)
{
    const std::string arrived = Unfinished::Arrived(name), place = GetChuckResPath() + name;
    if (CFileInterFace::IsFile(arrived)) {
        TextureCache()->MakeWay(name);
        if (!stage::Files::makeFolder(FolderOf(place)) || !stage::Files::putInPlace(arrived, place)) return false;
        ::unlink(Places::NoteOf(place).c_str());
    }
    m_bAllArrived.reset();
    const ResImageParam *file = FindRecord(m_Server.files, name), *map = ServerMapOf(name);
    if (map) m_Sets[kDownloaded].AddMapRes(name, map->version);
    if (file) m_Sets[kDownloaded].AddRes(name, file->version); // also beside a map's tiles, or it would come for ever
    if (!map && !file) stage::Log::line("not find the file on server version = %s", name.c_str());
    return true;
}

std::vector<ResImageParam> CAssetsMgr::MissingFiles() const
{
    std::vector<ResImageParam> missing;
    for (const auto& [key, file] : m_Server.files)
        if (IsMissing(file)) missing.push_back(file);
    return missing;
}

std::vector<ResImageParam> CAssetsMgr::MissingMaps() const
{
    std::vector<ResImageParam> missing;
    for (const auto& [key, map] : m_Server.maps)
        if (!m_Sets[kDownloaded].GetPackage(map.name)) missing.push_back(map);
    return missing;
}

int CAssetsMgr::DownLoadALLResCount() const
{
    const size_t maps = CDataBaseSystem::GetDataBase(TBL_scene_city) ? MissingMaps().size() : 0;
    return int(MissingFiles().size() + maps);
}

// Windows ask with each file that comes, of many thousands: the search goes on where it has stopped.
bool CAssetsMgr::DownLoadALLResCheckOver()
{
    const CImageAndPlistInfo& here = m_Sets[kDownloaded];
    if (!m_Server.read || !here.IsLoadOver()) return false;
    if (m_bAllArrived) return *m_bAllArrived;
    const auto end = m_Server.files.end();
    const auto missing = std::find_if(m_Server.files.lower_bound(m_nArrived), end,
                                      [&](const auto& file) { return !here.GetRes(file.second.name); });
    m_nArrived = missing == end ? UINT32_MAX : missing->first;
    if (missing != end) stage::Log::line("the file = %s not exist", missing->second.name.c_str());
    m_bAllArrived = missing == end && MissingMaps().empty();
    return *m_bAllArrived;
}

void CAssetsMgr::DownLoadAllRes()
{
    if (m_nBatches > 0) {
        stage::Log::line("the res on load!");
        SendMsgTips(TIP_Floating, "正在下载中，请稍后!");
        return;
    }
    const std::vector<ResImageParam> files = MissingFiles(), maps = MissingMaps();
    m_bNoSpaceTold = false; // he waits for all of it
    m_nDownLoadTotal = int(files.size() + maps.size());
    m_nDownLoadCount = 0;
    const size_t share = std::max<size_t>(1, files.size() / size_t(WorkersFor(GetCupCount())));
    for (size_t at = 0; at < files.size(); at += share, ++m_nBatches)
        DownLoadBatch({files.begin() + at, files.begin() + std::min(at + share, files.size())}, 300ms,
                      DownLoadAllResThread);
    if (!maps.empty()) {
        DownLoadBatch(maps, 3s, DownLoadAllMapZipThread);
        ++m_nBatches;
    }
    if (m_nBatches == 0) TellWindows();
}

void CAssetsMgr::DownLoadAssertRes(const std::string& name, bool arrived)
{
    if (arrived && DownLoadResOver(name)) {
        m_bCame = true;
        TellWhoWaits(name);
    }
    ++m_nDownLoadCount;
    TellWindows();
}

void CAssetsMgr::DownLoadAllMapOver(const std::string& name, int version, bool arrived)
{
    if (arrived) {
        const std::string file = FileOf(name);
        const auto* scene = name.find('/') == name.npos ? nullptr : First<_DBC_SCENE_CITY>(&_DBC_SCENE_CITY::map, file);
        for (int row = 0; scene && row <= scene->height / kTileSide; ++row)
            for (int column = 0; column <= scene->width / kTileSide; ++column) {
                const std::string place = "_" + tostring(row, 4) + "_" + tostring(column, 4);
                const std::string tile = name + "/" + file + place + ".jpg";
                m_Sets[kDownloaded].AddMapRes(tile, version);
                TellWhoWaits(tile);
            }
        m_Sets[kDownloaded].AddPackage(name, version);
        m_Sets[kDownloaded].SaveOnWorker();
        m_bAllArrived.reset();
        m_bCame = true;
    }
    ++m_nDownLoadCount;
    TellWindows();
}

void CAssetsMgr::DownLoadResAllOver()
{
    if (--m_nBatches > 0) return;
    if (std::exchange(m_bCame, false) && DownLoadALLResCount() > 0) { // a dropout has left gaps
        const int total = m_nDownLoadTotal;
        DownLoadAllRes();
        m_nDownLoadCount = total - std::exchange(m_nDownLoadTotal, total);
    }
    TellWindows();
}
