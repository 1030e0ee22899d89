#include "Stage/TextLines.h"

#include "Stage/Face.h"
#include "Stage/Utf8.h"

namespace stage {

namespace {

// The first line that fits, off the text.
TextLine takeLine(Face& face, int size, std::string_view& text, float room)
{
    std::string_view rest = text;
    int width = 0, solid = 0;       // with and without the blanks at the end
    const char* solidEnd = nullptr; // behind the last character that is no blank
    TextLine fitting;               // up to the last place where the line may end,
    const char* next = nullptr;     // and where the next one begins
    for (char32_t before = 0;;) {
        const char* here = rest.data();
        const char32_t character = Utf8::take(rest);
        if (!character) return {std::exchange(text, {}), width};
        const int more = face.width(character, size);
        if (character != ' ') {
            const bool full = room > 0 && float(width + more) > room;
            if (solidEnd && (mayPart(before, character) || (full && !next))) {
                fitting = {{text.data(), size_t(solidEnd - text.data())}, solid};
                next = here;
            }
            if (full && next) {
                text.remove_prefix(size_t(next - text.data()));
                return fitting;
            }
            solid = width + more;
            solidEnd = rest.data();
        }
        width += more;
        before = character;
    }
}

} // namespace

bool mayPart(char32_t before, char32_t after)
{
    constexpr std::u32string_view opens = U"（【《“‘([", closes = U"，。、；：！？）】》”’…,.;:!?)]%";
    if (opens.find(before) != opens.npos || closes.find(after) != closes.npos) return false;
    return before == ' ' || before >= 0x80 || after >= 0x80;
}

void breakLines(Face& face, int size, std::string_view text, float room, std::vector<TextLine>& lines)
{
    lines.clear();
    for (const auto part : std::views::split(text, '\n')) {
        std::string_view paragraph(part.begin(), part.end());
        do lines.push_back(takeLine(face, size, paragraph, room));
        while (!paragraph.empty());
    }
}

} // namespace stage
