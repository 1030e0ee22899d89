#include "FactionAccessState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"

static const GuildWareHouse* GoodInDepot(int64_t id)
{
    const auto& goods = RoleData<GuildDepot>().goods;
    const auto good = std::ranges::find(goods, id, &GuildWareHouse::id);
    return good == goods.end() ? nullptr : &*good;
}

static int64_t PriceOf(const GuildWareHouse& good) { return int64_t(good.price) * 8 + good.money; }

void CFactionAccessState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionAccessState::OnShow},
        {UIEvent::UpdateItem, &CFactionAccessState::DrawOwn},
        {CMD_GuildDpotInfo, &CFactionAccessState::OnGoods},
        {CMD_NoGuild, &CFactionAccessState::OnLeft},
        {CMD_AddOrLeaveGuild, &CFactionAccessState::OnLeft},
        {"Pic_Store&Button_Goods", UI_CLICK, &CFactionAccessState::OnOwn},
        {"Pic_TakeOut&Button_Goods", UI_CLICK, &CUIState::OnItem},
        {"Pic_Store&Button_Coin", UI_CLICK, &CFactionAccessState::OnMoney, MONEY_Coin},
        {"Pic_Store&Button_Gold", UI_CLICK, &CFactionAccessState::OnMoney, MONEY_Ingot},
        {"Pic_Store&Button_Enter", UI_CLICK, &CFactionAccessState::OnStore},
        {"Pic_Store&Button_Cancel", UI_CLICK, &CFactionAccessState::OnClose},
        {"Pic_TakeOut&Button_Enter", UI_CLICK, &CFactionAccessState::OnTakeOut},
        {"Pic_TakeOut&Button_Cancel", UI_CLICK, &CFactionAccessState::OnClose},
    });
}

void CFactionAccessState::OnShow(int access, int64_t item)
{
    m_Access = ITEM_ACCESS(access);
    m_nItem = item;
    Ctrl("Pic_Store").Visible(m_Access != ACCESS_FromDepot);
    Ctrl("Pic_TakeOut").Visible(m_Access == ACCESS_FromDepot);
    Ctrl("Pic_Store", "Text_Price").Caption("");
    OnMoney(m_Access == ACCESS_ToStall ? MONEY_Ingot : MONEY_Coin);
    DrawOwn();
    DrawGood();
}

// The whole stack goes, also what comes into it while he types.
void CFactionAccessState::DrawOwn()
{
    if (m_Access == ACCESS_FromDepot) return;
    const CObject_Item* own = FindItem(m_nItem);
    if (!own) return IsToldAnew() ? void() : HideForm();
    const CtrlRef view = Ctrl("Pic_Store");
    ShowItem(view["Button_Goods"], LookOf(own), {"Pic_Grid", "Text_Num"});
    view["Text_GoodsName"].Caption(own->GetName());
    view["Button_Enter"].Shows(own->count); // he prices what he has seen
}

// It may be offered anew: another price has to be read like the first one.
void CFactionAccessState::OnGoods()
{
    if (m_Access != ACCESS_FromDepot) return;
    const GuildWareHouse* good = GoodInDepot(m_nItem);
    if (!good) return HideForm();
    const bool isNew = PriceOf(*good) != Ctrl("Pic_TakeOut").Get<ATTR_PARAM_INT64>();
    if (isNew) Open(WND_FactionAccessState, m_Access, m_nItem);
}

void CFactionAccessState::DrawGood()
{
    if (m_Access != ACCESS_FromDepot) return;
    const GuildWareHouse* good = GoodInDepot(m_nItem);
    if (!good) return HideForm();
    const CtrlRef view = Ctrl("Pic_TakeOut");
    ShowItem(view["Button_Goods"], LookOf(good->tid, good->count), {"Pic_Grid", "Text_Num"});
    view["Text_GoodsName"].Caption(CObject_Item::GetItemName(good->tid));
    view["Text_Name"].Caption(good->text);
    view["Text_Price"].Caption(good->price);
    view.Shows(PriceOf(*good)); // a tap pays what he has seen
    view["Pic_TypeCoin"].Visible(good->money == MONEY_Coin);
    view["Pic_TypeGold"].Visible(good->money != MONEY_Coin);
}

// Without a guild he has no depot any more; his stall stays.
void CFactionAccessState::OnLeft()
{
    if (m_Access != ACCESS_ToStall && GetHero() && GetHero()->GetGuildID() <= 0) HideForm();
}

void CFactionAccessState::OnOwn(const Tap& tap) { ShowItemTip(tap.at, StoryOf(FindItem(m_nItem))); }

void CFactionAccessState::OnMoney(int money)
{
    m_nMoney = money;
    Choose(money == MONEY_Ingot, {{"Pic_Store&Button_Coin"}, {"Pic_Store&Button_Gold"}});
}

void CFactionAccessState::OnStore()
{
    constexpr NOTICE noPrice{54}, tooLittle{55};
    constexpr int pause = 1000; // milliseconds
    const CtrlRef typed = Ctrl("Pic_Store", "Text_Price");
    const int price = typed.Number();
    if (GetMSTime() - m_nStored < pause) return Notice(NOTICE_TooSoon);
    if (typed.Caption().empty()) return Notice(noPrice);
    if (price <= 0) return Notice(tooLittle);
    if (!Offer(price)) return;
    m_nStored = GetMSTime();
    HideForm();
}

bool CFactionAccessState::Offer(int price) const
{
    constexpr BOX forCoins{20149};
    if (m_Access == ACCESS_ToDepot) return ModFaction()->Request_Item2Depot(m_nMoney, price, m_nItem) > 0;
    if (const NOTICE refusal = RefusalOfStall(m_nItem)) {
        Notice(refusal);
        return false;
    }
    if (m_nMoney == MONEY_Coin)
        Confirm(forCoins, {price}, {m_nItem, m_nMoney, price});
    else
        PutOnStall({m_nItem, m_nMoney, price});
    return true;
}

void CFactionAccessState::OnTakeOut()
{
    if (m_nItem >= 0) ModFaction()->Request_DepotItem2Bag(m_nItem);
    HideOnceSaid();
}
