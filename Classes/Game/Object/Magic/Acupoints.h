// How far the player is on the way to become immortal.
#pragma once

struct Acupoints {
    static constexpr int kImmortal = 99'999'999;
    int step = 0; // a row of "Acupoint.txt"
    int chance = 0, addedChance = 0;
    int64_t hopeWait = 0, robWait = 0; // seconds
    int sword = 0;

    int GetCurrentRobLevel() const { return step / 100'000 % 100; }
};
