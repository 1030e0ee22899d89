// A thumb on a track that follows the finger.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Knob : public Node {
public:
    static Ref<Knob> make(const std::string& track, const std::string& filled, const std::string& thumb);
    void range(float least, float most);
    void value(float);
    float value() const;
    void drag(const Touch&);
    std::function<void(float)> changed; // at every set, from code too
};

} // namespace stage
