// A place in the tree of what is on stage: position, size, order, children; motions and timers that run on it.
#pragma once
#include "Stage/Shared.h"
#include "Stage/Ticker.h"
#include "Stage/Values.h"

namespace stage {

class Motion;
class Painter;
class Run;

// Position places the anchor point, a fraction of the size. Scale and rotation (degrees, clockwise) turn about it.
// A property is one name: with a value it sets, without one it reads.
class Node : public Shared {
public:
    Node();
    ~Node() override;

    void attach(Ref<Node> child, int z);
    void attach(Ref<Node> child); // keeps the child's z
    void detach(Node& child, bool stop = true);
    void detachSelf(bool stop = true);
    void detachAll(bool stop = true);
    void raise(); // above its equals
    bool onStage() const;
    Node* parent() const;
    const std::vector<Ref<Node>>& children(); // in drawing order

    void position(Vec);
    Vec position() const;
    void size(Size);
    Size size() const;
    void anchor(Vec);
    Vec anchor() const;
    void scale(Vec);
    Vec scale() const;
    void rotation(float);
    float rotation() const;
    void visible(bool);
    bool visible() const;
    void z(int);
    int z() const;
    void tag(int);
    int tag() const;
    void tint(Tint);
    Tint tint() const;
    void opacity(int); // 0 to 255, multiplies down the tree
    int opacity() const;
    void mergeDepth(bool); // the pictures of all batches below are drawn in one order
    bool mergeDepth() const;

    Vec toNode(Vec design) const;
    Vec toDesign(Vec local) const;
    Box box() const; // in the parent's space

    Ref<Run> run(Ref<Motion>);
    void stopAll();
    [[nodiscard]] Slot everyFrame(Tick);
    [[nodiscard]] Slot every(float seconds, Tick);
    [[nodiscard]] Slot once(float seconds, std::function<void()>);
    void cancelAll();

    virtual void moved() {}   // its position has changed
    virtual void entered() {} // the stage
    virtual void left() {}
    virtual void drawTree(Painter&); // with its children, in order
    virtual void drawSelf(Painter&) {}
};

} // namespace stage
