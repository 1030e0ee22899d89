// The cells of a table's row: eight bytes each, so that a row of cells is its record.
#pragma once

enum class FIELD_TYPE : uint8_t { INT, FLOAT, STRING, INT64, ANY };

// A whole number, a real one, a text, a long number. In calculations each is its value.
struct alignas(8) Int {
    using Value = int;
    int value;
    constexpr operator int() const { return value; }
};

struct alignas(8) Real {
    using Value = float;
    float value;
    constexpr operator float() const { return value; }
};

struct Long {
    using Value = int64_t;
    int64_t value;
    constexpr operator int64_t() const { return value; }
};

struct alignas(8) Text {
    using Value = std::string;
    const char* value;
    const char* c_str() const { return value; }
    bool empty() const { return *value == '\0'; }
    operator std::string_view() const { return value; }
    operator std::string() const { return value; }
    friend bool operator==(Text a, Text b) { return std::string_view(a) == std::string_view(b); }
    friend bool operator==(Text a, std::string_view b) { return std::string_view(a) == b; }
    friend std::string operator+(std::string a, Text b) { return std::move(a.append(b.value)); }
    friend std::string operator+(Text a, std::string_view b) { return std::string(a).append(b); }
    friend std::string operator+(Text a, Text b) { return std::string(a).append(b.value); }
};

// A column that nobody reads: of whatever type the file gives it.
struct Any {
    int64_t unread;
};

static_assert(sizeof(Int) == 8 && sizeof(Real) == 8 && sizeof(Long) == 8 && sizeof(Text) == 8 && sizeof(Any) == 8);

// A cell as it lies in memory. Code that takes its column from data reads it through its table, which knows the type.
union FIELD {
    int64_t number;
    float real;
    const char* text;
};

// Stands for any cell while a record is laid out, and notes which one it became.
struct CellProbe {
    FIELD_TYPE* type;
    constexpr operator Int() const { return *type = FIELD_TYPE::INT, Int{}; }
    constexpr operator Real() const { return *type = FIELD_TYPE::FLOAT, Real{}; }
    constexpr operator Text() const { return *type = FIELD_TYPE::STRING, Text{}; }
    constexpr operator Long() const { return *type = FIELD_TYPE::INT64, Long{}; }
    constexpr operator Any() const { return *type = FIELD_TYPE::ANY, Any{}; }
};

template <class Record> constexpr auto ColumnsOf()
{
    std::array<FIELD_TYPE, sizeof(Record) / sizeof(FIELD)> types{};
    [&]<size_t... I>(std::index_sequence<I...>) {
        [[maybe_unused]] const Record record{CellProbe{&types[I]}...};
    }(std::make_index_sequence<types.size()>());
    return types;
}
