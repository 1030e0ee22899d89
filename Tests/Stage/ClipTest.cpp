#include "Stage/Canvas.h"
#include "Stage/Cutout.h"
#include "Stage/Gauge.h"
#include "Stage/Picture.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

constexpr unsigned kRed = 0xff0000, kGreen = 0x00ff00, kBlue = 0x0000ff;

Ref<Picture> plain(unsigned colour, Box place)
{
    static auto& textures = *new std::map<unsigned, Ref<Texture>>;
    auto& texture = textures[colour];
    if (!texture) texture = test::painted(4, 4, [=](int, int) { return colour; });
    const auto picture = Picture::make(texture);
    picture->anchor({0, 0});
    picture->stretch({place.w, place.h});
    picture->position({place.x, place.y});
    return picture;
}

// Clips its children to a part of itself, as a list does.
struct Window : Node {
    Box part;
    void drawTree(Painter& painter) override
    {
        painter.clip(part);
        Node::drawTree(painter);
        painter.unclip();
    }
};

Ref<Window> window(Node& parent, Vec at, Box part)
{
    const auto made = Ref<Window>::make();
    made->position(at);
    made->part = part;
    parent.attach(made);
    return made;
}

class ClipTest : public test::StageTest {
protected:
    // How many of the row's pixels from x on have the colour, without a gap.
    int run(unsigned colour, int x, int y)
    {
        int end = x;
        const auto picture = shot();
        while (end < kWidth && at(*picture, float(end), float(y)) == colour) ++end;
        return end - x;
    }
};

} // namespace

TEST_F(ClipTest, AClipIsCutWithTheOneAroundIt)
{
    Renderer::get().units(8); // as on a phone
    const auto outer = window(*root, {100, 100}, {0, 0, 100, 50});
    const auto inner = window(*outer, {50, 0}, {0, 0, 200, 200});
    inner->attach(plain(kRed, {-50, -50, 300, 300}), -1);
    outer->attach(plain(kGreen, {0, 40, 300, 300}));
    step();
    EXPECT_EQ(run(kRed, 150, 110), 50);
    EXPECT_EQ(at(149, 110), 0u);
    EXPECT_EQ(run(kGreen, 100, 145), 100); // the sibling has the outer clip
    EXPECT_EQ(at(110, 151), 0u);

    outer->scale({0.5, 0.5});
    step();
    EXPECT_EQ(run(kRed, 125, 110), 25);

    const auto turned = plain(kBlue, {0, 0, 60, 60});
    turned->rotation(45);
    outer->scale({1, 1});
    outer->attach(turned);
    step();
    EXPECT_EQ(at(104, 101), kBlue);
    EXPECT_EQ(at(98, 101), 0u);
    EXPECT_EQ(at(140, 110), kBlue);
    EXPECT_EQ(Loop::counts().drawCalls, 2);
}

TEST_F(ClipTest, WhatItLeavesOfAPictureIsWhatWasThere)
{
    const auto colour = [](int x, int y) { return kRed | unsigned(x * 4) << 8 | unsigned(y * 4); };
    const Vec middle{200, 150};
    const auto clip = window(*root, middle, {10, 10, 20, 20});
    const auto picture = Picture::make(test::painted(40, 40, colour));
    picture->anchor({0, 0});
    clip->attach(picture);
    for (const Vec way : {Vec{1, 1}, {-1, 1}, {1, -1}}) // mirrored, too
        for (const Vec place : {Vec{0, 0}, {15, -15}, {-15, 15}, {40, 0}, {0, -40}}) {
            clip->scale(way);
            picture->position(place);
            step();
            const auto seen = shot();
            int wrong = 0;
            for (float x = -99.5; x < 100; ++x)
                for (float y = -99.5; y < 100; ++y) {
                    const Vec point{x * way.x, y * way.y}, inside = point - place;
                    const bool left = clip->part.has(point) && Box{0, 0, 40, 40}.has(inside);
                    const unsigned was = left ? colour(int(inside.x), 39 - int(inside.y)) : 0;
                    wrong += at(*seen, middle.x + x, middle.y + y) != was;
                }
            EXPECT_EQ(wrong, 0) << way.x << way.y << " at " << place.x << " " << place.y;
        }
}

TEST_F(ClipTest, StencilsCutAndCanvasesMayOpenInBetween)
{
    const auto cutout = Ref<Cutout>::make();
    cutout->position({100, 100});
    cutout->stencil(plain(kGreen, {20, 20, 40, 40}));
    cutout->inverted(true);
    cutout->attach(plain(kRed, {0, 0, 100, 100}));
    root->attach(cutout);
    EXPECT_TRUE(cutout->stencil()->onStage());
    step();
    EXPECT_EQ(at(110, 130), kRed);
    EXPECT_EQ(at(140, 130), 0u);
    EXPECT_EQ(at(161, 130), kRed);

    // The stencil draws itself into a canvas first, and shows that.
    struct Redrawn : Node {
        const Ref<Canvas> canvas = Canvas::make(60, 60);
        const Ref<Picture> content = plain(kGreen, {10, 10, 20, 20});
        void drawTree(Painter& painter) override
        {
            canvas->open();
            canvas->draw(*content);
            canvas->close();
            painter.draw(*canvas);
        }
    };
    const auto redrawn = Ref<Redrawn>::make();
    redrawn->canvas->anchor({0, 0});
    cutout->stencil(redrawn);
    cutout->inverted(false);
    step();
    EXPECT_EQ(at(109, 115), 0u);
    EXPECT_EQ(run(kRed, 110, 115), 20);

    const auto inner = Ref<Cutout>::make(); // one in the other
    inner->stencil(plain(kGreen, {20, 0, 100, 100}));
    inner->attach(plain(kBlue, {0, 0, 100, 100}));
    cutout->attach(inner);
    root->attach(plain(kGreen, {200, 100, 50, 50})); // nothing is left of it behind
    step();
    EXPECT_EQ(run(kRed, 110, 115), 10);
    EXPECT_EQ(run(kBlue, 120, 115), 10);
    EXPECT_EQ(run(kGreen, 200, 115), 50);

    cutout->stencil(nullptr);
    step();
    EXPECT_EQ(run(kRed, 100, 115), 20);
}

TEST_F(ClipTest, ACanvasShowsNodesExactlyOverThemselves)
{
    const auto dialog = Ref<Node>::make();
    dialog->position({30.4f, 20.4f});
    const auto control = plain(kRed, {10, 10, 20, 20});
    dialog->attach(control);
    root->attach(dialog);
    const auto canvas = Canvas::make(200, 200);
    canvas->position({100.2f, 100.2f});
    root->attach(canvas);
    step();
    EXPECT_EQ(at(50, 40), kRed); // a canvas that was never opened covers nothing
    const auto before = shot();

    dialog->visible(false);
    canvas->open();
    canvas->drawInPlace(*control);
    canvas->close();
    step();
    EXPECT_EQ(shot()->rgba, before->rgba);
    EXPECT_EQ(canvas->texture()->size(), Size(200, 200));

    test::expectLog("no canvas of 0 x 5");
    EXPECT_FALSE(Canvas::make(0, 5));
}

TEST_F(ClipTest, AGaugeUncoversAPart)
{
    const struct {
        Gauge::From from;
        bool reverse;
        float percent;
        std::string quarters; // of the row through the upper half, then of the one through the lower half
    } cases[] = {{Gauge::Left, false, 25, "#...#..."},   {Gauge::Right, false, 25, "...#...#"},
                 {Gauge::Right, false, 130, "########"}, {Gauge::Right, false, -5, "........"},
                 {Gauge::Right, false, NAN, "........"}, {Gauge::Left, true, 25, ".###.###"},
                 {Gauge::Bottom, false, 50, "....####"}, {Gauge::Round, false, 25, "##......"},
                 {Gauge::Round, false, 75, "##..####"},  {Gauge::Round, true, 75, "..##...."},
                 {Gauge::Round, false, 100, "########"}};
    for (const auto& c : cases) {
        const auto gauge = Gauge::make(plain(kRed, {0, 0, 80, 80}), c.from, c.reverse);
        gauge->position({100, 100});
        gauge->percent(c.percent);
        root->attach(gauge);
        step();
        std::string seen;
        for (const float y : {120.0f, 80.0f})
            for (const float x : {70.0f, 90.0f, 110.0f, 130.0f}) seen += at(x, y) == kRed ? '#' : '.';
        EXPECT_EQ(seen, c.quarters) << c.from << " " << c.percent;
        root->detach(*gauge);
    }
}
