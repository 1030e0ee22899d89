// What the server tells of characters, and what it has changed afterwards.
#include "Engine/Base/Records/Skill.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/Skill/SkillBar.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

constexpr int64_t kHero = 1001, kWolf = 2, kGone = 3;

template <class T> struct Value {
    int attribute = 0;
    T value{};
};

class CharacterNews : public WorldTest {
protected:
    ~CharacterNews() override { ReleaseRoleData(); }
    static void Change(int64_t who, int attribute, int value)
    {
        Reply(CMD_UpdatePlayerData, 0, who, std::vector<Value<int>>{{attribute, value}}, std::vector<Value<float>>(),
              std::vector<Value<int64_t>>());
    }
    static void AddBuff(int64_t who, int type, int level, int seconds, int kind = 0, int amount = 0)
    {
        Reply(CMD_AddBuff, who, type, level, seconds, "名", kind, amount, 0, 0, 0, 0, 0);
    }

    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(kHero);
    CObject_PlayerNPC& wolf =
        static_cast<CObject_PlayerNPC&>(*objects.NewObject(CObject_PlayerNPC::m_classCObject_PlayerNPC, kWolf));
};

} // namespace

TEST_F(CharacterNews, ValuesOfAnyoneAndOfTheOwnPlayerAlone)
{
    using Who = CObject_PlayerNPC;
    const auto own = [](auto field) {
        return [field](Who& who) { return who.IsMySelf() ? GetHero()->m_Attrib.*field : -1; };
    };
    const struct {
        int attribute, value;
        std::function<int64_t(Who&)> now;
        int64_t ofHero, ofWolf;
    } cases[] = {
        {6, 41, &Who::GetLevel, 41, 41},
        {11, 300, &Who::GetMaxHp, 300, 300},
        {7, 80, &Who::GetHp, 80, 80},
        {10, 0xFF0000, &Who::IsTinted, true, true},
        {10, 0, &Who::IsTinted, false, false},
        {33, -5, &Who::GetSpeed, 0, 0},
        {53, 7, &Who::GetPKValue, 7, 7},
        {63, 12, &Who::GetTeamID, 12, 12},
        {82, 2, &Who::GetCircle, 2, 0},
        {13, 5, own(&CObj_HeroAttrib::nMinPhyAttack), 5, -1},
        {58, 900, own(&CObj_HeroAttrib::nCoins), 900, -1},
        {99, 3, own(&CObj_HeroAttrib::nMagicPower), 3, -1},
        {25, 3, own(&CObj_HeroAttrib::fMagicHitRate), 0, -1}, // comes as a fraction
        {4'000'000, 1, &Who::GetHp, 80, 80},
    };
    for (const auto& step : cases) {
        SCOPED_TRACE(step.attribute);
        for (const int64_t who : {kHero, kWolf, kGone}) Change(who, step.attribute, step.value);
        EXPECT_EQ(step.now(hero), step.ofHero);
        EXPECT_EQ(step.now(wolf), step.ofWolf);
    }

    Reply(CMD_UpdatePlayerData, 0, kHero, std::vector<Value<int>>(), std::vector<Value<float>>{{25, 0.5f}, {40, 1.f}},
          std::vector<Value<int64_t>>{{51, 5'000'000'000}});
    EXPECT_EQ(hero.m_Attrib.fMagicHitRate, 0.5f);
    EXPECT_EQ(hero.m_Attrib.lExp, 5'000'000'000);
}

TEST_F(CharacterNews, BuffsLastAsLongAsTheServerSays)
{
    const auto ids = [] {
        const auto keys = std::views::keys(RoleData<Buffs>());
        return std::vector<int64_t>(keys.begin(), keys.end());
    };
    AddBuff(kHero, 5, 1, -1);
    AddBuff(kWolf, 5, 1, 60);
    AddBuff(kGone, 5, 1, 60);
    EXPECT_EQ(ids(), std::vector<int64_t>());

    AddBuff(kHero, 5, 2, INT_MAX);
    EXPECT_GT(RoleData<Buffs>().GetBuffByType(5)->end - GetMSTime(), int64_t(INT_MAX) * 999);
    AddBuff(kHero, 5, 3, 60, 0, INT_MAX);
    EXPECT_EQ(RoleData<Buffs>().at(30'005).amount, INT_MAX) << "to its last digit";
    AddBuff(kHero, 64, 1, 60, 7, std::bit_cast<int>(0.25f));
    AddBuff(kHero, 64, 2'000'000'000, 60, 0, -1);
    EXPECT_EQ(RoleData<Buffs>().GetMaxExpBuffer(), 0.25);
    Reply(CMD_RemoveBuff, kHero, 64, 2'000'000'000);
    Reply(CMD_RemoveBuff, kHero, 5, 9);
    EXPECT_EQ(ids(), std::vector<int64_t>({10'064, 20'005, 30'005}));
    Reply(CMD_RemoveBuff, kHero, 5, Buffs::kAllLevels);
    AddBuff(kHero, Buffs::kCloak, 1, 60);
    EXPECT_EQ(ids(), std::vector<int64_t>({10'063, 10'064}));
    hero.RidePetOn(18);
    EXPECT_EQ(ids(), std::vector<int64_t>({10'064})) << "on a ride he is seen";

    Reply(CMD_AllBuff, int(kWolf), std::vector<int>{7, 7, 8});
    Reply(CMD_AllBuff, int(kWolf), std::vector<int>{9});
    EXPECT_EQ(wolf.Buffs(), std::vector<int>{9});
}

TEST_F(CharacterNews, SkillsAreLearntPlacedAndForgotten)
{
    table<_DBC_SKILL>(5029, {"5\tfire\t0\t0\t0\t0\t300"});
    struct Learnt {
        int id, level, a, b, experience, c, d;
    };
    test::expectLog("pSkillActor failed");
    Reply(CMD_Skill_List, std::vector<Learnt>{{5, 2, 0, 0, 30, 0, 0}, {6'000, 1, 0, 0, 0, 0, 0}});
    const CObject_Skill* fire = hero.GetSkillManager().GetSkillByID(5);
    ASSERT_TRUE(fire);
    EXPECT_EQ(std::pair(fire->GetLevel(), fire->GetSkillExp()), std::pair(2, 30));
    Reply(CMD_Skill_Upgrade, 5, 3);
    EXPECT_EQ(fire->GetLevel(), 3);

    Reply(CMD_Skill_SETCD, kHero, 5, 0);
    EXPECT_EQ(fire->IsCanUseSkill(false), CObject_Skill::CoolingDown);
    Reply(CMD_Skill_UseSkillResult, 5);
    EXPECT_EQ(fire->IsCanUseSkill(false), CObject_Skill::Usable) << "it was refused, not used";

    struct Placed {
        int cell, kind;
        int64_t id;
    };
    Reply(CMD_SYS_ShortBox, std::vector<Placed>{{99, 2, 5}, {-1, 2, 5}, {0, 1, 3203}, {1, 7, -9}, {12, 2, 5}});
    EXPECT_EQ(RoleData<SkillBar>().cells[0].id, 3203);
    EXPECT_EQ(hero.m_nDefaultSkill, 5);
    Reply(CMD_DeleteSkill, 5);
    EXPECT_FALSE(hero.GetSkillManager().IsLearn(5));
    EXPECT_EQ(hero.m_nDefaultSkill, 0);
}

TEST_F(CharacterNews, ATargetIsHuntedAndBlockedGroundIsFree)
{
    wolf.SetNpcType(NPC_Monster);
    wolf.SetTemplateID(77);
    Reply(CMD_SetTarget, kWolf);
    EXPECT_EQ(std::pair(hero.m_nHuntedMonster, hero.IsAutoAttack()), std::pair(77, true));

    const std::vector<tagPOINT> tiles{{3, 4}, {-1, 9}, {70'000, 70'000}};
    Reply(CMD_SceneAddBlock, tiles);
    EXPECT_FALSE(world.Tiles().IsFree({3, 4}));
    Reply(CMD_SceneRemoveBlock, tiles);
    world.SetBlock();
    EXPECT_TRUE(world.Tiles().IsFree({3, 4})) << "also when the map is loaded anew";
}

TEST_F(CharacterNews, ADeletedRoleLeavesItsAccount)
{
    Host::folders("", folder()); // where their number is kept
    auto& account = RoleData<AccountRoles>();
    account.roles = {{.m_nID = 1, .m_szName = "甲"}, {.m_nID = 2, .m_szName = "乙"}};
    constexpr int deleted = 0, refused = 1;
    Reply(CMD_DeleteActorResult, 0, 1, refused);
    Reply(CMD_DeleteActorResult, 0, 9, deleted);
    EXPECT_EQ(account.roles.size(), 2);
    Reply(CMD_DeleteActorResult, 0, 1, deleted);
    ASSERT_EQ(account.roles.size(), 1);
    EXPECT_EQ(account.roles[0].m_nID, 2);
    for (const CMD refusal : {CMD_CreateRoleFailed, CMD_PlayerNameDuplicate}) {
        account.creating = true;
        refusal == CMD_CreateRoleFailed ? Reply(refusal, 0) : Reply(refusal, 0, 0);
        EXPECT_FALSE(account.creating) << CommandName(refusal);
    }
}
