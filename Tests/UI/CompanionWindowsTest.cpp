// What companions learn, and how one is reborn for another.
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Companion/HeroSkillState.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class CompanionWindowsTest : public ItemWindowTest {
protected:
    enum { Warrior = 1, Mage = 2, Pill = 832, Book = 833, Fireball = 84 };
    ~CompanionWindowsTest() override { GetHeroSystem()->Release(); }

    static void come(int id, int job, int circle = 0, int level = 40, int kind = 1)
    {
        GetHeroSystem()->AddHero({.id = id, .kind = kind, .level = level, .circle = circle, .job = job});
    }
    template <class... V> void reply(CMD command, const V&... values) // and the main loop tells of it
    {
        Reply(command, values...);
        Announce(UIEvent::Reply, int(command));
        pass(0.1);
    }
};

class HeroSkillTest : public CompanionWindowsTest {
protected:
    CtrlRef slot(int n) { return skills.Ctrl(Numbered{"Skill_"}[n], "ButtonSmallGrid"); }
    std::string says(const char* label) { return skills.Ctrl(label).Caption(); }
    std::string press(const char* button) // and what comes of it
    {
        return outcome([&] { KitTest::press(skills.Ctrl(button)); });
    }
    using KitTest::press;
    CUIState& skills = window(WND_HeroSkillState);
};

class HeroLifeTest : public CompanionWindowsTest {
protected:
    void openFor(int id)
    {
        Open(WND_HeroChangeLife, id);
        settle();
    }
    std::string start()
    {
        return outcome([&] { press(life.Ctrl("Button_Start")); });
    }
    CUIState& life = window(WND_HeroChangeLife);
};

} // namespace

TEST_F(HeroSkillTest, ASkillIsLearntAndRaisedToTheTop)
{
    come(7, Mage);
    Open(WND_HeroSkillState);
    settle();
    EXPECT_EQ(says("SkillName") + says("SkillLevel") + says("skill_num"), "火球等级:00/9999");
    EXPECT_EQ(says("NeedIngot"), "需要60元宝");
    EXPECT_EQ(press("Button_LearnSkill"), "52237, 7, 84, 1, 0");
    press(slot(1));
    EXPECT_EQ(press("Button_LearnSkill"), "") << "one book is enough for the same skill";
    press(skills.Ctrl("Button_UseIngot"));

    reply(CMD_HeroLearnSkill, 7, int(Fireball), 1, 2, 30, 100);
    EXPECT_EQ(slot(1)["Name"].Caption(), "等级2");
    EXPECT_EQ(says("Front_NowLevel") + says("Front_NextLevel") + says("skill_num"), "2330/100");
    EXPECT_EQ(skills.Ctrl("skill_exp").Get<ATTR_PERCENTAGE>(), 30);
    EXPECT_EQ(says("NeedIngot"), "需要15元宝");
    put(1, Pill);
    Announce(UIEvent::UpdateItem);
    settle();
    EXPECT_EQ(says("NeedIngot"), "需要0元宝");
    EXPECT_EQ(press("Button_UpGrandSkill"), "52239, 7, 84, 1");
    EXPECT_EQ(press("Button_UpGrandSkill"), "") << "the next pill costs ingots";
    CObject_Bag::DeletePropByID(1);
    Announce(UIEvent::UpdateItem);
    reply(CMD_HeroSkillUpLevel, 7, int(Fireball), 2, 40, 100);
    EXPECT_EQ(press("Button_UpGrandSkill"), "") << "and he hasn't read how many";

    reply(CMD_HeroSkillUpLevel, 7, int(Fireball), 3, 0, 0);
    EXPECT_EQ(says("RedNextInfor"), "您的英雄技能已经到最高等级！");
    EXPECT_EQ(says("Front_NextLevel") + says("skill_num"), "");
    EXPECT_EQ(skills.Ctrl("skill_exp").Get<ATTR_PERCENTAGE>(), 100);

    const struct {
        int hero = 7, skill = Fireball, slot = 1, level = 2, exp = 0, maxExp = 100, state = 0;
    } again;
    reply(CMD_SendHeroSkill, std::vector{again});
    EXPECT_EQ(slot(1)["Name"].Caption(), "等级2") << "after a lost line it comes behind all else";
}

TEST_F(HeroSkillTest, WhatIsntShownIsntLearnt)
{
    come(7, Mage);
    come(8, 9);                         // a job that nobody has
    come(9, Warrior, 0, 40, 1'000'000); // without a portrait
    Open(WND_HeroSkillState);
    settle();
    press(slot(8));
    EXPECT_TRUE(skills.Ctrl("SkillNotice").Get<ATTR_VISIBLE>());
    press(slot(9)); // empty
    EXPECT_EQ(press("Button_LearnSkill"), "52237, 7, 137, 8, 0");

    press(skills.Ctrl("HeroButton2"));
    EXPECT_EQ(says("SkillName") + says("SkillLevel") + says("RedInfor") + says("NeedIngot"), "");
    for (const char* button : {"Button_LearnSkill", "Button_UpGrandSkill", "SkillNotice", "ItemGrid"})
        EXPECT_FALSE(skills.Ctrl(button).Get<ATTR_VISIBLE>()) << button;
    EXPECT_EQ(press("HeroButton4"), "您还没有英雄");
    press(skills.Ctrl("HeroButton3"));
    press(slot(1));
    EXPECT_EQ(says("SkillName"), "开山斩");
    reopen(WND_HeroSkillState);
    EXPECT_EQ(says("SkillName"), "火球") << "the first of them again";
}

TEST_F(HeroSkillTest, WhatElseHeCouldLearnSaysWhichBookItTakes)
{
    come(7, Mage);
    Open(WND_HeroSkillState);
    settle();
    const CtrlRef first = skills.Ctrl("LearnSkill_1"), material = skills.Ctrl("ItemGrid");
    EXPECT_FALSE(first.Get<ATTR_VISIBLE>());
    EXPECT_EQ(material.Get<ATTR_PARAM_INT64>(), Pill);
    HeroSkillState()->OfferSkills({80});
    press(first["ButtonSmallGrid"]);
    EXPECT_TRUE(manager.IsFormShow(WND_SkillTooltip));
    EXPECT_EQ(material.Get<ATTR_PARAM_INT64>(), Book);
    manager.HideState(WND_SkillTooltip);
    settle();
    EXPECT_EQ(press("HeroButton2"), "您还没有英雄");
    EXPECT_EQ(material.Get<ATTR_PARAM_INT64>(), Book) << "nobody there, nothing changes";
    press(slot(2));
    EXPECT_FALSE(first.Get<ATTR_VISIBLE>());
    EXPECT_EQ(material.Get<ATTR_PARAM_INT64>(), Pill);
}

TEST_F(HeroLifeTest, WhoIsGivenUpIsTheOneShown)
{
    come(1, Warrior, 2, 85);
    come(2, Mage, 2);
    come(3, Mage, 3);
    openFor(1);
    EXPECT_EQ(life.Ctrl("FirstHero_Level").Caption() + life.Ctrl("ResultHero_Level").Caption(),
              "【2转】85级【3转】1级");
    EXPECT_EQ(asked(), "52248, 3");
    EXPECT_EQ(life.Ctrl("Static_Need_Coin").Caption(), "");
    reply(CMD_GetHeroCircleMoney, 3'000);
    EXPECT_EQ(life.Ctrl("Static_Need_Coin").Caption(), "需要金币：3000");

    press(life.Ctrl("HeroButton2"));
    EXPECT_EQ(start(), "要放弃的英雄转生次数更多，确定要放弃他吗？");
    press(life.Ctrl("HeroButton3")); // empty
    EXPECT_EQ(life.Ctrl("LastHero_Level").Caption(), "");
    EXPECT_EQ(start(), "转生需要放弃另一位英雄");

    press(life.Ctrl("HeroButton1"));
    EXPECT_EQ(start(), "52246, 1, 2");
    press(life.Ctrl("HeroButton2"));
    EXPECT_EQ(start(), "") << "the next time costs more";
    reply(CMD_DeleteHero, 2, 1);
    EXPECT_EQ(notice(), "英雄转生成功！");
    EXPECT_FALSE(life.IsFormShow());

    openFor(3); // who was reborn could be given up now, and the cost is another
    EXPECT_EQ(life.Ctrl("Static_Need_Coin").Caption(), "");
    EXPECT_EQ(asked(), "52248, 4");
    EXPECT_EQ(start(), "") << "which he has to know";
    reply(CMD_GetHeroCircleMoney, 0);
    EXPECT_EQ(start(), "52246, 3, 1");
}
