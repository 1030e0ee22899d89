// The frames of the own player and of his target, what works on him, and what happens when he falls.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Fight/ChangeHPState.h"
#include "Engine/UI/UIState/Fight/FuHuoState.h"
#include "Engine/UI/UIState/Skill/BuffState.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/OverheadName.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class Frames : public KitTest {
protected:
    Frames()
    {
        manager.Initial(nullptr);
        hero.SetCharName("侠客");
        hero.SetMaxHp(100);
        hero.SetHp(100);
    }
    std::string text(WND id, const char* control) { return TextIn(*window(id).Ctrl(control).Control()); }
    bool seen(WND id, const char* control) { return window(id).Ctrl(control).Get<ATTR_VISIBLE>(); }
    bool shows(WND id) { return manager.IsFormShow(id); }
    CObject_PlayerOther& stranger(int64_t id, const std::string& name)
    {
        CObject_PlayerOther& who = *objects.NewPlayerOther(id);
        who.SetCharName(name);
        who.SetMaxHp(80);
        who.SetHp(40);
        return who;
    }

    CWorldManager world;
    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(Frames, HisOwnFollowsHimAlone)
{
    constexpr WND frame = WND_RoleTargetState;
    Open(frame);
    settle();
    EXPECT_EQ(text(frame, "hpvalue"), "100/100") << "though nobody has told of his experience yet";
    hero.SetHp(25);
    stranger(2, "路人").SetHp(7);
    hero.m_Attrib.lExp = INT64_MAX;
    hero.m_Attrib.lMaxExp = 1;
    hero.m_Attrib.nAnger = 100 << 16 | 100;
    RoleData<HudData>().killStreak = 305;
    for (const UIEvent news : {UIEvent::OnExpChange, UIEvent::ChangeNu, UIEvent::UpdateRoleAttrib}) Announce(news);
    settle();
    EXPECT_EQ(text(frame, "hpvalue"), "25/100");
    hero.SetMaxHp(1'380);
    hero.SetHp(1'380);
    settle();
    EXPECT_EQ(text(frame, "hpvalue") + " " + text(frame, "HpNum"), "1380/1380 1380") << "a ball has less room";
    hero.SetMaxHp(100);
    hero.SetHp(25);
    settle();
    EXPECT_FLOAT_EQ(window(frame).Ctrl("Hp").Get<ATTR_PERCENTAGE>(), 25);
    EXPECT_EQ(text(frame, "expvalue"), "100%");
    EXPECT_TRUE(seen(frame, "Ani_Anger"));
    EXPECT_TRUE(seen(frame, "pic_KillTime"));
    EXPECT_FALSE(seen(frame, "BallHp"));
    reply(CMD_ChangeRoleName, hero.GetServerID(), "安娜");
    settle();
    EXPECT_EQ(text(frame, "Static_Name"), "安娜");

    RoleData<HudData>().mode = HUD_Simple;
    Announce(UIEvent::HudMode);
    settle();
    EXPECT_TRUE(seen(frame, "BallHp"));
    EXPECT_FALSE(seen(frame, "Hp") || seen(frame, "Ani_Anger"));
}

TEST_F(Frames, TheTargetHasOneWhileHeIsHere)
{
    serve("case _: pass");
    ASSERT_TRUE(comes([] { return Net()->Socket() >= 0; }));
    constexpr WND frame = WND_OtherTargetState;
    CObject_PlayerOther& rival = stranger(2, "张{三");
    rival.m_nRoleID = 77;
    hero.SetTargetID(rival.GetID());
    settle();
    ASSERT_TRUE(shows(frame));
    EXPECT_EQ(text(frame, "Static_name"), "张｛三");
    EXPECT_EQ(text(frame, "Static_Level"), "1");
    EXPECT_EQ(text(frame, "HpNum"), "40");
    rival.SetLevel(2);
    pass(1);
    EXPECT_EQ(text(frame, "Static_Level"), "2") << "he has grown meanwhile";
    RoleData<HudData>().mode = HUD_Functions;
    Announce(UIEvent::HudMode);
    settle();
    EXPECT_FALSE(shows(frame));
    RoleData<HudData>().mode = HUD_Fight;
    Announce(UIEvent::HudMode);
    settle();
    ASSERT_TRUE(shows(frame));

    press(window(frame).Ctrl("Static_Zone"));
    settle();
    ASSERT_TRUE(shows(WND_MenuState));
    press(window(WND_MenuState).Ctrl("Button_Item4")); // friends
    EXPECT_EQ(asked(), "2325, 0, 1, 77, '张{三'") << "as lists know him";
    press(window(frame).Ctrl("Static_Zone"));
    settle();
    press(window(WND_MenuState).Ctrl("Button_Item10")); // the last one
    EXPECT_EQ(hero.GetTargetID(), -1);
    settle();
    EXPECT_FALSE(shows(frame));

    hero.SetTargetID(rival.GetID());
    settle();
    press(window(frame).Ctrl("Static_Zone"));
    settle();
    hero.SetTargetID(rival.GetID()); // once more
    EXPECT_TRUE(shows(WND_MenuState));
    rival.SetNpcType(NPC_Hero); // somebody's companion
    press(window(frame).Ctrl("Static_Zone"));
    settle();
    press(window(WND_MenuState).Ctrl("Button_Item1"));
    EXPECT_TRUE(hero.GetTargetID() == rival.GetID() && hero.IsAutoAttack()) << "he strikes him";
    press(window(frame).Ctrl("Static_Zone"));
    settle();
    objects.DestroyObject(&rival);
    pass(1.5);
    EXPECT_EQ(hero.GetTargetID(), -1);
    EXPECT_FALSE(shows(frame) || shows(WND_MenuState));
}

TEST_F(Frames, ANameIsShownWithoutWhatOthersHaveAdded)
{
    for (const auto& [name, shown] :
         {std::pair("狼", "狼"), {"狼\\阿木", "狼(召)"}, {"守卫(东)", "守卫"}, {"守卫(东\\", "守卫"}, {"", ""}})
        EXPECT_EQ(FormatObjName(name), shown);
}

TEST_F(Frames, TheServerHearsWhomHeMayHit)
{
    serve("case _: pass");
    ASSERT_TRUE(comes([] { return Net()->Socket() >= 0; }));
    Open(WND_PlayerState);
    settle();
    press(window(WND_PlayerState).Ctrl("Button_Evil"));
    EXPECT_EQ(asked(), "13585, 3");
    EXPECT_FALSE(shows(WND_PlayerState));
}

TEST_F(Frames, BuffsTellWhatTheyDoAndForHowLong)
{
    constexpr int64_t days = 25 * 86'400'000LL;
    const auto tells = [](const CBuffInfo& buff, const std::string& part) {
        const std::string text = BuffText(buff, days);
        return text.find(part) != text.npos ? "" : text;
    };
    EXPECT_EQ(tells({.type = 64, .name = "双倍"}, "剩余时间:600:00:00"), "");
    EXPECT_EQ(tells({.type = 64, .uses = 3}, "剩余次数:3"), "");
    EXPECT_EQ(tells({.type = 64, .name = "双{倍"}, "双｛倍"), "");
    EXPECT_EQ(tells({.type = 153, .amount = 900, .hpPerSecond = 5, .mpPerSecond = 2}, "每秒恢复5血量值和2魔法值"), "");
    EXPECT_EQ(tells({.type = 153, .amount = 900}, "剩余总量：900"), "");
    EXPECT_EQ(tells({.type = 155, .amount = NAN}, "剩余总量：0"), "");
    EXPECT_EQ(ShownType({.type = 70, .level = 83}), 147);
    EXPECT_EQ(ShownType({.type = 70, .level = 84}), 70);

    auto& buffs = RoleData<Buffs>();
    buffs.AddBuffInfo({.type = 9'999, .name = "无图", .end = GetMSTime() + days});
    buffs.AddBuffInfo({.type = 64, .name = "过期", .end = GetMSTime() - 1});
    buffs.AddBuffInfo({.type = 65, .name = "最后", .end = GetMSTime() + days});
    Open(WND_BuffState, Vec{100, 500});
    settle();
    const std::string list = text(WND_BuffState, "ListBuff");
    EXPECT_TRUE(list.find("无图") != list.npos && list.find("最后") != list.npos) << list;
    EXPECT_EQ(list.find("过期"), list.npos);

    buffs.clear(); // and the button that has opened it is gone
    Open(WND_BuffState, Vec{100, 500});
    press(window(WND_BuffState).Ctrl("ListBuff"));
    EXPECT_FALSE(shows(WND_BuffState));
}

TEST_F(Frames, WhoHasFallenRevivesByHisChoiceOrWhenItIsTime)
{
    serve("case _: pass");
    ASSERT_TRUE(comes([] { return Net()->Socket() >= 0; }));
    constexpr WND fallen = WND_FuHuoState;
    hero.m_nMapID = 1;
    const auto die = [&](int seconds) {
        hero.SetHp(0);
        Reply(CMD_DieMsg, 0, "狼{王", 0, 0, seconds, 0, 0);
        settle();
        return shows(fallen);
    };
    const auto rests = [&] { return !window(fallen).Ctrl("Button_Revive").Get<ATTR_ENABLED>(); };
    ASSERT_TRUE(die(0));
    EXPECT_EQ(text(fallen, "Static_Desc"), "你被狼｛王消灭！");
    EXPECT_TRUE(rests());
    pass(1);
    EXPECT_FALSE(rests());
    press(window(fallen).Ctrl("Button_SamePlace"));
    EXPECT_EQ(asked(), "52, 4");
    settle();
    EXPECT_FALSE(window(fallen).Ctrl("Button_SamePlace").Get<ATTR_ENABLED>()) << "it is paid for once";
    EXPECT_TRUE(rests()) << "nor is he taken away from there";
    hero.SetHp(100);
    settle();
    EXPECT_FALSE(shows(fallen));

    ASSERT_TRUE(die(1));
    EXPECT_TRUE(comes([&] { return !shows(fallen); }));
    EXPECT_EQ(asked(), "52, 2");

    EXPECT_EQ(ReviveCost({false, true, 5}), "该场景不能使用{002原地复活}功能！");
    EXPECT_EQ(ReviveCost({true, true, 5}), "使用{002续命丹}可原地复活\\n可使用{0025元宝}代替");
}

TEST_F(Frames, WhereHeFightsAtOnceHeTalksFirst)
{
    hero.m_nMapID = 217;
    hero.Begin(DEED::Talk);
    Open(WND_NpcTalkState);
    pass(4);
    EXPECT_TRUE(shows(WND_NpcTalkState));
    Close(WND_NpcTalkState);
    pass(4);
    EXPECT_TRUE(RoleData<HudData>().fightsByHimself);
}

TEST_F(Frames, TheScreenWarnsOfDeath)
{
    const struct {
        int hp, most;
        WARNING warning;
    } cases[] = {{100, 100, WARNING_None},  {30, 100, WARNING_None},         {29, 100, WARNING_Danger},
                 {10, 100, WARNING_Danger}, {9, 100, WARNING_NearDeath},     {0, 100, WARNING_None},
                 {1, 0, WARNING_None},      {INT_MAX, INT_MAX, WARNING_None}};
    for (const auto& [hp, most, warning] : cases) EXPECT_EQ(WarningFor(hp, most), warning) << hp << " of " << most;

    constexpr WND glow = WND_ChangeHPState;
    hero.SetHp(20);
    settle();
    EXPECT_TRUE(seen(glow, "PicWillDead"));
    Announce(UIEvent::HurtByPlayer);
    EXPECT_FALSE(seen(glow, "PicHpDamage")) << "there is worse";
    hero.SetHp(90);
    settle();
    EXPECT_FALSE(shows(glow));
    Announce(UIEvent::HurtByPlayer);
    settle();
    EXPECT_TRUE(seen(glow, "PicHpDamage"));
    pass(1);
    EXPECT_FALSE(shows(glow));
    hero.SetHp(5);
    manager.ForgetAll();
    EXPECT_FALSE(shows(glow));
}
