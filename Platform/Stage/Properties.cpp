#include "Stage/Properties.h"

#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Number.h"

#include <tinyxml2.h>

namespace stage {

using tinyxml2::XMLElement;

// Turns the elements of a parsed file into dictionaries. The parser limits how deep they lie in each other.
class PropertyReader {
public:
    static Ref<Properties> read(std::string_view data, const std::string& name)
    {
        tinyxml2::XMLDocument document;
        if (document.Parse(data.data(), data.size()) != tinyxml2::XML_SUCCESS) {
            Log::once("property list %s: %s in line %d", name.c_str(), document.ErrorName(), document.ErrorLineNum());
            return nullptr;
        }
        if (const XMLElement* dict = firstDict(document.RootElement())) return read(*dict);
        Log::once("property list %s: no dictionary", name.c_str());
        return nullptr;
    }

private:
    static const XMLElement* firstDict(const XMLElement* element)
    {
        for (; element; element = element->NextSiblingElement()) {
            if (element->Name() == std::string_view("dict")) return element;
            if (const XMLElement* inside = firstDict(element->FirstChildElement())) return inside;
        }
        return nullptr;
    }

    // Comments and the like cut a text into pieces.
    static std::string text(const XMLElement& element)
    {
        std::string whole;
        for (const auto* node = element.FirstChild(); node; node = node->NextSibling())
            if (const auto* piece = node->ToText()) whole += piece->Value();
        return whole;
    }

    static Ref<Properties> read(const XMLElement& container)
    {
        const bool array = container.Name() == std::string_view("array");
        const auto made = Ref<Properties>::make();
        std::optional<std::string> key;
        for (const auto* child = container.FirstChildElement(); child; child = child->NextSiblingElement()) {
            const std::string_view kind = child->Name();
            if (kind == "key") {
                key = text(*child);
                continue;
            }
            if (array) key = std::to_string(made->values_.size());
            auto value = read(*child, kind);
            if (!value) continue;
            if (key)
                made->values_.insert_or_assign(*key, std::move(*value));
            else
                Log::error("key not found : <integer/real>");
        }
        return made;
    }

    static std::optional<std::variant<std::string, Ref<Properties>>> read(const XMLElement& element,
                                                                          std::string_view kind)
    {
        if (kind == "dict" || kind == "array") return read(element);
        if (kind == "string" || kind == "integer" || kind == "real") return text(element);
        if (kind == "true") return "1";
        if (kind == "false") return "0";
        return std::nullopt;
    }
};

namespace {

template <class N> N leading(const std::string& text)
{
    N number = 0;
    readNumber(text, number);
    return number;
}

} // namespace

Ref<Properties> Properties::file(const std::string& name)
{
    const Bytes data = Files::read(name);
    if (!data.empty()) return memory(data, name);
    Log::once("no property list %s", name.c_str());
    return nullptr;
}

Ref<Properties> Properties::memory(std::string_view data, const std::string& name)
{
    return PropertyReader::read(data, name);
}

Ref<Properties> Properties::dict(const std::string& key) const
{
    const auto found = values_.find(key);
    const auto* dict = found == values_.end() ? nullptr : std::get_if<Ref<Properties>>(&found->second);
    return dict ? *dict : nullptr;
}

std::string Properties::text(const std::string& key) const
{
    const auto found = values_.find(key);
    const auto* text = found == values_.end() ? nullptr : std::get_if<std::string>(&found->second);
    return text ? *text : "";
}

double Properties::real(const std::string& key) const
{
    const double number = leading<double>(text(key));
    return std::isfinite(number) ? number : 0;
}
int Properties::integer(const std::string& key) const { return leading<int>(text(key)); }

std::vector<std::string> Properties::keys() const
{
    const auto keys = std::views::keys(values_);
    return {keys.begin(), keys.end()};
}

bool speaksOf(std::string_view key, std::initializer_list<std::string_view> words)
{
    const auto lower = [](char c) { return char(std::tolower(uint8_t(c))); };
    return std::ranges::any_of(words, [&](auto word) { return !std::ranges::search(key, word, {}, lower).empty(); });
}

} // namespace stage
