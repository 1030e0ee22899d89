/*
 * Checks rules of the game world, most of them free functions that get all they need as arguments:
 * names of animations, whom one may attack, what is picked up or drunk, which skill comes next.
 * The cases stand in tables, and the index or name printed on failure tells which one broke. Where
 * a rule reads game tables, as for rides, sweeps and awards, the test loads them first. The skill
 * tests start from one plain fight and switch on just the settings they are about.
 */
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/TableNames.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/World/Character.h"
#include "Game/Object/World/CharacterLook.h"
#include "Tests/Game/Items.h"

using namespace test;

namespace {

constexpr int64_t kLong = 1'000'000;

// Two skills that are in reach, and a number of creatures around.
SFight Fighting(std::initializer_list<int> usable, int nearby = 0)
{
    SFight fight;
    fight.settings = {};
    for (int SystemSetting::* off :
         {&SystemSetting::IntelligentSeptember, &SystemSetting::Knifekill, &SystemSetting::Automaticflame,
          &SystemSetting::SkillBox1, &SystemSetting::SkillBox2, &SystemSetting::SkillBox3, &SystemSetting::SkillBox4})
        fight.settings.*off = 0;
    // The skills are copied into a vector, because the array behind an initializer list is gone
    // once the call has ended.
    fight.test = [skills = std::vector(usable)](int skill) {
        return std::ranges::find(skills, skill) != skills.end() ? CObject_Skill::Usable : CObject_Skill::NotLearnt;
    };
    fight.nearby = [nearby](int) { return nearby; };
    fight.automatic = true;
    // Skill 56 depends on this bit: with no states the calm warrior below gets -1.
    fight.states = 1U << 30;
    return fight;
}

} // namespace

TEST(WorldRules, NamesOfAnimations)
{
    // Directions go clockwise from 0, up. For 5 to 7, the left side, the pictures of the right
    // side are used and mirrored, so 6 is "attack_right" flipped. The dead have one picture and
    // are never flipped. Monsters fall back to "idle_down" for walking and being hit, yet
    // direction 7 still counts as mirrored. Direction -1 gives the one facing down.
    const struct {
        int action, direction;
        const char *player, *monster;
        bool mirrored;
    } cases[] = {
        {ACTION_Attack, 6, "attack_right", "attack_right", true},
        {ACTION_Idle, 5, "idle_right_down", "idle_right_down", true},
        {ACTION_Magic, 1, "magic_right_up", "magic_right_up", false},
        {ACTION_Dead, 6, "dead_up", "dead_up", false},
        {ACTION_Practice, 2, "idle_down", "idle_down", false},
        {ACTION_Walk, 0, "walk_up", "idle_down", false},
        {ACTION_BeAttacked, 7, "beattack_right_up", "idle_down", true},
        {ACTION_Run, -1, "run_down", "run_down", false},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(GetFaceActorName(c.action, c.direction), c.player);
        EXPECT_EQ(GetNPCFaceActorName(c.action, c.direction), c.monster);
        // Here the direction comes first, unlike in the two calls above. Both are plain ints, so a
        // swap would compile.
        EXPECT_EQ(GetNPCActorFlipX(c.direction, c.action), c.mirrored) << c.player;
    }
    _DBC_WEAPON_ACTORS sword{};
    // The last argument picks the set. Set 1 has its own idle and walk, but sitting takes the idle
    // of set 0, and so does set 2, which is empty.
    sword.sets[0].idle.frames = {4}, sword.sets[1].idle.frames = {5}, sword.sets[1].walk.frames = {6};
    EXPECT_EQ(GetFaceModel(sword, ACTION_Sit, 1).frames, 4);
    EXPECT_EQ(GetFaceModel(sword, ACTION_Idle, 1).frames, 5);
    EXPECT_EQ(GetFaceModel(sword, ACTION_Walk, 1).frames, 6);
    EXPECT_EQ(GetFaceModel(sword, ACTION_Walk, 2).frames, 4);
    EXPECT_EQ(GetActorTimes(ACTION_BeAttacked), 1);
    EXPECT_EQ(GetActorTimes(ACTION_Walk), -1);
    EXPECT_EQ(GetNPCActorPath(ACTION_Sit, "ArtRes/Monster"), "Player");
}

TEST(WorldRules, WhomThePlayerMayAttack)
{
    using A = SAttacker;
    // The guard differs from the wolf only by its template.
    const SCreature wolf, player{.type = NPC_Player}, pet{.type = NPC_Pet}, guard{.templateID = 966};
    const SCreature friendly{.type = NPC_Player, .teammate = true, .guild = 7, .camp = 2};
    const SCreature ally{.type = NPC_Player, .guild = 8, .common = 1}, evil{.type = NPC_Player, .pkValue = 1};
    const SCreature mine{.type = NPC_Pet, .mine = true};
    // An owner's protection passes to what he owns: the friend's pet is spared as he is. Guild 0
    // and camp 0 mean none, so two without a guild are not allies. Being common protects the ally
    // of guild 8 from guild 7. In mode 5 a stranger may be attacked, but one's own pet still may
    // not.
    const struct {
        const SCreature &whom, *owner;
        A attacker;
        bool may;
    } cases[] = {
        {wolf, nullptr, {A::Peace}, true},
        {player, nullptr, {A::Peace}, false},
        {pet, &player, {A::Peace}, false},
        {guard, nullptr, {A::Peace}, false},
        {friendly, nullptr, {A::Team}, false},
        {pet, &friendly, {A::Team}, false},
        {pet, nullptr, {A::Team}, true},
        {player, nullptr, {A::Team}, true},
        {friendly, nullptr, {A::Guild, 7}, false},
        {ally, nullptr, {A::Guild, 7}, false},
        {guard, &friendly, {A::Guild, 7}, false},
        {guard, &player, {A::Guild, 0}, true},
        {player, nullptr, {A::Evil}, false},
        {evil, nullptr, {A::Evil}, true},
        {friendly, nullptr, {A::Camp, 0, 2}, false},
        {pet, &friendly, {A::Camp, 0, 2}, false},
        {friendly, nullptr, {A::Camp, 0, 0}, true},
        {mine, nullptr, {5}, false},
        {player, nullptr, {5}, true},
    };
    for (size_t i = 0; i < std::size(cases); ++i)
        EXPECT_EQ(IsAttackObj(cases[i].whom, cases[i].owner, cases[i].attacker), cases[i].may) << i;

    EXPECT_TRUE(CanBeChosen(player) && CanBeChosen(pet) && CanBeChosen(wolf));
    // Joined by "or", so each of the four has to be refused.
    EXPECT_FALSE(CanBeChosen(mine) || CanBeChosen(guard) || CanBeChosen({.type = NPC_Stall}) ||
                 CanBeChosen({.alive = false}));
}

TEST(WorldRules, WhatIsPickedUp)
{
    SystemSetting only45 = {}, all = {};
    // With all equipment off, the boxes for 45 and 55 decide: level 40 stays on the ground and
    // level 45 is taken.
    only45.AllEquipment = 0, only45.Equipment45 = only45.Equipment55 = 1;
    const auto settings = [](int slow, int fast) {
        SystemSetting set;
        set.SustainedDrug = slow, set.InstantReturndrugs = fast;
        return set;
    };
    enum { Equipment = 1, Slow = 103, Fast = 104, Stone = 107 };
    // Each kind of drug follows its own setting: 103 the sustained one and 104 the instant one.
    // The stone is taken whatever these two say.
    const struct {
        int kind, level;
        SystemSetting settings;
        bool taken;
    } cases[] = {
        {Equipment, 1, all, true},        {Equipment, 40, only45, false},   {Equipment, 45, only45, true},
        {Slow, 0, settings(1, 0), true},  {Fast, 0, settings(1, 0), false}, {Stone, 0, settings(1, 0), true},
        {Fast, 0, settings(0, 1), true},  {Slow, 0, settings(0, 0), false}, {Stone, 0, settings(0, 0), true},
        {Stone, 0, settings(1, 1), true},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        _DBC_ITEM_TEMPLATE item{};
        item.type = {cases[i].kind}, item.level = {cases[i].level};
        EXPECT_EQ(IsCanPickUpItem(item, cases[i].settings), cases[i].taken) << i;
    }
}

TEST(WorldRules, WhenSomethingIsDrunk)
{
    SystemSetting settings;
    settings.HPAutomaticTransmission = 1, settings.UseMoon = 0;
    // The four numbers are health, its maximum, mana and its maximum. The order of the rules
    // counts, since vectors are compared place by place: 0, 3, 2 is not 0, 2, 3.
    EXPECT_EQ(ProtectRulesFor(ThePlayer, {19, 100, 100, 100}, settings), (std::vector{0, 3, 2}));
    EXPECT_EQ(ProtectRulesFor(ThePlayer, {79, 100, 49, 100}, settings), (std::vector{3, 4}));
    // This is 85 percent, so nothing is drunk. Multiplied by 100, such numbers no longer fit into
    // 32 bits.
    EXPECT_EQ(ProtectRulesFor(ThePlayer, {1'700'000'000, 2'000'000'000, 1, 1}, settings), std::vector<int>());
    // The companion has rules of his own, 6 to 9, and shares none with the player.
    EXPECT_EQ(ProtectRulesFor(HisCompanion, {1, 100, 1, 100}, settings), (std::vector{6, 7, 8, 9}));
}

TEST(WorldRules, SkillsOfAFight)
{
    const auto with = [](SFight fight, std::initializer_list<int SystemSetting::*> on) {
        for (int SystemSetting::* setting : on) fight.settings.*setting = 1;
        return fight;
    };
    using S = SystemSetting;
    // With three creatures near, the warrior changes from 3 to 4; with two he keeps to 3.
    EXPECT_EQ(ChooseWarriorSkill(with(Fighting({3, 4}, 3), {&S::SkillBox1, &S::SkillBox2})).skill, 4);
    EXPECT_EQ(ChooseWarriorSkill(with(Fighting({3, 4}, 2), {&S::SkillBox1, &S::SkillBox2})).skill, 3);
    EXPECT_EQ(ChooseWarriorSkill(Fighting({})).skill, 0);
    // The same three skills are usable in all three lines, so the settings alone decide.
    // WinnerRage goes before Knifekill.
    EXPECT_EQ(ChooseWarriorSkill(with(Fighting({6, 56, 159}, 5), {&S::IntelligentSeptember})).skill, 6);
    EXPECT_EQ(ChooseWarriorSkill(with(Fighting({6, 56, 159}, 5), {&S::Knifekill})).skill, 159);
    EXPECT_EQ(ChooseWarriorSkill(with(Fighting({6, 56, 159}, 5), {&S::WinnerRage, &S::Knifekill})).skill, 56);
    SFight shielded = with(Fighting({159}), {&S::Knifekill});
    // The buff is 30054: 54 in the lower four digits and 3 above them. While it lasts, 159 is not
    // used again, though it is ready.
    shielded.buffs = {54 + 10'000 * 3};
    EXPECT_EQ(ChooseWarriorSkill(shielded).skill, 0);
    SFight calm = Fighting({56});
    // Without the state bit the answer is -1 and not 0, as it is for a warrior who has no skill at
    // all. The ultimate flag makes up for the missing bit.
    calm.states = 0;
    EXPECT_EQ(ChooseWarriorSkill(calm).skill, -1);
    calm.ultimate = true;
    EXPECT_EQ(ChooseWarriorSkill(calm).skill, 56);

    // The mage needs four creatures near to change from 7 to 11, one more than the warrior needs
    // for his change.
    EXPECT_EQ(ChooseMageSkill(with(Fighting({7, 11}, 3), {&S::SkillBox1, &S::SkillBox3})).skill, 7);
    EXPECT_EQ(ChooseMageSkill(with(Fighting({7, 11}, 4), {&S::SkillBox1, &S::SkillBox3})).skill, 11);
    // Too little mana gives -1 as well.
    SFight tired = with(Fighting({}), {&S::SkillBox1});
    tired.test = [](int) { return CObject_Skill::NoMp; };
    EXPECT_EQ(ChooseMageSkill(tired).skill, -1);
    SFight crowded = with(Fighting({8}), {&S::Knifekill});
    // The shove waits for more than 10000: at exactly that it is still refused, one later it is
    // used.
    crowded.weakerNear = true, crowded.sinceShove = 10'000;
    EXPECT_EQ(ChooseMageSkill(crowded).skill, -1);
    crowded.sinceShove = 10'001;
    EXPECT_EQ(ChooseMageSkill(crowded).skill, 8);

    // Skill 19 needs a target that is not yet poisoned. Once it is, 20 is held back while 19 is
    // ready and used only when 19 is cooling down.
    SFight taoist = with(Fighting({19, 20}), {&S::SkillBox1, &S::SkillBox2});
    EXPECT_EQ(ChooseTaoistSkill(taoist).skill, -1);
    taoist.hasTarget = true;
    EXPECT_EQ(ChooseTaoistSkill(taoist).skill, 19);
    taoist.isPoisoned = true;
    EXPECT_EQ(ChooseTaoistSkill(taoist).skill, -1);
    taoist.test = [](int skill) { return skill == 19 ? CObject_Skill::CoolingDown : CObject_Skill::Usable; };
    EXPECT_EQ(ChooseTaoistSkill(taoist).skill, 20);
    // Skill 27 is used only while there is no pet; with one, 21 does not step in either.
    SFight alone = with(Fighting({21, 27}), {&S::IntelligentSeptember});
    EXPECT_EQ(ChooseTaoistSkill(alone).skill, 27);
    alone.pets = 1;
    EXPECT_EQ(ChooseTaoistSkill(alone).skill, -1);
}

TEST(WorldRules, ASkillCanBeUsed)
{
    _DBC_SKILL blow{}, rage{};
    blow.coolDown = {300}, rage.id = {56};
    _DBC_SKILL_LEVEL level{};
    level.mp = {10};
    const SSkillUse::Caster caster{.mp = 10};
    // The two times are those since this skill and since any skill was used. The first has to
    // reach 500 even though the row says 300, the second 300. Mana may be just enough: 10 of 10
    // works, 9 does not. Skill 56 needs no level row, only an enraged caster.
    const struct {
        SSkillUse use;
        CObject_Skill::USE expected;
    } cases[] = {
        {{&blow, &level, kLong, kLong, caster}, CObject_Skill::Usable},
        {{&blow, &level, 499, kLong, caster}, CObject_Skill::CoolingDown}, // never below half a second
        {{&blow, &level, kLong, 299, caster}, CObject_Skill::CommonCoolDown},
        {{&blow, &level, kLong, kLong, {}}, CObject_Skill::NoCaster},
        {{&blow, &level, kLong, kLong, SSkillUse::Caster{.mp = 9}}, CObject_Skill::NoMp},
        {{&blow, &level, kLong, kLong, SSkillUse::Caster{.mp = 10, .states = 1 << 17}}, CObject_Skill::Forbidden},
        {{&rage, nullptr, kLong, kLong, caster}, CObject_Skill::NoRage},
        {{&rage, nullptr, kLong, kLong, SSkillUse::Caster{.enraged = true}}, CObject_Skill::Usable},
    };
    for (size_t i = 0; i < std::size(cases); ++i) EXPECT_EQ(IsCanUseSkill(cases[i].use), cases[i].expected) << i;
}

TEST(WorldRules, StepsAndStarsOfARide)
{
    // Stars go from 1 to 10 within a step, so level 10 is still step 0 with ten stars and 11 is
    // step 1 with one. Level 45 is 4 * 10 + 5. Level 0 has neither.
    for (const auto& [level, step, star] : {std::array{0, 0, 0}, {1, 0, 1}, {10, 0, 10}, {11, 1, 1}, {45, 4, 5}}) {
        EXPECT_EQ(GetRideStep(level), step);
        EXPECT_EQ(GetRideStar(level), star);
    }
    loadTables({{TBL_Ride_Step, "Data/Ride_Step.txt"}});
    constexpr int own = 1, lent = 21;
    // The array holds ints only, so whether it glows is written as 0 or 1. The two rides begin at
    // different levels, 5 and 105.
    for (const auto& [level, ride, glows] :
         {std::array{4, own, 0}, {5, own, 1}, {11, own, 1}, {104, lent, 0}, {105, lent, 1}})
        EXPECT_EQ(DoesOwnRideGlow(level, ride), glows != 0) << level;
    EXPECT_FALSE(DoesRideGlow(11));
    CRideMgr rides;
    rides.NewRide(7).state = 1;
    // Asking for the same ride again must return the record that is there, with its state, and not
    // an empty one.
    EXPECT_EQ(rides.NewRide(7).state, 1);
}

TEST_F(ItemTest, TheJournalOfASweep)
{
    loadTables({{TBL_pata, "Data/pata.txt"}});
    CSaoDangData sweep;
    sweep.Init(12, {.usedTimes = 2, .allTimes = 10});
    EXPECT_EQ(sweep.NextSeconds(), 1500);
    sweep.Begin(1500);
    // Each award is a kind, an id and a count; kind 0 is an item and 2 is experience. The sum adds
    // equal ones over both rounds: 2 + 2 rubies and 50 + 50 experience. Kind 1 does not show up in
    // it.
    sweep.awards = {{{0, Ruby, 2}, {2, 0, 50}}, {{1, 5, 1}, {2, 0, 50}, {0, Ruby, 2}}};
    EXPECT_EQ(sweep.getAllAward(), "物品：红宝石X4\\n经验：100\\n");
    // Rounds are counted from 0, so 2 is shown as the third, the one now running. The whole
    // journal of a running sweep is the finished rounds followed by this line.
    EXPECT_EQ(sweep.getOneLogInfo(2, true), "挑战{002【幽谷】}{004第3次\\n}扫荡中...");
    const std::string done = sweep.getLogInfo(false);
    EXPECT_EQ(sweep.getLogInfo(true), done + sweep.getOneLogInfo(2, true));
    EXPECT_NE(done.find("第2次\\n}副本奖励\\n经验：50\\n"), done.npos);

    CRememberSelect choices;
    // A choice outside the known ones is dropped: it is not remembered and does not disturb the
    // others.
    choices.Remember(REMEMBER_SELECT(300), true);
    choices.Remember(REMEMBER_Pata2Practice, true);
    EXPECT_TRUE(choices.IsRemember(REMEMBER_Pata2Practice));
    EXPECT_FALSE(choices.IsRemember(REMEMBER_SELECT(300)));
}

TEST_F(ItemTest, LinesOfAwards)
{
    // The text is a small table: a line of types, a line of names, then the rows. The amount goes
    // where the last column has %d.
    CDataBaseSystem::ReLoadData(
        TBL_QuestAward, "INT\tSTRING\tSTRING\tSTRING\nid\ta\tb\tc\n2\texp.png\t经验\t经验%d点\n", "QuestAward.txt");
    const SAwardLine item = CObject_Quest::GetAwardInfo(0, Ruby, 3),
                     experience = CObject_Quest::GetAwardInfo(2, 500, 1);
    // Icon and text are joined so that one comparison covers both. Kind 0 takes them from the
    // item, kind 2 from the row above, and kind 9 has no row and gives an empty text.
    EXPECT_EQ(item.icon + item.text, "ArtRes/icon/item/ruby@2x.png物品:红宝石 x 3");
    EXPECT_EQ(experience.icon + experience.text, "exp.png经验500点");
    EXPECT_EQ(CObject_Quest::GetAwardInfo(9, 1, 1).text, "");
    // The number is split into its single bits: 0x205 is 512 + 4 + 1, and the smallest comes
    // first.
    EXPECT_EQ(CChatSystem::GetSystemType(0x205), (std::vector{1, 4, 512}));
}
