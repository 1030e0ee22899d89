#include "Engine/Load/AsyncDownLoadMgr.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/Package.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

using namespace stage;

namespace {

int ThreadsFor(int processors) { return processors < 4 ? 2 : std::min(processors - 2, 8); }

void Fetch(const std::string& name, Transfer transfer)
{
    if (CFileInterFace::IsDir(transfer.target)) return; // it would find no place
    transfer.target = Unfinished::Arrived(name);
    if (AssetsManager::requestPackageFile(transfer)) {
        Log::line("DownLoad res = %s success and load start", name.c_str());
        AssetsManager::SendMessageEx(LoadMessage::FileCame{name});
    } else {
        Log::line("DownLoad Fail file = %s , the URL = %s", name.c_str(), transfer.address.c_str());
    }
}

void FetchPackage(Transfer transfer)
{
    transfer.address += ".zip";
    transfer.target += ".zip";
    AssetsManager::requestPackageEx(transfer);
}

} // namespace

void CAsyncDownLoadQueue::DownLoadFile(const std::string& name)
{
    const auto target = Files::join(CAssetsMgr::GetChuckResPath(), name);
    if (!target || m_Queue.Has(name)) return;
    const std::string address = CGamePro_Assets::m_ResServerURL + "/" + name;
    m_Queue.Add(name, [=, kind = m_Kind](const std::stop_token& stop) {
        const Transfer transfer{.address = address, .target = *target, .stop = stop};
        kind == EDownLoadQueueType::Packages ? FetchPackage(transfer) : Fetch(name, transfer);
    });
}

CAsyncDownLoadMgr* CAsyncDownLoadMgr::GetMe()
{
    static auto& manager = *new CAsyncDownLoadMgr;
    return &manager;
}

CAsyncDownLoadMgr::CAsyncDownLoadMgr()
    : m_Model(ThreadsFor(CAssetsMgr::GetCupCount()), EDownLoadQueueType::Files),
      m_Map(ThreadsFor(CAssetsMgr::GetCupCount()), EDownLoadQueueType::Files)
{}

void CAsyncDownLoadMgr::DownLoadFile(const std::string& name)
{
    if (!CAssetsMgr::GetMe()->m_bCheckUpdate) return;
    (QueueOf(name) == LOAD_QUEUE::Map ? m_Map : m_Model).DownLoadFile(name);
}
