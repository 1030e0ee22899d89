// A font file: how wide its characters are, and what they look like.
#pragma once
#include "Stage/Values.h"

struct FT_FaceRec_;

namespace stage {

// A drawn character, in pixels around its pen, which stands on the baseline.
struct Drawing {
    int left = 0, top = 0, w = 0, h = 0, pitch = 0;
    const uint8_t* coverage = nullptr; // rows from the top; until the next one is drawn
};

class Face {
public:
    static Face& of(std::string_view font); // a path, a bare name or nothing; what isn't there gives the default font

    int width(char32_t, int size); // in whole points
    int lineHeight(int size) const;
    int ascent(int size, float scale) const; // in pixels, of which a point has "scale"

    // In the middle of its width. The edge around it is in points, too.
    Drawing draw(char32_t, int size, float scale, float edge);

private:
    struct Shape {
        Face* face = nullptr; // this one, or the default font for what this one lacks
        unsigned glyph = 0;
        float advance = 0; // in sizes
    };
    static Face& standard();
    static Face* load(const std::string& file);
    bool open(const std::string& file);
    const Shape& shape(char32_t);
    bool load(unsigned glyph, float size);

    Bytes file_;
    FT_FaceRec_* face_ = nullptr;
    long size_ = 0;
    std::unordered_map<char32_t, Shape> shapes_;
};

} // namespace stage
