/*
 * Packs an item record into bytes and back. Variable and Fixed each describe one packed form by
 * passing fields to a Form, which appends them to its output or fills them from its input. Write
 * and Read run such a description on a copy of the record, and Read keeps the copy only if
 * everything fitted. The serial number's class decides which fields a form has, so it must be set
 * before bytes are read; String2Item therefore takes the serial off the front first.
 */
#include "ItemRecord.h"

#include "Engine/Base/Text.h"

namespace {

constexpr size_t kCount = 12, kMost = 14; // of a stack, in its data
// The entry count (2), data[24] (1), two bytes from data[28] (2) and the three values (12).
constexpr size_t kTail = 17;              // bytes behind the variable attributes
constexpr size_t kSizes[] = {1, 2, 4};

// Packed bytes, written or read: one description of a form serves both.
struct Form {
    std::string out;
    std::string_view in;
    bool reads = false, good = true;

    template <class T> void operator()(T& field) { Move(&field, sizeof(field)); }
    void Move(void* field, size_t size)
    {
        if (!reads) {
            out.append(static_cast<char*>(field), size);
            return;
        }
        // Once a field doesn't fit, good stays false and later fields are left alone, so a
        // description can run on without checking after each one.
        good = good && in.size() >= size;
        if (!good) return;
        std::memcpy(field, in.data(), size);
        in.remove_prefix(size);
    }
};

void Variable(_ITEM& item, Form& form)
{
    form(item.flags);
    if (item.IsStack()) form(item.data[kCount]);
    if (GetSerialClass(item.serial) != 1) return;
    form(item.data[26]);
    form(item.data[27]);
    form(item.attributes);
    // The number of entries stands behind them, so reading derives it from the length: with 25
    // bytes left, (25 - 17) / 4 = 2. The min keeps a short input from wrapping below zero.
    const size_t entries = form.reads ? (form.in.size() - std::min(form.in.size(), kTail)) / 4 : item.variable;
    // Must come before the subspan, whose start would wrap if there were more entries than
    // attributes.
    form.good = form.good && item.attributes <= _ITEM::kMostAttributes && entries <= item.attributes;
    if (!form.good) return;
    // Variable attributes are the last ones: with 5 attributes and 2 entries, slots 3 and 4 are
    // moved and 0 to 2 stay.
    for (auto& attribute : std::span(item.list).subspan(item.attributes - entries, entries)) {
        // The type takes two bytes in this form but one in the record.
        uint16_t type = attribute.type;
        form(type);
        form(attribute.value);
        attribute.type = uint8_t(type);
    }
    auto variable = uint16_t(entries);
    // When reading, this replaces the derived number with the one in the bytes, and the two must
    // agree.
    form(variable);
    form.good = form.good && variable == entries;
    item.variable = uint8_t(entries);
    form(item.data[24]);
    form.Move(&item.data[28], 2);
    form(item.values);
}

void Fixed(_ITEM& item, Form& form)
{
    const auto words = [&](std::initializer_list<size_t> positions) {
        for (const size_t position : positions) form.Move(&item.data[position], 4);
    };
    // Written from the record, but when reading the byte from the input takes its place and bounds
    // the loop below.
    auto count = uint8_t(item.GetFixAttrCount());
    form(item.kind);
    form(count);
    switch (GetSerialClass(item.serial)) {
    case 1:
        form.Move(&item.data[12], 2);
        words({16, 20});
        form.good = form.good && count <= _ITEM::kMostAttributes;
        for (size_t i = 0; form.good && i < count; ++i) {
            form(item.list[i].type);
            form(item.list[i].value);
        }
        break;
    case 2:
    case 3:
    case 4:
        words({28, 16});
        // Position 14 is a stack's limit, so the limit travels in this form and the count in the
        // variable one.
        form(item.data[14]);
        form(item.data[13]);
        form(item.list[0]);
        form(item.data[15]);
        words({20, 24});
        form(item.list[1].type);
        break;
    case 5:
        words({16});
        form(item.data[kCount]);
        form.Move(&item.data[14], 2);
        break;
    case 6:
        words({28, 12, 24, 16, 20});
        break;
    }
}

std::string Write(_ITEM item, void (*describe)(_ITEM&, Form&))
{
    Form form;
    describe(item, form);
    return form.out;
}

bool Read(_ITEM& item, std::string_view bytes, void (*describe)(_ITEM&, Form&))
{
    Form form{.in = bytes, .reads = true};
    _ITEM read = item;
    describe(read, form);
    if (form.good) item = read;
    return form.good;
}

} // namespace

uint32_t ConvertSerial2ItemType(uint32_t serial)
{
    // Serial 10203004 has class 1, quality 2, type 3 and index 4, giving 1 + 2 × 128 + 3 × 16384 +
    // 4 × 2097152 = 8438017.
    return uint32_t(GetSerialClass(serial) & 127) | uint32_t(GetSerialQual(serial) & 127) << 7 |
           uint32_t(GetSerialType(serial) & 127) << 14 | uint32_t(GetSerialIndex(serial)) << 21;
}

int _ITEM::GetItemParamValue(size_t position, PARAM kind) const
{
    // A Word at position 30 just fits the 32 bytes, a DWord there doesn't. A stored DWord can
    // itself be -1, so that result alone doesn't prove a bad position.
    if (size_t(kind) >= std::size(kSizes) || position + kSizes[kind] > data.size()) return -1;
    int value = 0;
    std::memcpy(&value, &data[position], kSizes[kind]);
    return value;
}

void _ITEM::SetItemParam(size_t position, PARAM kind, int value)
{
    if (size_t(kind) >= std::size(kSizes) || position + kSizes[kind] > data.size()) return;
    std::memcpy(&data[position], &value, kSizes[kind]);
}

bool _ITEM::IsStack() const { return GetSerialClass(serial) >= 2 && GetSerialClass(serial) <= 4; }

int _ITEM::GetItemCount() const
{
    if (IsStack()) return data[kCount];
    return GetSerialClass(serial) == 1 || GetSerialClass(serial) == 5;
}

void _ITEM::SetItemCount(uint8_t count)
{
    if (IsStack()) data[kCount] = count;
}

bool _ITEM::IncCount(uint8_t count)
{
    // Added as int and held at 255, so the byte can't wrap: 250 + 10 gives 255. The stack's own
    // limit plays no part here; isFullTile compares with it.
    SetItemCount(uint8_t(std::min(data[kCount] + count, 255)));
    return IsStack();
}

bool _ITEM::DecCount(uint8_t count)
{
    SetItemCount(uint8_t(std::max(data[kCount] - count, 0)));
    return IsStack();
}

int _ITEM::GetItemTileMax() const
{
    if (IsStack()) return data[kMost];
    const int itsClass = GetSerialClass(serial);
    return itsClass == 1 || itsClass == 5 || itsClass == 6;
}

int _ITEM::GetFixAttrCount() const
{
    // Clamped because both counts are plain bytes and first() must stay within the list. With 5
    // attributes, 2 of them variable, the first 3 are looked at.
    const size_t fixed = size_t(std::clamp(attributes - variable, 0, kMostAttributes));
    return int(std::ranges::count_if(std::span(list).first(fixed),
                                     [](const Attribute& a) { return IsFixAttr(a.type) && a.value > 0; }));
}

int _ITEM::GetItemRealSize() const
{
    const int creator = Has(HasCreator) ? 13 : 0;
    switch (GetSerialClass(serial)) {
    case 1:
        // Variable attributes count twice: 5 attributes, 2 of them variable, without a creator
        // make 43 + 4 × 7 = 71.
        return creator + 43 + 4 * (attributes + variable);
    case 2:
    case 3:
    case 4:
        return creator + 54;
    case 5:
        return creator + 34;
    case 6:
        return creator + 46;
    default:
        return creator + 26;
    }
}

// The names are seen from the record: Read… turns it into bytes, Write… fills it from them.
std::string _ITEM::ReadVarAttr() const { return Write(*this, Variable); }
bool _ITEM::WriteVarAttr(std::string_view bytes) { return Read(*this, bytes, Variable); }
std::string _ITEM::ReadFixAttr() const { return Write(*this, Fixed); }
bool _ITEM::WriteFixAttr(std::string_view bytes) { return Read(*this, bytes, Fixed); }

std::string Item2String(const _ITEM& item)
{
    std::string bytes(sizeof(item.serial), '\0');
    std::memcpy(bytes.data(), &item.serial, sizeof(item.serial));
    return Binary2String(bytes + item.ReadVarAttr());
}

bool String2Item(std::string_view text, _ITEM& item)
{
    constexpr size_t kLongest = 255;
    const std::string bytes = String2Binary(text, kLongest);
    _ITEM read = item;
    if (bytes.size() < sizeof(read.serial)) return false;
    // The class in the serial decides how the remaining bytes are read, so it goes into the copy
    // first. The caller's item changes only after all has succeeded.
    std::memcpy(&read.serial, bytes.data(), sizeof(read.serial));
    if (!read.WriteVarAttr(std::string_view(bytes).substr(sizeof(read.serial)))) return false;
    item = read;
    return true;
}
