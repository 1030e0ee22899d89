// A place in the tree of what is on stage: position, size, order, children; motions and timers that run on it.
#pragma once
#include "Stage/Matrix.h"
#include "Stage/Shared.h"
#include "Stage/Ticker.h"

namespace stage {

class Node;
class DepthMerge;
class Motion;
class Painter;
class Run;
namespace Inside {
void stage(Node* root);
}

// Position places the anchor point, a fraction of the size. Scale and rotation (degrees, clockwise) turn about it.
// A property is one name: with a value it sets, without one it reads.
class Node : public Shared {
public:
    Node();
    ~Node() override;

    void attach(Ref<Node> child, int z);        // a child of another node moves here and goes on
    void attach(Ref<Node> child);               // keeps the child's z
    void detach(Node& child, bool stop = true); // without stop its motions and timers go on when it is back
    void detachSelf(bool stop = true);
    void detachAll(bool stop = true);
    void raise(); // above its equals
    bool onStage() const { return onStage_; }
    Node* parent() const { return parent_; }
    const std::vector<Ref<Node>>& children(); // in drawing order

    void position(Vec);
    Vec position() const { return position_; }
    void size(Size); // for touches and layout; it never stretches what is drawn
    Size size() const { return size_; }
    void anchor(Vec);
    Vec anchor() const { return anchor_; }
    void scale(Vec);
    Vec scale() const { return scale_; }
    void rotation(float);
    float rotation() const { return rotation_; }
    void narrow(float); // the share of its width that a card shows while it turns, about its middle line
    void visible(bool on) { visible_ = on; }
    bool visible() const { return visible_; }
    void z(int);
    int z() const { return z_; }
    void tag(int number) { tag_ = number; }
    int tag() const { return tag_; }
    void tint(Tint tint) { tint_ = tint; }
    Tint tint() const { return tint_; }
    void opacity(int); // 0 to 255, multiplies down the tree
    int opacity() const { return opacity_; }
    void mergeDepth(bool); // the pictures of all batches below are drawn in one order
    bool mergeDepth() const { return merge_ != nullptr; }

    Vec toNode(Vec design) const;
    Vec toDesign(Vec local) const;
    Matrix toDesign() const;
    Box box() const;              // in the parent's space
    const Matrix& matrix() const; // from its own space to the parent's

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

protected:
    virtual Node* companion() const { return nullptr; } // on stage with this node, and need not be its child
    virtual void childGone() {}
    static void stage(Node& tree, bool on);

private:
    friend class DepthMerge;
    friend void Inside::stage(Node* root);
    void takeOut(Node& child);
    void stopTree();
    void listChanged();
    void disorder();

    // What drawing looks at comes first, close together.
    bool visible_ = true, onStage_ = false, disordered_ = false;
    bool moving_ = false, ticking_ = false; // a motion, a timer was started on it
    mutable bool stale_ = true;             // the matrix is
    uint8_t opacity_ = 255;
    Tint tint_;
    int z_ = 0, tag_ = -1;
    std::vector<Ref<Node>> children_;
    std::unique_ptr<DepthMerge> merge_;
    mutable Matrix matrix_;

    Node* parent_ = nullptr;
    uint64_t attached_ = 0; // counted over everything ever attached
    Vec position_, anchor_, scale_{1, 1};
    Size size_;
    Vec turn_{1, 0}; // cosine and sine of the rotation
    float rotation_ = 0, width_ = 1;
};

} // namespace stage
