// Awards for each day on which the player has come.
#pragma once
#include "Game/Object/RoleData.h"

struct LoginAwards {
    int64_t created = 0;             // the character, in seconds since 1970
    int64_t loggedIn = 0, taken = 0; // a bit for each day since then
    bool gotOne = false;             // the last award that he asked for

    static bool Has(int64_t days, int day) { return day >= 1 && day <= 64 && (uint64_t(days) >> (day - 1) & 1); }

    int Today() const;           // 1 on the day on which the character was created
    bool IsOver(int days) const; // so many have passed, and no award of them waits

    // Of so many days the last on which he came, or 0.
    int LastDay(int days) const
    {
        int day = std::min(days, 64);
        while (day > 0 && !Has(loggedIn, day)) --day;
        return day;
    }

    // Of so many days the first whose award waits, or 0.
    int FirstReady(int days) const
    {
        const int first = std::countr_zero(uint64_t(loggedIn & ~taken)) + 1; // 65: none
        return first <= std::min(days, 64) ? first : 0;
    }
};
