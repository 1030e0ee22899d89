// A thumb on a track that follows the finger.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Picture;

// As large as its track. The part of the track up to the thumb shows the filled picture.
class Knob : public Node {
public:
    static Ref<Knob> make(const std::string& track, const std::string& filled, const std::string& thumb);
    void range(float least, float most); // without any: the value is the least
    void value(float);
    float value() const { return value_; }
    void drag(const Touch&);
    std::function<void(float)> changed; // at every set, from code too

private:
    void layOut();

    Ref<Picture> filled_, thumb_;
    float least_ = 0, most_ = 1, value_ = 0;
};

} // namespace stage
