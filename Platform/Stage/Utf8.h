// Characters of a text, which is UTF-8 and may come from anywhere.
#pragma once

namespace stage::Utf8 {

char32_t take(std::string_view& text); // the first character, off the text; what is broken is skipped; 0 at the end
void append(std::string& text, char32_t);
void dropLast(std::string& text); // with all its bytes

} // namespace stage::Utf8
