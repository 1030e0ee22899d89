// The market where players sell for each other: ten offers at a time, and the own ones.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"

struct CConsignNote {
    enum STATE { OnSale, Sold, TimeIsUp };

    int id = -1;
    int isMoney = -1; // 0: an item
    int item = -1;    // its id; only the low half
    int count = 0;
    int priceType = 1; // a MONEY
    int64_t price = 0;
    int64_t secondsLeft = 0;
    int chat = -1; // goes into a talk with the seller
    int unread = -1;
    int state = -1;
    int slot = 0; // of the seller's, from 0
    int itemTID = -1;
    int moneyType = 0; // of money on sale
    int64_t money = 0;
    std::string seller;
};

struct ConsignMarket {
    static constexpr size_t kOffers = 10, kSeen = 5; // of which so many are seen at once
    struct Question {
        enum WAY { None = -1, After, Before, First, Last } way = None; // as CModConsign::WAY has them
        int offer = -1;
        bool again = false; // he sees its answer already
    };

    std::vector<CConsignNote> offers;
    int half = 0;            // of the offers that is seen
    int filter = 0;          // 0: all, 1: weapons, 2: armour, 3: ornaments, 4: stones, 5: materials, 6: money
    int pages = 1, page = 1; // the one that is seen
    Question asked;          // what the next reply brings
    Question seen;           // what has brought the offers
    Waiting answer;          // it may never come

    std::array<CConsignNote, 5> own;
    std::array<Waiting, 5> comes;  // by place: something that he has put up
    int openSlots = 0;             // the first ones; the server tells of them only when it opens another one
    std::deque<std::string> sales; // of the hero, a line each
    std::set<int> told;            // the ids of those

    int looked = -1; // the offer whose item he looks at
    ItemList lookedItem;
    std::set<int64_t> parted; // items of which he has offered only a part: what is left, the server knows

    bool IsAsked() const { return asked.way != Question::None && answer; }
    void Take(std::vector<CConsignNote> batch, bool fromItsEnd);
    bool Turn(int by);     // to the other half of the offers; false: others must be asked for
    int FreePlace() const; // from 1; -1: none
    void TellOfSale(const CConsignNote& note);
};
constexpr int kBadOffer = 15; // a row of "consign_system_notice.txt"
const char* MoneyName(int money);
std::string MoneyText(int64_t amount, int money); // coins in gold and copper
std::string NameOf(const CConsignNote& note);
const char* SignOf(const CConsignNote& note); // what stands in its cell in place of a picture: money has none
std::string AmountOf(const CConsignNote& note);
