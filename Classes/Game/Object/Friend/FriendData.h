// Who might become a friend, and where one is.
#pragma once
#include "ClientNet/Source/Unheard.h"

struct RecommendedFriend {
    std::string name;
    int job = -1, sex = -1;
    std::string level;
    bool asked = false;
};
struct RecommendedFriends {
    std::vector<RecommendedFriend> players;
};

struct OwnMood {
    std::string text;
};

// Where friends are, by their numbers. He reads it as long as their window stays open.
struct FriendPlace {
    std::string map;
    bool online = false;
};
struct FriendPlaces : std::map<int, FriendPlace> {};

// Whom the own player looks for.
struct LookedFor {
    std::string name;
    bool isFound = false;
    Waiting answer; // he has paid for it
};

// Where the last one who was found is.
struct TrackedPlayer {
    int id = 0;
    std::string name;
    int map = 0;
    std::string mapName;
    int x = 0, y = 0; // a tile
};
