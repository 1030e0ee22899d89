// What the menus of players ask the server, each time with the one whom they were opened for.
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Engine/UI/UIState/OtherPlayer/HeadActor.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using PlayerMenuTest = test::KitTest;

TEST_F(PlayerMenuTest, EachEntryMeansItsPlayer)
{
    const SMenuPlayer someone{.name = "阿木", .id = 7, .job = 1, .sex = 0, .level = 40};
    SMenuPlayer leader = someone, robot = someone, nameless = someone;
    leader.joins = true;
    robot.robot = int64_t(1) << 40;
    nameless.name = "";
    const struct {
        TIP_BUTTON what;
        const SMenuPlayer& who;
        const char* asked;
    } cases[] = {
        {BTN_AddFriend, nameless, ""},
        {BTN_AddFriend, someone, "2325, 0, 1, 7, '阿木'"},
        {BTN_AddEnemy, someone, "2325, 0, 4, 7, '阿木'"},
        {BTN_RemoveEnemy, someone, "2325, 1, 4, 7, '阿木'"},
        {BTN_TakeMaster, someone, "2325, 0, 5, 7, '阿木'"},
        {BTN_TakeDisciple, someone, "2325, 0, 6, 7, '阿木'"},
        {BTN_Trade, someone, "578, '阿木'"},
        {BTN_InviteToTeam, someone, "86, '阿木'"},
        {BTN_InviteToTeam, leader, "2347, '阿木'"},
        {BTN_InviteToGuild, someone, "2622, 7, '阿木'"},
        {BTN_LookAtEquip, someone, "590, '阿木'"},
        {BTN_LookAtEquip, robot, "630, 1099511627776"},
    };
    serve("case _: pass");
    for (const auto& [what, who, expected] : cases) {
        DoWithPlayer(what, who);
        if (*expected) EXPECT_EQ(asked(), expected) << what;
        if (what == BTN_LookAtEquip) pass(5.5); // it is never answered, nor is a check of the line
    }

    DoWithPlayer(BTN_Chat, someone);
    EXPECT_EQ(RoleData<PrivateTalks>().with["阿木"].partner.level, 40);
    DoWithPlayer(BTN_RemoveFriend, someone);
    NGuideMgr()->Logic();
    settle();
    press(MsgBoxState()->Ctrl("Button_Enter"));
    EXPECT_EQ(asked(), "2325, 1, 1, 7, '阿木'");
    NGuideMgr()->Release();

    EXPECT_NE(GetHeroPic(2, 1, 1), "");
    EXPECT_EQ(GetHeroPic(0, 1, 1), "");
}

TEST_F(PlayerMenuTest, WhoIsInSightIsAnotherPlayerByHisWholeNumber)
{
    CObjectManager objects;
    const int self = objects.NewPlayerMySelf(7)->GetID();
    auto* who = static_cast<CObject_PlayerNPC*>(
        objects.NewObject(CObject_PlayerNPC::m_classCObject_PlayerNPC, 7 + (int64_t(1) << 32)));
    who->SetCharName("阿木");
    serve("case _: pass");
    HeadActor::AddFriend(who->GetID());
    EXPECT_EQ(asked(), "2304, 7, '阿木'");
    HeadActor::ViewProfile(who->GetID());
    EXPECT_EQ(asked(), "539, 7");
    for (const int nobody : {self, -1}) {
        HeadActor::ViewProfile(nobody);
        EXPECT_EQ(notice(), "只能对其他玩家这样做");
    }
}
