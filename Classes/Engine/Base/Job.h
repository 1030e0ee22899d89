// What a character is. In data 0 stands for everybody.
#pragma once

enum JOB : int {
    JOB_Warrior = 1,
    JOB_Mage = 2,
    JOB_Taoist = 3,
};

// Whoever is reborn begins with the first level again; each rebirth counts as 70.
constexpr int64_t WholeLevel(int level, int circle) { return level + int64_t(70) * circle; }
