#include "FactionReviewListState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Notice/PendingNotices.h"

constexpr Numbered kLevels{"View_Level&Button_Item", 1, 3};

void CFactionReviewListState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionReviewListState::OnShow},
        {CMD_ApplyMsg_List, &CFactionReviewListState::Draw},
        {CMD_ApplyJoin, &CFactionReviewListState::AskAgain},
        {CMD_ActorEnterTown, &CFactionReviewListState::AskAgain},
        {"Member_List", UI_CLICK, &CFactionReviewListState::OnApplicant},
        {"Button_OneKey", UI_CLICK, &CFactionReviewListState::OnOneKey},
        {"Button_Check", UI_CLICK, &CFactionReviewListState::OnCheck},
        {"Pic_Item&Button_Unfold", UI_CLICK, &CFactionReviewListState::ShowLevels, true},
        {"Button_HideView", UI_CLICK, &CFactionReviewListState::ShowLevels, false},
        {kLevels, UI_CLICK, &CFactionReviewListState::OnLevel},
    });
}

void CFactionReviewListState::OnShow()
{
    for (const char* control : {"Button_Check", "Pic_Item"}) Ctrl(control).Visible(false);
    OnLevel(kLevels.first);
    AskAgain();
    Draw();
}

// Whoever comes while he looks needs no notice.
void CFactionReviewListState::AskAgain()
{
    ModFaction()->Request_ApplyMsg_List();
    RemoveNotice(PENDING_GuildApplicants);
}

void CFactionReviewListState::Draw()
{
    for (auto [row, who] : Ctrl("Member_List").Fill(GetGuildSystem()->applicants)) {
        const std::pair<const char*, std::string> texts[] = {{"Text_Name", who.name},
                                                             {"Text_Sex", GetStringSex(who.sex)},
                                                             {"Text_Level", tostring(who.level)},
                                                             {"Text_Job", GetStringJob(who.job)}};
        for (const auto& [control, text] : texts) {
            row[control].Caption(text);
            row[control].Set<ATTR_FONT_COLOR>(OnlineColour(who.online > 0));
        }
        row["Button_Agree"].Enabled(who.online > 0);
    }
    Ctrl("Button_OneKey").Enabled(GetGuildSystem()->CanAcceptAll() && !GetGuildSystem()->applicants.empty());
}

void CFactionReviewListState::OnApplicant(const Tap& tap)
{
    auto& applicants = GetGuildSystem()->applicants;
    const ReviewListInfo* who = At(applicants, tap.index);
    const bool accepted = tap.part == "Button_Agree";
    if (!who || who->actorHandle <= 0 || (!accepted && tap.part != "Button_Refuse")) return;
    ModFaction()->Request_JoinGuildResult(*who, accepted);
    if (accepted) ModFaction()->Request_GetMemberList(); // the server says nothing of who has joined
    ModFaction()->Request_ApplyMsg_List();               // a late list may still have him
    applicants.erase(applicants.begin() + tap.index);
    Draw();
}

void CFactionReviewListState::OnOneKey()
{
    for (const ReviewListInfo& who : std::exchange(GetGuildSystem()->applicants, {}))
        if (who.online > 0) ModFaction()->Request_JoinGuildResult(who, true);
    ModFaction()->Request_GetMemberList();
    ModFaction()->Request_ApplyMsg_List();
    Draw();
}

void CFactionReviewListState::OnCheck()
{
    Ctrl("Button_Check").Checked(m_bChecked, "Pic_Check");
    m_bChecked = !m_bChecked;
}

void CFactionReviewListState::OnLevel(int choice)
{
    Ctrl("Pic_Item", "Title_Name").Caption(Ctrl(kLevels[choice]).Caption());
    ShowLevels(false);
}

void CFactionReviewListState::ShowLevels(bool shown) { Ctrl("View_Level").Visible(shown); }
