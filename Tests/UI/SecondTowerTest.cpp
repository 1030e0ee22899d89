// The second tower: what it offers, a fight that is played back, the climb behind it, and who comes to help.
#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UIState/Tower/Pata2PKState.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/Tower/TowerRules.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kHe = 11, kWolf = 21;

class SecondTowerTest : public ItemWindowTest {
protected:
    SecondTowerTest()
    {
        now = GetMSTime() * 1'000;
        Host::clock([] { return now; });
    }
    ~SecondTowerTest() override
    {
        Host::clock(nullptr);
        Unheard() = {};
    }
    void after(int milliseconds)
    {
        for (; milliseconds > 0; milliseconds -= 50) now += 50'000, pass(0.05);
    }
    template <class R> void reply(const R& record)
    {
        Reply(record);
        Announce(UIEvent::Reply, int(Record<R>));
    }
    static strBattleUnitInfo fighter(int id, int kind, int hp, std::vector<strAction> actions)
    {
        return {.szName = "石头", .nID = id, .nType = kind, .nModelID = 70, .nHp = hp, .arrAction = std::move(actions)};
    }
    size_t liesIn(const char* place) // beside its own picture
    {
        return fight.Ctrl(place).Control()->children().size() - 1;
    }
    bool isOver() { return fight.Ctrl("Button_Reset").Get<ATTR_VISIBLE>(); }
    stage::Node* figure(int row)
    {
        return tower.Ctrl("Scroll_List", Numbered{""}[row], "ani", "man").Get<ATTR_SPRITE>();
    }
    int standsOn() // which row has his figure
    {
        for (int row = 0; row < 10; ++row)
            if (figure(row)) return row;
        return -1;
    }

    static inline int64_t now;
    CUIState &tower = window(WND_Pata2State), &fight = window(WND_Pata2PKState);
    CPata2Data& data = RoleData<CPata2Data>();
};

} // namespace

TEST_F(SecondTowerTest, WhatIsOfferedFollowsFromLayersAndSweep)
{
    const struct {
        int next, passed;
        bool sweeping;
        LAYER_OFFER offer;
    } cases[] = {{1, 0, false, LAYER_OFFER::None},      {6, 5, false, LAYER_OFFER::Refresh},
                 {1, 5, false, LAYER_OFFER::Sweep},     {3, 5, true, LAYER_OFFER::StopSweep},
                 {5, 5, false, LAYER_OFFER::Sweep},     {121, 120, false, LAYER_OFFER::Refresh},
                 {120, 120, false, LAYER_OFFER::Sweep}, {0, 0, false, LAYER_OFFER::None}};
    for (const auto& [next, passed, sweeping, offer] : cases)
        EXPECT_EQ(OfferOf({.nextLayer = next, .passedLayer = passed, .sweeping = sweeping}), offer) << next;

    const struct {
        int section, passed, highest;
        size_t count;
    } lists[] = {{1, 0, 6, 6}, {1, 5, 11, 11}, {1, 39, 40, 40}, {2, 39, 45, 5}, {3, 0, 0, 0}, {3, 120, 120, 40}};
    for (const auto& [section, passed, highest, count] : lists) {
        const auto layers = ListedLayers(section, passed);
        EXPECT_EQ(layers.size(), count) << section << ", " << passed;
        if (!layers.empty()) EXPECT_EQ(layers[0]->id, highest);
    }
    EXPECT_EQ(std::tuple(OpenSections(0), OpenSections(40), OpenSections(120)), std::tuple(1, 2, 3));
}

TEST_F(SecondTowerTest, HeClimbsWhenHeHasSeenTheFight)
{
    data = {.nextLayer = 5, .passedLayer = 4};
    Open(WND_Pata2State);
    settle();
    const int before = standsOn();
    EXPECT_EQ(outcome([&] { press(tower.Ctrl("startpk")); }), "'strClientRequestPata2Op', 5, 5, 0, 0");
    strPata2ChallengeResult result{.isChallengeWin = 1, .nPassLayer = 5, .nStandLayer = 6};
    result.m_challengeTeam = {fighter(kHe, 0, 50, {{.nBeAttackID = kWolf, .nHurtNum = 100}}), fighter(40, 0, 9, {}),
                              fighter(12, 7, 9, {})};
    result.m_bechallengeTeam = {fighter(kWolf, 1, 100, {{.nBeAttackID = 29, .nHurtNum = 5}})};
    result.m_arrAward = {{.itemID = Ruby, .itemCount = 1}};
    reply(result);
    after(100);
    EXPECT_FALSE(isOver());
    EXPECT_EQ(standsOn(), before) << "he doesn't know yet";
    EXPECT_EQ(liesIn("Fighters"), 2u) << "nobody knows the others";
    after(6'000);
    EXPECT_TRUE(isOver());
    EXPECT_EQ(TextIn(*fight.Ctrl("pic_awardbg", "AwardText").Control()), "恭喜您挑战第5层成功");
    EXPECT_EQ(liesIn("DropItem"), 1u);
    notice();
    press(fight.Ctrl("Button_Reset"));
    EXPECT_FALSE(isOver());
    EXPECT_EQ(outcome([&] { press(fight.Ctrl("Button_Over")); }), "挑战成功，战利品已经放进仓库") << "it costs nothing";
    EXPECT_TRUE(isOver());
    EXPECT_EQ(liesIn("DropItem"), 0u) << "it fell once";
    press(fight.Ctrl("Button_Close"));
    const int leaves = standsOn();
    ASSERT_GE(leaves, 1);
    after(400);
    EXPECT_GT(figure(leaves)->position().y, 20) << "he is on his way";
    after(1'100);
    EXPECT_EQ(standsOn(), leaves - 1) << "one layer higher";
}

TEST_F(SecondTowerTest, TheListStaysWhileHeLeavesASection)
{
    data = {.nextLayer = 40, .passedLayer = 39};
    Open(WND_Pata2State);
    settle();
    reply(strPata2ChallengeResult{.isChallengeWin = 1, .nPassLayer = 40, .nStandLayer = 41});
    settle();
    fight.HideForm();
    const auto place = [&] { return tower.Ctrl("Scroll_List", "0").Get<ATTR_WORLD_RECT>().y; };
    const float before = place();
    after(500);
    EXPECT_EQ(standsOn(), 0);
    EXPECT_FLOAT_EQ(place(), before);
    after(1'000);
    EXPECT_EQ(standsOn(), 5) << "the lowest one of the next section";
}

TEST_F(SecondTowerTest, HeReadsOnInTheSectionToWhichHeHasTurned)
{
    data = {.nextLayer = 41, .passedLayer = 40};
    Open(WND_Pata2State);
    settle();
    press(tower.Ctrl("section1"));
    for (const int layer : {41, 42}) { // the first one is told again after a lost line
        reply(strPata2BaseInfo{.nPata2PassLayer = layer - 1, .nPata2StandLayer = layer});
        settle();
        EXPECT_EQ(standsOn() >= 0, layer == 42) << "he is in the second one";
    }
}

TEST_F(SecondTowerTest, WhoHasAgreedWaitsForHisFight)
{
    data = {.nextLayer = 6, .passedLayer = 5};
    Open(WND_Pata2State);
    settle();
    press(tower.Ctrl("startpk"));
    ModActive()->Request_NetCheck();
    reply(strPata2ClientOpRes{PATA2_Challenge, 6});
    after(1'000);
    Reply(CMD_NetCheck, 1); // that he has asked is confirmed behind the question
    ASSERT_TRUE(IsShowing(WND_MsgBoxState));
    notice();
    EXPECT_EQ(last([&] { press(window(WND_MsgBoxState).Ctrl("Button_Enter")); }),
              "'strClientRequestPata2Op', 5, 6, 0, 1");
    EXPECT_FALSE(tower.Ctrl("startpk").Get<ATTR_ENABLED>());
    EXPECT_FALSE(tower.Ctrl("refresh").Get<ATTR_ENABLED>()) << "he may stand elsewhere then";
}

TEST_F(SecondTowerTest, AFightThatHasEndedCostsNothing)
{
    strPata2ChallengeResult result{.nPassLayer = 4, .nStandLayer = 5};
    result.m_challengeTeam = {fighter(kHe, 0, 50, {{.nBeAttackID = kWolf, .nHurtNum = 1}})};
    result.m_bechallengeTeam = {fighter(kWolf, 1, 100, {{.nBeAttackID = kHe, .nHurtNum = 1}})};
    hero.m_Attrib.nIngot = 3;
    reply(result);
    settle();
    EXPECT_EQ(outcome([&] { press(fight.Ctrl("Button_Over")); }), "还差2元宝，现在就去充值吗？");
    hero.m_Attrib.nIngot = 100;
    press(fight.Ctrl("Button_Over"));
    settle();
    EXPECT_TRUE(IsShowing(WND_MsgBoxState));
    after(9'000);
    EXPECT_TRUE(isOver()) << "though both still stand";
    EXPECT_FALSE(IsShowing(WND_MsgBoxState)) << "too late to ask";
    EXPECT_EQ(outcome([&] { Pata2PKState()->RequestFastPKOver(true); }), "");
    reply(result);
    settle();
    EXPECT_EQ(outcome([&] { Pata2PKState()->RequestFastPKOver(true); }), "挑战失败，提升战力再来吧14600");
    reply(strPata2ChallengeResult{});
    after(100);
    EXPECT_TRUE(isOver()) << "nobody fights";
}

TEST_F(SecondTowerTest, ASweepLivesInItsData)
{
    reply(strPata2BaseInfo{.nPata2PassLayer = 5, .nPata2StandLayer = 1, .nIsPractice = 1});
    reply(strPata2Prctice{2, {{.itemID = Ruby, .itemCount = 2}}, 0});
    Open(WND_Pata2State);
    settle();
    EXPECT_TRUE(tower.Ctrl("stopsaodang").Get<ATTR_VISIBLE>());
    EXPECT_NE(TextIn(*tower.Ctrl("logscroll").Control()).find("第1层完成"), std::string::npos);
    EXPECT_EQ(outcome([&] { press(tower.Ctrl("stopsaodang")); }), "'strClientRequestPata2Op', 4, 0, 0, 0");
    EXPECT_TRUE(tower.Ctrl("startsaodang").Get<ATTR_VISIBLE>());
    reply(strPata2Prctice{6, {}, 1});
    settle();
    EXPECT_TRUE(tower.Ctrl("refresh").Get<ATTR_VISIBLE>());
    data.nextRefresh = 0;
    EXPECT_EQ(outcome([&] { press(tower.Ctrl("refresh")), press(tower.Ctrl("refresh")); }),
              "'strClientRequestPata2Op', 2, 0, 0, 0");
    reply(strPata2StandLayer{1, 1, 20});
    EXPECT_EQ(data.sweepLog, "");
    reply(strPata2StandLayer{500, 1, 20});
    settle();
    press(tower.Ctrl("refresh"));
    reply(strPata2BaseInfo{.nPata2PassLayer = 5, .nPata2StandLayer = 500, .nNextLeftRefreshTimes = 30});
    after(1'000);
    EXPECT_EQ(outcome([&] { press(window(WND_MsgBoxState).Ctrl("Button_Enter")); }),
              "花费30元宝，从第一层重新开始吗？");
    press(tower.Ctrl("refresh"));
    after(1'000);
    reply(strPata2StandLayer{500, 1, 40}); // he has paid already
    after(1'000);
    EXPECT_FALSE(IsShowing(WND_MsgBoxState));
    hero.SetLevel(34);
    EXPECT_EQ(outcome([&] { press(tower.Ctrl("startpk")); }), "35级以后才能挑战炼狱");
}

TEST_F(SecondTowerTest, CardsAndPartners)
{
    CUIState &cards = window(WND_Pata2AwardState), &partners = window(WND_Pata2PartnerState);
    data.cards = {{.isGain = 0, .nType = 2, .nCount = 9}, {.isGain = 1}, {.isGain = 2}};
    Open(WND_Pata2AwardState);
    settle();
    const auto open = [&](int n) { return cards.Ctrl("AwardList", Numbered{""}[n], "card", "fan", "openbutton"); };
    for (const bool isRefusedAtOnce : {false, true, false}) {
        EXPECT_EQ(outcome([&] { press(open(0)); }), "'strPata2GetAward', 1, 0");
        if (isRefusedAtOnce) {
            Unheard().OnNotice();
            ModActive()->Request_NetCheck();
            Reply(CMD_NetCheck, 1);
        }
        after(7'000);
    }
    EXPECT_FALSE(open(2).Get<ATTR_VISIBLE>());
    cards.HideForm();
    Open(WND_Pata2PartnerState);
    after(500); // he has read it
    const auto call = [&](int n) { return partners.Ctrl("List_Partner", Numbered{""}[n], "CallPartner"); };
    EXPECT_EQ(outcome([&] { press(call(0)), after(1'100), press(call(0)); }), "太快了，请稍等片刻12301, 101");
    EXPECT_FALSE(call(5).Get<ATTR_ENABLED>());
}

TEST_F(SecondTowerTest, HeIsAskedAboutTheLayerThatComes)
{
    Reply(strPata2ClientOpRes{PATA2_Challenge, 37});
    pass(0.05);
    const std::string question = TextIn(*MsgBoxState()->Ctrl("View_Msg").Control());
    EXPECT_NE(question.find("37"), std::string::npos) << question;
}
