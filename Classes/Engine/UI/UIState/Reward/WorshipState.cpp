#include "WorshipState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Reward/Worship.h"

namespace {

constexpr struct {
    int rate, picture; // that of an item
} kRates[] = {{1, 487}, {2, 488}, {3, 489}, {5, 491}, {10, 496}};
constexpr Numbered kCells{"Pic_Award", 1, int(std::size(kRates))},
    kEntryNames{"Button_Rate", 1, int(std::size(kRates))};

const WorshipData& Data() { return RoleData<WorshipData>(); }

std::string Times(int rate) { return tostring(rate) + "倍"; }
std::string Exp(int rate)
{
    constexpr int usual = 74'094;
    return "经验:" + tostring(int64_t(Data().exp > 0 ? Data().exp : usual) * rate);
}

} // namespace

void CWorshipState::registerAllCallFunc()
{
    constexpr Numbered entries{"View_Rate&Button_Rate", kEntryNames.first, kEntryNames.last};
    Bind({
        {UI_SHOWN, &CWorshipState::Draw},
        {UI_HIDDEN, &CWorshipState::OnHidden},
        {CMD_ReFreshMoBaiCount, &CWorshipState::Draw},
        {CMD_AddMoBaiCountResult, &CWorshipState::Draw},
        {CMD_MoBaiRefreshResult, &CWorshipState::OnRefreshed},
        {"Button_Sift", UI_CLICK, &CWorshipState::OnSift},
        {"Button_Refresh", UI_CLICK, &CWorshipState::OnRefresh},
        {"Button_AddTimes", UI_CLICK, &CWorshipState::OnAddTimes},
        {"Button_Worship", UI_CLICK, &CWorshipState::OnWorship, 1},
        {"Button_Disdain", UI_CLICK, &CWorshipState::OnWorship, 0},
        {"Pic_Rate&Button_Unfold", UI_CLICK, &CWorshipState::OnUnfold},
        {"Button_HideView", UI_CLICK, &CWorshipState::OnHideView},
        {entries, UI_CLICK, &CWorshipState::OnDropList},
    });
}

void CWorshipState::OnHidden()
{
    m_nTarget = kEntries;
    m_bSifts = false;
    m_Asked.End();
}

void CWorshipState::Draw()
{
    const WorshipData& data = Data();
    DrawRates();
    DrawChoice();
    Ctrl("TTF_DoubleAwardTime").Visible(data.doubled <= 0);
    Ctrl("TTF_FreeTimes").Caption(tostring(data.mostFreeTimes - data.freeTimes) + "/" + tostring(data.mostFreeTimes));
    Ctrl("TTF_WorshipOrDisdainTimes").Caption(tostring(data.times) + "/" + tostring(data.mostTimes));
    Ctrl("TTF_CanAddTimes").Caption(data.timesForSale);
    Ctrl("TTF_Surprise")
        .Caption(data.surprise > 0 ? CObject_Quest::GetAwardInfo(data.surpriseKind, data.surpriseID, 1).text : "无");
    const std::string price = tostring(data.refreshPrice);
    Ctrl("Text_RefreshSpend").Text("刷新消费:" + Coloured(2, price + "元宝或" + price + "绑定元宝") + "/次");
    Ctrl("Button_AddTimes").Shows(data.timePrice);
    Ctrl("Text_AddTimesSpend").Text("增加消费:" + Coloured(2, tostring(data.timePrice) + "元宝") + "/次");
}

// A rate that has no cell lights the first one.
void CWorshipState::DrawRates()
{
    constexpr int most = 10;
    const int rate = Data().rate >= 1 && Data().rate <= most ? Data().rate : 1;
    const bool hasCell = std::ranges::any_of(kRates, [&](auto& entry) { return entry.rate == rate; });
    for (int n = 1; n <= kEntries; ++n) {
        const auto& entry = kRates[n - 1];
        const CtrlRef cell = Ctrl(kCells[n]);
        cell["TTF_Rate"].Caption(Times(entry.rate));
        cell["TTF_Award"].Caption(Exp(entry.rate));
        ShowItem(cell["Button_Award"], LookOf(entry.picture), {"Pic_Grid"});
        cell["Button_Award"]["Ani_Grid"].Play(entry.rate == (hasCell ? rate : 1));
        Ctrl("View_Rate", kEntryNames[n]).Caption(Times(entry.rate));
    }
    Ctrl("TTF_Rate").Caption(Times(rate));
    Ctrl("TTF_Award").Caption(Exp(rate));
}

void CWorshipState::DrawChoice()
{
    Ctrl("Pic_Rate", "TTF_Rate").Caption(Times(kRates[m_nTarget - 1].rate));
    Ctrl("Button_Sift").Checked(m_bSifts);
    ShowList(false);
}

void CWorshipState::ShowList(bool shown)
{
    m_bUnfolded = shown;
    for (const char* part : {"Button_HideView", "View_Rate"}) Ctrl(part).Visible(shown);
}

void CWorshipState::OnSift()
{
    m_bSifts = !m_bSifts;
    Ctrl("Button_Sift").Checked(m_bSifts);
}

// He may have luck, only one deed counts at his rate, and another time may cost more: the next one waits until he has
// seen what came of the last.
void CWorshipState::DrawDeeds()
{
    for (const char* deed : {"Button_Refresh", "Button_Worship", "Button_Disdain", "Button_AddTimes"})
        Ctrl(deed).Enabled(!m_Asked);
}

void CWorshipState::OnWorship(int worship)
{
    ModActive()->Request_MoBaiOrBiShi(worship);
    m_Asked.Await();
}

void CWorshipState::OnAddTimes()
{
    ModActive()->Request_AddMoBaiTimes();
    m_Asked.Await();
}

void CWorshipState::OnRefresh()
{
    enum { Once = 1, UntilItIsThere };
    ModActive()->Request_MoBaiRefreshRate(m_bSifts ? UntilItIsThere : Once, kRates[m_nTarget - 1].rate);
    m_Asked.Await();
}

// Another one may be on its way already.
void CWorshipState::OnRefreshed()
{
    m_Asked.End();
    if (RoleData<RateRefresh>().answer) m_Asked.Await();
    DrawDeeds();
    Draw();
}

void CWorshipState::OnDropList(int entry)
{
    m_nTarget = entry;
    DrawChoice();
}
