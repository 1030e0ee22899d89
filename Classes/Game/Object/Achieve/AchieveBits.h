// What the server tells of achievements.
#pragma once
#include "Game/Object/RoleData.h"

#include <bitset>

constexpr int kFirstRecharge = 267; // the achievement

struct AchieveBits {
    static constexpr bool kGoesWithLine = true;
    enum BIT { Finished, AwardTaken };
    static constexpr int kMost = 1'024;

    std::bitset<2 * kMost> bits;

    void Read(std::string_view bytes) // as the server sends them; what is missing is not finished
    {
        for (size_t i = 0; i < bits.size(); ++i) bits[i] = i / 8 < bytes.size() && (bytes[i / 8] >> i % 8 & 1) != 0;
    }
    static bool IsLegal(int achievement) { return achievement >= 0 && achievement < kMost; }
    bool Has(int achievement, BIT bit) const { return IsLegal(achievement) && bits[size_t(2 * achievement + bit)]; }
    void Set(int achievement, BIT bit)
    {
        if (IsLegal(achievement)) bits.set(size_t(2 * achievement + bit));
    }
};

struct AchieveCounts {
    std::map<int, int> byEvent; // how often each has happened
    void Read(std::string_view bytes);
};

struct AchieveTitles {
    std::string owned; // a bit for each
    int worn = -1;
    bool isChosen = false; // since the server was asked last: its answer may not know of that
    bool Has(int title) const
    {
        return title >= 0 && title / 8 < int(owned.size()) && owned[title / 8] >> title % 8 & 1;
    }
};
