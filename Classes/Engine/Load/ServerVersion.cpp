// Which version of each file the server holds, asked once at the start.
#include "Engine/Base/FileInterFace.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/Outdated.h"
#include "Engine/Load/Package.h"
#include "Engine/Load/Places.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/UI/UINames.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

using namespace stage;

namespace {

constexpr int kAttempts = 10;
const std::string kFiles = "resimageinfo.txt", kMaps = "mapimageinfo.txt";
const std::string kOurs = "chunk_version.xml", kServers = "server_chunk_version.xml";

std::string VersionIn(const std::string& file) { return CFileInterFace::getStringForKey(file, "chunk_version"); }

// The lists of one server, from what is here to what it has.
class ServerLists {
public:
    ServerLists(const std::string& host, const std::stop_token& stop) : m_host(host + "/"), m_stop(stop) {}

    void Update()
    {
        const std::string ours = IsWhole(kFiles) && IsWhole(kMaps) ? VersionIn(Files::full(kOurs)) : "";
        if (!ours.empty()) m_longest = std::chrono::milliseconds(AssetsManager::s_nSilence);
        if (ours.empty() || IsNewer(ours)) Fetch(ours.empty());
    }

    ServerInfo Read() const
    {
        bool whole = true;
        const auto read = [&](const std::string& name) {
            const std::string text = Files::read(m_folder + name);
            whole &= HasRecords(text);
            auto records = ReadServerVersions(text);
            EraseRecords(records, [this](const ResImageParam& file) { return !IsForUs(file.name); });
            return records;
        };
        return {.files = read(kFiles), .maps = read(kMaps), .read = whole};
    }

private:
    // A worn flash may leave a file without its text. A release may have nothing to fetch.
    static bool HasRecords(const std::string& text) { return text.find('\t') != text.npos; }

    bool IsWhole(const std::string& list) const { return HasRecords(Files::read(m_folder + list)); }

    bool Request(const std::string& name, const std::string& target) const
    {
        const auto isVersion = [](const std::string& file) { return !VersionIn(file).empty(); };
        return AssetsManager::requestPackageFile({.address = m_host + name,
                                                  .target = target,
                                                  .check = isVersion,
                                                  .stop = m_stop,
                                                  .attempts = kAttempts,
                                                  .longest = m_longest});
    }

    bool IsNewer(const std::string& ours) const
    {
        if (!Request(kServers, m_folder + kServers)) {
            Log::line("************* check the url = %s ", (m_host + kServers).c_str());
            return false;
        }
        Log::line("*****************************request server chunk_version.xml success");
        return VersionIn(m_folder + kServers) != ours;
    }

    // The version is asked for first and noted last: lists may be newer than it says, never older.
    void Fetch(bool first) const
    {
        if (first) Log::line("*************************dowload server chunk config.zip start");
        const std::string version = Unfinished::Place();
        const bool known = Request(kOurs, version);
        if (!known) Log::line("******cant request the serverres info = %s", (m_host + kOurs).c_str());
        const Transfer lists{.address = m_host + "config.zip",
                             .target = m_folder + "config.zip",
                             .stop = m_stop,
                             .attempts = kAttempts,
                             .longest = m_longest};
        if (!AssetsManager::requestPackageEx(lists, {.names = {kFiles, kMaps}, .look = Places::Keep})) {
            Log::line(first ? "************* the url = %s ,the dir = %s"
                            : "************* check the url = %s ,the dir = %s",
                      lists.address.c_str(), m_folder.c_str());
            return;
        }
        for (const std::string& list : {kFiles, kMaps}) // one that comes empty is whole, too
            if (!IsWhole(list)) Files::replace(m_folder + list, "nothing\t0\t0\n");
        if (known) Files::putInPlace(version, m_folder + kOurs);
        Log::line(first ? "*************************dowload server chunk config.zip success"
                        : "*****************************download server chunk_version.xml and config.zip success");
    }

    bool IsForUs(const std::string& name) const
    {
        const bool inside = Files::join(m_folder, name).has_value();
        if (!inside) Log::error("the server's list names a file for elsewhere: %s", name.c_str());
        return inside && !name.ends_with(".plist"); // sheets come with the lists
    }

    const std::string m_folder = CAssetsMgr::GetChuckResPath(), m_host;
    const std::stop_token m_stop;
    std::chrono::milliseconds m_longest = std::chrono::hours(1); // he waits: the lists of the last time do
};

} // namespace

void CAssetsMgr::RequestServerVersion()
{
    if (std::exchange(m_bAsking, true)) return;
    const std::string host = CGamePro_Assets::m_ResServerURL;
    if (!m_bCheckUpdate || host.empty()) {
        if (m_bCheckUpdate) {
            Log::error("errorlog*****: the host = null");
            SendThreadTips("加载资源主机为空，请联系GM", TIP_Rising);
        }
        TakeServerInfo({});
        return;
    }
    Workers::Start([host, starts = !m_bAsked](const std::stop_token& stop) {
        ServerLists lists(host, stop);
        lists.Update();
        ServerInfo offered = lists.Read();
        if (starts) Outdated::DropSingle(offered);
        AssetsManager::SendMessageEx(std::move(offered));
    });
}

void CAssetsMgr::TakeServerInfo(ServerInfo info)
{
    m_Server = std::move(info);
    m_bAllArrived.reset();
    m_nArrived = 0;
    if (m_bCheckUpdate) m_Sets[kDownloaded].LoadFromFile(GetChuckResPath());
    m_bAsking = m_bCompared = false;
    m_bAsked = true;
}

bool CAssetsMgr::HasLists() { return CFileInterFace::IsFile(GetChuckResPath() + kFiles); }

bool CAssetsMgr::IsCanEnterGame() const { return !m_bCheckUpdate || (m_bAsked && m_Sets[kDownloaded].IsLoadOver()); }

void CAssetsMgr::RequestServerResInfoZIP(const std::string& address, const std::string& folder, const std::string& name,
                                         AssetsManagerDelegateProtocol* receiver)
{
    const auto silence = std::chrono::milliseconds(AssetsManager::s_nSilence);
    const std::chrono::milliseconds longest = HasLists() ? silence : std::chrono::hours(1);
    const auto look = [starts = !GetMe()->m_bAsked](const std::set<std::string>& files, const std::string&) {
        Outdated::DropOfPacket(files, starts);
        return true;
    };
    Workers::Start([=](const std::stop_token& stop) {
        AssetsManager::requestPackageEx({.address = address,
                                         .target = folder + name + ".zip",
                                         .receiver = receiver,
                                         .stop = stop,
                                         .attempts = kAttempts,
                                         .longest = longest,
                                         .keeps = true},
                                        {.look = look});
    });
}
