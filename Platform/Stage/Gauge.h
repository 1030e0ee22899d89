// Uncovers a part of its picture.
#pragma once
#include "Stage/Picture.h"

namespace stage {

class Gauge : public Node {
public:
    enum From { Left, Right, Bottom, Round };
    static Ref<Gauge> make(Ref<Picture>, From, bool reverse = false);
    void percent(float);
    float percent() const;
    void drawTree(Painter&) override;
};

} // namespace stage
