// Codes that are good for a present, each kind once.
#pragma once
#include "Game/Object/RoleData.h"

struct GiftCodes {
    static constexpr int kWifi = 4;
    int used = 0; // a bit for each kind

    bool IsUsed(int kind) const { return (used >> kind & 1) != 0; }
};
