// A property list, read only. Every leaf is a text; an array is a dictionary with the keys "0", "1" and on.
#pragma once
#include "Stage/Shared.h"

namespace stage {

class Properties : public Shared {
public:
    static Ref<Properties> file(const std::string& name); // null, and one line, when it holds no dictionary
    static Ref<Properties> memory(std::string_view data, const std::string& name);
    Ref<Properties> dict(const std::string& key) const;
    std::string text(const std::string& key) const;
    double real(const std::string& key) const;
    int integer(const std::string& key) const;
    std::vector<std::string> keys() const;

private:
    friend class PropertyReader;
    std::map<std::string, std::variant<std::string, Ref<Properties>>> values_;
};

// For files whose keys each tool chooses: whether this one has one of these words in it, written in small letters.
bool speaksOf(std::string_view key, std::initializer_list<std::string_view> words);

} // namespace stage
