// One thumb leads the own player.
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Game/Object/Map/Steering.h"
#include "Tests/World/TownFixture.h"

using namespace test;
using stage::Touch;
using stage::Vec;

namespace {

constexpr int kShove = 8;
enum DIRECTION { Up, UpRight, Right, DownRight, Down, DownLeft, Left, UpLeft };

class Stick : public TownTest {
protected:
    void Enter()
    {
        TownTest::Enter("Town.wolf_comes = lambda: None\n"); // who would bite him
        ASSERT_TRUE(Until([] { return UIManager()->IsFormShow(WND_RemoteState); }));
        Frames(5);
        stage::Host::surfaceGone(); // drawing takes the most time
        const stage::Box knob = UIManager()
                                    ->GetState(WND_RemoteState)
                                    ->Ctrl("Static_RemoteMove", "Button_CircleMin")
                                    .Get<ATTR_WORLD_RECT>();
        middle = {knob.x + knob.w / 2, knob.y + knob.h / 2};
    }
    void Put(tagPOINT tile)
    {
        GetHero()->CharacterStop_AllCommand();
        const fVector2 at = CentreOf(tile);
        GetHero()->SetPosition({at.x, at.y, 0});
    }
    void Push(Vec way) // a thumb moves in steps
    {
        for (const float part : {0.5f, 0.8f, 1.0f}) Finger(Touch::Move, middle + way * part);
    }
    bool Walks()
    {
        const tagPOINT before = GetHero()->GetTile();
        return Until([&] { return GetHero()->GetTile() != before; });
    }
    bool Rests()
    {
        return Until([] { return GetHero()->CharacterLogic_Get() == LOGIC_Idle; });
    }
    static const HudData& Hud() { return RoleData<HudData>(); }

    Vec middle;
};

} // namespace

static const test::Alone alone("Stick");

TEST(Steering, AlongAWallHeSlides)
{
    CTileGrid tiles;
    ASSERT_TRUE(tiles.create(5, 5));
    const tagPOINT here{2, 2};
    const auto step = [&](int direction, std::initializer_list<int> walls) {
        for (const tagPOINT to : kSteps) tiles.Clear(here + to, CTileGrid::Blocked);
        for (const int wall : walls) tiles.Set(here + kSteps[wall], CTileGrid::Blocked);
        const auto to = StepInto(tiles, here, direction);
        return to ? int(std::ranges::find(kSteps, *to - here) - kSteps) : -1;
    };
    EXPECT_EQ(step(Up, {}), Up);
    EXPECT_EQ(step(Up, {Up}), UpRight) << "clockwise first";
    EXPECT_EQ(step(Up, {Up, UpRight}), UpLeft);
    EXPECT_EQ(step(UpLeft, {UpLeft}), Up) << "the last of the eight is beside the first";
    EXPECT_EQ(step(Up, {UpLeft, Up, UpRight}), -1);
    EXPECT_EQ(StepInto(tiles, {0, 0}, UpLeft), std::nullopt) << "the map ends here";

    for (const auto& [x, y, direction] :
         {std::tuple(0.f, 9.f, Up), {9.f, 0.f, Right}, {9.f, -9.f, DownRight}, {-9.f, 3.f, Left}})
        EXPECT_EQ(DirectionOf({x, y}), direction) << x << ' ' << y;
}

TEST_F(Stick, LeadsHimThroughTheGapOfAWallUntilTheThumbIsGone)
{
    Enter();
    const CTileGrid& tiles = CWorldManager::GetMe()->Tiles();
    tagPOINT before{11, 24}; // the wall is below it
    while (tiles.IsFree(before + kSteps[Down])) ++before.y;
    const int wall = before.y + 1;
    Put(before);
    GetHero()->Begin(DEED::Travel);
    SetAttackState(1);
    Finger(Touch::Down, middle);
    EXPECT_FALSE(Hud().fightsByHimself) << "he doesn't fight by himself meanwhile";
    EXPECT_FALSE(GetHero()->Does(DEED::Travel));
    Push({80, -80});
    EXPECT_TRUE(Until([&] { return GetHero()->GetTile().y > wall; }));
    EXPECT_GT(GetHero()->GetTile().x, before.x + 3) << "the gap";
    Finger(Touch::Up, middle + Vec{80, -80});
    EXPECT_TRUE(Rests());

    Put({25, 22});
    Finger(Touch::Down, middle);
    Push({5, 0});
    EXPECT_EQ(Hud().stickDirection, -1) << "so near to the middle it leads nowhere";
    Push({90, 0});
    EXPECT_TRUE(Walks());
    EXPECT_TRUE(Hud().aside);
    Finger(Touch::Move, middle + Vec{0, 300});
    EXPECT_EQ(Hud().stickDirection, Right) << "a jump of the finger";
    Finger(Touch::Up, middle + Vec{90, 0});
    EXPECT_FALSE(Hud().stickHeld || Hud().aside);
    EXPECT_TRUE(Rests());

    for (const DEED waits : {DEED::Talk, DEED::Gather}) {
        GetHero()->Begin(waits);
        SetAttackState(1);
        const int turns = GetHero()->Turns();
        Finger(Touch::Down, middle);
        EXPECT_FALSE(Hud().fightsByHimself);
        EXPECT_TRUE(GetHero()->Does(waits) && GetHero()->Turns() == turns) << "the thumb only rests there";
        Push({-90, 0});
        EXPECT_TRUE(Walks());
        EXPECT_FALSE(GetHero()->Does(waits));
        Finger(Touch::Up, middle + Vec{-90, 0});
        EXPECT_TRUE(Rests());
    }

    Put({25, 22}); // as the server does
    Finger(Touch::Down, middle);
    Push({90, 0});
    EXPECT_TRUE(Walks()) << "to the same tile again";
    Put({25, 22});
    EXPECT_TRUE(Walks()) << "without a new touch";

    CMainState::SetMode(HUD_Functions); // which hides the stick
    Frames(3);
    EXPECT_FALSE(Hud().stickHeld);
    EXPECT_TRUE(Rests());
    Finger(Touch::Up, middle);
}

TEST_F(Stick, MeanwhileTheOtherThumbCastsAndStrikes)
{
    TownTest::Enter("import Skill\n");
    const auto place = [](const CtrlRef& ctrl) {
        const stage::Node& control = *ctrl.Get<ATTR_CONTROL>();
        return control.toDesign({control.size().w / 2, control.size().h / 2});
    };
    const auto tap = [&](Vec at) {
        for (const auto phase : {Touch::Down, Touch::Up}) Finger(phase, at, 1);
    };
    const CUIState& bar = *UIManager()->GetState(WND_SkillBoxBarState);
    const CUIState& stick = *UIManager()->GetState(WND_RemoteState);
    ASSERT_TRUE(Until([&] { return GetHero()->GetSkillManager().IsLearn(kShove) && stick.IsFormShow(); }));
    Frames(5);
    stage::Host::surfaceGone();
    middle = place(stick.Ctrl("Static_RemoteMove", "Button_CircleMin"));

    Put({25, 22});
    Finger(Touch::Down, middle);
    Push({0, -90});
    EXPECT_TRUE(Walks());
    tap(place(bar.Ctrl("Skill_BackGround", "Skill_Box4")));
    EXPECT_TRUE(Until([&] { return GetHero()->GetCanUseSkill(kShove, false) == CObject_Skill::CoolingDown; }));
    EXPECT_TRUE(Walks()) << "he goes on";
    Finger(Touch::Up, middle);
    EXPECT_TRUE(Rests());

    tap(place(bar.Ctrl("Static_Change")));
    EXPECT_TRUE(Until([] { return Find(kWolf)->GetHp() < 60; })) << "it is the nearest one";
}
