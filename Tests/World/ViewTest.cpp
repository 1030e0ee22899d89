// Who and what comes into view, as the server announces it.
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/Surface.h"
#include "Tests/Game/Items.h"
#include "Tests/World/WorldFixture.h"

namespace {

class View : public test::WorldTest {
protected:
    View()
    {
        stage::Host::folders(SOURCE "Resources/", test::folder() + "own");
        test::loadItems();
        table<_DBC_MONSTER_TEMPLATE>(205, {"1\t2\t0\t狼", "2\t70\t1\t山贼"});
        table<_DBC_NPC_TEMPLATE>(201, {"10000001\t1\t0\t村长"});
    }
    template <class T = CObject_PlayerOther> T& find(int64_t id)
    {
        T* object = objects.FindServerObject<T>(id);
        if (!object) throw std::runtime_error("nobody has the id " + std::to_string(id));
        return *object;
    }
    using Effects = std::vector<std::array<int, 2>>;
    static void comes(CMD how, int64_t id, int x, int y, int hp, const Effects& effects = {})
    {
        Reply(how, id, "阿木", "阿木", Short2Int(y, x), 400, 70, hp, 5, 100, 50, BYTE2Int(2, 30, 1, 1), 1, 0, 0, 0,
              BYTE2Int(0, 3, 4, 6), 0, 0, 0xFF0000, 9, 0, 0, 5, effects);
    }
};

} // namespace

TEST_F(View, PlayersKeepTheirLifeWhenTheyAreAnnouncedAgain)
{
    comes(CMD_ViewAddSorvanPlayer, 1, 10, 20, 80);
    comes(CMD_ViewAddSorvanRobot, 2, 11, 20, 80);
    const auto& who = find(1);
    EXPECT_EQ(std::tuple(who.GetCircle(), who.GetLevel(), who.GetJob(), who.GetSex()), std::tuple(2, 30, 1, 1));
    EXPECT_EQ(std::tuple(who.GetPKValue(), who.GetVipLevel(), who.GetDirINT()), std::tuple(3, 4, 6));
    EXPECT_EQ(who.GetTile(), (tagPOINT{10, 20}));
    EXPECT_EQ(find(2).GetRobotFlag(), 1);
    comes(CMD_ViewAddSorvanPlayer, 1, 12, 20, 30);
    EXPECT_EQ(who.GetTile(), (tagPOINT{12, 20}));
    EXPECT_EQ(who.GetHp(), 80);

    Reply(CMD_ViewRemovePlayer, std::vector<int>{1, 2, 3});
    EXPECT_EQ(objects.Count(), 0);
}

TEST_F(View, WhatGlowsOnAPlayerComesWithHimOnce)
{
    constexpr int glow = 40'001, unknown = 7;
    table<_DBC_EFFECT>(5033, {"40001"});
    const Effects effects{{Short2Int(short(glow), SURFACE_Aura), 5'000}, {Short2Int(unknown, SURFACE_Aura), 5'000}};
    for (int i = 0; i < 2; ++i) comes(CMD_ViewAddSorvanPlayer, 1, 10, 20, 80, effects);
    EXPECT_EQ(find(1).GetSurfaceMgr().Count(), 1);
}

TEST_F(View, CompanionsPetsAndStalls)
{
    Reply(CMD_ViewAddSorvanHero, int64_t(3), "小青", Short2Int(10, 20), 0, BYTE2Int(2, 30, 1, 3), 0, 5, 100, 50, 400,
          0x0000FF, 1, 0, 0, int64_t(1001));
    EXPECT_EQ(find(3).GetNpcType(), NPC_Hero);
    EXPECT_EQ(find(3).GetTile(), (tagPOINT{10, 20}));
    EXPECT_EQ(find(3).GetOwnerID(), 1001);
    EXPECT_TRUE(find(3).IsDie());

    const auto pet = [](CMD how, int64_t id, int monster) {
        Reply(how, 0, id, "旺财", 12, 13, monster, 4, 7, 50, 0, 60, 0, 400, 0, 0, 0, 0, 0, int64_t(1001));
    };
    pet(CMD_ViewAddSorvanPet, 4, 1);
    pet(CMD_ViewAddSorvanPartner, 5, 2);
    pet(CMD_ViewAddSorvanPet, 6, 99);
    EXPECT_EQ(find<CObject_PlayerNPC>(4).GetNpcType(), NPC_Pet);
    EXPECT_EQ(find<CObject_PlayerNPC>(4).GetHp(), 50);
    EXPECT_EQ(find(5).GetOwnerID(), 1001) << "one that looks like a person";
    EXPECT_FALSE(objects.FindServerObject(6)) << "without a template";

    Reply(CMD_ViewAddSorvanStall, int64_t(7), 0, 14, 15, 10000001, "阿木", "便宜卖");
    EXPECT_EQ(find<CObject_PlayerNPC>(7).GetInforName(), "便宜卖");
    Reply(CMD_ShowName, int64_t(7), "阿土");
    EXPECT_EQ(find<CObject_PlayerNPC>(7).GetCharName(), "阿土");
    Reply(CMD_GatherMonster, 2, 0, int64_t(8), "草药", 16, 17, 1, 0, 0, 5, 0, 5, 0, 0, 0, 0, 0, 0, 0, 0, 0);
    EXPECT_EQ(find<CObject_PlayerNPC>(8).GetNpcType(), NPC_Gathering);
}

TEST_F(View, HisOwnAreSeenWhereOthersAreHidden)
{
    objects.NewPlayerMySelf(1001);
    Settings().MaskCheck = 1;
    const auto hero = [](int64_t id, int64_t owner) {
        Reply(CMD_ViewAddSorvanHero, id, "小青", Short2Int(10, 20), 0, BYTE2Int(2, 30, 1, 3), 10, 5, 100, 50, 400, 0, 1,
              0, 0, owner);
    };
    hero(3, 1001);
    hero(4, 1002);
    Reply(CMD_ViewAddSorvanPartner, 0, int64_t(5), "旺财", 12, 13, 2, 4, 7, 50, 0, 60, 0, 400, 0, 0, 0, 0, 0,
          int64_t(1001));
    for (const int64_t id : {3, 4, 5}) EXPECT_EQ(find(id).IsEnable(CObject::Visible), id != 4) << id;
    Settings() = {};
}

TEST_F(View, ThingsLieWhereTheyFell)
{
    Reply(CMD_ViewAddSorvanDropItem, int64_t(1), test::Sword, Short2Int(21, 20), Short2Int(3, 1), 7, 8, "x");
    const auto& drop = find<CObject_ItemBox>(1);
    EXPECT_EQ(drop.GetTile(), (tagPOINT{20, 21}));
    EXPECT_EQ(std::tuple(drop.m_Name, drop.m_nPicture, drop.m_nNameColor, drop.m_nExcludedRoleID, drop.m_nOwnerRoleID),
              std::tuple("木剑", 1, 3, 7, 8));
    struct SBox {
        int id, item;
        short x, y;
        int owner;
    };
    Reply(CMD_ViewAddPropBox, std::vector<SBox>{{2, test::Potion, 360, 240, 0}, {3, 99'999, 36, 24, 0}});
    EXPECT_EQ(find<CObject_ItemBox>(2).GetTile(), (tagPOINT{10, 10}));
    Reply(CMD_ViewRemovePropBox, std::vector<int>{2, 3, 4});
    EXPECT_EQ(objects.Count(), 1);
}

TEST_F(View, WhoIsMovedGoesOrStands)
{
    comes(CMD_ViewAddSorvanPlayer, 1, 10, 20, 80);
    struct SPoint {
        short x, y;
    };
    Reply(CMD_Teleport_Move, int64_t(1), 5, 6, 0);
    EXPECT_EQ(find(1).GetTile(), (tagPOINT{5, 6}));
    Reply(CMD_FlyTo, 1, short(360), short(240));
    EXPECT_EQ(find(1).GetTile(), (tagPOINT{10, 10}));
    Reply(CMD_MoveTo, 1, std::vector<SPoint>(300, {396, 240}));
    pass(1'000);
    EXPECT_EQ(find(1).GetTile(), (tagPOINT{11, 10}));
    Reply(CMD_MoveTo, 1, std::vector<SPoint>{});
    Reply(CMD_TelePort, std::vector<std::array<int, 3>>{{2, 30, 31}});
    EXPECT_EQ(GetCrossMapWalkMgr()->m_Gates.at(0).tile, (tagPOINT{30, 31}));
    GetCrossMapWalkMgr()->Release();
}
