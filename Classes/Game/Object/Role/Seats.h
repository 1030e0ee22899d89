// Posts that all may look at. Who holds them comes in one list, and then how each of them looks, one by one.
#pragma once

struct SeatHolder {
    int role = 0; // above 0: the post is held
    std::string name;
    int unread1 = -1, unread2 = -1;
};
struct SeatLook {
    int body = 0, weapon = 0; // rows of the tables of figures, in the upper halves those of their glow
    std::string guild;
};
void AskForLooks(const std::vector<SeatHolder>& holders);

template <size_t Count> struct Seats {
    static constexpr size_t kSeats = Count;
    using Holder = SeatHolder;
    std::vector<SeatHolder> holders;
    std::array<SeatLook, Count> looks;

    // Whoever stays is seen as he was until his look is told anew.
    void Take(std::vector<SeatHolder> now)
    {
        now.resize(std::min(now.size(), Count));
        for (size_t n = 0; n < Count; ++n)
            if (n >= now.size() || n >= holders.size() || now[n].name != holders[n].name) looks[n] = {};
        holders = std::move(now);
    }
    int Dress(const std::string& name, const SeatLook& look) // whoever holds one by that name; 0: nobody
    {
        int role = 0;
        for (size_t n = 0; n < std::min(holders.size(), Count); ++n)
            if (holders[n].name == name) looks[n] = look, role = holders[n].role;
        return role;
    }
    std::string NameAt(int n) const // empty: nobody's
    {
        return size_t(n) < holders.size() && holders[size_t(n)].role > 0 ? holders[size_t(n)].name : "";
    }
    bool IsKnown(int n) const { return !NameAt(n).empty() && looks[size_t(n)].body > 0; } // how he looks
};
