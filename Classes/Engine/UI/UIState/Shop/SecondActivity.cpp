#include "SecondActivity.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Quest.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Shop/FlashSales.h"
#include "Game/Object/Shop/ShopGoods.h"

namespace {

constexpr int kToken = 817; // an item
constexpr int kOnPage = 12;

const std::vector<SecSkillInfo>& Sales() { return RoleData<FlashSales>().all; }
int Pages() { return PagesFor(Sales().size(), kOnPage); }

int64_t IngotsForAll()
{
    int64_t tokens = -int64_t(CObject_Bag::GetBagItemNumber(kToken));
    for (const SecSkillInfo& sale : Sales()) tokens += sale.tokens;
    return std::max<int64_t>(tokens, 0) * GetPriceByItemTID(kToken);
}

} // namespace

void CSecondActivity::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSecondActivity::OnShow},
        {CMD_SECKILLOverFlag, &CSecondActivity::OnComplete},
        {CMD_SeckillActive, &CSecondActivity::OnClaimed},
        {UIEvent::UpdateItem, &CSecondActivity::ShowTokenNum},
        {"ListKillActivity", UI_CELL, &CSecondActivity::ShowActivityDate},
        {"ListKillActivity", UI_CLICK, &CSecondActivity::OnClickKill},
        {"Button_Buy", UI_CLICK, [] { BuyGoodsByItemTID(kToken); }},
        {"Button_Check", UI_CLICK, &CSecondActivity::OnClickCheckUse},
        {"Button_Free", UI_CLICK, &CSecondActivity::Claim, WAY_Free},
        {"Button_One", UI_CLICK, &CSecondActivity::Claim, WAY_One},
        {"Button_All", UI_CLICK, &CSecondActivity::Claim, WAY_All},
    });
}

void CSecondActivity::OnShow()
{
    m_bChooseFirst = true;
    m_bClaimed = false;
    m_nPage = 1;
    EventManager()->SetGameEvent(REQUEST_GetSeckillActiveInfo);
    ShowSecSkill();
    Ctrl("ListKillActivity").ToTop();
}

// After a claim none is chosen: the next tap would take another one. A refused one brings no list.
void CSecondActivity::OnComplete()
{
    if (std::exchange(m_bClaimed, false)) m_nChosen = 0;
    ShowSecSkill();
    m_bChooseFirst = false;
}

void CSecondActivity::OnClaimed()
{
    if (!RoleData<FlashSales>().refused) return;
    m_Claim.End();
    DrawClaims();
}

void CSecondActivity::ShowSecSkill()
{
    const auto& sales = Sales();
    if (m_bChooseFirst) m_nChosen = sales.empty() ? 0 : sales[0].id;
    if (std::ranges::find(sales, m_nChosen, &SecSkillInfo::id) == sales.end()) m_nChosen = 0;
    m_bGrey = bool(m_Claim);
    Ctrl("ListKillActivity").Cells(sales.size());
    m_Pages.Set(m_nPage = std::min(m_nPage, Pages()), Pages());
    for (const char* button : {"Button_Free", "Button_All"}) Ctrl(button).Enabled(!sales.empty() && !m_bGrey);
    Ctrl("Button_One").Enabled(m_nChosen > 0 && !m_bGrey);
    ShowTokenNum();
}

void CSecondActivity::DrawClaims()
{
    if (m_bGrey != bool(m_Claim)) ShowSecSkill();
}

void CSecondActivity::ShowActivityDate(const Cell& cell)
{
    const SecSkillInfo* sale = At(Sales(), cell.index);
    if (!sale) return;
    cell.Shows(*sale);
    const auto* row = Row<_DBC_SEC_KILL>(sale->id);
    const auto* award = sale->awards.empty() ? nullptr : GetQuestAward(sale->awards[0].id);
    const CtrlRef entry = cell["KillActivityButton"];
    entry["Button_Grid"].Selected(sale->id == m_nChosen);
    entry["Button_Get"].Enabled(!m_bGrey);
    entry["Static_Grid"].Pic(row ? std::string_view(row->picture) : "");
    entry["Name"].Caption(row ? std::string_view(row->name) : "");
    entry["Time"].Caption(sale->time);
    entry["Need_Num"].Caption(sale->tokens);
    entry["Pictrue_Aword"].Pic(award ? std::string_view(award->picture) : "");
    entry["Text_Red"].Caption(award ? std::string(award->name) + "X" + tostring(sale->awards[0].count) : "");
}

void CSecondActivity::ShowTokenNum()
{
    Ctrl("Text_TokenNum").Caption(CObject_Bag::GetBagItemNumber(kToken));
    Ctrl("Button_Check").Checked(m_bUseIngots);
    Ctrl("Text_Money").Visible(m_bUseIngots);
    Ctrl("Text_Money").Caption("总共需要元宝：" + tostring(IngotsForAll()));
}

void CSecondActivity::OnPage(int page)
{
    const CtrlRef list = Ctrl("ListKillActivity");
    list.ToTop();
    list.Set<ATTR_SCROLL_BY>({0, float((page - 1) * kOnPage)});
    m_Pages.Set(m_nPage = page, Pages());
}

void CSecondActivity::OnClickKill(const Tap& tap)
{
    const SecSkillInfo* sale = At(Sales(), tap.index);
    if (!sale) return;
    m_nChosen = sale->id;
    m_bChooseFirst = false;
    ShowSecSkill();
    if (tap.part == "Button_Get") Claim(WAY_One);
}

void CSecondActivity::OnClickCheckUse()
{
    m_bUseIngots = !m_bUseIngots;
    ShowTokenNum();
}

void CSecondActivity::Claim(WAY way)
{
    const int entry = way == WAY_One ? m_nChosen : 0;
    if (way == WAY_One && entry <= 0) return;
    EventManager()->SetGameEvent(REQUEST_SeckillActive, entry, int(m_bUseIngots), way);
    m_bClaimed = true;
    m_bChooseFirst = false;
    m_Claim.Await();
}
