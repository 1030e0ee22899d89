// Equipment is strengthened in its window, lifted by a card, and what is missing for it is told.
#include "Engine/UI/UIState/Forging/EquipStrong.h"

#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/AskAgain.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Trade/StallData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

enum { Wings = 3130, Stone = 3510, Charm = 3511, Feather = 3514, FineSword = 3520, Steps = 3522, Card = 1064 };
using Price = std::vector<ForgingData::Material>;

class EquipStrongTest : public ItemWindowTest {
protected:
    EquipStrongTest() { CObject_Bag::GetBag(BAG_Main)->SetActiveNum(56); }

    void open(const char* tab)
    {
        Open(WND_EquipStrong);
        settle();
        press(strong.Ctrl("Button_Bag_Player"));
        press(strong.Ctrl(tab));
        settle();
    }
    void putIn(int n) // the nth of the list
    {
        press(cell(n));
        press(cell(n));
        settle();
    }
    CtrlRef cell(int n)
    {
        return strong.Ctrl("StrongBag_List", Numbered{"StrongList_"}[n / 2], Numbered{"StrongButton_"}[n % 2]);
    }
    void result(int64_t item, int operation, int code) { reply(CMD_EquipOptypeResult, item, operation, code); }
    std::string requests() // all that went out since the last time
    {
        std::string all;
        pass(0.1);
        ModItem()->Request_OneKeyReEquip();
        for (std::string one = asked(); !one.empty() && one != "610"; one = asked()) all += one + "; ";
        return all;
    }
    CtrlRef page(const char* panel, const char* name) { return strong.Ctrl(panel, name); }
    CUIState& strong = window(WND_EquipStrong);
};

constexpr const char *kStrengthen = "Static_Equipment_Strong", *kIdentify = "Static_Equipment_Identify";

} // namespace

TEST_F(EquipStrongTest, WhatHeHasChosenStaysWhileTheWorldGoesOn)
{
    put(1, Sword).level = 3;
    put(2, Stone, 1);
    put(3, Potion, 5);
    open("Button_ItemStrong");
    putIn(0);
    EXPECT_EQ(requests(), "573, [(0, 1)], 2, []; ");
    reply(CMD_GetEquipStrongInfo, 3750,
          Price{{0, Stone, 2, 0, 10}, {0, Charm, 1, 1, 60}, {0, 99999, 7, 0, 5}, {6, 0, 500, 3, 0}});
    settle();
    EXPECT_EQ(page(kStrengthen, "Static_Strong_Level").Caption(), "下一次强化+4");
    EXPECT_EQ(page(kStrengthen, "Static_Strong_Rate").Caption(), "强化概率:37.50%");
    press(strong.Ctrl("Button_UseIngot"));
    EXPECT_EQ(page(kStrengthen, "Static_Need_Gold").Caption(), "需要元宝：10");
    press(page(kStrengthen, "Button_Protect"));
    EXPECT_EQ(page(kStrengthen, "Static_Need_Gold").Caption(), "需要元宝：70");
    for (int n = 0; n < 4; ++n) {
        --FindItem(3)->count;
        TellItemsChanged();
        settle();
    }
    press(page(kStrengthen, "Button_Start"));
    EXPECT_EQ(requests(), "574, [(0, 1)], 2, [1, 1, 2]; ") << "and no price was asked again";
    result(1, 2, 1);
    requests();
    reply(CMD_GetEquipStrongInfo, 3750, Price{{0, Stone, 9, 0, 10}});
    press(page(kStrengthen, "Button_Start"));
    EXPECT_EQ(requests(), "") << "he hasn't read that it costs more";
}

TEST_F(EquipStrongTest, ThePriceIsThatOfTheLastPiece)
{
    put(1, Sword), put(2, SteelSword);
    open("Button_ItemStrong");
    putIn(0);
    putIn(1);
    const auto rate = [&] { return page(kStrengthen, "Static_Strong_Rate").Caption(); };
    const auto mayStart = [&] { return page(kStrengthen, "Button_Start").Get<ATTR_ENABLED>(); };
    for (const int chance : {1111, 2222, 3333}) { // the third one is another's
        EXPECT_EQ(mayStart(), chance == 3333);
        reply(CMD_GetEquipStrongInfo, chance, Price{});
        settle();
        EXPECT_EQ(rate(), chance == 1111 ? "" : "强化概率:22.22%");
    }

    requests();
    AskAgain(); // the line is back
    settle();
    EXPECT_EQ(requests(), "573, [(0, 2)], 2, []; ");
    EXPECT_EQ(rate(), "");
    reply(CMD_GetEquipStrongInfo, 4444, Price{});
    EXPECT_EQ(rate(), "强化概率:44.44%");

    putIn(0); // this time it is refused without an answer
    EXPECT_FALSE(mayStart());
    pass(6);
    EXPECT_TRUE(mayStart());
    EXPECT_EQ(rate(), "");
    pass(15);

    put(3, Wings);
    TellItemsChanged();
    settle();
    putIn(0);
    putIn(2); // whose price is asked another way
    reply(CMD_GetEquipStrongInfo, 0, Price{{0, Stone, 2, 0, 10}});
    reply(CMD_GetEquipStrongInfo, 0, Price{{0, Feather, 7, 0, 10}});
    settle();
    EXPECT_EQ(page(kStrengthen, "Static_Stuff_Num").Caption(), "需要7个");
}

TEST_F(EquipStrongTest, AStepIsSeenInWhicheverOrderItIsTold)
{
    CObject_Item& sword = put(1, Sword);
    open("Button_ItemStrong");
    putIn(0);
    requests();
    const auto price = [&] { reply(CMD_GetEquipStrongInfo, 5000, Price{}); };
    price();
    for (const bool itemFirst : {true, false}) {
        const auto rises = [&] { ++sword.level, TellItemsChanged(), settle(); };
        if (itemFirst) rises();
        result(1, 2, 0);
        if (!itemFirst) rises();
        settle();
        EXPECT_EQ(page(kStrengthen, "Static_Strong_Level").Caption(), "下一次强化+" + std::to_string(sword.level + 1));
        EXPECT_EQ(requests(), "573, [(0, 1)], 2, []; ");
        price();
    }
    sword.level = 10;
    TellItemsChanged();
    settle();
    EXPECT_EQ(page(kStrengthen, "Static_Strong_Level").Caption(), "强化达到上限");
    EXPECT_EQ(outcome([&] { press(page(kStrengthen, "Button_Start")); }), "这件装备不能再强化了");
}

TEST_F(EquipStrongTest, WhatIsLockedStaysOnItsLine)
{
    constexpr int line = 5 | 30 << 16, unknown = 255 | 1 << 16;
    CObject_Item& sword = put(1, Sword);
    sword.level = 9;
    sword.line1 = sword.line2 = sword.line3 = line;
    open("Button_ItemIdentify");
    putIn(0);
    EXPECT_TRUE(page(kIdentify, "Button_Start").Get<ATTR_VISIBLE>()) << "the last line is still hidden";
    sword.line4 = unknown;
    TellItemsChanged();
    settle();
    EXPECT_EQ(TextIn(*page(kIdentify, "Static_Info1").Control()), "生命上限：+30(20~200)");
    EXPECT_EQ(TextIn(*page(kIdentify, "Static_Info4").Control()), "");
    press(page(kIdentify, "Button_Lock_2"));
    press(page(kIdentify, "Button_Lock_4"));
    requests();
    const auto price = [&] { reply(CMD_SendEquipAuthenticateConsumeMsg, 0, Price{}); };
    price();
    for (int times = 0; times < 3; ++times) {
        press(page(kIdentify, "Button_Start_Clear"));
        press(strong.Ctrl("Button_ItemIdentify")); // that is open already
        price();
        settle();
        press(page(kIdentify, "Button_Start_Clear"));
        press(page(kIdentify, "Button_Lock_1")); // the line that he sees there goes
        EXPECT_EQ(requests(), "574, [(0, 1)], 4, [0, 0, 1, 0, 1, 2]; 573, [(0, 1)], 3, []; ")
            << "lines that he hasn't seen aren't washed away";
        sword.line1 += 1 << 16;
        result(1, 4, 0);
        TellItemsChanged();
        settle();
        requests();
        price();
    }
}

TEST_F(EquipStrongTest, AQuickSecondTapIsForTheSameResult)
{
    put(1, FineSword), put(2, Steps);
    open("Button_ItemUp");
    const auto tapTwice = [&](int piece, int operation, int becomes, int then) {
        putIn(piece - 1);
        reply(CMD_GetEquipUpdateInfo, becomes, 0, Price{});
        settle();
        requests();
        std::string all;
        for (int taps = 0; taps < 2; ++taps) {
            press(page("Static_Equipment_Upgrade", "Button_Start"));
            all += requests();
            Requests() = {}; // it was heard
            result(piece, operation, 1);
            reply(CMD_GetEquipUpdateInfo, then, 0, Price{});
            requests();
        }
        return all;
    };
    const std::string sword = "574, [(0, 1)], 1, [0, 0, 2]; ", step = "574, [(0, 2)], 19, [0, 0, 2]; ";
    EXPECT_EQ(tapTwice(1, FORGING_Upgrade, Sword, SteelSword), sword) << "he hasn't seen what comes next";
    EXPECT_EQ(tapTwice(2, FORGING_UpgradeFootprint, Steps + 1, Steps + 1), step + step);
}

TEST_F(EquipStrongTest, OneTapGoesOnUntilItSucceeds)
{
    put(1, Wings);
    open("Button_ItemStrong");
    putIn(0);
    requests();
    const auto start = [&] { press(page(kStrengthen, "Button_Shin")); };
    const auto runs = [&] {
        return outcome([&] { strong.OnClose(); }) == "请先停止一键强化，再关闭窗口" && strong.IsFormShow();
    };
    const std::string again = "574, [(0, 1)], 18, [0, 0, 2]; ", price = "573, [(0, 1)], 18, []; ";
    const auto isPriced = [&] { reply(CMD_GetEquipStrongInfo, 0, Price{}); };
    isPriced();
    start();
    EXPECT_EQ(requests(), again);
    EXPECT_EQ(outcome([&] { press(strong.Ctrl("Button_ItemForge")); }), "请先停止一键强化");
    EXPECT_TRUE(runs());
    AskAgain(); // it is midnight
    settle();
    result(2, 18, 0); // of another piece
    result(1, 18, 1);
    result(1, 18, 1); // both in one step
    settle();
    result(1, 18, 1);
    result(1, 18, 0);
    settle();
    EXPECT_EQ(requests(), price + again + again + again + price);
    EXPECT_FALSE(runs());
    isPriced();

    open("Button_ItemStrong");
    putIn(0);
    isPriced();
    start();
    LoginData::m_IsReLogin = true;
    pass(1);
    LoginData::m_IsReLogin = false;
    requests();
    EXPECT_FALSE(runs()) << "the line was lost";

    open("Button_ItemStrong");
    putIn(0);
    result(1, 18, 0);
    isPriced();
    start();
    requests();
    strong.HideForm();
    result(1, 18, 1);
    settle();
    EXPECT_EQ(requests(), "");
}

TEST_F(EquipStrongTest, ARunThatBeginsToCostIsStoppedAtOnce)
{
    put(1, Wings);
    put(2, Feather);
    open("Button_ItemStrong");
    putIn(0);
    reply(CMD_GetEquipStrongInfo, 0, Price{{0, Feather, 1, 0, 10}});
    press(strong.Ctrl("Button_UseIngot"));
    press(page(kStrengthen, "Button_Shin"));
    CObject_Bag::DeletePropByID(2); // from now on he pays ingots
    TellItemsChanged();
    pass(0.1);
    const stage::Box stop = page(kStrengthen, "Button_Shin").Get<ATTR_WORLD_RECT>();
    for (const auto phase : {Touch::Down, Touch::Up}) touch(phase, stop.x + stop.w / 2, stop.y + stop.h / 2);
    requests();
    result(1, 18, 1);
    EXPECT_EQ(requests(), "573, [(0, 1)], 18, []; ") << "only the price of another one";
}

TEST_F(EquipStrongTest, WhatIsMissingIsToldAndPaidForAtOnce)
{
    CUIState& notice = window(WND_MaterialsNotice);
    put(1, Sword);
    open("Button_ItemStrong");
    putIn(0);
    reply(CMD_GetEquipStrongInfo, 5000, Price{});
    ModItem()->Request_OperateEquip({{0, 1}}, FORGING_Strengthen, {0, 0, 2});
    RoleData<ForgingData>().ordered.End(); // it was refused with a notice alone
    press(page(kStrengthen, "Button_Start"));
    ModItem()->Request_OperateEquip({{0, 1}}, FORGING_Strengthen, {0, 0, 2}); // in the other window
    requests();
    for (int refusals = 0; refusals < 2; ++refusals) reply(CMD_GetMaterialsNotice, int(Stone));
    settle();
    EXPECT_EQ(notice.Ctrl("Static_Read").Caption(), "【强化石】不足!");
    for (const bool isHeard : {false, true}) { // the line is lost at first
        isHeard ? Requests().OnBack(1) : Unheard().OnLost();
        press(notice.Ctrl("Button_FastFinish"));
        settle();
        press(MsgBoxState()->Ctrl("Button_Enter"));
        EXPECT_EQ(notice.IsFormShow(), !isHeard);
    }
    EXPECT_EQ(requests(), "574, [(0, 1)], 2, [0, 1, 2]; ");
    result(1, 2, 0);
    reply(CMD_GetMaterialsNotice, int(Stone)); // about something else
    settle();
    EXPECT_FALSE(notice.Ctrl("Button_FastFinish").Get<ATTR_ENABLED>());
}

TEST_F(EquipStrongTest, ACardLiftsOnlyWhatIsBelowIt)
{
    CUIState& card = window(WND_EquipHighStrong);
    for (const auto& [id, level] : {std::pair{1, 7}, {2, 8}, {3, 0}}) put(id, Sword).level = level;
    put(4, Wings);
    put(5, Card);
    Open(WND_EquipHighStrong, 2);
    settle();
    press(card.Ctrl("Button_Bag"));
    const auto id = [&](int n) {
        return card.Ctrl("Static_StrongHighGrid", Numbered{"Bag_Grid_"}[n]).Get<ATTR_PARAM_INT64>();
    };
    EXPECT_EQ(std::tuple(id(1), id(2), id(3)), std::tuple(1, 3, -1));
    press(card.Ctrl("Button_Start"));
    EXPECT_EQ(requests(), "") << "nothing is chosen";
    const CtrlRef second = card.Ctrl("Static_StrongHighGrid", "Bag_Grid_2", "Button_Grid");
    press(second);
    press(second);
    settle();
    RoleData<OwnStall>().offers = {{3}};
    press(card.Ctrl("Button_Start"));
    EXPECT_TRUE(card.IsFormShow()) << "it is for sale there";
    RoleData<OwnStall>().offers.clear();
    settle();
    press(card.Ctrl("Button_Start"));
    EXPECT_EQ(asked("592"), "592, 3, 5, 0");
    EXPECT_TRUE(!card.IsFormShow() && window(WND_BagState).IsFormShow());
}
