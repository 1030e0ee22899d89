// Trades, the auction, the quick sale and the peerage.
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIState/Notice/NoticeAnswers.h"
#include "Engine/UI/UIState/Shop/FastSellState.h"
#include "Engine/UI/UIState/Trade/StallState.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

class TradeTest : public ItemWindowTest {};

TEST_F(TradeTest, IsCancelledOnceByWhoeverClosesIt)
{
    CUIState& trade = window(WND_BusinessState);
    const auto start = [&] {
        reply(CMD_StartDeal, hero.GetServerID(), "侠客", 35, int64_t(77), "阿木", 35);
        settle();
    };
    RoleData<ViewedStall>() = {.isOwn = true};
    Open(WND_StallState);
    Open(WND_SmallBag, PARTNER_Stall);
    start();
    EXPECT_FALSE(window(WND_StallState).IsFormShow());
    EXPECT_TRUE(window(WND_SmallBag).IsFormShow());
    reply(CMD_TargetAddDealItem, std::vector<ItemRow>{{.id = 9, .tid = Ring, .count = 1}});
    reply(CMD_TargetChgDealCoin, 100, 1);
    settle();
    EXPECT_GT(trade.Ctrl("Static_Other_Trade", "Static_Grid_1").Get<ATTR_PARAM_INT64>(), 0);
    EXPECT_EQ(trade.Ctrl("Static_Other_Trade", "Edit_Box_Coin").Caption(), "100");
    trade.OnClose();
    settle();
    reply(CMD_AddDealItem, 1, int64_t(5)); // he has offered it just before
    EXPECT_FALSE(WhereOffered(5)) << "it would stay there until the next trade";
    reply(CMD_CancelDeal);
    settle();
    EXPECT_FALSE(window(WND_SmallBag).IsFormShow());
    start();
    EXPECT_EQ(trade.Ctrl("Static_Other_Trade", "Edit_Box_Coin").Caption(), "0");
    reply(CMD_ConfimDeal, 0);
    settle();
    EXPECT_FALSE(trade.IsFormShow());
    EXPECT_EQ(asked(), "584");
    EXPECT_EQ(asked(), "512, 0");
}

TEST_F(TradeTest, WhoHaveBothAskedTradeWithoutAnotherQuestion)
{
    reply(CMD_RequestDeal, int64_t(77), "阿木");
    AnswerNotice(RoleData<PendingNotices>().bar.front().id);
    settle();
    EXPECT_TRUE(IsShowing(WND_MsgBoxState));
    reply(CMD_StartDeal, hero.GetServerID(), "侠客", 35, int64_t(77), "阿木", 35);
    settle();
    EXPECT_TRUE(IsShowing(WND_BusinessState) && !IsShowing(WND_MsgBoxState));
}

TEST_F(TradeTest, NothingElseEndsWhatHeDealsWith)
{
    const std::pair<WND, std::function<void()>> deals[] = {
        {WND_StallState,
         [] {
             RoleData<ViewedStall>() = {.isOwn = true};
             Open(WND_StallState);
         }},
        {WND_BusinessState, [&] { reply(CMD_StartDeal, hero.GetServerID(), "侠客", 35, int64_t(77), "阿木", 35); }},
    };
    hero.SetCharName("侠客");
    for (const auto& [deal, begin] : deals) {
        begin();
        reply(CMD_GuildDpotInfo, "侠客", std::vector<GuildWareHouse>());
        reply(CMD_WarehouseGetLockState, 0);
        reply(CMD_ShowNPCStoreInfo, std::vector<NpcStore::Page>());
        reply(CMD_GetStallView, int64_t(78), "小青", std::vector<int>(), 0);
        reply(CMD_CreateGuildResult, 1, 3);
        reply(CMD_ClientGetCrossServerFactionName, "青云会");
        reply(CMD_CombatPKStartAndResult, 0, std::vector<strTeamInfo>(2), std::vector<strAttackArray>(),
              std::vector<strCombatPKAwardArray>(), "");
        Reply(strPata2ChallengeResult());
        settle();
        for (const WND above : {WND_FactionDetailState, WND_FactionRuleState, WND_CombatPKState, WND_Pata2PKState})
            EXPECT_FALSE(IsShowing(above)) << deal << " lies below " << above;
        EXPECT_TRUE(IsShowing(deal)) << deal;
        EXPECT_FALSE(RoleData<ViewedStall>().IsOthers());
    }
    for (const auto& [deal, begin] : deals) { // he asks for a merchant himself
        if (deal == WND_StallState) reply(CMD_CancelDeal), settle();
        begin();
        ModPlayer()->RequestNPCTalk(0, "shop");
        reply(CMD_ShowNPCStoreInfo, std::vector<NpcStore::Page>());
        settle();
        EXPECT_EQ(IsShowing(deal), deal == WND_BusinessState) << deal;
    }
    Open(WND_BagState);
    settle();
    notice();
    const std::function<void()> ways[] = {[&] { press(window(WND_BagState).Ctrl("Button_Shop")); },
                                          [] { Open(WND_TreasureHouseState); }, // from each game of luck
                                          OpenOwnStall};
    for (const auto& way : ways) {
        way();
        EXPECT_EQ(notice(), "交易结束后才能这样做") << &way - ways;
        EXPECT_TRUE(IsShowing(WND_BusinessState)) << &way - ways;
    }
}

TEST_F(TradeTest, HeAgreesToWhatHeHasSeen)
{
    CUIState& trade = window(WND_BusinessState);
    reply(CMD_StartDeal, hero.GetServerID(), "侠客", 35, int64_t(77), "阿木", 35);
    reply(CMD_TargetChgDealCoin, 100, 1);
    settle();
    const CtrlRef lock = trade.Ctrl("Static_MySelf_Trade", "Button_Lock");
    pass(0.5);
    press(lock, [&] { reply(CMD_TargetChgDealCoin, 1, 1); });
    press(lock); // sooner than he can read
    pass(0.5);
    press(lock);
    EXPECT_EQ(asked(), "583");
    put(1, Potion, 2);
    reply(CMD_AddDealItem, 1, int64_t(1));
    pass(0.5);
    press(trade.Ctrl("Static_MySelf_Trade", "Button_Trade"), [] {
        FindItem(1)->count = 99;
        TellItemsChanged();
    });
    EXPECT_EQ(trade.Ctrl("Static_MySelf_Trade", "Static_Grid_1", "Static_Num").Caption(), "99");
    press(trade.Ctrl("Static_MySelf_Trade", "Pictrue_Coin"));
    EXPECT_TRUE(IsAsked(BOX{20038}));
    reply(CMD_CancelDeal);
    settle();
    EXPECT_FALSE(IsAsked(BOX{20038})) << "the next partner would get it";
    EXPECT_EQ(outcome([] {}), "") << "he has locked once";
}

TEST_F(TradeTest, ABidIsWhatWasTyped)
{
    CUIState& auction = window(WND_AuctionState);
    RoleData<AuctionData>().state = 1;
    AddNotice({PENDING_AuctionStarts, {int(Sword)}});
    Open(WND_AuctionState, 1);
    settle();
    EXPECT_TRUE(IsPending(PENDING_AuctionStarts)) << "he hasn't read it";
    reply(CMD_SendAuctionItemData, int(Sword), 1, 0, 0, 0, 60);
    reply(CMD_SendNewAuctionData, 1, "阿木", 1000);
    reply(CMD_GetDynamicStoreData, 50'000, std::vector<AuctionData::Good>{{10001, 20}, {7, 1}, {10003, 1}});
    reply(CMD_UpdataDynamicStoreData, 10001, 19, 0); // one is sold
    settle();
    for (const char* request : {"570", "568"}) EXPECT_EQ(asked(), request);
    press(auction.Ctrl("Button_Time"));
    EXPECT_TRUE(auction.Ctrl("Shop_Time", "Shop1").Get<ATTR_VISIBLE>()); // what the shop lacks is missing alone
    EXPECT_FALSE(auction.Ctrl("Shop_Time", "Shop2").Get<ATTR_VISIBLE>());
    press(auction.Ctrl("Button_Auction"));
    press(auction.Ctrl("Shop_Auction", "Edit_Money"));
    for (int n = 0; n < 3; ++n) Host::erased();
    Host::typed("250");
    pass(0.05);
    EXPECT_EQ(auction.Ctrl("Shop_Auction", "Static_All").Caption(), "1250元宝");
    const CtrlRef bid = auction.Ctrl("Shop_Auction", "Button_StartAuction");
    press(bid, [&] { reply(CMD_SendNewAuctionData, 1, "小青", 2000); }); // he meant 1250
    EXPECT_EQ(auction.Ctrl("Shop_Auction", "Static_All").Caption(), "2250元宝");
    for (int n = 0; n < 2; ++n, settle()) press(bid); // the line is slow
    EXPECT_EQ(asked(), "569, 250");
    reply(CMD_SendNewAuctionData, 1, "侠客", 2250);
    settle();
    press(bid);
    EXPECT_EQ(asked(), "569, 100") << "he has outbid himself";
}

TEST_F(TradeTest, WhatHeHasUntickedIsntSold)
{
    CUIState& sale = window(WND_FastSellState);
    put(1, Ring).score = 5;
    put(2, Robe).score = 5;
    put(3, Potion, 5);
    put(4, Robe).score = 5;
    put(20, Robe, 1, BAG_Equipment).score = 9;
    put(21, Ring, 1, BAG_Equipment).score = 9; // a second one has room
    Open(WND_FastSellState, SALE_Worse);
    settle();
    const auto good = [&](int n) {
        return sale.Ctrl("Goods_List", Numbered{"FastSellList_"}[n / 2], Numbered{"FastSellButton_"}[n % 2]);
    };
    press(good(0));
    press(good(3)); // the potions
    const ItemRow robe{.id = 4, .tid = Robe, .count = 1}, potions{.id = 3, .tid = Potion, .count = 5};
    reply(CMD_ObtainBagItems, int(BAG_Main), std::vector{ItemRow{.id = 1, .tid = Ring, .count = 1}, potions, robe});
    settle(); // the line was lost
    press(sale.Ctrl("Button_Sell"));
    EXPECT_EQ(asked(), "520, 4");
    EXPECT_EQ(asked(), "520, 3");
    reply(CMD_PlayerSellNPCItem, 1, int64_t(4)); // the line is slow
    settle();
    press(sale.Ctrl("Button_Sell"));
    EXPECT_EQ(outcome([] {}), "") << "nothing more goes";
    reply(CMD_Item_AddSellBackItem, std::vector{potions});
    reply(CMD_PlayerSellNPCItem, 1, int64_t(3));
    reply(CMD_AddItem, int(BAG_Main), std::vector{potions}); // he has bought them back
    settle();
    press(sale.Ctrl("Button_Sell"));
    EXPECT_EQ(outcome([] {}), "") << "he wants to keep them";
    EXPECT_FALSE(IsLearnSkillBook(Book));
}

TEST_F(TradeTest, EachSeatShowsItsOwnHolder)
{
    CUIState& peerage = window(WND_PeeragesState);
    Open(WND_PeeragesState);
    settle();
    reply(CMD_JueweiPosActors, std::vector<PeerageSeats::Holder>{{7, "侠客"}, {8, "阿木"}, {}});
    settle();
    for (const char* request : {"165", "594, 7, '侠客'", "594, 8, '阿木'"}) EXPECT_EQ(asked(), request);
    const auto looks = [&](const char* name, int body) { // in one step
        reply(CMD_LookRankingsPlayerInfo, name, 1, 0, 35, 0, "", 0, 0, body, 1, 0, 0, std::vector<ItemRow>());
    };
    looks("阿木", 74);
    looks("侠客", 6 << 16 | 70);
    settle();
    EXPECT_EQ(RoleData<PeerageSeats>().looks[0].body, 6 << 16 | 70);
    EXPECT_EQ(RoleData<PeerageSeats>().looks[1].body, 74);
    EXPECT_EQ(peerage.Ctrl("StaticText_Name1").Caption(), "阿木");
    EXPECT_EQ(peerage.Ctrl("StaticText_Name2").Caption(), "虚位以待");
    reply(CMD_LookRankingsPlayerInfo, "阿木", 1, 0, 35, 0, "", 0, 0, 74, 1, 0, 1, std::vector<ItemRow>());
    EXPECT_TRUE(IsShowing(WND_OtherPlayerState)) << "he is looked at elsewhere, too";
}

TEST_F(TradeTest, PeersBuyWhatTheirTabShows)
{
    const auto shop = [&](auto... path) { return window(WND_PeerageShopState).Ctrl(path...); };
    Open(WND_PeerageShopState);
    reply(CMD_JueweiStoreList, std::vector<PeerageShop::Good>{{.item = Ruby, .money = 9},
                                                              {.item = Potion, .money = 1, .limit = 2, .price = 15},
                                                              {.item = Ring, .money = 7, .limit = 5, .price = 20}});
    settle();
    EXPECT_EQ(asked(), "625, 0, 0, 0");
    reply(CMD_GetJUEWEI_INFO, 500, 2, 0, 0, 0, 0);
    settle();
    EXPECT_EQ(shop("Static_Merit_Value").Caption(), "500");
    const auto first = [&] { return shop("Peerageshop_List", "PeerageButton0", "PeerageShopInfoButton_0"); };
    EXPECT_EQ(first()["Static_ItemMoney"].Caption(), "20");
    press(shop("ListShopItem", "ShopButton3"));
    EXPECT_EQ(first()["Static_ItemMoney"].Caption(), "15");
    press(first());
    press(first());
    settle();
    press(window(WND_ECShopBox).Ctrl("ECShop_Box_Buy"));
    EXPECT_EQ(asked(), "625, 3203, 1, 1");

    press(first());
    press(first());
    settle();
    EXPECT_TRUE(IsShowing(WND_ECShopBox));
    reply(CMD_JueweiStoreList, std::vector<PeerageShop::Good>{{.item = Ring, .money = 7, .limit = 5, .price = 20},
                                                              {.item = Potion, .money = 1, .limit = 2, .price = 16}});
    settle();
    EXPECT_FALSE(IsShowing(WND_ECShopBox)) << "it shows the old price";

    manager.ForgetAll(); // another character comes
    Open(WND_PeerageShopState);
    settle();
    EXPECT_EQ(first()["Static_ItemMoney"].Caption(), "20");
}
