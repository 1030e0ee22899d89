#include "Text.h"

#include "Stage/Log.h"
#include "Stage/Number.h"

#include <iconv.h>
#include <openssl/evp.h>

#if defined(__ANDROID__) && !defined(_LIBICONV_VERSION)
#error "The phone's own iconv knows no GBK, so every table would be empty. Bring GNU's."
#endif

namespace {

// What two bytes of GBK begin with, in UTF-8. If it is nothing, the first of them is an unknown character.
struct Character {
    std::array<char, 3> bytes = {'\xEF', '\xBF', '\xBD'}; // U+FFFD
    uint8_t length = 3, taken = 1;
};

// For all pairs, without the first bit: the converter takes several times as long, on phones even more.
const std::vector<Character>& Characters()
{
    static const std::vector<Character> all = [] {
        const iconv_t converter = iconv_open("UTF-8", "GBK");
        if (converter == iconv_t(-1)) return std::vector<Character>();
        std::vector<Character> characters(0x8000);
        for (size_t at = 0; at < characters.size(); ++at) {
            Character& character = characters[at];
            char pair[] = {char(0x80 | at >> 8), char(at)};
            char *from = pair, *to = character.bytes.data();
            size_t left = 2, space = character.bytes.size();
            iconv(converter, &from, &left, &to, &space);
            if (left < 2) character = {character.bytes, uint8_t(3 - space), uint8_t(2 - left)};
        }
        iconv_close(converter);
        return characters;
    }();
    return all;
}

// Length of the valid character at the start of the text, 0 for none, -1 for the beginning of one that is cut short.
int CharacterLength(std::string_view text)
{
    const auto first = uint8_t(text[0]);
    if (first < 0x80) return 1;
    if (first < 0xC2 || first > 0xF4) return 0;
    const int length = first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
    for (int i = 1; i < length; ++i) {
        if (size_t(i) == text.size()) return -1;
        const auto byte = uint8_t(text[i]);
        const int least = i > 1 ? 0x80 : first == 0xE0 ? 0xA0 : first == 0xF0 ? 0x90 : 0x80;
        const int most = i > 1 ? 0xBF : first == 0xED ? 0x9F : first == 0xF4 ? 0x8F : 0xBF;
        if (byte < least || byte > most) return 0;
    }
    return length;
}

size_t AsciiLength(std::string_view text)
{
    size_t at = 0;
    for (uint64_t eight; at + 8 <= text.size(); at += 8) {
        std::memcpy(&eight, text.data() + at, 8);
        if (eight & 0x8080808080808080) break;
    }
    while (at < text.size() && uint8_t(text[at]) < 0x80) ++at;
    return at;
}

enum class Reads { AsUtf8, AsEither, AsGBK };

Reads Judge(std::string_view text)
{
    Reads reads = Reads::AsUtf8;
    bool wide = false;
    for (size_t at = AsciiLength(text); at < text.size(); at += AsciiLength(text.substr(at))) {
        const int length = CharacterLength(text.substr(at));
        if (length == 0) return Reads::AsGBK;
        if (length < 0) return wide ? Reads::AsUtf8 : Reads::AsEither;
        wide |= length > 2 || uint8_t(text[at]) > 0xDF;
        reads = Reads::AsEither;
        at += length;
    }
    return wide ? Reads::AsUtf8 : reads;
}

std::string Convert(std::string_view text)
{
    const std::vector<Character>& characters = Characters();
    if (characters.empty()) {
        stage::Log::error("no converter from GBK");
        return "";
    }
    std::string out;
    out.reserve(text.size() / 2 * 3 + 16);
    while (true) {
        const size_t plain = AsciiLength(text);
        out.append(text.substr(0, plain));
        text.remove_prefix(plain);
        if (text.empty()) return out;
        const uint8_t first = text[0], second = text.size() > 1 ? text[1] : 0;
        const Character& next = characters[(first & 0x7F) << 8 | second];
        out.append(next.bytes.data(), next.length);
        text.remove_prefix(std::min<size_t>(next.taken, text.size()));
    }
}

template <class T> T ToNumber(std::string_view text)
{
    T value = 0;
    if (stage::readNumber(text, value) != std::errc::result_out_of_range) return value;
    return text.find('-') < text.find_first_of("0123456789") ? std::numeric_limits<T>::lowest()
                                                             : std::numeric_limits<T>::max();
}

} // namespace

std::string GBKToUtf8(std::string bytes, Coding usual)
{
    const Reads reads = Judge(bytes);
    if (reads == Reads::AsGBK || (reads == Reads::AsEither && usual == Coding::GBK)) return Convert(bytes);
    if (bytes.starts_with("\xEF\xBB\xBF")) bytes.erase(0, 3); // editors begin UTF-8 with it
    return bytes;
}

std::string tostring(int64_t value, int width, char fill)
{
    std::string text = std::to_string(value);
    if (int(text.size()) < width) text.insert(0, width - text.size(), fill);
    return text;
}

std::string tofstring(float value)
{
    char text[64];
    return {text, std::to_chars(text, std::end(text), value, std::chars_format::fixed, 2).ptr};
}

int64_t _atol(std::string_view text) { return ToNumber<int64_t>(text); }
int ToInt(std::string_view text) { return ToNumber<int>(text); }
float ToFloat(std::string_view text) { return ToNumber<float>(text); }

std::string strReplace(std::string_view text, std::string_view from, std::string_view to)
{
    if (from.empty()) return std::string(text);
    std::string out;
    for (size_t at; (at = text.find(from)) != text.npos; text.remove_prefix(at + from.size()))
        out.append(text.substr(0, at)).append(to);
    return out.append(text);
}

std::vector<std::string> split(std::string_view text, std::string_view separator)
{
    const auto pieces = ZRU_ConvertStringToVector(text, separator, false);
    return {pieces.begin(), pieces.end()};
}

std::vector<std::string_view> ZRU_ConvertStringToVector(std::string_view text, std::string_view separators, bool anyOf,
                                                        bool skipEmpty)
{
    std::vector<std::string_view> pieces;
    if (text.empty()) return pieces;
    const size_t length = anyOf ? 1 : separators.size();
    for (size_t from = 0, at = 0; at != text.npos; from = at + length) {
        at = anyOf ? text.find_first_of(separators, from) : length ? text.find(separators, from) : text.npos;
        const auto piece = text.substr(from, at - from);
        if (!piece.empty() || !skipEmpty) pieces.push_back(piece);
    }
    return pieces;
}

bool ZRU_GetLineFromMemory(std::string_view& rest, std::string_view& line)
{
    if (rest.empty() || rest[0] == '\0') return false;
    const auto end = std::ranges::find_if(rest, [](char c) { return c == '\n' || c == '\r' || c == '\0'; });
    line = rest.substr(0, end - rest.begin());
    rest.remove_prefix(line.size());
    while (!rest.empty() && (rest[0] == '\n' || rest[0] == '\r')) rest.remove_prefix(1);
    return true;
}

bool IsFileName(std::string_view name)
{
    return !name.empty() && name.find_first_of("/\\") == name.npos && name.find("..") == name.npos;
}

std::string get_file_path(std::string_view directory, std::string_view name)
{
    std::string path(directory);
    if (!path.ends_with('/')) path += '/';
    return path.append(name);
}

bool ZRU_CheckStringValid(std::string_view name)
{
    return !name.empty() && name.find_first_of(R"( #\/`~!@$%^&*()-_+=|{}[];:'"<>,.?)") == name.npos &&
           name.find("\u3000") == name.npos; // the full-width blank
}

uint32_t compute_value(std::string_view text)
{
    uint32_t hash = 0;
    for (const char c : text) hash = hash * 16777619 ^ uint8_t(c >= 'a' && c <= 'z' ? c - 32 : c);
    return hash;
}

std::string Md5(std::string_view text)
{
    unsigned char hash[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    EVP_Digest(text.data(), text.size(), hash, &size, EVP_md5(), nullptr);
    std::string digits;
    for (const unsigned char byte : std::span(hash, size))
        for (const int half : {byte >> 4, byte & 15}) digits += "0123456789abcdef"[half];
    return digits;
}

char Value2Ascii(int value) { return value >= 0 && value < 16 ? "0123456789ABCDEF"[value] : '?'; }

int Ascii2Value(char digit)
{
    if (digit >= '0' && digit <= '9') return digit - '0';
    return digit >= 'A' && digit <= 'F' ? digit - 'A' + 10 : 63;
}

std::string Binary2String(std::string_view bytes)
{
    std::string text;
    for (const char byte : bytes) text += {Value2Ascii(uint8_t(byte) >> 4), Value2Ascii(byte & 15)};
    return text;
}

std::string String2Binary(std::string_view escaped, size_t most)
{
    static constexpr std::pair<std::string_view, char> kEscapes[] = {
        {"\\\"", '"'}, {"\\\\", '\\'}, {"''", '\''}, {"\\0", '\0'}};
    std::string bytes;
    while (!escaped.empty() && escaped[0] != '\0' && bytes.size() < most) {
        const auto* escape = std::ranges::find_if(
            kEscapes, [&](std::string_view pair) { return escaped.starts_with(pair); },
            &std::pair<std::string_view, char>::first);
        const bool plain = escape == std::end(kEscapes);
        bytes += plain ? escaped[0] : escape->second;
        escaped.remove_prefix(plain ? 1 : 2);
    }
    return bytes;
}
