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

// One file on its way. Its folder is made. The target is the old file until the whole new one takes its place.
struct Transfer {
    std::string address, target;
    std::function<bool(const stage::Bytes& content)> check =
        {};                                            // is it what was asked for? Pictures are always measured
    AssetsManagerDelegateProtocol* receiver = nullptr; // outlives the transfer
    std::stop_token stop = {};
    int speedLimit = 0; // bytes a second
};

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
    std::string folder;
    bool arrived;
};

// An image or a sheet that was met while unpacking is a message as it is.
using Any = std::variant<FileCame, ImageLoaded, NoSpace, ResFileOver, MapPackageOver, BatchOver, Progress, Error,
                         PackageOver, ImageParam, PlistParam>;

} // namespace LoadMessage

class AssetsManager {
public:
    // Small texts, whole or not at all. These wait.
    static bool request(const std::string& address, std::string& body, const std::stop_token& stop = {});
    static bool requestEx(const std::string& address, std::string& body, const std::stop_token& stop = {});
    static bool requestPost(const std::string& address, const std::string& post, std::string& body,
                            const std::stop_token& stop = {});

    static bool requestPackageFile(const Transfer& transfer); // waits, too

    // An archive that is fetched into the folder, where an interrupted transfer goes on, and unpacked there.
    static void requestPackage(const std::string& address, const std::string& folder, const std::string& name,
                               AssetsManagerDelegateProtocol* receiver); // on a worker

    static void SendMessageEx(LoadMessage::Any message); // from any thread
    static void Tick();                                  // hears the messages
};
