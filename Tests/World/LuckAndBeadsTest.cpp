// Rides, magic beads, games of luck: what the server is asked for, and what its answers leave.
#include "Engine/Base/Records/Scene.h"
#include "Game/GameModule/Activity/ModTreasure.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/Quest/Escort.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/PaidIngots.h"
#include "Tests/Game/Items.h"
#include "Tests/World/HeardFixture.h"

using namespace test;

namespace {

class LuckAndBeads : public HeardTest {
protected:
    LuckAndBeads() { loadItems(); }
    ~LuckAndBeads() override { ReleaseRoleData(); }
    static ItemRow thing(int64_t id, int tid, int level) { return {.id = id, .tid = tid, .level = level, .count = 1}; }
};

constexpr int kWeapon = 1'713;

} // namespace

TEST_F(LuckAndBeads, RidesWaitForTheRightMoment)
{
    hero.SetDefaultRideID(5 << 16 | 9);
    const auto ride = [&] { return heard([] { ModPet()->Request_RideOn(); }); };
    EXPECT_EQ(ride(), "12288, 1, 9") << "without its effect";
    for (const int state : {+STATE_Mounted, 14, +STATE_Transformed, 22}) {
        hero.SetState(1U << state);
        EXPECT_EQ(ride(), "") << state;
    }
    hero.SetState(0);
    StartEscort("护送", "清雅妃", {}, 600, {.scene = 1, .name = "村长"});
    EXPECT_EQ(ride(), "") << "she walks beside him";
    hero.SetState(1U << STATE_Mounted);
    EXPECT_EQ(heard([] { ModPet()->Request_RideOnOrOff(3); }), "12288, 2, 3");

    using Rides = std::vector<CObject_Pet>;
    Reply(CMD_GetTimeRideList, 0, Rides{{.id = 1, .state = 2, .year = 2030}, {.id = 2}});
    Reply(CMD_AddOrUpdateRide, 1, 1, 1, 2031, 0, 0, 0, 0, 0);
    for (const int neither : {1, 3}) Reply(CMD_AddOrUpdateRide, neither, 7, 1, 0, 0, 0, 0, 0, 0);
    Reply(CMD_AddOrUpdateRide, 2, 8, 1, 0, 0, 0, 0, 0, 0);
    CRideMgr& rides = RoleData<CRideMgr>();
    EXPECT_EQ(rides.GetRide(1)->year, 2031);
    EXPECT_EQ(rides.All().size(), 3) << "one that isn't known can't be renewed, only added";

    test::loadTables({{TBL_Ride_Step, "Data/Ride_Step.txt"}});
    hero.SetDefaultRideID(8);
    Reply(CMD_AddOrUpdateRide, 1, 8, 0, 2030, 0, 0, 0, 0, 0);
    EXPECT_EQ(hero.GetDefaultRideTID(), 1) << "his own, for the lent one has ended";
}

TEST_F(LuckAndBeads, ADevouredBeadIsSeenInBothLists)
{
    Reply(CMD_HandGetMagicItemData, std::vector{thing(1, kWeapon, 139)});
    EXPECT_EQ(heard([] { ModMagicItem()->Request_UpgradeMagicItem(CMod_MagicItem::FEED_Once); }), "14851, 1");
    Reply(CMD_HandGetMagicItemData, std::vector{thing(1, kWeapon, 140)});
    EXPECT_EQ(heard([] { ModMagicItem()->Request_UpgradeMagicItem(CMod_MagicItem::FEED_Once); }), "")
        << "it is fully grown";

    MagicBeads& beads = RoleData<MagicBeads>();
    beads.chosen = {6, 7};
    EXPECT_EQ(heard([] { ModMagicItem()->Request_DevourMagicBead(5); }), "14855, 2, 1, 5, []");
    EXPECT_EQ(heard([&] { ModMagicItem()->Request_DevourMagicBead(5, beads.chosen); }), "14855, 1, 1, 5, [6, 7]");
    EXPECT_EQ(heard([] { Reply(CMD_HandDevourMagicBead, 0); }), "");
    EXPECT_EQ(beads.chosen.size(), 2);
    EXPECT_EQ(heard([] { Reply(CMD_HandDevourMagicBead, 1); }), "14849; 14850");
    EXPECT_TRUE(beads.chosen.empty());
    beads.chosen = {6, 7};
    Reply(CMD_HandGetMagicBagData, std::vector{thing(7, 1'777, 1)});
    EXPECT_EQ(beads.chosen, std::vector<int64_t>{7}) << "the line was lost before he heard that the other one is eaten";
    EXPECT_EQ(heard([] { ModMagicItem()->Request_LockMagicBead(5); }), "14856, 5");
    EXPECT_EQ(heard([] { Reply(CMD_HandLockMagicBead, 1); }), "14850");

    Reply(CMD_HandHuntingResult, std::vector{2, 3}, 1, 0);
    EXPECT_EQ(beads.huntLevels, (std::vector{2, 3}));
    Reply(CMD_HandHuntingResult, std::vector{4}, 0, 0);
    EXPECT_EQ(beads.huntLevels, (std::vector{2, 3}));
    EXPECT_TRUE(beads.huntFailed);
}

TEST_F(LuckAndBeads, PrizesAreTakenOutOfTheirCells)
{
    using Goods = std::vector<TreasureHouse::Goods>;
    TreasureHouse& house = RoleData<TreasureHouse>();
    Reply(CMD_LuckTableBag, 2, Goods(7, {Potion, 5, 1}));
    Reply(CMD_GetItemFromLuckBag, 2, 1, 1, 3);
    EXPECT_EQ(house.goods[6].count, 2);
    Reply(CMD_GetItemFromLuckBag, 2, 1, 1, 3);
    EXPECT_EQ(house.goods[6].item, -1);
    for (const auto& [row, column] : {std::pair(1, 2), {0, 5}, {-1, 6}, {5, 0}, {1 << 30, 4}})
        Reply(CMD_GetItemFromLuckBag, 2, row, column, 5);
    EXPECT_EQ(std::ranges::count(house.goods, Potion, &TreasureHouse::Goods::item), 6) << "there are no such cells";

    for (const int times : {-1, 51}) EXPECT_EQ(heard([&] { ModPlayer()->Request_TreasureHuntByTimes(times); }), "");
    Reply(CMD_TreasureHuntItemData, std::vector<int>{0, Ruby, -5, Potion});
    EXPECT_EQ(RoleData<TreasureHunt>().prizes, (std::vector<int>{Ruby, Potion}));
    Reply(CMD_TreasureHuntLog, 9, 0, 0, std::vector<TreasureFinds::Find>(300, {"阿木", Ruby}));
    EXPECT_EQ(RoleData<TreasureFinds>().all.size(), TreasureFinds::kMostLines);
    for (const bool isAsked : {false, true}) // else they would stand there twice
        EXPECT_EQ(heard([] { ModPlayer()->Request_TreasureHuntLog(); }).empty(), isAsked);

    Reply(CMD_CanDrawYBCount, -3);
    EXPECT_EQ(RoleData<PaidIngots>().waiting, 0);
}

TEST_F(LuckAndBeads, ThirtyMinutesOfDiggingAreEnough)
{
    for (const int minutes : {29, 30}) {
        hero.Begin(DEED::Dig);
        Reply(CMD_DigTime, minutes * 60'000);
        EXPECT_EQ(hero.Does(DEED::Dig), minutes < 30);
    }
}

TEST_F(LuckAndBeads, TreasuresLieOnlyInDungeons)
{
    table<_DBC_SCENE_COPY>(TBL_scene_copy, {"3001\t0\t0\t0\t0\t0\t0\t12"});
    hero.SetPosition({100.9F, 50.2F});
    const auto dig = [] { ModTreasure()->Response_FindTreasure(); };
    hero.m_nMapID = 1;
    EXPECT_EQ(heard(dig), "");
    hero.m_nMapID = 3'001;
    EXPECT_EQ(heard(dig), "52737, 12, 100, 50");
}
