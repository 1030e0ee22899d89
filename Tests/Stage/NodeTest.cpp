#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

using NodeTest = test::StageTest;

// Notes when it enters and leaves, and may do more then.
struct Witness : Node {
    std::function<void()> whenEntered, whenLeft;
    int in = 0, out = 0;
    void entered() override
    {
        ++in;
        if (whenEntered) whenEntered();
    }
    void left() override
    {
        ++out;
        if (whenLeft) whenLeft();
    }
};

std::string order(Node& parent)
{
    std::string names;
    for (const auto& child : parent.children()) names += char(child->tag());
    return names;
}

Ref<Node> named(char name)
{
    auto node = Ref<Node>::make();
    node->tag(name);
    return node;
}

} // namespace

TEST_F(NodeTest, SiblingsStandByDepthThenByAttachment)
{
    const auto a = named('a'), b = named('b'), c = named('c');
    root->attach(a, 0);
    root->attach(b, 0);
    root->attach(c, -1);
    EXPECT_EQ(order(*root), "cab");
    root->attach(a);
    EXPECT_EQ(order(*root), "cba");
    b->z(INT_MIN);
    a->z(INT_MAX);
    EXPECT_EQ(order(*root), "bca");
    for (const auto& node : {c, a, b}) node->z(3); // equals again, in the order of their attachment
    EXPECT_EQ(order(*root), "bca");
    b->raise();
    EXPECT_EQ(order(*root), "cab");
}

TEST_F(NodeTest, HandlersMayChangeTheListTheyStandIn)
{
    std::vector<Ref<Witness>> row;
    const auto form = Ref<Node>::make();
    for (int i = 0; i < 4; ++i) form->attach(row.emplace_back(Ref<Witness>::make()));
    row[1]->whenEntered = [&] { form->detach(*row[0]); };
    row[2]->whenEntered = [&] { form->detach(*row[2]); };
    root->attach(form);
    EXPECT_FALSE(row[0]->onStage());
    EXPECT_FALSE(row[2]->onStage());
    EXPECT_EQ(row[3]->in, 1);

    row[1]->whenLeft = [&] { form->attach(row[0]); };
    root->detach(*form);
    row[1]->whenLeft = nullptr;
    for (const auto& node : row) EXPECT_EQ(node->in, node->out);

    root->attach(form);
    const auto other = Ref<Node>::make();
    root->attach(other);
    other->attach(row[3]); // moves, and never leaves the stage
    EXPECT_EQ(row[3]->in - row[3]->out, 1);
    form->detach(*row[3]); // not its child any more
    EXPECT_EQ(row[3]->parent(), other.get());

    test::expectLog("below itself");
    other->attach(root);
}

TEST_F(NodeTest, PlacesGoThroughEveryParent)
{
    const auto parent = Ref<Node>::make(), child = Ref<Node>::make();
    parent->size({100, 50});
    parent->anchor({0.5, 0.5});
    parent->position({200, 100});
    parent->scale({1.7, 1.7});
    parent->attach(child);
    child->position({50, 25}); // the middle
    EXPECT_EQ(child->toDesign({}), Vec(200, 100));
    const Vec back = parent->toNode({200, 100});
    EXPECT_NEAR(back.x, 50, 0.001);
    EXPECT_NEAR(back.y, 25, 0.001);

    const auto wheel = Ref<Node>::make(); // what points left points up after a quarter turn
    wheel->rotation(90);
    EXPECT_EQ(wheel->toDesign({-10, 0}), Vec(0, 10));
    wheel->size({40, 10});
    wheel->anchor({0.5, 0.5});
    EXPECT_EQ(wheel->box(), Box(-5, -20, 10, 40));
    wheel->rotation(0);
    wheel->anchor({0, 0});
    wheel->narrow(0.5);
    EXPECT_EQ(wheel->box(), Box(10, 0, 20, 10));
}
