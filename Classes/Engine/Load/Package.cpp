#include "Engine/Load/Package.h"

#include "Stage/File.h"
#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Properties.h"

#include <filesystem>
#include <unzip.h>

namespace fs = std::filesystem;
using namespace stage;

namespace {

constexpr size_t kPiece = 12 << 20; // what is learnt from has to fit in one
constexpr uint64_t kLargestPackage = 1 << 30;
constexpr size_t kLongestName = 512;

struct Entry {
    std::string name; // a folder's ends with "/"
    uint64_t size = 0;
    uint64_t checksum = 0;
    bool isHere = false; // just as it is in the archive
    std::optional<LoadMessage::Any> learnt = {};

    bool IsFolder() const { return name.ends_with('/'); }
};

// A release may have nothing to install. The library can't open an archive without files.
bool IsEmpty(const std::string& archive) { return Files::begin(archive, 4) == "PK\5\6"; }

struct CloseArchive {
    void operator()(void* archive) const { unzClose(archive); }
};
using Archive = std::unique_ptr<void, CloseArchive>;

bool Has(std::string_view path, std::string_view part) { return path.find(part) != path.npos; }

ARRIVAL Damaged(const std::string& how)
{
    Log::error("%s", how.c_str());
    return ARRIVAL::Damaged;
}

std::optional<LoadMessage::Any> LearnSheet(const std::string& name, const std::string& folder, std::string_view data)
{
    const auto list = Properties::memory(data, name);
    const auto frames = list ? list->dict("frames") : nullptr;
    if (!frames) return std::nullopt;
    const auto about = list->dict("metadata");
    const std::string picture = about ? about->text("textureFileName") : "";
    PlistParam sheet{name, name.substr(0, name.rfind('.')) + ".png", folder, {}};
    if (!picture.empty()) sheet.textureName = name.substr(0, name.rfind('/') + 1) + picture;
    for (const std::string& key : frames->keys()) {
        const auto frame = frames->dict(key);
        if (!frame || frame->text("width").empty()) return std::nullopt; // another layout, which the frame cache reads
        const auto real = [&](const char* value) { return float(frame->real(value)); };
        sheet.frames[key] = {real("x"),
                             real("y"),
                             real("width"),
                             real("height"),
                             real("offsetX"),
                             real("offsetY"),
                             frame->integer("originalWidth"),
                             frame->integer("originalHeight")};
    }
    return sheet;
}

std::optional<LoadMessage::Any> Learn(const std::string& name, const std::string& folder, std::string_view data)
{
    const std::string path = folder + name;
    const bool png = Has(path, ".png"), tile = Has(path, "map/") && !Has(path, "ArtRes/");
    if (png || (Has(path, ".jpg") && !tile)) {
        ImageParam image{folder, name};
        if (!GetImageInfo(png, data, image)) return std::nullopt;
        if (png) image.SetDefaultPixel();
        return image;
    }
    return Has(path, ".plist") ? LearnSheet(name, folder, data) : std::nullopt;
}

// One unpacking, from the archive to the files in their place.
class Unpacking {
public:
    Unpacking(const Transfer& transfer, const Contents& contents)
        : m_transfer(transfer),
          m_contents(contents),
          m_folder(transfer.target.substr(0, transfer.target.rfind('/') + 1)),
          m_place(Unfinished::Place() + "/")
    {}
    ~Unpacking()
    {
        std::error_code error;
        fs::remove_all(m_place, error);
    }

    ARRIVAL Run()
    {
        m_archive.reset(unzOpen64(m_transfer.target.c_str()));
        if (!m_archive && !(m_transfer.receiver && IsEmpty(m_transfer.target))) // but a map has something
            return Damaged("can not open downloaded zip file " + m_transfer.target);
        for (const auto step :
             {&Unpacking::ReadEntries, &Unpacking::Unpack, &Unpacking::MakeRoom, &Unpacking::PutInPlace})
            if (const ARRIVAL result = (this->*step)(); result != ARRIVAL::Whole) return result;
        return ARRIVAL::Whole;
    }

private:
    // Everything is looked at before anything is written.
    ARRIVAL ReadEntries()
    {
        uint64_t size = 0;
        int found = m_archive ? unzGoToFirstFile(m_archive.get()) : UNZ_END_OF_LIST_OF_FILE;
        for (; found == UNZ_OK; found = unzGoToNextFile(m_archive.get())) {
            unz_file_info64 info;
            char name[kLongestName];
            if (unzGetCurrentFileInfo64(m_archive.get(), &info, name, sizeof name, nullptr, 0, nullptr, 0) != UNZ_OK ||
                info.size_filename >= sizeof name)
                return Damaged("can not read file info of " + m_transfer.target);
            Entry entry{std::string(name, info.size_filename), info.uncompressed_size, info.crc};
            std::ranges::replace(entry.name, '\\', '/'); // as older tools of Windows write it
            if (!Files::join(m_folder, entry.name)) return Damaged(m_transfer.target + " has a file for elsewhere");
            if (m_contents.learn && info.uncompressed_size >= kPiece)
                return Damaged("errlog:the file=[" + entry.name + "] size begin = " + std::to_string(kPiece));
            if (info.uncompressed_size > kLargestPackage - size)
                return Damaged(m_transfer.target + " is larger than a package may be");
            size += info.uncompressed_size;
            m_entries.push_back(std::move(entry));
        }
        if (found != UNZ_END_OF_LIST_OF_FILE) return Damaged("can not read file global info of " + m_transfer.target);
        for (const std::string& name : m_contents.names)
            if (!std::ranges::count(m_entries, name, &Entry::name))
                return Damaged(m_transfer.target + " has no " + name);
        return ARRIVAL::Whole;
    }

    ARRIVAL Unpack()
    {
        Log::line("start uncompressing");
        unzGoToFirstFile(m_archive.get());
        for (size_t i = 0; i < m_entries.size(); ++i, unzGoToNextFile(m_archive.get())) {
            if (m_transfer.stop.stop_requested()) return ARRIVAL::Failed;
            Tell(int(i * 100 / m_entries.size()));
            if (m_entries[i].IsFolder() || IsHere(m_entries[i])) continue;
            if (const ARRIVAL result = Unpack(m_entries[i]); result != ARRIVAL::Whole) return result;
        }
        Log::line("end uncompressing");
        const File folder(m_place, O_RDONLY | O_DIRECTORY);
        return !folder.opened() || folder.flushAround() ? ARRIVAL::Whole : NotWritten(m_place);
    }

    // Most of what comes at each start has not changed, and a cheap phone writes slowly.
    bool IsHere(Entry& entry) const
    {
        File file(m_folder + entry.name, O_RDONLY);
        if (m_contents.learn || entry.size == 0 || uint64_t(file.size()) != entry.size) return false;
        uLong checksum = 0;
        for (uint64_t at = 0; at < entry.size; at += kPiece) {
            const Bytes piece = file.read(int64_t(at), size_t(std::min<uint64_t>(kPiece, entry.size - at)));
            checksum = crc32(checksum, reinterpret_cast<const Bytef*>(piece.data()), uInt(piece.size()));
        }
        return entry.isHere = checksum == entry.checksum;
    }

    ARRIVAL Unpack(Entry& entry)
    {
        const std::string path = m_place + entry.name;
        if (!MakeFolderOf(path)) return NotWritten(path);
        File file(path, O_WRONLY | O_CREAT | O_TRUNC);
        if (!file.opened()) return NotWritten(path);
        if (unzOpenCurrentFile(m_archive.get()) != UNZ_OK) return Damaged("can not open file " + entry.name);
        int size;
        while ((size = unzReadCurrentFile(m_archive.get(), m_piece.get(), kPiece)) > 0) {
            const std::string_view data(m_piece.get(), size_t(size));
            if (!file.write(data)) return NotWritten(path);
            if (m_contents.learn) entry.learnt = Learn(entry.name, m_folder, data);
        }
        if (size == 0) size = unzCloseCurrentFile(m_archive.get()); // compares the checksum
        if (size != UNZ_OK)
            return Damaged("can not read zip file " + entry.name + ", error code is " + std::to_string(size));
        return file.close() ? ARRIVAL::Whole : NotWritten(path);
    }

    // A file where a folder should be, or a folder in a file's place, is met before the first of them moves.
    ARRIVAL MakeRoom()
    {
        m_madeFolder.clear();
        for (const Entry& entry : m_entries) {
            const std::string path = m_folder + entry.name;
            if (!MakeFolderOf(path)) return NotWritten(path);
            std::error_code error;
            if (!entry.IsFolder() && fs::is_directory(path, error)) return Damaged(path + " is a folder");
        }
        return ARRIVAL::Whole;
    }

    // What the index has to know of a file follows right behind it.
    ARRIVAL PutInPlace()
    {
        std::set<std::string> files;
        for (const Entry& entry : m_entries) // "./Data/a.txt" is the same one
            if (!entry.IsFolder()) files.insert(fs::path(entry.name).lexically_normal().string());
        if (m_contents.look && !m_contents.look(files, m_place)) return NotWritten(m_folder);
        std::set<std::string_view> placed; // of two with one name the last counts
        for (Entry& entry : m_entries | std::views::reverse) {
            if (!placed.insert(entry.name).second) continue;
            if (entry.IsFolder() || entry.isHere) continue;
            const std::string path = m_folder + entry.name;
            if (!Files::putInPlace(m_place + entry.name, path)) return NotWritten(path);
            if (entry.learnt) AssetsManager::SendMessageEx(std::move(*entry.learnt));
        }
        return ARRIVAL::Whole;
    }

    bool MakeFolderOf(const std::string& path)
    {
        std::string folder = path.substr(0, path.rfind('/'));
        if (folder == m_madeFolder) return true;
        m_madeFolder = std::move(folder);
        return Files::makeFolder(m_madeFolder);
    }

    ARRIVAL NotWritten(const std::string& path)
    {
        const int error = errno;
        Log::error("can not open destination file %s: %s", path.c_str(), std::strerror(error));
        return IsDiskFull(error) ? ARRIVAL::NoSpace : ARRIVAL::Damaged;
    }

    void Tell(int percent)
    {
        if (m_transfer.receiver && std::exchange(m_percent, percent) != percent)
            AssetsManager::SendMessageEx(LoadMessage::Progress{m_transfer.receiver, percent, true});
    }

    const Transfer& m_transfer;
    const Contents& m_contents;
    const std::string m_folder, m_place;
    Archive m_archive;
    std::vector<Entry> m_entries;
    std::unique_ptr<char[]> m_piece = std::make_unique_for_overwrite<char[]>(kPiece);
    std::string m_madeFolder;
    int m_percent = -1;
};

} // namespace

std::string Unfinished::Place()
{
    static std::atomic<int> number = 0;
    const std::string folder = Files::writable() + "unfinished/";
    Files::makeFolder(folder);
    return folder + std::to_string(++number);
}

std::string Unfinished::Arrived(const std::string& name) { return Files::writable() + "unfinished/arrived/" + name; }

bool Unfinished::Drop(const std::string& folder)
{
    const std::string place = Place();
    if (!Files::putInPlace(folder, place)) return false;
    Log::line("%s gives way to newer ones", folder.c_str());
    Workers::Start([place](const std::stop_token&) {
        std::error_code error;
        fs::remove_all(place, error);
    });
    return true;
}

void Unfinished::Clear()
{
    std::error_code error;
    fs::remove_all(Files::writable() + "unfinished", error);
}

ARRIVAL uncompress(const Transfer& archive, const Contents& contents) { return Unpacking(archive, contents).Run(); }

void DropList(const std::string& path)
{
    const Archive archive(unzOpen64(path.c_str()));
    std::error_code error;
    if (archive || IsEmpty(path)) fs::resize_file(path, archive ? unzGetOffset64(archive.get()) : 0, error);
}
