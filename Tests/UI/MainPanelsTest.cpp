// The panels of the main screen: talk bar, award strip, the quest beside the world, and the list to choose from.
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Screen/AwardFunctionState.h"
#include "Engine/UI/UIState/Screen/FindItemState.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestLines.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class MainPanels : public KitTest {
protected:
    MainPanels() { manager.Initial(nullptr); }
    ~MainPanels() override { CObject_Bag::Release(); }
    void enter(int scene)
    {
        Announce(UIEvent::PlayerEnterGame, scene, std::exchange(hero.m_nMapID, scene));
        settle();
    }
    void own(int tid)
    {
        static int64_t id = 500;
        CObject_Bag::GetBag(BAG_Main)->AddItem(know(++id, tid));
    }
    bool asks(const std::string& id) // among what else the windows want to know
    {
        for (int n = 0; n < 10; ++n)
            if (asked().find(id) != std::string::npos) return true;
        return false;
    }
    static bool sees(const CtrlRef& control) { return control.Get<ATTR_VISIBLE>(); }

    CObjectManager objects;
    CWorldManager world;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(MainPanels, EachSceneHasItsButtons)
{
    serve("case _: pass");
    hero.SetLevel(39);
    Open(WND_TalkBarState);
    const struct {
        int scene;
        const char* shown;
    } scenes[] = {{1, ""},
                  {4, ""}, // he is too young to dig
                  {84, "Interact_Button1"},
                  {114, "Static_RideSkill_Box4"},
                  {188, "Static_Plane_Item1"}};
    const auto check = [&](const char* expected) {
        for (const char* control :
             {"Button_DigKuang", "Interact_Button1", "Static_RideSkill_Box4", "Static_Plane_Item1"})
            EXPECT_EQ(sees(window(WND_TalkBarState).Ctrl(control)), control == std::string_view(expected)) << control;
    };
    for (const auto& [scene, shown] : scenes) {
        SCOPED_TRACE(scene);
        enter(scene);
        check(shown);
    }
    hero.SetCircle(1);
    enter(5);
    check("Button_DigKuang");

    constexpr int kStorm = 8; // of the third box
    hero.GetSkillManager().AddSkill(kStorm, 0, 1);
    pass(2); // nothing cools down from before
    enter(114);
    const auto cools = [&](const char* box) { return sees(window(WND_TalkBarState).Ctrl(box, "CD_SkillActive")); };
    EXPECT_FALSE(cools("Static_RideSkill_Box3"));
    Reply(CMD_Skill_SETCD, hero.GetServerID(), kStorm, 0);
    pass(0.1);
    EXPECT_TRUE(cools("Static_RideSkill_Box3"));
    EXPECT_FALSE(cools("Static_RideSkill_Box2"));
}

TEST_F(MainPanels, ANewcomerIsToldWhetherHeIsProtected)
{
    constexpr int kDesert = 8, kShield = 5;
    window(WND_MiniMapState);
    auto& buffs = RoleData<Buffs>();
    const struct {
        int level, buff;
        const char* told;
    } cases[] = {{29, 255, "您在新手保护之中，可以安心战斗"},
                 {30, 255, "这里可以随意攻击，请小心"},
                 {29, 1, "这里可以随意攻击，请小心"}};
    for (const auto& [level, buff, told] : cases) {
        hero.SetLevel(level);
        buffs.clear();
        buffs.AddBuffInfo({.type = kShield, .level = buff});
        enter(kDesert);
        EXPECT_EQ(notice(), told) << level << " " << buff;
    }
}

TEST_F(MainPanels, AnArrowLeadsToTheAttackUntilHeHasHuntedEnough)
{
    using Target = CQuestObj::_Target;
    auto& quests = RoleData<CQuestObj::SLists>();
    CQuestObj hunt;
    hunt.m_nID = 1;
    hunt.m_Target = {.kind = Target::Hunt, .id = 1, .count = 3, .needed = 10};
    hero.m_nHuntedMonster = 1;
    Open(WND_TalkBarState);
    const auto leads = [&] {
        CQuestObj::Changed();
        settle();
        return sees(window(WND_TalkBarState).Ctrl("Attack_Down"));
    };
    quests.held = {hunt};
    EXPECT_TRUE(leads());
    quests.held.front().m_Target.kind = Target::Meet;
    EXPECT_FALSE(leads()) << "he only has to see somebody";
    quests.held = {hunt};
    quests.held.front().m_Target.count = 10;
    const CtrlRef toQuest = window(WND_TalkBarState).Ctrl("Quest_ArrowRight");
    toQuest.Set<ATTR_POS>({100, 200}); // as another layout has it
    EXPECT_FALSE(leads());
    EXPECT_EQ(toQuest.Get<ATTR_X>(), 100);
    hunt.m_nID = 2;
    quests.held.clear();
    quests.acceptable = {hunt};
    EXPECT_FALSE(leads()) << "he has handed it in";
}

TEST_F(MainPanels, AToolOfTheAirshipStaysAtHand)
{
    constexpr int kOld = 1962, kNew = 1963;
    serve("case _: pass");
    ASSERT_TRUE(comes([] { return Net()->Socket() >= 0; }));
    Open(WND_TalkBarState);
    own(kOld);
    own(kNew);
    enter(188);
    CUIState& bar = window(WND_TalkBarState);
    const auto uses = [&](int tid) {
        press(bar.Ctrl("Static_Plane_Item2"));
        return asks(std::to_string(CObject_Bag::GetBag(BAG_Main)->GetItemIDByTID(tid)));
    };
    EXPECT_TRUE(uses(kNew));

    const CtrlRef tools = bar.Ctrl("Static_Plane_Item2");
    tools.Control()->Send(UI_LONG_TOUCH);
    press(bar.Ctrl("Item5"));
    press(bar.Ctrl("Static_Plane_Item1")); // the other menu
    EXPECT_TRUE(sees(bar.Ctrl("Item1")));
    EXPECT_TRUE(sees(bar.Ctrl("Item1", "HidePic"))) << "he has none";
    press(bar.Ctrl("Static_Plane_Item1"));
    EXPECT_FALSE(sees(bar.Ctrl("Item1")));
    EXPECT_TRUE(uses(kOld));

    CObject_Bag::DeletePropByID(CObject_Bag::GetBag(BAG_Main)->GetItemIDByTID(kOld));
    press(tools); // the other one comes into his hand
    EXPECT_TRUE(uses(kNew));

    const int64_t left = CObject_Bag::GetBag(BAG_Main)->GetItemIDByTID(kNew);
    CObject_Bag::DeletePropByID(left);
    CObject_Bag::GetBag(BAG_Warehouse)->AddItem(know(left, kNew));
    own(kOld);
    press(tools);
    EXPECT_TRUE(uses(kOld)) << "the other one lies in the warehouse";
}

TEST_F(MainPanels, TheStripHasWhatIsOffered)
{
    serve("case _: pass");
    constexpr int kFirstRecharge = 11, kDayRecharge = 13;
    Open(WND_AwardFunctionState);
    settle();
    auto& strip = static_cast<CAwardFunctionState&>(window(WND_AwardFunctionState));
    const auto place = [&](int function) { return strip.GetAwardButtonIndex(function); };
    EXPECT_GE(place(kFirstRecharge), 0);
    EXPECT_EQ(place(kDayRecharge), -1);
    const int last = place(15) + 1;

    for (const auto bit : {AchieveBits::Finished, AchieveBits::AwardTaken}) RoleData<AchieveBits>().Set(267, bit);
    RoleData<RechargeEvents>().day.steps = 2;
    RoleData<RechargeEvents>().day.taken = 0b01;
    Announce(UIEvent::UpdateSubMenu);
    settle();
    EXPECT_EQ(place(kFirstRecharge), -1);
    EXPECT_GE(place(kDayRecharge), 0);
    RoleData<RechargeEvents>().day.taken = 0b11;
    Announce(UIEvent::UpdateSubMenu);
    settle();
    EXPECT_EQ(place(kDayRecharge), -1);
    EXPECT_EQ(place(15), last - 2) << "without a gap";

    press(strip.Ctrl("Button_HideAward"));
    EXPECT_FALSE(sees(strip.Ctrl("Button_Main_Menu_0")));
    reopen(WND_AwardFunctionState);
    EXPECT_FALSE(sees(strip.Ctrl("Button_Main_Menu_0"))) << "it stays folded";
    EXPECT_FALSE(sees(strip.Ctrl("Button_HideAward")));
    press(strip.Ctrl("Button_ShowAward"));
    EXPECT_TRUE(sees(strip.Ctrl("Button_Main_Menu_0")));
    OnChangeAttackState();
    settle();
    EXPECT_FALSE(sees(strip.Ctrl("Button_Main_Menu_0"))) << "he sees whom he fights";
}

TEST_F(MainPanels, TheQuestGivesWayToWhatRunsForAWhile)
{
    using Target = CQuestObj::_Target;
    auto& quests = RoleData<CQuestObj::SLists>();
    const auto quest = [](int id, int type, const char* name) {
        CQuestObj made;
        made.m_nID = id;
        made.m_nType = type;
        made.m_Name = name;
        made.m_Target = {.kind = Target::Hunt, .id = 1, .count = 3, .needed = 10};
        return made;
    };
    quests.held = {quest(1, 7, "篮子"), quest(2, 1, "药草")};
    Open(WND_ActiveLeftSwitchState);
    settle();
    const CUIState& panel = window(WND_ActiveLeftSwitchState);
    const auto name = [&] { return panel.Ctrl("Pic_Quest", "Button_Quest", "Text_Name").Caption(); };
    EXPECT_EQ(name(), "药草");
    EXPECT_EQ(TextIn(*panel.Ctrl("Pic_Quest", "Button_Quest", "Text_Content").Control()), "击败狼(3/10)");
    quests.acceptable = {quest(3, CQuestObj::Main, "狼王")};
    CQuestObj::Changed();
    settle();
    EXPECT_EQ(name(), "狼王") << "of the main story";

    const auto points = [&] {
        Announce(UIEvent::Reply, CMD_AddTargetDescription);
        pass(0.1);
        return panel.Ctrl("Pic_Quest", "Button_Quest", "Quest_ArrowDown").Get<ATTR_ANI_PLAY>();
    };
    EXPECT_FALSE(points());
    quests.held = {quest(364, CQuestObj::Main, "首充")};
    EXPECT_TRUE(points()) << "he doesn't set out by himself";

    LimitedActivity& activity = RoleData<LimitedActivity>();
    activity.name = "赶狼节}";
    activity.left.Start(60);
    pass(1);
    EXPECT_FALSE(sees(panel.Ctrl("Pic_Quest")));
    EXPECT_TRUE(sees(panel.Ctrl("Pic_Activity")));
    hero.m_nMapID = 1;
    activity.way = {.scene = 1, .tile = {5, 5}, .name = "农夫"};
    press(panel.Ctrl("Pic_Activity", "View_LimitedActivity"));
    EXPECT_EQ(RoleData<CQuestObj::SWay>().name, "农夫") << "a tap leads him on";
    RoleData<HudData>().aside = true; // the stick needs room
    pass(1);
    EXPECT_TRUE(sees(panel.Ctrl("Pic_Simple")));
    RoleData<HudData>().aside = false;
    activity = {};
    pass(1);
    EXPECT_TRUE(sees(panel.Ctrl("Pic_Quest")));
}

TEST_F(MainPanels, ACrowdIsListedWithWhatLiesAmongIt)
{
    serve("case _: pass");
    ASSERT_TRUE(comes([] { return Net()->Socket() >= 0; }));
    world.SetMap("town", 64, 64);
    const auto wolf = [&](int64_t id, int x, int hp, const char* name) {
        CObject_PlayerNPC* made = objects.NewPlayerNPC(id, {.templateID = 1, .hp = hp});
        made->SetCharName(name);
        made->SetHp(hp);
        made->SetTilePosition(x, 20);
        return made;
    };
    const auto drop = [&](int64_t id, int item) {
        CObject_ItemBox* made = objects.NewItemBox(id, item);
        made->SetTilePosition(21, 20);
        return made;
    };
    constexpr int kUnknown = 99'999;
    drop(3001, kUnknown);
    drop(3002, 0);
    drop(3003, Sword);
    const CObject_PlayerNPC* second = wolf(2001, 22, 60, "狼\\{001云");
    const CObject_PlayerNPC* first = wolf(2002, 20, 1, "狼");
    wolf(2003, 21, 0, "狼");
    wolf(2004, 23, 60, "狼");                      // too far away
    wolf(2006, 20, 60, "路人")->SetVisible(false); // he hides him
    CObject_PlayerNPC& hen = *objects.NewPlayerNPC(2005, {.templateID = 1, .type = NPC_Talking, .hp = 60});
    hen.SetCharName("");
    hen.SetTilePosition(20, 20);
    std::vector<int64_t> found;
    for (const CObject_Character* object : ObjectsAround(first->GetID())) found.push_back(object->GetServerID());
    EXPECT_EQ(found, (std::vector<int64_t>{2002, 2001, 3002, 3003}));

    FindItemState()->m_nFocusObjID = first->GetID();
    FindItemState()->OnClickSelect();
    settle();
    const CtrlRef list = FindItemState()->Ctrl("Static_Select_Other", "Goods_List");
    const auto cell = [&](int row, int n) { return list[Numbered{"SelectButton"}[row]][Numbered{"ListButton"}[n]]; };
    EXPECT_EQ(TextIn(*cell(0, 0)["FindName"].Control()), "狼");
    EXPECT_NE(TextIn(*cell(0, 1)["FindName"].Control()).find("HP:60"), std::string::npos);
    EXPECT_TRUE(sees(cell(1, 0)));
    EXPECT_FALSE(sees(cell(1, 1)));
    press(FindItemState()->Ctrl("Static_Select_Other", "Button_Pick"));
    EXPECT_TRUE(asks("3002"));
    EXPECT_TRUE(asks("3003"));

    objects.DestroyObject(objects.FindServerObject(3002)); // he has it
    Announce(UIEvent::Reply, CMD_ViewRemovePropBox);
    settle();
    EXPECT_FALSE(sees(cell(1, 0)));
    press(cell(0, 1));
    EXPECT_EQ(hero.GetTargetID(), second->GetID());
    EXPECT_FALSE(manager.IsFormShow(WND_FindItemState));

    FindItemState()->OnClickSelect();
    settle();
    EXPECT_TRUE(manager.IsFormShow(WND_FindItemState));
    press(cell(0, 1), [&] { // what lies there as well takes his place
        objects.DestroyObject(objects.FindServerObject(2001));
        Announce(UIEvent::Reply, CMD_ViewRemoveSorvanObj);
        settle();
    });
    EXPECT_TRUE(manager.IsFormShow(WND_FindItemState)) << "nothing is chosen";
    tap(5, 5); // beside the list
    settle();
    EXPECT_FALSE(manager.IsFormShow(WND_FindItemState));
}
