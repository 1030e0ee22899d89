#include "FactionMemberPage.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Requests.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Role/MySelf.h"

namespace {

constexpr Numbered kRows{"Member_Item", 0, 4}, kTitles{"Button_Title", 0, 4}, kLess{"Box_Num_Sub", 0, 4},
    kMore{"Box_Num_Add", 0, 4}, kRates{"Button_Num_Value", 0, 4};
constexpr int kMostRate = 1'000;
constexpr NOTICE kNobodyElse{67};
constexpr BOX kSetLeader{20105}, kInvite{20040};

std::string ContributionOf(const GuildMember& member)
{
    return tostring(member.contribution) + "/" + tostring(member.contributionTotal);
}

} // namespace

// The rate box

void CAwardRateBox::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAwardRateBox::Hide},
        {"Change_OK", UI_CLICK, &CAwardRateBox::OnSure},
        {"Change_Cancle", UI_CLICK, &CAwardRateBox::Hide},
    });
}

void CAwardRateBox::Show(int member, int rate)
{
    m_nMember = member;
    Ctrl().Visible(true);
    m_Rate.StartAt(rate, 0, kMostRate);
}

void CAwardRateBox::Hide() { Ctrl().Visible(false); }

void CAwardRateBox::OnSure()
{
    ModFaction()->Request_SetSbkRewardRate(m_nMember, m_Rate.Value());
    if (!CTapped::IsInVain()) Hide();
}

// The members

void CFactionMemberPage::registerAllCallFunc()
{
    constexpr auto invite = [] { Ask(kInvite); };
    Bind({
        {UI_HIDDEN, &CFactionMemberPage::OnHidden},
        {CMD_GetMemberList, &CFactionMemberPage::DrawMembers},
        {CMD_GetGuildInfo, &CFactionMemberPage::DrawMembers},
        {CMD_GuildTitleList, &CFactionMemberPage::DrawMembers},
        {CMD_GuildEditTitle, &CFactionMemberPage::DrawMembers},
        {CMD_GuildSetMemberTitle, &CFactionMemberPage::DrawMembers},
        {CMD_SetSbkRewardRate, &CFactionMemberPage::OnRateTold},
        {CMD_AddOrLeaveGuild, &CFactionMemberPage::DrawMembers},
        {kRows, UI_CLICK, &CFactionMemberPage::OnMember},
        {kTitles, UI_CLICK, &CFactionMemberPage::OnMemberTitle},
        {kRates, UI_CLICK, &CFactionMemberPage::OnRate},
        {kLess, UI_CLICK, &CFactionMemberPage::OnRateStep, -1},
        {kMore, UI_CLICK, &CFactionMemberPage::OnRateStep, 1},
        {"Button_SetLeader", UI_CLICK, &CFactionMemberPage::OnSetLeader},
        {"Button_AddMember", UI_CLICK, invite},
        {"Static_Top&Button_Call", UI_CLICK, &CFactionMemberPage::OnCall},
        {"Static_Top&Button_Review", UI_CLICK, WND_FactionReviewListState},
        {"Static_Top&Button_Edit", UI_CLICK, WND_FactionEditState},
        {"Static_Top&Button_LookUpAwardDesc", UI_CLICK, &CFactionMemberPage::OnAboutRates},
    });
}

void CFactionMemberPage::Draw()
{
    ModFaction()->Request_GuildTitleList();
    ModFaction()->Request_GetMemberList();
    m_Titles.Fold();
    DrawMembers();
}

void CFactionMemberPage::OnHidden()
{
    m_Picked = {};
    m_nPage = 1;
    m_nTitle = 0;
}

void CFactionMemberPage::DrawMembers()
{
    const CGuildSystem& guild = *GetGuildSystem();
    const bool leads = guild.IsMySelfGuildLeader();
    for (const char* button : {"Button_SetLeader", "Button_AddMember"}) Ctrl(button).Visible(leads);
    for (const char* button : {"Button_Edit", "Button_Review"}) Ctrl("Static_Top", button).Visible(leads);
    m_Titles.Show(guild.titles, m_nTitle);
    const bool isTold = !guild.members.empty();                                  // not yet after a lost line
    if (isTold && !GetGuildSystem()->FindPlayerByID(m_Picked.id)) m_Picked = {}; // he has left

    const int rows = kRows.Count();
    m_Shown.clear();
    std::ranges::copy_if(guild.members, std::back_inserter(m_Shown),
                         [this](const GuildMember& member) { return m_nTitle == 0 || member.title == m_nTitle; });
    const int pages = PagesFor(m_Shown.size(), rows), page = std::min(m_nPage, pages);
    m_Pages.Set(page, pages);
    Ctrl("Button_HeadPage").Enabled(page > 1);
    Ctrl("Button_TailPage").Enabled(page < pages);
    m_Shown.erase(m_Shown.begin(), m_Shown.begin() + (page - 1) * rows);
    if (int(m_Shown.size()) > rows) m_Shown.resize(size_t(rows));

    for (auto [row, member] : Ctrl().Fill(m_Shown, kRows)) {
        row["Pic_Select"].Visible(member.id == m_Picked.id);
        const std::pair<const char*, std::string> texts[] = {{"Text_Name", member.name},
                                                             {"Text_Post", PostName(member.position, "行会成员")},
                                                             {"Text_Level", tostring(member.level)},
                                                             {"Text_Power", tostring(member.power)},
                                                             {"Text_Contribution", ContributionOf(member)},
                                                             {"Text_LastOnline", member.lastOnline}};
        for (const auto& [control, text] : texts) {
            row[control].Caption(text);
            row[control].Set<ATTR_FONT_COLOR>(OnlineColour(member.online > 0));
        }
    }
    for (int n = 0; n < rows; ++n) {
        const GuildMember* member = At(m_Shown, n);
        if (member)
            for (const Numbered& beside : {kTitles, kLess, kMore, kRates}) Ctrl(beside[n]).Shows(*member);
        Ctrl(kTitles[n]).Visible(member);
        if (member) Ctrl(kTitles[n]).Caption(guild.titles[size_t(member->title)]);
        DrawRate(n, member);
    }
}

// The leader gives the others their part; his own is what he gets.
void CFactionMemberPage::DrawRate(int row, const GuildMember* member)
{
    const bool gives = member && member->position != GUILD_Leader && GetGuildSystem()->IsMySelfGuildLeader();
    Ctrl(kLess[row]).Visible(gives);
    Ctrl(kMore[row]).Visible(gives);
    const CtrlRef rate = Ctrl(kRates[row]);
    rate.Visible(member);
    rate.Enabled(gives);
    if (member) rate.Caption(member->sbkAwardRate);
}

void CFactionMemberPage::OnPage(int page)
{
    m_nPage = page;
    DrawMembers();
}

void CFactionMemberPage::OnTitleFilter(int title)
{
    m_nTitle = title;
    DrawMembers();
}

// What can be done with one of them

void CFactionMemberPage::OnMember(const Tap& tap, int row)
{
    const GuildMember* member = At(m_Shown, row);
    if (!member || member->name.empty()) return;
    m_Picked = *member;
    DrawMembers();
    if (m_Picked.name == MySelf().name) return;
    ShowMemberMenu(tap.at, m_Picked, GetGuildSystem()->IsMySelfGuildLeader());
}

void CFactionMemberPage::OnMemberTitle(int row)
{
    const GuildMember* member = At(m_Shown, row);
    if (!member || RefusedToMembers()) return;
    m_Picked = *member;
    DrawMembers();
    Open(WND_FactionEditState, m_Picked.id);
}

void CFactionMemberPage::OnRateStep(int row, int by)
{
    const GuildMember* member = At(m_Shown, row);
    if (!member) return;
    const bool goesOn = m_Step.waits && m_Step.member == member->id;
    const int rate = std::clamp((goesOn ? m_Step.rate : member->sbkAwardRate) + by, 0, kMostRate);
    if (ModFaction()->Request_SetSbkRewardRate(member->id, rate) <= 0) return; // the line is lost
    m_Step.answers = goesOn ? m_Step.answers + 1 : 1;
    m_Step.rate = rate;
    m_Step.member = member->id;
    m_Step.waits.Begin();
}

void CFactionMemberPage::OnRateTold(int)
{
    if (--m_Step.answers <= 0) m_Step.waits.End();
    DrawMembers();
}

void CFactionMemberPage::OnRate(int row)
{
    if (const GuildMember* member = At(m_Shown, row)) m_Rate.Show(member->id, member->sbkAwardRate);
}

void CFactionMemberPage::OnAboutRates(const Tap& tap)
{
    constexpr int aboutRates = 93;
    ShowTips(tap.at, GetDescriptionString(aboutRates));
}

bool CFactionMemberPage::RefusedWithoutOther() const
{
    const std::string own = MySelf().name;
    const bool refused = own.empty() || m_Picked.name.empty() || m_Picked.name == own;
    if (refused) Notice(kNobodyElse);
    return refused;
}

void CFactionMemberPage::OnSetLeader()
{
    if (!RefusedWithoutOther()) Ask(kSetLeader, {PlainText(m_Picked.name)}, {m_Picked.id});
}

void CFactionMemberPage::OnCall()
{
    if (!RefusedWithoutOther()) ModFaction()->Request_CallMember(m_Picked.name);
}
