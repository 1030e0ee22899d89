// What the rows of the rankings say.
#include "Game/Object/Ranking/RankText.h"

#include "Engine/Base/Records/Ranking.h"
#include "Engine/Base/Records/Ride.h"
#include "Engine/Base/TableNames.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

class RankText : public WorldTest {};

TEST_F(RankText, EachRankingHasColumnsOfItsOwn)
{
    table<_DBC_RIDE_STEP>(TBL_Ride_Step, {"0\t7", "1\t8"});
    // The first cell is the identity: "12&345" is hero 12 of player 345, a cell without "&" is a
    // player with hero -1, and a part that is no number reads as 0. Empty cells show as "-". From
    // 亿, a hundred million, power is shortened: 123456789 gives 1.23. The edge is 99999996, which
    // single precision rounds to 100000000, while 99999995 rounds down and keeps its digits.
    // "1e999" and "nan" must come through as they are.
    const struct {
        int ranking;
        RankCells cells;
        int player, hero;
        std::array<std::string, 5> texts;
    } cases[] = {
        {1, {"5", "1", "阿木", "40", "900", "x"}, 5, -1, {"1", "阿木", "40", "900", "第一战士"}},
        {2, {"5", "2", "阿木", "40", "900", ""}, 5, -1, {"2", "阿木", "40", "900", "-"}},
        {4, {"5", "2", "{a|b", "2", "", "7"}, 5, -1, {"2", "{a|b", "法师", "-", "7"}},
        {8, {"5", "2", "甲", "1", "60", "123456789"}, 5, -1, {"2", "甲", "战士", "60", "1.23 亿"}},
        {8, {"5", "2", "甲", "", "60", "99999995"}, 5, -1, {"2", "甲", "-", "60", "99999995"}},
        {21, {"5", "2", "甲", "60", "3", "99999996"}, 5, -1, {"2", "甲", "60", "道士", "1.00 亿"}},
        {22, {"5", "2", "甲", "60", "3", "999999999"}, 5, -1, {"2", "甲", "60", "道士", "10.00亿"}},
        {23, {"5", "2", "甲", "60", "3", "1e999"}, 5, -1, {"2", "甲", "60", "道士", "1e999"}},
        {23, {"5", "2", "甲", "60", "3", "nan"}, 5, -1, {"2", "甲", "60", "道士", "nan"}},
        {9, {"12&345", "2", "云儿", "60", "1", "8"}, 345, 12, {"2", "云儿", "60", "战士", "8"}},
        {20, {"12&", "2", "云儿", "60", "1", "8"}, 0, 12, {"2", "云儿", "60", "1", "8"}},
        {20, {"&", "2", "云儿", "60", "1", "8"}, 0, 0, {"2", "云儿", "60", "1", "8"}},
        {24, {"abc", "2", "甲", "60", "8", "2"}, 0, -1, {"2", "甲", "60", "8", "法师"}},
        {11, {"5", "2", "甲", "x", "-3", "8"}, 5, -1, {"2", "甲", "x", "-3", "8"}},
    };
    for (const auto& [ranking, cells, player, hero, texts] : cases) {
        const RankedOne one = ReadRanked(ranking, cells);
        EXPECT_EQ(one.player, player) << cells[0];
        EXPECT_EQ(one.hero, hero) << cells[0];
        EXPECT_EQ(one.texts, texts) << ranking;
    }
    // Which cell holds the power depends on the ranking: the fifth for 2, the last for 16, and
    // none for 4, which is why the result is optional.
    EXPECT_EQ(ReadRanked(2, {"5", "1", "甲", "40", "900", "7"}).power, 900);
    EXPECT_EQ(ReadRanked(16, {"5&1", "1", "甲", "40", "900", "7"}).power, 7);
    EXPECT_EQ(ReadRanked(4, {"5", "1", "甲", "40", "900", "7"}).power, std::nullopt);
    // The ride's level is read from the fifth cell, but an empty last cell turns it into -1 even
    // though 45 is there.
    EXPECT_EQ(ReadRanked(11, {"5", "1", "甲", "x", "45", "900"}).rideLevel, 45);
    EXPECT_EQ(ReadRanked(11, {"5", "1", "甲", "x", "45", ""}).rideLevel, -1) << "it has no power";
}

TEST_F(RankText, TheMenuSaysWhereEachStands)
{
    // A ranking is found by the second column, its tab, and the fourth, its list. A 0 in the
    // fourth means a tab without lists, which is asked for with -1, as for 7000. Row 25 matches
    // tab 5000 and list 1 and must still give -1.
    table<_DBC_RANKINGS_MENU>(TBL_RankingsMenu, {"1\t1000\t1\t1\t0\ta\tb\tc\td", "9\t3000\t0\t2\t0\ta\tb\tc\td",
                                                 "19\t7000\t3\t0\t0\ta\tb\tc\td", "25\t5000\t1\t1\t0\ta\tb\tc\td"});
    const struct {
        int tab, list, ranking;
    } cases[] = {{1000, 1, 1}, {1000, 2, -1}, {3000, 2, 9}, {7000, -1, 19}, {5000, 1, -1}};
    for (const auto& [tab, list, ranking] : cases) EXPECT_EQ(RankingAt(tab, list), ranking) << tab;
}
