#include "Stage/Node.h"

#include "Stage/DepthMerge.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Painter.h"

namespace stage {

namespace {

uint64_t attachments = 0;
int alive = 0;

// Quarter turns are exact, or what they carry would no longer be upright.
Vec cosineAndSine(float degrees)
{
    const double turn = std::remainder(double(degrees), 360);
    if (turn == 0) return {1, 0};
    if (std::abs(turn) == 90) return {0, turn > 0 ? 1.0f : -1.0f};
    if (std::abs(turn) == 180) return {-1, 0};
    const double angle = turn * std::numbers::pi / 180;
    return {float(std::cos(angle)), float(std::sin(angle))};
}

} // namespace

int Inside::nodes() { return alive; }

void Inside::stage(Node* root)
{
    static auto& shown = *new Ref<Node>;
    Keep keep;
    if (shown == root) return;
    const Ref<Node> before = std::exchange(shown, Ref<Node>(root));
    if (before) Node::stage(*before, false);
    if (root) Node::stage(*root, true);
}

Node::Node()
{
    assert(Loop::onGameThread());
    ++alive;
}

Node::~Node()
{
    --alive;
    for (const auto& child : children_) {
        child->parent_ = nullptr;
        stage(*child, false);
    }
    stopAll();
    cancelAll();
}

void Node::attach(Ref<Node> child, int z)
{
    assert(Loop::onGameThread());
    if (!child) return;
    for (const Node* node = this; node; node = node->parent_)
        if (child == node) return Log::error("a node cannot hang below itself");
    Keep keep;
    if (child->parent_) child->parent_->takeOut(*child);
    child->parent_ = this;
    child->z_ = z;
    child->attached_ = ++attachments;
    children_.push_back(child);
    listChanged();
    stage(*child, onStage_);
}

void Node::attach(Ref<Node> child)
{
    if (child) attach(child, child->z_);
}

void Node::detach(Node& child, bool stop)
{
    if (child.parent_ != this) return;
    Keep keep;
    takeOut(child);
    if (stop) child.stopTree();
    if (companion() != &child) stage(child, false);
}

void Node::detachSelf(bool stop)
{
    if (parent_) parent_->detach(*this, stop);
}

void Node::detachAll(bool stop)
{
    Keep keep;
    const auto all = children_;
    for (const auto& child : all | std::views::reverse) detach(*child, stop);
}

void Node::takeOut(Node& child)
{
    assert(Loop::onGameThread());
    const auto place = std::ranges::find(children_.rbegin(), children_.rend(), &child, &Ref<Node>::get);
    children_.erase(std::prev(place.base()));
    child.parent_ = nullptr;
    listChanged();
    childGone();
}

void Node::stopTree()
{
    stopAll();
    cancelAll();
    for (const auto& child : children_) child->stopTree();
    if (companion()) companion()->stopTree();
}

void Node::stage(Node& node, bool on)
{
    if (node.onStage_ == on) return;
    node.onStage_ = on;
    on ? node.entered() : node.left();
    // A handler may change the list. Then it is gone through once more.
    const auto& children = node.children_;
    for (size_t i = 0; i < children.size() && node.onStage_ == on; ++i) {
        Node& child = *children[i];
        if (child.onStage_ == on) continue;
        stage(child, on);
        if (i >= children.size() || children[i] != &child) i = size_t(-1);
    }
    if (node.companion() && node.onStage_ == on) stage(*node.companion(), on);
}

// A merged layer lists the children of its batches as well as its own.
void Node::listChanged()
{
    disordered_ = true;
    if (merge_) merge_->changed();
    if (parent_ && parent_->merge_) parent_->merge_->changed();
}

void Node::disorder()
{
    disordered_ = true;
    if (merge_) merge_->disorder();
    if (parent_ && parent_->merge_) parent_->merge_->disorder();
}

void Node::mergeDepth(bool on) { merge_ = on ? std::make_unique<DepthMerge>() : nullptr; }

void Node::raise()
{
    attached_ = ++attachments;
    if (parent_) parent_->disorder();
}

const std::vector<Ref<Node>>& Node::children()
{
    if (std::exchange(disordered_, false))
        std::ranges::sort(children_, {}, [](const Ref<Node>& node) { return std::pair(node->z_, node->attached_); });
    return children_;
}

void Node::position(Vec position)
{
    if (position_ == position) return;
    position_ = position;
    stale_ = true;
    moved(); // and nothing behind it: the node may be gone
}

void Node::size(Size size)
{
    size_ = size;
    stale_ = true;
}

void Node::anchor(Vec anchor)
{
    anchor_ = anchor;
    stale_ = true;
}

void Node::scale(Vec scale)
{
    scale_ = scale;
    stale_ = true;
}

void Node::rotation(float degrees)
{
    if (rotation_ == degrees) return;
    rotation_ = degrees;
    turn_ = cosineAndSine(degrees);
    stale_ = true;
}

void Node::narrow(float share)
{
    width_ = share;
    stale_ = true;
}

void Node::z(int z)
{
    if (z_ == z) return;
    z_ = z;
    if (parent_) parent_->disorder();
}

void Node::opacity(int opacity) { opacity_ = uint8_t(std::clamp(opacity, 0, 255)); }

const Matrix& Node::matrix() const
{
    if (!std::exchange(stale_, false)) return matrix_;
    const double cosine = turn_.x, sine = turn_.y;
    const Matrix turned{cosine * scale_.x, -sine * scale_.x, sine * scale_.y, cosine * scale_.y};
    const double ax = double(anchor_.x) * size_.w, ay = double(anchor_.y) * size_.h;
    // A card that turns shrinks towards its middle, wherever its anchor is.
    const double middle = size_.w * 0.5 * (1 - width_) - ax;
    matrix_.a = turned.a * width_;
    matrix_.b = turned.b * width_;
    matrix_.c = turned.c;
    matrix_.d = turned.d;
    matrix_.x = turned.a * middle - turned.c * ay + position_.x;
    matrix_.y = turned.b * middle - turned.d * ay + position_.y;
    return matrix_;
}

Matrix Node::toDesign() const
{
    Matrix all = matrix();
    for (const Node* node = parent_; node; node = node->parent_) all = node->matrix() * all;
    return all;
}

Vec Node::toDesign(Vec local) const { return toDesign() * local; }
Vec Node::toNode(Vec design) const { return toDesign().inverse() * design; }

Box Node::box() const { return matrix().around({0, 0, size_.w, size_.h}); }

void Node::drawTree(Painter& painter)
{
    if (merge_) {
        drawSelf(painter);
        merge_->draw(*this, painter);
        return;
    }
    children();
    size_t i = 0;
    for (; i < children_.size() && children_[i]->z_ < 0; ++i) painter.draw(*children_[i]);
    drawSelf(painter);
    for (; i < children_.size(); ++i) painter.draw(*children_[i]);
}

} // namespace stage
