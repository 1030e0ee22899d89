#include "Stage/Pixels.h"

#include "Stage/Log.h"

#include <csetjmp>
#include <jerror.h>
#include <jpeglib.h>
#include <png.h>

namespace stage {

namespace {

constexpr int kLongestSide = 8192;

struct Decoded {
    int width = 0, height = 0;
    Bytes rgba;
    std::string fault; // empty: whole
};

// Takes the memory for the pixels, unless the header promises more than any picture of the game has.
bool take(Decoded& picture, unsigned width, unsigned height)
{
    if (width > kLongestSide || height > kLongestSide) {
        picture.fault = std::to_string(width) + " x " + std::to_string(height) + " is too large";
        return false;
    }
    picture.width = int(width);
    picture.height = int(height);
    picture.rgba.resize(size_t(width) * height * 4);
    return true;
}

Decoded decodePng(const void* data, size_t size)
{
    Decoded picture;
    png_image image{.version = PNG_IMAGE_VERSION};
    if (png_image_begin_read_from_memory(&image, data, size)) {
        image.format = PNG_FORMAT_RGBA;
        image.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;
        if (take(picture, image.width, image.height))
            png_image_finish_read(&image, nullptr, picture.rgba.data(), 0, nullptr);
    }
    if (PNG_IMAGE_FAILED(image)) picture.fault = image.message;
    png_image_free(&image);
    return picture;
}

// The library's own answer to an error is to end the process, so it jumps back here instead.
struct JpegErrors : jpeg_error_mgr {
    std::jmp_buf back;
    char text[JMSG_LENGTH_MAX] = "";
};

[[noreturn]] void giveUp(j_common_ptr jpeg)
{
    auto& errors = *static_cast<JpegErrors*>(jpeg->err);
    errors.format_message(jpeg, errors.text);
    std::longjmp(errors.back, 1);
}

// Warnings that mean lost pixels end the decoding, others (a stray byte, an odd version) don't.
void warned(j_common_ptr jpeg, int level)
{
    if (level >= 0) return;
    switch (jpeg->err->msg_code) {
    case JWRN_JPEG_EOF:
    case JWRN_HIT_MARKER:
    case JWRN_HUFF_BAD_CODE:
    case JWRN_MUST_RESYNC:
    case JWRN_BOGUS_PROGRESSION:
        giveUp(jpeg);
    }
}

// Printing colours come as ink, from Adobe's programs as its absence.
void inkToRgba(uint8_t* row, int width, bool absence)
{
    for (uint8_t* at = row; at != row + width * 4; at += 4) {
        const int black = absence ? at[3] : 255 - at[3];
        for (int i = 0; i < 3; ++i) at[i] = uint8_t((absence ? at[i] : 255 - at[i]) * black / 255);
        at[3] = 255;
    }
}

// Nothing here may need a destructor: an error jumps over it.
void readJpeg(jpeg_decompress_struct& jpeg, JpegErrors& errors, Decoded& picture, const void* data, size_t size)
{
    if (setjmp(errors.back)) return;
    jpeg_create_decompress(&jpeg);
    jpeg_mem_src(&jpeg, static_cast<const uint8_t*>(data), size);
    jpeg_read_header(&jpeg, TRUE);
    const bool ink = jpeg.jpeg_color_space == JCS_CMYK || jpeg.jpeg_color_space == JCS_YCCK;
    jpeg.out_color_space = ink ? JCS_CMYK : JCS_EXT_RGBA;
    if (!take(picture, jpeg.image_width, jpeg.image_height)) return;
    jpeg_start_decompress(&jpeg);
    while (jpeg.output_scanline < jpeg.output_height) {
        auto* row = reinterpret_cast<uint8_t*>(picture.rgba.data()) + size_t(jpeg.output_scanline) * picture.width * 4;
        jpeg_read_scanlines(&jpeg, &row, 1);
        if (ink) inkToRgba(row, picture.width, jpeg.saw_Adobe_marker);
    }
    jpeg_finish_decompress(&jpeg);
}

Decoded decodeJpeg(const void* data, size_t size)
{
    Decoded picture;
    jpeg_decompress_struct jpeg{};
    JpegErrors errors{};
    jpeg.err = jpeg_std_error(&errors);
    errors.error_exit = giveUp;
    errors.emit_message = warned;
    readJpeg(jpeg, errors, picture, data, size);
    jpeg_destroy_decompress(&jpeg);
    if (errors.text[0]) picture.fault = errors.text;
    return picture;
}

} // namespace

bool Pixels::decode(std::string_view data, const std::string& name)
{
    const bool png = data.starts_with("\x89PNG\r\n\x1a\n"), jpeg = data.starts_with("\xff\xd8\xff");
    Decoded picture;
    if (png)
        picture = decodePng(data.data(), data.size());
    else if (jpeg)
        picture = decodeJpeg(data.data(), data.size());
    else
        picture.fault = "unsupported";
    if (!picture.fault.empty()) {
        Log::once("picture %s: %s", name.c_str(), picture.fault.c_str());
        return false;
    }
    width = picture.width;
    height = picture.height;
    rgba = std::move(picture.rgba);
    bits = 8;
    hasAlpha = png;
    premultiplied = false;
    premultiply();
    return true;
}

// Mixed from pixel to pixel, so that a sky has no stripes.
void Pixels::halve()
{
    if (std::exchange(halved, true)) return;
    premultiply();
    constexpr unsigned kOrder[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}}; // sixteenths
    const auto* from = reinterpret_cast<const uint8_t*>(rgba.data());
    char* to = rgba.data();
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x, from += 4, to += 2) {
            const unsigned mix = kOrder[y % 4][x % 4];
            const auto part = [&](size_t n, unsigned most) { return (from[n] * most * 16 / 255 + mix) / 16; };
            const auto small = hasAlpha
                                   ? uint16_t(part(0, 15) << 12 | part(1, 15) << 8 | part(2, 15) << 4 | part(3, 15))
                                   : uint16_t(part(0, 31) << 11 | part(1, 63) << 5 | part(2, 31));
            std::memcpy(to, &small, 2);
        }
    rgba.resize(size_t(width) * height * 2);
    rgba.shrink_to_fit();
}

void Pixels::premultiply()
{
    if (!hasAlpha || premultiplied) return;
    premultiplied = true;
    uint8_t seen = 0;
    auto* at = reinterpret_cast<uint8_t*>(rgba.data());
    for (const uint8_t* end = at + size_t(width) * height * 4; at != end; at += 4) {
        const unsigned alpha = at[3];
        seen |= alpha;
        if (alpha == 255) continue;
        for (int i = 0; i < 3; ++i) at[i] = uint8_t((at[i] * alpha + 127) / 255);
    }
    blank = seen == 0;
}

} // namespace stage
