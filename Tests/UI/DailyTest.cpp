// What goes on today, and the way there.
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState/Activity/DailyState.h"
#include "Game/Object/Activity/Activities.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class DailyTest : public ItemWindowTest {
protected:
    static void itIs(int hour, int minute, int openDay = 12)
    {
        tTimeSystem::SetServerTime({{2026, 12, 4, 24, hour, minute, 0}, openDay, 0});
    }
};

} // namespace

TEST_F(DailyTest, AnActivityComesRunsAndIsOver)
{
    Open(WND_DailyState);
    settle();
    CUIState& daily = window(WND_DailyState);
    const auto shows = [&](const std::string& text) {
        pass(1.2);
        return TextIn(*daily.Ctrl("Static_Important").Control()).find(text) != std::string::npos;
    };
    itIs(18, 59);
    EXPECT_TRUE(shows("沙场守卫军19:00"));
    itIs(19, 0);
    EXPECT_TRUE(shows("沙场守卫军剩余30分钟"));
    itIs(19, 30);
    EXPECT_TRUE(shows("沙场守卫军剩余0分钟"));
    itIs(19, 31);
    EXPECT_TRUE(shows("沙场守卫军已结束"));
}

TEST_F(DailyTest, EntriesAreFoundAndLeadOn)
{
    EXPECT_EQ(CDailyState::GetIndex(CDailyState::LIST_Events, 203), 3);
    EXPECT_EQ(CDailyState::GetIndex(CDailyState::LIST_Events, 213), -1) << "the thirteenth";
    EXPECT_EQ(CDailyState::GetIndex(CDailyState::LIST_FeedBack, 309), -1) << "never listed";
    Open(WND_DailyState, CDailyState::PAGE_HangUp, 1);
    settle();
    CUIState& daily = window(WND_DailyState);
    const CtrlRef box = daily.Ctrl("Static_GuajiBox");
    for (int n = 0; n < 5; ++n) press(box["Button_Right"]);
    EXPECT_EQ(box["Static_Name"].Caption(), "赤焰秘境");
    press(box["Button_GOLevel"]);
    EXPECT_EQ(asked("304"), "304, 103");
    EXPECT_FALSE(daily.IsFormShow());
    Open(WND_DailyState, CDailyState::PAGE_Activities, 4711);
    settle();
    EXPECT_FALSE(daily.Ctrl("Static_ActiveBox").Get<ATTR_VISIBLE>()) << "there is no such activity";
}
