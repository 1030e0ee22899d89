// Where a text breaks into lines.
#pragma once

namespace stage {

class Face;

struct TextLine {
    std::string_view text;
    int width = 0; // points, without the blanks at which it was broken
};

// At line ends; with a room, which is a width, also at blanks between one-byte words and between any two other
// characters, and inside a word that is wider than the room.
void breakLines(Face&, int size, std::string_view text, float room, std::vector<TextLine>& lines);

} // namespace stage
