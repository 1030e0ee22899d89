// Game masters: questions to them, and what they may do.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Service/ServiceData.h"

namespace {

auto& Questions() { return RoleData<ServiceQuestions>().byId; }

struct Submission {
    int64_t id;
    int read;
    std::string title, question, answer;
};

void Handle_AllCommitResponse(const std::vector<Submission>& submissions)
{
    for (const auto& [id, read, title, question, answer] : submissions)
        Questions()[id] = {id, read != 0, title, question, answer};
}

void Handle_ResponseSingle(const Submission& submission) { Handle_AllCommitResponse({submission}); }

void Handle_GMResponse(int64_t id, const std::string& answer)
{
    const auto question = Questions().find(id);
    if (question == Questions().end()) return;
    question->second.answer = answer;
    question->second.read = false;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_DiablePlayersTalk, 2, Ignored, "%d", "%b"},
    {CMD_ShieldPlayersTalk, 3, Ignored, "%d", "%b"},
    {CMD_ShieldPlayerList, 4, Ignored, "", "%d%d"},
    {CMD_RemoveIP, 5, Ignored, "%d", "%b"},
    {CMD_RemovePlayer, 6, Ignored, "%d", "%b"},
    {CMD_Offline, 7, Ignored, "%d", "%b"},
    {CMD_CommitQuestion, 9, Ignored, "%d%s", "", SENT::Surely},
    {CMD_AllCommitResponse, 10, On<Handle_AllCommitResponse>, "", "%[%l%d%s%s%s]"},
    {CMD_HasReadReponse, 11, Ignored, "%l", "", SENT::Surely},
    {CMD_GMResponse, 12, On<Handle_GMResponse>, "", "%l%s"},
    {CMD_ResponseSingle, 13, On<Handle_ResponseSingle>, "%l", "%l%d%s%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModChat, kCmds);

int CModChat::Request_CommitQuestion(int kind, const std::string& text) { return Send<CMD_CommitQuestion>(kind, text); }
int CModChat::Request_HasReadReponse(int64_t question) { return Send<CMD_HasReadReponse>(question); }
int CModChat::Request_SingleResponse(int64_t question) { return Send<CMD_ResponseSingle>(question); }
