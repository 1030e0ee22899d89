// The letters of a picture: where each lies in it and how it stands in a line.
#pragma once
#include "Stage/Texture.h"

namespace stage {

struct GlyphSheet : Shared {
    struct Cell {
        Ref<Texture> picture;
        Box from;   // pixels from the top left
        Vec offset; // from the top left corner of its place in the line, y down
        float advance = 0;
    };

    // Null and one line when there is none. What has been read is kept until memory is low.
    static Ref<GlyphSheet> atlas(const std::string& path);
    static Ref<GlyphSheet> font(const std::string& path);
    static void dropUnused();

    char32_t take(std::string_view& text) const; // what the next letter stands for, off the text; 0 at the end
    const Cell* find(char32_t code) const;
    float advance(char32_t code) const;
    float width(std::string_view line) const;

    std::unordered_map<char32_t, Cell> cells;
    float lineHeight = 0;
    float blank = 0;    // the width of what has no cell
    bool bytes = false; // a letter for each byte, not for each character
};

} // namespace stage
