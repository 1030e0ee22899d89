// Stalls: the own one, what happened there, and the one that he looks at.
#pragma once
#include "Game/Object/Item/Money.h"
#include "Game/Object/RoleData.h"

struct StallOffer {
    int64_t item = 0;
    int money = MONEY_Coin, price = 0;
};

struct StallGoods {
    std::string name; // of the stall
    std::vector<StallOffer> offers;
};
// What stands here can't be used, sold or given away, also before the stall opens.
struct OwnStall : StallGoods {
    static constexpr size_t kMostOffers = 20;

    StallGoods asked; // with which he wants to open it
    // It opens when the server agrees, and is open as long as the player's state says so.
    enum STAGE { Laid, Opens, Open };
    STAGE stage = Laid;
    bool isKnown = false; // else he opened it before he came in
};
std::vector<StallOffer> OffersOnStall(); // of those items that are still there
bool IsOnStall(int64_t item);
NOTICE WhereOffered(int64_t item);   // on his stall or in a trade: there it stays; 0: nowhere
bool RefusedAsOffered(int64_t item); // with a notice
bool HasOpenStall();
NOTICE RefusalOfStall(int64_t item); // why it can't be offered; 0: it can
void PutOnStall(const StallOffer& offer);
void TakeOffStall(int64_t item);
void FreeStall();                   // all of it
void FollowStallState(bool isOpen); // as the player's state tells: the server may end a stall by itself
void AskForOwnStall();              // what stands there, if it is open and he doesn't know

// Its offers are RoleData<KnownItems>().targetStallItems.
struct ViewedStall {
    int64_t owner = 0;
    std::string name; // the owner's
    bool isOwn = false;
    bool news = false; // what comes next of it tells a change there: if he has closed it, it stays so
    bool IsOthers() const { return owner != 0 && !isOwn; }
};

// He trades, or lays out what his stall is to sell. Opening anything in its place would end that, so no answer does.
bool IsDealing();

struct StallMessage {
    std::string from, text;
};
struct StallRecord {
    static constexpr size_t kMostLines = 200; // of each kind; passers-by could write without end
    std::deque<std::string> sales;
    std::deque<StallMessage> messages;
    int64_t coins = 0, ingots = 0;

    template <class T> static void Add(std::deque<T>& lines, T line)
    {
        lines.push_back(std::move(line));
        if (lines.size() > kMostLines) lines.pop_front();
    }
};
