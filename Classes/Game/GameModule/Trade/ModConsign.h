// The consignment market, where players sell items and money to each other.
#pragma once

class CModConsign {
public:
    enum WAY { AfterOffer, BeforeOffer, FirstPage, LastPage };

    // Into one of the own places, 0 to 4. An item that isn't there gives -1.
    int RequestConsignItem(int slot, int item, int count, int priceType, int64_t price);
    int RequestConsignMoney(int slot, int priceType, int64_t price, int moneyType, int64_t amount);
    int RequestMyAllConsign();
    int RequestUnderConsign(int offer);   // takes it back
    int RequestCollectConsgin(int offer); // takes what it was sold for
    int ReqeustActiveConsignGrid(int slot);

    int RequestConsignMarket(WAY way, int offer, int filter);
    int RequestSeenOffers(); // anew
    int RequestMarketEquipTooltip(int offer, int item);
    int RequestBuyConsign(int offer);
    int RequestSecretChat(int value, const std::string& text);
};
CModConsign* ModConsign();
