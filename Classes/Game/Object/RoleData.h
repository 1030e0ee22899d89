// What the server's replies bring for one feature: a plain struct that handlers fill and windows read.
#pragma once

void OnReleaseRoleData(std::function<void()> empty);
void ReleaseRoleData(); // when the player leaves the game: all of it is empty again

// RoleData<ForgingData>().cost = cost;
template <class T> T& RoleData()
{
    static T& data = []() -> T& {
        auto& one = *new T;
        OnReleaseRoleData([&one] { one = T(); });
        return one;
    }();
    return data;
}
