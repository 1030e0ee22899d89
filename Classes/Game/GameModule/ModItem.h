// Items: bag, equipment, warehouse, shops, trade, stalls and forging. Response_… and Reqeust_… ask the server, too, as
// Request_… does.
#pragma once

struct ItemAmount {
    int64_t id = 0;
    int count = 0;
};
struct ItemPair {
    int64_t second = 0, first = 0; // goes onto the first
};

struct StallOffer;
struct ForgedItem {
    int value = 0;
    int64_t item = 0;
    bool operator==(const ForgedItem&) const = default;
};

class CModItem {
public:
    // ModItemAuction.cpp
    int Request_SendAuctionItem(); // what is for sale now
    int ReQuest_GetDynamicStoreData();
    int ReQuest_JoinAuction(int more); // than the last bid

    // ModItemBag.cpp
    int Response_ObtainBagItems(int bag);
    int Respones_ClassifyBags(int bag);         // the server sorts it
    int Response_ExchangItem(int from, int to); // by the numbers of their cells
    int Request_DropItem(int64_t item);
    int Request_UseItem(int64_t item, int forCompanion, int value);
    int Request_OneKeyUse(int64_t item, int count);
    int Request_Split_Item(int64_t item, int count);
    int Request_CombindItem(const std::vector<ItemPair>& pairs); // stacks of the same
    int Request_ActivePackBag(int cells);                        // buys more of them
    int Request_ActiveWareHouse();
    int Request_TakeOn_Equip(int64_t item, int slot); // -1: where there is room
    int Request_TakeOFF_Equip(int64_t item);
    int Reqeust_HideFathionCloth(int weapon);                // 1: the weapon, 0: the clothes; or shows it again
    int Request_FixEquip(int64_t item, int mode, int money); // mode 1: this one; else all that he wears
    int Request_FixAllEquip(int whose, int money);
    int Request_OneKeyReEquip();
    int Request_Pickup_Item(int64_t box);

    // ModItemForge.cpp
    int Response_UpdateEquipItems(int pos); // strengthens what lies there
    int Response_AddEquipItemStars(int equipment, int material);
    int Request_InheritEquipItemStars(int from, int to, int material);
    int Request_HighStrong(int64_t equipment, int64_t card, int value);
    int Request_Equip_Insure(int64_t item, int times);
    // What it costs, and the operation itself
    int Request_GetEquipItemConsume(const std::vector<ForgedItem>& items, int operation,
                                    const std::vector<int>& choices);
    int Request_OperateEquip(const std::vector<ForgedItem>& items, int operation, const std::vector<int>& choices);
    int Request_FinishOperation(); // the one that was refused for lack of something, now with ingots
    int Request_TestMsg(int64_t item, int value);
    int Request_RemoveBindMoney(int64_t item); // what it costs to unbind it
    int Request_RemoveBind(int64_t item);
    int Request_GetWishItemData(int64_t box);
    int Request_GetChooseWishItem(int64_t box, int item); // by its template

    // ModItemLook.cpp
    int Request_ViewProfile(int player);
    int Reqeust_LookOtherInfo(const std::string& name);
    int Reqeust_LookRobotInfo(int64_t robot, const std::string& name);
    int Reqeust_LookRankingsPlayerInfo(int player, const std::string& name);
    int Request_LookRankingsPlayerMagicWeapon(int player, const std::string& name);

    // ModItemShop.cpp
    int Response_BuyNPCItem(int shop, int item, int count); // by its template
    int Response_BuyBackItem(int64_t item, int count);
    int Request_BuyECShopItem(int good, int count, int money);
    int Request_BuyGameStoreItem(int good, int count, int money);
    int Request_GiveGameStoreItem(const std::string& to, int good, int count);
    int Request_IsBroadCast(); // whether all hear of what he buys, or not any more
    int Request_BuyItemByVoucher(int64_t voucher, int good);
    int Request_CombineMysticItem(); // what there is
    int Request_BuyMysticItem(int item, int value, int money);
    int Request_FreshMysticItem();                               // other goods
    int Request_JueweiStoreList(int item, int count, int money); // buys, and tells what there is; all 0: only that
    int Request_SellItemToNPC(int64_t item);

    // ModItemStall.cpp
    int Request_OpenStall(const std::string& name, const std::vector<StallOffer>& offers);
    int Request_StartStall();
    int Request_ShutDownStall();
    int Request_StallOpt(int way, const StallOffer& offer); // puts it on, or takes it off
    int Request_GetStallview(int64_t owner);
    void Request_StallNews();                                                    // of the one that he looks at
    int Request_BuyStallItem(int64_t item, int64_t owner, int money, int price); // as he was asked
    int Request_LeaveMsg(int64_t owner, const std::string& text);

    // ModItemTrade.cpp
    int Request_Deal(const std::string& name);
    int Request_ReplyDeal(int64_t inviter, int answer); // 1: yes
    int Request_AddDealItem(int64_t item);
    int Reqeust_ChangeDealCoin(int amount, int money);
    int Request_DealLock();
    int Request_CancelDeal();
    int Request_ConfimDeal();

    // ModItemWarehouse.cpp
    int Request_OpenWarehouse(); // unless it is locked
    int Request_GetWarehouseItems(int page);
    int Request_HouseSetPassWord(int operation, const std::string& first, const std::string& second);
    int Request_ItemToWarehousefromBag(int page, int64_t item);
    int Request_ItemToBagFromWarehouse(int page, int64_t item);
    int Request_WarehouseMoneyOp(int way, int money, int amount); // way 1: into it, 2: out of it
};
CModItem* ModItem();
