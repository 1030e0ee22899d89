#include "Engine/Load/Places.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/MyImage.h"
#include "Stage/File.h"
#include "Stage/Files.h"

#include <unistd.h>

using namespace stage;

namespace {

constexpr const char* kSheets = "plistinfo.txt";

bool IsPicture(std::string_view name) { return ComputeImageFormatType(name) != FORMAT_UNKNOWN; }
bool IsSheet(std::string_view name) { return name.ends_with(".plist"); }

std::string SizeOf(const std::string& picture) { return std::to_string(File(picture, O_RDONLY).size()); }

// Empty: it is another picture's.
std::string ReadNote(const std::string& picture)
{
    std::string note = Files::read(Places::NoteOf(picture));
    return note.ends_with("\n" + SizeOf(picture)) ? note : "";
}

std::string ReadLines(const std::string& sheet)
{
    const std::string all = Files::read(CAssetsMgr::GetChuckResPath() + kSheets), begin = sheet + '\t';
    std::string lines;
    for (size_t at = 0; (at = all.find(begin, at)) != all.npos; ++at)
        if (at == 0 || all[at - 1] == '\n') lines += all.substr(at, all.find('\n', at) + 1 - at);
    return lines;
}

} // namespace

std::string Places::NoteOf(const std::string& picture) { return picture + ".places"; }

bool Places::Keep(const std::set<std::string>& lists, const std::string& next)
{
    const std::string folder = CAssetsMgr::GetChuckResPath(), versions = "resimageinfo.txt";
    if (!CFileInterFace::IsFile(next + versions)) return true; // it is the same as before
    const ResImageParams before = ReadServerVersions(Files::read(folder + versions)),
                         after = ReadServerVersions(Files::read(next + versions)),
                         packet = ReadVersions(Files::read(folder + "packetinfo.txt"));
    const auto isLeftBehind = [&](const std::string& picture) {
        const ResImageParam *was = FindRecord(before, picture), *is = FindRecord(after, picture);
        if (was && is && was->version == is->version) return false;
        if (!is && FindRecord(packet, picture)) return false; // that one has come with its own sheet
        const auto path = Files::join(folder, picture);
        return path && CFileInterFace::IsFile(*path) && ReadNote(*path).empty();
    };
    const std::string sheets = Files::read(folder + kSheets);
    std::map<std::string, std::string> notes; // by their pictures
    std::string* note = nullptr;
    std::string_view last;
    for (const std::string_view line : ZRU_ConvertStringToVector(sheets, "\n")) {
        const std::string_view behind = line.substr(line.find('\t') + 1), picture = behind.substr(0, behind.find('\t'));
        if (std::exchange(last, picture) != picture)
            note = isLeftBehind(std::string(picture)) ? &notes[std::string(picture)] : nullptr;
        if (note) note->append(line) += '\n';
    }
    const auto write = [&](const auto& entry) {
        const std::string path = folder + entry.first;
        return File(NoteOf(path), O_WRONLY | O_CREAT | O_TRUNC).write(entry.second + SizeOf(path));
    };
    if (!std::ranges::all_of(notes, write)) return false;
    if (!notes.empty() && !File(folder, O_RDONLY | O_DIRECTORY).flushAround()) return false;
    // Left out, an index is the same as before; or it has nothing to tell, as nothing of its kind is offered.
    const auto drop = [&](const char* index, bool (*isItsKind)(std::string_view)) {
        if (lists.contains(index) || FindRecord(packet, index)) return;
        if (std::ranges::any_of(after | std::views::values, isItsKind, &ResImageParam::name)) return;
        ::unlink((folder + index).c_str());
    };
    drop("imageinfo.txt", IsPicture);
    drop(kSheets, IsSheet);
    return true;
}

const PlistParam* Places::Here(const std::string& sheet, const std::string& picture, const PlistParam* listed,
                               PlistParams& noted)
{
    const std::string folder = CAssetsMgr::GetChuckResPath(), fetched = folder + picture;
    if (CFileInterFace::IsFile(fetched)) {
        std::string note = ReadNote(fetched);
        if (note.empty() && !CAssetsMgr::GetMe()->IsCanEnterGame()) { // the login window is there before the index
            if (CFileInterFace::IsFile(folder + sheet)) return nullptr;
            note = ReadLines(sheet);
        }
        noted = ReadSheets(note);
        const PlistParam* const own = FindRecord(noted, sheet);
        return own ? own : listed;
    }
    if (!listed || Files::full(picture) == picture) return listed; // nothing is here yet
    const PlistParam* const installed = CAssetsMgr::GetMe()->GetPlistParam(sheet, true);
    return installed || Files::full(sheet) != sheet ? installed : listed;
}
