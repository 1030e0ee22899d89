// What the server tells everybody: how far its world is, and what is new.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

struct ServerNews {
    int worldLevel = 0;
    CDateTime opened;
    std::string updates, activities; // rich text
    int firstPage = 0;               // of the window that shows them; 1: experience, 2: activities, 3: updates
};
