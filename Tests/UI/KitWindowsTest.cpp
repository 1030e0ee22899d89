#include "Engine/UI/UIPages.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

TEST_F(KitTest, FriendsAreAskedOneByOneOrAllAtOnce)
{
    serve("case 2325, *_: pass", "self.send(2343, [('阿木', 1, 0, '35'), ('x}y', 2, 1, '12'), ('', 1, 1, '1')])");
    CUIState& friends = window(WND_AddFriendState);
    ASSERT_TRUE(comes([&] { return friends.IsFormShow(); }));
    settle();
    const CtrlRef list = friends.Ctrl("Member_List");
    EXPECT_EQ(list.Get<ATTR_LIST_NUM>(), 2); // nobody without a name
    EXPECT_EQ(list["1"]["Text_Name"].Caption(), "x}y");
    EXPECT_FALSE(friends.Ctrl("Text_Nothing").Get<ATTR_VISIBLE>());
    press(list["0"]["Button_Add"]);
    EXPECT_EQ(asked(), "2325, 0, 1, -1, '阿木'");
    EXPECT_FALSE(list["0"]["Button_Add"].Get<ATTR_ENABLED>());
    EXPECT_TRUE(list["1"]["Button_Add"].Get<ATTR_ENABLED>());
    press(friends.Ctrl("Button_OneKey"));
    EXPECT_EQ(asked(), "2325, 0, 1, -1, '阿木'");
    EXPECT_EQ(asked(), "2325, 0, 1, -1, 'x}y'");
    EXPECT_FALSE(friends.IsFormShow());

    pass(2);
    manager.removeAllHideStateEx();
    Open(WND_AddFriendState);
    settle();
    EXPECT_TRUE(friends.Ctrl("Text_Nothing").Get<ATTR_VISIBLE>());
}

TEST_F(KitTest, GuildEventsAreReadPageByPage)
{
    serve("case 2642, page, _: self.send(2642, page, 3, 0, [(1700000000, '阿木加入行会'), (-1, 'x}y')])");
    Open(WND_FactionEventState);
    settle();
    CUIState& events = window(WND_FactionEventState);
    const auto shows = [&](const char* counter) {
        return comes([&] { return events.Ctrl("Text_Counter").Caption() == counter; });
    };
    EXPECT_EQ(asked(), "2642, 1, 13");
    EXPECT_TRUE(shows("1/3"));
    press(events.Ctrl("Button_PrevPage"));
    press(events.Ctrl("Button_NextPage"));
    EXPECT_EQ(asked(), "2642, 2, 13");
    EXPECT_TRUE(shows("2/3"));
}

TEST_F(KitTest, ARankingThatComesAnewIsAllOfIt)
{
    serve(
        "case 14432, _, n: self.send(14432, 1, 1, [(i, f'侠客{i}', i % 3 + 1, 1000 - i, i) for i in range(1, n + 1)])",
        "self.answer(14432, 1, 100)");
    CUIState& ranking = window(WND_CombatRankState);
    ASSERT_TRUE(comes([&] { return ranking.IsFormShow(); }));
    settle();
    const CtrlRef table = ranking.Ctrl("Table_Rank");
    EXPECT_EQ(table["cell0"]["Static_Name"].Caption(), "侠客1");
    table.ToEnd();
    step();
    EXPECT_EQ(table["cell99"]["Static_Power"].Caption(), "900");
}
