// Who is best in the activity that runs: kills, points or damage.
#pragma once

struct TinyRanking {
    static constexpr size_t kMost = 10;
    struct Place {
        std::string name;
        int value = 0;
    };
    int rank = 0, value = 0; // the own player's
    int side = 0;            // his, where points are counted
    std::vector<Place> places;
};
