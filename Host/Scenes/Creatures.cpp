/*
 * Paints creatures and a patch of grass in memory, so no picture files are needed. For each frame
 * of a strip, sheet() calls the painter of one part with a beat that swings between -1 and 1. The
 * painters describe shapes as distance functions and Frame blends them over what is already there,
 * so the order of the calls decides what covers what. All parts use the same coordinates, and
 * body, face, hat and item share the same bob, so they fit when laid over each other.
 */
#include "Host/Scenes/Creatures.h"

namespace host::Creatures {

namespace {

using namespace stage;

constexpr float kTurn = 2 * std::numbers::pi_v<float>;

struct Colour {
    float r, g, b;
    // A share of 0 keeps this colour, 1 gives the other.
    Colour mix(Colour other, float share) const
    {
        return {r + (other.r - r) * share, g + (other.g - g) * share, b + (other.b - b) * share};
    }
};
constexpr Colour kInk{0.16f, 0.10f, 0.13f}, kWhite{1, 1, 1}, kGold{1, 0.8f, 0.25f}, kSteel{0.78f, 0.84f, 0.9f};
constexpr Colour kWood{0.55f, 0.36f, 0.2f}, kLeaf{0.4f, 0.72f, 0.3f};

Colour hue(int kind, float pale = 0.25f)
{
    // Three waves a third of a turn apart, each between 0.13 and 0.97. Kind 0 gives 0.97, 0.34,
    // 0.34, a red, which the default quarter of white lifts to about 0.98, 0.51, 0.51. The wave
    // closes after kKinds, so callers may add to the kind without a limit.
    const auto part = [&](float shift) { return 0.55f + 0.42f * std::cos(kTurn * (float(kind) / kKinds + shift)); };
    return Colour{part(0), part(-1 / 3.0f), part(1 / 3.0f)}.mix(kWhite, pale);
}

// How far a point lies outside a shape, in pixels.
using Shape = std::function<float(Vec)>;

Shape ellipse(Vec middle, Vec half)
{
    return [=](Vec p) {
        // Negative inside, zero on the edge. Exact for a circle; along the longer axis of a flat
        // ellipse it comes out too small, so outlines grow wider there. Neither half may be 0.
        return (std::hypot((p.x - middle.x) / half.x, (p.y - middle.y) / half.y) - 1) * std::min(half.x, half.y);
    };
}

// A line from one point to the other, thinner or thicker towards its end.
Shape stroke(Vec from, Vec to, float start, float end)
{
    return [=](Vec p) {
        const Vec along = to - from, at = p - from;
        // How far along the line the nearest point lies. The clamp makes the ends round. Both
        // points must differ, or this divides by zero.
        const float t =
            std::clamp((at.x * along.x + at.y * along.y) / (along.x * along.x + along.y * along.y), 0.0f, 1.0f);
        // Start and end are half widths: from 4 to 7, the middle of the line reaches 5.5 to each
        // side.
        return std::hypot(at.x - along.x * t, at.y - along.y * t) - (start + (end - start) * t);
    };
}

// One frame of a sheet, painted shape by shape. Places are pixels from its top left.
class Frame {
public:
    // The sheet is only referred to and has to outlive the frame.
    Frame(Pixels& sheet, int number) : sheet_(sheet), left_(number * kSide) {}
    void flat(const Shape& shape, Colour colour)
    {
        for (int y = 0; y < kSide; ++y)
            for (int x = 0; x < kSide; ++x) {
                // Measured at the middle of the pixel, which gives an edge one pixel soft: half a
                // pixel inside covers fully, on the edge by half, and 0.2 outside still by 0.3.
                const float cover = std::clamp(0.5f - shape({float(x) + 0.5f, float(y) + 0.5f}), 0.0f, 1.0f);
                if (cover > 0) blend(x, y, colour, cover);
            }
    }
    // With an outline, and lit from above.
    void solid(const Shape& shape, Colour colour)
    {
        // The outline is the same shape grown by 1.5 pixels and has to come first, as the next two
        // passes paint over its inside.
        flat([&](Vec p) { return shape(p) - 1.5f; }, kInk);
        flat(shape, colour.mix(kInk, 0.3f));
        // The larger of two distances is the overlap of two shapes. A point gets the full colour
        // only if the place 1 to the right and 3 below is inside as well, so a darker rim remains
        // at the lower right.
        flat([&](Vec p) { return std::max(shape(p), shape(p + Vec{1, 3}) + 1); }, colour);
    }

private:
    void blend(int x, int y, Colour colour, float cover)
    {
        char* pixel = &sheet_.rgba[size_t((y * sheet_.width + left_ + x) * 4)];
        const float parts[] = {colour.r, colour.g, colour.b, 1};
        // Alpha is blended like a colour with the value 1, so the result is premultiplied. Half
        // cover of 0.8 on an empty pixel gives 102 with alpha 128. Old values are read through
        // uint8_t, because a signed char would turn 200 into -56.
        for (int i = 0; i < 4; ++i)
            pixel[i] = char(std::lround(float(uint8_t(pixel[i])) * (1 - cover) + 255 * parts[i] * cover));
    }
    Pixels& sheet_;
    const int left_;
};

Ref<Pixels> blank(int w, int h)
{
    const auto pixels = Ref<Pixels>::make();
    pixels->width = w;
    pixels->height = h;
    pixels->hasAlpha = pixels->premultiplied = true;
    // Filled with zeros, thus transparent, which the blending starts from.
    pixels->rgba.resize(size_t(w) * h * 4);
    return pixels;
}

void back(Frame& frame, int kind, float beat)
{
    const Colour colour = hue(kind + 3);
    if (kind % 3 == 0) { // wings
        for (const float side : {-1.0f, 1.0f})
            frame.solid(stroke({32 + side * 10, 42}, {32 + side * 22, 30 + beat * 5}, 4, 7), colour);
    } else if (kind % 3 == 1) { // a tail
        frame.solid(stroke({40, 50}, {55, 44 + beat * 3}, 5, 3), colour);
        frame.solid(ellipse({56, 42 + beat * 3}, {5, 5}), colour.mix(kWhite, 0.5f));
    } else { // a cape
        frame.solid(stroke({32, 38}, {32 + beat * 2, 46}, 13, 16), colour);
    }
}

void body(Frame& frame, int kind, float beat)
{
    const Colour colour = hue(kind);
    frame.flat(ellipse({32, 59}, {17, 4}), kInk.mix({0, 0.2f, 0}, 0.5f)); // its shadow
    // The feet lift in turn: at beat 1 the left one rises 3 pixels to 54 while the right one stays
    // at 57, and at beat -1 they change over.
    for (const float side : {-1.0f, 1.0f})
        frame.solid(ellipse({32 + side * 8, 57 + std::min(0.0f, side * beat) * 3}, {5, 4}), colour.mix(kInk, 0.15f));
    frame.solid(ellipse({32, 42 + beat}, {17, 14.5f}), colour);
    frame.flat(ellipse({32, 47 + beat}, {10, 8}), colour.mix(kWhite, 0.55f));
}

void face(Frame& frame, int kind, float beat)
{
    // Spacing repeats after 3 kinds and size after 4, so a pairing returns only after 12. Kind 5
    // has its eyes 7 from the middle and 3.5 wide to each side.
    const float apart = 5 + float(kind % 3), size = 3 + float(kind % 4) * 0.5f, y = 37 + beat;
    for (const float side : {-1.0f, 1.0f}) {
        // Centred on 34 while the body is centred on 32, so the creature looks a little to the
        // right.
        const float x = 34 + side * apart;
        frame.flat(ellipse({x, y}, {size + 0.8f, size + 1.6f}), kInk);
        frame.flat(ellipse({x, y}, {size, size + 0.8f}), kWhite);
        frame.flat(ellipse({x + 1, y + 0.5f}, {size * 0.6f, size * 0.8f}), hue(kind + 6, 0).mix(kInk, 0.7f));
        frame.flat(ellipse({x + 0.2f, y - 1}, {1, 1}), kWhite);
        frame.flat(ellipse({34 + side * (apart + 4), y + 6}, {2.5f, 1.5f}), {1, 0.6f, 0.6f});
    }
    // Places count downwards, so a positive value lowers the middle of the mouth: odd kinds smile,
    // even ones pout slightly.
    const float smile = kind % 2 ? 1.5f : -0.5f;
    frame.flat(stroke({31, y + 7}, {34, y + 7 + smile}, 0.9f, 0.9f), kInk);
    frame.flat(stroke({34, y + 7 + smile}, {37, y + 7}, 0.9f, 0.9f), kInk);
}

void hat(Frame& frame, int kind, float beat)
{
    const Colour colour = hue(kind + 5);
    const float y = 29 + beat;
    for (const float side : {-1.0f, 1.0f}) {
        if (kind % 4 == 0)
            frame.solid(stroke({32 + side * 9, y + 2}, {32 + side * 14, y - 12}, 4, 2.5f), colour); // ears
        if (kind % 4 == 1)
            frame.solid(stroke({32 + side * 8, y + 2}, {32 + side * 13, y - 9}, 3.5f, 0.5f), kWhite); // horns
        if (kind % 4 == 2) frame.solid(stroke({32, y + 1}, {32 + side * 7, y - 8}, 1, 3.5f), kLeaf);
    }
    if (kind % 4 != 3) return;
    for (const float x : {23.0f, 32.0f, 41.0f}) frame.solid(stroke({x, y + 1}, {x, y - 7}, 4, 0.8f), kGold); // a crown
    // Painted last, so that the band covers the feet of the three points.
    frame.solid(stroke({22, y + 1}, {42, y + 1}, 2.5f, 2.5f), kGold);
}

void item(Frame& frame, int kind, float beat)
{
    const Vec hand{50, 47 + beat};
    const Colour colour = hue(kind + 8, 0.1f);
    if (kind % 3 == 0) { // a sword
        frame.solid(stroke(hand, hand + Vec{7, -24}, 2.5f, 1), kSteel);
        frame.solid(stroke(hand + Vec{-4, -3}, hand + Vec{6, 0}, 1.5f, 1.5f), kGold);
    } else if (kind % 3 == 1) { // a staff
        frame.solid(stroke(hand + Vec{-1, 9}, hand + Vec{3, -20}, 1.5f, 1.5f), kWood);
        frame.solid(ellipse(hand + Vec{3, -23}, {5, 5}), colour);
    } else { // a shield
        frame.solid(ellipse(hand, {8, 10}), colour);
        frame.solid(ellipse(hand, {3, 4}), kGold);
    }
    // The hand comes last to close over the grip, in the same colour as the body.
    frame.solid(ellipse(hand, {3, 3}), hue(kind));
}

} // namespace

Ref<Pixels> sheet(int part, int kind)
{
    // The part number is the index here, from back to front, and is not checked: it must lie
    // between 0 and kParts - 1.
    constexpr void (*kPainters[kParts])(Frame&, int, float) = {back, body, face, hat, item};
    const auto pixels = blank(kSide * kFrames, kSide);
    for (int i = 0; i < kFrames; ++i) {
        Frame frame(*pixels, i);
        // The last frame stops one step short of a full turn, so the strip repeats without a
        // doubled picture. Four frames would give 0, 1, 0, -1.
        kPainters[part](frame, kind, std::sin(kTurn * float(i) / kFrames));
    }
    return pixels;
}

Ref<Pixels> grass(int side)
{
    const auto pixels = blank(side, side);
    // The fixed seed makes the grass the same on every run.
    std::minstd_rand chance(7);
    const auto wave = [side](int x, int y, int across, int down) {
        // With whole numbers across and down, each wave closes at the borders, so the tiles join
        // without a seam.
        return std::sin(kTurn * float(x * across + y * down) / float(side));
    };
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x) {
            // The waves add at most 0.125 either way and a blade less than 0.06, so green stays
            // between 0.43 and 0.75.
            const float light = 0.05f * (wave(x, y, 1, 2) + wave(x, y, -2, 1) + wave(x, y, 3, 1) * 0.5f);
            const float blade = float(chance() % 100) / 100 * 0.06f;
            const Colour colour{0.36f + light + blade, 0.56f + light + blade, 0.27f + light * 0.5f};
            const char pixel[] = {char(colour.r * 255), char(colour.g * 255), char(colour.b * 255), '\xff'};
            std::copy_n(pixel, 4, &pixels->rgba[size_t((y * side + x) * 4)]);
        }
    return pixels;
}

} // namespace host::Creatures
