#include "MarketPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "Stage/Log.h"

namespace {

constexpr Numbered kRows{"ConsignSellItem_", 1, int(ConsignMarket::kSeen)};

ConsignMarket& Market() { return RoleData<ConsignMarket>(); }

Numbered Each(const char* below) { return {kRows.name, kRows.first, kRows.last, below}; }

auto SeenOffers()
{
    return Market().offers | std::views::drop(Market().half * ConsignMarket::kSeen) |
           std::views::take(ConsignMarket::kSeen);
}

StoryWay PriceOf(const CConsignNote& note)
{
    return {.price = note.price, .money = MONEY(note.priceType), .market = true};
}

std::vector<TipButton> BuyButton(int offer)
{
    return {{BTN_Buy, [offer] { ModConsign()->RequestBuyConsign(offer); }}};
}

} // namespace

void CMarketPage::registerAllCallFunc()
{
    Bind({
        {"Static_Choose&Button_Choose_All", UI_CLICK, &CMarketPage::OnFilter, 0},
        {"Static_Choose&Button_Choose_Weapon", UI_CLICK, &CMarketPage::OnFilter, 1},
        {"Static_Choose&Button_Choose_Armor", UI_CLICK, &CMarketPage::OnFilter, 2},
        {"Static_Choose&Button_Choose_Ornament", UI_CLICK, &CMarketPage::OnFilter, 3},
        {"Static_Choose&Button_Choose_Stone", UI_CLICK, &CMarketPage::OnFilter, 4},
        {"Static_Choose&Button_Choose_Make", UI_CLICK, &CMarketPage::OnFilter, 5},
        {"Static_Choose&Button_Choose_Money", UI_CLICK, &CMarketPage::OnFilter, 6},
        {CMD_Market_Info, &CMarketPage::DrawOffers},
        {CMD_SysPage, &CMarketPage::DrawOffers},
        {CMD_MarketEquipInfo, &CMarketPage::OnLooked},
        {UIEvent::AskAgain, &CMarketPage::AskAgain},
        {"Button_Last_Page", UI_CLICK, &CMarketPage::OnTurn, -1},
        {"Button_Next_Page", UI_CLICK, &CMarketPage::OnTurn, 1},
        {Swipe("market_dirslider"), &CMarketPage::OnTurn},
        {"market_dirslider", UI_SWIPE_UP, &CMarketPage::OnTurn, -1},
        {"market_dirslider", UI_SWIPE_DOWN, &CMarketPage::OnTurn, 1},
        {"Button_Home_Page", UI_CLICK, &CMarketPage::OnEnd, CModConsign::FirstPage},
        {"Button_End_Page", UI_CLICK, &CMarketPage::OnEnd, CModConsign::LastPage},
        {kRows, UI_CLICK, &CMarketPage::OnRow},
        {Each("Button_ConsignMarket_Gird"), UI_CLICK, &CMarketPage::OnCell},
        {Each("Button_Buy"), UI_CLICK, &CMarketPage::OnBuy},
        {Each("Button_Chat"), UI_CLICK, &CMarketPage::OnWhisper},
    });
}

// What was offered the last time may be gone.
void CMarketPage::Draw()
{
    Market().offers.clear();
    Market().half = 0;
    Market().page = 1;
    OnFilter(0);
}

void CMarketPage::AskAgain()
{
    Market().offers.empty() ? OnFilter(Market().filter) : void(ModConsign()->RequestSeenOffers());
}

const CConsignNote* CMarketPage::Seen(int row) const
{
    return At(Market().offers, Market().half * int(ConsignMarket::kSeen) + row - 1);
}

// What he has marked stays as long as the same is offered, and so does what he looks at.
void CMarketPage::DrawOffers()
{
    constexpr int none = 0;
    std::vector<int> seen;
    for (const CConsignNote& note : SeenOffers()) seen.push_back(note.id);
    if (std::exchange(m_Seen, seen) != seen) {
        m_nLooksAt = -1;
        m_Window.Unmark();
        Choose(none, kRows);
    }
    for (auto [row, note] : Ctrl().Fill(SeenOffers(), kRows)) {
        ShowItem(row["Button_ConsignMarket_Gird"], note.isMoney == 1 ? ItemLook() : LookOf(note.itemTID, note.count));
        row["Text_Money"].Caption(SignOf(note));
        row["Static_Name"].Caption(NameOf(note));
        row["Static_Num"].Caption(AmountOf(note));
        row["Static_Price"].Caption(MoneyText(note.price, note.priceType));
        row["Static_Seller"].Caption(note.seller);
    }
    Choose(Market().filter, {{"Static_Choose&Button_Choose_All"},
                             {"Static_Choose&Button_Choose_Weapon"},
                             {"Static_Choose&Button_Choose_Armor"},
                             {"Static_Choose&Button_Choose_Ornament"},
                             {"Static_Choose&Button_Choose_Stone"},
                             {"Static_Choose&Button_Choose_Make"},
                             {"Static_Choose&Button_Choose_Money"}});
    const int page = std::min(Market().page, Market().pages);
    Ctrl("Static_Page").Caption(tostring(page) + "/" + tostring(Market().pages));
    Ctrl("Nothing").Visible(Market().offers.empty() && !Market().IsAsked());
}

void CMarketPage::OnFilter(int filter)
{
    Market().filter = filter;
    OnEnd(CModConsign::FirstPage);
    DrawOffers();
}

// One step at a time: the next one begins at what the answer brings.
void CMarketPage::OnTurn(int by)
{
    const std::vector<CConsignNote>& offers = Market().offers;
    if (Market().IsAsked()) return;
    if (Market().Turn(by)) return DrawOffers();
    const CConsignNote none, &from = offers.empty() ? none : by > 0 ? offers.back() : offers.front();
    ModConsign()->RequestConsignMarket(by > 0 ? CModConsign::AfterOffer : CModConsign::BeforeOffer, from.id,
                                       Market().filter);
}

void CMarketPage::OnEnd(int way) { ModConsign()->RequestConsignMarket(CModConsign::WAY(way), -1, Market().filter); }

void CMarketPage::OnRow(int row) { Choose(row, kRows); }

void CMarketPage::OnCell(const Tap& tap, int row)
{
    m_Window.Mark(tap);
    const CConsignNote* note = Seen(row);
    m_nLooksAt = -1;
    if (!note || note->isMoney != 0 || note->item == -1) return CloseTips();
    if (!Row<_DBC_ITEM_TEMPLATE>(note->itemTID))
        return stage::Log::line("Client Item Temlate Data Different With Server's Data,Please Check!");
    if (!IsEquipProp(CObject_Item::GetItemType(note->itemTID)))
        return ShowItemTip(tap.at, StoryOf(note->itemTID, PriceOf(*note)), BuyButton(note->id));
    m_nLooksAt = note->id;
    m_At = tap.at;
    ModConsign()->RequestMarketEquipTooltip(note->id, note->item);
}

void CMarketPage::OnLooked()
{
    const auto& offers = Market().offers;
    const auto note = std::ranges::find(offers, Market().looked, &CConsignNote::id);
    if (m_nLooksAt != Market().looked || note == offers.end() || Market().lookedItem.empty()) return;
    m_nLooksAt = -1;
    ShowItemTip(m_At, StoryOf(Market().lookedItem.front().get(), PriceOf(*note)), BuyButton(note->id));
}

void CMarketPage::OnBuy(int row)
{
    constexpr BOX buys{20009};
    if (const CConsignNote* note = Seen(row))
        Ask(buys, {MoneyText(note->price, note->priceType), NameOf(*note), AmountOf(*note)}, {note->id});
}

void CMarketPage::OnWhisper(int row)
{
    if (const CConsignNote* note = Seen(row)) DoWithPlayer(BTN_Whisper, {.name = note->seller});
}
