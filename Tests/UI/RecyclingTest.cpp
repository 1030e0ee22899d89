// What goes back for an award, how a thing would look, and what one gets for rating the game.
#include "Engine/UI/UIState/Forging/ForgingPage.h"
#include "Engine/UI/UIState/Forging/MagicGeneralState.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

enum { Wings = 3531, Cloak = 3533, Ghost = 3534, OldSword = 3560, Relic = 3565, Bridle, Steps = 3522, Tower = 1713 };

class RecyclingTest : public ItemWindowTest {
protected:
    RecyclingTest() { CObject_Bag::GetBag(BAG_Main)->SetActiveNum(56); }
    std::string handIn()
    {
        const std::string told = outcome([&] { press(recycling.Ctrl("Button_GetNormalAward")); });
        reply(CMD_EquipOptypeResult, int64_t(0), 0, 1);
        settle();
        return told;
    }
    CUIState& recycling = window(WND_MagicGeneralState);
};

} // namespace

TEST_F(RecyclingTest, WhatHeTicksGoesExceptWhatHeKeeps)
{
    put(1, SteelSword), put(2, OldSword), put(3, Potion, 5);
    put(4, SteelSword).level = 6;
    put(5, SteelSword).circle = 1;
    put(6, Relic).level = 9;
    Open(WND_MagicGeneralState, 1);
    settle();
    EXPECT_EQ(TextIn(*recycling.Ctrl("Button_Level2", "Text_infor").Control()), "45级(2)");
    EXPECT_EQ(handIn(), "14355, 1, 0, [1, 6]") << "the old sword needs level 46";
    press(recycling.Ctrl("Button_Level2"));
    EXPECT_EQ(handIn(), "14355, 1, 0, [1, 2, 6]");
    press(recycling.Ctrl("Button_Job1"));
    EXPECT_EQ(handIn(), "14355, 1, 0, [6]");
    press(recycling.Ctrl("Button_Job1"));

    press(recycling.Ctrl("Pic_GeneralBag", "Row0", "Button_Goods_1"));
    pressTip(1);
    EXPECT_EQ(MagicGeneralState()->GetQuestGoodsUIPos(SteelSword), 1);
    EXPECT_EQ(handIn(), "14355, 1, 0, [2, 6]");
    CObject_Bag::MoveItem(*FindItem(2), BAG_Equipment); // he puts it on
    EXPECT_EQ(handIn(), "14355, 1, 0, [6]");
    EXPECT_EQ(outcome([] { MagicGeneralState()->GetAward(CMagicGeneralState::AWARD_Double); }), "14355, 2, 0, [6]");
    EXPECT_EQ(outcome([] { MagicGeneralState()->Break(); }), "14381, [6]");
    put(8, Relic);
    TellItemsChanged();
    settle();
    EXPECT_EQ(handIn(), "14355, 1, 0, [6]") << "he has only just found the other one";
    CObject_Bag::DeletePropByID(6);
    EXPECT_EQ(handIn(), "14355, 1, 0, [8]");
    CObject_Bag::DeletePropByID(8);
    EXPECT_EQ(handIn(), "请先放入装备");
}

// One answer alone tells of it, before or after the pieces go.
TEST_F(RecyclingTest, OnceAllHasGoneTheRestIsListed)
{
    constexpr int most = 99;
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(196);
    for (int64_t id = 1; id <= most + 2; ++id) put(id, Relic);
    Open(WND_MagicGeneralState);
    settle();
    const auto going = [&] { return recycling.Ctrl("Text_Count").Caption(); };
    press(recycling.Ctrl("Pic_GeneralBag", "Row0", "Button_Goods_1"));
    pressTip(1);
    EXPECT_EQ(going(), "99");
    press(recycling.Ctrl("Button_GetNormalAward"));
    reply(CMD_ZhuMoJieZhen, 1);
    settle();
    for (int64_t id = 2; id <= most + 1; ++id) CObject_Bag::DeletePropByID(id);
    TellItemsChanged();
    settle();
    EXPECT_EQ(going(), "1");

    CObject_Bag::ClearBag(BAG_Main); // the line was lost: his things are told anew
    press(recycling.Ctrl("Button_Job1"));
    for (const int64_t id : {1, most + 2}) put(id, Relic);
    TellItemsChanged();
    press(recycling.Ctrl("Button_Job1"));
    EXPECT_EQ(going(), "1") << "what he took out stays out";
}

TEST_F(RecyclingTest, APreviewShowsTheThingAndNothingOfTheOneBefore)
{
    put(1, SteelSword, 1, BAG_Equipment);
    CUIState& preview = window(WND_EquipPreviewState);
    const struct {
        int tid;
        std::string shows;
    } cases[] = {{Ghost, "body weapon "},
                 {Steps, "body weapon steps "},
                 {Cloak, "body "},
                 {Bridle, "ride "},
                 {Wings, "body wings "},
                 {Tower, "tower "},
                 {Potion, ""}};
    for (const auto& [tid, shows] : cases) {
        Open(WND_EquipPreviewState, tid);
        settle();
        std::string seen;
        for (const auto& [control, name] : {std::pair("Pic_Model&Pic_Role_Model", "body "),
                                            {"Pic_Model&Pic_Role_Model_Weapon", "weapon "},
                                            {"Pic_Model&Pic_Role_Model_Swing", "wings "},
                                            {"Static_Ride_Modle", "ride "},
                                            {"Pic_MagicWeapon", "tower "}})
            if (preview.Ctrl(control).Get<ATTR_SPRITE>()) seen += name;
        if (preview.Ctrl("Foot_80001a").Get<ATTR_ANI_PLAY>()) seen += "steps ";
        EXPECT_EQ(seen, shows) << tid;
    }
}

TEST_F(RecyclingTest, ARatingIsToldToTheServer)
{
    CUIState& rating = window(WND_EvaluateState);
    auto& awards = RoleData<Evaluation>().awards;
    for (const size_t count : {4u, 10u}) {
        awards.assign(count, {Potion, 2, {}});
        Open(WND_EvaluateState);
        settle();
        EXPECT_EQ(rating.Ctrl("AwardItem_Static").Get<ATTR_OFFSET_X>(), count == 10 ? 0 : 83);
        const char* button = count == 10 ? "Button_Close" : "Button_GoTo";
        EXPECT_EQ(outcome([&] { press(rating.Ctrl(button)); }), count == 10 ? "14484, 2" : "14484, 1");
        EXPECT_FALSE(rating.IsFormShow());
    }
}

TEST(ForgingPriceTest, AnAutomaticMakingHasItsOwn)
{
    const ForgingData price{
        .materials = {{PRICE_Coins, 0, 500, 3, 0}, {PRICE_Coins, 0, 70, 4, 0}, {PRICE_Ingots, 0, 9, 4, 0}}};
    EXPECT_EQ(SumOf(price, PRICE_Coins), 500);
    EXPECT_EQ(SumOf(price, PRICE_Coins, true), 70);
    EXPECT_EQ(SumOf(price, PRICE_Ingots, true), 9);
}
