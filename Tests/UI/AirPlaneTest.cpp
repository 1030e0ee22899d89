// The aeroplane game: its runs without a window, and what the window asks before and after them.
#include "Engine/UI/UIState/AirPlane/AirPlane.h"

#include "Engine/Procedure/GameProcedure.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/AirPlane/AirPlaneRules.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;
using Game = CAirPlaneGame;

namespace {

constexpr Size kField{1'000, 600};
int never(int below) { return below - 1; } // nothing falls out of anything

Game::Thing plane(Game::KIND kind, float x, float y = 100) { return {kind, {x, y, 80, 50}, Game::LifeOf(kind)}; }

// A pilot who flies at the height of the foremost plane and away from what comes near.
Game flown(unsigned seed)
{
    std::minstd_rand chance(seed);
    Game run(kField, [&chance](int below) { return int(chance() % unsigned(below)); });
    for (int step = 0; step < 4'000 && !run.over; ++step) {
        const auto near = std::ranges::max_element(run.planes, {}, [&run](const Game::Thing& at) {
            return at.place.x + at.place.w < run.own.x ? at.place.x : -1'000;
        });
        if (near != run.planes.end()) run.Steer({900, near->place.y + near->place.h / 2});
        if (near != run.planes.end() && near->place.x > 500) run.Bomb();
        run.Step();
    }
    return run;
}

} // namespace

TEST(AirPlaneGameTest, TheSameChanceGivesTheSameScore)
{
    const Game first = flown(7), second = flown(7);
    EXPECT_GT(first.score, 100'000);
    EXPECT_EQ(first.score, second.score);
    EXPECT_NE(first.score, flown(8).score);
    EXPECT_GT(first.sent[Game::SmallPlane], first.sent[Game::LargePlane]);
}

TEST(AirPlaneGameTest, EachKindTakesItsShotsAndCountsAsMuch)
{
    const struct {
        Game::KIND kind;
        int level, shots, value, bombed, bombedDoubled;
    } kinds[] = {{Game::SmallPlane, 0, 1, 1'000, 2'000, 3'000},
                 {Game::MiddlePlane, 0, 2, 5'000, 5'000, 10'000},
                 {Game::LargePlane, 0, 4, 30'000, 30'000, 60'000},
                 {Game::LargePlane, 9, 1, 30'000, 30'000, 60'000}};
    for (const auto& [kind, level, shots, value, bombed, bombedDoubled] : kinds)
        for (const bool doubled : {false, true}) {
            SCOPED_TRACE(kind);
            Game run(kField, never);
            run.doubled = doubled;
            run.shotLevel = level;
            run.Step(); // the first plane comes, far away
            run.planes = {plane(kind, 200), plane(kind, 200)};
            for (int n = 0; n < shots; ++n) {
                EXPECT_EQ(run.planes.size(), 2);
                run.shots = {{std::min(level, 3), {240, 120, 40, 14}}};
                run.Step();
            }
            EXPECT_EQ(run.planes.size(), 1) << "a shot harms one alone";
            EXPECT_EQ(run.score, doubled ? 2 * value : value);
            run.score = 0;
            run.bombs = 1;
            run.Bomb();
            run.Bomb();
            EXPECT_EQ(run.score, doubled ? bombedDoubled : bombed);
            EXPECT_EQ(run.bombs, 0);
        }
}

TEST(AirPlaneGameTest, WhatFallsIsCollectedAndWhatHitsEndsIt)
{
    for (const Game::KIND box : {Game::ShotBox, Game::BombBox}) {
        Game run(kField, [box](int below) { return below == 20 ? box - 1 : below - 1; });
        run.Step();
        run.planes = {plane(Game::SmallPlane, 900, 580)};
        run.shots = {{0, {940, 590, 40, 14}}};
        run.Step();
        ASSERT_EQ(run.boxes.size(), 1);
        EXPECT_EQ(run.boxes[0].place.x, 750);
        EXPECT_EQ(run.boxes[0].place.y + run.boxes[0].place.h, 600);
        run.Steer({780, 560});
        run.Step();
        EXPECT_TRUE(run.boxes.empty());
        EXPECT_EQ(std::pair(run.shotLevel, run.bombs), box == Game::ShotBox ? std::pair(1, 0) : std::pair(0, 1));
        run.planes = {plane(Game::SmallPlane, 800, 540), plane(Game::SmallPlane, 810, 550)};
        run.Step();
        EXPECT_TRUE(run.over);
    }
    Game run(kField, never);
    for (const auto& [to, at] : {std::pair{Vec{-50, -50}, Vec{10, 0}}, {Vec{2'000, 2'000}, Vec{860, 530}}}) {
        run.Steer(to);
        EXPECT_EQ((Vec{run.own.x, run.own.y}), at);
    }
    for (const auto& [score, pace] : {std::pair{0, 5}, {1'600'000, 40}, {9'000'000, 80}}) {
        run.score = score;
        EXPECT_EQ(run.Pace(), pace);
    }
}

TEST(AirPlaneRulesTest, WhatItTakesToLandWithoutHavingFlown)
{
    EXPECT_EQ(AirPlane::FinishPrice(0, true), 0);
    EXPECT_EQ(AirPlane::FinishPrice(4, false), 98);
    EXPECT_EQ(AirPlane::FinishGain(400'000, 1), 500'000);
    EXPECT_EQ(AirPlane::FinishGain(2'000'000, 3), 4'800'000);
    EXPECT_EQ(AirPlane::FinishExperience(1'000'000, 4'800'000), 24'000);
}

namespace {

class AirPlaneTest : public ItemWindowTest {
protected:
    static constexpr int kTicket = 2146;
    AirPlaneTest()
    {
        Host::clock([] { return s_nNow; });
    }
    ~AirPlaneTest() override { Host::clock(nullptr); }

    void open(int type)
    {
        if (type == 0) game.SetAirPlayType(type);
        Open(WND_AirPlane);
        fly(0.5);
    }
    void fly(double seconds)
    {
        for (int n = 0; n < int(seconds * 20); ++n) {
            s_nNow += 50'000;
            pass(0.05);
        }
    }
    static std::string digits(const CtrlRef& in, const Numbered& places)
    {
        std::string text;
        const int step = places.first <= places.last ? 1 : -1;
        for (int n = places.first; n != places.last + step; n += step) {
            const std::string pic = in[places[n]].Get<ATTR_PIC>();
            text += pic.substr(pic.rfind('/') + 1, 1);
        }
        return text;
    }
    bool shows(const char* part) const { return game.Ctrl(part).Get<ATTR_VISIBLE>(); }
    bool flies() const { return shows("Button_Stop"); }

    static inline int64_t s_nNow = 1'000'000'000;
    CAirPlane& game = static_cast<CAirPlane&>(window(WND_AirPlane));
    const CtrlRef& start() { return m_Start = game.Ctrl("Static_RedayStart", "Button_Start"); }
    CtrlRef m_Start;
};

} // namespace

TEST_F(AirPlaneTest, WithoutATicketHeBuysSome)
{
    hero.m_Attrib.nIngot = 100;
    open(1);
    EXPECT_EQ(asked("14602"), "14602");
    press(start());
    const CtrlRef box = game.Ctrl("Static_BuyBox");
    ASSERT_TRUE(shows("Static_BuyBox"));
    for (int n = 0; n < 2; ++n) press(box["Button_Sub"]);
    EXPECT_FALSE(box["Button_Sure"].Get<ATTR_ENABLED>()) << "none is nothing to buy";
    press(box["Button_Best"]);
    EXPECT_EQ(digits(box, {"Num", 1, 2}) + " " + digits(box, {"Num", 11, 14}), "20 0400");
    press(box["Button_Sure"]);
    EXPECT_EQ(question(), "还差300元宝，现在就去充值吗？");
    EXPECT_EQ(asked("562"), "562, 50049, 20, 0");
    press(box["Button_Add"]);
    EXPECT_FALSE(box["Button_Sure"].Get<ATTR_ENABLED>()) << "he waits for them";
    put(1, kTicket, 35);
    Announce(UIEvent::UpdateItem);
    settle();
    EXPECT_FALSE(shows("Static_BuyBox"));
    EXPECT_EQ(digits(game.Ctrl("Static_RedayStart"), {"PaperNum", 1, 3}), "035");
}

TEST_F(AirPlaneTest, OnlyAnAnswerThatHeWaitsForStartsARun)
{
    put(1, kTicket, 2);
    open(1);
    reply(CMD_StartPlayAir, 1, 0);
    settle();
    EXPECT_FALSE(flies()) << "nobody has asked";
    press(start());
    EXPECT_EQ(asked("14357"), "14357, 0");
    EXPECT_FALSE(start().Get<ATTR_ENABLED>());
    reply(CMD_StartPlayAir, 0, 0);
    settle();
    EXPECT_TRUE(start().Get<ATTR_ENABLED>());
    press(start());
    game.HideForm();
    settle();
    open(1);
    reply(CMD_StartPlayAir, 1, 0);
    settle();
    EXPECT_FALSE(flies()) << "he has left meanwhile";

    press(game.Ctrl("Static_RedayStart", "Button_Finish"));
    press(game.Ctrl("Static_Finish", "Button_Sure"));
    EXPECT_EQ(asked("14601"), "14601, 0");
    EXPECT_FALSE(start().Get<ATTR_ENABLED>()) << "this costs a ticket, too";
    reply(CMD_FinishAirPlane, 0);
    settle();

    press(game.Ctrl("Static_RedayStart", "Button_Item"));
    press(game.Ctrl("Static_Item", "Button_Item2"));
    press(game.Ctrl("Static_Item", "Button_Use"));
    EXPECT_EQ(asked("14357, 2"), "14357, 2");
    reply(CMD_StartPlayAir, 1, 2);
    settle();
    EXPECT_TRUE(flies());
    press(game.Ctrl("Button_Stop"));
    CUIObject& goOn = *game.Ctrl("Static_Stop", "Button_Continue").Control();
    const Vec thumb = goOn.toDesign({goOn.size().w / 2, goOn.size().h / 2});
    touch(Touch::Down, thumb.x, thumb.y, 1);
    press(game.Ctrl("Static_Stop", "Button_New"));
    touch(Touch::Up, thumb.x, thumb.y, 1);
    settle();
    EXPECT_FALSE(flies()) << "the other thumb lets go of what has gone";
    press(start());
    reply(CMD_SetAirPlane, int64_t(0), int64_t(0), 0, 0, std::vector<AirPlaneRank>{{"1", "1000", "阿木"}});
    fly(1);
    press(game.Ctrl("Static_RedayStart", "Button_LookTop"));
    reply(CMD_StartPlayAir, 1, 0);
    settle();
    EXPECT_TRUE(flies()) << "it took a ticket, whatever he looks at";
    EXPECT_TRUE(RoleData<AirPlaneData>().flies);
    last([] {}); // what was asked until now
    game.HideForm();
    EXPECT_FALSE(RoleData<AirPlaneData>().flies);
    fly(60);
    EXPECT_EQ(outcome([] {}), "") << "nothing goes on unseen";
    open(1);
    EXPECT_TRUE(shows("Static_RedayStart"));
}

TEST_F(AirPlaneTest, ARunPausesWhenHeIsDisturbedAndIsReportedOnce)
{
    put(1, kTicket, 2);
    open(1);
    press(start());
    reply(CMD_StartPlayAir, 1, 0);
    fly(1);
    ASSERT_TRUE(flies());
    Open(WND_HelpState);
    fly(0.5);
    EXPECT_TRUE(shows("Static_Stop"));
    Close(WND_HelpState);
    fly(1);
    press(game.Ctrl("Static_Stop", "Button_Continue"));
    CGameProcedure::EnterBackGround(true);
    fly(0.5);
    CGameProcedure::EnterBackGround(false);
    EXPECT_TRUE(shows("Static_Stop")) << "somebody calls him";
    press(game.Ctrl("Static_Stop", "Button_Continue"));
    EXPECT_TRUE(flies());
    s_nNow += 60'000'000; // the phone has slept
    pass(0.05);
    EXPECT_TRUE(shows("Static_Stop"));
    press(game.Ctrl("Static_Stop", "Button_Continue"));
    for (int n = 0; n < 600 && flies(); ++n) fly(0.5); // sooner or later somebody meets him
    ASSERT_TRUE(shows("Button_Score"));
    EXPECT_TRUE(asked("14356").starts_with("14356, "));
    const std::vector<AirPlaneRank> ranking{{"1", "12345600", "阿木"}, {"2", "abc", "小青"}};
    reply(CMD_SetAirPlane, int64_t(0), int64_t(1'234'000), 0, 7, ranking);
    settle();
    EXPECT_EQ(digits(game.Ctrl("Button_Score"), {"HighNum", 1, 5}), "12340");
    press(game.Ctrl("Button_Score", "Button_Continue"));
    EXPECT_EQ(digits(game.Ctrl("Button_Top", "Top_1"), {"Num", 1, 5}), "99999") << "more than there is room for";
    EXPECT_EQ(digits(game.Ctrl("Button_Top", "Top_2"), {"Num", 1, 5}), "00000");
    EXPECT_FALSE(game.Ctrl("Button_Top", "Top_3").Get<ATTR_VISIBLE>());
    reply(CMD_SetAirPlane, int64_t(0), int64_t(1'234'000), 0, 7, std::vector(3, ranking[0]));
    settle();
    EXPECT_TRUE(game.Ctrl("Button_Top", "Top_3").Get<ATTR_VISIBLE>()) << "he was faster than the answer";
    game.GetScoreTop();
    EXPECT_EQ(asked("14356"), "14356, 0, 0, 0, 0") << "the run itself was told once";
}

TEST_F(AirPlaneTest, WhileTheClientLoadsNobodyIsAsked)
{
    open(0);
    for (const char* button : {"Button_Item", "Button_Finish", "Button_LookTop"})
        EXPECT_FALSE(game.Ctrl("Static_RedayStart", button).Get<ATTR_ENABLED>());
    press(start());
    EXPECT_TRUE(flies());
    for (int n = 0; n < 600 && flies(); ++n) fly(0.5);
    EXPECT_EQ(digits(game.Ctrl("Button_Score"), {"GetNum", 1, 6}), "000000");
    EXPECT_EQ(outcome([] {}), "") << "nothing was sent";
    game.HideForm();
    settle();
    open(1);
    EXPECT_EQ(asked("14602"), "14602") << "the next time it counts";
}
