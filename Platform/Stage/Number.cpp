#include "Stage/Number.h"

#include <clocale>
#include <cstdlib>

namespace stage {

namespace {

std::string_view begun(std::string_view text)
{
    text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n"), text.size()));
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    return text;
}

template <class N> std::errc whole(std::string_view text, N& number)
{
    text = begun(text);
    return std::from_chars(text.data(), text.data() + text.size(), number).ec;
}

// The phones' library has std::from_chars for whole numbers alone.
template <class N> std::errc real(std::string_view text, N& number)
{
    static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
    text = begun(text);
    const std::string digits(text.substr(0, text.find_first_of("xX"))); // no number is hexadecimal
    char* end = nullptr;
    const double value = strtod_l(digits.c_str(), &end, plain);
    if (end == digits.c_str()) return std::errc::invalid_argument;
    if (std::abs(value) > std::numeric_limits<N>::max()) return std::errc::result_out_of_range;
    number = N(value);
    return {};
}

} // namespace

std::errc readNumber(std::string_view text, double& number) { return real(text, number); }
std::errc readNumber(std::string_view text, float& number) { return real(text, number); }
std::errc readNumber(std::string_view text, int& number) { return whole(text, number); }
std::errc readNumber(std::string_view text, int64_t& number) { return whole(text, number); }

} // namespace stage
