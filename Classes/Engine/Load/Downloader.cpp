#include "Engine/Load/Downloader.h"

#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/DiskSpace.h"
#include "Engine/Load/Fetch.h"
#include "Engine/Load/Package.h"
#include "Stage/Log.h"
#include "Stage/Workers.h"

using namespace stage;
using namespace std::chrono_literals;

namespace {

void Tell(const Transfer& transfer, ARRIVAL arrival)
{
    using Receiver = AssetsManagerDelegateProtocol;
    static const std::map<ARRIVAL, Receiver::ErrorCode> codes{{ARRIVAL::Failed, Receiver::NETWORK},
                                                              {ARRIVAL::NotFound, Receiver::NOT_FOUND},
                                                              {ARRIVAL::Damaged, Receiver::UNCOMPRESS},
                                                              {ARRIVAL::NoSpace, Receiver::NO_SPACE}};
    if (const auto code = codes.find(arrival); code != codes.end() && transfer.receiver)
        AssetsManager::SendMessageEx(LoadMessage::Error{transfer.receiver, code->second});
    else if (arrival == ARRIVAL::NoSpace)
        AssetsManager::SendMessageEx(LoadMessage::NoSpace{});
}

// A full disk doesn't get emptier by trying again.
template <class Try> ARRIVAL Insist(const Transfer& transfer, Try attempt)
{
    if (Unplaced::Has(transfer.target)) return NoRoom(transfer);
    const auto end = std::chrono::steady_clock::now() + transfer.longest;
    for (int left = transfer.attempts;;) {
        ARRIVAL arrival = ARRIVAL::Failed;
        Workers::Try([&] { arrival = attempt(transfer); });
        if (arrival == ARRIVAL::Whole || arrival == ARRIVAL::NoSpace || transfer.stop.stop_requested()) return arrival;
        Log::line("request file fail = %s", transfer.address.c_str());
        if (--left <= 0 || std::chrono::steady_clock::now() >= end) return arrival;
        if (arrival != ARRIVAL::Damaged) Tell(transfer, arrival);
        if (!Workers::Pause(transfer.pause, transfer.stop)) return arrival;
    }
}

ARRIVAL Unpack(const Transfer& archive, const Contents& contents)
{
    const ARRIVAL arrival = uncompress(archive, contents);
    if (arrival != ARRIVAL::Whole) Log::line("解压文件失败");
    // Whoever hears of a good one notes it as installed first: without the note it is unpacked again.
    if (arrival == ARRIVAL::Damaged || (arrival == ARRIVAL::Whole && !archive.receiver)) RemoveArchive(archive.target);
    return arrival;
}

// Two transfers would write into one archive.
class UnderWay {
public:
    explicit UnderWay(const std::string& archive) : m_archive(archive)
    {
        std::lock_guard guard(s_lock);
        m_alone = s_archives.insert(archive).second;
    }
    ~UnderWay()
    {
        std::lock_guard guard(s_lock);
        if (m_alone) s_archives.erase(m_archive);
    }
    bool Alone() const { return m_alone; }

private:
    static inline std::mutex s_lock;
    static inline std::set<std::string> s_archives;
    const std::string m_archive;
    bool m_alone;
};

template <class Bring> bool BringPackage(const Transfer& transfer, Bring bring)
{
    ARRIVAL arrival;
    {
        const UnderWay way(transfer.target);
        if (!way.Alone()) return false;
        arrival = bring();
    }
    const bool arrived = arrival == ARRIVAL::Whole;
    if (transfer.stop.stop_requested()) return arrived;
    Tell(transfer, arrival);
    if (transfer.receiver)
        AssetsManager::SendMessageEx(
            LoadMessage::PackageOver{transfer.receiver, transfer.target, arrived, transfer.keeps});
    if (arrived) Log::line("down over and uncompress end");
    return arrived;
}

} // namespace

bool AssetsManager::requestEx(const std::string& address, std::string& body, const std::stop_token& stop)
{
    if (!request(address, body, stop)) {
        Workers::Pause(500ms, stop);
        return false;
    }
    body = GBKToUtf8(std::move(body), Coding::UTF8);
    return true;
}

bool AssetsManager::requestPackageFile(const Transfer& transfer)
{
    const ARRIVAL arrival = Insist(transfer, FetchFile);
    Tell(transfer, arrival);
    return arrival == ARRIVAL::Whole;
}

bool AssetsManager::requestPackageEx(const Transfer& transfer, const Contents& contents)
{
    return BringPackage(transfer, [&] {
        return Insist(transfer, [&](const Transfer& archive) {
            const ARRIVAL arrival = FetchArchive(archive, 30s);
            return arrival == ARRIVAL::Whole ? Unpack(archive, contents) : arrival;
        });
    });
}

void AssetsManager::requestThreadCallBack(const std::string& address, Answer answer)
{
    Workers::Start([=](const std::stop_token& stop) {
        std::string body;
        const bool success = requestEx(address, body, stop);
        if (stop.stop_requested()) return; // nobody waits for it any more
        GetCallBackFunctionMgr()->AddCallBackInfo([=]() mutable { answer(success, body); });
    });
}

void AssetsManager::requestThreadPostCallBack(const std::string& address, const std::string& post, Answer answer)
{
    Workers::Start([=](const std::stop_token& stop) {
        std::string body;
        const bool success = requestPost(address, post, body, stop);
        GetCallBackFunctionMgr()->AddCallBackInfo([=]() mutable { answer(success, body); });
    });
}

void AssetsManager::requestPackage(const std::string& address, const std::string& folder, const std::string& name,
                                   AssetsManagerDelegateProtocol* receiver)
{
    Workers::Start([=](const std::stop_token& stop) {
        const Transfer archive{.address = address,
                               .target = folder + name + ".zip",
                               .receiver = receiver,
                               .stop = stop,
                               .attempts = 5,
                               .pause = 100ms};
        BringPackage(archive, [&] {
            const ARRIVAL arrival = Insist(archive, [](const Transfer& package) { return FetchArchive(package, 10s); });
            return arrival == ARRIVAL::Whole ? Unpack(archive, {.learn = true}) : arrival;
        });
    });
}
