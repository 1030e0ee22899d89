#include "EscortBelleState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Bag/ExpCard.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Quest/Escort.h"
#include "Game/Object/Quest/EscortRefresh.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr const char* kBelles[] = {"水琉璃", "清雅妃", "梦瑶姬", "霓裳公主",
                                   "金翼艳后"}; // each is fairer than the last
constexpr BOX kOffersCard{20140};

int QualityOf(const std::string& belle) // 0: nobody knows her
{
    const auto found = std::ranges::find(kBelles, belle);
    return found == std::end(kBelles) ? 0 : int(found - kBelles) + 1;
}

int Quality()
{
    const EscortOffer& offer = RoleData<EscortOffer>();
    const int known = QualityOf(offer.belle);
    return known > 0 ? known : offer.quality;
}

} // namespace

void CEscortBelleState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEscortBelleState::OnShow},
        {CMD_OpenDartUI, &CEscortBelleState::DrawOffer},
        {CMD_FreshDartResult, &CEscortBelleState::OnResult},
        {Every(1000), &CEscortBelleState::OnTime},
        {"Pic_BG", UI_CLICK, &CEscortBelleState::OnHideMenu},
        {"Button_Pull", UI_CLICK, &CEscortBelleState::OnPullMenu},
        {{"Pic_Menu&Button_Name", 2, kBest}, UI_CLICK, &CEscortBelleState::OnSelectItem},
        {"Button_Sift", UI_CLICK, &CEscortBelleState::OnSift},
        {"Button_Refresh", UI_CLICK, &CEscortBelleState::OnRefresh},
        {"Button_Start", UI_CLICK, &CEscortBelleState::OnStart},
    });
}

void CEscortBelleState::OnShow()
{
    constexpr int kAbout = 15, kPrice = 2;
    m_nWanted = kBest;
    m_bByItself = false;
    m_Next.End();
    m_nRefreshed = 0;
    Ctrl("Escort_Des", "Text_Desc").Text(GetDescriptionString(kAbout));
    Ctrl("Text_Spend").Text(GetExpense(kPrice));
    for (const char* hint : {"Static_start", "Static_Refresh"}) Ctrl(hint).Visible(false);
    ShowMenu(false);
    DrawOffer();
    DrawHours();
    Draw();
}

// What he has chosen.
void CEscortBelleState::Draw()
{
    constexpr int kNames = 28000;
    Ctrl("Pic_Name").Pic(kNames + m_nWanted);
    Ctrl("Button_Sift").Checked(m_bByItself, "Pic_Check");
    Ctrl("Button_Refresh").Enabled(!m_Next);
}

void CEscortBelleState::DrawOffer()
{
    const EscortOffer& offer = RoleData<EscortOffer>();
    const int shown = QualityOf(offer.belle);
    for (int n = 1; n <= kBest; ++n) {
        Ctrl(Numbered{"Pic_Select"}[n]).Visible(n == shown);
        Ctrl(Numbered{"Ani_Select"}[n]).Play(n == shown);
    }
    Ctrl("TTF_Object").Caption(offer.belle);
    Ctrl("TTF_Count").Caption(tostring(offer.escorts) + "/" + tostring(offer.mostEscorts));
    const std::string refreshes = tostring(offer.freeRefreshes) + "/" + tostring(offer.mostRefreshes);
    Ctrl("TTF_RefreshCounter").Text("免费刷新次数: " + Coloured(2, refreshes));
    for (int n : {0, 1}) {
        const auto* award = At(offer.awards, n);
        Ctrl(Numbered{"TTF_Award"}[n + 1]).Text(award ? EscortAwardText(*award) : "");
    }
}

// All awards are double for a while each day.
void CEscortBelleState::DrawHours()
{
    constexpr int kDouble = 72, kStart = 1800, kEnd = 1830;
    const auto* hours = Row<_DBC_ACTIVE>(kDouble);
    const bool now = IsInDoubleTime(ServerNow(), hours ? int(hours->start) : kStart, hours ? int(hours->end) : kEnd);
    Ctrl("TTF_Prompt").Visible(!now);
}

void CEscortBelleState::OnTime()
{
    DrawHours();
    Draw(); // an answer may never have come
}

void CEscortBelleState::ShowMenu(bool shown)
{
    m_bMenu = shown;
    Ctrl("Pic_Menu").Visible(shown);
}

void CEscortBelleState::OnSelectItem(int quality)
{
    m_nWanted = quality;
    ShowMenu(false);
    Draw();
}

void CEscortBelleState::OnSift()
{
    m_bByItself = !m_bByItself;
    m_Next.End();
    Draw();
}

void CEscortBelleState::OnRefresh()
{
    constexpr NOTICE kNoneIsFairer{52};
    constexpr int kOnce = 1, kUntilWanted = 2;
    if (Ctrl("Static_Refresh").Get<ATTR_VISIBLE>()) {
        Ctrl("Static_Refresh").Visible(false);
        Ctrl("Static_start").Visible(true);
        Ctrl("Static_start", "Static_Content").Caption("亲，点击开始护送美女");
    }
    const bool goesOn = m_bByItself && Quality() < kBest;
    goesOn ? m_Next.Begin() : m_Next.End();
    Draw();
    if (Quality() >= kBest) return Notice(kNoneIsFairer);
    m_nRefreshed = GetMSTime();
    ModQuest()->Request_FreshAdvDart(false, m_bByItself ? kUntilWanted : kOnce,
                                     m_bByItself ? m_nWanted : Quality() + 1);
}

// It comes beside another offer, in either order: a step later both are known.
void CEscortBelleState::OnResult()
{
    if (!m_Next) return;
    if (RoleData<EscortRefresh>().result == EscortRefresh::GoesOn) return OnRefresh();
    m_Next.End();
    Draw();
}

void CEscortBelleState::OnStart()
{
    constexpr NOTICE kJustRefreshed{53};
    constexpr int kWaits = 500;
    m_Next.End(); // also when he has to wait a little
    Draw();
    if (GetMSTime() - m_nRefreshed < kWaits) return Notice(kJustRefreshed);
    const EscortOffer& offer = RoleData<EscortOffer>();
    const int card = offer.escorts < offer.mostEscorts ? OfferedExpCard() : 0;
    if (card > 0 && !IsNoShowAgain(kOffersCard))
        Ask(kOffersCard, {CObject_Item::GetItemName(card)}, {card});
    else
        ModQuest()->Request_StartAdvDart(false);
    HideForm();
}

bool IsInDoubleTime(const SYSTEMTIME_EX& now, int start, int end)
{
    const auto seconds = [](int64_t hour, int64_t minute) { return hour * 3600 + minute * 60; };
    const int64_t time = seconds(now.hour, now.minute) + now.second;
    return seconds(start / 100, start % 100) <= time && time <= seconds(end / 100, end % 100);
}
