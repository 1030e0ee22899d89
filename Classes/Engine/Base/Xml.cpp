#include "Xml.h"

namespace {

// What lies between these is no element, whatever it looks like.
constexpr std::pair<std::string_view, std::string_view> kPlain[] = {
    {"<!--", "-->"}, {"<![CDATA[", "]]>"}, {"<?", "?>"}};

// Where a document type ends: not within its brackets.
size_t EndOfType(std::string_view text, size_t at)
{
    for (int depth = 0; at < text.size() && (depth > 0 || text[at] != '>'); ++at)
        depth += text[at] == '[' ? 1 : text[at] == ']' && depth > 0 ? -1 : 0;
    return at;
}

// Where an opening tag ends: not within a value. Only behind "=" does a quote begin one; a name may hold quotes, too.
size_t EndOfTag(std::string_view text, size_t at)
{
    char quote = 0, last = 0;
    for (at = text.find_first_of(" \t\r\n/>?", at + 1); at < text.size() && (quote || text[at] != '>'); ++at) {
        const char c = text[at];
        if (quote)
            quote = c == quote ? 0 : quote;
        else if (last == '=' && (c == '"' || c == '\''))
            quote = c;
        if (!std::isspace(uint8_t(c))) last = c;
    }
    return at;
}

} // namespace

int XmlLevels(std::string_view text)
{
    int levels = 0, most = 0;
    for (size_t at = text.find('<'); at < text.size(); at = text.find('<', at)) {
        const std::string_view rest = text.substr(at);
        const auto plain =
            std::ranges::find_if(kPlain, [rest](const auto& marks) { return rest.starts_with(marks.first); });
        if (plain != std::end(kPlain)) {
            at = text.find(plain->second, at + plain->first.size());
        } else if (rest.starts_with("<!DOCTYPE") && rest.size() > 9 && std::isspace(uint8_t(rest[9]))) {
            at = EndOfType(text, at);
        } else if (rest.starts_with("<!")) {
            at = text.find('>', at);
        } else if (rest.starts_with("</")) {
            --levels;
            at = text.find('>', at);
        } else {
            at = EndOfTag(text, at);
            if (at < text.size() && text[at - 1] != '/') most = std::max(most, ++levels);
        }
    }
    return most;
}
