// Choosing, making and changing characters, beside a real server.
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/RoleNames.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

constexpr BOX kStillSaving{20092}, kNoAnswer{20102};
constexpr int kUser = 77;

class Roles : public KitTest {
protected:
    Roles()
    {
        CAssetsMgr::GetMe()->m_bCheckUpdate = false;
        RoleData<AccountRoles>().user = kUser;
        CChoseRoleInfor::SaveChoseRoleInfor(kUser, 0);
    }

    static std::vector<SelectRoleInfo>& known() { return RoleData<AccountRoles>().roles; }
    void knowThree()
    {
        known() = {{.m_nID = 101, .m_szName = "阿木", .m_nLevel = 40, .m_nJob = 1},
                   {.m_nID = 102, .m_szName = "小青", .m_nSex = 1, .m_nLevel = 35, .m_nJob = 3, .m_nRebirth = 2},
                   {.m_nID = 103, .m_szName = "石头", .m_nSex = 2, .m_nJob = 9, .m_nRebirth = 500}};
    }
    CUIState& open(WND id)
    {
        Open(id);
        settle();
        return window(id);
    }
    void later(double seconds) // at once
    {
        step(seconds);
        pass(0.05);
    }
    CtrlRef node(int n) { return window(WND_CharSelectState).Ctrl("Node_Role_" + std::to_string(n)); }
    std::string label(int n) { return node(n)["Pic_black&Static_Name"].Caption(); }
    std::string stage() // where the nodes stand, how large, and in which order
    {
        std::string places;
        for (int n = 1; n <= 3; ++n) {
            const Node& at = *node(n).Control();
            places += std::to_string(int(at.position().x)) + "," + std::to_string(int(at.position().y)) + "x" +
                      std::to_string(int(at.scale().x * 10 + 0.5f)) + (at.z() == 1'003 ? "! " : " ");
        }
        return places;
    }
};

} // namespace

TEST_F(Roles, TheStageTurnsInACircle)
{
    knowThree();
    known().pop_back();
    CUIState& select = open(WND_CharSelectState);
    const std::string start = "380,120x10! 260,190x6 610,190x6 ";
    EXPECT_EQ(stage(), start);
    EXPECT_EQ(label(2), "小青【2转35级】");
    const Vec ground{500, 450}, free{682, 260}, right{80, 0}, left{-80, 0}, nowhere{60, -60};
    swipe(ground, nowhere);
    swipe(ground, right);
    swipe(ground, right); // too soon
    later(0.7);
    EXPECT_EQ(stage(), "610,190x6 380,120x10! 260,190x6 ");
    swipe(ground, left);
    later(0.7);
    swipe(free, {-30, -50}); // on its button
    EXPECT_FALSE(manager.IsFormShow(WND_CharCreateState));
    later(0.7);
    EXPECT_EQ(stage(), "260,190x6 610,190x6 380,120x10! ");
    EXPECT_FALSE(select.Ctrl("Button_EnterGame").Get<ATTR_ENABLED>());
    EXPECT_FALSE(select.Ctrl("Button_DelRole").Get<ATTR_ENABLED>());
    for (const Vec way : {left, left}) {
        swipe(ground, way);
        later(0.7);
    }
    EXPECT_EQ(stage(), start);

    swipe(ground, right);
    pass(0.3);
    press(select.Ctrl("Button_CreateRole"));
    settle();
    EXPECT_FALSE(select.IsFormShow());
    press(window(WND_CharCreateState).Ctrl("Button_Return"));
    later(1);
    EXPECT_EQ(stage(), start);
}

TEST_F(Roles, ALayoutMayHaveTheSoundInADialogLikeTheLogins)
{
    layout("CharSelectForm.xml", R"(<Dialog><Attribute id="Dialog_SelectDilog" cx="400" cy="300"/></Dialog>
        <Dialog><Attribute id="Dialog_Login" visible="true" cx="50" cy="50"/>
            <Button><Attribute id="Button_OpenSound" cx="50" cy="50"/></Button>
            <Button><Attribute id="Button_CloseSound" cx="50" cy="50"/></Button></Dialog>)");
    CSoundEngine engine;
    const CtrlRef sound = CtrlRef({open(WND_CharSelectState).Form()})["Dialog_Login"];
    for (const int music : {0, 1}) {
        press(sound["Button_CloseSound"]); // where the other one lies, too
        EXPECT_EQ(CSoundInfor::music, music);
        EXPECT_EQ(sound["Button_CloseSound"].Get<ATTR_VISIBLE>(), music == 1);
        EXPECT_EQ(sound["Button_OpenSound"].Get<ATTR_VISIBLE>(), music == 0);
        later(1);
    }
}

TEST_F(Roles, WhoStandsInFrontEntersAndIsRemembered)
{
    serve("case 3, *_: self.send(136, 0, 0)");
    knowThree();
    CUIState& select = open(WND_CharSelectState);
    EXPECT_EQ(label(3), "石头【3转1级】");
    EXPECT_EQ(node(3)["Pic_Job"].Get<ATTR_PIC>(), "");
    EXPECT_FALSE(node(3)["Model_Pic_role"].Get<ATTR_SPRITE>());
    swipe({500, 450}, {80, 0});
    later(0.7);
    press(select.Ctrl("Button_EnterGame"));
    EXPECT_EQ(asked(), "3, 77, 102");
    ASSERT_TRUE(comes([] { return IsShowing(kStillSaving); }));
    EXPECT_FALSE(manager.IsFormShow(WND_LoadingState));
    window(WND_MsgBoxState).OnClose();
    settle();

    press(select.Ctrl("Button_EnterGame")); // goes out when its time has come
    EXPECT_TRUE(select.Ctrl("Ani_Wait").Get<ATTR_ANI_PLAY>());
    later(3);
    EXPECT_FALSE(manager.IsFormShow(WND_LoadingState));
    later(2.5);
    EXPECT_EQ(asked(), "3, 77, 102");
    ASSERT_TRUE(comes([] { return IsShowing(kStillSaving); }));
    window(WND_MsgBoxState).OnClose();
    settle();

    press(select.Ctrl("Button_EnterGame"));
    swipe({500, 450}, {80, 0}); // somebody else stands there when its time comes
    later(6);
    EXPECT_FALSE(manager.IsFormShow(WND_LoadingState));

    manager.HideState(WND_CharSelectState);
    open(WND_CharSelectState);
    EXPECT_EQ(label(1), "小青【2转35级】");
    EXPECT_EQ(label(2), "阿木【40级】");
}

TEST_F(Roles, WhoIsDeletedLeavesTheStage)
{
    serve("case 124, _, role: self.send(133, 0, role, 0)");
    knowThree();
    CUIState& select = open(WND_CharSelectState);
    const Node* before = node(1)["Model_Pic_role"].Get<ATTR_SPRITE>();
    ModPlayer()->Request_DeleteActor(kUser, 101);
    EXPECT_EQ(asked(), "124, 77, 101");
    ASSERT_TRUE(comes([&] { return label(1) == "小青【2转35级】"; }));
    EXPECT_NE(node(1)["Model_Pic_role"].Get<ATTR_SPRITE>(), before);
    EXPECT_TRUE(node(3)["Button_Create"].Get<ATTR_VISIBLE>());
    EXPECT_TRUE(select.Ctrl("Button_CreateRole").Get<ATTR_ENABLED>());
    window(WND_MsgBoxState).OnClose();
    settle();
    press(select.Ctrl("Button_EnterGame"));
    EXPECT_EQ(asked(), "3, 77, 102");
    for (const int last : {102, 103}) {
        EXPECT_TRUE(CServerRoleNum::IsHaveRole(CLoginServer::current));
        reply(CMD_DeleteActorResult, 0, last, 0);
    }
    EXPECT_FALSE(CServerRoleNum::IsHaveRole(CLoginServer::current));
}

TEST_F(Roles, WhoIsInFrontStaysWhileAnotherIsDeleted)
{
    serve("case 124, *_: pass");
    knowThree();
    CUIState& select = open(WND_CharSelectState);
    press(select.Ctrl("Button_DelRole"));
    settle();
    press(window(WND_MsgBoxState).Ctrl("Button_Enter"));
    EXPECT_EQ(asked(), "124, 77, 101");
    EXPECT_FALSE(select.Ctrl("Button_DelRole").Get<ATTR_ENABLED>()) << "until the answer";
    swipe({500, 450}, {80, 0});
    later(0.7);
    EXPECT_EQ(stage(), "610,190x6 380,120x10! 260,190x6 ");
    reply(CMD_DeleteActorResult, 0, 101, 0);
    later(0.7);
    EXPECT_EQ(label(1), "小青【2转35级】");
    EXPECT_EQ(stage(), "380,120x10! 260,190x6 610,190x6 ");
}

// Whoever taps too early needn't do so again, but if he has gone elsewhere nothing happens.
TEST_F(Roles, ATapWaitsUntilTheGameIsLoaded)
{
    serve("case 124, *_: pass");
    knowThree();
    const auto load = [&] {
        awaitTables();
        settle();
    };
    const std::tuple<WND, const char*, std::string> cases[] = {{WND_CharSelectState, "Button_EnterGame", "3, 77, 101"},
                                                               {WND_CharCreateState, "Button_Create", "2, "}};
    for (const auto& [id, button, request] : cases) {
        for (const bool leaves : {true, false}) {
            CUIState& state = open(id);
            CDataBaseSystem::LoadDataAnsync(nullptr);
            press(state.Ctrl(button));
            if (leaves) {
                manager.HideState(id);
                open(id);
            }
            load();
            ModPlayer()->Request_DeleteActor(0, 0); // what comes before it has been sent
            if (!leaves) EXPECT_EQ(asked().substr(0, request.size()), request);
            EXPECT_EQ(asked(), "124, 0, 0") << button;
            manager.HideState(WND_LoadingState);
            manager.HideState(id);
            settle();
        }
    }
}

TEST_F(Roles, NamesAreDrawnAndJudged)
{
    const std::pair<const char*, ROLE_NAME> cases[] = {
        {"", ROLE_NAME::Missing},     {"lin", ROLE_NAME::Short},           {"lind", ROLE_NAME::Good},
        {"阿木", ROLE_NAME::Good},    {"li\\nd", ROLE_NAME::HasBackslash}, {"{002lin}", ROLE_NAME::Short},
        {"{002", ROLE_NAME::Missing},
    };
    for (const auto& [name, judged] : cases) EXPECT_EQ(JudgeRoleName(name), judged) << name;

    CDataBaseSystem::ReLoadData(TBL_RoleName, "STRING\tSTRING\tSTRING\na\tb\tc\n李\t-1\t 月 \n-1\t山\t-1\n王\t海\t花\n",
                                "a test's");
    EXPECT_EQ(DrawRoleName(0), "李山");
    EXPECT_EQ(DrawRoleName(1), "李月");
}

TEST_F(Roles, ARefusedCharacterIsTriedAgain)
{
    const char* answers[] = {"self.send(2, 8)", "self.send(2, 7)", "self.send(94, 0, 0)",
                             "self.send(94, 0, 1), self.send(123, 0)", "self.send(94, 0, 1), self.send(2, 5)"};
    for (const char* answer : answers) {
        serve("case 2, *_: " + std::string(answer));
        CUIState& create = open(WND_CharCreateState);
        for (int tries = 0; tries < 2; ++tries) {
            press(create.Ctrl("Button_Create"));
            EXPECT_EQ(asked().substr(0, 3), "2, ");
            EXPECT_TRUE(comes([&] { return !create.Ctrl("Ani_Wait").Get<ATTR_ANI_PLAY>(); })) << answer;
            settle();
            EXPECT_FALSE(manager.IsFormShow(WND_LoadingState));
        }
        const CtrlRef name = create.Ctrl("EditBox_CharName");
        name.Caption("阿 木");
        name.Control()->Send(UI_TEXT_CHANGED);
        EXPECT_EQ(name.Caption(), "");
        manager.HideState(WND_CharCreateState);
        settle();
    }
}

TEST_F(Roles, TwoTapsMakeOneCharacter)
{
    serve("case 2 | 124, *_: pass");
    CUIState& create = open(WND_CharCreateState);
    for (int taps = 0; taps < 2; ++taps) press(create.Ctrl("Button_Create"));
    ModPlayer()->Request_DeleteActor(0, 0);
    EXPECT_EQ(asked().substr(0, 3), "2, ");
    EXPECT_EQ(asked(), "124, 0, 0");
}

TEST_F(Roles, ALostConnectionIsToldOnce)
{
    const std::pair<WND, bool> cases[] = {
        {WND_CharSelectState, false}, {WND_CharCreateState, false}, {WND_CharCreateState, true}};
    for (const auto& [id, onTheWay] : cases) {
        serve("case 124, *_: self.cut()");
        if (!onTheWay) open(id);
        ModPlayer()->Request_DeleteActor(0, 0);
        if (onTheWay) {
            EXPECT_TRUE(comes([] { return SOCKET_BREAK_FLAG.load(); }));
            open(id);
        }
        EXPECT_TRUE(comes([] { return IsShowing(BOX_LoginTimeOut); }));
        window(WND_MsgBoxState).OnClose();
        later(1);
        EXPECT_FALSE(IsShowing(BOX_LoginTimeOut));
        manager.HideState(id);
        settle();
    }
}

TEST_F(Roles, WaitingForThemEndsEachTime)
{
    for (int times = 0; times < 2; ++times) {
        CUIState& wait = open(WND_ChangeRoleWaitState);
        std::string dots;
        for (int second = 0; second < 8; ++second) {
            dots += std::to_string(std::ranges::count(wait.Ctrl("Text_Content").Caption(), '.'));
            later(1);
        }
        EXPECT_EQ(dots, "12345623");
        EXPECT_FALSE(IsShowing(kNoAnswer));
        for (int second = 0; second < 3; ++second) later(1);
        EXPECT_TRUE(IsShowing(kNoAnswer));
        window(WND_MsgBoxState).OnClose();
        manager.HideState(WND_ChangeRoleWaitState);
        settle();
    }
}

TEST_F(Roles, WhoLeavesHearsWhatGoesOnAndMayChange)
{
    const struct {
        int kind, weekday, hour, minute;
        bool runs;
    } cases[] = {{1, 0, 11, 59, false}, {1, 0, 12, 0, true},  {1, 0, 13, 0, true},
                 {1, 0, 13, 1, false},  {5, 0, 12, 59, true}, {5, 0, 13, 0, false},
                 {2, 0, 12, 0, false},  {1, 1, 12, 0, false}, {1, 7, 12, 0, false}};
    for (const auto& [kind, weekday, hour, minute, runs] : cases) {
        _DBC_ACTIVE activity{};
        activity.kind.value = kind;
        activity.days[0].value = 1;
        activity.start.value = 1200;
        activity.end.value = 1300;
        EXPECT_EQ(IsRunning(activity, {.weekday = weekday, .hour = hour, .minute = minute}), runs)
            << kind << " " << weekday << " " << hour << ":" << minute;
    }

    serve("case 147, *_: self.send(147, '早点回来。')");
    CUIState& exit = open(WND_ExitBox);
    EXPECT_EQ(asked(), "147");
    ASSERT_TRUE(comes([&] { return TextIn(*exit.Ctrl("Static_Red&Infor").Control()).starts_with("早点回来。"); }));
    press(exit.Ctrl("Button_Change"));
    EXPECT_EQ(asked(), "129");
    EXPECT_TRUE(manager.IsFormShow(WND_ChangeRoleWaitState));
}

TEST_F(Roles, AwardsOfTheFirstTestAreTaken)
{
    serve("case 14397, n: self.send(14397, 7, 1 | (1 << n >> 1), 1)");
    RoleData<EventHub>().levels = {.reached = 7, .taken = 1};
    CUIState& awards = open(WND_ClosedBetaTest);
    const CtrlRef list = awards.Ctrl("List_Award");
    const auto ready = [&](const char* row) { return list[row]["Button_GetAward"].Get<ATTR_VISIBLE>(); };
    EXPECT_FALSE(ready("0"));
    EXPECT_TRUE(ready("1") && ready("2"));
    EXPECT_FALSE(ready("3"));
    press(list["1"]["Button_GetAward"]); // at the top
    EXPECT_EQ(asked(), "14397, 2");
    EXPECT_TRUE(comes([&] { return !ready("1"); }));

    list["2"].Shows(3203); // an item has the award's number, too
    const Box row = list["2"].Get<ATTR_WORLD_RECT>();
    tap(row.x + row.w / 2, row.y + row.h / 2);
    EXPECT_FALSE(manager.IsFormShow(WND_ToolTipOtherState));
}
