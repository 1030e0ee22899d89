// Pictures as the client's files hold them: their first and last bytes may be enciphered.
#pragma once
#include "Stage/Pixels.h"

struct ImageParam;

enum IMAGE_FORMAT { FORMAT_JPG, FORMAT_PNG, FORMAT_TIFF, FORMAT_WEBP, FORMAT_UNKNOWN = 5 };
IMAGE_FORMAT ComputeImageFormatType(std::string_view path);

// Deciphers in place, so never twice. Gives how many bytes stand before the picture.
size_t DeEncryptMyFileEx(stage::Bytes& data);

// The other way of enciphering, for files of any kind: deciphers all of it and takes its marker off.
void DeEncryptMyFile(stage::Bytes& data);

// Size and kind out of the first bytes of a picture, enciphered or not. False: it is none.
bool GetImageInfo(bool hasAlpha, std::string_view data, ImageParam& param);
bool IsWholePicture(std::string_view data); // none that was cut on its way

class CMyImage : public stage::Pixels {
public:
    bool Init(const ImageParam& param); // size and kind, without pixels
    bool InitWithMyFile(stage::Bytes data, IMAGE_FORMAT format, const std::string& name);
};
