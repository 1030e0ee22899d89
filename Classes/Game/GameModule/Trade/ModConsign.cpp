#include "ModConsign.h"

#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "Stage/Log.h"

namespace {

ConsignMarket& Market() { return RoleData<ConsignMarket>(); }

bool Succeeded(int result) { return Accepted(TBL_consign_system_notice, result); }

// What the tables lack is offered without a name or a picture.
void SayUnknown(const CConsignNote& note)
{
    if (note.isMoney != 0) return;
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(note.itemTID);
    if (!row)
        stage::Log::line("ErrorLog****: the not find the item temp = %d", note.itemTID);
    else if (!Row<_DBC_EQUIP_RESOURSE>(row->icon))
        stage::Log::line("ErrorLog****: the not _DBC_EQUIP_RESOURSE  = %d", int(row->icon));
}

void Handle_ConsignItem(int result, int item)
{
    if (!Succeeded(result)) return void(Market().comes = {});
    if (!Market().parted.contains(item)) {
        CObject_Bag::DeletePropByID(item);
        TellItemsChanged();
    }
    ModItem()->Response_ObtainBagItems(BAG_Main); // what he has kept of it, or picked up since
}

void Handle_ConsignMoney(int result) { Succeeded(result); }

void Handle_SysMyConsign(const std::vector<CConsignNote>& notes)
{
    std::ranges::for_each(notes, SayUnknown);
    for (const CConsignNote& note : notes) {
        if (note.state == CConsignNote::Sold) Market().TellOfSale(note);
        if (size_t(note.slot) >= Market().own.size()) continue;
        Market().own[note.slot] = note;
        Market().comes[note.slot].End();
        Market().openSlots = std::max(Market().openSlots, note.slot + 1); // also when it is free again
    }
}

void Handle_Market_Info(int result, int isLast, int filter, std::vector<CConsignNote> offers)
{
    stage::Log::line("handle market strart");
    if (!Succeeded(result)) return void(Market().asked = {});
    stage::Log::line("clearn AllMarketConsignInit");
    std::ranges::for_each(offers, SayUnknown);
    stage::Log::line("show market");
    const bool isSoldOut = offers.empty() && Market().asked.again;
    if (filter != Market().filter) Market().offers.clear(); // what he sees is of another kind
    Market().Take(std::move(offers), isLast == 1);
    stage::Log::line("set current market");
    Market().filter = filter;
    if (isSoldOut) ModConsign()->RequestConsignMarket(CModConsign::FirstPage, -1, filter);
    stage::Log::line("the handle end");
}

// Taken back, or its money taken.
void HandleGone(int result, int slot)
{
    if (Succeeded(result) && size_t(slot) < Market().own.size()) Market().own[slot] = {};
}

void Handle_BuyConsign(int result)
{
    stage::Log::line("buy end");
    stage::Log::line("buy result  = %d", result);
    if (!Succeeded(result))
        stage::Log::line("****************buy result  = %d", result);
    else if (!Market().IsAsked()) // else that answer lacks it already
        ModConsign()->RequestSeenOffers();
    stage::Log::line("buy handle end");
}

void Handle_MarketEquipInfo(int offer, const std::vector<ItemRow>& items)
{
    Market().looked = offer;
    Market().lookedItem.clear();
    Append(Market().lookedItem, items);
}

void Handle_ActiveConsignGrid(int result, int count)
{
    if (Succeeded(result)) Market().openSlots = count;
}

void Handle_SysPage(int pages) { Market().pages = std::max(pages, 1); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ConsignItem, 0, On<Handle_ConsignItem>, "%d%d%d%d%l", "%d%d", SENT::Once},
    {CMD_SysMyConsign, 1, On<Handle_SysMyConsign>, "", "%[%d%d%d%d%d%l%l%d%d%d%d%d%d%l%s]"},
    {CMD_MyAllConsign, 2, Ignored, "", ""},
    {CMD_Market_Info, 3, On<Handle_Market_Info>, "%d%d%d", "%d%d%d%[%d%d%d%d%d%l%l%d%d%d%d%d%d%l%s]"},
    {CMD_UnderConsign, 4, On<HandleGone>, "%d", "%d%d"},
    {CMD_BuyConsign, 5, On<Handle_BuyConsign>, "%d", "%d", SENT::Once},
    {CMD_ConsignMoney, 6, On<Handle_ConsignMoney>, "%d%d%l%d%l", "%d", SENT::Once},
    {CMD_CollectConsign, 7, On<HandleGone>, "%d", "%d%d"},
    {CMD_SecretChatPlayer, 8, Ignored, "%d%s", ""},
    {CMD_MarketEquipInfo, 9, On<Handle_MarketEquipInfo>, "%d%d", "%d%[" ITEM_ROW "]"},
    {CMD_ActiveConsignGrid, 10, On<Handle_ActiveConsignGrid>, "%d", "%d%d", SENT::Once},
    {CMD_SysPage, 11, On<Handle_SysPage>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModConsign, kCmds);

int CModConsign::RequestConsignItem(int slot, int item, int count, int priceType, int64_t price)
{
    const CObject_Item* offered = FindItem(item);
    if (!offered || slot < 0 || slot > 4) return -1;
    if (count < offered->count) Market().parted.insert(item);
    const int sent = Send<CMD_ConsignItem>(slot, item, count, priceType, price);
    Market().comes[slot].Begin();
    return sent;
}

int CModConsign::RequestConsignMoney(int slot, int priceType, int64_t price, int moneyType, int64_t amount)
{
    return Send<CMD_ConsignMoney>(slot, priceType, price, moneyType, amount);
}

// The reply names only what is there.
int CModConsign::RequestMyAllConsign()
{
    const CKeepSent nothing; // after a lost line they are emptied anew
    Market().own = {};
    return Send<CMD_MyAllConsign>();
}

int CModConsign::RequestUnderConsign(int offer) { return Send<CMD_UnderConsign>(offer); }

int CModConsign::RequestCollectConsgin(int offer) { return Send<CMD_CollectConsign>(offer); }

int CModConsign::ReqeustActiveConsignGrid(int slot) { return Send<CMD_ActiveConsignGrid>(slot); }

static int Ask(const ConsignMarket::Question& question, int filter)
{
    const CKeepSent nothing; // after a lost line the page asks for what he sees
    Market().asked = question;
    Market().answer.Begin();
    return Send<CMD_Market_Info>(question.way, question.offer, filter);
}

int CModConsign::RequestConsignMarket(WAY way, int offer, int filter)
{
    return Ask({ConsignMarket::Question::WAY(way), offer}, filter);
}

int CModConsign::RequestSeenOffers()
{
    ConsignMarket::Question question = Market().seen;
    question.again = true;
    return Ask(question, Market().filter);
}

int CModConsign::RequestMarketEquipTooltip(int offer, int item) { return Send<CMD_MarketEquipInfo>(offer, item); }

int CModConsign::RequestBuyConsign(int offer)
{
    stage::Log::line("buy start %d", offer);
    return Send<CMD_BuyConsign>(offer);
}

int CModConsign::RequestSecretChat(int value, const std::string& text)
{
    return Send<CMD_SecretChatPlayer>(value, text);
}
