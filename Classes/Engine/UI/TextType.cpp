#include "Engine/UI/TextType.h"

#include "Stage/Utf8.h"

namespace {

// In the order of TEXT_TYPE.
struct {
    char32_t first, last;
} constexpr kTypes[] = {
    {'0', '9'},       {'A', 'Z'},       {'a', 'z'},       {'_', '_'},       {0x4E00, 0x9FFF},
    {0x0000, 0x00FF}, {0x3000, 0x303F}, {0xFF01, 0xFF65}, {0x2010, 0x2044},
};

bool IsInside(char byte) { return (byte & 0xC0) == 0x80; } // of a character, behind its first byte

// One character with all its bytes, off the text. Half a one counts, too.
std::string_view TakeCharacter(std::string_view& text)
{
    const auto end = std::find_if_not(text.begin() + 1, text.end(), IsInside);
    const std::string_view character(text.begin(), end);
    text.remove_prefix(character.size());
    return character;
}

bool IsOfType(int types, std::string_view character)
{
    const char32_t code = stage::Utf8::take(character);
    if (!code || !character.empty()) return false; // broken
    for (const auto& [first, last] : kTypes) {
        if ((types & 1) && code >= first && code <= last) return true;
        types >>= 1;
    }
    return false;
}

} // namespace

bool IsTextType(int types, std::string_view text)
{
    while (!text.empty())
        if (!IsOfType(types, TakeCharacter(text))) return false;
    return true;
}

std::string CheckAndReplaceChina(std::string_view text)
{
    std::string out;
    while (!text.empty()) {
        const std::string_view character = TakeCharacter(text);
        out += IsChinaOrASCIIText(character) ? character : "*";
    }
    return out;
}

int LogicCharCount(std::string_view text)
{
    int count = 0;
    for (const char byte : text)
        if (!IsInside(byte)) count += byte & 0x80 ? 2 : 1;
    return count;
}

std::string Shortened(std::string_view text, int room)
{
    if (LogicCharCount(text) <= room) return std::string(text);
    std::string_view rest = text;
    size_t length = 0;
    for (int left = room - 2; (left -= LogicCharCount(TakeCharacter(rest))) >= 0;) length = text.size() - rest.size();
    return std::string(text.substr(0, length)) + "…";
}
