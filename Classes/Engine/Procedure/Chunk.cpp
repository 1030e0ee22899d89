#include "Chunk.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/Outdated.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

namespace {

constexpr const char* kNotes = "version.txt";

} // namespace

std::string strChunk::getName() const { return "chunk_" + tostring(m_nID, 3); }
std::string strChunk::getLocalSavePath() const { return stage::Files::writable() + getName() + "/"; }

std::string strChunk::getMainVersionURL() const
{
    return CGamePro_Assets::m_ResourseURL + "/" + getName() + "/Resources.zip";
}

std::string strChunk::getSubVersionURL(size_t package) const
{
    if (package >= m_Packages.size()) return "";
    return CGamePro_Assets::m_ResourseURL + "/" + getName() + "/" + m_strVersion + "/" + m_Packages[package].name +
           ".zip";
}

void strChunk::createDownloadedDir() const
{
    CFileInterFace::CreateFileDir(getLocalSavePath());
    stage::Files::searchFirst(getLocalSavePath());
    CAssetsMgr::GetMe()->InitImageAndPlistInfo(getLocalSavePath());
    CAssetsMgr::SetChunkResSearchPath(); // single files are newer than packages
}

bool strChunk::ReadList(std::string_view list)
{
    m_Packages.clear();
    for (const std::string_view line : ZRU_ConvertStringToVector(list, "\r\n")) {
        const auto pieces = ZRU_ConvertStringToVector(line, "|");
        if (pieces.size() < 2 || !std::ranges::all_of(pieces, IsFileName)) {
            m_Packages.clear();
            return false;
        }
        m_strVersion = pieces[0];
        for (const std::string_view name : pieces | std::views::drop(1))
            m_Packages.push_back({m_strVersion, std::string(name)});
    }
    return true;
}

bool strChunk::Begin(const std::string& list, AssetsManagerDelegateProtocol& receiver, std::string_view version)
{
    m_Pending.clear();
    m_pReceiver = &receiver;
    const bool good = ReadList(list);
    if (good) Outdated::DropPackages(*this);
    createDownloadedDir();
    if (!good) return false;
    const std::string installed = getSubVersionLocalSave();
    for (size_t i = m_Packages.size(); i-- > 0 && m_Packages[i].name != installed;)
        if (version.empty() || m_Packages[i].version == version) m_Pending.push_back(i);
    Fetch();
    return true;
}

std::string strChunk::Current() const { return m_Pending.empty() ? "" : m_Packages[m_Pending.back()].name; }

void strChunk::Fetch() const
{
    if (!m_Pending.empty())
        AssetsManager::requestPackage(getSubVersionURL(m_Pending.back()), getLocalSavePath(), Current(), m_pReceiver);
}

void strChunk::OnSuccess()
{
    if (m_Pending.empty()) return;
    // Without its records in the index its pictures would be cut by the old ones.
    if (CAssetsMgr::GetMe()->Save(getLocalSavePath())) setSubVersionLocalSave(Current());
    m_Pending.pop_back();
    Fetch();
}

std::string strChunk::Notes() const
{
    const std::string own = getLocalSavePath() + kNotes;
    for (const std::string& file :
         {own, stage::Files::writable() + "Resources/" + kNotes, stage::Files::root() + kNotes}) {
        if (!stage::Files::read(file).empty()) return file;
        if (file == own) stage::Log::line("not find the %s", own.c_str());
    }
    return "";
}

std::string strChunk::getStringForKey(const std::string& key, const std::string& usual) const
{
    return CFileInterFace::getStringForKey(Notes(), key, usual);
}

void strChunk::setStringForKey(const std::string& key, const std::string& value) const
{
    CFileInterFace::setStringForKey(getLocalSavePath() + kNotes, key, value, Notes());
}
