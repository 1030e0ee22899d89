// Bosses, and what a dungeon gives at its end.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIState/Activity/BigBossState.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Activity/ActivityBoard.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class DungeonEndTest : public ItemWindowTest {
protected:
    ~DungeonEndTest() override { NGuideMgr()->Release(); }
    CUIState& open(WND id, int subject = 0)
    {
        Open(id, subject);
        settle();
        return window(id);
    }
    std::string sent(std::string_view command) // all of it until now
    {
        ModItem()->Request_OneKeyReEquip();
        std::string all;
        for (std::string request = asked(); request != "610"; request = asked())
            if (request.starts_with(command)) all += request + ";";
        return all;
    }
};

} // namespace

TEST_F(DungeonEndTest, AwardsAreTakenOnceByWhoeverDoesNotChoose)
{
    const std::vector<DungeonAward> awards{{0, Potion, 2}, {0, 999'999, 1}, {0, Sword, 1}, {0, Sword, 1}};
    const std::vector<DungeonCost> costs{{3, 0, 5}, {15, 0, 20}};
    CUIState& end = window(WND_FuBenAwardState);
    const auto offer = [&] {
        reply(CMD_GetFunbenCompletedAwards, uint8_t(0), awards, costs);
        settle();
        EXPECT_TRUE(end.IsFormShow());
    };
    offer();
    EXPECT_EQ(end.Ctrl("Text_NeedNum").Caption(), "双倍奖励需要20元宝");
    EXPECT_EQ(end.Ctrl("Button_Goods_1", "Text_Num").Caption(), "2");
    Open(WND_ActiveBeginBoxState, BEGINS_Boss, 1);
    settle();
    EXPECT_EQ(CForm::Shown().front()->Owner(), &end) << "news don't hide it";
    press(end.Ctrl("Button_Goods_1"));
    settle();
    EXPECT_EQ(CForm::Shown().front()->Owner(), &window(WND_ToolTipOtherState)) << "it lies above what it explains";
    press(end.Ctrl("Button_GetDoubleAward"));
    press(end.Ctrl("Button_GetDoubleAward"));
    EXPECT_EQ(sent("305"), "305, 2;") << "each costs";
    pass(6);
    EXPECT_TRUE(end.Ctrl("Button_GetNormalAward").Get<ATTR_ENABLED>()) << "he had too few ingots";
    reply(CMD_GetFunbenCompletedAwards, uint8_t(1), std::vector<DungeonAward>(), std::vector<DungeonCost>());
    settle();
    EXPECT_FALSE(end.IsFormShow());
    EXPECT_EQ(sent("305"), "") << "the server has given them";
    offer();
    Close(WND_FuBenAwardState); // another scene, a lesson
    settle();
    EXPECT_EQ(sent("305"), "305, 1;");
    offer();
    pass(31);
    EXPECT_FALSE(end.IsFormShow());
    EXPECT_EQ(sent("305"), "305, 1;");
}

TEST_F(DungeonEndTest, TheWheelRestsOnThePrizeAndEachPassIsClaimedOnce)
{
    CUIState& wheel = window(WND_CoronaState);
    const auto drawn = [&](int dungeon, int cell) {
        ReceivePassAward({.dungeon = dungeon, .drawn = cell, .items = CPassFbAward(20)});
    };
    drawn(6, 3);
    drawn(7, 3);
    EXPECT_EQ(sent("14437"), "14437, 62, 6, 0;") << "its wheel never came";
    open(WND_CoronaState);
    press(wheel.Ctrl("button_choujiang"));
    pass(1);
    EXPECT_FALSE(wheel.Ctrl("congratulation").Get<ATTR_VISIBLE>());
    for (int n = 0; n < 100 && !wheel.Ctrl("congratulation").Get<ATTR_VISIBLE>(); ++n) pass(0.1);
    EXPECT_TRUE(wheel.Ctrl("item3", "Ani").Get<ATTR_ANI_PLAY>());
    pass(10);
    EXPECT_FALSE(wheel.IsFormShow());
    EXPECT_EQ(sent("14437"), "14437, 62, 7, 0;");
    drawn(8, 12);
    open(WND_CoronaState);
    press(wheel.Ctrl("button_choujiang"));
    pass(10);
    EXPECT_TRUE(wheel.IsFormShow()) << "there is no such cell";
    wheel.OnClose();
    settle();
    EXPECT_EQ(sent("14437"), "14437, 62, 8, 0;");
}

TEST_F(DungeonEndTest, ABossStaysChosenAndIsWhatOnePaysFor)
{
    constexpr int there = 3, killed = 1, onMaps = 3;
    CUIState& bosses = open(WND_BossInforState, onMaps);
    const CtrlRef list = bosses.Ctrl("ShowListActiveItem");
    ASSERT_EQ(list.Get<ATTR_LIST_NUM>(), 2);
    press(CtrlRef({list.Control()->RowAt(1).control})["ActiveShowButton"]);
    const std::string name = bosses.Ctrl("Static_Name").Caption();
    EXPECT_EQ(name, "狼");
    const std::vector<BossState> report{
        {.id = 1, .state = killed, .killer = "阿木"}, {.id = 2, .state = there}, {.id = 77, .state = 7}};
    reply(CMD_GetBossInfo, 0, report);
    settle();
    EXPECT_EQ(bosses.Ctrl("Static_Name").Caption(), name);
    EXPECT_NE(TextIn(*list.Control()).find("阿木"), std::string::npos);
    EXPECT_TRUE(CBigBossState::CurrentBossNum(onMaps));
    EXPECT_FALSE(CBigBossState::CurrentBossNum(1));
    EXPECT_FALSE(bosses.Ctrl("Button_GetAward").Get<ATTR_ENABLED>()) << "he has to be fought";

    press(CtrlRef({list.Control()->RowAt(0).control})["ActiveShowButton"]);
    press(bosses.Ctrl("Button_GetAward"));
    sent("305"); // whatever was asked before
    const std::string question = outcome([&] { press(bosses.Ctrl("Chose_Box", "Static_Button1", "Button_Get2")); });
    EXPECT_NE(question.find("60"), std::string::npos) << question;
    Callbacks::OnBossFastFinish(3, 2, "头狼");
    EXPECT_EQ(sent("14598"), "14598, 3, 2, '头狼';");
}

TEST_F(DungeonEndTest, AWorldBossIsFlownToInHisHours)
{
    const auto itIs = [](int minute) { tTimeSystem::SetServerTime({{2026, 12, 4, 24, 21, minute, 0}, 12, 0}); };
    itIs(0);
    CUIState& bosses = open(WND_BossInforState);
    EXPECT_TRUE(bosses.Ctrl("Button_Fly").Get<ATTR_ENABLED>());
    itIs(1);
    pass(1.2);
    EXPECT_FALSE(bosses.Ctrl("Button_Fly").Get<ATTR_ENABLED>());
}

TEST_F(DungeonEndTest, TheCountdownEndsWithZero)
{
    RoleData<ActivityBoard>().starts.Start(3);
    CUIState& clock = open(WND_ActivityBoradState);
    EXPECT_EQ(clock.Ctrl("CountDown").Caption(), "2");
    pass(2);
    EXPECT_EQ(clock.Ctrl("CountDown").Caption(), "0");
    pass(1);
    EXPECT_FALSE(clock.IsFormShow());
}
