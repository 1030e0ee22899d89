#include "PlayerTeam.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr NOTICE kNoTeam{106};
constexpr int kHelp = 6;
constexpr Numbered kRows{"Button_Player", 1, 6};

std::vector<const CObject_PlayerOther*> NearPlayers()
{
    std::vector<const CObject_PlayerOther*> players;
    if (!CObjectManager::GetMe() || !GetHero()) return players;
    CObjectManager::GetMe()->ForEach<CObject_PlayerOther>([&](const CObject_PlayerOther& who) {
        if (who.IsStranger() && who.GetNpcType() == NPC_Player) players.push_back(&who);
    });
    return players;
}

constexpr TIP_BUTTON kWithAnybody[] = {BTN_LookAtEquip, BTN_Trade, BTN_AddFriend, BTN_AddEnemy, BTN_Chat};

// He becomes the target, too.
void ShowNearMenu(const std::string& name, stage::Vec at)
{
    const auto players = NearPlayers();
    const auto found = std::ranges::find(players, name, &CObject_PlayerOther::GetCharName);
    if (found == players.end()) return;
    const CObject_PlayerOther& who = **found;
    GetHero()->SetTargetID(who.GetID());
    const bool hasTeam = GetPlayerTeamSystem()->HasTeam(), isInTeam = who.GetTeamID() > 0;
    std::vector<TIP_BUTTON> menu(std::begin(kWithAnybody), std::end(kWithAnybody));
    if (!hasTeam || !isInTeam) menu.insert(menu.begin(), BTN_InviteToTeam);
    ShowPlayerMenu(at, PlayerOf(who), menu);
}

void ShowMemberMenu(const TeamMember& who, stage::Vec at)
{
    const CPlayerTeamSystem& team = *GetPlayerTeamSystem();
    if (!GetHero() || who.id == GetHero()->m_nRoleID) return;
    std::vector<TIP_BUTTON> menu;
    if (team.GetCaptionID() == GetHero()->m_nRoleID) menu = {BTN_MakeCaptain, BTN_ExpelFromTeam};
    if (who.online) menu.insert(menu.end(), std::begin(kWithAnybody), std::end(kWithAnybody));
    ShowPlayerMenu(at, {.name = who.name, .id = who.id, .job = who.job, .sex = who.sex, .level = who.level}, menu);
}

} // namespace

void CPlayerTeam::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPlayerTeam::OnChangeLabel},
        {UI_HIDDEN, &CPlayerTeam::OnHidden},
        {"Button_Near", UI_CLICK, &CPlayerTeam::OnChangeLabel, 0},
        {"Button_MyTeam", UI_CLICK, &CPlayerTeam::OnChangeLabel, 1},
        {kRows, UI_CLICK, &CPlayerTeam::OnSelectPlayer},
        {{"Static_MyTeam", "Button_Exit"}, UI_CLICK, [] { GetPlayerTeamSystem()->LeaveTeam(); }},
        {"Button_Help", UI_CLICK, WND_HelpState, kHelp},
        {Every(1'000), &CPlayerTeam::OnWait},
    });
    for (const CMD news : {CMD_AddTeamMember, CMD_AddMember, CMD_DeleteMember, CMD_KickMember, CMD_SetCaption,
                           CMD_TeamMemberOffLine, CMD_TeamMemberOnLine, CMD_TeamMemberLevel, CMD_Team_HPMP})
        Bind({{news, &CPlayerTeam::OnTold}});
    for (const UIEvent own : {UIEvent::HpChange, UIEvent::MpChange, UIEvent::AskAgain})
        Bind({{own, &CPlayerTeam::OnTold}});
}

void CPlayerTeam::OnHidden() { m_nPage = 1; }

void CPlayerTeam::OnChangeLabel(int tab)
{
    m_bTeam = tab > 0 && GetPlayerTeamSystem()->HasTeam();
    if (tab > 0 && !m_bTeam) Notice(kNoTeam);
    Choose(m_bTeam, {{"Button_Near", "Static_NearPlayer"}, {"Button_MyTeam", "Static_MyTeam"}});
    OnPage(m_nPage);
}

void CPlayerTeam::OnPage(int page)
{
    m_nPage = page;
    m_Selected.clear();
    Draw();
}

// After a lost line they come one by one, those who are near and the own team.
void CPlayerTeam::OnTold()
{
    m_bWaits = IsToldAnew();
    if (m_bWaits) return;
    const bool hasLost = m_bTeam && !GetPlayerTeamSystem()->HasTeam();
    hasLost ? OnChangeLabel(0) : Draw();
}

void CPlayerTeam::OnWait()
{
    if (m_bWaits) OnTold();
}

// Those who aren't quite there yet count for the pages, too: the next ones take their places.
void CPlayerTeam::TakeNear()
{
    const auto players = NearPlayers();
    const int rows = kRows.Count(), pages = PagesFor(players.size(), rows);
    m_nPage = std::clamp(m_nPage, 1, pages);
    m_Pages.Set(m_nPage, pages);
    m_Shown.clear();
    for (const CObject_PlayerOther* who : players | std::views::drop((m_nPage - 1) * rows))
        if (who->GetLevel() > 0 && !who->GetCharName().empty()) m_Shown.push_back(MemberOf(*who));
}

void CPlayerTeam::Draw()
{
    if (m_bTeam)
        m_Shown = GetPlayerTeamSystem()->GetMembers();
    else
        TakeNear();
    Ctrl("Text_Nothing").Visible(m_Shown.empty());
    for (auto [row, player] : Ctrl().Fill(m_Shown, kRows)) {
        row["Pic_PlayerImg"].Pic(GetHeroPic(player.job, player.sex, player.online));
        row["Static_PlayerName"].Caption(player.name);
        row["Static_PlayerLevel"].Caption(player.level);
        row["Static_PlayerSex"].Caption(GetStringSex(player.sex));
        row["Static_PlayerJob"].Caption(GetStringJob(player.job));
        for (const char* text : {"Static_PlayerName", "Static_PlayerLevel", "Static_PlayerSex", "Static_PlayerJob"})
            row[text].Set<ATTR_FONT_COLOR>(OnlineColour(player.online));
        row["Pic_Caption"].Visible(m_bTeam && player.id == GetPlayerTeamSystem()->GetCaptionID());
        row["HP_Value"].Percent(player.hp, player.maxHp);
        row["MP_Value"].Percent(player.mp, player.maxMp);
        row.Selected(player.name == m_Selected);
    }
}

void CPlayerTeam::OnSelectPlayer(const Tap& tap, int row)
{
    const TeamMember* player = At(m_Shown, row - kRows.first);
    if (!player) return;
    m_Selected = player->name;
    Choose(row, kRows);
    m_bTeam ? ShowMemberMenu(*player, tap.at) : ShowNearMenu(player->name, tap.at);
}
