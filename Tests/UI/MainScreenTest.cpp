// The modes of the main screen, its functions, and what it draws attention to.
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Activity/DailyEntries.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UIState/Skill/SkillNoticeState.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class MainScreen : public KitTest {
protected:
    MainScreen() { hero.SetLevel(5); } // past his first steps
    ~MainScreen() override { CObject_Bag::Release(); }
    void enter(int scene, int before)
    {
        hero.m_nMapID = scene;
        Announce(UIEvent::PlayerEnterGame, scene, before);
        settle();
    }
    bool shows(WND id) { return manager.IsFormShow(id); }

    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(MainScreen, HasTheWindowsOfItsMode)
{
    serve("case _: pass");
    manager.Initial(nullptr);
    constexpr int kCastle = 113;
    const struct {
        int scene, before;
        HUD mode;
    } entries[] = {
        {1, 1, HUD_Fight}, {kCastle, 1, HUD_Simple}, {2, kCastle, HUD_Fight}, {kCastle, kCastle, HUD_Simple}};
    for (const auto& [scene, before, mode] : entries) {
        enter(scene, before);
        EXPECT_EQ(RoleData<HudData>().mode, mode) << scene << " from " << before;
        EXPECT_FALSE(shows(WND_MainState));
        EXPECT_TRUE(shows(WND_SkillBoxBarState));
    }
    press(window(WND_AllShowButtonState).Ctrl("AllShow"));
    EXPECT_EQ(RoleData<HudData>().mode, HUD_Fight);
    AddNotice({PENDING_Text, {"waits"}});
    for (const WND list : {WND_NotifyWinState, WND_SystemNoticeState}) Open(list);
    CMainState::SetMode(HUD_Simple);
    EXPECT_FALSE(shows(WND_NotifyWinState)) << "which nothing could close";
    EXPECT_TRUE(shows(WND_SystemNoticeState));
    CMainState::SetMode(HUD_Functions); // out of the simple one
    EXPECT_FALSE(shows(WND_SystemNoticeState));
    settle();
    EXPECT_TRUE(shows(WND_MainState));
    EXPECT_TRUE(shows(WND_MoneyState)) << "nothing else leads to the market";
    EXPECT_FALSE(shows(WND_SkillBoxBarState));
    press(window(WND_SkillBarState).Ctrl("Button_ChangeSkill"));
    EXPECT_TRUE(shows(WND_SkillBoxBarState));

    CMainState::SetMode(HUD_Functions);
    settle();
    press(window(WND_SkillBarState).Ctrl("Button_ChangeSkill"));
    EXPECT_TRUE(shows(WND_MainState)) << "so soon after the last time it stays";
}

TEST_F(MainScreen, WhatIsDarkCantBeTouched)
{
    surface(1300, 600);
    serve("case _: pass");
    CMainState::SetMode(HUD_Functions);
    settle();
    constexpr int bag = 50002, storm = 8;
    hero.GetSkillManager().AddSkill(storm, 0, 1);
    SkillNoticeState()->m_nSkillID = storm;
    const auto touchBag = [&] {
        press(window(WND_MainState)
                  .Ctrl("Button_Main_Function_" + std::to_string(CMainButtons::GetMainButtonIndex(bag))));
        settle();
        return shows(WND_BagState);
    };
    for (const WND over : {WND_SkillNoticeState, WND_ExitBox, WND_MapState}) {
        manager.ShowState(over);
        settle();
        EXPECT_FALSE(touchBag()) << over;
        EXPECT_TRUE(shows(over));
        manager.HideState(over);
        settle();
    }
    EXPECT_TRUE(touchBag());
}

TEST_F(MainScreen, AFunctionOpensAtItsLevel)
{
    constexpr int honour = 50012, bag = 50002;
    hero.SetLevel(29);
    CMainState::SetMode(HUD_Functions);
    settle();
    CUIState& panel = window(WND_MainState);
    const int n = CMainButtons::GetMainButtonIndex(honour);
    const auto button = [&](int of) { return panel.Ctrl("Button_Main_Function_" + std::to_string(of)); };
    EXPECT_TRUE(button(n)["Pic_NotOpen"].Get<ATTR_VISIBLE>());
    EXPECT_EQ(button(n)["Static_OpenLevel"].Caption(), "LV30");
    hero.SetLevel(30);
    Announce(UIEvent::HeroGrew, 30);
    settle();
    EXPECT_FALSE(button(n)["Pic_NotOpen"].Get<ATTR_VISIBLE>());

    EXPECT_EQ(OpenLevelText(10071, 0), "");
    EXPECT_EQ(OpenLevelText(20042, 0), "") << "an achievement is no level";
    EXPECT_EQ(OpenLevelText(10070, 2), "2转70");
    EXPECT_EQ(AchieveBadge(100), "99");
    EXPECT_EQ(CMainButtons::GetMainButtonIndex(50015), -1);

    // The bag tells how little room is left, and once that it is nearly full.
    CObject_Bag& cells = *CObject_Bag::GetBag(BAG_Main);
    cells.SetActiveNum(40);
    const CtrlRef badge = button(CMainButtons::GetMainButtonIndex(bag))["Button_Num"];
    const auto fill = [&](int upTo) {
        for (int used = cells.GetBagValidPosNum(); used < upTo; ++used) cells.AddItem(know(100 + used, Sword));
        Announce(UIEvent::UpdateItem);
        return badge.Caption();
    };
    EXPECT_EQ(fill(34), "");
    EXPECT_FALSE(IsPending(PENDING_FullBag));
    EXPECT_EQ(fill(35), "5");
    EXPECT_TRUE(IsPending(PENDING_FullBag));
    EXPECT_EQ(fill(40), "满");
    cells.DeleteItem(1);
    for (int pos = 2; pos < 8; ++pos) cells.DeleteItem(pos);
    EXPECT_EQ(fill(0), "");
    EXPECT_FALSE(IsPending(PENDING_FullBag));
}

TEST_F(MainScreen, WhatIsWornOutIsTold)
{
    loadItems();
    const auto worn = [](int durability, int most) {
        CObject_Item item;
        item.ItemJsonReSerialize({.id = 1, .tid = Sword, .count = 1});
        item.durability = durability;
        item.maxDurability = most;
        return IsWorn(item);
    };
    EXPECT_TRUE(worn(100, 1000));
    EXPECT_FALSE(worn(101, 1000));
    EXPECT_FALSE(worn(0, 0)) << "it has none to lose";
}

TEST_F(MainScreen, AnAwardOfTheDayWaits)
{
    hero.m_Attrib.nActvity = 40;
    hero.m_Attrib.nSocialMask = 1 << 8; // the first one is taken
    EXPECT_TRUE(IsFinishDayActive());
    hero.m_Attrib.nSocialMask |= 1 << 22;
    EXPECT_FALSE(IsFinishDayActive());
    EXPECT_FALSE(IsPlaySubMenuAnimation(999)) << "no such entry";
}

TEST_F(MainScreen, ALevelAsksWhatItOpensOnce)
{
    serve("case _: pass");
    ASSERT_TRUE(comes([] { return Net()->Socket() >= 0; }));
    manager.Initial(nullptr);
    for (const int level : {19, 20, 21, 29, 30, 31}) Announce(UIEvent::HeroGrew, level);
    EXPECT_EQ(asked(), "14436, 1, 0, 0, 0") << "the tower";
    EXPECT_EQ(asked(), "14434") << "the arena";
}
