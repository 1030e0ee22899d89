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
    int activity = 0;        // for which it was asked last
    std::vector<Place> places;
};

// The five activities that have one, by the scene where they take place; 0: none does.
int RankedActivityIn(int scene);
int AwardFor(int activity, int place, int side); // an item; -1: there is none
