// Uncovers a part of its picture.
#pragma once
#include "Stage/Picture.h"

namespace stage {

class Gauge : public Node {
public:
    enum From { Left, Right, Bottom, Round };                         // round: counter-clockwise from the top
    static Ref<Gauge> make(Ref<Picture>, From, bool reverse = false); // reverse: the part that is hidden otherwise
    Gauge(Ref<Picture>, From, bool reverse);
    void percent(float);
    float percent() const { return percent_; }
    Size size() const; // the picture's, with its scale
    void drawTree(Painter&) override;

private:
    void drawSector(Painter&, float from, float to) const;
    const Ref<Picture> picture_;
    const From from_;
    const bool reverse_;
    float percent_ = 100;
};

} // namespace stage
