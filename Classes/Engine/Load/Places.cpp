#include "Engine/Load/Places.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/AssetsMgr.h"
#include "Stage/File.h"
#include "Stage/Files.h"

using namespace stage;

namespace {

std::string SizeOf(const std::string& picture) { return std::to_string(File(picture, O_RDONLY).size()); }

// Empty: it is another picture's.
std::string ReadNote(const std::string& picture)
{
    std::string note = Files::read(Places::NoteOf(picture));
    return note.ends_with("\n" + SizeOf(picture)) ? note : "";
}

} // namespace

std::string Places::NoteOf(const std::string& picture) { return picture + ".places"; }

bool Places::Keep(const std::string& next)
{
    const std::string folder = CAssetsMgr::GetChuckResPath(), versions = "resimageinfo.txt";
    if (!CFileInterFace::IsFile(next + versions)) return true; // it is the same as before
    const ResImageParams before = ReadServerVersions(Files::read(folder + versions)),
                         after = ReadServerVersions(Files::read(next + versions));
    const auto isLeftBehind = [&](const std::string& picture) {
        const ResImageParam *was = FindRecord(before, picture), *is = FindRecord(after, picture);
        if (was && is && was->version == is->version) return false;
        const auto path = Files::join(folder, picture);
        return path && CFileInterFace::IsFile(*path) && ReadNote(*path).empty();
    };
    const std::string sheets = Files::read(folder + "plistinfo.txt");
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
    return std::ranges::all_of(notes, write) && (notes.empty() || File(folder, O_RDONLY | O_DIRECTORY).flushAround());
}

const PlistParam* Places::Here(const std::string& sheet, const std::string& picture, const PlistParam* listed,
                               PlistParams& noted)
{
    const std::string fetched = CAssetsMgr::GetChuckResPath() + picture;
    if (CFileInterFace::IsFile(fetched)) {
        noted = ReadSheets(ReadNote(fetched));
        const PlistParam* const own = FindRecord(noted, sheet);
        return own ? own : listed;
    }
    if (!listed || Files::full(picture) == picture) return listed; // nothing is here yet
    const PlistParam* const installed = CAssetsMgr::GetMe()->GetPlistParam(sheet, true);
    return installed || Files::full(sheet) != sheet ? installed : listed;
}
