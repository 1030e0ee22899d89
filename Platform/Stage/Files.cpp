#include "Stage/Files.h"

#include "Stage/File.h"
#include "Stage/Host.h"
#include "Stage/Log.h"

#include <sys/stat.h>
#include <unistd.h>

#ifdef __ANDROID__
#include <android/asset_manager.h>
#endif

namespace stage::Files {

namespace {

struct Places {
    std::string installed, writable;
    std::vector<std::string> search;
};

// Every lookup works on the list as it was when it began: workers look for files while the game adds folders.
struct Current {
    std::mutex lock;
    std::shared_ptr<const Places> places = std::make_shared<Places>();
};

Current& current()
{
    static auto& one = *new Current;
    return one;
}

std::shared_ptr<const Places> places()
{
    std::lock_guard guard(current().lock);
    return current().places;
}

template <class Change> void change(Change change)
{
    std::lock_guard guard(current().lock);
    auto changed = std::make_shared<Places>(*current().places);
    change(*changed);
    current().places = std::move(changed);
}

std::string folderName(std::string name)
{
    if (!name.empty() && name.back() != '/') name += '/';
    return name;
}

bool onDisk(const std::string& path)
{
    struct stat about;
    return ::stat(path.c_str(), &about) == 0 && S_ISREG(about.st_mode);
}

constexpr size_t kAll = ~size_t(0);

Bytes readDisk(const std::string& path, size_t most)
{
    File file(path, O_RDONLY);
    return file.opened() ? file.read(0, std::min(most, size_t(file.size()))) : "";
}

// The one door to the installed resources: plain files on a desktop, on the phone a part of the package.
#ifdef __ANDROID__
std::atomic<AAssetManager*> packageReader = nullptr;

struct CloseAsset {
    void operator()(AAsset* asset) const { AAsset_close(asset); }
};

std::unique_ptr<AAsset, CloseAsset> asset(const std::string& name)
{
    AAssetManager* reader = packageReader;
    return std::unique_ptr<AAsset, CloseAsset>(reader ? AAssetManager_open(reader, name.c_str(), AASSET_MODE_BUFFER)
                                                      : nullptr);
}

bool installed(const Places& at, const std::string& path) { return asset(path.substr(at.installed.size())) != nullptr; }

Bytes readInstalled(const Places& at, const std::string& path, size_t most)
{
    const auto found = asset(path.substr(at.installed.size()));
    const void* data = found ? AAsset_getBuffer(found.get()) : nullptr;
    return data ? Bytes(static_cast<const char*>(data), std::min(most, size_t(AAsset_getLength64(found.get())))) : "";
}
#else
bool installed(const Places&, const std::string& path) { return onDisk(path); }
Bytes readInstalled(const Places&, const std::string& path, size_t most) { return readDisk(path, most); }
#endif

bool belowRoot(const Places& at, const std::string& path)
{
    return !at.installed.empty() && path.starts_with(at.installed);
}

bool exists(const Places& at, const std::string& path)
{
    return belowRoot(at, path) ? installed(at, path) : onDisk(path);
}

std::string full(const Places& at, const std::string& name)
{
    if (name.starts_with('/') || belowRoot(at, name)) return name;
    for (const auto& folder : at.search)
        if (exists(at, folder + name)) return folder + name;
    return name;
}

bool failed(const char* what, const std::string& path)
{
    Log::error("%s %s: %s", what, path.c_str(), std::strerror(errno));
    return false;
}

} // namespace

std::string writable() { return places()->writable; }
std::string root() { return places()->installed; }
std::string full(const std::string& name) { return full(*places(), name); }

Bytes read(const std::string& name) { return begin(name, kAll); }

Bytes begin(const std::string& name, size_t most)
{
    if (name.empty()) return "";
    const auto at = places();
    const std::string path = full(*at, name);
    return belowRoot(*at, path) ? readInstalled(*at, path, most) : readDisk(path, most);
}

void searchFirst(const std::string& folder)
{
    change([name = folderName(folder)](Places& at) {
        std::erase(at.search, name);
        at.search.insert(at.search.begin(), name);
    });
}

void searchLast(const std::string& folder)
{
    change([name = folderName(folder)](Places& at) {
        if (!std::ranges::count(at.search, name)) at.search.push_back(name);
    });
}

bool makeFolder(const std::string& name)
{
    const std::string path = name.substr(0, name.find_last_not_of('/') + 1);
    if (path.empty()) return name.starts_with('/');
    if (::mkdir(path.c_str(), 0777) == 0) return ::chmod(path.c_str(), 0777) == 0; // whatever the process's mask is
    if (errno == ENOENT) {
        const size_t slash = path.rfind('/');
        return slash != std::string::npos && makeFolder(path.substr(0, slash)) && makeFolder(path);
    }
    const int error = errno; // it tells whether the disk is full
    struct stat about;
    if (::stat(path.c_str(), &about) == 0 && S_ISDIR(about.st_mode)) return true;
    errno = error;
    return false;
}

bool replace(const std::string& path, const Bytes& data)
{
    static auto& oneAtATime = *new std::mutex; // two writers would share the file beside
    std::lock_guard guard(oneAtATime);
    const std::string beside = path + ".new";
    File file(beside, O_WRONLY | O_CREAT | O_TRUNC);
    if (!file.opened()) return failed("can't write", beside);
    if (!file.write(data) || !file.flush() || !file.close()) {
        failed("can't write", beside);
        ::unlink(beside.c_str());
        return false;
    }
    if (putInPlace(beside, path)) return true;
    ::unlink(beside.c_str());
    return false;
}

bool putInPlace(const std::string& temporary, const std::string& path)
{
    return ::rename(temporary.c_str(), path.c_str()) == 0 || failed("can't replace", path);
}

std::optional<std::string> join(const std::string& folder, const std::string& name)
{
    const auto control = [](char c) { return uint8_t(c) < ' ' || c == 127; };
    if (name.empty() || name.starts_with('/') || std::ranges::any_of(name, control)) return std::nullopt;
    if (("/" + name + "/").find("/../") != std::string::npos) return std::nullopt;
    return folderName(folder) + name;
}

#ifdef __ANDROID__
void package(AAssetManager* reader) { packageReader = reader; }
#endif

} // namespace stage::Files

void stage::Host::folders(const std::string& installed, const std::string& writable)
{
    const std::string root = Files::folderName(installed), own = Files::folderName(writable);
    Files::change([&](Files::Places& at) { // a new activity may say the same once more, while the game goes on
        if (at.installed != root || at.writable != own) at = {root, own, {root}};
    });
    if (!Files::makeFolder(own) || ::chmod(own.c_str(), 0700) != 0) Files::failed("can't use", own);
}
