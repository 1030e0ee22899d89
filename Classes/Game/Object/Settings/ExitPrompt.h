// What the server says to who is about to leave.
#pragma once
#include "Game/Object/RoleData.h"

struct ExitPrompt {
    std::string text;
};
