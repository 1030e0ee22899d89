// Recipes of movement. One recipe may run on several nodes, and again later. Its time starts at the first step after
// the run; parts follow each other without a gap, and a missing part is none.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Frame;

class Motion : public Shared { // s: seconds
public:
    static Ref<Motion> move(Vec to, float s);
    static Ref<Motion> shift(Vec by, float s);
    static Ref<Motion> curve(Vec control1, Vec control2, Vec end, float s);
    static Ref<Motion> scale(float to, float s);
    static Ref<Motion> rotate(float by, float s);
    static Ref<Motion> appear(float s);
    static Ref<Motion> vanish(float s);
    static Ref<Motion> flip(float from, float to, float s); // as a card turns, flat
    static Ref<Motion> wait(float s);
    static Ref<Motion> show();
    static Ref<Motion> hide();
    static Ref<Motion> frames(std::vector<Ref<Frame>>, float eachS);
    static Ref<Motion> call(std::function<void(Node&)>);
    static Ref<Motion> call(Shared& owner, std::function<void(Node&)>); // skipped when the owner is gone
    static Ref<Motion> row(std::vector<Ref<Motion>>);
    static Ref<Motion> together(Ref<Motion>, Ref<Motion>);
    static Ref<Motion> times(Ref<Motion>, int);
    static Ref<Motion> forever(Ref<Motion>);

protected:
    Motion() = default;
};

// A motion under way on one node. Stopped, it makes no more calls.
class Run : public Shared {
public:
    Node* target() const { return node_; } // null when it has ended or was stopped
    void stop();

protected:
    Node* node_ = nullptr;
};

} // namespace stage
