#include "TopState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/Base/Records/Ranking.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/ModItem.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr Numbered kLists{"SubButton_", 1, 4};
constexpr Numbered kRows{"Button_Hero_", 0, 9};
constexpr int kRowsOfPage = 10;
constexpr int kRides = 3'000, kHeroes = 5'000, kStrongHeroes = 6'000, kMagicWeapons = 7'000; // tabs

} // namespace

void CTopState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CTopState::OnShow},
        {UI_HIDDEN, &CTopState::OnHide},
        {"View_Menu&Button_Rankings1000", UI_CLICK, &CTopState::OnTab, kFirstTab},
        {"View_Menu&Button_Rankings2000", UI_CLICK, &CTopState::OnTab, 2'000},
        {"View_Menu&Button_Rankings3000", UI_CLICK, &CTopState::OnTab, kRides},
        {"View_Menu&Button_Rankings4000", UI_CLICK, &CTopState::OnTab, 4'000},
        {"View_Menu&Button_Rankings5000", UI_CLICK, &CTopState::OnTab, kHeroes},
        {"View_Menu&Button_Rankings6000", UI_CLICK, &CTopState::OnTab, kStrongHeroes},
        {"View_Menu&Button_Rankings7000", UI_CLICK, &CTopState::OnTab, kMagicWeapons},
        {kLists, UI_CLICK, &CTopState::OnList},
        {kRows, UI_CLICK, &CTopState::OnRow},
        {CMD_GetRankData, &CTopState::OnRanking},
        {CMD_LookRankingsPlayerInfo, &CTopState::OnAnswer},
        {CMD_LookRankingsHero, &CTopState::OnAnswer},
        {CMD_LookRankingsPlayerMagicWeapon, &CTopState::OnAnswer},
        {CMD_LookOtherInfo, &CTopState::OnClose}, // somebody else has a window of his own
        {CMD_LookRobotInfo, &CTopState::OnClose},
        {CMD_LookOtherHero, &CTopState::OnClose},
        {UIEvent::AskAgain, &CTopState::AskAgain},
        {Every(500), &CTopState::AskForChosen},
    });
}

void CTopState::OnShow()
{
    if (!IsShowing(WND_LoadingState)) OpenTab(m_nTab);
}

// What is known of him may be shown elsewhere already.
void CTopState::OnHide() { m_bWaits = false; }

void CTopState::OnTab(int tab)
{
    if (tab != m_nTab) OpenTab(tab);
}

void CTopState::OpenTab(int tab)
{
    constexpr int kNames = 33'100; // pictures, by the ranking
    m_nTab = tab;
    Choose(tab / 1'000 - 1, {{"View_Menu&Button_Rankings1000"},
                             {"View_Menu&Button_Rankings2000"},
                             {"View_Menu&Button_Rankings3000"},
                             {"View_Menu&Button_Rankings4000"},
                             {"View_Menu&Button_Rankings5000"},
                             {"View_Menu&Button_Rankings6000"},
                             {"View_Menu&Button_Rankings7000"}});
    int first = 0;
    for (int list = kLists.last; list >= kLists.first; --list) {
        const int ranking = RankingAt(tab, list);
        if (ranking != RANKING_None) first = list;
        Ctrl(kLists[list]).Visible(ranking != RANKING_None);
        Ctrl(kLists[list], "Pic_Font").Pic(ranking == RANKING_None ? 0 : kNames + ranking);
    }
    OnList(first);
}

void CTopState::OnList(int list)
{
    Choose(list, kLists);
    m_nRanking = RankingAt(m_nTab, list);
    m_Ranked.clear();
    ChooseOne(nullptr);
    OnPage(1);
    const auto* row = m_nRanking == RANKING_None ? nullptr : Row<_DBC_RANKINGS_MENU>(m_nRanking);
    m_Panels.Open(row ? int(row->panel) : CTopPanels::Nothing);
    Ctrl("Static_Titel", "Titel_1").Caption("排名");
    for (int n = 0; row && n < std::ssize(row->heads); ++n)
        Ctrl("Static_Titel", Numbered{"Titel_"}[n + 2]).Caption(row->heads[n]);
    const CKeepSent nothing; // by then he may read another one
    ModPlayer()->Request_GetRankData(m_nRanking);
}

void CTopState::OnRanking()
{
    const RankData& data = RoleData<RankData>();
    if (m_nRanking == RANKING_None || data.type != m_nRanking) return; // he has chosen another one since
    const bool readsOn = !std::exchange(m_Ranked, {}).empty();         // it was asked again
    for (const RankCells& cells : data.rows) {
        if (cells[0].empty()) break;
        if (!cells[2].empty()) m_Ranked.push_back(ReadRanked(m_nRanking, cells));
    }
    if (!readsOn) return OnPage(1);
    const int pages = PagesFor(m_Ranked.size(), kRowsOfPage);
    m_nPage = std::min(m_nPage, pages);
    m_Pages.Set(m_nPage, pages);
    const auto chosen = std::ranges::find(m_Ranked, m_Chosen.id, &RankedOne::id);
    if (chosen != m_Ranked.end() && chosen->texts != m_Chosen.texts) ChooseOne(&*chosen);
    DrawRows();
}

// The first one of it is chosen.
void CTopState::OnPage(int page)
{
    m_nPage = page;
    m_Pages.Set(page, PagesFor(m_Ranked.size(), kRowsOfPage));
    if (const RankedOne* one = At(m_Ranked, (page - 1) * kRowsOfPage)) ChooseOne(one);
    DrawRows();
    Ctrl(kRows[0]).ToTop();
}

void CTopState::OnRow(int row)
{
    ChooseOne(At(m_Ranked, (m_nPage - 1) * kRowsOfPage + row));
    DrawRows();
}

// One without a number can't be looked at, and the one before stays.
void CTopState::ChooseOne(const RankedOne* one)
{
    if (one && one->player <= 0) return;
    m_Chosen = one ? *one : RankedOne();
    m_nAsked = 0;
    m_bWaits = one && m_nTab != kRides;
    m_Panels.Clear(m_Chosen);
}

void CTopState::DrawRows()
{
    const auto page = m_Ranked | std::views::drop((m_nPage - 1) * kRowsOfPage) | std::views::take(kRowsOfPage);
    for (auto [row, one] : Ctrl().Fill(page, kRows)) {
        row.Selected(!one.id.empty() && one.id == m_Chosen.id);
        for (int n = 0; n < std::ssize(one.texts); ++n) row[Numbered{"Text_"}[n + 1]].Caption(one.texts[size_t(n)]);
    }
}

void CTopState::AskForChosen()
{
    constexpr int most = 3;
    if (!m_bWaits || m_nAsked == most) return;
    const bool isHero = m_nTab == kHeroes || m_nTab == kStrongHeroes;
    const int question = Questions::Add({isHero                    ? CMD_LookRankingsHero
                                         : m_nTab == kMagicWeapons ? CMD_LookRankingsPlayerMagicWeapon
                                                                   : CMD_LookRankingsPlayerInfo});
    if (m_nAsked++ == 0) m_nQuestion = question;
    if (isHero)
        ModGirl()->Request_LookRankingsHero(m_Chosen.player, m_Chosen.hero);
    else if (m_nTab == kMagicWeapons)
        ModItem()->Request_LookRankingsPlayerMagicWeapon(m_Chosen.player, m_Chosen.Name());
    else {
        RoleData<AskedRanked>().player = m_Chosen.player;
        ModItem()->Reqeust_LookRankingsPlayerInfo(m_Chosen.player, m_Chosen.Name());
    }
}

// After a lost line also what was known of him has gone.
void CTopState::AskAgain()
{
    ModPlayer()->Request_GetRankData(m_nRanking);
    ChooseOne(&m_Chosen);
}

// Only a player says who he is. For the others the order of the questions has to do.
void CTopState::OnAnswer(int command)
{
    const std::string& told = RoleData<OtherPlayer>().name;
    const bool isKnown =
        command == CMD_LookRankingsPlayerInfo && std::ranges::count(m_Ranked, told, &RankedOne::Name) > 0;
    const bool isHis = isKnown ? told == m_Chosen.Name() : Questions::Answered() >= m_nQuestion;
    if (m_nAsked == 0 || !isHis) return;
    m_bWaits = false;
    m_Panels.Draw();
}
