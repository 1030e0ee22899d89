#include "Stage/Utf8.h"

namespace stage::Utf8 {

namespace {

bool follows(char byte) { return (uint8_t(byte) & 0xC0) == 0x80; }

// How many bytes a character has that begins with this one; 0: none does.
size_t lengthFrom(uint8_t first)
{
    if (first < 0x80) return 1;
    if (first < 0xC2 || first > 0xF4) return 0;
    return first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
}

bool exists(char32_t character, size_t length)
{
    if (length == 3) return character >= 0x800 && (character < 0xD800 || character > 0xDFFF);
    return length < 4 || (character >= 0x10000 && character <= 0x10FFFF);
}

} // namespace

char32_t take(std::string_view& text)
{
    while (!text.empty()) {
        const auto first = uint8_t(text.front());
        const size_t length = lengthFrom(first);
        char32_t character = length < 2 ? first : first & (0x7F >> length);
        size_t used = 1;
        for (; used < length && used < text.size() && follows(text[used]); ++used)
            character = character << 6 | (uint8_t(text[used]) & 0x3F);
        text.remove_prefix(used);
        if (used == length && character != 0 && exists(character, length)) return character;
    }
    return 0;
}

void append(std::string& text, char32_t character)
{
    if (character < 0x80) {
        text += char(character);
        return;
    }
    const int more = character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
    text += char((0xF00 >> (more + 1) & 0xFF) | character >> 6 * more);
    for (int i = more - 1; i >= 0; --i) text += char(0x80 | (character >> 6 * i & 0x3F));
}

void dropLast(std::string& text)
{
    while (!text.empty() && follows(text.back())) text.pop_back();
    if (!text.empty()) text.pop_back();
}

} // namespace stage::Utf8
