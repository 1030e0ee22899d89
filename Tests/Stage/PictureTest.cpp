#include "Stage/Picture.h"

#include "Stage/Batch.h"
#include "Stage/Cutout.h"
#include "Stage/NineSlice.h"
#include "Stage/Renderer.h"
#include "Stage/TextBlock.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

constexpr unsigned kRed = 0xff0000, kGreen = 0x00ff00, kBlue = 0x0000ff, kWhite = 0xffffff;

class PictureTest : public test::StageTest {
protected:
    // Four squares: red and green above, blue and white below.
    static Ref<Texture> squares(int side)
    {
        return test::painted(side * 2, side * 2, [side](int x, int y) {
            return y < side ? (x < side ? kRed : kGreen) : x < side ? kBlue : kWhite;
        });
    }
    Ref<Picture> put(float x, float y, Ref<Picture> picture)
    {
        picture->position({x, y});
        root->attach(picture);
        return picture;
    }
};

} // namespace

TEST_F(PictureTest, ShowsItsFrameWhereItStands)
{
    const auto picture = put(100, 100, Picture::make(squares(20)));
    step();
    EXPECT_EQ(at(90, 110), kRed);
    EXPECT_EQ(at(110, 110), kGreen);
    EXPECT_EQ(at(90, 90), kBlue);
    EXPECT_EQ(at(121, 90), 0u);

    picture->flip(true, false);
    picture->size({80, 80}); // moves the anchor, not what is drawn
    step();
    EXPECT_EQ(at(70, 90), kGreen);
    EXPECT_EQ(at(101, 60), 0u);

    picture->stretch({80, 80});
    picture->opacity(128);
    root->opacity(128);
    step();
    EXPECT_EQ(at(130, 130), 0x400000u);

    const auto frame = Ref<Frame>::make(squares(20), Box(20, 0, 20, 20));
    frame->offset = {10, 0};
    frame->whole = {60, 40};
    root->opacity(255);
    picture->opacity(255);
    picture->flip(false, false);
    picture->showFrame(frame);
    EXPECT_EQ(picture->seen(), Box(30, 10, 20, 20));
    picture->flip(true, false);
    EXPECT_EQ(picture->seen(), Box(10, 10, 20, 20));
    step();
    EXPECT_EQ(at(81, 100), kGreen);
    EXPECT_EQ(at(101, 100), 0u);
}

TEST_F(PictureTest, ABarShrinksTowardsItsFixedEdge)
{
    const auto bar = Picture::make(squares(30));
    bar->anchor({0, 0.5});
    put(100, 100, bar)->place({0, 0, 15, 60});
    EXPECT_EQ(bar->size(), Size(15, 60));
    step();
    EXPECT_EQ(at(101, 110), kRed);
    EXPECT_EQ(at(114, 110), kRed);
    EXPECT_EQ(at(116, 110), 0u);
    bar->place({0, 0, 90, 60}); // beyond the picture
    EXPECT_EQ(bar->size(), Size(60, 60));
}

TEST_F(PictureTest, AMergedLayerSortsAcrossItsBatches)
{
    const auto layer = Ref<Node>::make();
    layer->mergeDepth(true);
    root->attach(layer);
    const auto sheet = [&](unsigned colour) {
        const auto batch = Batch::make(test::painted(4, 4, [=](int, int) { return colour; }));
        layer->attach(batch);
        return batch;
    };
    const auto hang = [&](Node& parent, Ref<Texture> texture, float x, int z) {
        const auto picture = Picture::make(texture);
        picture->stretch({40, 40});
        picture->position({x, 100});
        parent.attach(picture, z);
        return picture;
    };
    const auto red = sheet(kRed), green = sheet(kGreen);
    hang(*red, red->texture(), 100, -100);
    const auto front = hang(*red, red->texture(), 140, -50);
    const auto middle = hang(*green, green->texture(), 120, -70);
    const auto overlaps = [&] { return std::pair(at(110, 100), at(130, 100)); };
    step();
    EXPECT_EQ(overlaps(), std::pair(kGreen, kRed));
    front->z(-80);
    step();
    EXPECT_EQ(overlaps(), std::pair(kGreen, kGreen));
    green->detach(*middle);
    hang(*layer, green->texture(), 120, -90); // in no batch
    step();
    EXPECT_EQ(overlaps(), std::pair(kGreen, kRed));
    green->z(1);
    green->attach(middle, -1000);
    step();
    EXPECT_EQ(overlaps(), std::pair(kGreen, kGreen));
}

TEST_F(PictureTest, CornersKeepTheirSizeWhileTheMiddleStretches)
{
    // Red to the left and above, in a third of each side.
    const auto frame = NineSlice::make(SOURCE "Tests/Stage/Pictures/frame.png");
    ASSERT_TRUE(frame);
    frame->size({100, 60});
    frame->position({100, 100});
    root->attach(frame);
    step();
    EXPECT_EQ(at(58, 100), kRed);
    EXPECT_EQ(at(70, 100), kGreen);
    EXPECT_EQ(at(149, 110), kGreen);
    EXPECT_EQ(at(149, 122), kRed);
    frame->size({10, 10}); // less than its corners
    step();
    EXPECT_EQ(at(99, 99), kRed);
    EXPECT_EQ(at(101, 98), kGreen);
    EXPECT_EQ(at(106, 98), 0u);
}

TEST_F(PictureTest, TilesMeetWithoutSeams)
{
    const auto ground = Ref<Node>::make();
    ground->position({-3.3f, -7.7f});
    ground->scale({1.37f, 1.37f});
    root->attach(ground);
    const auto tile = test::painted(7, 7, [](int, int) { return kWhite; });
    for (int i = 0; i < 50 * 40; ++i) {
        const auto picture = Picture::make(tile);
        picture->position({float(i % 50) * 7, float(i / 50) * 7});
        ground->attach(picture);
    }
    step();
    EXPECT_EQ(shot()->rgba.find_first_not_of('\xff'), std::string::npos);
}

// A window of a hundred cells, each with a frame, a picture of one of four sheets and a number.
TEST_F(PictureTest, AFullWindowTakesFewCallsAndNothingMoreUnlessItChanges)
{
    Renderer::get().units(8); // as on a phone
    std::vector<Ref<Texture>> sheets;
    for (int i = 0; i < 4; ++i) sheets.push_back(squares(8 + i));
    for (int i = 0; i < 100; ++i) {
        const auto cell = NineSlice::make(SOURCE "Tests/Stage/Pictures/frame.png");
        cell->size({36, 26});
        cell->position({float(i % 10) * 40 + 20, float(i / 10) * 30 + 15});
        cell->attach(Picture::make(sheets[size_t(i) % 4]));
        cell->attach(TextBlock::make(std::to_string(i * 7), {.edgeWidth = 1}, {}, {}));
        root->attach(cell);
    }
    for (int i = 0; i < 5; ++i) step();
    const size_t before = test::allocations();
    step();
    EXPECT_EQ(test::allocations(), before);
    EXPECT_EQ(Loop::counts().uploads, 0);
    EXPECT_LE(Loop::counts().drawCalls, 10);
}

// A loading window covers what comes up below it.
TEST_F(PictureTest, ALargePictureWaitsForNoOthers)
{
    for (const int side : {900, 1'100})
        put(200, 150, Picture::make(test::painted(side, side, [](int, int) { return kRed; })));
    step();
    EXPECT_EQ(Loop::counts().uploads, 2);
}

// A window without a picture has a wholly transparent one stretched over it.
TEST_F(PictureTest, ATransparentPictureIsNotPaintedButCutsAsAStencil)
{
    const auto pixels = Ref<Pixels>::make();
    pixels->width = pixels->height = 10;
    pixels->hasAlpha = true;
    pixels->rgba.assign(400, '\0');
    const auto texture = Ref<Texture>::make();
    texture->fill(pixels);
    put(100, 100, Picture::make(texture));
    step();
    EXPECT_EQ(Loop::counts().drawCalls, 0);

    const auto cutout = Ref<Cutout>::make();
    cutout->stencil(Picture::make(texture));
    cutout->threshold(-1); // every pixel counts
    cutout->attach(Picture::make(squares(20)));
    cutout->position({200, 100});
    root->attach(cutout);
    step();
    EXPECT_EQ(at(204, 104), kGreen);
    EXPECT_EQ(at(206, 104), 0u);
}

TEST_F(PictureTest, AHalvedPictureLooksTheSame)
{
    const struct {
        const char* pixel;
        bool hasAlpha;
        unsigned seen;
    } cases[] = {{"\x50\xa0\xf3\xff", false, 0x50a0f3}, {"\x50\xa0\xf3\x80", true, 0x28507a}};
    for (const auto& [pixel, hasAlpha, seen] : cases) {
        const auto pixels = Ref<Pixels>::make();
        pixels->width = pixels->height = 40;
        pixels->hasAlpha = hasAlpha;
        for (int i = 0; i < 1600; ++i) pixels->rgba += pixel;
        pixels->rgba.replace(400, 4, 4, '\xff');
        pixels->halve();
        EXPECT_EQ(pixels->rgba.size(), 3200u);
        EXPECT_EQ(pixels->rgba.find("\xff\xff"), 200u); // the white one has its place
        const auto texture = Ref<Texture>::make();
        texture->fill(pixels);
        root->detachAll();
        put(100, 100, Picture::make(texture));
        step();
        const auto picture = shot();
        for (const int shift : {0, 8, 16}) {
            const auto part = [shift](unsigned colour) { return int(colour >> shift & 255); };
            int sum = 0;
            for (int i = 0; i < 16; ++i) sum += part(at(*picture, float(90 + i % 4), float(90 + i / 4)));
            EXPECT_NEAR(sum / 16, part(seen), 2);
        }
    }
}

TEST_F(PictureTest, AFrameInABatchIsCutOutOfTheBatchsPictureIfThatIsThere)
{
    const auto frame = Ref<Frame>::make(squares(4), Box(4, 4, 4, 4));
    for (const int side : {4, 1}) {
        const auto batch = Batch::make(squares(side));
        const auto picture = Ref<Picture>::make();
        batch->attach(picture);
        picture->showFrame(frame);
        EXPECT_EQ(picture->texture(), side == 4 ? batch->texture() : frame->texture);
    }
}

TEST_F(PictureTest, NodesThatComeAndGoLeaveNothingBehind)
{
    const auto texture = squares(4);
    const auto names = Ref<Batch>::make();
    root->attach(names);
    const auto everybodyOnce = [&] {
        for (int i = 0; i < 1000; ++i) {
            names->detachAll();
            const std::string name = "名字" + std::to_string(1000 + i) + "某人";
            names->attach(TextBlock::make(name, {}, {}, {}));
            names->attach(Picture::make(i % 10 ? texture : squares(2)));
            if (i % 100 == 0) step();
        }
        step();
        return Loop::counts();
    };
    const Counts first = everybodyOnce(), second = everybodyOnce();
    EXPECT_EQ(second.nodes, first.nodes);
    EXPECT_EQ(second.textures, first.textures);
    EXPECT_EQ(second.uploads, 0); // of letters, and of pictures that were gone before they could be drawn
}
