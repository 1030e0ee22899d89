// Recharging: paying, drawing, and what it brings.
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Shop/RechargeEachDayState.h"
#include "Engine/UI/UIState/Shop/RechargeFirstState.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Login/LoginData.h"
#include "Tests/Phone.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/World/Table.h"

using namespace test;

static const Alone alone("RechargeTest"); // it changes tables

namespace {

struct Phone : CPlatformHelper {
    void call(const std::string& name, const StringMap& values) override
    {
        if (name == "pay") paid += values.at("money") + " ";
    }
    static inline std::string paid;
};

class RechargeTest : public ItemWindowTest {
protected:
    static void SetUpTestSuite() { playOn<Phone>(); }
    RechargeTest() { thisServer(false); }
    static void thisServer(bool isClosed) { table<_DBC_SERVER>(TBL_server, {isClosed ? "1\t0\ta\t0\tb\t1\t1" : "1"}); }
    static std::string paid() { return std::exchange(Phone::paid, ""); }
    static bool sees(const CtrlRef& control) { return control && control.Get<ATTR_VISIBLE>(); }
    void achieve(int id, bool taken = false)
    {
        RoleData<AchieveBits>().Set(id, AchieveBits::Finished);
        if (taken) RoleData<AchieveBits>().Set(id, AchieveBits::AwardTaken);
        Announce(UIEvent::UpdateAchieve, id);
        pass(0.1);
    }
    CUIState& open(WND id, int subject = 0)
    {
        Open(id, subject);
        settle();
        return window(id);
    }
};

} // namespace

TEST_F(RechargeTest, ATapPaysItsAmountOnce)
{
    CUIState& recharge = open(WND_INFOState);
    const auto amount = [&](int n) { return recharge.Ctrl("Pic_Content", Numbered{"Button_"}[n]); };
    press(amount(1));
    press(amount(1)); // too soon for a second payment
    EXPECT_EQ(paid(), "30 ");
    pass(1.5);
    press(amount(1));
    EXPECT_EQ(paid(), "30 ");
    EXPECT_TRUE(amount(1).Get<ATTR_SELECTED>());
    Announce(UIEvent::PayWait, true);
    pass(1.5);
    press(amount(2));
    EXPECT_EQ(paid(), "");
    Announce(UIEvent::PayWait, false);
    press(recharge.Ctrl("Pic_Content", "Button_GetIngot"));
    EXPECT_EQ(notice(), "请先选择服务器，再提取元宝");
    thisServer(true);
    pass(1.5);
    press(amount(2));
    EXPECT_EQ(notice(), "充值系统暂未开放,给您带来的不便请谅解");
    hero.m_bCrossServer = true;
    pass(1.5);
    press(amount(2));
    EXPECT_EQ(notice(), "跨服期间不能使用此功能");
    EXPECT_EQ(paid(), "");
}

TEST_F(RechargeTest, HeIsAskedAboutPaidIngotsWhenMoreHaveCome)
{
    constexpr BOX draws{20173};
    for (const auto& [ingots, isNews] : {std::pair(60, true), {60, false}, {90, true}, {0, false}, {60, true}}) {
        reply(CMD_CanDrawYBCount, ingots);
        settle();
        EXPECT_EQ(IsAsked(draws), isNews) << ingots << ": they are told again after each lost line";
        Unask(draws);
    }
    LoginData::s_nLoginServerID = 1;
    ModPlayer()->Request_DrawYB();
    reply(CMD_CanDrawYBCount, 60);
    EXPECT_TRUE(IsAsked(draws)) << "he has paid as much again";
}

TEST_F(RechargeTest, OnlyAmountsThatAreThereAreShownAndABadOneIsRefused)
{
    table<_DBC_INFOR_INGOT>(TBL_InforIngot, {"1\t1\t6", "2\t2\t7", "3\t1\t0"});
    CUIState& recharge = open(WND_INFOState);
    const auto amount = [&](int n) { return recharge.Ctrl("Pic_Content", Numbered{"Button_"}[n]); };
    EXPECT_TRUE(sees(amount(1)));
    EXPECT_FALSE(sees(amount(2)));
    press(amount(1));
    EXPECT_EQ(notice(), "请选择充值金额");
}

TEST_F(RechargeTest, ARebateIsPromisedAsLongAsTheServerSaysSo)
{
    const auto badges = [&] {
        std::string all;
        for (int n = 0; n < 8; ++n) {
            const CtrlRef badge = window(WND_INFOState).Ctrl("Pic_Content", Numbered{"Button_"}[n], "Static_Return");
            if (sees(badge)) all += badge["Text_Num"].Caption() + " ";
        }
        return all + (sees(window(WND_INFOState).Ctrl("Pic_Discount")) ? "!" : "");
    };
    std::vector<int> rebates(50, 100);
    rebates[1] = -5;
    rebates[3] = 0;
    open(WND_INFOState);
    EXPECT_EQ(badges(), "");
    reply(CMD_DrawYbRebate, 0, 0, 0, "", rebates);
    pass(0.1);
    EXPECT_EQ(badges(), "100 100 100 100 100 100 !");
    open(WND_INFOState);
    EXPECT_EQ(badges(), "") << "the event may be over";
    reply(CMD_DrawYbRebate, 0, 0, 0, "", std::vector<int>{0, 0});
    pass(0.1);
    EXPECT_EQ(badges(), "");
}

TEST_F(RechargeTest, TheFirstRechargeIsPaidThenTakenThenOver)
{
    CUIState& first = window(WND_RechargeFirstState);
    Open(WND_RechargeFirstState);
    RechargeFirstState()->PlayAniHand(true); // a lesson leads here
    settle();
    const CtrlRef panel = first.Ctrl("Pic_First"), pay = panel["Button_GoToVoucherCenter"],
                  take = panel["Button_GetAward"];
    EXPECT_EQ(panel["Text_D_Money"].Caption(), "600");
    EXPECT_TRUE(sees(pay) && !sees(take));
    EXPECT_EQ(panel["Button_Item1"].Get<ATTR_PARAM_INT64>(), SteelSword);
    EXPECT_EQ(panel["Button_Item2"].Get<ATTR_PARAM_INT64>(), Potion); // the swords of others aren't there
    EXPECT_TRUE(pay["Quest_ArrowDown"].Get<ATTR_ANI_PLAY>());
    hero.SetAttrib(75, 250);
    pass(0.1);
    EXPECT_EQ(panel["Text_D_Money"].Caption(), "350");
    achieve(135);
    EXPECT_TRUE(sees(pay));
    achieve(267);
    EXPECT_TRUE(!sees(pay) && sees(take));
    press(take);
    EXPECT_EQ(asked("101"), "101, 267");
    reply(CMD_AchieveAwards, 135, 1); // another one
    settle();
    EXPECT_TRUE(first.IsFormShow());
    reply(CMD_AchieveAwards, 267, 1);
    settle();
    EXPECT_FALSE(first.IsFormShow());
    open(WND_RechargeFirstState);
    EXPECT_FALSE(first.Ctrl("Pic_First", "Button_GetAward").Get<ATTR_ENABLED>());
}

TEST_F(RechargeTest, StagesFollowEachOther)
{
    auto& first = *RechargeFirstState();
    EXPECT_EQ(first.GetRechargeAchieveID(), 135);
    achieve(135, true);
    achieve(136, true);
    EXPECT_EQ(first.GetRechargeAchieveID(), 137);
    EXPECT_EQ(first.GetRechargeNextAchieveID(135), 137);
    EXPECT_EQ(first.GetRechargeNextAchieveID(266), 0);
    EXPECT_EQ(first.GetRechargeNextAchieveID(7), -1);
    open(WND_RechargeFirstState);
    first.ShowTypeUI(137);
    EXPECT_TRUE(sees(first.Ctrl("Pic_FirstNext")) && !sees(first.Ctrl("Pic_First")));
    first.ShowTypeUI(267);
    first.ShowWeaponModel(2);
    EXPECT_TRUE(first.Ctrl("Pic_First", "Pic_Model").Get<ATTR_SPRITE>());
    first.ShowSwingModel(1);
    EXPECT_TRUE(first.Ctrl("Pic_First", "Pic_Model").Get<ATTR_SPRITE>());

    CUIState& day = open(WND_RechargeEachDayState);
    EXPECT_TRUE(sees(day.Ctrl("Pic_EachDay")));
    achieve(256, true);
    open(WND_RechargeEachDayState);
    EXPECT_TRUE(sees(day.Ctrl("Pic_EachDayNext")));
    achieve(257, true);
    open(WND_RechargeEachDayState);
    EXPECT_FALSE(day.Ctrl("Pic_EachDayNext", "Button_GetAward").Get<ATTR_ENABLED>());
}

TEST_F(RechargeTest, EachVipLevelHasItsOwnGift)
{
    hero.SetVipLevel(12);
    CUIState& vip = open(WND_VIPState);
    const auto gift = [&] {
        const std::string item = tostring(int(vip.Ctrl("Static_Down", "Gift_Grid_1").Get<ATTR_PARAM_INT64>()));
        const CtrlRef take = vip.Ctrl("Button_Weal");
        return item + (!sees(take) ? " taken" : take.Get<ATTR_ENABLED>() ? " ready" : "");
    };
    const auto shown = [&] { return vip.Ctrl("Static_Down", "Text_Name").Caption(); };
    EXPECT_EQ(shown(), "12");
    EXPECT_EQ(vip.Ctrl("Static_Top", "Text_NextLevel").Caption(), "13");
    open(WND_VIPState, 3);
    EXPECT_EQ(vip.Ctrl("Static_Top", "Text_NextLevel").Caption(), "13"); // the way to what he hasn't
    achieve(137);
    EXPECT_EQ(gift(), "3011 ready");
    reply(CMD_AchieveAwards, 31, 1); // another award
    settle();
    EXPECT_EQ(gift(), "3011 ready");
    press(vip.Ctrl("Static_Down", "Button_Right"));
    EXPECT_EQ(gift(), "-1") << "there is something for mages alone";
    achieve(137, true);
    press(vip.Ctrl("Static_Down", "Button_Left"));
    EXPECT_EQ(gift(), "3011 taken");
    hero.SetVipLevel(16);
    open(WND_VIPState, 99);
    EXPECT_EQ(shown(), "16");
    press(vip.Ctrl("Static_Down", "Gift_Grid_1"));
    EXPECT_NE(TextIn(*window(WND_ToolTipOtherState).Ctrl("ScrollBar", "TXT_Type").Control()).find("需要转生次数：4"),
              std::string::npos); // as it is given
    CloseTips();
    EXPECT_FALSE(sees(vip.Ctrl("Static_Top", "Pic_front")));
}

TEST_F(RechargeTest, ARedNameIsClearedForIngots)
{
    struct Case {
        int vip, points, ingots;
        const char* outcome;
    };
    const Case cases[] = {
        {2, 45, 100, "VIP等级不够，还不能洗清红名"},       {3, 0, 100, "您没有红名，不需要洗清"},
        {3, 45, 3, "还差2元宝，现在就去充值吗？"},         {3, 45, 5, "您有45点红名，洗清需要5元宝，确定吗？"},
        {3, 1, 5, "您有1点红名，洗清需要1元宝，确定吗？"},
    };
    CUIState& vip = open(WND_VIPState);
    for (const auto& [level, points, ingots, expected] : cases) {
        hero.SetVipLevel(level);
        hero.SetPKValue(points);
        hero.m_Attrib.nIngot = ingots;
        EXPECT_EQ(outcome([&] { press(vip.Ctrl("Button_Clear")); }), expected);
    }
    press(vip.Ctrl("Button_Clear"));
    settle();
    hero.SetPKValue(12);
    EXPECT_EQ(outcome([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "您有12点红名，洗清需要2元宝，确定吗？");
}

TEST_F(RechargeTest, SoManyPiecesLeaveTheTreasureHouse)
{
    const auto take = [&](int count, std::initializer_list<const char*> buttons) {
        Open(WND_GetOutItem, 2, 1, 3, int(Sword), count);
        settle();
        for (const char* button : buttons) press(window(WND_GetOutItem).Ctrl(button));
        press(window(WND_GetOutItem).Ctrl("Button_Enter"));
        EXPECT_FALSE(window(WND_GetOutItem).IsFormShow());
        return asked("119");
    };
    EXPECT_EQ(take(5, {}), "119, 2, 1, 3, 1");
    EXPECT_EQ(take(5, {"ECShop_Box_Best", "ECShop_Box_Num_Add", "ECShop_Box_Num_Sub"}), "119, 2, 1, 3, 4");
    EXPECT_EQ(take(50, {"ECShop_Box_Best"}), "119, 2, 1, 3, 10"); // no more at once

    Open(WND_GetOutItem, 2, 1, 3, int(Sword), 5);
    settle();
    for (const char* button : {"ECShop_Box_Best", "Edit_Input"}) press(window(WND_GetOutItem).Ctrl(button));
    Host::erased();
    Host::typed("1\n");
    pass(0.1);
    press(window(WND_GetOutItem).Ctrl("Button_Enter"));
    EXPECT_EQ(asked("119"), "119, 2, 1, 3, 1");
}

TEST_F(RechargeTest, ACodeGoesOutAndTheWindowCloses)
{
    CUIState& codes = open(WND_GiveGift);
    press(codes.Ctrl("Edit_Input"));
    Host::typed("AB12\n");
    pass(0.1);
    press(codes.Ctrl("Button_InSure"));
    EXPECT_EQ(asked("2612"), "2612, 3, 'AB12'");
    EXPECT_FALSE(codes.IsFormShow());

    // A layout with the presents one by one.
    layout("GiftGiveForm.xml", R"(<Dialog><Attribute id="Dialog_GiftGive" cx="900" cy="500"/>
        <Static><Attribute id="Static_GiftGive" cx="900" cy="500"/>
          <Push><Attribute id="Button_GetGiftBag1"/></Push><Push><Attribute id="Button_GetGiftBag2" x="200"/></Push>
          <Static><Attribute id="Static_InputNum" x="400" cx="400" cy="200"/>
            <Push><Attribute id="Button_Cancel"/></Push></Static></Static></Dialog>)");
    reopen(WND_GiveGift);
    const CtrlRef panel = codes.Ctrl("Static_GiftGive", "Static_InputNum");
    EXPECT_FALSE(sees(panel));
    reply(CMD_ValidateCardFlag, 1 << 2);
    pass(0.1);
    EXPECT_FALSE(codes.Ctrl("Static_GiftGive", "Button_GetGiftBag2").Get<ATTR_ENABLED>());
    press(codes.Ctrl("Static_GiftGive", "Button_GetGiftBag1"));
    EXPECT_TRUE(sees(panel));
    press(panel["Button_Cancel"]);
    EXPECT_FALSE(sees(panel));
}

TEST_F(RechargeTest, TheRankingShowsOneAnswerAlone)
{
    struct Row {
        std::string rank, name;
        int amount;
    };
    CUIState& ranking = window(WND_RechargeRankState);
    Open(WND_RechargeRankState);
    for (const int count : {3, 1}) {
        reply(CMD_LastChargeExpertList, std::vector<Row>(size_t(count), Row{"1", "{002阿木}", 900}));
        settle();
        EXPECT_EQ(ranking.Ctrl("List_Rank").Get<ATTR_LIST_NUM>(), count);
    }
    EXPECT_EQ(ranking.Ctrl("List_Rank", "0", "Text_Name").Caption(), "{002阿木}");
    ranking.OnClose();
    open(WND_RechargeRankState);
    EXPECT_EQ(ranking.Ctrl("List_Rank").Get<ATTR_LIST_NUM>(), 0);
}
