// The formats of commands: "%d" an int, "%l" 64 bits, "%f" and "%F" a float and a double, "%b" a byte, "%t" a short,
// "%s" a text, "%m" bytes, "%[" to "]" rows. Which C++ type takes which letter is said here alone.
#pragma once
#include "Members.h"

// The bytes of a "%m", or what shall become one.
struct Blob : std::string_view {
    using std::string_view::string_view;
    constexpr explicit Blob(std::string_view bytes) : std::string_view(bytes) {}
};

struct Skip {}; // a value or a whole list that nobody reads

// The characters of a group from its "[" to its "]"; -1 when there is none.
constexpr int JasonParamStep(const char* text)
{
    if (!text || *text != '[') return -1;
    int length = 0, depth = 0;
    do {
        depth += (text[length] == '[') - (text[length] == ']');
        ++length;
    } while (depth > 0 && text[length]);
    return length;
}

// Behind the item that begins here.
constexpr const char* AfterItem(const char* item)
{
    if (!item[1]) return item + 1;
    return item[1] == '[' ? item + 1 + JasonParamStep(item + 1) : item + 2;
}

constexpr bool IsLetter(char letter)
{
    switch (letter) {
    case 'd':
    case 'l':
    case 'f':
    case 'F':
    case 'b':
    case 'B':
    case 't':
    case 's':
    case 'm':
    case '[':
        return true;
    default:
        return false;
    }
}

// Calls the function with a number of the letter's type; false for letters that are no numbers.
template <class F> constexpr bool WithNumber(char letter, const F& function)
{
    switch (letter) {
    case 'b':
    case 'B':
        return function(uint8_t());
    case 't':
        return function(int16_t());
    case 'd':
        return function(int32_t());
    case 'l':
        return function(int64_t());
    case 'f':
        return function(float());
    case 'F':
        return function(double());
    default:
        return false;
    }
}

// The letter of just this type; 0 when there is none.
template <class T> consteval char LetterOf()
{
    for (char letter : {'b', 't', 'd', 'l', 'f', 'F'})
        if (WithNumber(letter, []<class W>(W) { return std::is_same_v<T, W>; })) return letter;
    return 0;
}

template <class To, class From>
concept Widens = requires { To{std::declval<From>()}; }; // it never narrows
template <class T>
concept Number = std::is_arithmetic_v<T> || std::is_enum_v<T>;
template <class T>
concept TextLike = std::convertible_to<T, std::string_view>;

template <class T> inline constexpr bool IsRows = false;
template <class T> inline constexpr bool IsRows<std::vector<T>> = true;

enum class Way { In, Out };

template <Way way, Number T> constexpr bool TakesLetter(char letter)
{
    return WithNumber(letter, []<class W>(W) { return way == Way::In ? Widens<T, W> : Widens<W, T>; });
}

// Where the format goes on behind what a T takes, null where it doesn't fit. Structs get stored: a view in one of them
// would outlive its message, so it never fits.
template <Way way, class T> constexpr const char* After(const char* format);

// Members behind the last column of a row keep their values.
template <Way way, class... M> constexpr const char* AfterMembers(const char* format, MemberTypes<M...>)
{
    ((format = format && *format != ']' ? After<way, M>(format) : format), ...);
    return format;
}

template <Way way, class T> constexpr const char* After(const char* format)
{
    if (!format || *format != '%') return nullptr;
    const char letter = format[1];
    if constexpr (std::is_same_v<T, Skip>) {
        return way == Way::In ? AfterItem(format) : nullptr;
    } else if constexpr (Number<T>) {
        return TakesLetter<way, T>(letter) ? format + 2 : nullptr;
    } else if constexpr (std::is_same_v<T, Blob>) {
        return way == Way::Out && letter == 'm' ? format + 2 : nullptr;
    } else if constexpr (TextLike<T>) {
        return (way == Way::Out || std::is_same_v<T, std::string>) && letter == 's' ? format + 2 : nullptr;
    } else if constexpr (IsRows<T>) {
        const char* end = letter == '[' ? format + 2 : nullptr;
        if (end && *end != ']') end = After<way, typename T::value_type>(end);
        return end && *end == ']' ? end + 1 : nullptr;
    } else {
        return AfterMembers<way>(format, MembersIn<T>());
    }
}
