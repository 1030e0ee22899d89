#include "Engine/Load/ResIndex.h"

#include "Engine/Base/Text.h"
#include "Stage/File.h"
#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Workers.h"

namespace {

using Field = std::string_view;

// Takes the next record out of the rest. A field that is missing takes from the next line; false: the text has ended.
template <class... Fields> bool Next(std::string_view& rest, Fields&... fields)
{
    size_t left = sizeof...(fields);
    const auto take = [&](Field& field) {
        const size_t end = rest.find(--left ? '\t' : '\n');
        if (end == rest.npos) return false;
        field = rest.substr(0, end);
        rest.remove_prefix(end + 1);
        return true;
    };
    return (take(fields) && ...);
}

// A new one has no name yet.
template <class Records> auto& RecordOf(Records& records, std::string_view path)
{
    const auto [at, key] = PlaceOf(records, path);
    return records.try_emplace(at, key)->second;
}

void AddVersion(IndexFile<ResImageParams>& file, const std::string& name, int version)
{
    ResImageParam& record = RecordOf(file.records, name);
    record.name = name;
    record.version = version;
    file.changed = true;
}

template <class T> bool Ready(const std::future<T>& future)
{
    return future.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

using Files = std::vector<std::pair<std::string, std::string>>; // path and text

bool Write(const Files& files)
{
    bool written = true;
    for (const auto& [path, text] : files) written &= stage::Files::replace(path, text);
    return written;
}

} // namespace

uint32_t RS_HASH(std::string_view path)
{
    uint32_t hash = 0, multiplier = 63689;
    for (const char byte : path) {
        hash = hash * multiplier + uint8_t(byte);
        multiplier *= 378551;
    }
    return hash & 0x7fffffff;
}

bool IsPage(const std::string& path, std::string_view name)
{
    constexpr std::string_view others[] = {".xml", ".tmx", ".plist", ".png",
                                           ".jpg"}; // begin like one, or are looked into
    const auto isOne = [&](std::string_view end) { return name.ends_with(end); };
    return std::ranges::none_of(others, isOne) && stage::File(path, O_RDONLY).read(0, 1) == "<";
}

void ImageParam::SetDefaultPixel()
{
    const auto has = [this](std::string_view part) { return name.find(part) != name.npos; };
    defaultPixel = has("ArtRes/UI/") || (has("ArtRes/uibulk/") && !has("ArtRes/uibulk/icon"));
}

ImageParams ReadImages(std::string_view text)
{
    ImageParams images;
    std::string closed; // here the last line may lack its end
    if (!text.ends_with('\n')) text = closed = std::string(text) + '\n';
    Field name, width, height, bits, alpha, premultiplied, defaultPixel;
    while (Next(text, name, width, height, bits, alpha, premultiplied, defaultPixel))
        if (ImageParam& image = RecordOf(images, name); image.name.empty())
            image = {"",           std::string(name), ToInt(alpha) == 1, ToInt(premultiplied) == 1,
                     ToInt(width), ToInt(height),     ToInt(bits),       ToInt(defaultPixel) == 1};
    return images;
}

PlistParams ReadSheets(std::string_view text)
{
    PlistParams sheets;
    PlistParam* sheet = nullptr;
    Field name, texture, frame, x, y, width, height, offsetX, offsetY, wholeWidth, wholeHeight;
    while (Next(text, name, texture, frame, x, y, width, height, offsetX, offsetY, wholeWidth, wholeHeight)) {
        if (!sheet || sheet->plistName != name) sheet = &RecordOf(sheets, name);
        sheet->plistName = name;
        sheet->textureName = texture;
        const PlistItem item{ToFloat(x),       ToFloat(y),       ToFloat(width),    ToFloat(height),
                             ToFloat(offsetX), ToFloat(offsetY), ToInt(wholeWidth), ToInt(wholeHeight)};
        sheet->frames.insert_or_assign(sheet->frames.end(), std::string(frame), item); // they come in order
    }
    return sheets;
}

ResImageParams ReadVersions(std::string_view text)
{
    ResImageParams versions;
    for (Field name, version; Next(text, name, version);)
        if (ResImageParam& record = RecordOf(versions, name); record.name.empty())
            record = {std::string(name), 0, ToInt(version)};
    return versions;
}

ResImageParams ReadServerVersions(std::string_view text)
{
    ResImageParams versions;
    for (Field name, flag, version; Next(text, name, flag, version);)
        if (ToInt(flag) == 1) RecordOf(versions, name) = {std::string(name), ToInt(flag), ToInt(version)};
    return versions;
}

std::string WriteImages(const ImageParams& images)
{
    std::string text;
    for (const auto& [key, image] : images) {
        text += image.name;
        for (const int value : {image.width, image.height, image.bitsPerComponent, int(image.hasAlpha),
                                int(image.premultipliedAlpha), int(image.defaultPixel)})
            text += '\t' + std::to_string(value);
        text += '\n';
    }
    return text;
}

std::string WriteSheets(const PlistParams& sheets)
{
    std::string text;
    for (const auto& [key, sheet] : sheets)
        for (const auto& [frame, item] : sheet.frames) {
            text.append(sheet.plistName).append("\t").append(sheet.textureName).append("\t").append(frame);
            for (const float value : {item.x, item.y, item.width, item.height, item.offsetX, item.offsetY})
                text += '\t' + std::to_string(int(value));
            text += '\t' + std::to_string(item.originalWidth) + '\t' + std::to_string(item.originalHeight) + '\n';
        }
    return text;
}

std::string WriteVersions(const ResImageParams& versions)
{
    std::string text;
    for (const auto& [key, record] : versions) text += record.name + '\t' + std::to_string(record.version) + '\n';
    return text;
}

template <class Do> void CImageAndPlistInfo::Each(Do what)
{
    what(m_images);
    what(m_sheets);
    what(m_resources);
    what(m_mapResources);
    what(m_packages);
}

void CImageAndPlistInfo::LoadFromFile(const std::string& folder)
{
    const bool again = folder == m_savePath; // then what isn't saved yet stays
    m_savePath = folder;
    m_loaded = false;
    Each([&](auto& file) {
        if (!again || (!file.changed && !file.saving)) file.records.clear();
        file.reading = stage::Workers::Ask([path = folder + file.name, read = file.read] {
            stage::Log::line("***************load:%s  start *******", path.c_str());
            const std::string text = stage::Files::read(path);
            auto records = read(text);
            if constexpr (std::is_same_v<decltype(records), ResImageParams>) // one may have been stored before
                EraseRecords(records, [&](const ResImageParam& file) {
                    return IsPage(path.substr(0, path.rfind('/') + 1) + file.name, file.name);
                });
            stage::Log::line("***************load:%s  %s *******", path.c_str(), text.empty() ? "null" : "end");
            return records;
        });
    });
}

void CImageAndPlistInfo::Tick()
{
    if (m_saving.valid() && Ready(m_saving)) TakeSaved();
    if (m_savePath.empty() || m_loaded) return;
    m_loaded = true;
    Each([this](auto& file) {
        if (file.reading.valid() && Ready(file.reading)) file.records.merge(file.reading.get());
        m_loaded &= !file.reading.valid();
    });
}

void CImageAndPlistInfo::TakeSaved()
{
    const bool saved = m_saving.get();
    Each([saved](auto& file) {
        if (std::exchange(file.saving, false) && !saved) file.changed = true;
    });
}

const ImageParam* CImageAndPlistInfo::GetImageImfo(std::string_view path) const
{
    return m_loaded ? FindRecord(m_images.records, path) : nullptr;
}

const PlistParam* CImageAndPlistInfo::GetPlistParam(std::string_view sheet) const
{
    return m_loaded ? FindRecord(m_sheets.records, sheet) : nullptr;
}

const ResImageParam* CImageAndPlistInfo::GetRes(std::string_view path) const
{
    return m_loaded ? FindRecord(m_resources.records, path) : nullptr;
}

const ResImageParam* CImageAndPlistInfo::GetMapRes(std::string_view tile) const
{
    return m_loaded ? FindRecord(m_mapResources.records, tile) : nullptr;
}

const ResImageParam* CImageAndPlistInfo::GetPackage(std::string_view map) const
{
    return m_loaded ? FindRecord(m_packages.records, map) : nullptr;
}

void CImageAndPlistInfo::AddImage(ImageParam image)
{
    RecordOf(m_images.records, image.name) = std::move(image);
    m_images.changed = true;
}

void CImageAndPlistInfo::AddSheet(PlistParam sheet)
{
    RecordOf(m_sheets.records, sheet.plistName) = std::move(sheet);
    m_sheets.changed = true;
}

void CImageAndPlistInfo::AddRes(const std::string& name, int version) { AddVersion(m_resources, name, version); }
void CImageAndPlistInfo::AddMapRes(const std::string& name, int version) { AddVersion(m_mapResources, name, version); }
void CImageAndPlistInfo::AddPackage(const std::string& name, int version) { AddVersion(m_packages, name, version); }

void CImageAndPlistInfo::SaveOnWorker()
{
    if (!m_loaded || m_saving.valid()) return;
    Files files;
    Each([&](auto& file) {
        if (!file.changed) return;
        files.emplace_back(m_savePath + file.name, file.write(file.records));
        file.changed = false;
        file.saving = true;
    });
    if (!files.empty()) m_saving = stage::Workers::Ask([files = std::move(files)] { return Write(files); });
}

bool CImageAndPlistInfo::SaveToFile()
{
    if (m_savePath.empty()) return false;
    Each([](auto& file) {
        if (file.reading.valid()) file.reading.wait();
    });
    if (m_saving.valid()) TakeSaved();
    Tick();
    SaveOnWorker();
    if (m_saving.valid()) TakeSaved();
    bool saved = true;
    Each([&](const auto& file) { saved &= !file.changed; });
    return saved;
}
