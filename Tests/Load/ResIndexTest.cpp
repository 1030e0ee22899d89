#include "Engine/Load/ResIndex.h"

#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Workers.h"
#include "Tests/Support.h"

TEST(ResIndex, KeysAndLines)
{
    EXPECT_EQ(RS_HASH(""), 0u);
    EXPECT_EQ(RS_HASH("a"), 97u);
    EXPECT_EQ(RS_HASH("\xb0"), 176u);
    EXPECT_EQ(RS_HASH("ab"), (97u * (63689u * 378551u) + 98u) & 0x7fffffff);

    const ImageParams images = ReadImages("ui/a.png\t64\t32\t8\t1\t0\t1\nb.png\t1\t2\t8\t2\t0\t0\ncut\t1");
    ASSERT_EQ(images.size(), 2u);
    const ImageParam& a = images.at(RS_HASH("ui/a.png"));
    EXPECT_EQ(std::tuple(a.width, a.height, a.bitsPerComponent), std::tuple(64, 32, 8));
    EXPECT_EQ(std::tuple(a.hasAlpha, a.premultipliedAlpha, a.defaultPixel), std::tuple(true, false, true));
    EXPECT_FALSE(images.at(RS_HASH("b.png")).hasAlpha);

    // A line without its end counts among the pictures alone; what a line lacks is taken from the next.
    EXPECT_EQ(ReadImages("a\t1\t2\t8\t1\t1\t1").size(), 1u);
    EXPECT_EQ(ReadVersions("a\t1\nb\t2").size(), 1u);
    EXPECT_EQ(ReadVersions("a\nb\t2\n").begin()->second.name, "a\nb");
    const ResImageParams offered = ReadServerVersions("a\t1\t7\nb\t0\t8\na\t1\t9\n");
    ASSERT_EQ(offered.size(), 1u);
    EXPECT_EQ(offered.at(97).version, 9);
}

TEST(ResIndex, WhatIsSavedComesBack)
{
    const std::string folder = test::folder();
    stage::Host::folders(folder, folder);
    const auto load = [&](CImageAndPlistInfo& index) {
        index.LoadFromFile(folder);
        EXPECT_FALSE(index.IsLoadOver());
        index.AddRes("b", 3); // arrives while it loads
        EXPECT_EQ(index.GetRes("b"), nullptr);
        while (!index.IsLoadOver()) index.Tick();
        EXPECT_EQ(index.GetRes("b")->version, 3);
    };
    CImageAndPlistInfo index;
    load(index);
    index.AddImage({folder, "a.png", true, true, 3, 4, 8, false});
    index.AddSheet({"s.plist", "s.png", folder, {{"one", {1, 2, 3, 4, 1.75, -0.5, 5, 6}}, {"two", {}}}});
    const std::string tiles[] = {"map/ypnpaxd/ypnpaxd_0004_0009.jpg", "map/kyjugg/kyjugg_0011_0003.jpg"};
    EXPECT_EQ(RS_HASH(tiles[0]), RS_HASH(tiles[1]));
    for (int i = 0; i < 2; ++i) index.AddMapRes(tiles[i], i + 1);
    index.AddMapRes("map/m01/m01_0000_0000.jpg", 2);
    index.AddRes("a", 1);
    EXPECT_TRUE(index.SaveToFile());
    index.AddRes("a", 2); // not saved when the folder is read again
    load(index);
    EXPECT_EQ(index.GetRes("a")->version, 2);

    CImageAndPlistInfo next;
    load(next);
    EXPECT_EQ(next.GetRes("a")->version, 1);
    EXPECT_EQ(next.GetImageImfo("a.png")->height, 4);
    EXPECT_EQ(next.GetMapRes("map/m01/m01_0000_0000.jpg")->version, 2);
    for (int i = 0; i < 2; ++i) EXPECT_EQ(next.GetMapRes(tiles[i])->version, i + 1) << tiles[i];
    const PlistParam* sheet = next.GetPlistParam("s.plist");
    ASSERT_TRUE(sheet && sheet->frames.size() == 2);
    EXPECT_EQ(sheet->frames.at("one").offsetX, 1); // fractions stay behind
    EXPECT_EQ(sheet->frames.at("one").originalHeight, 6);

    test::expectLog("can't write");
    test::failCall(test::Call::Open, 1);
    EXPECT_FALSE(index.SaveToFile());
    EXPECT_TRUE(index.SaveToFile()); // what has failed comes again
    CImageAndPlistInfo last;
    load(last);
    EXPECT_EQ(last.GetRes("a")->version, 2);
    stage::Workers::End();
}
