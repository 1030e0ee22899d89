// Every record of the JSON channel, as a plain struct.
#pragma once
#include "JsonRecord.h"

#define RECORD(id, record, ...)                                                                                        \
    struct record {                                                                                                    \
        static constexpr int m_ID = id;                                                                                \
        static const JsonType& Type();                                                                                 \
        __VA_ARGS__                                                                                                    \
    };
#define INT(name) int name = 0;
#define LONG(name) int64_t name = 0;
#define FLOAT(name) float name = 0;
#define BYTE(name) uint8_t name = 0;
#define TEXT(name, ...) std::string name;
#define ROWS(element, name) std::vector<element> name;
#include "JsonRecordList.inl"
