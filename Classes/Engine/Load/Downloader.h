// How files arrive: texts, single files and packages over http and https. What waits for the network says so and
// belongs on a worker.
#pragma once
#include "Engine/Load/MyImage.h"
#include "Engine/Load/ResIndex.h"

// Hears on the game thread how a package comes along.
class AssetsManagerDelegateProtocol {
public:
    enum ErrorCode { NO_SPACE = 0, NETWORK = 1, UNCOMPRESS = 3, NOT_FOUND = 4 };

    virtual void onError(ErrorCode) {} // one attempt has failed; onFail follows the last
    virtual void onProgress(int percent) {}
    virtual void onUnZipProgress(int percent) {}
    virtual void onSuccess() {}
    virtual void onFail() {}

protected:
    ~AssetsManagerDelegateProtocol() = default;
};

// One file on its way. Its folder is made, and the target is the old file until the whole new one takes its place.
struct Transfer {
    std::string address, target;
    std::function<bool(const std::string& file)> check = {}; // is it what was asked for? Pictures are measured anyway
    AssetsManagerDelegateProtocol* receiver = nullptr;       // outlives the transfer
    std::stop_token stop = {};
    int attempts = 1;
    std::chrono::milliseconds pause{1000};                     // between them
    std::chrono::milliseconds longest = std::chrono::hours(1); // after that none begins any more
    int speedLimit = 0;                                        // bytes a second
    bool keeps = false; // the archive: it comes again only when the server has another one
};

// What an archive is asked for.
struct Contents {
    std::vector<std::string> names = {}; // without these it is another one
    bool learn = false;                  // its pictures and sheets come into the index
    // Hears the names of its files, and where they lie, before they take the old ones' place. False: they don't.
    std::function<bool(const std::set<std::string>& files, const std::string& folder)> look = {};
};

enum class ARRIVAL { Whole, Failed, NotFound, Damaged, NoSpace };
inline bool IsDiskFull(int error) { return error == ENOSPC || error == EDQUOT; }

// What workers tell the game. It hears everything in the next frame, in order.
namespace LoadMessage {

struct FileCame { // somebody waits for it
    std::string name;
};
struct ImageLoaded {
    std::string name;
    stage::Ref<CMyImage> image;
};
struct NoSpace {};

// Of a full download.
struct ResFileOver {
    std::string name;
    bool arrived;
};
struct MapPackageOver {
    std::string name;
    int version;
    bool arrived;
};
struct BatchOver {};

// Of a package.
struct Progress {
    AssetsManagerDelegateProtocol* receiver;
    int percent;
    bool unzip;
};
struct Error {
    AssetsManagerDelegateProtocol* receiver;
    AssetsManagerDelegateProtocol::ErrorCode code;
};
struct PackageOver {
    AssetsManagerDelegateProtocol* receiver;
    std::string archive;
    bool arrived, keeps;
};

// What was met while unpacking and what the server offers are messages as they are.
using Any = std::variant<FileCame, ImageLoaded, NoSpace, ResFileOver, MapPackageOver, BatchOver, Progress, Error,
                         PackageOver, ImageParam, PlistParam, ServerInfo>;

} // namespace LoadMessage

class AssetsManager {
public:
    static void Init(); // before the first worker

    // These wait for the network. A text comes whole or not at all.
    static bool request(const std::string& address, std::string& body, const std::stop_token& stop = {});
    static bool requestEx(const std::string& address, std::string& body, const std::stop_token& stop = {});
    static bool requestPost(const std::string& address, const std::string& post, std::string& body,
                            const std::stop_token& stop = {});
    static bool requestPackageFile(const Transfer& transfer);
    // The target is an archive, which is unpacked where it lies. What was interrupted goes on the next time.
    static bool requestPackageEx(const Transfer& transfer, const Contents& contents = {});

    // These don't. The answer comes on the game thread.
    using Answer = std::function<void(bool success, std::string& body)>;
    static void requestThreadCallBack(const std::string& address, Answer answer);
    static void requestThreadPostCallBack(const std::string& address, const std::string& post, Answer answer);
    static void requestPackage(const std::string& address, const std::string& folder, const std::string& name,
                               AssetsManagerDelegateProtocol* receiver);

    static void SendMessageEx(LoadMessage::Any message); // from any thread
    static void Tick();                                  // hears the messages
    static void DropMessages();                          // nobody is left to hear them

    static inline bool s_bIsLoadRes = false;                      // resources are being fetched
    static inline std::atomic<bool> s_bIsAutoDownLoadRes = false; // and again by themselves after a failure

    static inline std::atomic<int> s_nSilence = 15'000; // milliseconds without a byte after which nothing more comes
    static inline std::string s_Certificates;           // in place of the library's own, which a phone doesn't have
};
