// Records of the JSON channel. A record is a plain struct; its list of fields turns it into a row of its message and
// back.
#pragma once
#include "Rows.h"

class FLASH_MSG;
struct JsonType;

// A vector of records inside a record, whichever they are.
struct IJsonArrayList {
    virtual const JsonType& Type() const = 0;
    virtual int Count(const void* list) const = 0;
    virtual const void* At(const void* list, int index) const = 0;
    virtual void* Append(void* list) const = 0;
};

template <class T> struct CJsonArrayList : IJsonArrayList {
    using List = std::vector<T>;
    const JsonType& Type() const override { return T::Type(); }
    int Count(const void* list) const override { return int(static_cast<const List*>(list)->size()); }
    const void* At(const void* list, int index) const override { return &(*static_cast<const List*>(list))[index]; }
    void* Append(void* list) const override { return &static_cast<List*>(list)->emplace_back(); }
};
template <class T> inline constexpr CJsonArrayList<T> JsonArrayList;

struct JsonField {
    char letter; // as in a format; "j" for a list
    const char* name;
    size_t place;
    const IJsonArrayList* list = nullptr;
    size_t longest = SIZE_MAX; // what the server takes of a text, in bytes
};

struct JsonType {
    JsonType(int id, std::vector<JsonField> fields);

    const int id;
    const std::vector<JsonField> fields; // in the order of the wire
    std::string row;                     // "%[%d%s]"
};

template <class T>
concept JsonRecord = requires {
    { T::Type() } -> std::same_as<const JsonType&>;
};

// Names a record where modules and windows say what they hear: {Record<strCountDown>, …}. The numbers go on where
// those of the commands end.
enum RECORD : int { RECORD_Any = -2, RECORD_None = -1, RECORD_First = 0x10000 };
template <JsonRecord R> inline constexpr RECORD Record{RECORD_First + R::m_ID};

// A record as a message, and its fields by name. It must not outlive the record.
class CJSONMSG {
public:
    template <JsonRecord T> CJSONMSG(T& record) : CJSONMSG(T::Type(), &record) {}
    template <JsonRecord T> CJSONMSG(const T& record) : CJSONMSG(T::Type(), const_cast<T*>(&record)) {} // for sending
    CJSONMSG(const JsonType& type, void* record) : m_Type(type), m_Record(static_cast<char*>(record)) {}

    int GetID() const { return m_Type.id; }
    int GetVarIndex(std::string_view name) const; // the field's position; -1 when there is none
    int GetFormat(int position) const;            // its kind of CJSON_VALUE; -1 when there is none
    std::string FormatChar() const { return "%d" + m_Type.row; }

    std::unique_ptr<CJSON_ARRAY> FormatToJsonArray() const; // null for a record without fields
    int DeFormat(const CJSON_ARRAY& row); // 0 when it doesn't fit; what stands before the misfit is stored

    int SetTo(FLASH_MSG&) const;   // builds the message; 0 when that fails
    int GetFrom(const FLASH_MSG&); // 0 when it isn't this record's; without a row all stays zero

    // Each gives 0 when there is no such field of that type.
    int writeIntByVarName(std::string_view name, int value) { return Write(name, 'd', value); }
    int writeLongByVarName(std::string_view name, int64_t value) { return Write(name, 'l', value); }
    int writeFloatByVarName(std::string_view name, float value) { return Write(name, 'f', value); }
    int writeDoubleByVarName(std::string_view name, double value) { return Write(name, 'F', value); }
    int writeByteByVarName(std::string_view name, uint8_t value) { return Write(name, 'b', value); }
    int writeStringByVarName(std::string_view name, std::string_view text); // appends
    intptr_t AppendArrayElement(std::string_view name);                     // the new element's address

private:
    void* Find(std::string_view name, char letter) const;
    template <class T> int Write(std::string_view name, char letter, T value)
    {
        void* field = Find(name, letter);
        if (field) *static_cast<T*>(field) = value;
        return field != nullptr;
    }

    const JsonType& m_Type;
    char* m_Record;
};
