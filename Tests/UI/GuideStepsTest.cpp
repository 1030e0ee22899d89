// Lessons among the windows: at what they point, what reacts meanwhile, and how they end.
#include "Engine/UI/Form.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Guide/GuidePlaces.h"
#include "Engine/UI/UIState/Guide/NoobGuideState.h"
#include "Engine/UI/UIState/Quest/NpcTalkState.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/Fight/DeathNews.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

constexpr int kElder = 2001, kElderTemplate = 10'000'001, kQuest = 1001;
constexpr double kPatience = 60;

class GuideSteps : public KitTest {
protected:
    GuideSteps()
    {
        serve("case _: pass");
        objects.NewPlayerNPC(kElder,
                             {.table = TEMPLATES_Npc, .templateID = kElderTemplate, .type = NPC_Talking, .hp = 1});
        hero.SetLevel(5);
    }
    ~GuideSteps() override
    {
        NGuideMgr()->Release();
        CObject_Bag::Release();
    }

    void frames(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.05) {
            NGuideMgr()->Logic();
            pass(0.05);
        }
    }
    void says(const std::string& text)
    {
        ModPlayer()->RequestNPCTalk(kElder, "main");
        talk();
        Reply(CMD_NpcTalk, text);
        frames(1);
    }
    void offersQuest()
    {
        using Row = std::tuple<int, int, std::string>;
        Reply(CMD_AddCanAcceptQuest, std::vector<Row>{{kQuest, 0, "除狼"}});
        says("$小心狼！\\<#B药铺 @shop><#BRI(主线)除狼 @ShowQuestTalk,1001,0>");
    }
    std::string talk()
    {
        for (int n = 0; n < 20; ++n)
            if (const std::string request = asked(); request.starts_with("49,")) return request;
        return "";
    }
    // A lesson of a step or two, set off by its own number.
    void lesson(int id, const std::string& target, const std::string& keeps = "NULL", const std::string& next = "")
    {
        const auto step = [&](int event) {
            return "\t" + tostring(event) + "\t1\there\t0\t" + keeps + "\t" + tostring(int(UI_CLICK));
        };
        m_Lessons += tostring(id) + "\t1\t2\tlesson\t6\t" + tostring(id) + "\t-1\t-1\t0\tNULL\tNULL\tNULL\tNULL" +
                     step(id) + (next.empty() ? "" : step(100 + id)) + "\t-1\n";
        m_Targets += tostring(id) + "\t" + target + "\n";
        if (!next.empty()) m_Targets += tostring(100 + id) + "\t" + next + "\n";
        load<_DBC_NOOBGUIDESYS>(5175, m_Lessons);
        load<_DBC_NOOB_GUIDE_EVENT>(5176, m_Targets);
    }
    template <class Record> static void load(int id, const std::string& rows)
    {
        constexpr auto columns = ColumnsOf<Record>();
        std::string text;
        for (const FIELD_TYPE type : columns) text += type == FIELD_TYPE::STRING ? "STRING\t" : "INT\t";
        text.back() = '\n';
        text += "-\n";
        for (const std::string_view row : ZRU_ConvertStringToVector(rows, "\n")) {
            text += row;
            for (size_t i = size_t(std::ranges::count(row, '\t')) + 1; i < columns.size(); ++i)
                text += columns[i] == FIELD_TYPE::STRING ? "\t" : "\t0";
            text += '\n';
        }
        EXPECT_TRUE(CDataBaseSystem::ReLoadData(id, text, "a test's"));
    }
    bool begins(int id)
    {
        const bool begun = NGuideMgr()->CreateGuide(TRIGGER_Scene, id);
        frames(1);
        return begun;
    }

    CObjectManager objects;
    CWorldManager world;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);

private:
    std::string m_Lessons, m_Targets;
};

} // namespace

TEST_F(GuideSteps, OnlyWhatALessonPointsAtReacts)
{
    // Here it points at the answer that leads to the quest, wherever that stands.
    std::string targets = stage::Files::read(SOURCE "Resources/Data/NoobGuideEvent.txt");
    const std::string_view button = "NULL\tButton_Continue\tDlg_NPCTalk\tNULL\tNULL";
    ASSERT_NE(targets.find(button), targets.npos);
    targets.replace(targets.find(button), button.size(),
                    "<List>:1\t<INT:@ParamQuestIDCol>\t<INT:@ParamQuestIDRow>\tList_Quests\tDlg_NPCTalk");
    ASSERT_TRUE(CDataBaseSystem::ReLoadData(5176, targets, "a test's"));
    CUIState &page = window(WND_NpcTalkState), &overlay = window(WND_NoobGuideState);
    offersQuest();
    ASSERT_TRUE(overlay.IsFormShow());
    const auto light = [&] { return overlay.Ctrl("RectTouch").Get<ATTR_TOUCH_AREA>(); };
    EXPECT_EQ(light(), page.Ctrl("List_Quests&0&pic_Task2").Get<ATTR_WORLD_RECT>());
    press(page.Ctrl("List_Quests&0&pic_Task1"));
    press(page.Ctrl("Button_Close"));
    Open(WND_HelpState);
    frames(1);
    EXPECT_TRUE(page.IsFormShow());
    EXPECT_FALSE(manager.IsFormShow(WND_HelpState));
    press(page.Ctrl("List_Quests&0&pic_Task2"));
    EXPECT_EQ(talk(), "49, 2, 2001, 'ShowQuestTalk,1001,0', 0");
    EXPECT_FALSE(overlay.IsFormShow()) << "until the next page is there";

    says("&除狼&村外有狼。\\&<#BN接受 @commonAcceptMissions,1001>");
    EXPECT_EQ(light(), window(WND_NPCTalkSecond).Ctrl("Button_1").Get<ATTR_WORLD_RECT>());
    press(window(WND_NPCTalkSecond).Ctrl("Button_1"));
    EXPECT_EQ(talk(), "49, 2, 2001, 'commonAcceptMissions,1001', 0");
    frames(1);
    EXPECT_EQ(NGuideMgr()->GetDoingGuide(), -1);
    offersQuest();
    EXPECT_FALSE(overlay.IsFormShow()) << "it comes once";
}

// Whoever touches the light each time finds it on the second page.
TEST_F(GuideSteps, LeadToWhatTheElderGave)
{
    manager.Initial(nullptr);
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Main);
    bag.SetActiveNum(56);
    for (int id = 1; id <= 30; ++id) bag.AddItem(know(id, Sword));
    bag.AddItem(know(31, Potion));
    CMainState::SetMode(HUD_Fight);
    NGuideMgr()->m_FinishMask = 1 << 1;
    EXPECT_TRUE(NGuideMgr()->CreateGuide(TRIGGER_NewItem, Potion));
    for (int step = 0; step < 3; ++step) {
        frames(1);
        ASSERT_TRUE(NGuideMgr()->IsPointing()) << step;
        const stage::Box light = window(WND_NoobGuideState).Ctrl("RectTouch").Get<ATTR_TOUCH_AREA>();
        tap(light.x + light.w / 2, light.y + light.h / 2);
    }
    frames(1);
    EXPECT_EQ(NGuideMgr()->GetDoingGuide(), -1);
    EXPECT_TRUE(manager.IsFormShow(WND_ToolTipState));
    EXPECT_TRUE(manager.IsFormShow(WND_MoneyState)) << "with the functions, which he has unfolded";
    EXPECT_EQ(window(WND_BagState).Ctrl("Static_Grid", "Bag_Grid_3").Get<ATTR_PARAM_INT64>(), 31);
}

TEST_F(GuideSteps, WhatCantBePointedAtHoldsNothingBackAndIsGivenUp)
{
    lesson(20, "84\tNULL\tButton_1\tDlg_NPCTalkSecond"); // never comes
    lesson(21, "153\tNULL\tNothing\tDialog_Help", "153,");
    lesson(22, "153\tNULL\tButton_Close\tDialog_Help", "153,");
    for (const int id : {20, 21, 22}) NGuideMgr()->CreateGuide(TRIGGER_Scene, id);
    Open(WND_HelpState);
    for (const int id : {20, 21}) {
        frames(1);
        EXPECT_EQ(NGuideMgr()->IsDoingGuide(), id);
        EXPECT_FALSE(NGuideMgr()->IsPointing());
        EXPECT_TRUE(manager.IsFormShow(WND_HelpState));
        frames(kPatience + 1);
    }
    frames(1);
    EXPECT_EQ(NGuideMgr()->IsDoingGuide(), 22);
    EXPECT_TRUE(NGuideMgr()->IsPointing());
    press(window(WND_HelpState).Ctrl("Button_Close"));
    EXPECT_FALSE(manager.IsFormShow(WND_HelpState));
}

TEST_F(GuideSteps, WaitWhileThereIsNothingToLearn)
{
    constexpr int social = 64, locked = 1 << 21;
    const std::pair<std::function<void()>, std::function<void()>> reasons[] = {
        {[] { Open(WND_LoadingState); }, [] { Close(WND_LoadingState); }},
        {[&] { hero.SetAttrib(social, locked); }, [&] { hero.SetAttrib(social, 0); }},
        {[] { RoleData<DeathNews>().text = "?"; }, [] { RoleData<DeathNews>() = {}; }},
        {[] { LoginData::m_IsReLogin = true; }, [] { LoginData::m_IsReLogin = false; }},
        {[] { RoleData<AirPlaneData>().flies = true; }, [] { RoleData<AirPlaneData>().flies = false; }},
    };
    lesson(20, "153\tNULL\tButton_Close\tDialog_Help", "153,");
    Open(WND_HelpState);
    EXPECT_TRUE(begins(20));
    for (const auto& [begin, end] : reasons) {
        EXPECT_TRUE(NGuideMgr()->IsPointing());
        begin();
        Ask(BOX_LoginTimeOut);
        frames(kPatience + 1);
        EXPECT_FALSE(IsShowing(WND_NoobGuideState));
        EXPECT_TRUE(IsShowing(BOX_LoginTimeOut)) << "a question doesn't wait for a lesson that can't go on";
        Unask(BOX_LoginTimeOut);
        end();
        frames(1);
    }
    step(2 * kPatience); // the phone sleeps
    frames(1);
    EXPECT_TRUE(NGuideMgr()->IsPointing());

    Reply(CMD_MessageBox, int64_t(5), "走吗？", std::vector<std::string>{"走"}, 0, 0, 0, "", 0, 0, 0, 0);
    EXPECT_FALSE(IsShowing(WND_ServerMsgBoxState));
    press(window(WND_HelpState).Ctrl("Button_Close"));
    frames(1);
    EXPECT_TRUE(IsShowing(WND_ServerMsgBoxState)) << "the server's question comes when it can";
}

TEST_F(GuideSteps, TheLightLiesAboveAQuestionToo)
{
    lesson(20, "156\tNULL\tButton_Close\tDialog_ExitBox", "156,");
    Open(WND_ExitBox);
    EXPECT_TRUE(begins(20));
    EXPECT_EQ(CForm::Shown().front()->Owner(), &window(WND_NoobGuideState));
}

TEST_F(GuideSteps, SomeStepsWaitForAWindowOrOpenIt)
{
    lesson(20, "153\tNULL\t@ShowState");
    EXPECT_TRUE(begins(20));
    EXPECT_TRUE(manager.IsFormShow(WND_HelpState));
    lesson(21, "153\tNULL\t@OnShow", "153,");
    EXPECT_TRUE(begins(21));
    EXPECT_EQ(NGuideMgr()->IsDoingGuide(), -1) << "it is there already";
    manager.HideState(WND_HelpState);
    lesson(22, "153\tNULL\t@OnShow", "153,");
    EXPECT_TRUE(begins(22));
    EXPECT_EQ(NGuideMgr()->IsDoingGuide(), 22);
    frames(5);
    EXPECT_EQ(NGuideMgr()->IsDoingGuide(), -1) << "it doesn't come";
    lesson(23, "153\tNULL\t@Pos");
    EXPECT_TRUE(begins(23));
    EXPECT_TRUE(NGuideMgr()->IsPointing());
    NGuideMgr()->OnEnterScene(1, 2);
    frames(1);
    EXPECT_EQ(NGuideMgr()->IsDoingGuide(), -1) << "it was for the scene before";
    Open(WND_HelpState);
    lesson(24, "84\tNULL\t@OnShow", "153,", "153\tNULL\tButton_Close\tDialog_Help");
    EXPECT_TRUE(begins(24));
    frames(0.5);
    EXPECT_TRUE(NGuideMgr()->IsPointing()) << "the next step can begin";
}

TEST_F(GuideSteps, PlacesAreFoundInThePath)
{
    lesson(20, "5\t50002");
    const NoobGuideStep step{.event = Row<_DBC_NOOB_GUIDE_EVENT>(20)};
    RoleData<NpcDialogue>().talk = ReadNpcTalk("$a<#Ba @a><#Bb @b><#Bc @c><#Bd @ShowQuestTalk,1001,0>");
    NGuideMgr()->m_QuestID = kQuest;
    const struct {
        const char *name, *shown, *matched;
    } cases[] = {
        {"Button_1", "Button_1", "Button_1"},
        {"<INT:@ParamQuestIDRow>", "1", "1"},
        {"<INT:@ParamQuestIDCol>", "pic_Task2", "pic_Task2"},
        {"x<INT:@StoneStoreRow,2001>", "cell0", "cell0"},
        {"Button_<INT:@OpenSystemID>", "Button_2", "Button_2"},
        {"<GETPOS:Dialog_Role>", "Dialog_Role", ""},
        {"<INT:Dialog_Role>", "", ""},
        {"<INT:@OnShow>", "@OnShow", "@OnShow"},
        {"<INT:", "", ""},
        {"<", "<", "<"},
    };
    for (const auto& [name, shown, matched] : cases) {
        EXPECT_EQ(getCtrl(step, name, NAME_ToShow), shown) << name;
        EXPECT_EQ(getCtrl(step, name, NAME_ToMatch), matched) << name;
    }
}

TEST_F(GuideSteps, TheBoardIsAsHighAsItsWords)
{
    CNoobGuideState& guide = *NoobGuideState();
    Open(WND_NoobGuideState);
    const auto height = [&](const char* words) {
        guide.OnSetDesc(words);
        guide.SetRectTouchPositionAndSize({}, 1, false);
        guide.SetRectTouchPositionAndSize({400, 50, 80, 80}, 1, false);
        const CUIObject& text = *guide.Ctrl("Text_Desc").Control();
        EXPECT_TRUE(text.Children()[0]->Children()[0]->visible()) << words;
        EXPECT_LE(text.Children()[0]->size().h, text.size().h);
        return guide.Ctrl("Text_Desc").Get<ATTR_CY>();
    };
    const float usual = height("一");
    EXPECT_EQ(height("一\\n二\\n三"), usual);
    EXPECT_GT(height("一\\n二\\n三\\n四\\n五"), usual);
    EXPECT_EQ(height("一"), usual);
}

TEST(GuideBoard, StandsBesideTheLightAndOnTheScreen)
{
    constexpr stage::Size board{300, 100}, screen{1000, 600};
    const struct {
        stage::Box light;
        bool left;
        stage::Vec at;
        SIDE side;
    } cases[] = {
        {{100, 50, 80, 80}, false, {190, 50}, SIDE_Right},   {{800, 50, 80, 80}, false, {490, 50}, SIDE_Left},
        {{400, 50, 80, 80}, true, {90, 50}, SIDE_Left},      {{100, 560, 80, 40}, false, {190, 500}, SIDE_Right},
        {{100, 50, 80, 200}, false, {190, 100}, SIDE_Right}, {{50, 50, 900, 80}, false, {0, 50}, SIDE_Left},
    };
    for (const auto& [light, left, at, side] : cases) {
        const auto place = GetBillboardPosition(light, board, screen, left);
        EXPECT_EQ(place.at, at) << light.x << ", " << light.y;
        EXPECT_EQ(place.side, side) << light.x << ", " << light.y;
    }
}
