#include "GMHelpState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Service/ServiceData.h"

namespace {

constexpr NOTICE kWrongLength{184}, kSent{185};
constexpr size_t kLongest = 256; // bytes
constexpr const char *kCommit = "Tap_Commit", *kResponse = "Tap_MyResponse";
constexpr const char* kKinds[] = {"Switch_Bug", "Switch_Advice", "Switch_Question"}; // 1 to 3

auto& Questions() { return RoleData<ServiceQuestions>().byId; }

// New answers come first, then what still waits for one.
int Rank(const ServiceQuestion& question) { return question.answer.empty() ? 1 : question.read ? 2 : 0; }

} // namespace

void CGMHelpState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGMHelpState::OnShow},
        {"Button_Commit", UI_CLICK, &CGMHelpState::OnClickCommitTap},
        {"Button_Response", UI_CLICK, &CGMHelpState::OnClickReponseTap},
        {{kCommit, kKinds[0]}, UI_CLICK, &CGMHelpState::OnKind, 1},
        {{kCommit, kKinds[1]}, UI_CLICK, &CGMHelpState::OnKind, 2},
        {{kCommit, kKinds[2]}, UI_CLICK, &CGMHelpState::OnKind, 3},
        {{kCommit, "Button_Commit"}, UI_CLICK, &CGMHelpState::OnClickCommit},
        {{kResponse, "ResponseList"}, UI_CLICK, &CGMHelpState::OnClickTitle},
        {CMD_AllCommitResponse, &CGMHelpState::DrawChosen},
        {CMD_ResponseSingle, &CGMHelpState::DrawChosen},
        {CMD_GMResponse, &CGMHelpState::DrawChosen},
    });
}

void CGMHelpState::OnShow()
{
    OnClickCommitTap();
    OnKind(1);
}

void CGMHelpState::OnClickCommitTap() { Choose(0, {{"Button_Commit", kCommit}, {"Button_Response", kResponse}}); }

void CGMHelpState::OnClickReponseTap()
{
    Choose(1, {{"Button_Commit", kCommit}, {"Button_Response", kResponse}});
    m_Listed.clear();
    for (int rank = 0; rank < 3; ++rank)
        for (const auto& [id, question] : Questions())
            if (Rank(question) == rank) m_Listed.push_back(id);
    DrawList();
    DrawChosen();
}

void CGMHelpState::OnKind(int kind)
{
    m_nQuestionType = kind;
    for (int i = 0; i < 3; ++i) Ctrl(kCommit, kKinds[i]).Checked(i + 1 == kind, "SwitchOK");
}

void CGMHelpState::OnClickCommit()
{
    const CtrlRef box = Ctrl(kCommit, "EditBox_QuestionContent");
    const std::string text = box.Caption();
    if (text.empty() || text.size() > kLongest) return Notice(kWrongLength);
    if (ModChat()->Request_CommitQuestion(m_nQuestionType, text) <= 0) return;
    box.Caption("");
    Notice(kSent);
}

void CGMHelpState::OnClickTitle(const Tap& tap)
{
    const int64_t* id = At(m_Listed, tap.index);
    if (!id || !Questions().contains(*id)) return;
    m_nSelectQuestionID = *id;
    DrawList();
    DrawChosen();
    for (const char* text : {"MyQuestContent", "GMContent"}) Ctrl(kResponse, "ResponseContent", text).ToTop();
    if (Questions()[*id].answer.empty()) ModChat()->Request_SingleResponse(*id);
}

void CGMHelpState::DrawList()
{
    constexpr int kRow = 20;
    for (auto [row, id] : Ctrl(kResponse, "ResponseList").Fill(m_Listed)) {
        const CtrlRef title = row["Button_ResponstTitle"];
        title.Selected(id == m_nSelectQuestionID);
        title["TextTitle"].Caption(Shortened(Questions()[id].title, kRow));
    }
}

// Read is what has an answer and is on the screen.
void CGMHelpState::DrawChosen()
{
    const CtrlRef page = Ctrl(kResponse), content = page["ResponseContent"];
    const auto found = Questions().find(m_nSelectQuestionID);
    const bool exists = found != Questions().end();
    content.Visible(exists);
    page["Text_Nothing"].Visible(!exists && !m_Listed.empty());
    if (!exists || !page.Get<ATTR_VISIBLE>()) return;
    ServiceQuestion& question = found->second;
    content["MyQuestContent"].Text(NoticeText(question.question));
    content["GMContent"].Text(question.answer.empty() ? "暂未回复……" : question.answer);
    if (question.answer.empty() || std::exchange(question.read, true)) return;
    ModChat()->Request_HasReadReponse(question.id);
}
