// Which pages of the event hub have an award that waits, as their table asks it.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"

#include <gtest/gtest.h>

namespace {

// Asks the callbacks by name, as the table does, and returns the names that answer yes in the
// order of this list.
std::string lit() // of those that can be
{
    std::string names;
    for (const char* name : {"DayRecharge",      "Extraction",       "Cost",         "TotalDay",
                             "RechargeExpert",   "CostExpert",       "RideUp",       "SelectItem",
                             "TreasureHunt",     "ChristmasWelfare", "NewYearGift",  "CompetitiveLevel",
                             "CompetitiveStone", "DayReturn",        "LoopRecharge", "LuckWheel",
                             "LuckGift",         "MergeWelfare",     "InforAward",   "ShowInforAward",
                             "Invenst",          "ShowInvenst",      "LoginAward"})
        if ((*G_UICallBackFunc("OnOpenServerIs" + std::string(name)))().To<bool>()) names += std::string(name) + " ";
    return names;
}

} // namespace

TEST(HubAwards, WaitWhereAStepIsReachedAndNotTaken)
{
    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    EXPECT_EQ(lit(), "ShowInvenst ");

    auto& hub = RoleData<EventHub>();
    auto& recharge = RoleData<RechargeEvents>();
    recharge.day = {.reached = 0b11, .taken = 0b01, .steps = 2};
    // Step 2 is reached and not taken, but there is just one step, so Cost stays dark.
    recharge.cost = {.reached = 0b11, .taken = 0b01, .steps = 1}; // the second step is none of them
    recharge.rechargeExpert.reached = 1;
    // The number of steps can exceed the bits there are, and the first step must still be seen.
    recharge.rechargeExpert.steps = INT_MAX;
    recharge.loop.ready = 1;
    // The third of three steps is reached, and kind 4 belongs to CompetitiveStone.
    hub.competition.states = {{.kind = 4, .steps = 3, .reached = 0b100}};
    // The first number says that the gift can be had, the second that it was taken: Christmas
    // waits, New Year doesn't.
    hub.christmas = {1, 0};
    hub.newYearGift = {1, 1};
    RoleData<MergeGift>().state = 2;
    EXPECT_EQ(lit(), "DayRecharge RechargeExpert ChristmasWelfare CompetitiveStone LoopRecharge ShowInvenst ");

    recharge = {};
    hub = {};
    // Days 1, 2 and 4 were visited and the first two are paid, so day 4 is what waits once the
    // event is long enough.
    RoleData<LoginAwards>() = {.loggedIn = 0b1011, .taken = 0b0011};
    hub.login.days = 3; // the fourth isn't among them
    EXPECT_EQ(lit(), "ShowInvenst ");
    hub.login.days = 4;
    EXPECT_EQ(lit(), "ShowInvenst LoginAward ");
    RoleData<LoginAwards>() = {};
    hub.vip.days = 13;
    RoleData<AchieveBits>().Set(AchieveOfVip(13), AchieveBits::Finished);
    EXPECT_EQ(lit(), "InforAward ShowInforAward ShowInvenst ");
    // The achievement belongs to 13 days. With 12 the page still shows, but its award no longer
    // waits.
    hub.vip.days = 12;
    hub.invest.days = 3;
    hero.m_Attrib.nIngotInvestTime = 5;
    // The server's time equals that of the investment, which makes this its first day.
    tTimeSystem::SetServerTime({{}, 5});
    EXPECT_EQ(lit(), "ShowInforAward Invenst ShowInvenst ");
    hero.m_Attrib.nIngotInvestFlag = 0b0010; // the first day
    EXPECT_EQ(lit(), "ShowInforAward ShowInvenst ");
    // Bits 1 to 3 are the three days, and bit 0 isn't used. With all of them taken the page itself
    // goes.
    hero.m_Attrib.nIngotInvestFlag = 0b1110;
    EXPECT_EQ(lit(), "ShowInforAward ");
    // The time and the role data outlive the test, so both are put back.
    tTimeSystem::SetServerTime({});
    ReleaseRoleData();
}

TEST(HubAwards, WaitOnlyOnPagesThatAreShown)
{
    constexpr int kLogin = 1003;
    test::loadTables({{TBL_MoreActive, "Data/MoreActive.txt"}});
    auto& hub = RoleData<EventHub>();
    // Replaces all conditions and asks for the page behind the callback; -1 means that it isn't
    // shown.
    const auto shown = [&](std::vector<OpenServerCondition> conditions) {
        hub.conditions = std::move(conditions);
        return COpenServiceState::GetActiveID("OnOpenServerIsLoginAward");
    };
    EXPECT_EQ(shown({{kLogin, 1}}), -1) << "nobody is there";
    CObjectManager objects;
    objects.NewPlayerMySelf(1);
    EXPECT_EQ(shown({}), -1);
    EXPECT_EQ(shown({{kLogin, 1}, {kLogin, 0}}), -1) << "each of its conditions counts";
    // The closed condition belongs to another page and doesn't count here.
    EXPECT_EQ(shown({{kLogin + 1, 0}, {kLogin, 1}}), kLogin);
    // The page is shown, but no day has been visited yet.
    EXPECT_FALSE(COpenServiceState::HasGetAward());
    RoleData<LoginAwards>().loggedIn = 1;
    hub.login.days = 7;
    EXPECT_TRUE(COpenServiceState::HasGetAward());
    // The award is still there, but a hidden page must not announce it.
    EXPECT_EQ(shown({{kLogin, 0}}), -1);
    EXPECT_FALSE(COpenServiceState::HasGetAward());
    ReleaseRoleData();
}
