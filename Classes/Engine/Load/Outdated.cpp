#include "Engine/Load/Outdated.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Package.h"
#include "Engine/Load/Places.h"
#include "Engine/Procedure/Chunk.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

#include <filesystem>
#include <unistd.h>

namespace fs = std::filesystem;
using namespace stage;

namespace {

// What has come is noted there: single files, squares of the ground, maps with all of theirs, and what came in a
// packet.
constexpr const char *kFiles = "local_resimageinfo.txt", *kTiles = "local_mapimageinfo.txt", *kMaps = "mapzipinfo.txt",
                     *kPacket = "packetinfo.txt";

ResImageParams NotedBeside(const char* note)
{
    std::string text;
    for (const char* other : {kFiles, kTiles, kPacket})
        if (other != note) text += Files::read(CAssetsMgr::GetChuckResPath() + other);
    return ReadVersions(text);
}

// Names come from outside: none leads to another folder, by a link neither, nor to the index itself.
bool IsOurs(const std::string& name)
{
    const std::string folder = CAssetsMgr::GetChuckResPath();
    const auto path = Files::join(folder, name);
    if (!path || !CFileInterFace::IsFile(*path)) return false;
    std::error_code error;
    const fs::path plain = fs::path(name).lexically_normal();
    const bool index = !plain.has_parent_path() && (name.ends_with("info.txt") || name.ends_with("version.xml"));
    return !index && fs::canonical(*path, error) == fs::canonical(folder, error) / plain;
}

bool LiesBeneath(const std::string& name)
{
    const auto isIn = [&](const std::string& folder) {
        return !folder.empty() && !Files::begin(folder + name, 1).empty();
    };
    return isIn(strChunk().getLocalSavePath()) || isIn(Files::root());
}

// Goes through a note. It is changed before anything goes: wherever this ends, the next start goes on.
void Drop(const char* note, const std::string& more, const std::function<bool(const std::string&)>& isOffered)
{
    static auto& oneAtATime = *new std::mutex; // or two notes would leave a file to each other
    std::lock_guard guard(oneAtATime);
    const std::string folder = CAssetsMgr::GetChuckResPath(), before = Files::read(folder + note);
    ResImageParams noted = ReadVersions(before + more);
    std::optional<ResImageParams> elsewhere;
    std::vector<std::string> going;
    const size_t changed = std::erase_if(noted, [&](const auto& entry) {
        const std::string& name = entry.second.name;
        if (isOffered(name)) return false;
        if (!IsOurs(name)) return true;
        if (!LiesBeneath(name)) return false;
        if (!elsewhere) elsewhere = NotedBeside(note);
        if (!FindRecord(*elsewhere, name)) going.push_back(name); // else that note tells
        return true;
    });
    if (changed > 0 || !more.empty()) {
        std::string now = WriteVersions(noted);
        for (const std::string& name : going) now += name + "\t0\n"; // offered again, it would come again
        if (now != before && !Files::replace(folder + note, now)) return;
    }
    for (const std::string& name : going) {
        Log::line("%s gives way to a newer one", name.c_str());
        ::unlink((folder + name).c_str());
        ::unlink(Places::NoteOf(folder + name).c_str());
    }
}

bool HasAllOf(const std::string& app, const strChunk& chunk)
{
    const auto newestFirst = chunk.Packages() | std::views::reverse;
    const auto at = [&](const std::string& name) {
        return std::ranges::find(newestFirst, name, &strChunk::Package::name);
    };
    return at(app) != newestFirst.end() && at(app) <= at(chunk.getSubVersionLocalSave());
}

} // namespace

// The app's own notes name the last package that it has. Those of the packages say under which release they began to
// come: under another one the app has newer files than they have.
void Outdated::DropPackages(const strChunk& chunk)
{
    const std::string notes = "version.txt", key = chunk.getName() + "_app", folder = chunk.getLocalSavePath();
    std::string app = CFileInterFace::getStringForKey(Files::root() + notes, chunk.getName() + "_subversion");
    const std::string before = CFileInterFace::getStringForKey(folder + notes, key);
    if (app.empty() && before.empty() && !chunk.Packages().empty()) app = "none"; // a first release may have no notes
    if (app.empty() || app == before) return;
    std::error_code error; // whoever was stopped while his first package took its place has files without notes
    if (fs::directory_iterator(folder, error) != fs::directory_iterator()) {
        const bool unknown = before.empty(); // an earlier client has noted none: the server's list tells
        if (unknown && chunk.Packages().empty()) return;
        if ((!unknown || HasAllOf(app, chunk)) && !Unfinished::Drop(folder)) return;
    }
    Files::makeFolder(folder);
    chunk.setStringForKey(key, app);
}

void Outdated::DropSingle(const ServerInfo& offered)
{
    if (!offered.read) return;
    Drop(kFiles, "", [&](const auto& file) { return FindRecord(offered.files, file); });
    Drop(kTiles, "", [&](const auto& tile) { return FindRecord(offered.maps, tile.substr(0, tile.rfind('/'))); });
    Drop(kMaps, "", [&](const auto& map) { return FindRecord(offered.maps, map); });
}

void Outdated::DropOfPacket(const std::set<std::string>& next, bool starts)
{
    std::string names;
    for (const std::string& name : next) names += name + "\t1\n";
    Drop(kPacket, names, [&](const auto& name) { return !starts || next.contains(name); });
}
