// The large window of forging: every operation from the choice of its pieces to the request.
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIState/Bag/EquipSelectState.h"
#include "Engine/UI/UIState/Forging/EquipForgingExState.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

enum { Cloak = 3120, Ghost = 3140, Feather = 3514, Upgradable = 3520, Steps = 3522, BetterSteps, Warded = 3546 };
using Price = std::vector<ForgingData::Material>;

class ForgingTest : public ItemWindowTest {
protected:
    ForgingTest() { CObject_Bag::GetBag(BAG_Main)->SetActiveNum(56); }

    void make(MAKE what, int page = 0)
    {
        Open(WND_EquipForgingExState, int(what), page);
        settle();
    }
    void pick(const char* panel, const char* slot) // the first that fits
    {
        press(forging.Ctrl(panel, slot));
        settle();
        press(EquipSelectState()->Ctrl("View_Equip", "Row0", "Equip_1"));
        settle();
    }
    std::string requests()
    {
        std::string all;
        pass(0.1);
        ModItem()->Request_OneKeyReEquip();
        for (std::string one = asked(); !one.empty() && one != "610"; one = asked()) all += one + "; ";
        return all;
    }
    CUIState& forging = window(WND_EquipForgingExState);
};

} // namespace

TEST_F(ForgingTest, EachOperationAsksForWhatLiesThere)
{
    hero.SetCircle(2);
    CObject_Item& special = put(1, Upgradable);
    special.level = 5;
    special.special = 5 | 9 << 16;
    put(2, Cloak), put(3, Cloak);
    put(4, Ghost), put(5, Ghost);
    put(6, Steps), put(7, BetterSteps);
    put(8, SteelSword);
    for (int64_t id = 21; id <= 24; ++id) put(id, Feather);
    put(30, Warded, 4, BAG_Stones);
    struct Case {
        MAKE make;
        const char *panel, *slots, *button, *asked;
    };
    const char *equip = "Process_Grid_Equip", *other = "Process_Grid_SubEquip";
    const std::string both = std::string(equip) + " " + other, turned = std::string(other) + " " + equip;
    const Case cases[] = {
        {MAKE_Upgrade, "Static_Equip&Static_Equipment_Upgrade", equip, "Button_Start",
         "573, [(0, 1)], 1, []; 574, [(0, 1)], 1, [0, 0, 2]; "},
        {MAKE_Strengthen, "Static_Equip&Static_Equipment_Strong", equip, "Button_Start",
         "573, [(0, 1)], 2, []; 574, [(0, 1)], 2, [0, 0, 2]; "},
        {MAKE_Identify, "Static_Equip&Static_Equipment_Identify", equip, "Button_Start",
         "573, [(0, 8)], 3, []; 574, [(0, 8)], 3, [0, 2]; "},
        {MAKE_Circle, "Static_Equip&Static_Equipment_Forge", equip, "Button_Start",
         "573, [(0, 8)], 6, []; 574, [(0, 8)], 6, [0, 2]; "},
        {MAKE_Wings, "Static_Compose&Static_Wing", "", "Button_Compose",
         "573, [], 5, [1]; 574, [(0, 22), (0, 23), (0, 24)], 5, [1, 0, 0, 2]; "},
        {MAKE_SkillBook, "Static_Compose&Static_Item", "", "Button_Compose",
         "573, [], 8, [1, 1]; 574, [], 8, [1, 1, 1, 0, 0, 2]; "},
        {MAKE_Stone, "Static_Compose&Static_StoneCompose", "", "Button_Compose",
         "573, [], 9, [3541]; 574, [], 9, [3541, 0, 0, 2]; "},
        {MAKE_FusedStone, "Static_Compose&Static_StoneCompose", "", "Button_Compose",
         "573, [], 22, [3544]; 574, [], 22, [3544, 0, 0, 2]; "},
        {MAKE_Material, "Static_Compose&Static_Item", "", "Button_Compose",
         "573, [], 8, [4, 1]; 574, [], 8, [4, 1, 1, 0, 0, 2]; "},
        {MAKE_Bead, "Static_Compose&Static_Item", "", "Button_Compose",
         "573, [], 8, [0, 1]; 574, [], 8, [0, 1, 1, 0, 0, 2]; "},
        {MAKE_Medal, "Static_Compose&Static_Item", "", "Button_Compose",
         "573, [], 8, [3, 1]; 574, [], 8, [3, 1, 1, 0, 0, 2]; "},
        {MAKE_MoveFashion, "Static_Move&Static_CommonMove", both.c_str(), "Button_Move",
         "573, [(0, 2), (0, 3)], 21, []; 574, [(0, 2), (0, 3)], 21, [0, 2]; "},
        {MAKE_MoveFootprint, "Static_Move&Static_CommonMove", both.c_str(), "Button_Move",
         "574, [(0, 6), (0, 7)], 20, [0, 2]; "},
        {MAKE_MoveSpecial, "Static_Move&Static_CommonMove", both.c_str(), "Button_Move",
         "573, [(0, 8)], 11, []; 574, [(0, 8), (0, 1)], 11, [0, 2]; "},
        {MAKE_MoveStrength, "Static_Move&Static_CommonMove", turned.c_str(), "Button_Move",
         "573, [(0, 8), (0, 1)], 23, []; 574, [(0, 8), (0, 1)], 23, [0, 2]; "},
        {MAKE_ReplacePhantom, "Static_Move&Static_MagicWeapon", both.c_str(), "Button_Replace",
         "574, [(0, 4), (0, 5)], 13, [0, 2]; "},
        {MAKE_ReplaceStone, "Static_Move&Static_Stone", "Process_Grid_Stuff", "Button_Replace",
         "574, [(0, 30)], 10, [3547, 4]; "},
        {MAKE_ClearSpecial, "Static_Move&Static_CommonClear", equip, "Button_Clear",
         "573, [(0, 1)], 12, []; 574, [(0, 1)], 12, [0, 2]; "},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.make);
        make(c.make);
        if (*c.slots) {
            std::istringstream slots(c.slots);
            for (std::string slot; slots >> slot;) pick(c.panel, slot.c_str());
            reply(CMD_GetEquipItemConsume, MakeOf(c.make).code, Price{});
        } else {
            reply(CMD_GetItemCompositeComsume, MakeOf(c.make).code, 0, 0,
                  std::vector<std::tuple<int, int, int>>{{0, Ruby, 1}}, Price{{0, Feather, 3, 10, 0}});
            settle();
        }
        press(forging.Ctrl(c.panel, c.button));
        settle();
        if (MsgBoxState()->IsFormShow()) press(MsgBoxState()->Ctrl("Button_Enter"));
        settle();
        press(forging.Ctrl(c.panel, c.button)); // before he has seen what came of it
        settle();
        EXPECT_FALSE(MsgBoxState()->IsFormShow());
        EXPECT_EQ(requests(), c.asked);
        reply(CMD_EquipOptypeResult, int64_t(0), MakeOf(c.make).code, 0);
        forging.HideForm();
        settle();
    }
}

TEST_F(ForgingTest, EachPageHasItsOwnPriceAndChoices)
{
    CUIState& strong = window(WND_EquipStrong);
    put(1, Sword), put(2, SteelSword);
    make(MAKE_Strengthen);
    const char* panel = "Static_Equip&Static_Equipment_Strong";
    pick(panel, "Process_Grid_Equip");
    reply(CMD_GetEquipStrongInfo, 1111, Price{{PRICE_Coins, 0, 70, 0, 0}});
    press(forging.Ctrl("Button_UseIngot"));
    Open(WND_EquipStrong);
    settle();
    reply(CMD_GetEquipStrongInfo, 2222, Price{}); // nobody here has asked
    settle();
    EXPECT_EQ(forging.Ctrl(panel, "Static_Strong_Rate").Caption(), "强化概率:11.11%");
    EXPECT_EQ(forging.Ctrl(panel, "Static_Need_Coin").Caption(), "需要金币：70");
    strong.HideForm();
    settle();

    press(forging.Ctrl("Button_Compose"));
    press(forging.Ctrl("Pic_Function", "Button_Function_7"));
    for (const int made : {int(Cloak), int(Ruby)}) // wings, then a medal
        reply(CMD_GetItemCompositeComsume, 8, 0, 0, std::vector<std::tuple<int, int, int>>{{0, made, 1}},
              Price{{0, Feather, 3, 10, 0}});
    settle();
    requests();
    const CtrlRef compose = forging.Ctrl("Static_Compose&Static_Item", "Button_Compose");
    for (int taps = 0; taps < 2; ++taps) press(compose);
    EXPECT_EQ(requests(), "574, [], 8, [3, 1, 1, 0, 0, 2]; ") << "medals take no ingots";
    reply(CMD_EquipOptypeResult, int64_t(0), 8, 0);
    settle();
    press(compose);
    EXPECT_NE(requests(), "");
}

TEST_F(ForgingTest, APieceStaysInItsSlotAsLongAsHeHasIt)
{
    const char *panel = "Static_Move&Static_CommonMove", *slot = "Process_Grid_Equip";
    put(1, Cloak);
    put(2, Potion, 5);
    make(MAKE_MoveFashion);
    pick(panel, slot);
    const auto lies = [&] {
        TellItemsChanged();
        settle();
        return forging.Ctrl(panel, slot).Get<ATTR_PARAM_INT64>();
    };
    FindItem(2)->count = 1;
    EXPECT_EQ(lies(), 1);
    EXPECT_EQ(outcome([&] { press(forging.Ctrl(panel, "Button_Move")); }), "请先放入装备");
    CObject_Bag::DeletePropByID(1);
    AskAgain(); // the line is back: what he wears may come after the bag
    lies();
    put(1, Cloak);
    EXPECT_EQ(lies(), 1);
    pass(5);
    CObject_Bag::DeletePropByID(1);
    EXPECT_EQ(lies(), -1);

    panel = "Static_Move&Static_CommonClear";
    put(3, Upgradable).special = 5 | 9 << 16;
    make(MAKE_ClearSpecial);
    pick(panel, slot);
    EXPECT_EQ(lies(), 3);
    FindItem(3)->special = 0;
    EXPECT_EQ(lies(), -1) << "it is cleared";
}

TEST_F(ForgingTest, TheKindOfBooksStaysWhileHeMakesSomethingElse)
{
    make(MAKE_SkillBook, 1);
    press(forging.Ctrl("Static_Compose&Static_Item", "Button_More"));
    for (const char* other : {"Button_Function_5", "Button_Function_2"}) press(forging.Ctrl("Pic_Function", other));
    EXPECT_EQ(requests(), "573, [], 8, [2, 4]; 573, [], 8, [4, 1]; 573, [], 8, [2, 4]; ");
}

TEST_F(ForgingTest, WhatIsAskedAboutMustStillBeThere)
{
    const char* panel = "Static_Move&Static_CommonMove";
    put(1, Upgradable).special = 5 | 9 << 16;
    put(2, SteelSword);
    make(MAKE_MoveSpecial);
    for (const char* slot : {"Process_Grid_Equip", "Process_Grid_SubEquip"}) pick(panel, slot);
    reply(CMD_GetItemCompositeComsume, MakeOf(MAKE_MoveSpecial).code, 0, 0, std::vector<std::tuple<int, int, int>>{},
          Price{{PRICE_Coins, 0, 70, 0, 0}});
    settle();
    EXPECT_EQ(forging.Ctrl("Static_Move", "Static_Need_Coin").Caption(), "需要金币：70");
    press(forging.Ctrl(panel, "Button_Move"));
    settle();
    CObject_Bag::DeletePropByID(1);
    requests();
    EXPECT_EQ(outcome([this] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "请先放入装备");
}

TEST_F(ForgingTest, StrengthThatMovesIsSeenBefore)
{
    const char* panel = "Static_Move&Static_CommonMove";
    put(1, Upgradable).level = 5;
    put(2, SteelSword);
    make(MAKE_MoveStrength);
    for (const char* slot : {"Process_Grid_SubEquip", "Process_Grid_Equip"}) pick(panel, slot);
    press(forging.Ctrl(panel, "Process_Grid_Result"));
    settle();
    const std::string title = TextIn(*window(WND_ToolTipOtherState).Ctrl("TXT_Title").Control());
    EXPECT_TRUE(title.ends_with("+5")) << title;
}
