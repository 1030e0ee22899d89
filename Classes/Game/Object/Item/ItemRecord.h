// An item as one flat record, with its packed forms. No command brings one yet: what the client knows are
// CObject_Items. The serial number names its class: 1 equipment, 2 to 4 stacks.
#pragma once

inline int GetSerialIndex(uint32_t serial) { return int(serial % 1000); }
inline int GetSerialType(uint32_t serial) { return int(serial % 100'000 / 1000); }
inline int GetSerialQual(uint32_t serial) { return int(serial % 10'000'000 / 100'000); }
inline int GetSerialClass(uint32_t serial) { return uint8_t(serial / 10'000'000); }
uint32_t ConvertSerial2ItemType(uint32_t serial); // class, quality and type in 7 bits each, then the index

struct _ITEM {
    static constexpr int kMostAttributes = 12;
    enum FLAG { Bound = 1, Identified = 2, Locked = 4, HasCreator = 16 };
    enum PARAM { Byte, Word, DWord };
    struct Attribute {
        uint8_t type = 0, spare = 0;
        int16_t value = 0;
    };

    std::array<uint8_t, 8> identity{};
    uint32_t serial = 0;
    uint8_t kind = 0, flags = 0;
    std::array<uint8_t, 14> unread{};
    std::array<uint8_t, 32> data{}; // what its class means by it
    uint8_t attributes = 0;         // of these the last are variable
    uint8_t variable = 0;
    std::array<Attribute, kMostAttributes> list{};
    std::array<int32_t, 3> values{}; // of class 1

    bool Has(FLAG flag) const { return (flags & flag) != 0; }
    void Set(FLAG flag, bool on) { flags = uint8_t(on ? flags | flag : flags & ~flag); }
    int GetItemParamValue(size_t position, PARAM kind) const; // -1 outside
    void SetItemParam(size_t position, PARAM kind, int value);
    int GetItemFailTimes() const { return data[27]; }
    void SetItemFailTimes(uint8_t times) { data[27] = times; }

    bool IsStack() const;
    int GetItemCount() const;
    void SetItemCount(uint8_t count); // stacks only, here and below
    bool IncCount(uint8_t count);
    bool DecCount(uint8_t count);
    int GetItemTileMax() const;
    bool isFullTile() const { return GetItemCount() >= GetItemTileMax(); }
    static bool IsFixAttr(int type) { return type >= 54 && type <= 59; }
    int GetFixAttrCount() const;
    int GetItemRealSize() const;

    // The packed forms: what changes during its life, and what doesn't. Bytes that don't fit change nothing.
    std::string ReadVarAttr() const;
    bool WriteVarAttr(std::string_view bytes);
    std::string ReadFixAttr() const;
    bool WriteFixAttr(std::string_view bytes);
};

inline void SwapItem(_ITEM& a, _ITEM& b) { std::swap(a, b); }
inline void OverWriteItem(_ITEM& from, _ITEM& to) { to = std::exchange(from, {}); }

// Two formats, not a pair: one writes hex, the other reads escaped bytes.
std::string Item2String(const _ITEM& item);
bool String2Item(std::string_view text, _ITEM& item);
