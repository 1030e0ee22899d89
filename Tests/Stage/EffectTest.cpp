// Particles, trails and the knob: what moves by itself or by a finger.
#include "Stage/Files.h"
#include "Stage/Knob.h"
#include "Stage/Particles.h"
#include "Stage/Picture.h"
#include "Stage/Trail.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

const std::string kWhite = SOURCE "Tests/Stage/Pictures/white.png";

class EffectTest : public test::StageTest {
protected:
    static Ref<Particles> particles(const std::vector<std::pair<std::string, std::string>>& values)
    {
        std::string keys;
        for (const auto& [key, value] : values) keys += "<key>" + key + "</key><string>" + value + "</string>";
        const std::string file = test::folder() + "sparks.plist";
        Files::replace(test::folder() + "white.png", Files::read(kWhite));
        Files::replace(file, "<plist><dict><key>picture</key><string>white.png</string>" + keys + "</dict></plist>");
        return Particles::make(file);
    }
};

} // namespace

TEST_F(EffectTest, ParticlesStayWhereTheyWereBorn)
{
    const auto sparks = particles({{"count", "2"},
                                   {"seconds", "-1"},
                                   {"life", "1"},
                                   {"startSize", "10"},
                                   {"endSize", "10"},
                                   {"startColor", "255,0,0,255"},
                                   {"endColor", "255,0,0,255"}});
    auto carrier = Ref<Node>::make(), layer = Ref<Node>::make();
    carrier->position({50, 50});
    carrier->attach(sparks);
    layer->attach(carrier);
    root->attach(layer);
    step(0.5);
    EXPECT_EQ(at(52, 52), 0xff0000u);
    carrier->position({200, 100});
    step(0.5);
    EXPECT_EQ(at(52, 52), 0xff0000u);
    EXPECT_EQ(at(202, 102), 0xff0000u);
    layer->position({0, 50}); // the world moves, and what lies in it
    step(0.5);
    EXPECT_EQ(at(52, 102), 0u); // its second is over
    EXPECT_EQ(at(202, 152), 0xff0000u);

    // Whatever the file says and however long a step lasts, no more than there is room for.
    const auto flood = particles(
        {{"count", "2000000000"}, {"life", "-3"}, {"startColor", "nan,-1,999"}, {"spin", "nan"}, {"lifeVar", "inf"}});
    root->attach(flood);
    step(30);
    step(30);

    test::expectLog("none.plist");
    EXPECT_FALSE(Particles::make("none.plist"));
}

TEST_F(EffectTest, ATrailFadesAndGoesWhenNobodyHoldsIt)
{
    auto trail = Trail::make(0.5f, 3, 20, {}, kWhite);
    trail->position({50, 100});
    root->attach(trail);
    for (int x = 60; x <= 200; x += 10) {
        step(0.01);
        trail->position({float(x), 100});
    }
    step(0.01);
    EXPECT_GT(at(190, 105), at(60, 105));
    EXPECT_GT(at(60, 105), 0u);
    EXPECT_EQ(at(190, 111), 0u);
    for (int i = 0; i < 30; ++i) step();
    EXPECT_EQ(at(190, 105), 0u);
    EXPECT_EQ(root->children().size(), 1);
    trail = nullptr;
    step();
    EXPECT_EQ(root->children().size(), 0);
}

TEST_F(EffectTest, AKnobFollowsTheFingerWithinItsRange)
{
    const auto knob = Knob::make(kWhite, kWhite, kWhite);
    EXPECT_EQ(knob->size(), Size(100, 20));
    std::vector<float> values;
    knob->changed = [&](float value) { values.push_back(value); };
    knob->range(10, 20);
    knob->position({50, 50});
    knob->scale({2, 2});
    root->attach(knob);
    for (const float x : {150.0f, 500.0f, 0.0f}) knob->drag({1, Touch::Move, {x, 0}});
    knob->drag({1, Touch::Up, {150, 0}});
    knob->value(17);
    EXPECT_EQ(values, std::vector<float>({15, 20, 10, 17}));
    knob->range(30, 5);
    EXPECT_EQ(knob->value(), 30);

    test::expectLog("none.png");
    EXPECT_FALSE(Knob::make(kWhite, "none.png", kWhite));
}
