// Flowers that others have sent to the player.
#pragma once
#include "Game/Object/RoleData.h"

struct Present {
    int chat = 0; // goes into the talk with the giver, when he is thanked
    std::string giver;
    int giverID = 0;
    int code = 0; // of the flowers, and how many
    std::string message;
    int isAnonymous = 0;
};
struct Presents : std::deque<Present> {}; // each opens the window in its turn; it shows the first, and takes it away
