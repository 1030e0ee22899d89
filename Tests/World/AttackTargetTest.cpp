#include "Game/Object/Fight/AttackTarget.h"

#include "Engine/Base/SystemSetting.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class AttackTarget : public WorldTest {
protected:
    AttackTarget()
    {
        world.SetMapID(1);
        hero.m_nMapID = 1;
        hero.SetTilePosition(20, 20);
    }
    template <class T> int Place(T& who, int distance, NPC_TYPE type)
    {
        who.SetNpcType(type);
        who.SetHp(10);
        who.SetTilePosition(20 + distance, 20);
        return who.GetID();
    }
    int Monster(int64_t id, int distance)
    {
        return Place(
            static_cast<CObject_PlayerNPC&>(*objects.NewObject(CObject_PlayerNPC::m_classCObject_PlayerNPC, id)),
            distance, NPC_Monster);
    }
    int Player(int64_t id, int distance) { return Place(*objects.NewPlayerOther(id), distance, NPC_Player); }

    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

static const test::Alone alone("AttackTarget");

TEST_F(AttackTarget, IsTheNearestMonsterOrWhomHeIsOutToFight)
{
    constexpr int nobody = -1, good = 5;
    const int far = Monster(2, 5), wolf = Monster(3, 2), rival = Player(4, 3);
    const auto in = [&](int mode) {
        hero.m_Attrib.nPkMode = mode;
        return GetAttackTargetID();
    };
    EXPECT_EQ(in(SAttacker::Peace), wolf);
    EXPECT_EQ(in(SAttacker::Team), rival);
    EXPECT_EQ(in(good), nobody);
    objects.FindObject<CObject_PlayerNPC>(rival)->SetTilePosition(40, 20);
    EXPECT_EQ(in(SAttacker::Team), wolf) << "he is out of sight";
    objects.FindObject<CObject_PlayerNPC>(wolf)->SetHp(0);
    EXPECT_EQ(in(SAttacker::Peace), far);
}

TEST_F(AttackTarget, OneAfterTheOtherHasHisTurn)
{
    hero.m_Attrib.nPkMode = SAttacker::Team;
    const int third = Player(2, 9), first = Player(3, 1), second = Player(4, 4);
    Monster(5, 1);
    std::vector<int> by, turns;
    for (int turn = 0; turn < 4; ++turn) turns.push_back(NextPlayerTarget(by));
    EXPECT_EQ(turns, (std::vector{first, second, third, first}));
}

TEST_F(AttackTarget, IsWhoeverHitsHimIfHeHitsBack)
{
    hero.SetHp(10);
    const int rival = Player(2, 1);
    for (const bool hitsBack : {false, true}) {
        Settings().AutomaticCounter = hitsBack;
        Reply(CMD_Skill_Damage, 0, int64_t(2), int64_t(1), -1, 0);
        EXPECT_EQ(hero.GetTargetID(), hitsBack ? rival : -1);
    }
    Settings() = {};
}
