// Answers of the server that come late, or never: whoever waits for one has a way on.
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Login/CharSelectState.h"
#include "Engine/UI/UIState/Login/LoginState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Mail/RedPackets.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Reward/GoldEggs.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/World/TownFixture.h"

namespace {

class Waits : public test::TownTest {
protected:
    Waits()
    {
        ahead = 0;
        stage::Host::clock([] {
            const auto now = std::chrono::system_clock::now().time_since_epoch();
            return std::chrono::duration_cast<std::chrono::microseconds>(now).count() + ahead;
        });
        LoginData::s_UserName = "lin";
        LoginData::s_Password = "secret1";
    }
    ~Waits() override { stage::Host::clock(nullptr); }

    void Pass(int seconds) { ahead += int64_t(seconds) * 1'000'000; }
    // From now on only Pass moves it: no answer is late because the machine is busy.
    void StopClock()
    {
        stage::Host::clock([start = stage::Host::nowMs() * 1'000 - ahead] { return start + ahead; });
    }
    bool Hears(const char* request) // among all others
    {
        auto heard = std::async(std::launch::async, [&] {
            std::string line = "-";
            while (!line.empty() && !line.starts_with(request)) line = server->Received();
            return !line.empty();
        });
        Until([&] { return heard.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
        return heard.get();
    }
    void Press(WND window, const char* button)
    {
        const stage::Box at = UIManager()->GetState(window)->Ctrl(button).Get<ATTR_WORLD_RECT>();
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up})
            Finger(phase, {at.x + at.w / 2, at.y + at.h / 2});
    }
    std::string HeardUntil(const char* last)
    {
        std::string all;
        auto heard = std::async(std::launch::async, [&] {
            for (std::string line; !(line = server->Received()).empty() && !line.starts_with(last);) all += line + ";";
        });
        Until([&] { return heard.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
        return all;
    }
    static void Tell(const std::string& text = "") // the server, in place of its clock
    {
        FLASH_MSG message;
        ASSERT_TRUE(message.SetCMD(CMD_SendStringMsg, "%s%d", text, 0));
        Net()->SendCmdMsg(&message);
    }
    static bool IsAbove(WND window, WND other)
    {
        const auto forms = CForm::Shown();
        const auto place = [&](WND id) {
            return std::ranges::find(forms, id, [](CForm* form) { return form->Owner()->GetStateID(); });
        };
        return place(window) < place(other);
    }

private:
    static inline std::atomic<int64_t> ahead; // microseconds
};

} // namespace

static const test::Alone alone("Waits");

TEST_F(Waits, TheWayBackBeginsAnewUntilHeIsHeardAgain)
{
    Enter(R"(
import Escort, Followers, Reward
tries = 0
@asked
def Login():
    global tries
    tries += 1
    if tries == 2:
        send('LoginTimeInterval', 5)
    elif tries > 2:
        return 0, 77, 0, '', []
@asked
def EnterGame():
    if tries != 3:
        enter()
@asked
def SendStringMsg(text):
    if text == 'cut':
        hero.cut()
    else:
        Followers.PetState()
        Escort.ServerMsgBoxState()
)");
    Tell("ask");
    ASSERT_TRUE(Until([] { return IsShowing(WND_PetState) && IsShowing(WND_ServerMsgBoxState); }));
    const CtrlRef fight = UIManager()->GetState(WND_PetState)->Ctrl("Button_Change", "Pic_Name");
    const auto before = fight.Get<ATTR_PIC>();
    Pass(1);
    Tell("cut");
    for (const char* unanswered : {"1, 'lin'", "1, 'lin'", "3, 77"}) {
        EXPECT_TRUE(Hears(unanswered));
        if (IsShowing(WND_ServerMsgBoxState)) {
            Press(WND_ServerMsgBoxState, "Button1");
            EXPECT_TRUE(IsShowing(WND_ServerMsgBoxState)) << "the line is there, but he isn't";
        } else {
            for (const char* button : {"Button_Mian", "Button_Change"}) Press(WND_PetState, button);
            EXPECT_EQ(fight.Get<ATTR_PIC>(), before);
        }
        Pass(21);
    }
    EXPECT_TRUE(Hears("3, 77"));
    EXPECT_TRUE(Until([] { return !LoginData::m_IsReLogin; }));
    const int line = Net()->Socket();
    Pass(100);
    Frames(10);
    EXPECT_EQ(Net()->Socket(), line);
    EXPECT_FALSE(IsAsked(BOX_LoginTimeOut));
}

// Or to where he wanted to go.
TEST_F(Waits, TheWayBackLeadsToWhereHeWas)
{
    Enter(R"(
import Death, Login
@asked
def EnterTown(): pass
@asked
def SendStringMsg(text):
    if text == 'die':
        Death.falls('狼')
    else:
        hero.cut()
)");
    const struct {
        const char* name;
        std::function<void()> before, after;
        WND goes, comes;
    } cases[] = {
        {"at a gate", [] { ModTown()->Request_EnterTown(2); }, [] {}, WND_LoadingState, WND_GroundState},
        {"dead", [] { Tell("die"); }, [] {}, WND_LoadingState, WND_FuHuoState},
        {"changing his character", [] {},
         [] {
             Open(WND_ExitBox);
             UIManager()->GetState(WND_ExitBox)->Ctrl("Button_Change").Control()->Send(UI_CLICK);
         },
         WND_ChangeRoleWaitState, WND_CharSelectState},
    };
    for (const auto& [name, before, after, goes, comes] : cases) {
        SCOPED_TRACE(name);
        before();
        Tell("cut");
        EXPECT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
        after();
        Pass(11);
        EXPECT_TRUE(Until([&] { return !LoginData::m_IsReLogin && !IsShowing(goes) && IsShowing(comes); }));
    }
}

// The server tells all as if he were new, but he does what he did.
TEST_F(Waits, AReturnIsNoEntry)
{
    Enter(R"(
import Login, Quest
Quest.wolf.now.state = Quest.TAKEN
Town.wolf_comes = lambda: None
deaf = []
@asked
def SendStringMsg(text):
    if text == 'deaf':
        return deaf.append(text)
    if text == 'castle':
        return hero.appear(113, text)
    hero.town = 1, 'town'
    if text == 'home':
        return
    if text == 'die':
        hero.hp = 0
    hero.ingots = 77
    hero.cut()
@asked
def NpcTalk(kind, whom, answer):
    return Town.NpcTalk(kind, whom, answer) if not deaf else hero.cut() or deaf.clear()
)");
    CObject_PlayerMySelf& hero = *GetHero();
    const auto comeBack = [&](const char* what) {
        Pass(1);                                         // a tap counts for what he has seen
        LoginData::s_LastAutoTime = GetMSTime() - 9'000; // the next attempt begins in a second
        Tell(what);
        EXPECT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
        if (IsShowing(WND_NpcTalkState)) {
            Press(WND_NpcTalkState, "List_Quests&0&pic_Task1");
            EXPECT_TRUE(IsShowing(WND_NpcTalkState)) << "nobody has heard his answer";
        }
        Pass(11);
        EXPECT_TRUE(Until([] { return !LoginData::m_IsReLogin && CQuestObj::GetQuest(1001); }));
        Frames(80); // the scene is loaded
    };
    EXPECT_TRUE(Until([&] { return hero.Does(DEED::Walk); })) << "the main quest leads him";
    hero.BreakOff();
    Open(WND_NewManState);
    hero.LeadToQuest(1001);
    EXPECT_FALSE(hero.Does(DEED::Walk)) << "he is asked first whether he wants that";
    Close(WND_NewManState);
    Pass(1);
    EXPECT_TRUE(Until([&] { return hero.Does(DEED::Walk); }));
    hero.m_Actions.OnMsg({.kind = CActionMsg::GoTo, .x = 14 * kTileWidth, .y = 20 * kTileHeight});
    ASSERT_TRUE(Stands({14, 20}));
    hero.RideOnOrDown(1);
    ASSERT_TRUE(Until([&] { return hero.IsOnRideStatus(); }));
    for (const WND window : {WND_ChatState, WND_BagState}) Open(window);
    hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = Find(test::kElder)->GetID()});
    EXPECT_TRUE(Until([] { return IsShowing(WND_NpcTalkState); }));
    comeBack("");
    EXPECT_TRUE(IsShowing(WND_NpcTalkState) && GetTalkNpc()) << "the elder is there again";
    EXPECT_TRUE(Stands({14, 20})) << "he has heard of that place";
    EXPECT_FALSE(hero.IsOnRideStatus()) << "the server has him on foot";
    EXPECT_TRUE(IsShowing(WND_ChatState));
    EXPECT_EQ(UIManager()->GetState(WND_BagState)->Ctrl("Static_golden_Name").Caption(), "77") << "what he has paid";

    CQuestObj::OnGoTo(1001);
    Frames(20);
    comeBack("");
    EXPECT_TRUE(Stands({30, 20})) << "he was on his way";
    Pass(60); // who is cut again at once is asked
    Tell("deaf");
    hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = Find(test::kElder)->GetID()});
    EXPECT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
    Pass(11);
    EXPECT_TRUE(Until([] { return IsShowing(WND_NpcTalkState); })) << "he has asked the elder";

    comeBack("die");
    Pass(4);
    EXPECT_TRUE(Until([] { return IsShowing(WND_FuHuoState); })) << "nobody tells him how he fell";

    const auto changeServer = [this] {
        Tell("home");
        Frames(10);
        GetCrossServerMgr()->StartCrossServerLogic("127.0.0.1", server->Port(), {"key", 9, 9});
        Pass(4);
        EXPECT_TRUE(Until([] { return !GetCrossServerMgr()->IsArriving() && !IsShowing(WND_LoadingState); }));
    };
    for (const auto& leave : {std::function<void()>([&] { comeBack(""); }), {changeServer}}) {
        Tell("castle");
        EXPECT_TRUE(Until([] { return RoleData<HudData>().mode == HUD_Simple; }));
        CWorldManager::GetMe()->SetMapID(kCastle); // the tables don't have it
        Pass(60);
        leave();
        EXPECT_EQ(RoleData<HudData>().mode, HUD_Fight) << "the fight for the castle has ended without him";
    }
}

TEST_F(Waits, TheGuildIsToldAnewOnTheWayBack)
{
    Enter("import Login, GuildBuildings, GuildIncense, GuildJoining\n@asked\ndef SendStringMsg(): hero.cut()\n");
    CGuildSystem& guild = *GetGuildSystem();
    const std::pair<WND, std::function<bool()>> cases[] = {
        {WND_FactionReviewListState, [&] { return !guild.applicants.empty(); }},
        {WND_FactionGuanGongState, [&] { return guild.self.todayContribution > 0; }},
        {WND_FactionExpeditionState, [&] { return guild.Contribution() > 0; }},
        {WND_FactionShopState, [&] { return guild.Contribution() > 0; }},
        {WND_FactionDetailState, [&] { return !guild.members.empty(); }},
        {WND_FactionState, [&] { return !guild.guilds.empty(); }}};
    for (const auto& [window, isTold] : cases) {
        Open(window);
        EXPECT_TRUE(Until(isTold)) << window;
        Tell();
        EXPECT_TRUE(Until([&] { return LoginData::m_bAutoLogin.load(); }));
        Pass(11);
        EXPECT_TRUE(Until([&] { return !LoginData::m_bAutoLogin && !LoginData::m_IsReLogin; }));
        EXPECT_TRUE(Until(isTold)) << window;
        EXPECT_TRUE(IsShowing(window)) << window;
        Close(window);
        Pass(60); // who is cut again at once is asked
    }
}

TEST_F(Waits, WhatStandsOpenIsToldAnewOnTheWayBack)
{
    Enter("import Login, Luck, RedPackets, Warehouse\n@asked\ndef SendStringMsg(): hero.cut()\n");
    const std::pair<WND, std::function<bool()>> cases[] = {
        {WND_OpenGoldEggsState, [] { return !RoleData<GoldEggs>().everybodys.empty(); }},
        {WND_TreasureHuntState, [] { return !RoleData<TreasureFinds>().all.empty(); }},
        {WND_RedPacketState, [] { return !RoleData<RedPackets>().all.empty(); }},
        {WND_WarehouseState, [] { return !ItemsOf(BAG_Warehouse).empty(); }}};
    for (const auto& [window, isTold] : cases) {
        Open(window);
        EXPECT_TRUE(Until(isTold)) << window;
    }
    const size_t finds = RoleData<TreasureFinds>().all.size();
    Tell();
    EXPECT_TRUE(Until([&] { return LoginData::m_bAutoLogin.load(); }));
    Close(WND_TreasureHuntState);
    Open(WND_TreasureHuntState); // nobody hears it yet
    Pass(11);
    EXPECT_TRUE(Until([&] { return !LoginData::m_bAutoLogin && !LoginData::m_IsReLogin; }));
    for (const auto& [window, isTold] : cases) EXPECT_TRUE(Until(isTold) && IsShowing(window)) << window;
    EXPECT_EQ(RoleData<TreasureFinds>().all.size(), finds) << "once";
}

// What is paid for isn't: he is told so at once, and taps again.
TEST_F(Waits, WhatNobodyHasHeardIsSaidAgain)
{
    constexpr int paid = 9; // tells the host
    Enter(R"(
import Achieve, Chat, Dungeons, Friend, Login, Recharge, Reward, Shop
@asked
def SendStringMsg(text):
    if text == 'awards':
        Dungeons.CoronaState()
        Dungeons.FuBenAwardState()
    elif text != 'end':
        hero.vanish() if text == 'silence' else hero.cut()
)");
    for (const std::string way : {"cut", "silence"}) {
        SCOPED_TRACE(way);
        Open(WND_WarehouseState);
        Tell("awards");
        ASSERT_TRUE(Until([] { return IsShowing(WND_FuBenAwardState) && RoleData<PassAward>().waits; }));
        ModPlayer()->Request_SetTitle(1);
        ASSERT_TRUE(Until([said = GetMSTime()] { return Unheard().Heard() > said; }));
        LoginData::s_LastAutoTime = GetMSTime() + 5'000; // the next attempt takes a while
        Tell(way);
        ASSERT_TRUE(Until([&] { return way == "silence" || LoginData::m_bAutoLogin; }));
        Frames(20);
        CPlatformHelper::sharedHelper()->callback(paid, {});
        Frames(1);
        for (const int title : {2, 3, 2}) ModPlayer()->Request_SetTitle(title);
        for (int words = 0; words < 2; ++words) ModChat()->Request_DialogChat(35, "阿木", "快来");
        for (const char* text : {"有人吗？", "@additem 3011"}) ModChat()->Request_SendChatMsg(CHANNEL_World, text);
        ModChat()->Request_SendVoiceByActorName("阿木", "hm");
        ModFaction()->Request_GuildChat("在吗？");
        ModFriend()->Request_AddSocialRelation(SOCIAL_Ends, SOCIAL_Disciple, 35, "阿木"); // for 1,000 coins
        Close(WND_FuBenAwardState);
        Frames(10);
        Close(WND_CoronaState); // wherever it is by now
        ClaimPassAward();
        if (way == "cut") EXPECT_FALSE(IsShowing(WND_UpNoticeState));
        Press(WND_WarehouseState, "Button_Active_Gird"); // for ingots
        if (way == "cut") EXPECT_TRUE(Until([] { return IsShowing(WND_UpNoticeState); }));
        if (way == "cut") {
            Open(WND_RedPacketSendState);
            for (const char* typed : {"Edit_InputCoin", "Edit_InputRedPacket"})
                UIManager()->GetState(WND_RedPacketSendState)->Ctrl(typed).Caption(5);
            Press(WND_RedPacketSendState, "Button_Provide");
            EXPECT_TRUE(IsShowing(WND_RedPacketSendState)) << "with all that he has typed";
            Close(WND_RedPacketSendState);
        }
        if (way == "silence") Net()->ShutDown(); // as the phone does after a while
        ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
        Pass(16);
        ASSERT_TRUE(Until([] { return !LoginData::m_IsReLogin; }));
        Tell("end");
        const std::string heard = HeardUntil("64, 'end'");
        EXPECT_NE(heard.find(";160, 12;103, 2;103, 3;103, 2;"
                             "1552, 35, '阿木', '快来';1552, 35, '阿木', '快来';"
                             "1550, 10, '有人吗？';1553, -1, '阿木', b'hm';2628, '在吗？';305, 1;14437, 62, 2, 0;"),
                  heard.npos)
            << heard;
        for (const char* once : {";103, 1;", ";533", ";2325, 1, 6"}) {
            const size_t first = heard.find(once);
            EXPECT_TRUE(first == heard.npos || heard.find(once, first + 1) == heard.npos) << once << " in " << heard;
        }
    }
}

TEST_F(Waits, ALineThatDiedWhileThePhoneSleptIsMadeAnew)
{
    constexpr int night = 30'000, nap = 11;
    Serve(std::string(test::kTown) + R"(
import Login, Reward
@asked
def SendStringMsg(): hero.vanish()
)");
    ReachLogin();
    P::s_pProcLogIn->SetStatus(CGamePro_Login::EnterGame);
    ASSERT_TRUE(UntilActive(P::s_pProcCharSel));
    const auto isAnswered = [] { return Unheard().Silence() == 0; };
    const auto sleep = [&] {
        Pass(night);
        Frames(2);
        EXPECT_TRUE(Until(isAnswered));
        Pass(3);
        Frames(5);
    };
    sleep();
    CharSelectState()->Ctrl("Button_EnterGame").Control()->Send(UI_CLICK);
    ASSERT_TRUE(Until([] { return IsShowing(WND_GroundState) && Unheard().Heard() > 0; }));
    StopClock();
    const auto cannotComeBack = [&](bool cannot) { LoginData::s_LoginPort = cannot ? 1 : server->Port(); };
    cannotComeBack(true);
    sleep();
    EXPECT_FALSE(LoginData::m_IsReLogin) << "it lives";
    cannotComeBack(false);
    const auto check = [&] {
        Pass(1); // each has a time of its own
        ModActive()->Request_NetCheck();
    };
    for (const int time : {night, nap}) {
        check();
        ASSERT_TRUE(Until(isAnswered));
        Tell();
        Pass(time);
        int64_t since = GetMSTime(); // he woke, or the last answer came that was on its way
        ASSERT_TRUE(Until([&] {
            since = std::max(since, Net()->TickTime());
            return LoginData::m_IsReLogin || (Pass(1), false);
        }));
        EXPECT_LT(GetMSTime() - since, 10'000);
        EXPECT_TRUE(Until([] { return !LoginData::m_IsReLogin; }));
    }
}

TEST_F(Waits, ThePriceIsThatOfWhatHeHasChosenSince)
{
    constexpr int firstWings = 3130, thirdWings = 3532;
    Enter(R"(
import Companion, Feature, Forging, Login, Reward
@asked
def SendStringMsg(): hero.cut()
answer = Feature.Everybody.answer
Feature.Everybody.answer = lambda *request: later(0.1, answer, *request)
)");
    Open(WND_HeroChangeLife);
    const CtrlRef rebirth = UIManager()->GetState(WND_HeroChangeLife)->Ctrl("Static_Need_Coin");
    EXPECT_TRUE(Until([&] { return rebirth.Caption() != ""; }));
    Open(WND_EquipForgingExState, int(MAKE_Wings));
    const CtrlRef page = UIManager()->GetState(WND_EquipForgingExState)->Ctrl("Static_Compose&Static_Wing");
    const auto makes = [&] { return page["Process_Grid_Result"].Get<ATTR_PARAM_INT64>(); };
    const auto press = [&](const CtrlRef& ctrl) {
        Frames(40);
        const stage::Box at = ctrl.Get<ATTR_WORLD_RECT>();
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up})
            Finger(phase, {at.x + at.w / 2, at.y + at.h / 2});
    };
    ASSERT_TRUE(Until([&] { return makes() == firstWings; }));
    press(page["Button_ChoseWing"]);
    press(page["List_Target"]["2"]["ButtonName"]);
    EXPECT_TRUE(Until([&] { return makes() == thirdWings; }));
    Tell();
    ASSERT_TRUE(Until([&] { return LoginData::m_bAutoLogin.load(); }));
    Pass(11);
    ASSERT_TRUE(Until([&] { return !LoginData::m_bAutoLogin && !LoginData::m_IsReLogin; }));
    Frames(60); // it is asked again
    EXPECT_TRUE(Until([&] { return makes() > 0; }));
    EXPECT_EQ(makes(), thirdWings);
    EXPECT_TRUE(Until([&] { return rebirth.Caption() != ""; })) << "companions are told after their windows have asked";
}

TEST_F(Waits, WhoIsLetInLateIsNotThrownOut)
{
    constexpr int paid = 9; // tells the host
    Serve(std::string(test::kTown) + R"(
import Login
@asked
def EnterGame(): pass
@asked
def SendStringMsg(): enter()
)");
    ReachLogin();
    P::s_pProcLogIn->SetStatus(CGamePro_Login::EnterGame);
    ASSERT_TRUE(UntilActive(P::s_pProcCharSel));
    CPlatformHelper::sharedHelper()->callback(paid, {});
    CharSelectState()->Ctrl("Button_EnterGame").Control()->Send(UI_CLICK);
    ASSERT_TRUE(Hears("3, 77"));
    Pass(11);
    ASSERT_TRUE(Until([] { return IsShowing(BOX_LoginTimeOut); }));
    EXPECT_TRUE(IsAbove(WND_MsgBoxState, WND_LoadingState));
    Tell();
    ASSERT_TRUE(Until([] { return IsShowing(WND_GroundState); }));
    Frames(10);
    EXPECT_FALSE(IsAsked(BOX_LoginTimeOut));
    EXPECT_EQ(P::s_pProcActive, P::s_pProcMain);
    EXPECT_TRUE(Hears("160, 12"));
}

TEST_F(Waits, WhoComesNowhereMayLeave)
{
    Enter(R"(
@asked
def EnterTown(scene):
    if scene == 1:
        hero.enter()
@asked
def EnterGame(user):
    if user == 1:
        enter()
)");
    ModTown()->Request_EnterTown(1); // he is there
    EXPECT_TRUE(IsShowing(WND_LoadingState));
    EXPECT_TRUE(Until([] { return !IsShowing(WND_LoadingState); }));
    ModTown()->Request_EnterTown(2);
    EXPECT_TRUE(IsShowing(WND_LoadingState));
    Pass(6);
    EXPECT_TRUE(Until([] { return !IsShowing(WND_LoadingState); })) << "who is refused stays";
    EXPECT_EQ(P::s_pProcActive, P::s_pProcMain);

    GetCrossServerMgr()->StartCrossServerLogic("127.0.0.1", server->Port(), {"key", 9, 9});
    const CtrlRef back = UIManager()->GetState(WND_LoadingState)->Ctrl("Button_Close");
    Frames(10);
    EXPECT_FALSE(back.Get<ATTR_VISIBLE>());
    Pass(11);
    EXPECT_TRUE(Until([&] { return back.Get<ATTR_VISIBLE>(); }));
    back.Control()->Send(UI_CLICK);
    EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
    Net()->Connect("127.0.0.1", server->Port());
    ModPlayer()->Request_EnterGame(1, 1);
    ASSERT_TRUE(UntilActive(P::s_pProcMain));
    ASSERT_TRUE(Until([] { return IsShowing(WND_GroundState); }));
}

TEST_F(Waits, TheListOfCharactersMayComeLate)
{
    Enter("import Login\n@asked\ndef BackSelectRole(): pass\n@asked\n"
          "def SendStringMsg(): send('Login', *Login.welcome())\n");
    Open(WND_ExitBox);
    UIManager()->GetState(WND_ExitBox)->Ctrl("Button_Change").Control()->Send(UI_CLICK);
    EXPECT_TRUE(Until([&] { return Pass(1), IsShowing(WND_MsgBoxState); })) << "he is told";
    Tell();
    ASSERT_TRUE(UntilActive(P::s_pProcCharSel));
    Frames(10);
    EXPECT_FALSE(IsShowing(WND_MsgBoxState));
    EXPECT_TRUE(IsShowing(WND_CharSelectState));
}

// The page has closed, and the world lies under his finger.
TEST_F(Waits, ASecondTapDoesNotLeadAwayFromAnNpc)
{
    Enter(R"(
import Login, Quest
@asked
def NpcTalk(*asked): later(0.7, lambda: send('NpcTalk', Town.NpcTalk(*asked[:3])))
@asked
def NetCheck(value): later(0.7, send, 'NetCheck', value)
)");
    ASSERT_TRUE(Until([] { return Unheard().Heard() > 0; }));
    GetHero()->m_Actions.OnMsg({.kind = CActionMsg::Act, .object = Find(test::kElder)->GetID()});
    ASSERT_TRUE(Until([] { return IsShowing(WND_NpcTalkState); }));
    Pass(1);
    Frames(20);
    const stage::Box at = UIManager()->GetState(WND_NpcTalkState)->Ctrl("Button_Continue").Get<ATTR_WORLD_RECT>();
    for (int taps = 0; taps < 3; ++taps) {
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up})
            Finger(phase, {at.x + at.w / 2, at.y + at.h / 2});
        Frames(20);
    }
    EXPECT_TRUE(Until([] { return IsShowing(WND_NPCTalkSecond); }));
}

TEST_F(Waits, WhoGoesOnWaitsNoMore)
{
    Enter();
    const std::function<void()> ways[] = {
        [] { GetHero()->m_Actions.OnMsg({.kind = CActionMsg::GoTo, .x = 24 * kTileWidth, .y = 20 * kTileHeight}); },
        [] { GetHero()->Begin(DEED::Fight); }, // beside him
    };
    for (const auto& goOn : ways) {
        GetHero()->CharacterStop_AllCommand();
        ShowWaiting(true);
        goOn();
        Frames(5);
        Pass(10);
        Frames(5);
        EXPECT_FALSE(IsShowing(WND_LoadingNotice)) << &goOn - ways;
    }
}

// Whatever the line still carried as he left ends with it.
TEST_F(Waits, WhoLeavesKeepsWhatHeHasWon)
{
    Enter(R"(
import Chat, Dungeons, Login, Reward
@asked
def SendStringMsg(text):
    if text == 'silence':
        hero.vanish()
    elif text == 'awards':
        Dungeons.CoronaState()
        Dungeons.FuBenAwardState()
)");
    Tell("awards");
    ASSERT_TRUE(Until([] { return IsShowing(WND_FuBenAwardState) && RoleData<PassAward>().waits; }));
    ASSERT_TRUE(Until([] { return Unheard().Heard() > 0; }));
    Tell("silence");
    Frames(20);
    ModChat()->Request_DialogChat(35, "阿木", "我先下了");
    Frames(20);
    OnHeroLoginBack();
    ASSERT_TRUE(UntilActive(P::s_pProcLogIn));
    Net()->Connect("127.0.0.1", server->Port());
    ModPlayer()->Request_EnterGame(1, 1);
    ASSERT_TRUE(Until([] { return IsShowing(WND_GroundState); }));
    Tell("end");
    const std::string heard = HeardUntil("64, 'end'");
    for (const char* award : {"14437, ", "305, 1"}) EXPECT_NE(heard.find(award), heard.npos) << heard;
    EXPECT_EQ(heard.find("我先下了"), heard.npos) << "most likely he has read it";
}

TEST_F(Waits, HisOwnLoginEndsTheWayBack)
{
    Enter(R"(
import Dungeons, Login
@asked
def SendStringMsg(text):
    if text == 'cut':
        hero.cut()
    else:
        Dungeons.CoronaState()
        Dungeons.FuBenAwardState()
)");
    Tell("awards");
    ASSERT_TRUE(Until([] { return IsShowing(WND_FuBenAwardState) && RoleData<PassAward>().waits; }));
    ShowWaiting(true);
    Pass(10);
    ASSERT_TRUE(Until([] { return IsShowing(WND_LoadingNotice); }));
    LoginData::s_LoginPort = 1; // there is no way back
    Tell("cut");
    ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
    EXPECT_TRUE(GetHero()) << "who waits for an answer isn't thrown out";
    EXPECT_FALSE(IsShowing(WND_LoadingNotice));
    OnHeroLoginBack();
    ASSERT_TRUE(UntilActive(P::s_pProcLogIn));
    CGameProcedure::ReLoginStart();
    const CtrlRef enter = LoginState()->Ctrl("Static_ServerList_BG&Static_FirstServer&Button_EnterGame");
    ASSERT_TRUE(Until([&] { return enter.Get<ATTR_VISIBLE>(); }));
    enter.Control()->Send(UI_CLICK);
    EXPECT_FALSE(LoginData::m_bAutoLogin);
    EXPECT_TRUE(UntilActive(P::s_pProcCharSel));
    ModPlayer()->Request_EnterGame(1, 1);
    EXPECT_TRUE(Hears("14437, ") && Hears("305, 1")) << "what he had won";
}
