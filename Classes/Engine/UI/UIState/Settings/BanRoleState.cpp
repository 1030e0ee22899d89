#include "Engine/UI/UIState/Settings/BanRoleState.h"

#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

using Lock = CharacterLock;

constexpr const char* kContents[] = {
    // by step
    "Dialog_TempUnbanRole&Pic_Content", "Dialog_UnbanRole&Pic_Content",
    "Dialog_BanRole&Pic_Content",       "Dialog_SetQuestion&Pic_Content",
    "Dialog_CheckQuestion&Pic_Content", "Dialog_AlterOrFindPassCheckQution&Pic_Content",
    "Dialog_SetNewPass&Pic_Content",
};

constexpr struct {
    Lock::STEP step;
    const char* name;
} kBoxes[] = {
    {Lock::Locked, "Edit_Password"},       {Lock::Remove, "Edit_Password"},       {Lock::SetPassword, "Edit_Password0"},
    {Lock::SetPassword, "Edit_Password1"}, {Lock::SetQuestions, "Edit_Answer0"},  {Lock::SetQuestions, "Edit_Answer1"},
    {Lock::SetQuestions, "Edit_Answer2"},  {Lock::RepeatAnswers, "Edit_Answer0"}, {Lock::RepeatAnswers, "Edit_Answer1"},
    {Lock::RepeatAnswers, "Edit_Answer2"}, {Lock::AskQuestion, "Edit_Answer"},    {Lock::NewPassword, "Edit_Password0"},
    {Lock::NewPassword, "Edit_Password1"},
};

constexpr const char* kQuestions[] = {
    "您母亲的名字是",       "您父亲的名字是",       "您的手机号码是",       "您的QQ号码是",       "您的生日是",
    "您最熟悉的童年好友是", "您就读小学的所在地是", "您就读中学的所在地是", "您最好朋友的名字是", "对您影响最大的人是",
};

constexpr NOTICE kPasswordToUnlock{26}, kPassword{27}, kPasswordAgain{28}, kOnlyLetters{29}, kOnlyLettersAgain{30},
    kPasswordsDiffer{31}, kAnswerAll{32}, kAnswerIsTooLong{33}, kAnswersAreEqual{34}, kAnswersDiffer{35}, kAnswer{38},
    kNewPasswordTwice{39}, kNewPasswordsDiffer{40}, kPasswordToRemove{41}, kPasswordLength{42};

// Says the first thing that is wrong.
struct Check {
    bool wrong;
    NOTICE notice;
};
bool Passes(std::initializer_list<Check> checks)
{
    const auto* wrong = std::ranges::find_if(checks, &Check::wrong);
    if (wrong == checks.end()) return true;
    Notice(wrong->notice);
    return false;
}

bool IsOfLetters(std::string_view text) { return IsTextType(TYPE_Digit | TYPE_Capital | TYPE_Small, text); }

} // namespace

CQuestionChoice::CQuestionChoice(CUIState& window, const CtrlPath& dialog, std::initializer_list<const char*> buttons)
    : CUIPiece(window, dialog),
      m_Buttons(buttons),
      m_Chosen(buttons.size())
{}

void CQuestionChoice::registerAllCallFunc()
{
    Bind({
        {"List_Question", UI_CLICK, &CQuestionChoice::OnRow},
        {"Button_HideView", UI_CLICK, &CQuestionChoice::Show, false},
    });
    for (int n = 0; n < int(m_Buttons.size()); ++n) Bind({{m_Buttons[n], UI_CLICK, &CQuestionChoice::OnButton, n}});
}

void CQuestionChoice::Offer(std::vector<int> questions)
{
    m_Offered = std::move(questions);
    for (int n = 0; n < int(m_Chosen.size()); ++n) Choose(n, m_Offered[n]);
}

void CQuestionChoice::Choose(int n, int question)
{
    m_Chosen[n] = question;
    Ctrl(m_Buttons[n], "Text_Question").Caption(kQuestions[question]);
    Show(false);
}

std::vector<int> CQuestionChoice::Others() const
{
    std::vector<int> others = m_Offered;
    std::erase_if(others, [&](int question) { return std::ranges::count(m_Chosen, question) > 0; });
    return others;
}

// The list hangs below its button.
void CQuestionChoice::OnButton(int n)
{
    const bool isOpen = m_bShown && n == m_nButton;
    m_nButton = n;
    const CtrlRef list = Ctrl("List_Question");
    for (auto [row, question] : list.Fill(Others())) row["Button_Question"].Caption(kQuestions[question]);
    list.Set<ATTR_Y>(Ctrl(m_Buttons[n]).Get<ATTR_Y>() - list.Get<ATTR_CY>());
    Show(!isOpen);
}

void CQuestionChoice::OnRow(const Tap& tap)
{
    const std::vector<int> others = Others();
    if (const int* question = At(others, tap.index)) Choose(m_nButton, *question);
}

void CQuestionChoice::Show(bool shown)
{
    m_bShown = shown;
    Ctrl("List_Question").Visible(shown);
}

void CBanRoleState::registerAllCallFunc()
{
    constexpr auto cancel = [] { Ask(BOX{20121}); };
    Bind({
        {UI_SHOWN, &CBanRoleState::OnShow},
        {UI_HIDDEN, &CBanRoleState::Empty},
        {{kContents[Lock::Locked], "Button_ReOpen"}, UI_CLICK, &CBanRoleState::OnUnbanRole},
        {{kContents[Lock::Locked], "Button_ForgetPassword"}, UI_CLICK, &CBanRoleState::OnForgetPassword},
        {{kContents[Lock::Locked], "Button_GoBack"}, UI_CLICK, OnHeroLoginBack},
        {{kContents[Lock::Remove], "Button_UnBanRoleForever"}, UI_CLICK, &CBanRoleState::OnUnBanRoleForever},
        {{kContents[Lock::SetPassword], "Button_SetPassword"}, UI_CLICK, &CBanRoleState::OnSetPassword},
        {{kContents[Lock::SetQuestions], "Button_Ok"}, UI_CLICK, &CBanRoleState::OnSetQuestionOk},
        {{kContents[Lock::SetQuestions], "Button_Cancel"}, UI_CLICK, cancel},
        {{kContents[Lock::RepeatAnswers], "Button_Ok"}, UI_CLICK, &CBanRoleState::OnCheckQuestionOk},
        {{kContents[Lock::RepeatAnswers], "Button_Cancel"}, UI_CLICK, cancel},
        {{kContents[Lock::AskQuestion], "Button_Ok"}, UI_CLICK, &CBanRoleState::OnAlterOrFindPasswardOK},
        {{kContents[Lock::AskQuestion], "Button_Cancel"}, UI_CLICK, &CBanRoleState::OnClose},
        {{kContents[Lock::NewPassword], "Button_Ok"}, UI_CLICK, &CBanRoleState::OnSetNewPasswardOK},
        {{kContents[Lock::NewPassword], "Button_Cancel"}, UI_CLICK, &CBanRoleState::OnClose},
    });
    for (const char* content : kContents) Bind({{{content, "Button_Close"}, UI_CLICK, &CBanRoleState::OnClose}});
}

void CBanRoleState::OnShow(int step)
{
    if (step == Lock::NewPassword && m_Answer.empty()) return OnClose(); // he has closed the question meanwhile
    for (int n = 0; n < int(std::size(kContents)); ++n) Ctrl(kContents[n]).Visible(n == step);
    Ctrl(kContents[Lock::Locked], "Button_Close").Visible(!ComesBack());
    if (step == Lock::SetQuestions) m_Questions.Offer({0, 1, 2, 3, 4, 5, 6, 7, 8, 9});
    if (step == Lock::RepeatAnswers)
        for (auto [button, question] : Ctrl(kContents[step]).Fill(m_Questions.Chosen(), {"Button_Question", 0, 2}))
            button["Text_Question"].Caption(kQuestions[question]);
    if (step == Lock::AskQuestion) {
        const auto& questions = RoleData<Lock>().questions;
        m_Asked.Offer({questions.begin(), questions.end()});
    }
}

bool CBanRoleState::ComesBack() const { return GetHero() && GetHero()->IsLocked(); }

void CBanRoleState::OnClose()
{
    if (ComesBack())
        Open(WND_BanRoleState, Lock::Locked);
    else
        HideForm();
}

void CBanRoleState::Empty()
{
    for (const auto& [step, name] : kBoxes) Ctrl(kContents[step], name).Caption("");
    m_Password.clear();
    m_Answer.clear();
    m_Answers = {};
}

void CBanRoleState::OnUnbanRole()
{
    const std::string password = Ctrl(kContents[Lock::Locked], "Edit_Password").Caption();
    if (Passes({{password.empty(), kPasswordToUnlock}, {!Lock::IsPassword(password), kPasswordLength}}))
        ModActive()->Request_RemoveArchive(password);
}

void CBanRoleState::OnForgetPassword()
{
    ModActive()->Request_GetQuestions();
    RoleData<Lock>().purpose = Lock::FindPassword;
}

void CBanRoleState::OnUnBanRoleForever()
{
    const std::string password = Ctrl(kContents[Lock::Remove], "Edit_Password").Caption();
    if (Passes({{password.empty(), kPasswordToRemove}, {!Lock::IsPassword(password), kPasswordLength}}))
        ModActive()->Request_DeleteArchivePwd(password);
}

void CBanRoleState::OnSetPassword()
{
    const CtrlRef dialog = Ctrl(kContents[Lock::SetPassword]);
    const std::string password = dialog["Edit_Password0"].Caption(), again = dialog["Edit_Password1"].Caption();
    if (!Passes({{password.empty(), kPassword},
                 {again.empty(), kPasswordAgain},
                 {!IsOfLetters(password), kOnlyLetters},
                 {!IsOfLetters(again), kOnlyLettersAgain},
                 {password != again, kPasswordsDiffer},
                 {!Lock::IsPassword(password), kPasswordLength}}))
        return;
    m_Password = password;
    Open(WND_BanRoleState, Lock::SetQuestions);
}

void CBanRoleState::OnSetQuestionOk()
{
    for (int n = 0; n < int(m_Answers.size()); ++n)
        m_Answers[n] = Ctrl(kContents[Lock::SetQuestions], Numbered{"Edit_Answer"}[n]).Caption();
    const auto& [a, b, c] = m_Answers;
    if (Passes({{a.empty() || b.empty() || c.empty(), kAnswerAll},
                {!std::ranges::all_of(m_Answers, Lock::IsAnswer), kAnswerIsTooLong},
                {a == b || a == c || b == c, kAnswersAreEqual}}))
        Open(WND_BanRoleState, Lock::RepeatAnswers);
}

void CBanRoleState::OnCheckQuestionOk()
{
    for (int n = 0; n < int(m_Answers.size()); ++n)
        if (Ctrl(kContents[Lock::RepeatAnswers], Numbered{"Edit_Answer"}[n]).Caption() != m_Answers[n])
            return Notice(NOTICE(kAnswersDiffer + n));
    const std::vector<int>& questions = m_Questions.Chosen();
    ModActive()->Request_SetActorArchivePwd(m_Password);
    ModActive()->Request_PwdQuestion(questions[0] + 1, m_Answers[0], questions[1] + 1, m_Answers[1], questions[2] + 1,
                                     m_Answers[2]);
    HideForm();
}

void CBanRoleState::OnAlterOrFindPasswardOK()
{
    m_Answer = Ctrl(kContents[Lock::AskQuestion], "Edit_Answer").Caption();
    if (Passes({{m_Answer.empty(), kAnswer}, {!Lock::IsAnswer(m_Answer), kAnswerIsTooLong}}))
        ModActive()->Request_ReplyQuestion(RoleData<Lock>().purpose, m_Asked.Chosen()[0] + 1, m_Answer);
}

void CBanRoleState::OnSetNewPasswardOK()
{
    const CtrlRef dialog = Ctrl(kContents[Lock::NewPassword]);
    const std::string password = dialog["Edit_Password0"].Caption(), again = dialog["Edit_Password1"].Caption();
    if (!Passes({{password.empty() || again.empty(), kNewPasswordTwice},
                 {password != again, kNewPasswordsDiffer},
                 {!Lock::IsPassword(password), kPasswordLength}}))
        return;
    const auto& questions = RoleData<Lock>().questions;
    const auto place = std::ranges::find(questions, m_Asked.Chosen()[0]) - questions.begin();
    if (ModActive()->Request_ChangeArchivePwd(int(place) + 1, m_Answer, password) > 0) OnClose();
}
