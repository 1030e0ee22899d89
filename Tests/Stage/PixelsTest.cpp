#include "Stage/Pixels.h"

#include "Stage/Files.h"
#include "Tests/Support.h"

using namespace stage;

namespace {

Bytes picture(const std::string& name) { return Files::read(SOURCE "Tests/Stage/Pictures/" + name); }

using Colour = std::array<int, 4>;

Colour pixel(const Pixels& pixels, int x)
{
    Colour colour;
    for (size_t i = 0; i < 4; ++i) colour[i] = uint8_t(pixels.rgba[size_t(x) * 4 + i]);
    return colour;
}

} // namespace

TEST(Pixels, AllKindsOfPictures)
{
    const struct {
        const char* name;
        Colour left, right; // the right half of a PNG is half transparent
        int off;
    } cases[] = {{"colour.png", {255, 0, 0, 255}, {0, 0, 128, 128}, 0},
                 {"interlaced.png", {255, 0, 0, 255}, {0, 0, 128, 128}, 0},
                 {"palette.png", {255, 0, 0, 255}, {0, 0, 128, 128}, 0},
                 {"grey16.png", {255, 255, 255, 255}, {64, 64, 64, 128}, 1},
                 {"colour.jpg", {255, 0, 0, 255}, {0, 0, 255, 255}, 3},
                 {"progressive.jpg", {255, 0, 0, 255}, {0, 0, 255, 255}, 3},
                 {"grey.jpg", {255, 255, 255, 255}, {64, 64, 64, 255}, 3},
                 {"ink.jpg", {255, 0, 0, 255}, {0, 0, 255, 255}, 3}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        const Bytes data = picture(c.name);
        const auto pixels = Ref<Pixels>::make();
        ASSERT_TRUE(pixels->decode(data, c.name));
        EXPECT_EQ(pixels->width, 16);
        EXPECT_EQ(pixels->height, 8);
        EXPECT_EQ(pixels->hasAlpha, pixels->premultiplied);
        for (size_t i = 0; i < 4; ++i) {
            EXPECT_NEAR(pixel(*pixels, 0)[i], c.left[i], c.off);
            EXPECT_NEAR(pixel(*pixels, 15)[i], c.right[i], c.off);
        }
    }
}

TEST(Pixels, DamagedPicturesCostOneLine)
{
    const Bytes png = picture("colour.png"), jpeg = picture("colour.jpg");
    Bytes badMarker = jpeg, hugePng = png, hugeJpeg = jpeg;
    badMarker.replace(jpeg.find("\xff\xc4"), 2, "\xff\x02");
    hugeJpeg.replace(jpeg.find("\xff\xc0") + 5, 4, "\xea\x60\xea\x60");
    // 60,000 x 60,000, with the checksum of that header
    hugePng.replace(16, 17, Bytes("\0\0\xea\x60\0\0\xea\x60\x08\x06\0\0\0", 13) + "\x80\xd2uB");

    const struct {
        const char* name;
        Bytes data;
        const char* line;
    } cases[] = {{"cut PNG", png.substr(0, png.size() / 2), "read beyond end of data"},
                 {"cut JPEG", jpeg.substr(0, jpeg.size() - 20), "picture cut JPEG: Premature end"},
                 {"bad marker", badMarker, "marker type 0x02"},
                 {"huge PNG", hugePng, "60000 x 60000 is too large"},
                 {"huge JPEG", hugeJpeg, "60000 x 60000 is too large"},
                 {"another kind", "PVR!", "unsupported"},
                 {"nothing", "", "unsupported"}};
    for (const auto& c : cases) {
        test::expectLog(c.line);
        const auto pixels = Ref<Pixels>::make();
        EXPECT_FALSE(pixels->decode(c.data, c.name)) << c.name;
        EXPECT_TRUE(pixels->rgba.empty()) << c.name;
    }
}
