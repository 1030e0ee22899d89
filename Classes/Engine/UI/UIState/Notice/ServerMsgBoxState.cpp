#include "ServerMsgBoxState.h"

#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Notice/ServerQuestion.h"
#include "Game/Object/Quest/NpcDialogue.h"

// The buttons that so many answers stand on. Without any there is one that closes.
static constexpr std::array<std::array<int, 3>, 4> kPlaces = {{{2}, {2}, {1, 3}, {1, 2, 3}}};

void CServerMsgBoxState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CServerMsgBoxState::Draw},
        {kButtons, UI_CLICK, &CServerMsgBoxState::OnButton},
        {Every(1000), &CServerMsgBoxState::OnTime},
    });
    for (int n = 1; n <= 3; ++n) m_Captions[n - 1] = Ctrl(kButtons[n]).Caption();
}

void CServerMsgBoxState::Draw()
{
    const auto& question = RoleData<ServerQuestion>();
    Ctrl("Static_Content").Text(question.text);
    Ctrl("Static_Content").ToTop();
    m_Answers.fill(-1);
    std::vector<int> given;
    for (int i = 0; i < 3; ++i)
        if (const auto* answer = At(question.answers, i); answer && !answer->empty()) given.push_back(i);
    for (int n = 1; n <= 3; ++n) {
        Ctrl(kButtons[n]).Caption(m_Captions[n - 1]);
        Ctrl(kButtons[n]).Visible(given.empty() && n == 2);
    }
    for (size_t i = 0; i < given.size(); ++i) {
        const int n = kPlaces[given.size()][i];
        const std::string& text = question.answers[given[i]];
        m_Answers[n - 1] = given[i];
        const size_t end = text.find('/');
        if (end != text.npos) Ctrl(kButtons[n]).Caption(text.substr(0, end));
        Ctrl(kButtons[n]).Visible(true);
    }
    m_Buttons.Centre();
}

bool CServerMsgBoxState::ComesBack() const { return !RoleData<ServerQuestion>().IsOver(); }

void CServerMsgBoxState::OnTime()
{
    if (!ComesBack()) HideForm();
}

void CServerMsgBoxState::OnButton(int n)
{
    auto& question = RoleData<ServerQuestion>();
    const int answer = m_Answers[n - 1];
    if (answer >= 0) {
        if (ModPlayer()->Request_MessageBox(question.id, answer, question.echo) <= 0) return; // the line is lost
        const std::string& text = question.answers[answer];
        const std::string action = n == 1 ? text.substr(std::min(text.find('/'), text.size())) : "";
        if (action == "/exitFubenFunc")
            RoleData<LimitedActivity>() = {};
        else if (action.find("GoonApplyDart") != action.npos)
            RoleData<NpcDialogue>().takesEscortAgain = true;
    }
    question.waits = false;
    HideForm();
}
