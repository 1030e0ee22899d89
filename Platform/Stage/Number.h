// The number that a text begins with, behind blanks and a plus, whatever the country's settings are. When there is
// none, or it doesn't fit, the number stays as it is.
#pragma once

namespace stage {

std::errc readNumber(std::string_view text, double& number);
std::errc readNumber(std::string_view text, float& number);
std::errc readNumber(std::string_view text, int& number);
std::errc readNumber(std::string_view text, int64_t& number);

} // namespace stage
