/*
 * Covers what a player is told about raising a skill: what it costs, the text of this level and
 * the next, and which button is offered. The functions take the skill, its table rows and the
 * player as arguments, so the cases need no tables and no running game. Texts are compared whole,
 * with their colour codes.
 */
#include "Game/Object/Skill/SkillGrowth.h"

#include "Engine/Base/Records/Skill.h"
#include "Game/Object/Role/MySelf.h"

TEST(SkillGrowth, ItsPlaceSaysWhatRaisesASkill)
{
    enum { Mage = 2, Item = 1'703 };
    using R = SkillRaise;
    // The place decides what is taken: an item at 0 and 2, with ingots in its stead when it is
    // lacking, or a book when no item is named. Books end with the level: place 0 still has one at
    // level 4 but none at 5, place 4 has one at 2 but none at 3. Job 9 has no books.
    const struct {
        SkillToRaise skill;
        R raise;
    } cases[] = {
        {{.level = 1, .job = Mage, .place = 0, .count = 5, .item = Item, .hasItem = true}, {R::Item, Item}},
        {{.level = 1, .job = Mage, .place = 2, .count = 5, .item = Item}, {R::Ingots, Item}},
        {{.level = 4, .job = Mage, .place = 0, .count = 5}, {R::FirstBook, 714}},
        {{.level = 5, .job = Mage, .place = 0, .count = 5}, {}},
        {{.level = 2, .job = Mage, .place = 4, .count = 5}, {R::LastBook, 1'750}},
        {{.level = 3, .job = Mage, .place = 4, .count = 5}, {}},
        {{.level = 1, .job = 1, .place = 0, .count = 1}, {R::FirstBook, 706}},
        {{.level = 1, .job = 9, .place = 0, .count = 1}, {}},
    };
    // The difference of the addresses is the index of the case that failed.
    for (const auto& c : cases) EXPECT_EQ(HowToRaise(c.skill), c.raise) << &c - cases;
    EXPECT_EQ(RebirthBook(3, 1), 1'751);
}

TEST(SkillGrowth, ItsTextsTellWhatIsLackingAndWhatItTakes)
{
    const _DBC_SKILL_LEVEL row{.description = {"灼伤"},
                               .coolDown = {999},
                               .castTime = {1'500},
                               .needLevel = {40},
                               .needCircle = {1},
                               .mp = {4},
                               .distance = {7},
                               .rage = {100}};
    // Times are in milliseconds and cut to whole seconds, so 999 shows as 0 and 1500 as 1. The
    // line breaks are a backslash and an "n" as two characters, not real ones.
    const std::string use = "冷却时间：0秒\\n吟唱时间：1秒\\n魔法消耗：4\\n";
    const std::string rage = "怒气消耗：100", effect = "{007技能效果：灼伤}";
    const SMySelf newcomer{.level = 39}, reborn{.level = 40, .circle = 1};

    // A learnt skill lists no requirements. One not yet learnt shows those the player lacks in
    // {001} and a rebirth he has in {002}, while a level he has reached is left out.
    EXPECT_EQ(SkillStory(row, 3, true, newcomer), "技能等级：3\\n" + use + "{009" + rage + "}\\n" + effect);
    EXPECT_EQ(SkillStory(row, 1, false, newcomer),
              "技能等级：1\\n{001需要等级：40}\\n{001需要转生次数：1}\\n释放距离：7码\\n" + use + rage + "\\n" +
                  effect);
    EXPECT_EQ(SkillStory(row, 1, false, reborn),
              "技能等级：1\\n{002需要转生次数：1}\\n释放距离：7码\\n" + use + rage + "\\n" + effect);
    EXPECT_EQ(NextLevelStory(&row, 4, newcomer),
              "{038下一等级：4}\\n需要等级：40\\n{001需要转生次数：1}\\n" + use + "{009" + rage + "}\\n" + effect);
    EXPECT_EQ(NextLevelStory(nullptr, 5, newcomer), "恭喜您！该技能已经达到最高等级，凭借它您可以纵意江湖！");
}

TEST(SkillGrowth, OneButtonOrTheBarStandsBelow)
{
    constexpr int sweep = 4, ultimate = 57, rebirth = 160;
    // The two rows differ only in the item: with 1 the sweep offers experience, with 1703 a level.
    // An unlearnt skill can be studied only if there is a next row, and even then not each skill
    // can: the ultimate offers nothing.
    const _DBC_SKILL_LEVEL byItem{.item = {1'703}}, byUse{.item = {1}};
    using enum SkillOffer;
    EXPECT_EQ(OfferFor(sweep, true, byUse, &byUse), Experience);
    EXPECT_EQ(OfferFor(sweep, true, byItem, &byUse), LevelUp);
    EXPECT_EQ(OfferFor(ultimate, true, byUse, &byUse), LevelUp);
    EXPECT_EQ(OfferFor(rebirth, false, byUse, &byUse), Study);
    EXPECT_EQ(OfferFor(rebirth, false, byUse, nullptr), Nothing);
    EXPECT_EQ(OfferFor(ultimate, false, byItem, &byItem), Nothing);
}
