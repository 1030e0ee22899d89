// The hub of the server's events: which pages it has, and what brings one to the front.
#include "Game/Object/Event/EventHub.h"

#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kLogin = 1003, kDayRecharge = 1005, kCost = 1006, kRide = 1013, kHeroes = 1016, kShop = 1020,
              kMerged = 1029, kWheel = 1019;
constexpr int kQuestions = 32; // when it opens

class EventHubTest : public ItemWindowTest {
protected:
    static std::vector<OpenServerCondition> open(std::initializer_list<int> events)
    {
        std::vector<OpenServerCondition> conditions;
        for (const int event : events) conditions.push_back({event, 1, "活动" + std::to_string(event), "规则"});
        return conditions;
    }
    CUIState& hub() { return window(WND_OpenServiceState); }
    std::string about() // the open page says it
    {
        settle();
        CUIObject* text = hub().Page() ? hub().Page()->Ctrl("Pic_Read", "Static_Des").Control() : nullptr;
        return text ? TextIn(*text) : "";
    }
    std::string groups()
    {
        std::string shown;
        for (const char* name :
             {"Pic_Title", "Button_Activites", "Button_OpenServer", "Button_DayGift", "Button_MergeServer",
              "Button_Activites1", "Button_OpenServer1", "Button_DayGift1", "Button_MergeServer1"})
            if (hub().Ctrl(name).Get<ATTR_VISIBLE>()) shown += std::string(name).substr(name[0] == 'P' ? 4 : 7) + " ";
        return shown;
    }
    int requests() // since the last time
    {
        constexpr const char* mark = "610";
        ModItem()->Request_OneKeyReEquip();
        int count = 0;
        while (asked() != mark) ++count;
        return count;
    }
};

} // namespace

TEST_F(EventHubTest, BeginsAnewOnlyWhenItWasHidden)
{
    RoleData<EventHub>().conditions = open({kDayRecharge, kCost, kRide, kHeroes});
    RoleData<RechargeEvents>().cost = {.reached = 1, .steps = 1};
    requests();
    Open(WND_OpenServiceState);
    EXPECT_EQ(about(), "活动1006规则") << "an award waits there";
    EXPECT_EQ(requests(), kQuestions);
    press(hub().Ctrl("Static_Table")["TableButton0"]["Table_Button"]["Button_Chose"]);
    EXPECT_EQ(about(), "活动1005规则");
    Open(WND_OpenServiceState, COpenServiceState::PAGE_LoginAward);
    EXPECT_EQ(about(), "活动1005规则") << "that event is closed";
    EXPECT_EQ(requests(), 0);
    Open(WND_OpenServiceState, COpenServiceState::PAGE_Ranking, 0, int(COMPETITION_Hero));
    EXPECT_EQ(about(), "活动1016") << "in another group, where only the value tells it from its like";
    EXPECT_EQ(requests(), 1);
    Close(WND_OpenServiceState);
    Open(WND_OpenServiceState, COpenServiceState::PAGE_DayRecharge);
    EXPECT_EQ(about(), "活动1005规则");
    EXPECT_EQ(requests(), kQuestions);
}

TEST_F(EventHubTest, ATapThatWasMeantForSomethingElsePaysForNoDraw)
{
    RoleData<EventHub>().conditions = open({kWheel});
    RoleData<EventWheel>().draws = 1;
    requests();
    Open(WND_OpenServiceState);
    const CtrlRef draw = hub().Ctrl("Static_LuckWheel", "Button_Luck1");
    press(draw);
    EXPECT_EQ(requests(), kQuestions);
    pass(0.5);
    press(draw);
    EXPECT_EQ(requests(), 1);
}

TEST_F(EventHubTest, ATabFarBelowComesIntoView)
{
    RoleData<EventHub>().conditions =
        open({1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1014, 1015, 1025, 1026, 1027});
    for (const bool isOpen : {false, true}) {
        if (isOpen) Open(WND_OpenServiceState, COpenServiceState::PAGE_VipAward);
        Open(WND_OpenServiceState, COpenServiceState::PAGE_DayReturn);
        EXPECT_EQ(about(), "活动1025规则");
        const CtrlRef list = hub().Ctrl("Static_Table");
        const auto seen = list.Get<ATTR_WORLD_RECT>(), tab = list["TableButton12"].Get<ATTR_WORLD_RECT>();
        EXPECT_TRUE(tab.y >= seen.y && tab.y + tab.h <= seen.y + seen.h) << tab.y << " " << seen.y;
    }
}

TEST_F(EventHubTest, OpensWhenTheEventsAreKnown)
{
    Open(WND_OpenServiceState);
    EXPECT_EQ(about(), "");
    EXPECT_EQ(groups(), "Title ");
    reply(CMD_OpenServerConditon, open({kShop, kDayRecharge}));
    EXPECT_EQ(about(), "活动1005规则");
    EXPECT_TRUE(hub().Ctrl("Static_Table", "TableButton0"));

    Close(WND_OpenServiceState);
    RoleData<EventHub>() = {};
    Open(WND_OpenServiceState, COpenServiceState::PAGE_Ranking, 0, int(COMPETITION_Hero));
    reply(CMD_OpenServerConditon, open({kDayRecharge, kHeroes}));
    EXPECT_EQ(about(), "活动1016") << "the page that was asked for";

    press(hub().Ctrl("Button_Activites"));
    ASSERT_TRUE(hub().Ctrl("Button_Activites").Get<ATTR_SELECTED>());
    reply(CMD_OpenServerConditon, open({kHeroes}));
    settle();
    const bool before = hub().Ctrl("Button_Activites").Get<ATTR_SELECTED>();
    press(hub().Ctrl("Button_Activites")); // it is empty now
    reply(CMD_OpenServerConditon, open({kHeroes}));
    settle();
    EXPECT_TRUE(before && hub().Ctrl("Button_Activites").Get<ATTR_SELECTED>()) << "he has chosen it himself";
}

TEST_F(EventHubTest, ShowsTheGroupsThatHaveEvents)
{
    const struct {
        std::vector<OpenServerCondition> events;
        const char* groups;
    } servers[] = {
        {open({kLogin}), "Title "},
        {open({kRide}), "Activites OpenServer "},
        {open({kShop}), "Activites DayGift "},
        {open({kMerged}), "Activites MergeServer "},
        {open({kRide, kMerged}), "Activites OpenServer "},
        {open({kShop, kMerged}), "Activites1 DayGift1 MergeServer1 "},
        {open({kRide, kShop, kMerged}), "Activites1 OpenServer1 DayGift1 "},
    };
    for (const auto& server : servers) {
        RoleData<EventHub>().conditions = server.events;
        Open(WND_OpenServiceState);
        settle();
        EXPECT_EQ(groups(), server.groups);
        Close(WND_OpenServiceState);
    }
}
