// The skill wheel: what lies on it, its pages, and what a tap does.
#include "Engine/Base/Job.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Skill/SkillBoxBarState.h"
#include "Engine/UI/UIState/Skill/SkillNoticeState.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class SkillBox : public KitTest {
protected:
    SkillBox()
    {
        serve("case _: pass");
        EXPECT_TRUE(comes([] { return Net()->Socket() >= 0; }));
        world.SetMap("town", 64, 64);
        world.SetMapID(1);
        hero.SetPlayerJob(1);
        CObject_Bag::GetBag(BAG_Main)->SetActiveNum(10);
        carry(Potion);
        Reply(CMD_SYS_ShortBox, Rows{{0, SkillBar::Item, int64_t(Potion)}, {1, SkillBar::Skill, int64_t(3)}});
        manager.ShowState(WND_SkillBoxBarState);
        pass(2); // nothing cools down from before
    }
    ~SkillBox() override { CObject_Bag::Release(); }
    using Rows = std::vector<std::tuple<int, int, int64_t>>;
    void carry(int tid) { CObject_Bag::GetBag(BAG_Main)->AddItem(know(100 + tid, tid, 5)); }
    void drop(int tid) { CObject_Bag::DeletePropByID(100 + tid); }
    CtrlRef button(int n)
    {
        return window(WND_SkillBoxBarState).Ctrl("Skill_BackGround", "Skill_Box" + std::to_string(n));
    }
    Vec middle(int n)
    {
        CUIObject& control = *button(n).Control();
        return control.toDesign({control.size().w / 2, control.size().h / 2});
    }
    void swipe(Vec from, Vec way)
    {
        touch(Touch::Down, from.x, from.y);
        for (const float part : {0.5f, 1.0f}) touch(Touch::Move, from.x + way.x * part, from.y + way.y * part);
        touch(Touch::Up, from.x + way.x, from.y + way.y);
        pass(0.05);
    }
    float angle() { return window(WND_SkillBoxBarState).Ctrl("Skill_BackGround").Control()->rotation(); }

    CWorldManager world;
    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

static const test::Alone alone("SkillBox"); // what cools down outlasts a test, whose clock begins anew

TEST_F(SkillBox, ASwipeThatEndsWhereItBeganOnlyTurnsIt)
{
    const Vec on = middle(1) - Vec{0, 28}, up{0, 56}; // from edge to edge of the button
    swipe(on, up);
    swipe(on, up); // while it turns
    settle(), settle();
    EXPECT_EQ(angle(), 90);
    EXPECT_EQ(button(5).Control()->rotation(), -90) << "upright";
    EXPECT_EQ(CShortBoxUserDefault::value, 1);
    for (int again = 0; again < 2; ++again) swipe(on, up), settle(), settle();
    EXPECT_EQ(angle(), 180) << "the last page";
    swipe(on + up, up * -1);
    reply(CMD_SYS_ShortBox, Rows{}); // in the middle of the turn
    settle(), settle();
    EXPECT_EQ(angle(), 180);
    for (int page = 1; page >= 0; --page) swipe(on + up, up * -1), settle(), settle();
    EXPECT_EQ(angle(), 0);
    press(button(1));
    EXPECT_EQ(asked(), "530, " + std::to_string(100 + Potion) + ", 0, 0") << "the first thing that the server hears";
}

TEST_F(SkillBox, WhatIsUsedUpLeavesIt)
{
    const auto cells = [] { return RoleData<SkillBar>().cells; };
    EXPECT_EQ(button(1)["Static_Num"]["Num_Value"].Caption(), "5");
    drop(Potion);
    Announce(UIEvent::UpdateItem);
    EXPECT_EQ(cells()[0].id, Potion) << "an empty bag is one that hasn't come yet";
    carry(Ring);
    manager.HideState(WND_SkillBoxBarState); // he is in his bag
    Announce(UIEvent::UpdateItem);
    EXPECT_EQ(cells()[0].kind, SkillBar::None);
    EXPECT_EQ(asked(), "13590, 0, -1, -1");
}

TEST_F(SkillBox, SomethingOutOfTheBagIsPutOnIt)
{
    const auto cell = [] { return RoleData<SkillBar>().cells[2].id; };
    carry(Book);
    ChooseForWheel({SkillBar::Item, Book});
    press(button(3));
    EXPECT_EQ(cell(), -1) << "the bag is closed";
    manager.ShowState(WND_BagState);
    settle();
    for (const bool gone : {false, true}) {
        if (gone) drop(Book);
        Close(WND_AuctionState); // stands over the wheel until he chooses
        ChooseForWheel({SkillBar::Item, gone ? Book : Potion});
        pass(0.1);
        EXPECT_TRUE(button(3)["Ani_Grid"].Get<ATTR_ANI_PLAY>());
        press(button(3));
        EXPECT_EQ(cell(), Potion);
        EXPECT_EQ(RoleData<HudData>().toPlace.kind, SkillBar::None);
        pass(0.1);
        EXPECT_FALSE(button(3)["Ani_Grid"].Get<ATTR_ANI_PLAY>());
    }
    EXPECT_EQ(asked("13590"), "13590, 2, 1, 3203");

    Close(WND_AuctionState);
    ChooseForWheel({SkillBar::Item, Potion});
    pass(0.1);
    const Vec at = middle(4);
    touch(Touch::Down, at.x, at.y);
    pass(1.2);
    touch(Touch::Up, at.x, at.y);
    pass(0.1);
    EXPECT_EQ(asked("13590"), "13590, 3, 1, 3203");
    ModItem()->Request_OneKeyReEquip();
    EXPECT_EQ(asked(), "610") << "the finger that has put it there doesn't use it, too";
}

TEST_F(SkillBox, ASkillIsLearntUsedAndCoolsDown)
{
    constexpr int stone = 6, fire = 7, passive = 14;
    const auto cell = [](int n) { return RoleData<SkillBar>().cells[size_t(n)].id; };
    reply(CMD_Skill_Upgrade, passive, 1);
    reply(CMD_Skill_Upgrade, stone, 2);
    EXPECT_EQ(cell(5), -1) << "he has had it before";
    reply(CMD_Skill_Upgrade, fire, 1);
    EXPECT_EQ(cell(1), fire);
    EXPECT_EQ(cell(SkillBar::kUsual), fire);
    EXPECT_EQ(hero.m_nDefaultSkill, fire);
    EXPECT_EQ(asked(), "13590, 1, 2, 7");
    EXPECT_EQ(asked(), "13590, 12, 2, 7");

    settle();
    const auto cools = [&] { return button(2)["CD_SkillActive"].Get<ATTR_VISIBLE>(); };
    EXPECT_FALSE(cools());
    reply(CMD_Skill_SETCD, hero.GetServerID(), fire, 0);
    pass(0.1);
    EXPECT_TRUE(cools());
    EXPECT_EQ(hero.GetCanUseSkill(fire, false), CObject_Skill::CoolingDown);
    reply(CMD_Skill_UseSkillResult, fire); // refused after all
    pass(0.1);
    EXPECT_FALSE(cools());
    reply(CMD_Skill_SETCD, hero.GetServerID(), fire, 0);
    pass(hero.GetSkillManager().GetSkillByID(fire)->GetCD() / 1000.0 - 0.1);
    EXPECT_TRUE(cools()) << "until he can use it again";
}

// Who begins the automatic fight before his first blow would strike with bare hands.
TEST_F(SkillBox, TheFirstAttackIsChosenAlsoWhenSkillsAreToldAfterTheScene)
{
    constexpr int piercing = 3, fireball = 7, thunder = 9, fire = 20;
    manager.HideState(WND_SkillBoxBarState); // he looks at his buttons
    for (const auto& [job, had, has] : {std::tuple(JOB_Taoist, 0, fire),
                                        {JOB_Mage, 0, thunder},
                                        {JOB_Mage, fireball, fireball},
                                        {JOB_Warrior, piercing, piercing}}) {
        hero.SetPlayerJob(job);
        hero.m_nDefaultSkill = had;
        reply(CMD_Skill_List, std::vector<std::array<int, 7>>{{piercing, 1}, {fireball, 1}, {thunder, 1}, {fire, 1}});
        EXPECT_EQ(hero.m_nDefaultSkill, has) << job;
    }
}

TEST_F(SkillBox, WhatIsJustLearntIsLookedAtAndPutOnIt)
{
    constexpr int stone = 6;
    hero.GetSkillManager().AddSkill(stone, 0, 1);
    SkillNoticeState()->m_nSkillID = stone;
    manager.ShowState(WND_SkillNoticeState);
    settle();
    press(window(WND_SkillNoticeState).Ctrl("Button_Look"));
    settle();
    press(button(3));
    EXPECT_EQ(RoleData<SkillBar>().cells[2].id, stone);
}

// In place of the usual blow, until it is tapped again. A finger that rests on it doesn't flicker.
TEST_F(SkillBox, AToggleIsTappedOnAndOff)
{
    constexpr int piercing = 3;
    hero.GetSkillManager().AddSkill(piercing, 0, 1);
    for (const int usual : {piercing, 0}) {
        press(button(2));
        EXPECT_EQ(hero.m_nDefaultSkill, usual);
        EXPECT_EQ(button(2)["Pic_Select"].Get<ATTR_VISIBLE>(), usual == piercing);
    }
    const Vec at = middle(2);
    touch(Touch::Down, at.x, at.y);
    pass(1.2);
    touch(Touch::Up, at.x, at.y);
    pass(0.1);
    EXPECT_EQ(hero.m_nDefaultSkill, piercing);
}

TEST_F(SkillBox, WhoseThumbRestsOnTheStickStrikesAlsoAtNobody)
{
    constexpr int fire = 7;
    hero.GetSkillManager().AddSkill(fire, 0, 1);
    hero.m_nDefaultSkill = fire;
    hero.SetMp(100);
    const CtrlRef attack = window(WND_SkillBoxBarState).Ctrl("Static_Change");
    press(attack);
    RoleData<HudData>().stickHeld = RoleData<HudData>().stickNearCentre = true;
    press(button(1));
    press(attack);
    EXPECT_EQ(asked(), "530, " + std::to_string(100 + Potion) + ", 0, 0") << "he doesn't run about for it";
    EXPECT_EQ(asked().substr(0, 11), "13568, 1, 7");
}

TEST_F(SkillBox, WhatStandsRoundTheAttackIsOfUseNow)
{
    constexpr int rage = 84, most = 100 << 16;
    const auto shows = [&](const char* control) {
        pass(0.1);
        return window(WND_SkillBoxBarState).Ctrl(control).Get<ATTR_VISIBLE>();
    };
    RoleData<HudData>().ultimate = true;
    hero.SetAttrib(rage, most | 100);
    EXPECT_TRUE(shows("Static_NuSkill"));
    EXPECT_TRUE(RoleData<HudData>().ultimate);
    hero.SetAttrib(rage, most | 99);
    EXPECT_FALSE(shows("Static_NuSkill"));
    EXPECT_FALSE(RoleData<HudData>().ultimate) << "he has used it";

    const struct {
        int level, circle;
        const char* area;
        bool stall;
    } cases[] = {{40, 0, "村口", false}, {40, 0, "摆摊区域", true}, {40, 0, "", true},
                 {39, 0, "", false},     {35, 1, "", true},         {1, 2'000'000'000, "", true}};
    for (const auto& [level, circle, area, stall] : cases) {
        hero.SetLevel(level);
        hero.SetCircle(circle);
        Announce(UIEvent::ChangeArea, area, 0);
        EXPECT_EQ(shows("Button_Stall"), stall) << level << " " << circle << " " << area;
    }
    EXPECT_FALSE(shows("Static_Switch"));
    RoleData<HudData>().mode = HUD_Simple;
    Announce(UIEvent::HudMode);
    EXPECT_TRUE(shows("Static_Switch"));
}
