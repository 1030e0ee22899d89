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

// "-12.5" is -125 / 10: both are exact with so few digits, and so is what comes out.
bool brief(std::string_view text, double& number)
{
    constexpr size_t most = 15;
    const double sign = text.starts_with('-') ? -1 : 1;
    if (sign < 0) text.remove_prefix(1);
    if (text.empty() || text.size() > most || text[0] == '.') return false;
    int64_t digits = 0, parts = 0; // 0 before the point
    for (const char c : text) {
        if (c == '.' && parts == 0) {
            parts = 1;
            continue;
        }
        if (c < '0' || c > '9') return false;
        digits = digits * 10 + c - '0';
        parts *= 10;
    }
    number = sign * double(digits) / double(std::max<int64_t>(parts, 1));
    return true;
}

// The phones' library has std::from_chars for whole numbers alone.
template <class N> std::errc real(std::string_view text, N& number)
{
    static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
    text = begun(text);
    if (double value; brief(text, value)) {
        number = N(value);
        return {};
    }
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
