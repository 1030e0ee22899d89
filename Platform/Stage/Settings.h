// What outlasts the program, text by text.
#pragma once

namespace stage::Settings {

std::string text(const std::string& key); // a missing key is the empty text
void text(const std::string& key, const std::string& value);
bool flush();

} // namespace stage::Settings
