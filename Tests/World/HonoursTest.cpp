// Titles, VIP, peerage and achievements, as the server tells of them.
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/TableNames.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Ranking/RankText.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Skill/Buffs.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

constexpr int64_t kHero = 1001;

class Honours : public WorldTest {
protected:
    ~Honours() override { ReleaseRoleData(); }
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(kHero);
};

std::string Shown(const AchieveGroup& group)
{
    std::string text;
    for (const auto* ids : {&group.waiting, &group.open, &group.taken}) {
        for (const int id : *ids) text += std::to_string(id) + " ";
        text += "/ ";
    }
    return text;
}

} // namespace

TEST_F(Honours, ATitleStandsOverheadUntilItIsTakenOff)
{
    table<_DBC_TITLES>(TBL_titles, {"1\t初出茅庐\t-1", "2\t侠客\tUI/title/hero"});
    table<_DBC_SUPERTITLES>(TBL_supertitles, {"2001\t超凡入圣"});
    const auto& titles = RoleData<TitleData>();
    const struct {
        std::vector<int> reply;
        std::string overhead;
        bool picture;
    } cases[] = {{{1, 1, 2, 2}, "初出茅庐", false},
                 {{2, 1}, "UI/title/hero", true},
                 {{}, "UI/title/hero", true},
                 {{99}, "", false},
                 {{2001}, "超凡入圣", false},
                 {{1}, "初出茅庐", false},
                 {{-1}, "", false}};
    for (const auto& [reply, overhead, picture] : cases) {
        Reply(CMD_LoadPlayerTitle, reply);
        EXPECT_EQ(hero.GetTitle(), overhead);
        EXPECT_EQ(hero.IsTitlePicture(), picture);
    }
    Reply(CMD_AddTitle, 1, 2001);
    Reply(CMD_AddTitle, 0, 7);
    EXPECT_EQ(titles.owned, (std::vector{1, 2, 2001}));
    ReleaseLineData();
    EXPECT_TRUE(titles.owned.empty()) << "after a lost connection all are told again";
}

TEST_F(Honours, VipAndPeerage)
{
    table<_DBC_VIP>(TBL_vip, {"4\t0\t\t0\t0.3\t0\t0"});
    Reply(CMD_SendVipLevel, kHero, 3, 1);
    EXPECT_EQ(hero.GetVipLevel(), 3);
    const CBuffInfo* experience = RoleData<Buffs>().GetBuffByType(289);
    ASSERT_TRUE(experience);
    EXPECT_FLOAT_EQ(float(experience->amount), 0.3f);
    Reply(CMD_SendVipLevel, kHero, 0, 1);
    EXPECT_FALSE(RoleData<Buffs>().GetBuffByType(289)) << "it has run out";
    Reply(CMD_VIPWelfare);
    EXPECT_EQ(RoleData<AwardTips>().size(), 1);
    Reply(CMD_GetJUEWEI_INFO, 500, 2, 0, 0, 0, 0);
    EXPECT_EQ(hero.GetMerit(), 500);
    Reply(CMD_TopTitles, kHero, 5);
    EXPECT_EQ(hero.GetTopTitles(), 5u);

    const std::vector<PeerageSeats::Holder> four{{7, "甲"}, {8, "乙"}, {0, ""}, {9, "丁"}};
    Reply(CMD_JueweiPosActors, four);
    EXPECT_EQ(RoleData<PeerageSeats>().holders.size(), 3);
    const std::vector<std::array<std::string, 6>> ranks(31, {"1", "阿木", "40", "", "", "7"});
    Reply(CMD_GetRankData, 3, ranks);
    EXPECT_EQ(RoleData<RankData>().rows.size(), 30) << "one too many costs only itself";
}

TEST_F(Honours, Achievements)
{
    CAchieveSystem& system = *GetAchieveSystem();
    table<_DBC_ACHIEVE_DATA>(TBL_AchieveData,
                             {"7\t0\t打十只狼\t1\t3\t猎狼", "8\t0\tZERO\t1\t3\t隐", "9\t0\t升级\t1\t3\t成长",
                              "135\t0\t充值\t2\t1\t充值300元宝", "200\t0\t别处\t5\t1\t别"});
    table<_DBC_ACHIEVE_AWARD>(TBL_AchieveAward, {"1\t135\t50\t0\t7", "2\t99\t1\t0\t7", "3\t7\t10\t0\t11",
                                                 "4\t7\t20\t0\t7", "5\t7\t0\t2\t8", "6\t7\t90\t0\t11"});
    table<_DBC_ACHIEVE_TITLES>(TBL_AchieveTitles, {"2\t说明\t0\t0\t猎人", "9\t说明\t0\t0\t猎王", "49\t说明\t0\t0\t无"});
    table<_DBC_ACHIEVE_CONDITION>(TBL_AchieveCondition, {"7\t0\t10\t5"});
    system.InitAllDataAndAward();
    EXPECT_EQ(system.GetAchieveCount(), 3);
    EXPECT_EQ(system.GetAchieve(7)->GetPoints(), 10) << "the fourth award doesn't count";
    EXPECT_EQ(system.GetAchieve(7)->GetAwardText(), "物品奖励:{013绑定元宝 +20}\\n称号奖励:{007猎人}");
    EXPECT_EQ(system.GetAchieveTitle(49), nullptr);

    const auto data = [](std::initializer_list<int> finished, std::initializer_list<int> taken) {
        AchieveBits bits;
        for (const int id : finished) bits.Set(id, AchieveBits::Finished);
        for (const int id : taken) bits.Set(id, AchieveBits::AwardTaken);
        std::string bytes(256, '\0');
        for (size_t i = 0; i < bits.bits.size(); ++i) bytes[i / 8] = char(bytes[i / 8] | bits.bits[i] << i % 8);
        return bytes;
    };
    Reply(CMD_AchieveData, Blob(data({7, 135}, {7})),
          Blob(::Bytes(int16_t(5), int16_t(0), 6, int16_t(5), int16_t(0), 9)));
    EXPECT_EQ(Shown(system.GetGroup(1)), "/ 9 / 7 / ");
    EXPECT_EQ(system.GetCanGetAwardCount(), 1);
    EXPECT_EQ(system.GetPoints(), 10);
    EXPECT_EQ(system.GetAchieveFinishCount(7), 10);
    EXPECT_TRUE(system.IsGetRechargeBag());
    EXPECT_EQ(system.GetRechargeNeedMoney(135), 300);
    Reply(CMD_AchieveAwards, 135, 0);
    EXPECT_TRUE(system.IsGetRechargeBag());
    Reply(CMD_AchieveAwards, 135, 1);
    EXPECT_FALSE(system.IsGetRechargeBag());
    Reply(strFinishAchieve{9});
    Reply(strFinishAchieve{5'000});
    EXPECT_EQ(Shown(system.GetGroup(1)), "9 / / 7 / ");

    Reply(CMD_AchieveData, Blob(), Blob(::Bytes(int16_t(5), int16_t(0), 6)));
    EXPECT_EQ(system.GetFinishedCount(), 0);
    EXPECT_EQ(system.GetAchieveFinishCount(7), 6) << "six wolves of ten";
    EXPECT_EQ(system.GetTitles().size(), 1);
    Reply(CMD_Titles, Blob(::Bytes(1 << 9)), 9);
    ASSERT_EQ(system.GetTitles().size(), 2);
    EXPECT_FALSE(system.GetTitles()[0].owned) << "the first ones are shown anyway";
    EXPECT_TRUE(system.GetTitles()[1].owned);
}
