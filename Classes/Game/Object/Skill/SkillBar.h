// The wheel of skills and potions, as the server keeps it for the player.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Game/Object/RoleData.h"

struct SkillBar {
    enum KIND { None = -1, Item = 1, Skill = 2 };
    struct Cell {
        int kind = None;
        int64_t id = -1; // a skill, or the template of an item
    };
    static constexpr int kUsual = 12; // has no button: his usual attack

    std::array<Cell, kUsual + 1> cells;
    std::array<Waiting, kUsual + 1> placed; // by him, and the server may not know it yet
};
