/*
 * Does two jobs, told apart by the id given to OnShow: 0 shows the edits that name the titles, and
 * another number shows the buttons that give that member a title. m_Names holds the titles drawn
 * last, and m_Saved those the player expects back from his own saving. By comparing the two,
 * OnNames can tell his own answer from somebody else's change and leave the edits alone. Saving
 * and renewing stay disabled while m_Answer waits.
 */
#include "FactionEditState.h"

#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Role/MySelf.h"

// The numbers 1 to 8 are used directly as places in the arrays of nine names, so place 0 is never
// shown.
constexpr Numbered kEdits{"Pic_Edit&Edit_Title", 1, 8}, kTitles{"Pic_Button&Button_Title", 1, 8};
enum { LeadersTitle = 1, ViceLeadersTitle };

void CFactionEditState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionEditState::OnShow},
        {CMD_GuildTitleList, &CFactionEditState::OnNames},
        {CMD_GuildEditTitle, &CFactionEditState::OnNames},
        {CMD_GetGuildInfo, &CFactionEditState::DrawChoice},
        {CMD_GetMemberList, &CFactionEditState::DrawChoice},
        {"Pic_Edit&Edit_Title1", UI_TEXT_CHANGED, &CFactionEditState::OnLeaderInput},
        {"Pic_Edit&Button_Save", UI_CLICK, &CFactionEditState::OnSave},
        {"Pic_Edit&Button_Renew", UI_CLICK, &CFactionEditState::OnRenew},
        {kTitles, UI_CLICK, &CFactionEditState::OnTitle},
        {"Pic_Button&Button_UseTitle", UI_CLICK, &CFactionEditState::OnUse},
    });
}

void CFactionEditState::OnShow(int member)
{
    m_nMember = member;
    Ctrl("Pic_Edit").Visible(member == 0);
    Ctrl("Pic_Button").Visible(member != 0);
    DrawNames();
    DrawEdits();
    DrawSaving();
    DrawChoice();
}

void CFactionEditState::OnNames()
{
    if (m_Names == GetGuildSystem()->titles) return;
    DrawNames();
    if (m_Names != m_Saved) DrawEdits(); // else he may have typed on since
}

void CFactionEditState::DrawNames()
{
    m_Names = GetGuildSystem()->titles;
    for (int n = kTitles.first; n <= kTitles.last; ++n) Ctrl(kTitles[n]).Caption(m_Names[size_t(n)]);
}

void CFactionEditState::DrawEdits()
{
    for (int n = kEdits.first; n <= kEdits.last; ++n) Ctrl(kEdits[n]).Caption(m_Names[size_t(n)]);
}

void CFactionEditState::DrawSaving()
{
    for (const char* button : {"Button_Save", "Button_Renew"}) Ctrl("Pic_Edit", button).Enabled(!m_Answer);
}

void CFactionEditState::DrawChoice()
{
    if (!MayGive(m_nTitle)) m_nTitle = 0; // it was for somebody else
    for (int n = kTitles.first; n <= kTitles.last; ++n) {
        Ctrl(kTitles[n]).Enabled(MayGive(n));
        Ctrl(kTitles[n]).Selected(n == m_nTitle);
    }
    Ctrl("Pic_Button", "Button_UseTitle").Enabled(m_nTitle > 0);
}

// The leader and his deputy keep theirs, and nobody else has them but by the leader.
bool CFactionEditState::MayGive(int title) const
{
    const GuildMember* member = GetGuildSystem()->FindPlayerByID(m_nMember);
    const bool leads = GetGuildSystem()->IsMySelfGuildLeader();
    // For himself the leader may choose only 1, and anybody else only 2. For others the leader may
    // give 2 to 8, and anybody else 3 to 8; those without the rank are stopped in OnUse. Title 0
    // is never allowed, so it can stand for no choice.
    if (member && member->name == MySelf().name) return title == (leads ? LeadersTitle : ViceLeadersTitle);
    return title > (leads ? LeadersTitle : ViceLeadersTitle);
}

// Only he names his own title.
void CFactionEditState::OnLeaderInput()
{
    const CtrlRef edit = Ctrl(kEdits[LeadersTitle]);
    // The comparison also ends the matter if putting the old name back raises the same event
    // again.
    if (!GetGuildSystem()->IsMySelfGuildLeader() && edit.Caption() != m_Names[LeadersTitle])
        edit.Caption(m_Names[LeadersTitle]);
}

void CFactionEditState::OnSave()
{
    // Seven of the eight edits are sent: names[0] is Edit_Title1 and names[6] is Edit_Title7.
    std::array<std::string, 7> names;
    for (int n = 0; n < int(names.size()); ++n) names[size_t(n)] = Ctrl(kEdits[n + kEdits.first]).Caption();
    if (ModFaction()->Request_GuildEditTitle(names) <= 0) return;
    // Starts from the titles on view so that places 0 and 8, which are not sent, match when the
    // answer is compared.
    m_Saved = m_Names;
    std::ranges::copy(names, m_Saved.begin() + kEdits.first);
    m_Answer.Await();
}

void CFactionEditState::OnRenew()
{
    if (ModFaction()->Request_RenewTitles() <= 0) return;
    // Emptied so that the names which come back count as new, and OnNames writes them over
    // whatever stands in the edits.
    m_Saved = {};
    m_Answer.Await();
}

void CFactionEditState::OnTitle(int title)
{
    m_nTitle = title;
    DrawChoice();
}

void CFactionEditState::OnUse()
{
    // Title 0 means that nothing is chosen.
    if (m_nTitle == 0 || RefusedToMembers()) return;
    ModFaction()->Request_GuildSetMemberTitle(m_nMember, m_nTitle);
    HideOnceSaid();
}
