// The lock on the character, with the server that keeps his password.
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

using Lock = CharacterLock;

constexpr const char* kDialogs[] = {"Dialog_TempUnbanRole", "Dialog_UnbanRole",     "Dialog_BanRole",
                                    "Dialog_SetQuestion",   "Dialog_CheckQuestion", "Dialog_AlterOrFindPassCheckQution",
                                    "Dialog_SetNewPass"};

class BanRoleTest : public KitTest {
protected:
    // Who has a password is locked at once.
    void serveLock()
    {
        server = std::make_unique<GameServer>(R"(
from Feature import *
import Lock
keep = Lock.PwdQuestion
@asked
def PwdQuestion(*questions):
    keep(*questions)
    Lock.lock(True)
)",
                                              kPaced);
        Net()->Connect("127.0.0.1", server->Port());
    }

    CtrlRef content(int step) { return lock.Ctrl(kDialogs[step], "Pic_Content"); }
    std::vector<int> shown() // its steps; none while it is closed
    {
        std::vector<int> steps;
        for (int step = 0; lock.IsFormShow() && step < int(std::size(kDialogs)); ++step)
            if (content(step).Get<ATTR_VISIBLE>()) steps.push_back(step);
        return steps;
    }
    bool reaches(std::vector<int> steps)
    {
        const bool reached = comes([&] { return shown() == steps; });
        settle();
        return reached;
    }
    void fill(int step, std::initializer_list<std::pair<const char*, const char*>> boxes, const char* button)
    {
        for (const auto& [box, text] : boxes) content(step)[box].Caption(text);
        press(content(step)[button]);
    }
    std::string says()
    {
        std::string text;
        comes([&] { return !text.empty() || !(text = notice()).empty(); });
        return text;
    }
    // A tap on the nth of the list behind the button; gives all that it offers.
    std::string choose(int step, const char* button, int n)
    {
        press(content(step)[button]);
        std::string all;
        const CtrlRef list = content(step)["List_Question"];
        EXPECT_TRUE(list.Get<ATTR_VISIBLE>());
        std::vector<CUIObject*> rows = list.Control()->Children();
        std::erase_if(rows, [](CUIObject* row) { return row->RowIndex() < 0; });
        for (CUIObject* row : rows) all += TextIn(*row) + " ";
        if (CUIObject** row = At(rows, n)) press(CtrlRef(CtrlSpot{*row})["Button_Question"]);
        EXPECT_FALSE(list.Get<ATTR_VISIBLE>());
        return all;
    }

    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
    CUIState& lock = window(WND_BanRoleState);
};

} // namespace

TEST_F(BanRoleTest, APasswordIsSetFoundChangedAndRemoved)
{
    serveLock();
    Open(WND_BanRoleState, Lock::SetPassword);
    settle();
    fill(Lock::SetPassword, {{"Edit_Password0", "Abc123"}, {"Edit_Password1", "Abc123"}}, "Button_SetPassword");
    ASSERT_TRUE(reaches({Lock::SetQuestions}));
    choose(Lock::SetQuestions, "Button_Question1", 0);
    fill(Lock::SetQuestions, {{"Edit_Answer0", "阿兰"}, {"Edit_Answer1", "7"}, {"Edit_Answer2", "13800001234"}},
         "Button_Ok");
    ASSERT_TRUE(reaches({Lock::RepeatAnswers}));
    EXPECT_EQ(content(Lock::RepeatAnswers)["Button_Question1&Text_Question"].Caption(), "您的QQ号码是");
    fill(Lock::RepeatAnswers, {{"Edit_Answer0", "阿兰"}, {"Edit_Answer1", "7"}, {"Edit_Answer2", "13800001234"}},
         "Button_Ok");
    ASSERT_TRUE(reaches({Lock::Locked}));
    says();

    fill(Lock::Locked, {{"Edit_Password", "abc123"}}, "Button_ReOpen");
    EXPECT_EQ(says(), "密码错误");
    press(content(Lock::Locked)["Button_ForgetPassword"]);
    ASSERT_TRUE(reaches({Lock::AskQuestion}));
    choose(Lock::AskQuestion, "Button_Question", 0);
    fill(Lock::AskQuestion, {{"Edit_Answer", "7"}}, "Button_Ok");
    ASSERT_TRUE(comes([] { return MsgBoxState()->IsFormShow(); }));
    settle();
    EXPECT_EQ(TextIn(*MsgBoxState()->Ctrl("View_Msg").Control()), "你的密码是：Abc123要现在解锁吗？");
    press(MsgBoxState()->Ctrl("Button_Enter"));
    EXPECT_TRUE(reaches({}));

    RoleData<Lock>().purpose = Lock::ChangePassword;
    ModActive()->Request_GetQuestions();
    ASSERT_TRUE(reaches({Lock::AskQuestion}));
    choose(Lock::AskQuestion, "Button_Question", 0);
    fill(Lock::AskQuestion, {{"Edit_Answer", "7"}}, "Button_Ok");
    ASSERT_TRUE(reaches({Lock::NewPassword}));
    fill(Lock::NewPassword, {{"Edit_Password0", "龙 ?"}, {"Edit_Password1", "龙 ?"}}, "Button_Ok");
    EXPECT_TRUE(reaches({}));
    EXPECT_EQ(says(), "密码已修改");

    Open(WND_BanRoleState, Lock::Remove);
    settle();
    fill(Lock::Remove, {{"Edit_Password", "龙 ?"}}, "Button_UnBanRoleForever");
    EXPECT_EQ(says(), "密码锁已取消");
}

TEST_F(BanRoleTest, WhatCantBeKeptIsSaidBeforeAnythingIsSent)
{
    serveLock();
    const struct {
        int step;
        std::initializer_list<std::pair<const char*, const char*>> boxes;
        const char *button, *notice;
    } cases[] = {
        {Lock::Locked, {{"Edit_Password", ""}}, "Button_ReOpen", "请输入密码"},
        {Lock::Locked, {{"Edit_Password", "a"}}, "Button_ReOpen", "密码要有2到15个字母或数字"},
        {Lock::Remove, {{"Edit_Password", "龙龙龙龙龙龙"}}, "Button_UnBanRoleForever", "密码要有2到15个字母或数字"},
        {Lock::SetPassword, {{"Edit_Password0", "ab"}}, "Button_SetPassword", "请再输入一次密码"},
        {Lock::SetPassword,
         {{"Edit_Password0", "a_"}, {"Edit_Password1", "ab"}},
         "Button_SetPassword",
         "密码只能用字母和数字"},
        {Lock::SetPassword, {{"Edit_Password0", "aB"}}, "Button_SetPassword", "两次输入的密码不一样"},
        {Lock::SetPassword,
         {{"Edit_Password0", "b"}, {"Edit_Password1", "b"}},
         "Button_SetPassword",
         "密码要有2到15个字母或数字"},
        {Lock::SetQuestions, {{"Edit_Answer0", "阿兰阿兰阿兰"}, {"Edit_Answer1", "b"}}, "Button_Ok", "请回答三个问题"},
        {Lock::SetQuestions, {{"Edit_Answer2", "c"}}, "Button_Ok", "答案太长了，最多5个汉字或15个字母"},
        {Lock::SetQuestions, {{"Edit_Answer0", "c"}}, "Button_Ok", "三个答案不能相同"},
        {Lock::AskQuestion, {{"Edit_Answer", ""}}, "Button_Ok", "请输入答案"},
    };
    int step = -1;
    for (const auto& [at, boxes, button, text] : cases) {
        if (std::exchange(step, at) != at) Open(WND_BanRoleState, at);
        settle();
        fill(at, boxes, button);
        EXPECT_EQ(notice(), text) << at;
        EXPECT_EQ(shown(), std::vector{at});
    }
    ModActive()->Request_GetQuestions();
    EXPECT_EQ(server->Received(), "14391");
}

TEST_F(BanRoleTest, OthersQuestionsAreOffered)
{
    Open(WND_BanRoleState, Lock::SetQuestions);
    settle();
    EXPECT_EQ(choose(Lock::SetQuestions, "Button_Question2", 1).find("您的手机号码是"), std::string::npos);
    EXPECT_EQ(content(Lock::SetQuestions)["Button_Question2&Text_Question"].Caption(), "您的生日是");
    Reply(CMD_ChangeArchivePwd, 3, 7, 10);
    ASSERT_EQ(shown(), std::vector<int>{Lock::SetQuestions}) << "he is in, and needs no forgotten password";
    RoleData<Lock>().purpose = Lock::ChangePassword;
    Reply(CMD_ChangeArchivePwd, 3, 7, 10);
    ASSERT_EQ(shown(), std::vector<int>{Lock::AskQuestion});
    settle();
    EXPECT_EQ(choose(Lock::AskQuestion, "Button_Question", 1), "您就读小学的所在地是 对您影响最大的人是 ");
    EXPECT_EQ(choose(Lock::AskQuestion, "Button_Question", 0), "您的手机号码是 您就读小学的所在地是 ");
}

TEST_F(BanRoleTest, OnlyTheServerOpensTheLock)
{
    constexpr int kMask = 64, kLocked = 1 << 21;
    Open(WND_BanRoleState, Lock::SetPassword);
    settle();
    hero.SetAttrib(kMask, 1);
    EXPECT_EQ(shown(), std::vector<int>{Lock::SetPassword}) << "something else that he is";
    hero.SetAttrib(kMask, 1 | kLocked);
    EXPECT_EQ(shown(), std::vector<int>{Lock::Locked});
    for (const int step : {Lock::Remove, Lock::AskQuestion}) {
        Open(WND_BanRoleState, step);
        settle();
        press(content(step)["Button_Close"]);
        EXPECT_EQ(shown(), std::vector<int>{Lock::Locked});
    }
    hero.SetAttrib(kMask, kLocked);
    EXPECT_TRUE(lock.IsFormShow());
    std::vector<WND> kept;
    CUIObjectManager::GetAlwaysShowState(kept);
    UIManager()->HideAllStateExceptWithParam(kept);
    EXPECT_TRUE(lock.IsFormShow()) << "a lesson closes all other windows";
    hero.SetAttrib(kMask, 0);
    EXPECT_FALSE(lock.IsFormShow());

    Open(WND_BanRoleState, Lock::SetPassword);
    content(Lock::SetPassword)["Edit_Password0"].Caption("secret");
    lock.HideForm();
    EXPECT_EQ(content(Lock::SetPassword)["Edit_Password0"].Caption(), "");
}
