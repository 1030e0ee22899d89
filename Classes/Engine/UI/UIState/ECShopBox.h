// The small box in which all shops sell.
#pragma once
#include "Game/Object/Money.h"

enum class BuyType { NpcShop, GameStore = 2, Gift, Mystery, Discount, Peerage };

struct Offer {
    BuyType shop;
    int id = 0, price = 0; // of the item; in the game store of the good
    MONEY money = MONEY_Ingot;
    int limit = -1; // how many may still be bought; -1: any number
    int place = 0;  // NPC shop: 1, bag shop: 0; mystery shop: the good's place
    std::string_view title = "您购买的物品：";
};
void OpenBuyBox(const Offer& offer); // also when it is open
Offer StoreOffer(int good);          // all from its row of "ecshop.txt"
