#include "ChatSystem.h"

std::vector<int> CChatSystem::GetSystemType(int mask)
{
    constexpr int kPlaces = 10;
    std::vector<int> places;
    for (int bit = 0; bit < kPlaces; ++bit)
        if (mask & 1 << bit) places.push_back(1 << bit);
    return places;
}
