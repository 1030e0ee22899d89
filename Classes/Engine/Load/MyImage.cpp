#include "Engine/Load/MyImage.h"

#include "Engine/Base/Cipher.h"
#include "Engine/Load/ResIndex.h"
#include "Stage/Log.h"

namespace {

constexpr int kWidest = 2048;
constexpr std::string_view kPngBegin = "\x89PNG\r\n\x1a\n", kPngEnd = "IEND", kJpegBegin = "\xff\xd8",
                           kJpegEnd = "\xff\xd9";

// The picture without its cipher. The data itself stays as it is.
std::string_view Plain(std::string_view data, stage::Bytes& copy)
{
    if (!data.starts_with(kCipherMarker)) return data;
    copy = data;
    const size_t start = DeEncryptMyFileEx(copy);
    return std::string_view(copy).substr(start);
}

int Number(std::string_view data, size_t at) { return uint8_t(data[at]) << 8 | uint8_t(data[at + 1]); }

uint32_t hash32shift(uint32_t key)
{
    key = ~key + (key << 15);
    key ^= key >> 12;
    key += key << 2;
    key ^= key >> 4;
    key *= 2057;
    return key ^ key >> 16;
}

// Word by word from the end, each adding to the key of the one before it. Gives where less than a word is left.
template <class Word> size_t Decipher(stage::Bytes& data, size_t end, Word key)
{
    for (; end >= sizeof(Word); end -= sizeof(Word)) {
        Word word;
        char* const at = data.data() + end - sizeof(Word);
        memcpy(&word, at, sizeof(Word));
        const Word plain = word ^ key;
        memcpy(at, &plain, sizeof(Word));
        key += word;
    }
    return end;
}

// The header of the frame lies in a segment of its own, behind others that may hold anything, even small pictures.
bool MeasureJpeg(std::string_view data, ImageParam& param)
{
    constexpr size_t kHeader = 9; // marker, length, bits, height, width
    for (size_t at = kJpegBegin.size(); at + kHeader <= data.size() && data[at] == '\xff';) {
        const auto marker = uint8_t(data[at + 1]);
        if (marker >= 0xc0 && marker <= 0xc3) {
            param.bitsPerComponent = uint8_t(data[at + 4]);
            param.height = Number(data, at + 5);
            param.width = Number(data, at + 7);
            return true;
        }
        at += marker == 0xff ? 1 : 2 + size_t(Number(data, at + 2));
    }
    return false;
}

} // namespace

IMAGE_FORMAT ComputeImageFormatType(std::string_view path)
{
    constexpr std::pair<std::string_view, IMAGE_FORMAT> kinds[] = {
        {".jpg", FORMAT_JPG},   {".jpeg", FORMAT_JPG},  {".png", FORMAT_PNG},   {".PNG", FORMAT_PNG},
        {".tiff", FORMAT_TIFF}, {".TIFF", FORMAT_TIFF}, {".webp", FORMAT_WEBP}, {".WEBP", FORMAT_WEBP}};
    for (const auto& [ending, format] : kinds)
        if (path.find(ending) != path.npos) return format;
    return FORMAT_UNKNOWN;
}

size_t DeEncryptMyFileEx(stage::Bytes& data)
{
    if (data.size() < kCipherMarker.size() + kCipherKeySize + 1) {
        stage::Log::line("***********error:Pic size:%d, < EncryptKeySize", int(data.size()));
        return 0;
    }
    if (!data.starts_with(kCipherMarker)) return 0;
    const std::string* key = ResourceKey();
    if (!key) return 0;
    // In a short picture both ranges overlap, and so they do when it is written.
    for (size_t i = 0; i < kCipherKeySize; ++i) data[data.size() - 1 - i] ^= (*key)[i];
    for (size_t i = 0; i < kCipherKeySize; ++i) data[kCipherMarker.size() + i] ^= (*key)[i];
    return kCipherMarker.size();
}

void DeEncryptMyFile(stage::Bytes& data)
{
    constexpr std::string_view marker{"quillmoorcatcopyright", 22}; // with the zero behind it
    if (!data.starts_with(marker)) return;
    data.erase(0, marker.size());
    const uint32_t high = hash32shift(uint32_t(data.size())), low = hash32shift(high);
    size_t left = Decipher(data, data.size(), uint64_t(high) << 32 | low);
    left = Decipher(data, left, ~(high << 16 | low >> 16));
    left = Decipher(data, left, uint16_t(high << 8 | low >> 24));
    Decipher(data, left, uint8_t(~high));
}

bool GetImageInfo(bool hasAlpha, std::string_view data, ImageParam& param)
{
    stage::Bytes copy;
    data = Plain(data, copy);
    if (data.starts_with(kJpegBegin)) {
        param.hasAlpha = hasAlpha;
        param.premultipliedAlpha = false;
        return MeasureJpeg(data, param);
    }
    if (!data.starts_with(kPngBegin) || data.size() <= 24) return false;
    param.width = Number(data, 18);
    param.height = Number(data, 22);
    param.hasAlpha = param.premultipliedAlpha = true;
    param.bitsPerComponent = 8;
    return true;
}

bool IsWholePicture(std::string_view data)
{
    stage::Bytes copy;
    data = Plain(data, copy);
    ImageParam measured;
    return GetImageInfo(false, data, measured) &&
           data.rfind(data.starts_with(kPngBegin) ? kPngEnd : kJpegEnd) != data.npos;
}

bool CMyImage::Init(const ImageParam& param)
{
    width = param.width;
    height = param.height;
    bits = param.bitsPerComponent;
    hasAlpha = param.hasAlpha;
    premultiplied = param.premultipliedAlpha;
    return width < kWidest && height < kWidest;
}

bool CMyImage::InitWithMyFile(stage::Bytes data, IMAGE_FORMAT format, const std::string& name)
{
    if (format != FORMAT_JPG && format != FORMAT_PNG) return false;
    const size_t start = DeEncryptMyFileEx(data);
    return decode(std::string_view(data).substr(start), name);
}
