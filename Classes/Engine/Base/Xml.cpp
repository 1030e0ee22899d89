#include "Xml.h"

int XmlLevels(std::string_view text)
{
    int levels = 0, most = 0;
    for (size_t at = text.find('<'); at < text.size(); at = text.find('<', at)) {
        if (text.substr(at).starts_with("<!--")) {
            at = text.find("-->", at);
            continue;
        }
        char quote = 0;
        size_t end = at + 1;
        for (; end < text.size() && (quote || text[end] != '>'); ++end)
            if (quote ? text[end] == quote : text[end] == '"' || text[end] == '\'') quote = quote ? 0 : text[end];
        const char first = at + 1 < text.size() ? text[at + 1] : 0;
        if (first == '/')
            --levels;
        else if (first != '!' && first != '?' && text[end - 1] != '/')
            most = std::max(most, ++levels);
        at = end;
    }
    return most;
}
