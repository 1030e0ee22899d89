#include "Engine/Load/MyImage.h"

#include "Engine/Base/FileInterFace.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Tests/Support.h"

namespace {

constexpr std::string_view kKey = "0123456789abcdefghijklmnopqrstuv";

// As the tools write it.
stage::Bytes enciphered(stage::Bytes picture)
{
    for (size_t i = 0; i < kKey.size(); ++i) picture[i] ^= kKey[i];
    for (size_t i = 0; i < kKey.size(); ++i) picture[picture.size() - 1 - i] ^= kKey[i];
    return "tpwxencrypt" + picture;
}

} // namespace

TEST(MyImage, EncipheredPictures)
{
    CFileInterFace::setStringForKey(test::folder() + "config_sorvan.xml", "ResourceKey", std::string(kKey));
    stage::Host::folders(test::folder(), test::folder() + "own");

    const stage::Bytes picture = stage::Files::read(SOURCE "Tests/Stage/Pictures/colour.png");
    for (const auto& data : {picture, enciphered(picture)}) {
        CMyImage image;
        EXPECT_TRUE(image.InitWithMyFile(data, FORMAT_PNG, ""));
        EXPECT_EQ(image.width, 16);
        EXPECT_FALSE(CMyImage().InitWithMyFile(data, FORMAT_TIFF, ""));
    }

    const stage::Bytes plain(50, 'x'); // its first and last bytes overlap
    stage::Bytes data = enciphered(plain);
    EXPECT_EQ(DeEncryptMyFileEx(data), 11u);
    EXPECT_EQ(data.substr(11), plain);

    stage::Bytes cut = enciphered(plain).substr(0, 43);
    const stage::Bytes before = cut;
    test::expectLog("Pic size:43");
    EXPECT_EQ(DeEncryptMyFileEx(cut), 0u);
    EXPECT_EQ(cut, before);
}

TEST(MyImage, FilesEncipheredAsAWhole)
{
    // Written by the tools: 39 bytes, so that words of each size are left over.
    constexpr std::string_view text = "a picture, then another, and one more..";
    constexpr unsigned char written[] = {0x9d, 0x42, 0x73, 0x24, 0xfe, 0x88, 0x68, 0xce, 0xfb, 0x42, 0x50, 0x01, 0xe5,
                                         0x1f, 0xe4, 0xee, 0x3f, 0xec, 0xe0, 0xf0, 0xda, 0x0a, 0xfc, 0x59, 0x9f, 0xf0,
                                         0x1e, 0x10, 0x49, 0x40, 0x3e, 0x88, 0x4f, 0xdf, 0x0d, 0x71, 0x87, 0x24, 0x11};
    stage::Bytes data("quillmoorcatcopyright", 22);
    data.append(reinterpret_cast<const char*>(written), sizeof written);
    DeEncryptMyFile(data);
    EXPECT_EQ(data, text);
    DeEncryptMyFile(data); // it has no marker any more
    EXPECT_EQ(data, text);
}

TEST(MyImage, FormatByName)
{
    EXPECT_EQ(ComputeImageFormatType("a.jpg.png"), FORMAT_JPG);
    EXPECT_EQ(ComputeImageFormatType("folder/a.PNG"), FORMAT_PNG);
    EXPECT_EQ(ComputeImageFormatType("a.pvr"), FORMAT_UNKNOWN);
}
