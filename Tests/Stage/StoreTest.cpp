#include "Stage/Files.h"
#include "Stage/Frame.h"
#include "Stage/Picture.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

class StoreTest : public test::StageTest {
protected:
    static constexpr const char* kPicture = SOURCE "Tests/Stage/Pictures/frame.png";

    // A sheet that cuts the picture in two, written beside a copy of it.
    std::string sheet(const std::string& name, const std::string& picture, const std::string& prefix)
    {
        const std::string folder = test::folder();
        Files::replace(folder + "frame.png", Files::read(kPicture));
        const std::string text = "<plist><dict><key>frames</key><dict>" + frame(prefix + "left.png", 0) +
                                 frame(prefix + "right.png", 10) +
                                 "</dict><key>metadata</key><dict><key>textureFileName</key><string>" + picture +
                                 "</string></dict></dict></plist>";
        Files::replace(folder + name, text);
        return folder + name;
    }

private:
    static std::string frame(const std::string& name, int x)
    {
        std::string text = "<key>" + name + "</key><dict>";
        for (const auto& [key, value] : std::map<std::string, int>{{"x", x},
                                                                   {"y", 10},
                                                                   {"width", 10},
                                                                   {"height", 20},
                                                                   {"offsetX", 5},
                                                                   {"originalWidth", 40},
                                                                   {"originalHeight", 30}})
            text += "<key>" + key + "</key><integer>" + std::to_string(value) + "</integer>";
        return text + "</dict>";
    }
};

} // namespace

TEST_F(StoreTest, SheetsGiveFramesAndGoWhenNobodyHoldsThem)
{
    FrameStore& store = FrameStore::get();
    const std::string first = sheet("frame.plist", "before.png", ""), second = sheet("second.plist", "frame.png", "");
    ASSERT_TRUE(store.load(first)); // renamed, and its picture, too
    const auto left = store.find("left.png");
    ASSERT_TRUE(left);
    EXPECT_EQ(left->whole, Size(40, 30));
    EXPECT_EQ(Picture::make(left)->seen(), Box(20, 5, 10, 20));
    ASSERT_TRUE(store.load(second)); // the same names: the first ones stay
    EXPECT_EQ(store.find("left.png"), left);

    store.dropUnused();
    EXPECT_TRUE(store.find("left.png"));
    EXPECT_FALSE(store.find("right.png"));
    EXPECT_TRUE(store.load(first)); // once more
    EXPECT_TRUE(store.find("right.png"));
    store.drop(first);
    EXPECT_FALSE(store.find("left.png"));
    TextureStore::get().dropUnused();
    EXPECT_TRUE(TextureStore::get().find(test::folder() + "frame.png")); // the frame at hand shows it
}

TEST_F(StoreTest, PlacesMayStandInTexts)
{
    const auto load = [](const std::string& name, const std::string& frames) {
        const std::string sheet = test::folder() + name;
        Files::replace(sheet + ".png", Files::read(kPicture));
        Files::replace(sheet + ".plist", "<plist><dict><key>frames</key>" + frames + "</dict></plist>");
        return FrameStore::get().load(sheet + ".plist");
    };
    test::expectLog("texts.plist: frames that lie on their side");
    ASSERT_TRUE(load("texts", "<dict><key>part.png</key><dict>"
                              "<key>place</key><string>{{2,10},{10,20}}</string><key>offset</key><string>{5,0}</string>"
                              "<key>placeInSource</key><string>{{20,5},{10,20}}</string><key>Rotated</key><false/>"
                              "<key>source</key><string>{40,30}</string></dict>"
                              "<key>turned.png</key><dict><key>Rotated</key><true/></dict></dict>"));
    const auto part = FrameStore::get().find("part.png");
    EXPECT_EQ(part->place, Box(2, 10, 10, 20));
    EXPECT_EQ(Picture::make(part)->seen(), Box(20, 5, 10, 20));

    test::expectLog("list.plist: no frame with a place");
    load("list", "<array><string>part.png</string></array>");
}

TEST_F(StoreTest, WhatIsMissingIsSaidOnceAndAskedForLater)
{
    test::expectLog("nowhere.png");
    test::expectLog("nowhere.plist");
    EXPECT_FALSE(FrameStore::get().load(test::folder() + "nowhere.plist"));
    const std::string name = test::folder() + "nowhere.png";
    EXPECT_FALSE(FrameStore::get().load(sheet("lost.plist", "nowhere.png", "lost-")));
    EXPECT_FALSE(FrameStore::get().find("lost-left.png"));
    Files::replace(name, Files::read(kPicture));
    EXPECT_FALSE(Picture::make(name)); // not asked for again so soon
    step(5);
    EXPECT_TRUE(Picture::make(name));
}
