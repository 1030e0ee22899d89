// Stalls: whose one looks at, and what happened at the own one.
#pragma once

// Its offers are CObject_Item::s_VectorTargetStallItem.
struct ViewedStall {
    int64_t owner = 0;
    std::string name; // the owner's
    bool isOwn = false;
};

struct StallMessage {
    std::string from, text;
};
struct StallRecord {
    static constexpr size_t kMostLines = 200; // of each kind; passers-by could write without end
    std::deque<std::string> sales;
    std::deque<StallMessage> messages;
    int64_t coins = 0, ingots = 0;
    bool isOpen = false;

    template <class T> static void Add(std::deque<T>& lines, T line)
    {
        lines.push_back(std::move(line));
        if (lines.size() > kMostLines) lines.pop_front();
    }
};
