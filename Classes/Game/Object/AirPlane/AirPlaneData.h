// The aeroplane game, as far as the server counts it. Beans and the best score are the own player's attributes.
#pragma once

struct AirPlaneRank {
    std::string rank, score, name;
};
struct AirPlaneData {
    int timesLeft = 0;                       // he may play today
    bool mayStart = false, finished = false; // the answers to what he asked for last
    bool doubleScore = false;
    bool flies = false; // now: lessons wait, and he walks nowhere by himself
    std::vector<AirPlaneRank> ranking;
};
