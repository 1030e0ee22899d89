/*
 * Follows the hero's companions from the replies that bring them to the requests that change them.
 * Most tests put replies in by hand and look at the list of companions, at the bags and at the
 * table of known items, which have to agree on where a piece is. The last test plays through a
 * whole life in the town, where requests are sent and their effects waited for.
 */
#include "Game/Object/Companion/HeroSystem.h"

#include "Engine/Base/StoredSettings.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/RoleData.h"
#include "Tests/Game/Items.h"
#include "Tests/World/HeardFixture.h"

namespace test {

// Two companions are there at the start: 7 with level 40 and 8 with level 12, both resting and
// with nothing on.
class HeroSystemTest : public ItemTest {
protected:
    HeroSystemTest()
    {
        // The modules have to run before the first reply, as they are what takes it in.
        StartModules();
        // With no companion chosen, the first to arrive is taken as the one to call, so 7 must
        // come before 8.
        CDefaultCallHero::hero = 0;
        Reply(CMD_AddHero, 7, Hero_Obj::Resting, "云儿", 1, 40, 0, 1, 1, 90, 30, 0, 10, 100, 0);
        Reply(CMD_AddHero, 8, Hero_Obj::Resting, "石头", 2, 12, 0, 0, 3, 50, 60, 0, 0, 80, 0);
    }
    ~HeroSystemTest() override { GetHeroSystem()->Release(); }

    // Where an item is, of all the places that there are.
    static std::string placeOf(int64_t id)
    {
        std::string places;
        for (const BAG_TYPE type : {BAG_Main, BAG_Equipment, BAG_Warehouse})
            for (const CObject_Item* item : ItemsOf(type))
                if (item->id == id) places += "bag" + std::to_string(type) + " ";
        for (const Hero_Obj& hero : GetHeroSystem()->heroes)
            for (int pos = 1; pos <= Hero_Obj::kSlots; ++pos)
                if (const CObject_Item* item = hero.GetHeroItemByPos(pos); item && item->id == id)
                    places += hero.name + std::to_string(pos) + " ";
        // A known item lies somewhere and an unknown one nowhere. This catches both a piece that
        // was forgotten in the table and a place that still points to a removed one.
        EXPECT_EQ(FindItem(id) != nullptr, !places.empty()) << "known, and nowhere";
        return places;
    }

    static void worn(CMD reply, int hero, int64_t id, int tid)
    {
        Reply(reply, hero, std::vector<ItemRow>{{.id = id, .tid = tid, .count = 1}});
    }
};

TEST_F(HeroSystemTest, TheFirstComesWhenCalledAndNobodyComesTwice)
{
    EXPECT_EQ(CDefaultCallHero::hero, 7);
    // A second companion with the same id is dropped whole, so the name of the first stays.
    Reply(CMD_AddHero, 7, Hero_Obj::Resting, "另一个", 1, 1, 0, 1, 1, 1, 1, 0, 0, 0, 0);
    ASSERT_EQ(GetHeroSystem()->heroes.size(), 2);
    EXPECT_EQ(GetHeroSystem()->GetHero(7)->name, "云儿");
    Reply(CMD_DeleteHero, 7, 0);
    EXPECT_TRUE(GetHeroSystem()->GetHero(7)) << "refused";
    Reply(CMD_DeleteHero, 7, 1);
    EXPECT_FALSE(GetHeroSystem()->GetHero(7));
}

TEST_F(HeroSystemTest, HisValuesComeInTheirOrder)
{
    // After the seven plain values come five pairs of least and most, 1 to 10, and then four
    // single values, 11 to 14. The third pair is 5 and 6, so its upper end is 6.
    Reply(CMD_SetHeroDetailInfo, 8, 13, 1, 51, 61, 700, 500, 600, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 0, 0,
          0, 0, 0, 0);
    const Hero_Obj& hero = *GetHeroSystem()->GetHero(8);
    EXPECT_EQ((std::array{hero.level, hero.circle, hero.hp, hero.mp, hero.power, hero.maxHp, hero.maxMp}),
              (std::array{13, 1, 51, 61, 700, 500, 600}));
    EXPECT_EQ(hero.attributes.ranges[2].max, 6);
    EXPECT_EQ(hero.attributes.singles, (std::array{11, 12, 13, 14}));
}

TEST_F(HeroSystemTest, SkillsAreLearntIntoTheirSlotsAndRenewed)
{
    Hero_Obj& hero = *GetHeroSystem()->GetHero(7);
    Reply(CMD_HeroLearnSkill, 7, 101, 1, 1, 0, 50);
    Reply(CMD_HeroLearnSkill, 7, 102, 16, 1, 0, 50);
    Reply(CMD_HeroLearnSkill, 7, 103, 1, 1, 0, 50);
    ASSERT_EQ(hero.Skills().size(), 1) << "there is no sixteenth slot, and the first is taken";
    Reply(CMD_HeroSkillUpLevel, 7, 101, 2, 5, 80);
    // The reply carries the new total and not a gain: 9 replaces the 5 from the level before and
    // isn't added to it.
    Reply(CMD_HeroAddSkillExp, 7, 101, 9);
    // Skill 103 found its slot taken and was never learnt, so its experience goes nowhere.
    Reply(CMD_HeroAddSkillExp, 7, 103, 9);
    const CHeroSkill* skill = hero.GetHeroSkillBySlot(1);
    EXPECT_EQ((std::array{skill->id, skill->level, skill->exp, skill->maxExp}), (std::array{101, 2, 9, 80}));
}

// A piece is in one place after each reply, or gone.
TEST_F(HeroSystemTest, APieceGoesFromTheBagOntoHimAndBack)
{
    CObject_Bag::GetBag(BAG_Main)->AddItem(know(1, Sword));
    CObject_Bag::GetBag(BAG_Main)->AddItem(know(2, SteelSword));
    worn(CMD_HeroTakeOnEquip, 7, 1, Sword);
    EXPECT_EQ(placeOf(1), "云儿1 ");
    worn(CMD_HeroTakeOnEquip, 7, 2, SteelSword);
    // Both swords belong in slot 1. The old one isn't put back into the bag by this reply, so it
    // is gone until the server sends it again.
    EXPECT_EQ(placeOf(2), "云儿1 ") << "it takes the place of the other";
    EXPECT_EQ(placeOf(1), "");
    // The sword passes straight from one companion to the other; it must leave slot 1 of the
    // first.
    worn(CMD_HeroTakeOnEquip, 8, 2, SteelSword);
    EXPECT_EQ(placeOf(2), "石头1 ");

    // The server may put the piece into the bag before it says that it was taken off. The second
    // reply must then not remove it from the bag.
    ReceiveItem(CMD_AddItem, {.id = 2, .tid = SteelSword, .count = 1});
    worn(CMD_HeroTackOffEquip, 8, 2, SteelSword);
    EXPECT_EQ(placeOf(2), "bag0 ") << "the bag had it first";

    worn(CMD_SendHeroItem, 7, 3, Ring);
    EXPECT_EQ(placeOf(3), "云儿8 ");
    // No bag has received the ring, so taking it off removes it from the table of known items as
    // well.
    worn(CMD_HeroTackOffEquip, 7, 3, Ring);
    EXPECT_EQ(placeOf(3), "") << "nobody has taken it";

    worn(CMD_SendHeroItem, 8, 4, Robe);
    // The place for stones points at companion 8 and has to be cleared with him.
    RoleData<StonePlace>() = {8, 3};
    Reply(CMD_DeleteHero, 8, 1);
    EXPECT_EQ(placeOf(4), "") << "it goes with him";
    EXPECT_EQ(RoleData<StonePlace>().hero, 0) << "no stones are set for him";
}

TEST_F(HeroSystemTest, OutOfAFullBagHeChangesHisSword)
{
    worn(CMD_SendHeroItem, 7, 1, Sword);
    // Fills the bag until it takes no more.
    for (int64_t id = 2; CObject_Bag::GetBag(BAG_Main)->AddItem(know(id, SteelSword)); ++id) {}
    // The first sword has no cell while the bag is full. It must be kept until the second goes
    // onto the companion and frees one.
    ReceiveItem(CMD_AddItem, {.id = 1, .tid = Sword, .count = 1});
    worn(CMD_HeroTackOffEquip, 7, 1, Sword);
    worn(CMD_HeroTakeOnEquip, 7, 2, SteelSword);
    EXPECT_EQ(placeOf(2), "云儿1 ");
    EXPECT_EQ(placeOf(1), "bag0 ") << "in the cell that the other has left";
}

TEST_F(HeroSystemTest, AnotherPlayersCompanionIsShownWithWhatHeWears)
{
    // A sex of -1 says that the player has no companion, whatever the other values are.
    const auto look = [](int sex, int skill) {
        Reply(CMD_LookOtherHero, 1, 2, "青衣", int64_t(0), int64_t(0), sex, 3, 0, 44, 2, 10, 20, 900, 100, 200, 1, 2, 3,
              4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 70, 0, 0, 0, 0, 0,
              std::vector<_OtherHeroAttribute::SKILL>{{skill, 0, 4}},
              std::vector<ItemRow>{{.id = 50, .tid = Sword, .count = 1}});
    };
    look(1, 101);
    // The reference stays good for the second look, because the reply fills the same record again.
    const auto& hero = RoleData<_OtherHeroAttribute>();
    EXPECT_EQ(hero.name, "青衣");
    EXPECT_EQ((std::array{hero.level, hero.circle, hero.maxHp, hero.power, hero.body}),
              (std::array{44, 2, 100, 900, 70}));
    EXPECT_EQ(hero.attributes.singles[3], 14);
    EXPECT_EQ(hero.skills[0].id, 101);
    EXPECT_EQ(RoleData<KnownItems>().otherHeroItems.size(), 1);
    // The skills and the sword of this reply must be ignored, and those of the first look cleared.
    look(-1, 102);
    EXPECT_EQ(hero.job, 0) << "the next player has none";
    EXPECT_TRUE(RoleData<KnownItems>().otherHeroItems.empty());
}

class CompanionsInTheTown : public HeardTest {
protected:
    CompanionsInTheTown() : HeardTest(kTown)
    {
        loadItems();
        CDefaultCallHero::hero = 1; // so that nothing is stored
    }
    ~CompanionsInTheTown() override
    {
        GetHeroSystem()->Release();
        CObject_Bag::Release();
        ReleaseRoleData();
    }
};

TEST_F(CompanionsInTheTown, LiveAsTheirPlayerWishes)
{
    constexpr int id = 1, other = 2, skill = 20;
    constexpr int64_t sword = 8'011;
    CModGirl& ask = *ModGirl();
    // He is looked up anew at each use, as he isn't there before the first step and his record may
    // move when the list changes.
    const auto one = [] { return GetHeroSystem()->GetHero(id); };
    // The slot and the table must hold the same object, not two with the same id.
    const auto wears = [&](int pos) { return one()->GetHeroItemByPos(pos) == FindItem(sword); };
    // Each step pairs a request with the state that shows its success, and builds on the steps
    // before: the sword must be in the bag before he can be armed. Rebirth stands last because it
    // uses up the other companion.
    const struct {
        const char* what;
        std::function<void()> ask;
        std::function<bool()> comes;
    } life[] = {
        {"they come", [&] { ask.Request_GetHeroList(); }, [&] { return one() && one()->power > 0; }},
        {"the bag", [] { ModItem()->Response_ObtainBagItems(BAG_Main); }, [] { return FindItem(sword); }},
        {"called", [&] { ask.Request_ApplySetHeroState(id, Hero_Obj::Summoned); },
         [&] { return one()->state == Hero_Obj::Summoned; }},
        {"armed", [&] { ask.Request_TakeOnHeroEquip(id, sword); }, [&] { return wears(1); }},
        {"disarmed", [&] { ask.Request_TakeOffHeroEquip(id, sword); },
         [&] { return !one()->GetHeroItemByPos(1) && CObject_Bag::GetBag(BAG_Main)->GetItem(sword); }},
        {"taught", [&] { ask.Request_HeroLearnSkill(id, skill, 1, 1), ask.Request_HeroUpgrandSkill(id, skill, 1); },
         [&] { return one()->IsLearnSkill(skill) && one()->GetHeroSkill(skill)->level == 2; }},
        {"renamed", [&] { ask.Request_ChangeHeroName(id, "小云"); }, [&] { return one()->name == "小云"; }},
        {"reborn", [&] { ask.Request_Circel(id, other); },
         [&] { return one()->circle == 1 && !GetHeroSystem()->GetHero(other); }},
    };
    for (const auto& step : life) {
        step.ask();
        // A failed step ends the test, since the later ones read what it should have brought.
        ASSERT_TRUE(Comes(step.comes)) << step.what;
    }
}

} // namespace test
