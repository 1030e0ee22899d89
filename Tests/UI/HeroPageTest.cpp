// The page of the own companions, and that of another player's.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/BonusStory.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kHeroes = 2; // the page

class HeroPageTest : public ItemWindowTest {
protected:
    HeroPageTest()
    {
        CDefaultCallHero::hero = 0;
        come(1, Hero_Obj::Resting);
        come(2, Hero_Obj::Summoned, 69);
        come(3, Hero_Obj::Attached, 70);
    }
    ~HeroPageTest() override { GetHeroSystem()->Release(); }
    static void come(int id, int state, int level = 40, int kind = 1)
    {
        GetHeroSystem()->AddHero({.id = id, .state = state, .name = "{英雄}", .kind = kind, .level = level, .job = 2});
    }
    void openPage()
    {
        Open(WND_RoleState, kHeroes);
        settle();
        asked(); // the first page's
    }
    template <class... N> CtrlRef on(const N&... names) { return page.Ctrl("Static_MyHero", names...); }
    CtrlRef tab(int n) { return on(Numbered{"Button_Hero"}[n]); }
    CtrlRef slot(int n) { return on("Static_Role_Left", Numbered{"Button_Equip_"}[n]); }
    std::string pressed(const CtrlRef& button) // and what comes of it
    {
        return outcome([&] { press(button); });
    }
    void changed(UIEvent event)
    {
        Announce(event);
        pass(0.1);
    }
    CUIState& page = window(WND_RoleState);
};

} // namespace

TEST_F(HeroPageTest, EachFightsRestsAndIsAttached)
{
    openPage();
    const CtrlRef fights = on("Static_Role_Left", "Button_Combat"), rests = on("Static_Role_Left", "Button_Sleep"),
                  attached = on("Static_Role_Left", "Button_Appendage");
    EXPECT_TRUE(rests.Get<ATTR_SELECTED>());
    EXPECT_EQ(on("Static_Role_Left", "Static_Name").Caption(), "{英雄}");
    EXPECT_EQ(pressed(fights), "52231, 1, 1");
    EXPECT_EQ(pressed(rests), "52231, 1, 1") << "the two are one switch";
    EXPECT_EQ(pressed(attached), "52231, 1, 2");

    EXPECT_EQ(CDefaultCallHero::hero, 1);
    press(tab(2));
    EXPECT_TRUE(fights.Get<ATTR_SELECTED>());
    EXPECT_EQ(CDefaultCallHero::hero, 2) << "whom he saw fighting";
    EXPECT_EQ(pressed(fights), "52231, 2, 0");
    press(tab(3));
    EXPECT_TRUE(attached.Get<ATTR_SELECTED>());
    EXPECT_EQ(pressed(attached), "52231, 3, 2") << "he is asked each time";
    GetHeroSystem()->GetHero(3)->state = 9;
    changed(UIEvent::UpdateHeroInfo);
    EXPECT_EQ(pressed(fights), "");
    EXPECT_EQ(CDefaultCallHero::hero, 2);
}

TEST_F(HeroPageTest, OnAnEmptyTabNobodyIsReached)
{
    openPage();
    press(tab(3));
    EXPECT_EQ(pressed(on("Static_Attr", "Button_Free")), "遣散之后，他不会再回来。确定要遣散这位英雄吗？");
    EXPECT_EQ(pressed(tab(4)), "这里还没有英雄。要去找一位吗？");
    EXPECT_TRUE(on("Text_Nobody").Get<ATTR_VISIBLE>());
    EXPECT_FALSE(on("Static_Attr").Get<ATTR_VISIBLE>()) << "with all that could be done with him";
    for (const char* button : {"Button_Combat", "Button_Sleep", "Button_Appendage", "Button_Equip_1"})
        EXPECT_EQ(pressed(on("Static_Role_Left", button)), "") << button;
    EXPECT_EQ(pressed(on("Button_HeroBagInfo")), "");
    EXPECT_FALSE(on("Static_HeroBag").Get<ATTR_VISIBLE>());

    press(tab(3));
    for (const int result : {0, 1}) {
        reply(CMD_DeleteHero, 3, result);
        settle();
        EXPECT_EQ(on("Text_Nobody").Get<ATTR_VISIBLE>(), result == 1);
    }
    page.OpenPage(0);
    reply(CMD_DeleteHero, 3, 1);
    EXPECT_EQ(page.PageNumber(), 0) << "he reads something else by now";
    page.OpenPage(kHeroes);
    come(4, Hero_Obj::Resting, 40, 1'000'000); // without a portrait
    come(5, Hero_Obj::Resting);
    changed(UIEvent::UpdateHeroInfo);
    EXPECT_EQ(pressed(tab(3)), "这里还没有英雄。要去找一位吗？");
    EXPECT_EQ(pressed(tab(4)), "") << "the rest is shown";
    manager.ForgetAll();
    pass(2);
    openPage();
    const CtrlRef first = window(WND_RoleState).Ctrl("Static_MyHero", "Button_Hero1", "Button_Hero");
    EXPECT_TRUE(first.Get<ATTR_SELECTED>()) << "of another character";
}

TEST_F(HeroPageTest, ThePageStaysWithWhoeverWasChosen)
{
    openPage();
    press(tab(2));
    const auto oneGoes = [&] {
        GetHeroSystem()->DeleteHero(GetHeroSystem()->GetFirstHeroID());
        changed(UIEvent::UpdateHeroInfo);
    };
    oneGoes();
    EXPECT_TRUE(tab(1)["Button_Hero"].Get<ATTR_SELECTED>());
    EXPECT_EQ(pressed(on("Static_Role_Left", "Button_Combat")), "52231, 2, 0");
    EXPECT_EQ(outcome([&] { press(on("Static_Attr", "Button_Free"), oneGoes); }), "") << "the next one isn't meant";
}

TEST_F(HeroPageTest, HeIsRebornFromLevel70On)
{
    openPage();
    press(tab(2));
    press(on("Static_Attr", "Button_ChangLife"));
    EXPECT_EQ(notice(), "英雄达到70级才能转生");
    EXPECT_TRUE(manager.IsFormShow(WND_ECShopBox));
    manager.HideState(WND_ECShopBox);
    settle();
    press(tab(3));
    press(on("Static_Attr", "Button_ChangLife"));
    settle();
    EXPECT_TRUE(manager.IsFormShow(WND_HeroChangeLife) && !page.IsFormShow());
}

TEST_F(HeroPageTest, ThingsAreForWhoeverFights)
{
    put(1, Potion, 2);
    put(2, Sword);
    put(3, Ruby);
    openPage();
    press(on("Button_HeroBagInfo"));
    const CtrlRef first = on("Static_HeroBag", "Row0", "Bag_Grid_0"),
                  second = on("Static_HeroBag", "Row0", "Bag_Grid_1");
    EXPECT_EQ(first.Get<ATTR_PARAM_INT64>(), 1);
    EXPECT_EQ(second.Get<ATTR_PARAM_INT64>(), -1) << "equipment is offered at its place, and nobody uses a gem";
    const auto useFirst = [&] {
        return outcome([&] {
            press(first);
            pressTip(1);
        });
    };
    EXPECT_EQ(useFirst(), "英雄出战时才能使用");
    GetHeroSystem()->GetHero(1)->state = Hero_Obj::Summoned;
    changed(UIEvent::UpdateHeroInfo);
    EXPECT_EQ(useFirst(), "530, 1, 1, 0");
    reply(CMD_AddHero, 4, 0, "小蝶", 0, 40, 0, 0, 1, 100, 100, 0, 0, 0, 0);
    pass(0.1);
    EXPECT_TRUE(on("Static_HeroBag").Get<ATTR_VISIBLE>()) << "whoever comes meanwhile";
    EXPECT_NE(tab(4)["pic_heropic"].Get<ATTR_PIC>(), "");
}

TEST_F(HeroPageTest, WhatHeWearsIsChangedHere)
{
    Hero_Obj& one = *GetHeroSystem()->GetHero(1);
    one.AddHeroItem(know(1, Sword));
    openPage();
    EXPECT_EQ(slot(1).Get<ATTR_PARAM_INT64>(), 1);
    const auto takeOff = [&] { press(slot(1)), press(slot(1)); };
    EXPECT_EQ(outcome(takeOff), "52244, 1, 1");
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(0);
    EXPECT_EQ(outcome(takeOff), "背包空格不够");
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(8);
    settle();
    press(slot(1));
    settle();
    one.DestroyItems(); // before he chooses "change"
    pressTip(1);
    EXPECT_EQ(notice(), "没有合适的物品");
    put(2, Ring);
    press(slot(9));
    settle();
    EXPECT_TRUE(manager.IsFormShow(WND_EquipSelectState));
}

TEST_F(HeroPageTest, AttachingGivesMoreWithEachRebirth)
{
    const struct {
        int circle, power;
        std::string attack, defence, gains[2];
    } cases[] = {{0, 200'999, "1.00", "1.00", {"+200", "+200"}},
                 {1, 200'999, "1.62", "1.31", {"+324", "+262"}},
                 {5, 200'999, "4.50", "2.75", {"+900", "+550"}},
                 {INT_MAX, INT_MAX, "", "", {"+2147483647", "+2147483647"}}};
    for (const auto& [circle, power, attack, defence, gains] : cases) {
        const std::string text = AttachStory(circle, power);
        for (const std::string& part :
             {"每1000战力增加主人{007" + attack, "点}所有最大攻击\\n每1000战力增加主人{007" + defence,
              "{020最大道术攻击}{001" + gains[0] + "}", "{020最大魔法防御}{001" + gains[1] + "}"})
            EXPECT_TRUE(text.find(part) != text.npos) << part << " in " << text;
    }
}

TEST_F(HeroPageTest, OfTheNextPlayerNothingIsShownOfTheOneBefore)
{
    CUIState& other = window(WND_OtherPlayerState);
    const auto on = [&](const char* part) { return other.Ctrl("Static_MyHero", part); };
    const auto look = [&](const char* name) {
        ModItem()->Reqeust_LookOtherInfo(name);
        asked();
        pass(5.5); // it isn't answered
        RoleData<OtherPlayer>() = {{.level = 50}, name};
        Open(WND_OtherPlayerState);
        settle();
        other.OpenPage(kHeroes);
        return asked();
    };
    const auto answer = [&](int job) {
        const std::vector<_OtherHeroAttribute::SKILL> skills{{9'999}, {84}}; // the first one has no icon
        const std::vector<ItemRow> worn{{.id = 60, .tid = Sword, .count = 1}};
        reply(CMD_LookOtherHero, 1, 1, "小蝶", 0, 0, 1, job, 0, 35, 1, 90, 60, 800, 100, 70, 1, 2, 3, 4, 5, 6, 7, 8, 9,
              10, 11, 12, 13, 14, 0, 0, 0, 0, 0, 0, skills, worn);
        pass(0.1);
    };
    const auto sword = [&] {
        return other.Ctrl("Static_MyHero", "Static_Role_Left", "Button_Equip_1").Get<ATTR_PARAM_INT64>();
    };
    EXPECT_EQ(look("阿木"), "52245, '阿木'");
    answer(2);
    EXPECT_EQ(sword(), 60);
    EXPECT_TRUE(on("Static_Attr").Get<ATTR_VISIBLE>());
    EXPECT_NE(
        other.Ctrl("Static_MyHero", "View_Skill", "Grid_Skill_1", "ButtonSmallGrid", "Static_Grid").Get<ATTR_PIC>(),
        "");

    manager.HideState(WND_OtherPlayerState);
    settle();
    answer(2); // too late
    EXPECT_FALSE(other.IsFormShow());
    EXPECT_EQ(look("如意"), "52245, '如意'");
    EXPECT_EQ(sword(), -1);
    EXPECT_FALSE(on("Static_Attr").Get<ATTR_VISIBLE>() || on("Text_Nobody").Get<ATTR_VISIBLE>());
    answer(-1);
    EXPECT_TRUE(on("Text_Nobody").Get<ATTR_VISIBLE>());
}
