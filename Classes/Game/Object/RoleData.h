// What the server's replies bring for one feature: a plain struct that handlers fill and windows read.
#pragma once

void OnReleaseRoleData(std::function<void()> empty, bool goesWithLine);
void ReleaseRoleData(); // the player leaves the game: all of it is empty again
void ReleaseLineData(); // he comes back after a lost line: only what has gone with it is

// RoleData<ForgingData>().cost = cost;
// A struct goes with the line where replies only add to it, for then all is told anew, or where it holds what is under
// way, for that is over: static constexpr bool kGoesWithLine = true;
template <class T> T& RoleData()
{
    static T& data = []() -> T& {
        auto& one = *new T;
        OnReleaseRoleData([&one] { one = T(); }, requires { T::kGoesWithLine; });
        return one;
    }();
    return data;
}
