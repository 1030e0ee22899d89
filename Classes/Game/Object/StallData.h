// What happened at the own stall.
#pragma once

struct StallMessage {
    std::string from, text;
};
struct StallRecord {
    static constexpr size_t kMostLines = 200; // of each kind; passers-by could write without end
    std::deque<std::string> sales;
    std::deque<StallMessage> messages;
    int64_t coins = 0, ingots = 0;

    template <class T> static void Add(std::deque<T>& lines, T line)
    {
        lines.push_back(std::move(line));
        if (lines.size() > kMostLines) lines.pop_front();
    }
};
