#include "ConsignMarket.h"

#include "Engine/Base/Text.h"
#include "Game/Object/Item/Money.h"

// What isn't there stays as it was: the last page has none behind it.
void ConsignMarket::Take(std::vector<CConsignNote> batch, bool fromItsEnd)
{
    using enum Question::WAY;
    const Question answered = std::exchange(asked, {});
    const auto way = answered.way;
    if (batch.empty() && way != First && way != Last) return;
    offers = std::move(batch);
    offers.resize(std::min(offers.size(), kOffers));
    if (answered.again) {
        if (half > 0 && offers.size() <= kSeen) Turn(-1);
        return;
    }
    if (way != None) seen = answered;
    half = fromItsEnd && offers.size() > kSeen;
    if (way == First) page = 1;
    if (way == Last) page = pages;
    if (way == After) ++page;
    if (way == Before) page = std::max(page - 1, 1);
}

bool ConsignMarket::Turn(int by)
{
    const int next = half + by, last = offers.size() > kSeen;
    if (next < 0 || next > last) return false;
    half = next;
    page = std::max(page + by, 1);
    return true;
}

int ConsignMarket::FreePlace() const
{
    for (size_t place = 0; place < own.size() && int(place) < openSlots; ++place)
        if (own[place].id == -1 && !comes[place]) return int(place) + 1;
    return -1;
}

void ConsignMarket::TellOfSale(const CConsignNote& note)
{
    constexpr size_t mostLines = 200;
    constexpr auto unit = [](int money) { return money == MONEY_Coin ? "铜钱" : money == MONEY_Ingot ? "元宝" : ""; };
    if (!told.insert(note.id).second) return;
    const std::string what = note.isMoney == 1 ? tostring(note.money) + unit(note.moneyType) : NameOf(note);
    sales.push_back("您卖出了" + what + "得到" + tostring(note.price) + unit(note.priceType));
    if (sales.size() > mostLines) sales.pop_front();
}

const char* MoneyName(int money)
{
    constexpr const char* names[] = {"金票", "游戏币", "绑定元宝", "元宝"};
    return size_t(money) < std::size(names) ? names[money] : "";
}

std::string MoneyText(int64_t amount, int money)
{
    constexpr int gold = 10'000;
    if (money == MONEY_Ingot) return tostring(amount) + "元宝";
    if (money != MONEY_Coin) return "";
    return (amount >= gold ? tostring(amount / gold) + "金币" : "") +
           (amount % gold > 0 ? tostring(amount % gold) + "铜币" : "");
}

std::string NameOf(const CConsignNote& note)
{
    if (note.isMoney != 1) return CObject_Item::GetItemName(note.itemTID);
    return MoneyName(note.moneyType);
}

const char* SignOf(const CConsignNote& note)
{
    if (note.isMoney != 1) return "";
    return note.moneyType == MONEY_Coin ? "金币" : "元宝";
}

std::string AmountOf(const CConsignNote& note)
{
    return note.isMoney == 1 ? MoneyText(note.money, note.moneyType) : tostring(note.count);
}
