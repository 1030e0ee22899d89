#include "Stage/Settings.h"

#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Utf8.h"

namespace stage {

namespace {

// The file: a line "key=value" each, with "\x0A" for a byte that would break it.
struct Store {
    std::string path;
    std::map<std::string, std::string> values;
    bool changed = false;
};

std::string escaped(std::string_view text)
{
    std::string result;
    while (!text.empty()) {
        std::string_view rest = text;
        std::string character;
        if (const char32_t next = Utf8::take(rest); next >= ' ' && next != 127 && next != '\\' && next != '=')
            Utf8::append(character, next);
        const size_t taken = text.size() - rest.size();
        for (const char byte : text.substr(0, taken - character.size())) {
            char code[5];
            std::snprintf(code, sizeof code, "\\x%02X", uint8_t(byte));
            result += code;
        }
        result += character;
        text = rest;
    }
    return result;
}

std::optional<std::string> plain(std::string_view text)
{
    std::string result;
    while (!text.empty()) {
        if (text[0] != '\\') {
            result += text[0];
            text.remove_prefix(1);
            continue;
        }
        uint8_t byte = 0;
        if (text.size() < 4 || text[1] != 'x') return std::nullopt;
        if (std::from_chars(text.data() + 2, text.data() + 4, byte, 16).ptr != text.data() + 4) return std::nullopt;
        result += char(byte);
        text.remove_prefix(4);
    }
    return result;
}

void readLine(std::map<std::string, std::string>& values, std::string_view line)
{
    const size_t middle = line.find('=');
    const auto key = plain(line.substr(0, middle));
    const auto value = middle == line.npos ? std::nullopt : plain(line.substr(middle + 1));
    if (key && value)
        values[*key] = *value;
    else
        Log::error("settings: damaged line left out: %s", std::string(line).c_str());
}

Store& store()
{
    assert(Loop::onGameThread());
    static auto& one = *new Store;
    const std::string path = Files::writable() + "settings.txt";
    if (one.path == path) return one;
    one = {path};
    const Bytes data = Files::read(path);
    for (std::string_view rest = data; !rest.empty();) {
        const size_t end = std::min(rest.find('\n'), rest.size());
        if (end > 0) readLine(one.values, rest.substr(0, end));
        rest.remove_prefix(std::min(end + 1, rest.size()));
    }
    return one;
}

} // namespace

std::string Settings::text(const std::string& key)
{
    const auto& values = store().values;
    const auto found = values.find(key);
    return found == values.end() ? "" : found->second;
}

void Settings::text(const std::string& key, const std::string& value)
{
    if (text(key) == value) return;
    store().values[key] = value;
    store().changed = true;
}

bool Settings::flush()
{
    if (!store().changed) return true;
    if (Files::writable().empty()) return false; // as long as the phone has named no folder
    Bytes data;
    for (const auto& [key, value] : store().values) data += escaped(key) + "=" + escaped(value) + "\n";
    if (!Files::replace(store().path, data)) return false;
    store().changed = false;
    return true;
}

} // namespace stage
