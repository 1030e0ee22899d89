// The own player's values. The server sends most of them at entry, and then each by its number.
#pragma once

enum class UIEvent : int;
struct strGetPlayerDetallInfo;

struct CObj_HeroAttrib {
#define ROLE_ATTRIB(id, type, name, ...) type name{};
#define ROLE_VALUE(id, type, name, ...) type name{};
#define ROLE_ENTRY(type, name) type name{};
#include "RoleAttribList.inl"
    int64_t nBindCoins = 0;
    int nBagActNum = 56, nWareHouseActNum = 25; // unlocked cells, for containers that are made later

    CObj_HeroAttrib() { nAnger = 100 << 16; }
    void TakeFrom(const strGetPlayerDetallInfo&);
    struct SAnger {
        int now, most;
        bool IsFull() const { return now >= most; } // he can use his ultimate skill
    };
    SAnger Anger() const { return {nAnger & 0xFFFF, nAnger >> 16 & 0xFFFF}; }
    int64_t InvestSteps(int plan, int day) const;    // that are due on this day of the server, the first at once
    bool IsGetInvestAward(int plan, int step) const; // of the plans 1 to 4, the steps 1 to 15

    enum SHOWN { Quiet, Chat, Line }; // a line floats up, unless the value was 0: so it is when he enters
    struct SChange {
        double by = 0;
        SHOWN shown = Quiet;
        UIEvent event{}; // that tells of the value
    };
    // Nothing when no value has this number.
    template <class T> std::optional<SChange> Set(int id, T value);
};
