// The seven dragon balls.
#pragma once

struct DargonBalls {
    static constexpr int kAll = 7;
    int owned = 0; // a bit for each, from the second one on

    bool Has(int ball) const { return ball >= 1 && ball <= kAll && owned >> ball & 1; }
    int Count() const { return std::popcount(unsigned(owned) & 0xFE); }
};
