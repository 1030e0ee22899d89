#include "Xml.h"

namespace {

// What lies between these is no element, whatever it looks like.
constexpr std::pair<std::string_view, std::string_view> kPlain[] = {
    {"<!--", "-->"}, {"<![CDATA[", "]]>"}, {"<?", "?>"}};

} // namespace

int XmlLevels(std::string_view text)
{
    int levels = 0, most = 0;
    for (size_t at = text.find('<'); at < text.size(); at = text.find('<', at)) {
        const auto plain = std::ranges::find_if(
            kPlain, [rest = text.substr(at)](const auto& marks) { return rest.starts_with(marks.first); });
        if (plain != std::end(kPlain)) {
            at = text.find(plain->second, at + plain->first.size());
            continue;
        }
        char quote = 0;
        size_t end = at + 1;
        for (; end < text.size() && (quote || text[end] != '>'); ++end)
            if (quote ? text[end] == quote : text[end] == '"' || text[end] == '\'') quote = quote ? 0 : text[end];
        const char first = at + 1 < text.size() ? text[at + 1] : 0;
        if (first == '/')
            --levels;
        else if (first != '!' && text[end - 1] != '/')
            most = std::max(most, ++levels);
        at = end;
    }
    return most;
}
