#include "JsonRecords.h"

#define FIELD(letter, name, ...) {letter, #name, offsetof(Record, name), __VA_ARGS__},
#define RECORD(id, record, ...)                                                                                        \
    const JsonType& record::Type()                                                                                     \
    {                                                                                                                  \
        using Record [[maybe_unused]] = record;                                                                        \
        static const auto& type = *new JsonType(id, {__VA_ARGS__});                                                    \
        return type;                                                                                                   \
    }
#define INT(name) FIELD('d', name)
#define LONG(name) FIELD('l', name)
#define FLOAT(name) FIELD('f', name)
#define BYTE(name) FIELD('b', name)
#define TEXT(name, ...) FIELD('s', name, nullptr, __VA_ARGS__)
#define ROWS(element, name) FIELD('j', name, &JsonArrayList<element>)
#include "JsonRecordList.inl"
