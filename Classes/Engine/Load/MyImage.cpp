#include "Engine/Load/MyImage.h"

#include "Engine/Base/Cipher.h"
#include "Engine/Load/ResIndex.h"
#include "Stage/Log.h"

namespace {

constexpr int kWidest = 2048;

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

bool CMyImage::Init(const ImageParam& param)
{
    width = param.width;
    height = param.height;
    bits = param.bitsPerComponent;
    hasAlpha = param.hasAlpha;
    premultiplied = param.premultipliedAlpha;
    return width < kWidest && height < kWidest;
}

bool CMyImage::InitWithMyFile(stage::Bytes data, IMAGE_FORMAT format)
{
    if (format != FORMAT_JPG && format != FORMAT_PNG) return false;
    const size_t start = DeEncryptMyFileEx(data);
    return decode(data.data() + start, data.size() - start);
}
