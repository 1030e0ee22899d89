// What the server tells of towers, the arena and activities, much of it in two forms, and what it is asked of contests
// and honours.
#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/Ranking/ModTop.h"
#include "Game/GameModule/Trade/ModPaoShang.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Activity/ActivityBoard.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Ranking/RankText.h"
#include "Game/Object/Ranking/TinyRanking.h"
#include "Game/Object/Ranking/TopLists.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/Trade/PaoShangMgr.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/Game/Items.h"
#include "Tests/World/HeardFixture.h"

namespace {

// These tests need no server: Reply hands over one message, and the expectations read the outcome
// from RoleData straight after it, with no waiting. Some send the same command first as a whole
// record and then as loose values, since both forms must end in the same data.
class ContestsTest : public testing::Test {
protected:
    ContestsTest() { StartModules(); }
    // What RoleData holds outlives the fixture object, so it's released here; otherwise the next
    // test would begin with this one's towers and rivals.
    ~ContestsTest() override { ReleaseRoleData(); }
};

// Here the script kTown answers what the client asks, so a test has to wait for its data instead
// of reading it at once.
class ContestsInTheTown : public test::HeardTest {
protected:
    ContestsInTheTown() : HeardTest(kTown) { test::loadItems(); }
    ~ContestsInTheTown() override
    {
        // The bag has a release of its own beside that of the role's data; a fixture that loads
        // items has to call both.
        CObject_Bag::Release();
        ReleaseRoleData();
    }
};

using Flat = std::vector<std::array<int, 4>>;

// Puts a sweep into one line: state, colon, the index from which awards are shown, then a space
// and the item ids for each award. An empty award leaves just its space, which is why two spaces
// in a row are expected further down. Ids run together, so they need one digit each to stay
// readable: items 1 and 2 give " 12".
std::string Shown(const CSaoDangData& sweep)
{
    std::string text = std::to_string(sweep.state) + ":" + std::to_string(sweep.shownAwards);
    for (const CPassFbAward& award : sweep.awards) {
        text += " ";
        for (const strPataFbAwardItem& item : award) text += std::to_string(item.nId);
    }
    return text;
}

} // namespace

TEST_F(ContestsTest, TheFirstTower)
{
    std::vector<strPataRankItem> ranks;
    for (int rank = 1; rank <= 7; ++rank) ranks.push_back({rank, 100 + rank, "侠客", 10 * rank});
    // Floor 12 is sent with two masters, and the later one stays. Row 4 of the ranking is the
    // fifth sent, so its points are 10 * 5 = 50.
    Reply(strPataInitData{3, 50, 2, 5, {{12, "阿木"}, {12, "果娘"}}, ranks});
    const auto& tower = RoleData<CPataData>();
    EXPECT_EQ(tower.masters.at(12), "果娘");
    EXPECT_EQ(tower.ranking[4].point, 50);

    struct Master {
        int floor;
        std::string name;
    };
    // The same command as loose values. The one row sent has rank 2 but lands in slot 0: slots
    // fill in the order of arrival, not by rank. The masters come as an empty list, which must
    // clear those known before.
    Reply(CMD_PataInitData, 4, 60, 2, 5, std::vector<Master>{}, std::vector{ranks[1]});
    EXPECT_EQ(tower.rank, 4);
    EXPECT_TRUE(tower.masters.empty());
    EXPECT_EQ(tower.ranking[0].nRank, 2);
    EXPECT_EQ(tower.ranking[1].szName, "") << "whom the server doesn't name any more";
    // The first message sets 1 used of 6, which leaves 5. The second has another option in front
    // and must not touch these counts: if it did, 9 - 9 would leave 0.
    Reply(strPaTaOptToClient{4, 1, 6});
    Reply(strPaTaOptToClient{1, 9, 9});
    EXPECT_EQ(tower.allTimes - tower.usedTimes, 5);
}

TEST_F(ContestsTest, ASweepGoesOnByItself)
{
    const auto& sweep = RoleData<CSaoDangData>();
    // Loose rows are put into awards by their first number, and a new award begins where it
    // changes. The rows 4, 4, 7, 4 therefore make three awards, "12", "3" and "4"; the last 4
    // doesn't join the first two.
    Reply(CMD_PataSetState, 12, 4, 0, Flat{{4, 0, 1, 1}, {4, 0, 2, 1}, {7, 0, 3, 1}, {4, 0, 4, 1}});
    EXPECT_EQ(Shown(sweep), "2:0 12 3 4");
    // This form comes grouped already. Its single award replaces the three from before, and with
    // 900 left the state is 1, where 0 left gave 2.
    Reply(strPataSetState{12, 5, 900, {{0, {{0, 1, 1}, {0, 2, 1}}}}});
    EXPECT_EQ(Shown(sweep), "1:0 12");
    // The time runs on while the test does, so the bound is a little below the 900 sent.
    EXPECT_GT(sweep.left.Left(), 890);
    // Each of these messages adds one award to those already here, even when it has no items: the
    // empty list is kept as an empty award, and item 3 comes after it.
    Reply(CMD_PataOneAward, 1, Flat{});
    Reply(strPataOneAward{1, {{0, 3, 1}}});
    EXPECT_EQ(Shown(sweep), "1:0 12  3");
    // The first numbers 3 and 4 differ, so two awards are added. Three were here before, so awards
    // are now shown from index 3.
    Reply(CMD_SendImmediatelyAward, 2, Flat{{3, 0, 5, 1}, {4, 0, 6, 1}});
    EXPECT_EQ(Shown(sweep), "2:3 12  3 5 6") << "the rest was bought, and is shown from the fourth on";
    Reply(CMD_PaTaOptToClient, 2, 300, 0);
    EXPECT_EQ(sweep.state, CSaoDangData::Sweeping);
    Reply(strPaTaOptToClient{3});
    EXPECT_EQ(sweep.state, CSaoDangData::Finished);
}

TEST_F(ContestsTest, TheSecondTower)
{
    const auto& tower = RoleData<CPata2Data>();
    // Sent twice below, because the partners must be replaced and not added: two stay two. Layer()
    // follows the passed layer, 119 + 1 = 120, and not the 150 of the other field.
    strPata2BaseInfo info{.nPata2PassLayer = 119, .nPata2StandLayer = 150, .arrayPartner = {{}, {}}, .nIsPractice = 1};
    Reply(info);
    Reply(info);
    EXPECT_EQ(tower.Layer(), 120);
    EXPECT_EQ(tower.partners.size(), 2);
    EXPECT_TRUE(tower.sweeping);
    Reply(strPata2StandLayer{1, 3, 20});
    EXPECT_EQ(std::tuple(tower.nextLayer, tower.leftRefreshes, tower.nextRefresh), std::tuple(1, 3, 20));

    // One message feeds two places: the tower takes the passed layer from it, while the whole
    // fight, with each blow, is kept as a record of its own under the message's type.
    strPata2ChallengeResult fight{.isChallengeWin = 1, .nPassLayer = 5, .nStandLayer = 6};
    fight.m_bechallengeTeam.push_back({.szName = "狼王", .nID = 21, .arrAction = {{.nHurtNum = 30}}});
    Reply(fight);
    EXPECT_EQ(tower.passedLayer, 5);
    EXPECT_EQ(RoleData<strPata2ChallengeResult>().m_bechallengeTeam.at(0).arrAction.at(0).nHurtNum, 30);
    Reply(strPata2AwardInfo{{{1, 0, 360, 2}}});
    EXPECT_EQ(tower.cards.at(0).nId, 360);
}

TEST_F(ContestsTest, TheArena)
{
    const auto& arena = RoleData<CCombatData>();
    strSendCombatBaseInfo info{
        .nRank = 12, .nChallageWinTimes = 3, .nCurTimes = 0, .nMaxChallageTimes = 5, .nNextChanllageTime = 60};
    Reply(info);
    // A rank of 1'001 makes the whole message count for nothing: neither its 9 times nor its
    // missing wins get through, and the values of the first one stay.
    info = {.nRank = 1'001, .nCurTimes = 9};
    Reply(info);
    EXPECT_EQ(std::tuple(arena.rank, arena.wins, arena.timesLeft), std::tuple(12, 3, 0));
    // He gets a time to fight with before the check, so it's the rest of 60 that holds him back.
    // Clearing the rest is then enough to let him fight.
    Reply(CMD_SendAddChallageTimes, 1);
    EXPECT_FALSE(arena.CanChallge()) << "he rests";
    Reply(CMD_OnClearCD);
    EXPECT_TRUE(arena.CanChallge());
    Reply(CMD_SendRefreshCombatPower, 7, 2, 300);
    EXPECT_EQ(std::tuple(arena.tier, arena.bonus), std::tuple(2, 300));

    // Two rivals come first and one after them. The size of 1 below shows that a new list takes
    // the place of the old.
    Reply(strSendChallageMemInfoList{{{.nId = 1}, {.nId = 2}}});
    // The fields stand in the order in which the loose form sends them; moving one would shift all
    // that follow.
    struct Rival {
        int id, rank, level;
        std::string name;
        int icon, sex, body, weapon;
    };
    Reply(CMD_ChallageMemInfoList, std::vector<Rival>{{77, 4, 35, "阿木", 1, 1, 10001, 35}});
    ASSERT_EQ(arena.rivals.size(), 1);
    EXPECT_EQ(std::tuple(arena.rivals[0].nLevel, arena.rivals[0].nModeId, arena.rivals[0].nWeaponApper),
              std::tuple(35, 10001, 35));

    struct Winner {
        int place;
        std::string name;
    };
    // Winners and awards come as two lists, joined by the place that begins each row. Three
    // winners are sent and two are kept, with place 1 in front although it was sent second. Its
    // awards keep their order: 500 first, then 30, which is the one at index 1.
    Reply(CMD_GetRankingInfoAndAward, std::vector<Winner>{{2, "乙"}, {1, "甲"}, {4, "丁"}},
          std::vector<std::array<int, 3>>{{1, 20, 500}, {4, 20, 9}, {1, 21, 30}});
    // The size is asserted, not just expected, because the next lines index into the list.
    ASSERT_EQ(arena.previousRank.size(), 2);
    EXPECT_EQ(arena.previousRank[0].szName, "甲");
    EXPECT_EQ(arena.previousRank[0].AwardList.at(1).nAward, 30);
    Reply(strSendCombatAwardInfoList{{{1, "丙", {}}}});
    EXPECT_EQ(arena.previousRank.size(), 1) << "a new list replaces the old one";
}

TEST_F(ContestsTest, AFightOfTheArena)
{
    const auto& fight = RoleData<CCombatPKResult>();
    // With one fighter sent there is only his own side; the rival has to read as empty instead of
    // reaching past the end of the list.
    Reply(strCombatPKResult{.nIndex = 1, .TeamArray = {{.nBlood = 500, .szName = "侠客"}}});
    EXPECT_EQ(fight.own.nBlood, 500);
    EXPECT_EQ(fight.rival.nBlood, 0) << "nobody was sent";
    // The place in the list decides who is who: the first is his own side, the second the rival. A
    // third one must not push the second out.
    const std::vector<strTeamInfo> teams{{.nBlood = 500}, {10001, 35, 600, 1, 1, "阿木"}, {.szName = "丙"}};
    Reply(CMD_CombatPKStartAndResult, 0, teams, std::vector<strAttackArray>{{1, 2, 3, 40, 0}},
          std::vector<strCombatPKAwardArray>{{20, 100}}, "阿木败了");
    EXPECT_EQ(fight.rival.szName, "阿木");
    EXPECT_EQ(fight.blows.at(0).nHurtNum, 40);
    EXPECT_EQ(fight.notice, "阿木败了");
}

TEST_F(ContestsTest, AnActivityAndItsBoard)
{
    const auto& board = RoleData<ActivityBoard>();
    // Three titles come with two numbers. The next message replaces the numbers by a single 7, so
    // titles and progress may differ in length.
    Reply(strEnterActivityScene{"守城", 600, {{"怪物"}, {"首领"}, {"宝箱"}}, {{5}, {0}}, "守住城门"});
    Reply(strChangeActivityProgress{{{7}}});
    EXPECT_EQ(board.titles, (std::vector<std::string>{"怪物", "首领", "宝箱"}));
    EXPECT_EQ(board.progress, std::vector{7});
    Reply(CMD_ChangeActivityNotify, "城门破了");
    EXPECT_EQ(board.tips, "城门破了");
    const auto& activity = RoleData<LimitedActivity>();
    // Titles and numbers are paired by index. The first gets its 7, while the two without a number
    // get an empty {002}. The tip comes last and is the one changed by the notice, not the one he
    // entered with. The "\\n" is a backslash and an n, not a line break.
    EXPECT_EQ(activity.text, "{003怪物:}{0027}\\n{003首领:}{002}\\n{003宝箱:}{002}\\n|5,\\n{003城门破了}");
    Reply(strCloseActivityWind());
    EXPECT_FALSE(activity.Runs());
    Reply(strMonsterNearSay{3001, "嗷！"}); // whoever said it has gone
}

// Each request, as its window will ask, and what is here when the server has answered.
TEST_F(ContestsInTheTown, AnswerAsAsked)
{
    // The ids the steps below depend on: the fight with weakRival has to end with outcome 0 and
    // the one with strongRival with outcome 1.
    constexpr int hunter = 2, level40 = 4, weakRival = 5001, strongRival = 5004;
    CModActive& ask = *ModActive();
    CModPlayer& player = *ModPlayer();
    // These references are taken before anything is asked and read again after each answer, so the
    // answers must fill the same objects and not put new ones in their place.
    const auto& titles = RoleData<TitleData>();
    const auto& achieved = RoleData<AchieveBits>();
    const auto& tower = RoleData<CPataData>();
    const auto& second = RoleData<CPata2Data>();
    const auto& sweep = RoleData<CSaoDangData>();
    const auto& arena = RoleData<CCombatData>();
    const auto& fight = RoleData<CCombatPKResult>();
    const auto& game = RoleData<AirPlaneData>();
    const auto& castle = RoleData<CastleData>();
    const auto& tiny = RoleData<TinyRanking>();
    const auto& ranks = RoleData<RankData>();
    const auto& dungeons = RoleData<DungeonData>();
    const auto taken = [&](int id) { return achieved.Has(id, AchieveBits::AwardTaken); };
    // A step asks and then says how the answer shows. The order matters, as steps build on those
    // before: the award of level40 must be open before it's taken, "rested" needs the rest that
    // "defeat" leaves, and "cleared" reaches layer 2 only from the layer 1 of "from below".
    const struct {
        const char* what;
        std::function<void()> ask;
        std::function<bool()> comes;
    } day[] = {
        {"no title of his", [&] { player.Request_ChangeTitle(hunter); },
         [&] { return titles.worn == -1 && titles.owned == std::vector{1, 3, 2001, 2002}; }},
        {"seats", [&] { player.Request_JueweiPosActors(); },
         [&] { return RoleData<PeerageSeats>().holders.size() == 3; }},
        {"welfare", [&] { player.Request_VIPWelfare(); }, [&] { return hero.m_Attrib.nBindIngot == 2'150; }},
        {"achievements", [&] { player.Request_AchieveData(); }, [&] { return taken(1) && !taken(level40); }},
        {"an award", [&] { player.Request_AchieveAwards(level40); }, [&] { return taken(level40); }},
        {"titles of achievements", [&] { player.Request_SetTitle(-1), player.Request_Titles(); },
         [&] { return RoleData<AchieveTitles>().owned.size() == 32; }},
        {"companions' ranking", [&] { player.Request_GetRankData(9); },
         [&] { return ranks.type == 9 && ranks.rows.size() == 30 && ranks.rows[0][0] == "1&5001"; }},
        {"empty ranking", [&] { player.Request_GetRankData(20); },
         [&] { return ranks.type == 20 && ranks.rows.empty(); }},
        {"top list", [&] { ModTop()->Request_GetMoneyTopInfo(0); },
         [&] { return RoleData<TopList<CMoneyTopItem>>().items.size() == 13; }},
        {"activity", [&] { ask.Request_KillEnemyRanking(); },
         [&] { return tiny.rank == 13 && tiny.places.size() == 10; }},
        {"its points", [&] { ask.Request_WuYiPointRanking(); }, [&] { return tiny.rank == 15 && tiny.side == 1; }},
        {"damage", [&] { ask.Request_BossDangerRanking(); }, [&] { return tiny.value == 115; }},

        {"tower", [&] { ask.Request_OpenPataSystem(); },
         [&] { return tower.masters.size() == 3 && tower.usedTimes == 1; }},
        {"sweep", [&] { ask.Request_Pata(PATA_Sweep, 2, 3); },
         [&] { return sweep.state == CSaoDangData::Sweeping && sweep.awards.size() == 1; }},
        {"all at once", [&] { ask.Request_Pata(PATA_FinishSweep); },
         [&] { return sweep.state == CSaoDangData::Finished && sweep.awards.size() == 3 && sweep.shownAwards == 1; }},
        {"one more", [&] { ask.Request_Pata(PATA_BuyTimes, 1); },
         [&] { return tower.usedTimes == 4 && tower.allTimes == 6; }},
        {"its master", [&] { ask.Request_Pata(PATA_Challenge, 3); }, [&] { return tower.masters.at(3) == "侠客"; }},
        {"second tower", [&] { ask.Request_Pata2(PATA2_Open); },
         [&] { return second.nextLayer == 5 && second.partners.size() == 2; }},
        {"won", [&] { ask.Request_Pata2(PATA2_Challenge, 5); },
         [&] { return second.passedLayer == 5 && second.nextLayer == 6 && second.cards.size() == 7; }},
        {"from below", [&] { ask.Request_Pata2(PATA2_Refresh, 1); },
         [&] { return second.nextLayer == 1 && second.leftRefreshes == 1; }},
        {"cleared", [&] { ask.Request_Pata2(PATA2_Sweep, 1); },
         [&] { return second.sweeping && second.nextLayer == 2; }},

        {"arena", [&] { ask.Request_ChallageMemInfoList(); },
         [&] { return arena.rivals.size() == 4 && arena.rank == 12 && arena.previousRank.size() == 3; }},
        {"victory", [&] { ask.Request_CombatPKStart(weakRival); },
         [&] { return fight.outcome == 0 && fight.rival.szName == "阿木" && arena.rank == 11 && arena.CanChallge(); }},
        {"defeat", [&] { ask.Request_CombatPKStart(strongRival); },
         [&] { return fight.outcome == 1 && fight.blows.size() == 7 && !arena.CanChallge(); }},
        {"rested", [&] { ask.Request_OnClearCD(); }, [&] { return arena.CanChallge(); }},
        {"bonus", [&] { ask.Request_SendRefreshCombatPower(3); },
         [&] { return arena.tier == 6 && arena.bonus == 300; }},
        {"records", [&] { ask.Request_ChallageRecord(); }, [&] { return arena.records.size() == 2; }},
        {"ranking", [&] { ask.Request_GetCombatRanking(1, 100); },
         [&] { return RoleData<CombatRanking>().players.size() == 100; }},

        {"may fly", [&] { ask.Request_PlayAirPlane(0), ask.Request_GetAirPlaneTime(); },
         [&] { return game.mayStart && game.timesLeft == 2; }},
        {"landed", [&] { ask.Request_SetAirPlane(700'000, 2, 0, 0); },
         [&] {
             // His 700'000 puts him at index 1, second of four. The 12 beans matter to the next
             // step, which leaves him 7.
             return game.ranking.size() == 4 && game.ranking[1].name == "侠客" && hero.m_Attrib.nAirPlaneBean == 12;
         }},
        {"beans", [&] { ask.Request_GetAirPlaneBeanItem(); }, [&] { return hero.m_Attrib.nAirPlaneBean == 7; }},
        {"castle", [&] { ask.Request_SBKPosActors(); },
         [&] { return RoleData<CastleSeats>().holders.size() == 5 && castle.awards == std::vector{3, 2, 1}; }},
        {"its wars", [&] { ask.Request_CombineFirstSbkData(), ask.Request_CombineDefendSbkData(); },
         [&] { return castle.firstWar.size() == 3 && castle.defence.size() == 1; }},
        {"dungeons", [&] { ModTown()->Request_GetBossInfo(), ModTown()->Request_GetFubenTimes(); },
         [&] { return dungeons.bosses.size() == 2 && dungeons.times.size() == 2; }},
        {"trade", [&] { ModPaoShang()->Request_GetPaoShangInfo(7, 0); },
         [&] { return RoleData<PaoShangShops>()[7].goods.size() == 3; }},
    };
    // The condition is handed to Comes as a function, because the answer needn't be here when
    // ask() returns. The first step that fails ends the test, since later ones would fail only for
    // want of it.
    for (const auto& step : day) {
        step.ask();
        ASSERT_TRUE(Comes(step.comes)) << step.what;
    }
}
