// Flowers that others have sent to the player.
#pragma once
#include "Game/Object/RoleData.h"

enum ROSE : int { ROSE_Red = 1, ROSE_Blue };

inline constexpr const char* kSecretFriend = "神秘朋友"; // who doesn't say his name

struct Present {
    std::string giver;
    int giverID = 0;
    int code = 0; // their kind, and behind it how many: 199
    std::string message;
    int isAnonymous = 0;
};
struct Presents : std::deque<Present> {}; // each opens the window in its turn; it shows the first, and takes it away
