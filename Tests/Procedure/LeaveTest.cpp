// Whoever leaves, by whatever way, leaves nothing behind for the next one.
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Texture.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/UI/WindowFixture.h"
#include "Tests/World/TownFixture.h"

#include <regex>

namespace {

constexpr const char *kFirst = "云中鹤", *kSecond = "岳老三";

// Two of one kind, in a town with all features.
constexpr const char* kAll = R"(
import importlib, pathlib
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
roles |= {201: ('云中鹤', 0, 40, 1), 202: ('岳老三', 0, 40, 1)}
)";

int nodesIn(stage::Node& node)
{
    int count = 1;
    for (const auto& child : node.children()) count += nodesIn(*child);
    return count;
}

struct Texts : test::WindowTest {
    using test::WindowTest::TextIn;
};

struct Store : stage::TextureStore {
    // Without those of the fonts: they stay, and which of them were needed is up to chance.
    static size_t count()
    {
        get().dropUnused();
        return std::ranges::count_if(get().*&Store::textures,
                                     [](const auto& one) { return !std::string(one.first).starts_with("Font/"); });
    }
};

class Leave : public test::TownTest {
protected:
    void EnterAs(int role)
    {
        Net()->Connect("127.0.0.1", server->Port());
        ModPlayer()->Request_EnterGame(1, role);
        ASSERT_TRUE(UntilActive(P::s_pProcMain));
        ASSERT_TRUE(Until([] { return UIManager()->IsFormShow(WND_GroundState); }));
    }
    // The server has something to say for most of them. Gives those whose texts hold the name of somebody else.
    std::string OpenAll(const char* other)
    {
        std::string told;
        for (const CWindow& window : AllWindows()) {
            FLASH_MSG about;
            if (about.SetCMD(CMD_SendStringMsg, "%s%d", std::string(), int(window.id))) Net()->SendCmdMsg(&about);
            UIManager()->ShowState(window.id);
            P::MainLoop(); // undrawn: it is faster
            CForm* form = UIManager()->GetDialog(window.id)->Form();
            if (form && Texts::TextIn(*form).find(other) != std::string::npos) told += std::string(window.name) + " ";
            if (window.id != WND_GroundState) UIManager()->HideState(window.id);
        }
        EXPECT_TRUE(GetHero()) << "no window has led him away";
        return told;
    }
    // The tabs and ticks of a window, as they stand.
    static bool IsTick(const CUIObject& control)
    {
        static const std::regex ticks("(Pic|Static).*[Cc]heck.*");
        return std::regex_match(control.Name(), ticks);
    }
    static std::string ChosenIn(CUIObject& control)
    {
        if (!control.isVisible() || control.RowIndex() >= 0) return "";
        std::string chosen;
        if (control.OnGet(ATTR_SELECTED).Bool() || IsTick(control))
            chosen = control.Parent()->Name() + "&" + control.Name() + " ";
        for (CUIObject* child : control.Children()) chosen += ChosenIn(*child);
        return chosen;
    }
    static void ChooseOthers(CUIObject& control)
    {
        const stage::Keep keep;
        const auto children = control.Children();
        const auto chosen = std::ranges::find_if(children, [](auto* one) { return one->OnGet(ATTR_SELECTED).Bool(); });
        for (CUIObject* child : children) {
            if (!std::ranges::count(control.Children(), child) || !child->isVisible()) continue;
            if (IsTick(*child)) control.Send(UI_CLICK);
            const bool isTab = chosen != children.end() && child != *chosen && child->size() == (*chosen)->size();
            if (isTab) child->Send(UI_CLICK);
            ChooseOthers(*child);
        }
    }
    std::string Choices()
    {
        std::string all;
        for (const CWindow& window : AllWindows()) {
            constexpr WND otherwise[] = {WND_CharCreateState, WND_ChatState}; // by chance; with all channels
            if (std::ranges::count(otherwise, window.id)) continue;
            Open(window.id);
            P::MainLoop();
            CForm* form = UIManager()->GetDialog(window.id)->Form(); // of one that closes itself it goes some time
            if (form && IsShowing(window.id)) {
                all += window.name + (": " + ChosenIn(*form)) + "\n";
                ChooseOthers(*form);
            }
            if (window.id != WND_GroundState) Close(window.id);
        }
        EXPECT_TRUE(GetHero());
        return all;
    }
    struct Rest {
        int objects = 0, nodes = 0;
        size_t textures = 0;
        std::string windows;
    };
    Rest LeaveAll()
    {
        OnHeroLoginBack();
        EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
        Frames(60); // windows have slid away
        UIManager()->removeAllHideStateEx();
        Frames(1);                                            // and their motions have noticed it
        UIManager()->GetDialog(WND_LoginState)->RemoveForm(); // it has a life of its own
        SpriteBatchProcess()->SetMemoryWarning(true);         // what is kept for a while goes at once
        SpriteBatchProcess()->ReleaseRes();                   // and then the frames of its pictures
        Rest rest{CObjectManager::GetMe()->Count(), 0, Store::count(), ""};
        for (int layer = 0; layer < LAYER_COUNT; ++layer)
            rest.nodes += nodesIn(CRenderSystem::Layer(SENCELAYER(layer)));
        for (const CWindow& window : AllWindows())
            if (UIManager()->IsExistForm(window.id)) rest.windows += std::string(window.name) + " ";
        return rest;
    }
};

} // namespace

static const test::Alone alone("Leave");

TEST_F(Leave, NothingOfACharacterStaysForTheNextOne)
{
    Serve(std::string(test::kTown) + kAll);
    ReachLogin();
    EnterAs(201);
    OpenAll(kSecond);
    const Rest first = LeaveAll();
    EnterAs(202);
    EXPECT_EQ(OpenAll(kFirst), "");
    const Rest second = LeaveAll();
    EXPECT_EQ(first.windows, second.windows);
    EXPECT_EQ(first.objects, second.objects);
    EXPECT_EQ(first.nodes, second.nodes);
    EXPECT_EQ(first.textures, second.textures);
}

TEST_F(Leave, WhatHeHasChosenIsHisAlone)
{
    Serve(std::string(test::kTown) + kAll);
    ReachLogin();
    EnterAs(201);
    const auto first = Choices();
    LeaveAll();
    EnterAs(202);
    EXPECT_EQ(Choices(), first);
}

TEST_F(Leave, WhatStillComesForHimReachesNobody)
{
    Serve(std::string(test::kTown) + R"(
import Login
def news():
    send('UpdataSocial', [(1, 5001, '阿木', 1, 20, 0, '', 0, 1, 10)])
    send('AddTeamMember', 0, [(0, 5002, '小青', 35, 1, 40, 40, 50, 50, 0, 0, 0, 0, 1, 0)], hero.role, 0, 1, 0, 0)
    send('MessageBox', 5, '还要继续吗？', ['是', '否'], 0, 0, 0, '', 0, 0, 0, 0)
    send('ShowTipMsg', 32, '你有新的任务。')
@asked
def BackSelectRole():
    news()
    send('Login', *Login.welcome())
@asked
def SendStringMsg():
    send('SeverBreakNet')
    news()
)");
    ReachLogin();
    const struct {
        const char* name;
        std::function<void()> leave;
        const CGameProcedure* to;
    } ways[] = {{"another character",
                 [] {
                     Open(WND_ExitBox);
                     UIManager()->GetState(WND_ExitBox)->Ctrl("Button_Change").Control()->Send(UI_CLICK);
                 },
                 P::s_pProcCharSel},
                {"the server's farewell",
                 [] {
                     FLASH_MSG message;
                     if (message.SetCMD(CMD_SendStringMsg, "%s%d", std::string(), 0)) Net()->SendCmdMsg(&message);
                 },
                 P::s_pProcLogIn}};
    for (const auto& [name, leave, to] : ways) {
        SCOPED_TRACE(name);
        EnterAs(101);
        leave();
        ASSERT_TRUE(UntilActive(to));
        Frames(20);
        EXPECT_FALSE(GetHero());
        EXPECT_TRUE(GetFriendSystem()->GetRelationVec(RELATION_Friend).empty());
        EXPECT_FALSE(GetPlayerTeamSystem()->HasTeam());
        EXPECT_FALSE(IsShowing(WND_ServerMsgBoxState));
        EXPECT_FALSE(IsShowing(WND_MsgBoxState));
        OnHeroLoginBack();
        ASSERT_TRUE(UntilActive(P::s_pProcLogIn));
    }
}

TEST_F(Leave, EachWayOutTakesAllAlong)
{
    Serve();
    ReachLogin();
    const auto click = [](WND window, const char* path) {
        Open(window);
        UIManager()->GetState(window)->Ctrl(path).Control()->Send(UI_CLICK);
    };
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"exit prompt", [&] { click(WND_ExitBox, "Button_LoginBack"); }},
        {"lock", [&] { click(WND_BanRoleState, "Dialog_TempUnbanRole&Pic_Content&Button_GoBack"); }},
        {"loading screen", [&] { click(WND_LoadingState, "Button_Close"); }},
        {"a character that is being made",
         [&] {
             ModPlayer()->Request_PlayerFirstInit(1, "阿木", 0);
             click(WND_CharCreateState, "Button_Return");
         }},
        {"the server's farewell", [] { Reply(CMD_SeverBreakNet); }},
        {"lost line", [] { Callbacks::OnLoginBreakNotice(0, 0, 0, 0); }},
        {"refused login", [] { Reply(CMD_Login, 1, 0, 0, "", std::vector<SelectRoleInfo>()); }},
        {"log-out by the host", [] { CPlatformHelper::sharedHelper()->callback(201, {}); }},
    };
    for (const auto& [name, leave] : ways) {
        SCOPED_TRACE(name);
        CObject_PlayerMySelf* hero = CObjectManager::GetMe()->NewPlayerMySelf(1001);
        hero->Initial(nullptr);
        hero->SetTilePosition(30, 30);
        CWorldManager::GetMe()->SetMap("town", 64, 64);
        P::s_pProcEnter->EnterCity(1);
        ASSERT_TRUE(UntilActive(P::s_pProcMain));
        RoleData<HudData>().armedSkill = 7;
        Open(WND_BagState);
        leave();
        EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
        EXPECT_FALSE(GetHero());
        EXPECT_EQ(RoleData<HudData>().armedSkill, -1);
        EXPECT_FALSE(UIManager()->IsFormShow(WND_BagState));
        EXPECT_TRUE(UIManager()->IsFormShow(WND_LoginState));
    }
}
