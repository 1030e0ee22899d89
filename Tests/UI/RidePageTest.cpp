// The ride pages of the character panel and of its twin.
#include "ClientNet/Source/CommandTable.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Ride/Ride.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/UI/Measure.h"

using namespace test;

namespace {

constexpr int kRidePage = 1, kFood = 731, kFlightFood = 2331;

class RidePageTest : public ItemWindowTest {
protected:
    RidePageTest()
    {
        hero.SetLevel(50);
        grow(24);
    }
    void grow(int level, int exp = 60, int flight = 0)
    {
        reply(CMD_PlayerRideInfo, level, GetRideStep(level) + 1, 0, 0, exp, 720, flight, 100);
        settle();
    }
    void lend(const std::vector<CObject_Pet>& rides)
    {
        reply(CMD_GetTimeRideList, 0, rides);
        settle();
    }
    template <class Action> std::string sent(Action action) // all that is asked meanwhile
    {
        action();
        ModItem()->Request_OneKeyReEquip(); // a mark behind it
        std::string all;
        for (std::string next; (next = asked()) != "610";) all += all.empty() ? next : "; " + next;
        return all;
    }
    void open()
    {
        sent([&] {
            Open(WND_RoleState, kRidePage);
            settle();
        });
    }
    template <class... N> CtrlRef ctrl(const N&... names) { return own.Ctrl("Static_Ride", names...); }
    static std::string text(const CtrlRef& ctrl) { return TextIn(*ctrl.Control()); }
    void tapStep(int n)
    {
        press(ctrl("View_Ride", Numbered{"Grid_Ride_"}[n]));
        settle();
        manager.HideState(WND_SampleTooltipState); // it may lie over the next one
        settle();
    }
    std::string mounts()
    {
        return sent([&] { press(ctrl("Button_RideUp")); });
    }
    CUIState& own = window(WND_RoleState);
};

} // namespace

TEST_F(RidePageTest, OneTapRaisesItItemByItem)
{
    CObject_Item& food = put(1, kFood, 3);
    open();
    const auto passes = [&](double seconds) { return sent([&] { pass(seconds); }); };
    press(ctrl("Static_RideUpStep", "Button_GoldenRaise"));
    EXPECT_EQ(passes(4), "12293, 2") << "and no other one before this one was answered, on a slow line";
    press(ctrl("Static_RideUpStep", "Button_OneKeyRaise"));
    EXPECT_FALSE(IsAsked(BOX{20165})) << "they would be used twice, the second time for gold";
    own.OpenPage(0);
    food.count = 2;
    EXPECT_EQ(passes(1), "12293, 2") << "also while another page is open";
    EXPECT_EQ(passes(6), "");
    food.count = 1;
    EXPECT_EQ(passes(1), "") << "it ended, for the server took nothing";
    food.count = 0;

    own.OpenPage(kRidePage);
    pass(0.5);
    EXPECT_EQ(sent([&] { press(ctrl("Static_RideUpStep", "Button_GoldenRaise")); }), "12294, 0; 12293, 2")
        << "for gold";
    food.count = 1;
    Announce(UIEvent::UpdateItem);
    pass(0.5);
    const auto isUsedUp = [&] { food.count = 0, Announce(UIEvent::UpdateItem); };
    EXPECT_EQ(sent([&] { press(ctrl("Static_RideUpStep", "Button_GoldenRaise"), isUsedUp); }), "")
        << "he has touched an item, no gold";
    EXPECT_EQ(sent([&] { press(ctrl("Static_RideUpStep", "Button_GoldenRaise")); }), "")
        << "nor has he read the price yet";
    const auto atOnce = [&] { press(ctrl("Static_RideUpStep", "Button_OneKeyRaise")); };
    atOnce();
    settle();
    press(MsgBoxState()->Ctrl("Button_Check")); // don't ask again
    EXPECT_EQ(sent([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "12293, 3");
    notice();
    EXPECT_EQ(sent(atOnce), "") << "nothing may be left of it, and he hasn't seen that";
    EXPECT_EQ(notice(), "太快了，请稍等片刻");
    grow(25);
    EXPECT_EQ(sent([&] { atOnce(), atOnce(); }), "12293, 3");
}

TEST_F(RidePageTest, OneMountsTheRideThatWasTappedLast)
{
    open();
    EXPECT_EQ(FaultsOf(*own.Form()), "");
    EXPECT_EQ(mounts(), "12288, 1, 3");
    tapStep(2);
    EXPECT_EQ(sent([&] { lend({{.id = 22, .state = CObject_Pet::Active}}); }), "") << "the list comes late";
    EXPECT_EQ(text(ctrl("RideName")), "青骢马");
    grow(25);
    EXPECT_EQ(mounts(), "12288, 1, 2") << "his ride has grown, but no new one has come";
    tapStep(4);
    EXPECT_EQ(text(ctrl("StepValue")), "3阶10星") << "what it will be";
    EXPECT_EQ(text(ctrl("RideName")), "金鬃");
    EXPECT_EQ(mounts(), "12288, 1, 2") << "he hasn't reached it";
    grow(31);
    EXPECT_EQ(mounts(), "12288, 1, 4") << "now he has";
}

TEST_F(RidePageTest, LentRidesAreTakenOnOnceAndGoWhenTheyEnd)
{
    const auto shows = [](const CtrlRef& cell, const char* coat) {
        return cell["Static_Grid"].Get<ATTR_PIC>().ends_with(coat + std::string("@2x.png"));
    };
    const std::vector<CObject_Pet> rides{{.id = 21, .state = CObject_Pet::Ready},
                                         {.id = 22, .state = CObject_Pet::Active, .year = 2030, .month = 3}};
    open();
    EXPECT_EQ(sent([&] { lend(rides); }), "") << "nothing is paid for unasked";
    EXPECT_EQ(mounts(), "12288, 1, 3");
    EXPECT_EQ(sent([&] { press(ctrl("View_Metamorphose", "cell1", "Ride_Info")); }), "12295, 0, 22");
    EXPECT_EQ(sent([&] {
                  reply(CMD_TakeOnTimeRide, 1, 22);
                  grow(24);
                  lend(rides);
              }),
              "");
    EXPECT_TRUE(shows(ctrl("Grid_Time_Ride"), "horse_white"));
    EXPECT_EQ(text(ctrl("Static_RideUpStep", "TimeRideStatus")), "已激活到期时间：2030年3月0日0时0分0秒");
    EXPECT_EQ(mounts(), "12288, 1, 22");
    lend({rides[0]});
    EXPECT_NE(mounts(), "12288, 1, 22") << "it has ended";
    lend(rides);

    press(ctrl("View_Metamorphose", "cell0", "Ride_Info"));
    EXPECT_EQ(question(), "重新激活这匹坐骑需要100元宝，确定吗？");
    EXPECT_EQ(mounts(), "12288, 1, 22") << "he has declined";
    const CObject_Pet renewed{.id = 21, .state = CObject_Pet::Active, .year = 2030, .month = 3};
    EXPECT_EQ(sent([&] {
                  reply(CMD_AddOrUpdateRide, 1, renewed);
                  settle();
              }),
              "12295, 0, 21")
        << "what he has paid for";
    for (const int taken : {0, 1}) { // refused first
        reply(CMD_TakeOnTimeRide, taken, 21);
        settle();
        EXPECT_EQ(mounts(), taken ? "12288, 1, 21" : "12288, 1, 22");
    }
    lend({rides[0]});
    EXPECT_FALSE(shows(ctrl("Grid_Time_Ride"), "horse_white"));
    EXPECT_FALSE(shows(ctrl("View_Metamorphose", "cell1", "Ride_Info"), "horse_white"));
    lend({});
    EXPECT_EQ(sent([&] {
                  reply(CMD_AddOrUpdateRide, 2, rides[1]);
                  settle();
              }),
              "12295, 0, 22")
        << "the first one that he gets";
}

TEST_F(RidePageTest, WhoFliesAndWhoIsFullyGrown)
{
    open();
    for (int n = 0; n < 9; ++n) press(ctrl("Button_Right"));
    EXPECT_EQ(ctrl("View_Ride").Get<ATTR_OFFSET_X>(), -720);
    tapStep(11);
    EXPECT_EQ(text(ctrl("Static_RideUpStep", "ExpValue")), "") << "beyond the last step nothing is left to reach";
    grow(100, 0, 55);
    EXPECT_TRUE(ctrl("Static_RideFly").Get<ATTR_VISIBLE>() && !ctrl("Static_RideUpStep").Get<ATTR_VISIBLE>());
    EXPECT_EQ(FaultsOf(*own.Form()), "");
    EXPECT_EQ(text(ctrl("Static_RideFly", "Static_FlyValue")), "飞升值：55 / 100");
    EXPECT_EQ(text(ctrl("Static_RideFly", "RideFlyAttrib")), "骑乘速度：+20生命上限：+200");
    CObject_Item& food = put(1, kFlightFood, 2);
    const auto raises = [&] { return sent([&] { pass(1); }); };
    press(ctrl("Static_RideFly", "Button_Fly"));
    EXPECT_EQ(raises(), "12293, 2");
    food.count = 1;
    EXPECT_EQ(raises(), "12293, 2");
    grow(109, 20'000'001);
    const CtrlRef raise = ctrl("Static_RideUpStep", "Button_GoldenRaise");
    EXPECT_EQ(text(ctrl("Static_RideUpStep", "ExpValue")), "经验：300 / 300");
    EXPECT_TRUE(raise.Get<ATTR_VISIBLE>());
    grow(110);
    EXPECT_FALSE(raise.Get<ATTR_VISIBLE>());
    EXPECT_EQ(ctrl("Static_RideUpStep", "Pic_ExpValue").Get<ATTR_PERCENTAGE>(), 100);
}

TEST_F(RidePageTest, AnotherPlayersRideLeavesNothingOfTheOneBefore)
{
    CUIState& other = window(WND_OtherPlayerState);
    const auto shown = [&](const OtherPlayerDetails& details, const char* control) {
        RoleData<OtherPlayer>() = {details};
        manager.HideState(WND_OtherPlayerState);
        Open(WND_OtherPlayerState);
        settle();
        other.OpenPage(kRidePage);
        return text(other.Ctrl("Static_Ride", control));
    };
    EXPECT_EQ(shown({.level = 50, .ride = 22, .rideLevel = 25}, "StepValue"), "2阶5星");
    EXPECT_EQ(FaultsOf(*other.Form()), "");
    EXPECT_EQ(text(other.Ctrl("Static_Ride", "RideName")), "踏雪");
    EXPECT_TRUE(other.Ctrl("Static_Ride", "Static_Ride_Modle_Effect").Get<ATTR_SPRITE>());
    EXPECT_EQ(shown({.level = 50, .ride = 999, .rideLevel = -1}, "RideName"), "");
    EXPECT_EQ(text(other.Ctrl("Static_Ride", "StepValue")), "");
    EXPECT_EQ(text(other.Ctrl("Static_Ride", "Static_RideUpStep", "View_RideAttrib", "AttribText")), "");
    EXPECT_FALSE(other.Ctrl("Static_Ride", "Static_Ride_Modle").Get<ATTR_SPRITE>());
}
