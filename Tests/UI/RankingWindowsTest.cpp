// The rankings with whoever is chosen in them, and the ranking of an activity.
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/Text.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Ranking/RankText.h"
#include "Game/Object/Ranking/TinyRanking.h"
#include "Game/Object/Role/Seats.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

using Ranks = std::vector<RankCells>;

// In the columns of the reply.
struct Ranked {
    std::string name;
    int job = 1, circle = 2, level = 80, sex = 0;
    std::string guild;
    int power = 700, secondPower = 0, look = 0, weapon = 0, unread = 0, hasWindow = 0;
};

class RankingWindows : public ItemWindowTest {
protected:
    void open()
    {
        Open(WND_TopState);
        settle();
    }
    static Ranks players(int count)
    {
        Ranks ranks;
        for (int n = 1; n <= count; ++n)
            ranks.push_back({tostring(n), tostring(n), "玩家" + tostring(n), "40", tostring(1'000 - n), ""});
        return ranks;
    }
    void rank(int ranking, const Ranks& ranks)
    {
        reply(CMD_GetRankData, ranking, ranks);
        pass(0.1);
    }
    void answer(const char* name)
    {
        reply(CMD_LookRankingsPlayerInfo, Ranked{.name = name, .guild = name},
              std::vector<ItemRow>{{.id = 1, .tid = Ring}});
        pass(0.1);
    }
    std::string requests() // for whoever is chosen, while no answer comes
    {
        pass(2.5);
        ModItem()->Request_OneKeyReEquip();
        std::string all;
        for (std::string one = asked(); one != "610"; one = asked())
            if (!one.starts_with("96,")) all += one + ";";
        return all;
    }
    void tab(const char* name) { press(top.Ctrl("View_Menu", name)); }
    CtrlRef row(int n) { return top.Ctrl(Numbered{"Button_Hero_"}[n]); }
    std::string line() { return top.Ctrl("Static_RHero", "RelatedAttr").Caption(); }
    CUIState& top = window(WND_TopState);
};

} // namespace

TEST_F(RankingWindows, ThePanelEndsWithWhoWasTappedLast)
{
    open();
    EXPECT_EQ(asked("96"), "96, 1");
    rank(2, players(5));
    EXPECT_FALSE(row(0).Get<ATTR_VISIBLE>()) << "he hasn't chosen this list";
    rank(1, players(25));
    EXPECT_EQ(requests(), "594, 1, '玩家1';594, 1, '玩家1';594, 1, '玩家1';") << "three times at most";

    press(row(1));
    answer("玩家1"); // late
    EXPECT_EQ(line(), "");
    pass(0.6);
    for (int times = 0; times < 2; ++times) answer("玩家1");
    EXPECT_EQ(line(), "") << "he has chosen another one";
    answer("玩家2");
    EXPECT_EQ(line(), "等级:【2转】80     行会名称:玩家2");
    EXPECT_EQ(top.Ctrl("Static_RHero", "CountDown").Caption(), "998") << "as the list says";
    const std::string once = "594, 2, '玩家2';";
    EXPECT_LE(requests().size(), 2 * once.size()) << "the answer has ended them";
    Announce(UIEvent::AskAgain);
    EXPECT_EQ(requests(), once + once + once);
}

// A late server answers checks of the line at once, but has to look for players, and for some of them longer.
TEST_F(RankingWindows, NorDoesALateServerShowAnotherOne)
{
    const auto chooseBoth = [&] {
        pass(2); // the first one is asked for three times
        ModActive()->Request_NetCheck(), Unheard().OnChecked();
        press(row(1));
        pass(0.6);
    };
    open();
    rank(1, players(5));
    chooseBoth();
    for (const char* name : {"玩家2", "玩家1", "玩家1", "玩家1"}) answer(name);
    EXPECT_EQ(line(), "等级:【2转】80     行会名称:玩家2");
    press(row(2));
    pass(2);
    press(row(3));
    pass(0.6);
    for (const char* name : {"玩家3", "玩家4"}) answer(name); // it looks for each of them once
    EXPECT_EQ(line(), "等级:【2转】80     行会名称:玩家4");

    tab("Button_Rankings7000");
    rank(19, {{"5", "1", "甲", "1713", "3", "900"}, {"6", "2", "乙", "1713", "3", "900"}});
    chooseBoth();
    for (const int64_t bead : {7, 7, 7, 8}) {
        reply(CMD_LookRankingsPlayerMagicWeapon,
              std::vector<ItemRow>{{.id = 1, .tid = 1713}, {.id = bead, .tid = 1777}});
        pass(0.1);
    }
    EXPECT_EQ(top.Ctrl("Static_MagicWeapon", "Button_MagicWeapon1").Get<ATTR_PARAM_INT64>(), 8);
}

TEST_F(RankingWindows, ALateLookAtAPostIsNotAtTheChosenOne)
{
    Open(WND_PeeragesState);
    reply(CMD_JueweiPosActors, std::vector<SeatHolder>{{7, "侠客"}, {8, "阿木"}});
    settle();
    RoleData<OtherPlayer>() = {{}, "如意"};
    Open(WND_OtherPlayerState);
    answer("侠客");
    EXPECT_EQ(RoleData<OtherPlayer>().name, "如意");
    EXPECT_TRUE(IsShowing(WND_OtherPlayerState));

    open();
    rank(1, {{"8", "1", "阿木", "40", "900", ""}});
    pass(0.6);
    answer("阿木"); // for his post, but it is he
    EXPECT_EQ(line(), "等级:【2转】80     行会名称:阿木");
}

TEST_F(RankingWindows, PagesAndWhoHasNoNumber)
{
    open();
    Ranks ranks = players(26);
    ranks[3][2].clear(); // it has no name
    ranks[1][0] = "12&";
    rank(1, ranks);
    EXPECT_EQ(top.Ctrl("Static_Counter").Caption(), "1/3");
    EXPECT_EQ(row(3)["Text_2"].Caption(), "玩家5");
    press(row(1));
    EXPECT_TRUE(row(0).Get<ATTR_SELECTED>()) << "nobody can be looked at there";
    for (int page = 2; page <= 4; ++page) press(top.Ctrl("Button_NextPage"));
    EXPECT_EQ(top.Ctrl("Static_Counter").Caption(), "3/3");
    EXPECT_EQ(row(0)["Text_2"].Caption(), "玩家22");
    EXPECT_EQ(row(4)["Text_2"].Caption(), "玩家26");
    rank(1, ranks);
    EXPECT_EQ(top.Ctrl("Static_Counter").Caption(), "3/3") << "after a lost line, too";
}

TEST_F(RankingWindows, EachTabAsksForSomethingElse)
{
    open();
    tab("Button_Rankings3000");
    rank(11, {{"5", "1", "{a|b", "x", "45", "900"}});
    EXPECT_EQ(requests(), "");
    EXPECT_EQ(row(0)["Text_2"].Caption(), "{a|b");
    EXPECT_EQ(row(0)["Text_4"].Caption(), "4阶5星");
    EXPECT_EQ(top.Ctrl("Static_RightRide", "CountDown").Caption(), "900");
    EXPECT_NE(TextIn(*top.Ctrl("Static_RightRide", "AttribTextL").Control()), "");

    tab("Button_Rankings6000");
    rank(16, {{"12&345", "1", "云儿", "1", "40", "8100"}});
    EXPECT_EQ(requests().substr(0, 15), "52247, 345, 12;");
    reply(CMD_LookRankingsHero, 345, 12, 2, 1, 40, 1, 500, 0, 0, 0, std::vector<ItemRow>{});
    pass(0.1);
    EXPECT_EQ(line(), "职业:法师      等级:【1转】40");
    EXPECT_EQ(top.Ctrl("Static_RHero", "CountDown").Caption(), "8100");

    tab("Button_Rankings7000");
    rank(19, {{"5", "1", "甲", "1713", "3", "900"}});
    EXPECT_EQ(requests().substr(0, 13), "622, 5, '甲'");
    reply(CMD_LookRankingsPlayerMagicWeapon, std::vector<ItemRow>{{.id = 1, .tid = 1777},
                                                                  {.id = 2, .tid = 1713, .circle = 3, .level = 5},
                                                                  {.id = 3, .tid = 1777}});
    pass(0.1);
    const auto shows = [&](int n) {
        return top.Ctrl("Static_MagicWeapon", Numbered{"Button_MagicWeapon"}[n]).Get<ATTR_PARAM_INT64>();
    };
    EXPECT_EQ(shows(1), 1) << "the weapon has a place of its own";
    EXPECT_EQ(shows(2), 3);
    EXPECT_EQ(shows(3), -1);
    reply(CMD_LookRankingsPlayerMagicWeapon, std::vector<ItemRow>{{.id = 2, .tid = 1713, .circle = INT_MAX}});
    pass(0.1);
    EXPECT_EQ(shows(1), -1) << "whatever number of stars it has";

    RoleData<OtherPlayer>() = {{}, "乙"};
    Announce(UIEvent::Reply, int(CMD_LookOtherHero));
    settle();
    EXPECT_FALSE(top.IsFormShow()) << "somebody else is looked at";
    EXPECT_EQ(RoleData<OtherPlayer>().name, "乙");
}

TEST_F(RankingWindows, AnActivityTellsPlacesAndAwards)
{
    constexpr int kills = 187, points = 36;
    const struct {
        int activity, place, side, award;
    } cases[] = {{1, 1, 0, 3404}, {1, 10, 0, 391}, {2, 15, 1, 3203}, {2, 15, 0, 3204},
                 {2, 15, 2, -1},  {1, 0, 0, -1},   {9, 1, 0, -1}};
    for (const auto& [activity, place, side, award] : cases) EXPECT_EQ(AwardFor(activity, place, side), award) << place;

    CUIState& window = this->window(WND_TinyRankingState);
    const auto name = [&](int n) {
        return TextIn(*window.Ctrl(Numbered{"Names_"}[n], "NamesDetail", "Text_2").Control());
    };
    hero.m_nMapID = points;
    Open(WND_TinyRankingState);
    settle();
    EXPECT_EQ(asked(), "14403, 0");
    reply(CMD_SendWuyiPointRank, 15, 90, 1, std::vector<TinyRanking::Place>{{"{a|b", 7}, {"乙", 5}});
    settle();
    EXPECT_EQ(name(0) + name(2), "｛a｜b-");
    EXPECT_EQ(window.Ctrl("Static_MySelf", "ButtonReward").Get<ATTR_PARAM_INT64>(), 3203);
    hero.m_nMapID = kills;
    Open(WND_TinyRankingState);
    settle();
    EXPECT_EQ(asked(), "14485");
    EXPECT_EQ(window.Ctrl("Static_Titel", "Titel_Three").Caption(), "杀敌数量");
    EXPECT_EQ(name(0), "-") << "that was another activity";
}
