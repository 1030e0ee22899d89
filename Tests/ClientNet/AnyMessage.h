// Replies and records with values from anywhere, for handlers that have to stand them all.
#pragma once
#include "ClientNet/Source/JsonRecords.h"
#include "Messages.h"

#include <random>

// Up to the end of the format or of its row. What is chosen comes as numbers from 0 up, below the one given.
template <class Choose> std::string AnyParameters(const char*& format, Choose& choose, bool inRow = false)
{
    // A person, an NPC, a monster, an item, its template, money, ends of ranges …
    constexpr int numbers[] = {0,  1,     2,    7,     40,   1001,    2001,    3001,    5360,      360,
                               -1, 3'010, -300, 65535, 9999, 1 << 21, INT_MAX, INT_MIN, 0xFFFF'FF, 10'000'001};
    constexpr const char* texts[] = {"", "1", "侠客", "{002%s%n\\n{", "main", "a,b|c;d:e#f&g", "1,2,3", "\xff\xfe"};
    constexpr int rows[] = {0, 1, 2, 33, 200};
    std::string out;
    while (*format && *format != ']') {
        const char letter = format[1];
        format += 2;
        const int number = numbers[choose(std::size(numbers))];
        if (letter == '[') {
            const char* row = format;
            const int count = rows[choose(inRow ? 3 : std::size(rows))];
            out += Bytes(count);
            for (int i = 0; i < count; ++i) out += AnyParameters(format = row, choose, true);
            if (count == 0) AnyParameters(format, choose, true); // only to get behind it
            ++format;
        } else if (letter == 's' || letter == 'm') {
            const std::string text = texts[choose(std::size(texts))];
            out += Bytes(int(text.size())) + text + std::string(4 - text.size() % 4, '\0');
        } else if (letter == 'l') {
            out += Bytes(int64_t(number));
        } else if (letter == 'F') {
            out += Bytes(double(number));
        } else {
            out += letter == 'f' ? Bytes(float(number)) : Bytes(number);
        }
    }
    return out;
}

struct AnySource {
    int reply; // a command, or a record as windows name it
    std::string format, start;
};
inline const std::vector<AnySource>& AnySources() // all that the server can send, but for what ends the stay
{
    static const auto all = [] {
        std::vector<AnySource> all;
        for (const auto& [command, info] : ClientCmdHeadMgr()->All())
            if (command != CMD_NetMsg && command != CMD_Login && command != CMD_SeverBreakNet)
                all.push_back({command, info.response, ""});
#define RECORD(id, record, ...) all.push_back({Record<record>, record::Type().row.substr(2), Bytes(id, 1)}); // one row
#include "ClientNet/Source/JsonRecordList.inl"
        return all;
    }();
    return all;
}

// False when its handler gave up in the middle.
template <class Choose> bool ReplyAnything(const AnySource& what, Choose& choose)
{
    const char* format = what.format.c_str();
    const int command = what.reply < RECORD_First ? what.reply : CMD_NetMsg;
    Arrived message(GetModule(command), GetAction(command), command, what.start + AnyParameters(format, choose));
    return BaseModuleMgr()->OnCMD(&message) == what.reply || !BaseModuleMgr()->IsHandled(what.reply);
}
