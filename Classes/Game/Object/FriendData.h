// Who might become a friend.
#pragma once

struct RecommendedFriend {
    std::string name;
    int job = -1, sex = -1;
    std::string level;
    bool asked = false;
};
struct RecommendedFriends {
    std::vector<RecommendedFriend> players;
};
