#include "BusinessState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Role/MySelf.h"

namespace {

constexpr auto kMine = "Static_MySelf_Trade", kTheirs = "Static_Other_Trade";
constexpr int kCells = 9;
constexpr BOX kCoins{20038}, kIngots{20039}; // how many he offers

TradeData& Trade() { return RoleData<TradeData>(); }

const CObject_Item* ThingIn(const TradeData::Side& side, int cell)
{
    const int64_t* id = At(side.items, cell - 1);
    return id ? FindItem(*id) : nullptr;
}

} // namespace

void CBusinessState::registerAllCallFunc()
{
    constexpr Numbered mine{"Static_MySelf_Trade&Static_Grid_", 1, kCells},
        theirs{"Static_Other_Trade&Static_Grid_", 1, kCells};
    Bind({
        {UI_SHOWN, &CBusinessState::OnShow},
        {UI_HIDDEN, &CBusinessState::OnHide},
        {CMD_AddDealItem, &CBusinessState::Draw},
        {CMD_TargetAddDealItem, &CBusinessState::Draw},
        {CMD_ChangeDealCoin, &CBusinessState::Draw},
        {CMD_TargetChgDealCoin, &CBusinessState::Draw},
        {CMD_LockDeal, &CBusinessState::Draw},
        {CMD_CancelDeal, &CBusinessState::Draw},
        {CMD_ConfimDeal, &CBusinessState::Draw},
        {UIEvent::AskAgain, &CBusinessState::Draw},
        {UIEvent::UpdateItem, &CBusinessState::Draw}, // a stack that he offers may grow
        {"Static_MySelf_Trade&Pictrue_Coin", UI_CLICK, [] { Ask(kCoins); }},
        {"Static_MySelf_Trade&Pictrue_Gold", UI_CLICK, [] { Ask(kIngots); }},
        {"Static_MySelf_Trade&Button_Lock", UI_CLICK, [] { EventManager()->SetGameEvent(REQUEST_DealLock); }},
        {"Static_MySelf_Trade&Button_Trade", UI_CLICK, [] { EventManager()->SetGameEvent(REQUEST_ConfimDeal); }},
        {mine, UI_CLICK, &CBusinessState::OnOwnThing},
        {theirs, UI_CLICK, &CBusinessState::OnTheirThing},
    });
}

void CBusinessState::OnShow()
{
    for (const WND talk : {WND_FactionChatState, WND_SingleChatState, WND_ChatState}) Close(talk);
    ClearPlaceFor(WND_BusinessState);
    Open(WND_SmallBag, PARTNER_Trade);
    Draw();
}

// Whoever closes it doesn't want to trade any more.
void CBusinessState::OnHide()
{
    CloseTips();
    for (const BOX amount : {kCoins, kIngots}) Unask(amount); // it would go to the next partner
    Close(WND_SmallBag);
    if (Trade().partner != 0) EventManager()->SetGameEvent(REQUEST_CancelDeal);
}

void CBusinessState::Draw()
{
    if (Trade().partner == 0) return HideForm(); // it is over
    DrawSide(kMine, Trade().mine, MySelf().name);
    DrawSide(kTheirs, Trade().theirs, Trade().name);
    const auto& [items, coins, ingots, locked] = Trade().theirs;
    std::string seen = tostring(int(items.size())) + " " + tostring(coins) + " " + tostring(ingots);
    for (const int64_t id : Trade().mine.items)
        if (const CObject_Item* own = FindItem(id)) seen += " " + tostring(own->count);
    for (const char* agrees : {"Button_Lock", "Button_Trade"}) Ctrl(kMine, agrees).Shows(seen);
}

void CBusinessState::DrawSide(const char* half, const TradeData::Side& side, const std::string& name) const
{
    const CtrlRef shown = Ctrl(half);
    for (auto [cell, n] : shown.Fill(std::views::iota(1, kCells + 1), {"Static_Grid_", 1, kCells}))
        ShowItem(cell, LookOf(ThingIn(side, n)));
    shown["Static_Name"].Caption(name);
    shown["Edit_Box_Coin"].Caption(side.coins);
    shown["Edit_Box_Gold"].Caption(side.ingots);
    shown["Pictrue_Lock"].Visible(side.locked);
    shown["Pictrue_UnLock"].Visible(!side.locked);
}

void CBusinessState::OnOwnThing(const Tap& tap, int cell)
{
    Mark(tap);
    if (const CObject_Item* item = ThingIn(Trade().mine, cell)) ShowItemTip(tap.at, StoryOf(item));
}

void CBusinessState::OnTheirThing(const Tap& tap, int cell)
{
    Mark(tap);
    const CObject_Item* item = ThingIn(Trade().theirs, cell);
    if (!item) return;
    std::vector<TipButton> buttons;
    OfferPreview(buttons, item->tid);
    ShowItemTip(tap.at, StoryOf(item), std::move(buttons));
}
