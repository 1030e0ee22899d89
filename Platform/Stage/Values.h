// Small plain values that everything on the stage is measured in.
#pragma once

namespace stage {

// Two numbers are the same when they differ by no more than single precision can tell near 1.
inline bool same(float a, float b) { return std::abs(a - b) < std::numeric_limits<float>::epsilon(); }

struct Vec {
    float x = 0, y = 0;
    Vec operator+(Vec v) const { return {x + v.x, y + v.y}; }
    Vec operator-(Vec v) const { return {x - v.x, y - v.y}; }
    Vec operator*(float f) const { return {x * f, y * f}; }
    bool operator==(const Vec& v) const { return same(x, v.x) && same(y, v.y); }
};

struct Size {
    float w = 0, h = 0;
    bool operator==(const Size& s) const { return same(w, s.w) && same(h, s.h); }
};

// A rectangle by its lower corner; its edges belong to it.
struct Box {
    float x = 0, y = 0, w = 0, h = 0;
    bool has(Vec v) const { return v.x >= x && v.x <= x + w && v.y >= y && v.y <= y + h; }
    bool meets(const Box& b) const { return x <= b.x + b.w && b.x <= x + w && y <= b.y + b.h && b.y <= y + h; }
    bool operator==(const Box& b) const { return same(x, b.x) && same(y, b.y) && same(w, b.w) && same(h, b.h); }
};

struct Tint {
    uint8_t r = 255, g = 255, b = 255;
    bool operator==(const Tint&) const = default;
};

// One finger at one moment. The id stays the same from down to up and comes again later.
struct Touch {
    int id = 0;
    enum Phase { Down, Move, Up, Cancel } phase = Down;
    Vec at;
};

enum class Key { Back, Menu };
using Bytes = std::string;

} // namespace stage
