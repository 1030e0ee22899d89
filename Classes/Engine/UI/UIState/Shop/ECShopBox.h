// The small box in which all shops sell. Open(WND_ECShopBox, good) offers a good of the game store.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Game/Object/Item/Money.h"

enum class BuyType { NpcShop, GameStore = 2, Gift, Mystery, Discount, Peerage };

struct Offer {
    BuyType shop;
    int id = 0, price = 0; // of the item; in the game store of the good
    MONEY money = MONEY_Ingot;
    int limit = -1;                            // how many may still be bought; -1: any number
    int place = 0;                             // NPC shop: 1, bag shop: 0; mystery shop: the good's place
    std::string_view title = "您购买的物品："; // a literal
};
void OpenBuyBox(const Offer& offer);                    // also when it is open, but not at a price of before
Offer StoreOffer(int good);                             // all from its row of "ecshop.txt"
Offer ShopOffer(int item, int place = 0);               // for coins, ten times what a shop pays
void ShowGood(const CtrlRef& cell, const Offer& offer); // a "ShopGood"

class CECShopBox : public CUIState {
public:
    CECShopBox() : CUIState("Dialog_ECShop_Box") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }
    void Sell(const Offer& offer);

private:
    void OnShow(int good);
    void OnPrices();
    void OnGift(bool gift);
    void OnMoney(MONEY money);
    void PayWith(MONEY money);
    void OnLess();
    void OnMore();
    void OnMost();
    void OnTyped();
    void OnBuy();
    void SetCount(int64_t count);
    int64_t Affordable() const;
    int64_t AtOnce(int64_t count) const; // at least 1
    int64_t Total() const { return int64_t(m_nCount) * m_Offer.price; }
    void Send(const std::string& name) const;

    Offer m_Offer{BuyType::GameStore};
    bool m_bSingle = false; // each piece takes a cell of its own
    bool m_bGift = false;
    MONEY m_Money = MONEY_Ingot, m_Choice = m_Money; // he may choose while he buys for himself
    int m_nCount = 1;
    CHints m_Hint{*this, {"Static_TipsBuyOK"}, {0, -5}};
};
