// Who is in the crowd, and where everybody is at a time. The scene shows it, the benchmark too.
#pragma once
#include "Host/Scenes/Creatures.h"

namespace host::Crowd {

constexpr int kCreatures = 100;

struct Creature {
    std::array<int, Creatures::kParts> kinds;
    std::string name;
    stage::Vec home, reach; // it walks round this place
    float pace, phase;

    stage::Vec at(float seconds) const;
    bool goesLeft(float seconds) const;
    int frame(float seconds) const;
    float health(float seconds) const; // 0 to 1
};
std::vector<Creature> all(stage::Size field);

} // namespace host::Crowd
