#include "StallState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Guild/FactionAccessState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Trade/StallData.h"

namespace {

constexpr Numbered kCells{"Bag_Grid_", 1, 21};

bool IsOthers() { return RoleData<ViewedStall>().IsOthers(); }

const CObject_Item* ItemOf(int64_t id)
{
    return IsOthers() ? FindIn(RoleData<KnownItems>().targetStallItems, id) : FindItem(id);
}

MONEY KindOf(int money) { return money == MONEY_Coin ? MONEY_Coin : MONEY_Ingot; }

std::string Short(int price)
{
    constexpr int longest = 999'998;
    return price <= longest ? tostring(price) : tostring(price / 10'000) + "万";
}

void TakeOff(int64_t id)
{
    constexpr NOTICE isOpen{130};
    HasOpenStall() ? Notice(isOpen) : TakeOffStall(id);
}

// The request brings the price that he is asked for: the owner may change it meanwhile.
void Buy(int64_t id, int money, int price)
{
    constexpr BOX buys{20160};
    const CObject_Item* item = FindIn(RoleData<KnownItems>().targetStallItems, id);
    const char* currency = money == MONEY_Coin ? "金币" : money == MONEY_Ingot ? "元宝" : "";
    if (item)
        Ask(buys, {price, currency, item->GetName(), item->count}, {id, RoleData<ViewedStall>().owner, money, price});
}

void AskForAdvert()
{
    constexpr BOX advert{20158};
    Ask(advert);
}

void AskForMessage()
{
    constexpr BOX message{20159};
    Ask(message, {}, {RoleData<ViewedStall>().owner});
}

// The line was cut: what is known of others' things has gone.
void LookAgain()
{
    if (IsOthers()) ModItem()->Request_StallNews();
}

} // namespace

void OpenOwnStall()
{
    RoleData<ViewedStall>() = {.isOwn = true};
    Open(WND_StallState);
}

void CStallState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CStallState::OnShow},
        {UI_HIDDEN, &CStallState::OnHide},
        {UIEvent::UpdateItem, &CStallState::Draw},
        {UIEvent::HeroState, &CStallState::DrawButtons},
        {UIEvent::AskAgain, LookAgain},
        {CMD_IsSuccesStall, &CStallState::OnStarted},
        {CMD_StallOpt, &CStallState::Draw},
        {CMD_GetStallView, &CStallState::Draw},
        {{"Static_StallGrid&Bag_Grid_", 1, 21}, UI_CLICK, &CStallState::OnCell},
        {{"Static_StallGrid&Bag_Grid_", 1, 21}, UI_DOUBLE_CLICK, &CStallState::OnDoubleClick},
        {"Button_Look", UI_CLICK, &CStallState::OnLook},
        {"Button_Start", UI_CLICK, &CStallState::OnStart},
        {"Button_ShutDown", UI_CLICK, &CStallState::OnShutDown},
        {"Button_Online", UI_CLICK, [] { AskForAdvert(); }},
        {"Button_LeaveMsg", UI_CLICK, [] { AskForMessage(); }},
    });
}

void CStallState::ShowForm()
{
    if (MakePlaceFor(WND_StallState)) CUIState::ShowForm();
}

void CStallState::OnShow()
{
    constexpr int isMine = 40002, isOthers = 40001; // pictures
    if (IsOthers()) Close(WND_StallJournal);
    const bool log = IsShowing(WND_StallJournal);
    if (!log) Open(WND_SmallBag, PARTNER_Stall);
    ShowBagOrLog(log);
    Ctrl("Stall_Namebox").Caption(MySelf().name + "的小店");
    Ctrl("Static_stallred").Pic(IsOthers() ? isOthers : isMine);
    Draw();
    Ctrl("Static_StallGrid").ToTop();
}

// What was only laid out is his again.
void CStallState::OnHide()
{
    CloseTips();
    for (const WND window : {WND_SmallBag, WND_StallJournal, WND_FactionAccessState}) Close(window);
    if (!HasOpenStall()) FreeStall();
}

std::vector<CStallState::Good> CStallState::OwnGoods()
{
    std::vector<Good> goods;
    for (const StallOffer& offer : OffersOnStall()) goods.emplace_back(offer.item, offer.money, offer.price);
    return goods;
}

std::vector<CStallState::Good> CStallState::TheirGoods()
{
    std::vector<Good> goods;
    for (const STALL_ITEM_INFO& offer : RoleData<KnownItems>().targetStallItems)
        goods.emplace_back(offer.items.empty() ? -1 : offer.items.back()->id, offer.moneyType, offer.price);
    return goods;
}

void CStallState::Draw()
{
    Unmark();
    m_Goods = IsOthers() ? TheirGoods() : OwnGoods();
    m_Goods.resize(size_t(kCells.Count()));
    for (auto [cell, good] : Ctrl("Static_StallGrid").Fill(m_Goods, kCells)) {
        const CObject_Item* item = ItemOf(good.id);
        const bool shown = item && item->GetTemplate();
        ShowItem(cell, LookOf(item));
        cell["Pic_Money"].Pic(shown ? MoneyPic(KindOf(good.money)) : 0);
        cell["Static_Price"].Caption(shown ? Short(good.price) : "");
    }
    Ctrl("Final_Name").Caption(IsOthers() ? RoleData<ViewedStall>().name : RoleData<OwnStall>().name);
    DrawButtons();
}

void CStallState::DrawButtons()
{
    const bool own = !IsOthers(), open = HasOpenStall();
    Ctrl("Button_Start").Visible(!own || !open);
    Ctrl("Button_ShutDown").Visible(own && open);
    Ctrl("Button_Look").Enabled(own);
    for (const char* button : {"Button_Start", "Button_ShutDown"}) Ctrl(button).Enabled(own && !m_Asked);
    Ctrl("Button_Online").Visible(own);
    Ctrl("Button_LeaveMsg").Visible(!own);
    Ctrl("Stall_Namebox").Visible(own && !open);
    Ctrl("Final_Name").Visible(!own || open);
    Ctrl("Stall_OtherNamebox").Visible(!own || open); // lies behind the name
}

void CStallState::ShowBagOrLog(bool log)
{
    constexpr int isLog = 40003, isBag = 40004; // pictures
    Ctrl("Static_red1").Pic(log ? isLog : isBag);
}

void CStallState::OnMoveItem(int64_t id) { Open(WND_FactionAccessState, ACCESS_ToStall, id); }

void CStallState::OnCell(const Tap& tap, int n)
{
    Mark(tap);
    const Good* touched = At(m_Goods, n - 1);
    const CObject_Item* item = touched ? ItemOf(touched->id) : nullptr;
    if (!item) return CloseTips();
    const Good good = *touched;
    if (!IsOthers()) return ShowItemTip(tap.at, StoryOf(item), {{BTN_TakeOut, [id = good.id] { TakeOff(id); }}});
    std::vector<TipButton> buttons{{BTN_Buy, [good] { Buy(good.id, good.money, good.price); }}};
    OfferPreview(buttons, item->tid);
    ShowItemTip(tap.at, StoryOf(item, {.price = good.price, .money = KindOf(good.money)}), std::move(buttons));
}

void CStallState::OnDoubleClick(int n)
{
    CloseTips();
    const Good* good = At(m_Goods, n - 1);
    if (good && good->id > 0) IsOthers() ? Buy(good->id, good->money, good->price) : TakeOff(good->id);
}

void CStallState::OnLook()
{
    const bool log = IsShowing(WND_SmallBag);
    Close(log ? WND_SmallBag : WND_StallJournal);
    log ? Open(WND_StallJournal) : Open(WND_SmallBag, PARTNER_Stall);
    ShowBagOrLog(log);
}

void CStallState::OnStart()
{
    constexpr NOTICE noOffers{131};
    const std::vector<StallOffer> offers = OffersOnStall();
    const std::string name = Ctrl("Stall_Namebox").Caption();
    if (offers.empty()) return Notice(noOffers);
    if (name.empty()) return Notice(NOTICE_NoName);
    ModItem()->Request_OpenStall(name, offers);
    m_Asked.Await();
}

void CStallState::OnStarted()
{
    if (!IsOthers() && HasOpenStall() && IsShowing(WND_SmallBag)) OnLook();
    Draw();
}

void CStallState::OnShutDown()
{
    EventManager()->SetGameEvent(REQUEST_ShutDownStall);
    m_Asked.Await();
}
