#include "FastSellState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/Skill/Skill.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

std::set<int64_t>& Ticked() { return RoleData<ItemMarks>().forSale; }

std::vector<CObject_Item*> Sellable()
{
    std::vector<CObject_Item*> items = ItemsOf(BAG_Main);
    std::erase_if(items, [](const CObject_Item* item) {
        const auto* row = item->GetTemplate();
        return !row || row->noSell == 1 || row->noQuickSale == 1 || IsOnStall(item->id);
    });
    return items;
}

} // namespace

bool OpenQuickSale()
{
    if (!MakePlaceFor(WND_BagShop)) return false;
    Close(WND_SmallBag); // the sale stands in its place
    Open(WND_BagShop);
    Open(WND_FastSellState, SALE_Worse);
    return true;
}

bool IsCanSell(const CObject_Item& item)
{
    constexpr int precious = 35; // from this level on
    const CObject_Bag* worn = CObject_Bag::FindBag(BAG_Equipment);
    if (!worn || !IsSellEquip(item.GetType()) || item.GetNeedLevel() >= precious) return false;
    return std::ranges::all_of(SlotsOf(item.GetType()), [&](int pos) {
        const CObject_Item* other = worn->GetItemByUIPos(pos);
        return other && item.score < other->score;
    });
}

bool IsLearnSkillBook(int book)
{
    const auto* row = Row<_DBC_SKILL_BOOK>(book);
    return row && GetHero() && GetHero()->GetSkillManager().IsLearn(row->skill);
}

void CFastSellState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFastSellState::OnShow},
        {UIEvent::UpdateItem, &CFastSellState::Draw},
        {UIEvent::UpDateMoney, &CFastSellState::DrawMoney},
        {"Goods_List", UI_CLICK, &CFastSellState::OnTick},
        {"Button_Sell", UI_CLICK, &CFastSellState::OnSell},
        {"Button_OnkeyUse", UI_CLICK, &CFastSellState::OnUse},
    });
}

// Later sales tick nothing more: what he has unticked stays his.
void CFastSellState::OnShow(int sale)
{
    Ctrl("Static_TipsRight").Visible(false);
    m_Shown.clear();
    if (sale == SALE_Worse)
        for (const CObject_Item* item : Sellable())
            if (IsCanSell(*item)) Ticked().insert(item->id);
    Draw();
    DrawMoney();
    Ctrl("Goods_List").ToTop();
}

// Ticked ones come first as he opens it. Then each stays where he sees it, and new ones come behind.
void CFastSellState::Draw()
{
    const auto goods = Sellable();
    std::erase_if(m_Shown, [&](int64_t id) { return std::ranges::count(goods, id, &CObject_Item::id) == 0; });
    for (const bool ticked : {true, false})
        for (const CObject_Item* item : goods)
            if (Ticked().contains(item->id) == ticked && std::ranges::count(m_Shown, item->id) == 0)
                m_Shown.push_back(item->id);
    DrawGoods();
}

void CFastSellState::DrawGoods()
{
    constexpr int tick = 26008; // a picture
    for (auto [good, id] : Ctrl("Goods_List").Fill(m_Shown, {"FastSellList_"}, {"FastSellButton_", 0, 1})) {
        const CObject_Item* item = FindItem(id);
        const auto* row = item ? item->GetTemplate() : nullptr;
        if (!row) continue;
        const ItemLook look = LookOf(item);
        ShowItem(good, look, {"Static_Pic", "Static_num"});
        good["Static_ItemDesc"].Caption((look.circle > 0 ? tostring(look.circle) + "转" : "") + item->GetName());
        good["Static_Price"].Caption(row->price);
        good["Static_Sell"].Pic(Ticked().contains(id) ? tick : 0);
    }
}

void CFastSellState::DrawMoney()
{
    Ctrl("Static_golden_Name").Caption(Balance(MONEY_Ingot));
    Ctrl("Static_coin_Name").Caption(Balance(MONEY_Coin));
}

void CFastSellState::OnTick(const Tap& tap)
{
    constexpr int quickSale = 1;
    const int64_t* id = At(m_Shown, tap.index);
    const CObject_Item* item = id ? FindItem(*id) : nullptr;
    if (!item) return;
    const bool isTicked = Ticked().contains(*id);
    if (!isTicked && item->GetNeedLevel() >= GetParamByType(PARAM_ValuableLevel))
        return Confirm(BOX_SellsValuable, {}, {quickSale, *id});
    isTicked ? void(Ticked().erase(*id)) : void(Ticked().insert(*id));
    DrawGoods(); // nothing moves away below his finger
}

void CFastSellState::OnSell()
{
    auto& asked = RoleData<SoldItems>().asked;
    for (const CObject_Item* item : Sellable())
        if (Ticked().contains(item->id) && !asked[item->id])
            EventManager()->SetGameEvent(REQUEST_SellItemToNPC, item->id);
}
