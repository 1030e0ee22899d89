// Where a text breaks into lines.
#pragma once

namespace stage {

class Face;

struct TextLine {
    std::string_view text;
    int width = 0; // points, without the blanks at which it was broken
};

// Whether a line may end between them: not inside one-byte words and numbers, nor so that a comma begins the next one.
bool mayPart(char32_t before, char32_t after);

// At line ends; with a room, which is a width, also where it may, and inside a word that is wider than the room.
void breakLines(Face&, int size, std::string_view text, float room, std::vector<TextLine>& lines);

} // namespace stage
