// A stage to test on: a window nobody sees, a root, and time that passes when told. One point is one pixel.
#pragma once
#include "Host/Window/Window.h"
#include "Stage/Host.h"
#include "Stage/Loop.h"
#include "Stage/Node.h"
#include "Stage/Pixels.h"
#include "Stage/Screen.h"
#include "Stage/Texture.h"
#include "Tests/Support.h"

namespace test {

using namespace stage;

// A texture of opaque colours, 0xRRGGBB for each pixel from the top left.
inline Ref<Texture> painted(int w, int h, const std::function<unsigned(int x, int y)>& colour)
{
    const auto pixels = Ref<Pixels>::make();
    pixels->width = w;
    pixels->height = h;
    for (int i = 0; i < w * h; ++i) {
        const unsigned c = colour(i % w, i / w);
        pixels->rgba += {char(c >> 16), char(c >> 8), char(c), '\xff'};
    }
    const auto texture = Ref<Texture>::make();
    texture->fill(pixels);
    return texture;
}

class StageTest : public testing::Test {
protected:
    static constexpr int kWidth = 400, kHeight = 300;

    StageTest()
    {
        Host::clock([this] { return now_.load(); });
        static const bool opened = host::Window::open(kWidth, kHeight);
        if (!opened) ADD_FAILURE() << "no window";
        surface(kWidth, kHeight);
        Loop::show(root);
    }
    ~StageTest() override
    {
        Loop::show(nullptr);
        root = nullptr;
        TextureStore::get().dropUnused(); // on the next test's surface they would only come back by and by
        Host::clock(nullptr);
    }

    // Another surface on the same window, with a design of the same size.
    void surface(int w, int h)
    {
        Screen::surface(w, h);
        Screen::design({float(w), float(h)});
    }
    void step(double seconds = 0.025)
    {
        now_ += int64_t(std::llround(seconds * 1'000'000));
        Loop::step(seconds);
    }
    Ref<Pixels> shot() { return Screen::shot(); } // what the last step has drawn, rows from the top

    // What the last step has drawn at a point of the design, as 0xRRGGBB.
    unsigned at(float x, float y) { return at(*shot(), x, y); }
    static unsigned at(const Pixels& picture, float x, float y)
    {
        const size_t row = size_t(picture.height - 1 - int(y));
        const auto* pixel = reinterpret_cast<const uint8_t*>(&picture.rgba[(row * picture.width + int(x)) * 4]);
        return unsigned(pixel[0]) << 16 | unsigned(pixel[1]) << 8 | pixel[2];
    }

    Ref<Node> root = Ref<Node>::make();

private:
    std::atomic<int64_t> now_ = 1'000'000'000'000'000; // workers read it, too
};

} // namespace test
