#include "TreasureHouseState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemRules.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/RoleData.h"
#include "PrizeCells.h"

namespace {

constexpr int kPages = 4;
constexpr Numbered kTabs{"Button_Page_", 1, kPages};
constexpr Numbered kCells{"Bag_Grid_", 1, TreasureHouse::kRows* TreasureHouse::kColumns};

TreasureHouse& House() { return RoleData<TreasureHouse>(); }

void AskForAll(int page, int cell) // that lies there
{
    constexpr int all = 0;
    ModPlayer()->Request_GetItemFromLuckBag(page, (cell - 1) / TreasureHouse::kColumns,
                                            (cell - 1) % TreasureHouse::kColumns, all);
}

// Something else may lie there by now.
void TakeOut(int page, int cell, int item)
{
    const auto* good = At(House().goods, cell - 1);
    if (House().page != page || !good || good->item != item || RefusedWithoutRoom(item)) return;
    if (good->count < 2 || !IsEquipProp(CObject_Item::GetItemType(item))) return AskForAll(page, cell);
    Open(WND_GetOutItem, page, (cell - 1) / TreasureHouse::kColumns, (cell - 1) % TreasureHouse::kColumns, item,
         good->count);
}

} // namespace

void CTreasureHouseState::registerAllCallFunc()
{
    constexpr Numbered cells{"Pic_HouseGrid&Bag_Grid_", kCells.first, kCells.last};
    Bind({
        {UI_SHOWN, &CTreasureHouseState::OnShow},
        {UI_HIDDEN, &CTreasureHouseState::OnHidden},
        {CMD_LuckTableBag, &CTreasureHouseState::ShowPage},
        {CMD_GetItemFromLuckBag, &CTreasureHouseState::Draw},
        {cells, UI_CLICK, &CTreasureHouseState::OnClick},
        {cells, UI_DOUBLE_CLICK, &CTreasureHouseState::OnDoubleClick},
        {kTabs, UI_CLICK, &CTreasureHouseState::OnPage},
        {Swipe("DirSlider_Page"), &CTreasureHouseState::OnTurn},
        {"Button_Trim", UI_CLICK, &CTreasureHouseState::OnTrim},
        {"Button_GetOut", UI_CLICK, &CTreasureHouseState::OnFastGetOut},
    });
}

void CTreasureHouseState::ShowForm()
{
    if (MakePlaceFor(WND_TreasureHouseState)) CUIState::ShowForm();
}

void CTreasureHouseState::OnShow()
{
    Open(WND_SmallBag, PARTNER_TreasureHouse);
    House().goods.clear(); // until the server has told them anew
    m_Asked.End();
    AskFor(House().page);
    ShowPage();
}

void CTreasureHouseState::AskFor(int page)
{
    ModPlayer()->Request_GetLuckBag(page);
    m_nQuestion = Questions::Add({CMD_LuckTableBag});
}

void CTreasureHouseState::OnHidden()
{
    if (SmallBag()->IsBeside(PARTNER_TreasureHouse)) Close(WND_SmallBag);
    Close(WND_GetOutItem);
}

void CTreasureHouseState::Draw()
{
    std::vector<ItemLook> looks;
    for (const auto& good : House().goods) looks.push_back(LookOf(good.item, good.count, good.bound == 1));
    ShowPrizes(Ctrl("Pic_HouseGrid"), kCells, looks);
    Ctrl("Button_GetOut").Enabled(std::ranges::any_of(looks, [](const ItemLook& look) { return look.id > 0; }));
}

// Who turns or packs quickly gets older answers as well: they don't turn him back, and nothing lies there any more. The
// server may also turn by itself.
void CTreasureHouseState::ShowPage()
{
    Unmark();
    Close(WND_GetOutItem); // something else may lie there now
    if (Questions::IsOpen(m_nQuestion))
        House().goods.clear();
    else if (House().page == m_nPage)
        m_Asked.End();
    if (!m_Asked) m_nPage = House().page;
    Choose(m_nPage, kTabs);
    Draw();
}

void CTreasureHouseState::OnPage(int page)
{
    const bool isComing = page == m_nPage && (page == House().page || m_Asked);
    if (!isComing) {
        const CKeepSent keeps(Asked(GetStateID())); // after a lost line he sees the same
        AskFor(page);
        m_Asked.Begin();
        House().goods.clear(); // they lie on the page before
        Draw();
    }
    m_nPage = page;
    Choose(page, kTabs);
}

void CTreasureHouseState::OnTurn(int by) { OnPage(std::clamp(m_nPage + by, 1, kPages)); }

// What lay there before can't be taken out: until the server has told the page anew, it is empty.
void CTreasureHouseState::OnTrim()
{
    ModPlayer()->Request_ArrangeLuckTable();
    AskFor(m_nPage);
    m_Asked.Begin();
    House().goods.clear();
    Draw();
}

void CTreasureHouseState::OnClick(const Tap& tap, int cell)
{
    Mark(tap);
    const auto* good = At(House().goods, cell - 1);
    if (!good || good->item <= 0) return;
    const auto takeOut = [page = House().page, cell, item = good->item] { TakeOut(page, cell, item); };
    ShowItemTip(tap.at, StoryOf(good->item), {{BTN_TakeOut, takeOut}});
}

void CTreasureHouseState::OnDoubleClick(int cell)
{
    constexpr int64_t pause = 1'000; // milliseconds
    if (GetMSTime() - m_nTaken < pause) return Notice(NOTICE_TooSoon);
    Mark(Ctrl("Pic_HouseGrid", kCells[cell]));
    const auto* good = At(House().goods, cell - 1);
    if (!good || good->item <= 0) return;
    CloseTips();
    TakeOut(House().page, cell, good->item);
    m_nTaken = GetMSTime();
}

void CTreasureHouseState::OnFastGetOut()
{
    const auto& goods = House().goods;
    if (House().CellsNeeded() > GetRestOfTheBag()) return Notice(NOTICE_NoRoom);
    for (int cell = 1; cell <= int(goods.size()); ++cell)
        if (goods[size_t(cell - 1)].item > 0) AskForAll(House().page, cell);
}
