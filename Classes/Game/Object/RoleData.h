// What the server's replies bring for one feature: a plain struct that handlers fill and windows read.
#pragma once

void OnReleaseRoleData(std::function<void()> empty, bool onlyGrows);
void ReleaseRoleData();    // the player leaves the game: all of it is empty again
void ReleaseGrowingData(); // he comes back after a lost connection: what only grows is told anew

// RoleData<ForgingData>().cost = cost;
// Where replies only add, the struct says so: static constexpr bool kOnlyGrows = true;
template <class T> T& RoleData()
{
    static T& data = []() -> T& {
        auto& one = *new T;
        OnReleaseRoleData([&one] { one = T(); }, requires { T::kOnlyGrows; });
        return one;
    }();
    return data;
}
