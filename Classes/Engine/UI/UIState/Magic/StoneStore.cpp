#include "StoneStore.h"

#include "Engine/Base/Records/Shop.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/DiamondSystem.h"

namespace {

constexpr size_t kRows = 5, kInRow = 4; // at least

std::vector<const _DBC_ECSHOP*> Goods()
{
    constexpr int soulStones = 2;
    std::vector<const _DBC_ECSHOP*> goods;
    for (const auto& good : Rows<_DBC_ECSHOP>())
        if (good.category == soulStones && IsHunStone(CObject_Item::GetItemType(good.item))) goods.push_back(&good);
    return goods;
}

void Compose(int better)
{
    constexpr BOX composes{20171};
    CloseTips();
    Ask(composes, {CObject_Item::GetItemName(better)}, {better});
}

} // namespace

void CStoneStore::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CStoneStore::OnShow},
        {UIEvent::UpdateItem, &CStoneStore::DrawOwn},
        {UIEvent::UpdateStoneInfo, &CStoneStore::OnSetIn},
        {"Button_Close", UI_CLICK, &CStoneStore::OnClose},
        {"BuyStone_List", UI_CLICK, &CStoneStore::OnGood},
        {"StoneBag_List", UI_CLICK, &CStoneStore::OnStone},
        {"StoneBag_List", UI_DOUBLE_CLICK, &CStoneStore::OnDoubleTap},
    });
}

void CStoneStore::OnShow(int role)
{
    if (role > 0) m_nRole = role;
    m_bSetsIn = false;
    DrawOwn();
    m_Goods = Goods();
    m_Goods.resize(std::max(m_Goods.size(), kRows));
    for (auto [row, good] : Ctrl("BuyStone_List").Fill(m_Goods, {"cell"})) {
        const CtrlRef stone = row["BuyStone"];
        stone.Enabled(good);
        stone["Pic_Buy"].Pic(good ? CObject_Item::GetItemIconPath(good->item) : "");
        stone["Static_Name"].Caption(good ? CObject_Item::GetItemName(good->item) : "");
        stone["Static_NowPrice"].Caption(good ? tostring(good->price) : "");
        stone["Pic_Money"].Pic(good ? MoneyPic(StoreOffer(good->id).money) : 0);
    }
}

void CStoneStore::DrawOwn()
{
    std::vector<CObject_Item*> stones = SoulStones();
    stones.resize(std::max(kRows, (stones.size() + kInRow - 1) / kInRow) * kInRow);
    m_Stones.clear();
    for (auto [cell, stone] : Ctrl("StoneBag_List").Fill(stones, {"cell"}, {"Stone_Grid_", 0, int(kInRow) - 1})) {
        ShowItem(cell, LookOf(stone));
        m_Stones.push_back(stone ? stone->id : -1);
    }
}

void CStoneStore::OnGood(const Tap& tap)
{
    const auto* good = At(m_Goods, tap.index);
    if (good && *good) OpenBuyBox(StoreOffer((*good)->id));
}

void CStoneStore::OnStone(const Tap& tap)
{
    constexpr int needed = 3;
    const int64_t* id = At(m_Stones, tap.index);
    const CObject_Item* stone = id ? FindItem(*id) : nullptr;
    if (!stone) return;
    std::vector<TipButton> buttons;
    if (m_nRole == ROLE_SetsIn) buttons.push_back({BTN_PutOn, [this, id = *id] { SetIn(id); }});
    if (m_nRole == ROLE_OfBag) buttons.push_back({BTN_Use, [id = *id] { UseItem(id); }});
    const int better = GetNextLevelStoneID(stone->tid);
    if (better > 0 && CObject_Bag::GetStoneBagItemNumber(stone->tid) >= needed)
        buttons.push_back({BTN_ComposeStone, [better] { Compose(better); }});
    buttons.push_back({BTN_Drop, [id = *id] { DropItem(id); }});
    ShowItemTip(tap.at, StoryOf(stone), std::move(buttons));
}

void CStoneStore::OnDoubleTap(const Tap& tap)
{
    const int64_t* id = At(m_Stones, tap.index);
    CloseTips();
    if (id && FindItem(*id)) SetIn(*id);
}

void CStoneStore::SetIn(int64_t stone)
{
    m_bSetsIn = true;
    OnUseStone(stone);
}

// It has done its part. What else is told of stones was asked for before.
void CStoneStore::OnSetIn()
{
    if (m_bSetsIn) HideForm();
}
