// The seven dragon balls.
#pragma once

struct DargonBalls {
    int owned = 0; // a bit for each, from the second one on

    bool Has(int ball) const { return ball >= 1 && ball <= 7 && owned >> ball & 1; }
};
