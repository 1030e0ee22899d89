#include "Engine/Load/AssetsMgr.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/Outdated.h"
#include "Engine/Load/Package.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Procedure/Chunk.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

namespace {

constexpr int64_t kLittleMemory = 300 << 20;
constexpr int64_t kSavePause = 10'000; // milliseconds

// A frame shows at least ten of what waits, and more while there is time.
constexpr int kLeast = 10;
constexpr int64_t kMilliseconds = 50;

std::string VersionStore() { return stage::Files::writable() + "qevd_last_version.txt"; }

std::unique_ptr<CAssetsMgr>& Manager()
{
    static auto& one = *new std::unique_ptr<CAssetsMgr>(new CAssetsMgr);
    return one;
}

} // namespace

CAssetsMgr* CAssetsMgr::GetMe() { return Manager().get(); }

void CAssetsMgr::Release()
{
    stage::Workers::End();
    AssetsManager::DropMessages();
    Manager() = std::make_unique<CAssetsMgr>();
}

void CAssetsMgr::Init()
{
    if (std::exchange(m_bInit, true)) return;
    Unfinished::Clear();
    AssetsManager::Init();
    Outdated::DropPackages({});
    InitImageAndPlistInfo(stage::Files::root());
}

void CAssetsMgr::CheckSimpleMode()
{
    const int64_t free = CPlatformHelper::sharedHelper()->getMensFree();
    m_bSimpleMode = free != 0 && free < kLittleMemory; // 0: the host doesn't know
}

bool CAssetsMgr::IsMemMode() const { return !SpriteBatchProcess()->IsCheckMemoryLimitWarning() && m_bSimpleMode; }
int CAssetsMgr::GetCupCount() { return CPlatformHelper::sharedHelper()->getCpuNum(); }

std::string CAssetsMgr::GetChuckResPath() { return stage::Files::writable() + "chunk_res/"; }

void CAssetsMgr::SetChunkResSearchPath()
{
    stage::Files::makeFolder(GetChuckResPath());
    stage::Files::searchFirst(GetChuckResPath());
}

void CAssetsMgr::InitImageAndPlistInfo(const std::string& folder)
{
    auto set = std::ranges::find(m_Sets, folder, &CImageAndPlistInfo::Folder);
    if (set == std::end(m_Sets)) set = std::ranges::find(m_Sets, "", &CImageAndPlistInfo::Folder);
    if (set == std::end(m_Sets))
        stage::Log::error("error InitImageAndPlistInfo2 %s", folder.c_str());
    else
        set->LoadFromFile(folder);
}

// What has come in "updatapacket.zip" is in no index, but covers what those below know.
static bool IsCovered(const CImageAndPlistInfo& set, const std::string& path)
{
    return set.Folder() == CAssetsMgr::GetChuckResPath() && CFileInterFace::IsFile(set.Folder() + path);
}

const ImageParam* CAssetsMgr::GetImageImfo(const std::string& path) const
{
    for (const auto& set : m_Sets | std::views::reverse) {
        const ImageParam* image = set.GetImageImfo(path);
        if (image || IsCovered(set, path)) return image;
    }
    return nullptr;
}

const PlistParam* CAssetsMgr::GetPlistParam(const std::string& path, bool installed) const
{
    for (const auto& set : m_Sets | std::views::reverse | std::views::drop(installed ? 1 : 0)) {
        const PlistParam* sheet = set.GetPlistParam(path);
        if (sheet || IsCovered(set, path)) return sheet;
    }
    return nullptr;
}

void CAssetsMgr::addImageInfo(ImageParam image)
{
    const auto set = std::ranges::find(m_Sets, image.directory, &CImageAndPlistInfo::Folder);
    if (set != std::end(m_Sets)) set->AddImage(std::move(image));
}

void CAssetsMgr::CreateOReplacePlistParam(PlistParam sheet)
{
    const auto set = std::ranges::find(m_Sets, sheet.directory, &CImageAndPlistInfo::Folder);
    if (set != std::end(m_Sets)) set->AddSheet(std::move(sheet));
}

bool CAssetsMgr::Save(const std::string& folder)
{
    const auto set = std::ranges::find(m_Sets, folder, &CImageAndPlistInfo::Folder);
    return set == std::end(m_Sets) || set->SaveToFile();
}

void CAssetsMgr::SetVersionInfo(const std::string& version)
{
    CFileInterFace::setStringForKey(VersionStore(), "lastversion", version);
}

std::string CAssetsMgr::GetVersionInfo() { return CFileInterFace::getStringForKey(VersionStore(), "lastversion"); }

void CAssetsMgr::SendThreadTips(const std::string& text, int kind)
{
    std::lock_guard guard(m_tipLock);
    m_Tips.emplace_back(text, kind);
}

void CAssetsMgr::OnNoSpace()
{
    if (!std::exchange(m_bNoSpaceTold, true)) SendMsgTips(TIP_Rising, GetMsgBoxDescrib(BOX_NoSpace));
}

void CAssetsMgr::Tick()
{
    AssetsManager::Tick();
    for (CImageAndPlistInfo& set : m_Sets) set.Tick();
    if (m_bAsked && m_Sets[kDownloaded].IsLoadOver() && !std::exchange(m_bCompared, true)) TextureCache()->Renew();
    if (GetMSTime() - m_nLastSave > kSavePause) {
        m_Sets[kDownloaded].SaveOnWorker();
        if (m_bCompared && !CGameProcedure::IsBackGround()) TextureCache()->Renew(); // what failed to come
        m_nLastSave = GetMSTime();
    }
    TickImages();
    TickTips();
}

void CAssetsMgr::TickImages()
{
    const int64_t start = GetMSTime();
    for (int done = 0; !m_Images.empty() && (done < kLeast || GetMSTime() - start < kMilliseconds); ++done) {
        const auto [name, image] = std::move(m_Images.front());
        m_Images.pop_front();
        const CallBackInfo waiting = GetDownLoadCallBackInfo(name);
        if (waiting.callback)
            for (const auto& [key, value] : waiting.args) waiting.callback(key, value);
        const auto texture = TextureCache()->find(name);
        if (!texture || !image) return;
        texture->fill(image);
    }
}

void CAssetsMgr::TickTips()
{
    const int64_t start = GetMSTime();
    for (int done = 0; done < kLeast || GetMSTime() - start < kMilliseconds; ++done) {
        std::pair<std::string, int> tip;
        {
            std::lock_guard guard(m_tipLock);
            if (m_Tips.empty()) return;
            tip = std::move(m_Tips.front());
            m_Tips.pop_front();
        }
        SendMsgTips(tip.second, tip.first);
    }
}
