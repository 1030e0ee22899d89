// The lock on the character.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

using Lock = CharacterLock;

void Handle_ChangeArchivePwd(const std::array<int, 3>& questions)
{
    for (const int question : questions)
        if (question < 1 || question > 10) return;
    std::ranges::transform(questions, RoleData<Lock>().questions.begin(), [](int n) { return n - 1; });
    const bool isIn = RoleData<Lock>().purpose == Lock::FindPassword && GetHero() && !GetHero()->IsLocked();
    if (!isIn && !IsDealing()) Open(WND_BanRoleState, Lock::AskQuestion); // he may have remembered it meanwhile
}

void Handle_SetNewPwd() { Open(WND_BanRoleState, Lock::NewPassword); }

void Handle_GetBackPwd(const std::string& password)
{
    constexpr BOX isFound{20122};
    const std::string kept = password.substr(0, Lock::kLongest);
    Ask(isFound, {PlainText(kept)}, {kept});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SetActorArchivePwd, 56, Ignored, "%s", "", SENT::Surely},
    {CMD_ChangeArchivePwd, 57, On<Handle_ChangeArchivePwd>, "%d%s%s", "%d%d%d", SENT::Surely},
    {CMD_RemoveArchive, 58, Ignored, "%s", ""},
    {CMD_PwdQuestion, 59, Ignored, "%d%s%d%s%d%s", "", SENT::Surely},
    {CMD_ReplyQuestion, 60, Ignored, "%d%d%s", ""},
    {CMD_GetBackPwd, 61, On<Handle_GetBackPwd>, "", "%s"},
    {CMD_SetNewPwd, 62, On<Handle_SetNewPwd>, "", ""},
    {CMD_DeleteArchivePwd, 64, Ignored, "%s", ""},
    {CMD_GetQuestions, 65, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_SetActorArchivePwd(const std::string& password)
{
    return Lock::IsPassword(password) ? Send<CMD_SetActorArchivePwd>(password) : -1;
}

int CModActive::Request_ChangeArchivePwd(int question, const std::string& answer, const std::string& password)
{
    if (question < 1 || question > 3 || !Lock::IsAnswer(answer) || !Lock::IsPassword(password)) return -1;
    return Send<CMD_ChangeArchivePwd>(question, answer, password);
}

int CModActive::Request_RemoveArchive(const std::string& password)
{
    return Lock::IsPassword(password) ? Send<CMD_RemoveArchive>(password) : -1;
}

int CModActive::Request_PwdQuestion(int question1, const std::string& answer1, int question2,
                                    const std::string& answer2, int question3, const std::string& answer3)
{
    if (std::min({question1, question2, question3}) <= 0) return -1;
    if (!Lock::IsAnswer(answer1) || !Lock::IsAnswer(answer2) || !Lock::IsAnswer(answer3)) return -1;
    return Send<CMD_PwdQuestion>(question1, answer1, question2, answer2, question3, answer3);
}

int CModActive::Request_ReplyQuestion(int mode, int question, const std::string& answer)
{
    return Lock::IsAnswer(answer) ? Send<CMD_ReplyQuestion>(mode, question, answer) : -1;
}

int CModActive::Request_DeleteArchivePwd(const std::string& password)
{
    return Lock::IsAnswer(password) ? Send<CMD_DeleteArchivePwd>(password) : -1;
}

int CModActive::Request_GetQuestions() { return Send<CMD_GetQuestions>(); }
