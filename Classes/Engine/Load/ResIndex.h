// What the client's index knows of each picture, sheet and updatable file before it reads them.
#pragma once
#include "Stage/Workers.h"

// The key of every record. Of two paths with the same key the second one's record follows the first.
uint32_t RS_HASH(std::string_view path);

// A hotel's network answers everything with its own page, which nobody may take for this file.
bool IsPage(const std::string& path, std::string_view name);

struct ImageParam {
    std::string directory, name;
    bool hasAlpha = false, premultipliedAlpha = false;
    int width = 0, height = 0, bitsPerComponent = 0;
    bool defaultPixel = false; // a picture of the windows

    void SetDefaultPixel(); // by its name
};

struct PlistItem {
    float x = 0, y = 0, width = 0, height = 0, offsetX = 0, offsetY = 0;
    int originalWidth = 0, originalHeight = 0;
};

struct PlistParam {
    std::string plistName, textureName, directory;
    std::map<std::string, PlistItem> frames;
};

// The version of a file, or of a map with all its tiles.
struct ResImageParam {
    std::string name;
    int flag = 0; // 1: the server offers it
    int version = 0;
};

using ImageParams = std::map<uint32_t, ImageParam>;
using PlistParams = std::map<uint32_t, PlistParam>;
using ResImageParams = std::map<uint32_t, ResImageParam>;

inline const std::string& NameOf(const PlistParam& sheet) { return sheet.plistName; }
template <class Record> const std::string& NameOf(const Record& record) { return record.name; }

// Where the record of a path is, or belongs, and its key there.
template <class Records> auto PlaceOf(Records& records, std::string_view path)
{
    uint32_t key = RS_HASH(path);
    auto at = records.lower_bound(key);
    for (; at != records.end() && at->first == key && NameOf(at->second) != path; ++at) ++key;
    return std::pair(at, key);
}

template <class Record> const Record* FindRecord(const std::map<uint32_t, Record>& records, std::string_view path)
{
    const auto [at, key] = PlaceOf(records, path);
    return at != records.end() && at->first == key ? &at->second : nullptr;
}

// A record that followed one of these under the same key moves up, or nothing would find it any more.
template <class Record, class Which> void EraseRecords(std::map<uint32_t, Record>& records, Which which)
{
    for (auto& [key, record] : std::exchange(records, {})) {
        if (which(record)) continue;
        const auto [at, free] = PlaceOf(records, NameOf(record));
        records.try_emplace(at, free, std::move(record));
    }
}

// What the server offers: single files, and maps with all their tiles.
struct ServerInfo {
    ResImageParams files, maps;
    bool read = false; // there were lists
};

// The text of the index files. A line holds one record, a sheet has a line for each of its frames.
ImageParams ReadImages(std::string_view text);
PlistParams ReadSheets(std::string_view text);
ResImageParams ReadVersions(std::string_view text);       // name and version: what is here
ResImageParams ReadServerVersions(std::string_view text); // name, flag and version: what it offers
std::string WriteImages(const ImageParams& images);
std::string WriteSheets(const PlistParams& sheets);
std::string WriteVersions(const ResImageParams& versions);

// One of the files of an index, with its records.
template <class Records> struct IndexFile {
    const char* const name;
    Records (*const read)(std::string_view text);
    std::string (*const write)(const Records& records);

    Records records;
    std::future<Records> reading;
    bool changed = false, saving = false; // the records are newer than the file
};

// The index of one folder. Workers read and write its files; the records belong to the game thread. While they are read
// there is nothing to find, but records may be added.
class CImageAndPlistInfo {
public:
    const std::string& Folder() const { return m_savePath; } // empty: free
    void LoadFromFile(const std::string& folder);            // again, too
    void Tick();                                             // takes over what workers have done
    bool IsLoadOver() const { return m_loaded; }

    const ImageParam* GetImageImfo(std::string_view path) const;
    const PlistParam* GetPlistParam(std::string_view sheet) const;
    const ResImageParam* GetRes(std::string_view path) const;
    const ResImageParam* GetMapRes(std::string_view tile) const;
    const ResImageParam* GetPackage(std::string_view map) const; // that came with all its tiles
    void AddImage(ImageParam image);
    void AddSheet(PlistParam sheet);
    void AddRes(const std::string& name, int version);
    void AddMapRes(const std::string& name, int version);
    void AddPackage(const std::string& name, int version);

    bool SaveToFile();   // waits for the disk
    void SaveOnWorker(); // what fails comes with the next call

private:
    template <class Do> void Each(Do what);
    void TakeSaved();

    std::string m_savePath;
    bool m_loaded = false;
    IndexFile<ImageParams> m_images{"imageinfo.txt", ReadImages, WriteImages};
    IndexFile<PlistParams> m_sheets{"plistinfo.txt", ReadSheets, WriteSheets};
    IndexFile<ResImageParams> m_resources{"local_resimageinfo.txt", ReadVersions, WriteVersions};
    IndexFile<ResImageParams> m_mapResources{"local_mapimageinfo.txt", ReadVersions, WriteVersions};
    IndexFile<ResImageParams> m_packages{"mapzipinfo.txt", ReadVersions, WriteVersions};
    std::future<bool> m_saving;
};
