#include "EscortOffers.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Quest/EscortRefresh.h"

void CEscortOffers::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEscortOffers::OnShow},
        {m_Kind.offered, &CEscortOffers::OnOffer},
        {m_Kind.refreshed, &CEscortOffers::GoOn},
        {Every(1000), &CEscortOffers::OnTime},
        {"Pic_BG", UI_CLICK, &CEscortOffers::OnHideMenu},
        {"Button_Pull", UI_CLICK, &CEscortOffers::OnPullMenu},
        {{"Pic_Menu&Button_Name", 2, kBest}, UI_CLICK, &CEscortOffers::OnSelectItem},
        {"Button_Sift", UI_CLICK, &CEscortOffers::OnSift},
        {"Button_Refresh", UI_CLICK, &CEscortOffers::OnRefresh},
        {"Button_Start", UI_CLICK, &CEscortOffers::OnStart},
    });
}

void CEscortOffers::OnShow()
{
    m_nWanted = kBest;
    m_bByItself = m_bGoesOn = false;
    ShowMenu(false);
    DrawOffer();
    DrawHours();
    Draw();
}

// What he has chosen.
void CEscortOffers::Draw()
{
    Ctrl("Pic_Name").Pic(m_Kind.names + m_nWanted);
    Ctrl("Button_Sift").Checked(m_bByItself, "Pic_Check");
    Ctrl("Button_Refresh").Enabled(!RoleData<EscortRefresh>().isOnHerWay);
}

int CEscortOffers::QualityOf(const std::string& belle) const
{
    const auto found = std::ranges::find(m_Kind.belles, belle);
    return found == m_Kind.belles.end() ? 0 : int(found - m_Kind.belles.begin()) + 1;
}

void CEscortOffers::DrawBelle(const std::string& belle, const std::vector<EscortAward>& awards)
{
    const int shown = QualityOf(belle);
    for (int n = 1; n <= kBest; ++n) {
        Ctrl(Numbered{"Pic_Select"}[n]).Visible(n == shown);
        Ctrl(Numbered{"Ani_Select"}[n]).Play(n == shown);
    }
    Ctrl("TTF_Object").Caption(belle);
    for (int n : {0, 1}) {
        const auto* award = At(awards, n);
        Ctrl(Numbered{"TTF_Award"}[n + 1]).Text(award ? EscortAwardText(*award) : "");
    }
}

void CEscortOffers::OnTime()
{
    DrawHours();
    GoOn(); // an answer may never have come
}

void CEscortOffers::ShowMenu(bool shown)
{
    m_bMenu = shown;
    Ctrl("Pic_Menu").Visible(shown);
}

void CEscortOffers::OnSelectItem(int quality)
{
    m_nWanted = quality;
    ShowMenu(false);
    Draw();
}

void CEscortOffers::OnSift()
{
    m_bByItself = !m_bByItself;
    m_bGoesOn = false;
    Draw();
}

void CEscortOffers::OnOffer()
{
    DrawOffer();
    GoOn();
}

// Whoever comes next may be the fairest: another one is paid for only when he has seen her.
void CEscortOffers::OnRefresh()
{
    constexpr NOTICE kNoneIsFairer{52};
    constexpr int kOnce = 1, kUntilWanted = 2;
    if (Ctrl("Static_Refresh").Get<ATTR_VISIBLE>()) {
        Ctrl("Static_Refresh").Visible(false);
        Ctrl("Static_start").Visible(true);
        Ctrl("Static_start", "Static_Content").Caption("亲，点击开始护送美女");
    }
    const bool mayBeFairer = Quality() < kBest;
    m_bGoesOn = mayBeFairer && m_bByItself;
    if (!mayBeFairer) return Notice(kNoneIsFairer);
    m_nRefreshed = GetMSTime();
    ModQuest()->Request_FreshAdvDart(m_Kind.forGuild, m_bByItself ? kUntilWanted : kOnce,
                                     m_bByItself ? m_nWanted : Quality() + 1);
    Draw();
}

// With another one, once both the result and she are there.
void CEscortOffers::GoOn()
{
    const auto& refresh = RoleData<EscortRefresh>();
    const bool isOver = refresh.result != 0 && !refresh.isOnHerWay;
    const bool goesOn = isOver && std::exchange(m_bGoesOn, false) && refresh.result == EscortRefresh::GoesOn;
    goesOn ? OnRefresh() : Draw();
}

// He takes whom he sees, so no further one is paid for.
void CEscortOffers::OnStart()
{
    constexpr NOTICE kJustRefreshed{53};
    constexpr int kWaits = 500;
    m_bByItself = m_bGoesOn = false;
    Draw();
    RoleData<EscortRefresh>().isOnHerWay || GetMSTime() - m_nRefreshed < kWaits ? Notice(kJustRefreshed) : Start();
}
