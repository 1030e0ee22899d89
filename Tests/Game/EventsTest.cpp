// Events, rewards, mail and the market: what the server tells of them, and what it is asked.
#include "Engine/Base/GameEventMannager.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModItem.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Mail/Mailbox.h"
#include "Game/Object/Mail/Presents.h"
#include "Game/Object/Mail/RedPackets.h"
#include "Game/Object/Notice/ServerNews.h"
#include "Game/Object/Ranking/TopLists.h"
#include "Game/Object/Reward/GoldEggs.h"
#include "Game/Object/Reward/LuckyWheel.h"
#include "Game/Object/Reward/OfflineExp.h"
#include "Game/Object/Reward/Salary.h"
#include "Game/Object/Reward/Worship.h"
#include "Game/Object/Screen/NetDelay.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/Shop/FlashSales.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "Game/Object/Trade/PaoShangMgr.h"
#include "Tests/Game/Items.h"
#include "Tests/World/HeardFixture.h"

using namespace test;

namespace {

// Events are told by Reply unless a derived fixture picks another script, which is what the
// constructor's parameter is for. Items are loaded for both kinds, as mails, prizes and offers
// name them by id.
class Events : public HeardTest {
protected:
    explicit Events(const std::string& script = kListens) : HeardTest(script) { loadItems(); }
    // Bag and role data outlast the fixture, so both are emptied here, for derived fixtures too.
    ~Events() override
    {
        CObject_Bag::Release();
        ReleaseRoleData();
    }
};

// The same set-up with the script that answers requests, for the test that asks.
class EventsInTheTown : public Events {
protected:
    EventsInTheTown() : Events(kTown) {}
};

} // namespace

TEST_F(Events, MailsComeInPartsAndOnceOnly)
{
    auto& box = RoleData<Mailbox>();
    // Writes each mail as its title and state, in the order of the box: mail "b" in state 3
    // becomes "b3 ".
    const auto mails = [&] {
        std::string text;
        for (const EMail_Detail& mail : box) text += mail.title + std::to_string(mail.state) + " ";
        return text;
    };
    // Only the second mail has an item, so item 70 tells whether its things are still known. The
    // list of ids has a 99 that no mail bears, and it must do no harm.
    const EMail_Detail plain{.id = 1, .title = "a"}, full{.id = 2, .title = "b", .items = {{.id = 70, .tid = Ring}}};
    const std::vector<int64_t> second{2, 99};
    // The number after CMD_SendEmailMsg tells a new list from a further part: 1 adds to the box,
    // while 0 begins again, so near the end "b3 " gives way to "a0 ". Reading takes the state from
    // 0 to 1 and taking the items from 1 to 3; operation 9 is unknown and changes nothing.
    const struct {
        std::function<void()> message;
        const char* mails;
    } day[] = {
        {[&] { Reply(CMD_SendEmailMsg, 0, std::vector{plain}); }, "a0 "},
        {[&] { Reply(CMD_SendEmailMsg, 1, std::vector{full}); }, "a0 b0 "},
        {[&] { Reply(CMD_UpdataEmailOpFlag, int(MAIL_Read), 0, second); }, "a0 b1 "},
        {[&] { Reply(CMD_UpdataEmailOpFlag, int(MAIL_TakeItems), 0, second); }, "a0 b3 "},
        {[&] { Reply(CMD_UpdataEmailOpFlag, 9, 0, second); }, "a0 b3 "},
        {[&] { Reply(CMD_UpdataEmailOpFlag, int(MAIL_Delete), 0, std::vector<int64_t>{1}); }, "b3 "},
        {[&] { Reply(CMD_SendEmailMsg, 0, std::vector{plain}); }, "a0 "},
        {[&] { ReleaseLineData(); }, ""},
    };
    for (const auto& step : day) {
        step.message();
        EXPECT_EQ(mails(), step.mails);
        // Item 70 must be known just as long as its mail is in the box. Taking the items or
        // deleting the other mail doesn't remove it, but a new list without "b" does.
        EXPECT_EQ(FindIn(RoleData<KnownItems>().eMailItems, 70) != nullptr, mails().find('b') != std::string::npos);
    }
}

TEST_F(Events, RedPacketsLeaveWhenTheServerAgrees)
{
    auto& packets = RoleData<RedPackets>();
    Reply(CMD_RedpackList, std::vector<CRedPakcet>{{.giver = "阿木", .id = 1}, {.giver = "小青", .id = 2}});
    // The 2 at the end says whose shares these are. Of the two records that follow, the one for
    // packet 1 is left out and the one for packet 2 is added, which makes 1 + 1 = 2 shares.
    Reply(CMD_RedpackDetail, std::vector<RedPackets::Share>{{"阿木", 5}}, 2);
    Reply(CMD_AddRedPacketRecorder, "小青", 6, 1);
    Reply(CMD_AddRedPacketRecorder, "小青", 7, 2);
    EXPECT_EQ(packets.shares.size(), 2);
    EXPECT_EQ(packets.shares.back().amount, 7);
    // With 1 the server refuses and both packets stay; with 0 it agrees and one goes, so the
    // expected size is 1 + refused. The ids to delete are set anew before each reply, and 99
    // matches no packet.
    for (const int refused : {1, 0}) {
        packets.deleting = {{1, 99}};
        Reply(CMD_DeleteRedpack, refused);
        EXPECT_EQ(packets.all.size(), 1 + refused);
    }
    // Packet 4 is offered twice, yet a single time-out has to leave no trace of it.
    for (const int packet : {4, 5, 4}) Reply(CMD_ShowRedPack, "阿木", packet);
    Reply(CMD_RedPacketTimeOut, 4);
    EXPECT_EQ(RoleData<RedPacketOffers>().open, std::vector{5});
}

TEST_F(Events, WhatCantBeAPasswordStaysHere)
{
    CModActive& ask = *ModActive();
    // The two sides of the upper limit: 15 characters may go, 16 may not.
    const std::string longest(15, 'x'), tooLong(16, 'x');
    // The requests are made while this table is filled, from top to bottom, and each row keeps
    // what its call returned; above 0 means that it went out. A new password needs two characters,
    // while one is enough to delete it. The three questions need a number other than 0 and an
    // answer each.
    const struct {
        int sent;
        bool goes;
    } requests[] = {
        {ask.Request_SetActorArchivePwd("x"), false},
        {ask.Request_SetActorArchivePwd("xy"), true},
        {ask.Request_RemoveArchive(tooLong), false},
        {ask.Request_DeleteArchivePwd("x"), true},
        {ask.Request_DeleteArchivePwd(""), false},
        {ask.Request_ChangeArchivePwd(3, longest, longest), true},
        {ask.Request_ChangeArchivePwd(4, longest, longest), false},
        {ask.Request_ChangeArchivePwd(3, longest, tooLong), false},
        {ask.Request_PwdQuestion(1, "a", 2, "b", 3, "c"), true},
        {ask.Request_PwdQuestion(1, "a", 2, "", 3, "c"), false},
        {ask.Request_PwdQuestion(1, "a", 0, "b", 3, "c"), false},
        {ask.Request_ReplyQuestion(1, 1, tooLong), false},
    };
    for (const auto& [sent, goes] : requests) EXPECT_EQ(sent > 0, goes) << &sent - &requests[0].sent;

    // Questions are counted from 1 by the server and from 0 here, so 1, 10, 5 become 0, 9, 4. The
    // second message, with its 11, changes none of the three.
    Reply(CMD_ChangeArchivePwd, 1, 10, 5);
    Reply(CMD_ChangeArchivePwd, 2, 11, 3);
    EXPECT_EQ(RoleData<CharacterLock>().questions, (std::array{0, 9, 4}));
}

TEST_F(Events, NumbersFromTheServerAreTakenAsTheyAreMeant)
{
    const auto& sales = RoleData<FlashSales>();
    // Sales come one by one, and the flag closes the list. Two, one and no sales are sent in turn:
    // each round must drop the last one's, and the flag alone must leave an empty list.
    for (const int count : {2, 1, 0}) {
        for (int sale = 0; sale < count; ++sale)
            Reply(CMD_GetSeckillActiveInfo, 1, 60, 5, 0, std::vector<AwordInfo>(1));
        Reply(CMD_SECKILLOverFlag);
        EXPECT_EQ(sales.all.size(), count) << "each time all of them";
    }

    const auto& away = RoleData<OfflineExp>();
    // The 20 is a bonus in per cent: 1'000 + 20% = 1'200 a minute. The result that follows leaves
    // the minutes at 5.
    Reply(CMD_GetBaseExp, 1'000, 5, 20);
    EXPECT_EQ(std::tuple(away.perMinute, away.minutes), std::tuple(1'200, 5));
    Reply(CMD_GetExpResult, 0, 7, 7);
    EXPECT_EQ(away.minutes, 5);
    // Twice 2'000'000'000 is 4'000'000'000, more than a 32-bit int can hold, so the bonus must be
    // reckoned in a wider type.
    Reply(CMD_GetBaseExp, 2'000'000'000, 5, 100);
    EXPECT_EQ(away.perMinute, 4e9);

    // A negative amount is taken as 0.
    Reply(CMD_DrawYbRebate, 9, -3, 0, "", std::vector{1, 2});
    EXPECT_EQ(RoleData<RechargeEvents>().dayReturn.ingots, (std::array{9, 0, 0}));
    // Kind 2 sets the ride's time to 8, and kind 5 must not overwrite it with 9. Awards come as
    // bits counted from 0, so 0b10 means that award 1 has been taken.
    Reply(CMD_Invest, 2, 8);
    Reply(CMD_Invest, 5, 9);
    Reply(CMD_GetInvestAward, 2, 0b10);
    EXPECT_EQ(hero.m_Attrib.nRideInvestTime, 8);
    EXPECT_TRUE(hero.m_Attrib.IsGetInvestAward(2, 1));

    // Lists of 1, 1, 3 and 3 players are sent. Three at the end means that a list replaces the one
    // before; added up they would be 8.
    for (const int version : {2, 2, 1, 3}) {
        const std::vector<CLevelTopItem> players(version == 2 ? 1 : 3);
        Reply(CMD_GetLevelTopInfo, version, 0, players);
    }
    EXPECT_EQ(RoleData<TopList<CLevelTopItem>>().items.size(), 3);
    // Result 0 brings one item, results 1 and 2 bring two and three. Only the goods of result 0
    // may be kept, so one is left.
    for (const int result : {0, 1, 2})
        Reply(CMD_GetPaoShangInfo, result, 7, 0, 60, std::vector<CPaoShangShop::Item>(size_t(result) + 1));
    EXPECT_EQ(RoleData<PaoShangShops>()[7].goods.size(), 1);

    Reply(CMD_GetLuckWheelInfo, 0, std::vector<LuckyWheel::Prize>(30, {Ruby, 1, 0}));
    EXPECT_EQ(RoleData<LuckyWheel>().prizes.back().id, int(Ruby));
    // Result 2 sets the target to 6; result 1 must leave it there.
    for (const auto& [result, prize] : {std::pair{2, 6}, {1, 9}}) Reply(CMD_StartLuckyWheel, result, prize);
    EXPECT_EQ(RoleData<LuckyWheel>().target, 6);
}

TEST_F(Events, ANewNameIsKnownWhereverHeIsListed)
{
    // One row of the team's list as it's sent, in this order. What a row doesn't name goes out as
    // zeros.
    struct Joins {
        int64_t body = 0;
        int id;
        std::string name;
        std::array<int, 12> values{};
    };
    auto& other = *objects.NewPlayerOther(50);
    other.SetCharName("阿木");
    Reply(CMD_AddTeamMember, 0, std::vector<Joins>{{.id = 3, .name = "阿木"}}, 3, 0, 1, 0, 0);
    GetFriendSystem()->AddRelation({.id = 3, .flags = 1 << RELATION_Enemy, .name = "阿木"});
    // Nobody here has the number 99, so nothing may happen. Number 50 is the player above, but
    // team and friends list him under id 3: his old name is what links them, so it has to be
    // looked up in both before it's lost.
    Reply(CMD_ChangeRoleName, int64_t(99), "谁");
    Reply(CMD_ChangeRoleName, int64_t(50), "木哥");
    EXPECT_EQ(other.GetCharName(), "木哥");
    EXPECT_TRUE(GetPlayerTeamSystem()->IsTeamMember("木哥"));
    EXPECT_TRUE(GetFriendSystem()->GetSocialFlag("木哥", RELATION_Enemy));
    // The fixture's destructor names neither friends nor team, so they are released here. The
    // checks above are EXPECT and don't leave the test, so a failure doesn't skip this.
    GetFriendSystem()->Release();
    GetPlayerTeamSystem()->Release();
}

TEST_F(Events, PresentsWaitForEachOther)
{
    // His own name has to be known first, for the second of the flowers bears it as the giver.
    hero.SetCharName("侠客");
    const struct {
        const char* giver;
        int kind;
    } flowers[] = {{"阿木", 1}, {"侠客", 1}, {"", 1}, {"谁", 0}, {"小青", 1}};
    // Two of five wait in the end, in the order they came. The one from himself, the one without a
    // giver and the one of kind 0 are passed over.
    for (const auto& [giver, kind] : flowers) Reply(CMD_SendPlayerFlower, 0, giver, 5, 9, kind, "", 0);
    const auto& presents = RoleData<Presents>();
    ASSERT_EQ(presents.size(), 2);
    EXPECT_EQ(presents[0].giver + presents[1].giver, "阿木小青");
}

// Each request, as its window will ask, and what is here when the server has answered.
TEST_F(EventsInTheTown, AnswerAsAsked)
{
    CModActive& ask = *ModActive();
    CModConsign& market = *ModConsign();
    const auto& hub = RoleData<EventHub>();
    const auto& recharge = RoleData<RechargeEvents>();
    const auto& wheel = RoleData<EventWheel>();
    const auto& sales = RoleData<ConsignMarket>();
    // Compares the exact number, so a count of 0 asks that none be there.
    const auto has = [](int item, int count) { return CObject_Bag::GetBagItemNumber(item) == count; };
    // The bag ties many steps together: 5 potions and 2 bought make 7, and the ring goes from 0 to
    // 1 when bought, to 0 when offered and to 1 when taken back. Ids such as that of his own offer
    // are read inside ask(), when the step runs, because they don't exist yet while the table is
    // built.
    const struct {
        const char* what;
        std::function<void()> ask;
        std::function<bool()> comes;
    } day[] = {
        {"bag", [] { ModItem()->Response_ObtainBagItems(BAG_Main); }, [&] { return has(Potion, 5) && has(Ring, 0); }},
        {"conditions", [&] { ask.Request_OpenServerConditon(); }, [&] { return hub.conditions.size() == 39; }},
        {"competition", [&] { ask.Requset_NewActiviyData(); },
         [&] { return hub.competition.steps.size() == 12 && hub.competition.steps[1].name == "第2档"; }},
        {"login", [&] { ask.Requset_LoginAwardList(); }, [&] { return hub.login.days == 10; }},
        {"winners", [&] { EventManager()->SetGameEvent(REQUEST_GetOpenServiceAward); },
         [&] { return hub.winners.size() == 7 && hub.winners[0].winners[1].name == "小青"; }},
        {"a step's award", [&] { ask.Request_DayRecharge(2); },
         [&] { return recharge.day.taken == 0b11 && recharge.day.titles.size() == 5; }},
        {"spent", [&] { ask.Request_CostReturnAward(), ask.Request_GetIngotCostAward(0); },
         [&] { return recharge.cost.amount == 1'100 && recharge.cost.steps == 20 && recharge.cost.left.Left() > 0; }},
        {"expert", [&] { ask.Request_GetAppstoreConsumeExpert(0); },
         [&] { return recharge.costExpert.rank == 3 && recharge.costExpert.ranking.size() == 3; }},
        {"at a discount", [&] { ask.Request_BuyDiscountItem(Potion, 2, 1); }, [&] { return has(Potion, 7); }},
        {"wheel", [&] { ask.Request_SendTransferInfo(), ask.Request_SendTransferLottery(1); },
         [&] { return wheel.prizes.size() == 12 && wheel.won.size() == 1; }},
        {"sales", [&] { ask.Request_SeckillActive(1, 0, 1); }, [&] { return RoleData<FlashSales>().all.size() == 14; }},
        {"eggs", [&] { ask.Request_GetGoldEggLog(), ask.Request_OpenGoldEgg(1); },
         [&] { return RoleData<GoldEggs>().own.size() == 2 && RoleData<GoldEggs>().areOpened; }},
        {"salary", [&] { ask.Response_GetSalary(); },
         [&] { return RoleData<Salary>().minutes == 1'500 && RoleData<Salary>().due == 0; }},
        {"worship", [&] { ask.Request_MoBaiRefreshRate(1, 5); }, [&] { return RoleData<WorshipData>().rate == 3; }},
        {"honour", [&] { ask.Response_OpenHumor(); }, [&] { return RoleData<Buffs>().GetBuffByType(142) != nullptr; }},
        {"news", [&] { EventManager()->SetGameEvent(REQUEST_GetActivityTips), ask.Request_GetWorldLevel(); },
         [&] { return RoleData<ServerNews>().worldLevel == 42 && !RoleData<ServerNews>().activities.empty(); }},
        {"delay", [&] { ask.Request_NetCheck(); }, [&] { return RoleData<NetDelay>().delay >= 0; }},
        {"market", [&] { market.RequestConsignMarket(CModConsign::LastPage, 0, 0); },
         [&] { return sales.offers.size() == 9 && sales.half == 1; }},
        {"market's beginning", [&] { market.RequestConsignMarket(CModConsign::FirstPage, -1, 0); },
         [&] { return sales.half == 0 && sales.pages == 3; }},
        {"an offer's item", [&] { market.RequestMarketEquipTooltip(6, 970'006); },
         [&] { return sales.looked == 6 && sales.lookedItem.size() == 1; }},
        {"bought", [&] { market.RequestBuyConsign(6); }, [&] { return has(Ring, 1); }},
        {"offered",
         [&] { market.RequestConsignItem(1, int(CObject_Bag::GetBag(BAG_Main)->GetItemIDByTID(Ring)), 1, 3, 50); },
         [&] { return has(Ring, 0) && sales.own[1].itemTID == Ring; }},
        {"taken back", [&] { market.RequestUnderConsign(sales.own[1].id); },
         [&] { return has(Ring, 1) && sales.own[1].id == -1; }},
    };
    // Stops at the first answer that doesn't come and names its step; without the bought ring, for
    // instance, there would be nothing to offer.
    for (const auto& step : day) {
        step.ask();
        ASSERT_TRUE(Comes(step.comes)) << step.what;
    }
    // Both offers are turned down by the call itself: -1 comes back at once, so there's no answer
    // to wait for.
    EXPECT_EQ(market.RequestConsignItem(5, 5'360, 1, 3, 50), -1);
    EXPECT_EQ(market.RequestConsignItem(0, 99, 1, 3, 50), -1);
}
