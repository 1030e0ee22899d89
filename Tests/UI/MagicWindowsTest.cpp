// Soul stones for sale and in their bag, and the books about beads, famous pieces and the acupoints.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/UI/UIState/Magic/MagicWeapon.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Forging/ForgingData.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Magic/Acupoints.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/UI/Measure.h"
#include "Tests/World/Table.h"

using namespace test;

namespace {

class MagicWindowsTest : public ItemWindowTest {
protected:
    CUIState& open(WND id, int subject = 0)
    {
        Open(id, subject);
        settle();
        EXPECT_EQ(FaultsOf(*window(id).Form()), "");
        return window(id);
    }
    void forget() // what was asked until now
    {
        ModItem()->Request_OneKeyReEquip();
        for (std::string one = asked(); !one.empty() && one != "610"; one = asked()) continue;
    }
    static std::string text(const CtrlRef& ctrl) { return ctrl.Control() ? TextIn(*ctrl.Control()) : "-"; }
};

constexpr int kFirstLevel = 3'540;

} // namespace

TEST_F(MagicWindowsTest, StonesAreSetInPutTogetherAndBought)
{
    constexpr int toSetIn = 1;
    CUIState& store = open(WND_StoneStore, toSetIn);
    const CtrlRef own = store.Ctrl("StoneBag_List");
    EXPECT_EQ(own.Get<ATTR_LIST_NUM>(), 5);
    press(own["cell0"]["Stone_Grid_0"]);
    EXPECT_FALSE(IsShowing(WND_ToolTipState)) << "it is empty";

    for (int id = 1; id <= 2; ++id) put(id, kFirstLevel, 1, BAG_Stones);
    for (int id = 3; id <= 20; ++id) put(id, SoulStone, 1, BAG_Stones);
    Announce(UIEvent::UpdateItem);
    settle();
    EXPECT_EQ(own.Get<ATTR_LIST_NUM>(), 5);
    press(own["cell0"]["Stone_Grid_1"]);
    EXPECT_EQ(outcome([&] { pressTip(2); }), "确定要丢弃生命魂石·一级吗？") << "two are too few to become a better one";
    put(21, kFirstLevel, 1, BAG_Stones);
    Announce(UIEvent::UpdateItem);
    settle();
    EXPECT_EQ(own.Get<ATTR_LIST_NUM>(), 6);
    press(own["cell0"]["Stone_Grid_1"]);
    EXPECT_EQ(outcome([&] { pressTip(2); }), "三颗同样的魂石合为一颗生命魂石·二级，确定吗？");
    press(store.Ctrl("BuyStone_List", "cell0", "BuyStone"));
    settle();
    EXPECT_TRUE(IsShowing(WND_ECShopBox));
    Close(WND_ECShopBox);
    settle();

    const auto stays = [&] {
        reply(CMD_UpdateDiamondData, 0, std::vector<SlotDiamonds>());
        settle();
        return IsShowing(WND_StoneStore);
    };
    EXPECT_TRUE(stays()) << "that answers what he did before";
    press(own["cell0"]["Stone_Grid_1"]);
    EXPECT_TRUE(outcome([&] { pressTip(1); }).starts_with(std::to_string(CMD_TakeOnDiamond)));
    EXPECT_FALSE(stays());
}

TEST_F(MagicWindowsTest, EachQualityHasItsBeads)
{
    CUIState& book = open(WND_MagicBeadShow);
    EXPECT_EQ(text(book.Ctrl("Static_Quality")), "魔珠品质：普通");
    const std::string plain = text(book.Ctrl("Static_Attribute"));
    press(book.Ctrl("Button_ChoseType"));
    settle();
    press(book.Ctrl("ButtonRed_List1", "2", "ButtonName"));
    settle();
    EXPECT_EQ(text(book.Ctrl("Static_Quality")), "魔珠品质：精良");
    EXPECT_NE(text(book.Ctrl("Static_Attribute")), plain);
    press(book.Ctrl("Button_ChoseItem"));
    settle();
    press(book.Ctrl("ButtonRed_List2", "1", "ButtonName"));
    EXPECT_EQ(text(book.Ctrl("Static_Attribute")), "魔珠属性:经验魔珠，吞噬可增加魔珠经验1500");
}

TEST_F(MagicWindowsTest, TheBookKnowsWhoReadsIt)
{
    const struct {
        int job, sex;
        const char *dress, *weapon;
    } readers[] = {{1, 0, "布衣", "偃月战刀"}, {2, 1, "罗裙", "流火法杖"}};
    for (const auto& [job, sex, dress, weapon] : readers) {
        hero.SetPlayerJob(job);
        hero.SetSex(sex);
        CUIState& book = open(WND_AresState);
        press(book.Ctrl("Static_Ares", "Bag_Grid_2"));
        press(book.Ctrl("Static_Ares", "Button_Show"));
        EXPECT_NE(text(book.Ctrl("Static_Ares", "ScrollBar")).find(dress), std::string::npos);
        press(book.Ctrl("Button_Find"));
        EXPECT_EQ(text(book.Ctrl("Static_Find", "Static_choseboxItem")), weapon);
        EXPECT_NE(text(book.Ctrl("Static_Find", "ScrollBar")).find(weapon), std::string::npos);
        press(book.Ctrl("Button_Artifact"));
        EXPECT_EQ(text(book.Ctrl("Static_Artifact", "Static_choseboxItem")), "黄金屠龙");
        EXPECT_EQ(FaultsOf(*book.Form()), "");
    }
}

TEST_F(MagicWindowsTest, TheStepsToImmortality)
{
    constexpr int charm = 60'000'062, third = 10'300'001;
    put(1, charm, 2);
    RoleData<Acupoints>() = {.step = third, .chance = 30, .addedChance = 50, .hopeWait = 599, .sword = 7};
    CUIState& steps = open(WND_AcupointState);
    const CtrlRef stages = steps.Ctrl("Static_Acupoint_LeftFunction", "ScrollView_Rob");
    EXPECT_TRUE(stages["Button_Rob_3"].Get<ATTR_ENABLED>());
    EXPECT_FALSE(stages["Button_Rob_4"].Get<ATTR_ENABLED>());
    EXPECT_FALSE(stages["Button_Rob_5"].Get<ATTR_VISIBLE>());
    const CtrlRef details = steps.Ctrl("Static_Acupoint_Details"),
                  more = steps.Ctrl("Static_Acupoint_Include_Info_Black");
    EXPECT_EQ(text(details["Static_Rob_Sword_Value"]), "7/250");
    EXPECT_EQ(text(details["Static_Rob_Hope_CD_Value"]), "9分钟");
    EXPECT_EQ(text(steps.Ctrl("Static_Rob_CD_Value")), "就绪！");
    EXPECT_EQ(text(more["Static_Rob_Current_Random_Value"]), "45%") << "no more than this step allows";
    for (int n = 0; n < 3; ++n) press(more["Button_Add"]);
    EXPECT_EQ(text(more["Button_Rob_Prop"]["Static_Prop_Num"]), "2");
    EXPECT_FALSE(more["Button_Add"].Get<ATTR_ENABLED>());
}

TEST_F(MagicWindowsTest, BeadsAreSetInAndDevoured)
{
    constexpr int weapon = 1'713, first = 1'777, second = 1'780, beads = 1;
    CUIState& magic = open(WND_MagicWeapon);
    EXPECT_EQ(asked(), "14849");
    EXPECT_EQ(asked(), "14850");
    EXPECT_EQ(outcome([&] { press(magic.Ctrl("Static_WeaponAttribute", "Button_Input")); }), "请先佩戴法宝");
    reply(CMD_HandGetMagicItemData,
          std::vector<ItemRow>{{.id = 1, .tid = weapon, .circle = 3, .level = 1}, {.id = 2, .tid = first}});
    reply(CMD_HandGetMagicBagData, std::vector<ItemRow>{{.id = 5, .tid = second, .level = 1},
                                                        {.id = 6, .tid = first, .circle = 1},
                                                        {.id = 7, .tid = second, .circle = 2}});
    magic.OpenPage(beads);
    const CtrlRef bead = magic.Ctrl("Static_WeaponAdd", "Static_BagMagicBreadGrid", "Bag_Grid_1");
    press(bead);
    EXPECT_EQ(outcome([&] { pressTip(1); }), "14848, 1, 5, 2") << "into the first free slot";
    reply(CMD_HandTakeOnMagicItem, 0);
    EXPECT_EQ(asked(), "14849") << "where it was refused another one may go";
    press(bead);
    pressTip(2);
    settle();
    EXPECT_EQ(FaultsOf(*magic.Form()), "");
    EXPECT_TRUE(magic.Ctrl("Button_WeaponAdd").Get<ATTR_SELECTED>());
    const CtrlRef devour = magic.Ctrl("Static_BreadSwallow");
    EXPECT_EQ(outcome([&] { press(devour["Button_Swallow"]); }), "请先选择要吞噬的魔珠");
    press(devour["Button_ChoseSwallow"]);
    press(devour["Choseblackbox"]["Button_All"]);
    EXPECT_EQ(outcome([&] { press(devour["Button_Swallow"]); }), "14855, 1, 1, 5, [6]")
        << "neither itself nor a blue one";
}

TEST_F(MagicWindowsTest, WeaponsAreMadeOfWhatHeAllows)
{
    using Price = std::vector<ForgingData::Material>;
    constexpr int sand = 1'766;
    put(1, sand, 3).bound = 1;
    put(2, sand, 2);
    CUIState& magic = open(WND_MagicWeapon, MAGIC_Make);
    EXPECT_EQ(asked("573"), "573, [], 14, [1]");
    const CtrlRef page = magic.Ctrl("Static_WeaponCompose"), material = page["Process_Grid_Stuff0"];
    const auto isShort = [&] { return material["Static_HidePic"].Get<ATTR_PIC>() == GetUIPic(11'003); };
    press(page["Button_ChoseType"]);
    press(page["ButtonRed_List"]["1"]["ButtonName"]);
    reply(CMD_GetEquipItemConsume, 14, Price{{6, 0, 100, 3, 0}});
    settle();
    EXPECT_EQ(page["Static_Coin"].Caption(), "") << "it is the price of the type before";
    reply(CMD_GetEquipItemConsume, 14, Price{{0, sand, 4, 0, 5}, {6, 0, 5'000, 3, 0}});
    reply(CMD_GetEquipItemConsume, 2, Price{}); // another window has asked
    settle();
    EXPECT_EQ(page["Static_Coin"].Caption(), "5000");
    EXPECT_TRUE(isShort());
    forget();
    EXPECT_EQ(outcome([&] { press(page["Button_UseMaterial"]); }), "至少要使用一种材料");
    press(page["Button_UseBindMaterial"]);
    settle();
    press(MsgBoxState()->Ctrl("Button_Enter"));
    settle();
    EXPECT_FALSE(isShort());
    EXPECT_EQ(outcome([&] { press(page["Button_Make"]), press(page["Button_Make"]); }), "574, [], 14, [2, 1, 2]");
}

TEST_F(MagicWindowsTest, TwoTapsPayForWhatHeHasSeen)
{
    using Weapon = std::vector<ItemRow>;
    const Weapon weapon{{.id = 1, .tid = 1'713, .circle = 3, .level = 1}};
    CUIState& magic = open(WND_MagicWeapon);
    reply(CMD_HandGetMagicItemData, weapon);
    settle();
    const CtrlRef grows = magic.Ctrl("Static_WeaponAttribute"), beads = magic.Ctrl("Static_WeaponAdd");
    const auto twice = [&](const CtrlRef& button) { return last([&] { press(button), press(button); }); };
    EXPECT_EQ(twice(grows["Button_OneKeyInput"]), "14851, 2");
    EXPECT_EQ(twice(grows["Button_Break"]), "") << "he waits for the next level";
    reply(CMD_HandUpgradeMagicItem, 1);
    settle();
    reply(CMD_HandGetMagicItemData, weapon); // as he had asked before
    settle();
    EXPECT_EQ(twice(grows["Button_OneKeyInput"]), "") << "and has not seen it yet";
    reply(CMD_HandGetMagicItemData, Weapon{{.id = 1, .tid = 1'713, .circle = 3, .level = 2}});
    settle();
    EXPECT_EQ(twice(grows["Button_Break"]), "14858");
    magic.OpenPage(MAGIC_Beads);
    settle();
    EXPECT_EQ(twice(beads["Button_Call"]), "14854, 4, 2, 1, 0");
    reply(CMD_HandHunting, 0);
    settle();
    EXPECT_EQ(twice(beads["Button_Call"]), "14854, 4, 2, 1, 0") << "it was refused";
}

TEST_F(MagicWindowsTest, ABetterWeaponTakesThePlaceOfTheWornOne)
{
    constexpr int weapon = 1'713, fan = 1'714;
    put(1, fan).level = 60;
    CUIState& magic = open(WND_MagicWeapon, MAGIC_Change);
    const CtrlRef page = magic.Ctrl("Static_WeaponChange");
    EXPECT_EQ(asked(), "14849");
    EXPECT_EQ(asked(), "14850");
    reply(CMD_HandGetMagicItemData, std::vector<ItemRow>{{.id = 9, .tid = weapon, .circle = 3, .level = 50}});
    press(page["Static_BagMagicWeaponGrid"]["Bag_Grid_1"]["Button_Grid"]);
    pressTip(1);
    const auto gives = [&] { return page["Static_Attrib_PhyAttack1"].Caption(); };
    EXPECT_EQ(gives(), std::to_string(GetMagicWeaponAttribute(GROUP_PhyAttack, 3, 60, fan)));
    press(page["Button_Change"]);
    settle();
    put(2, Potion);
    TellItemsChanged();
    settle();
    forget();
    EXPECT_EQ(outcome([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "574, [(0, 1)], 15, []");
    FindItem(1)->level = 40;
    TellItemsChanged();
    settle();
    EXPECT_EQ(gives(), page["Static_Attrib_PhyAttack"].Caption());
    CObject_Bag::DeletePropByID(1);
    TellItemsChanged();
    settle();
    EXPECT_EQ(gives(), "");
    forget();
    EXPECT_EQ(outcome([&] { press(page["Button_Change"]); }), "请先放入要更换的法宝");
    EXPECT_EQ(outcome([] { MagicWeapon()->OnGetMagicWeaponChangeConsume(7); }), "573, [(0, 7)], 15, []");
}

TEST_F(MagicWindowsTest, ASecondBeadIsSeenWhileThereIsOne)
{
    CUIState& magic = open(WND_MagicWeapon, MAGIC_Beads);
    const CtrlRef second = magic.Ctrl("Static_WeaponAdd", "Button_SubMagicBead");
    reply(CMD_HandGetMagicBagData, std::vector<ItemRow>{{.id = 5, .tid = 1'777, .bound = 1}});
    EXPECT_FALSE(second.Get<ATTR_VISIBLE>());
    MagicWeapon()->ShowSubBread(5);
    EXPECT_TRUE(second.Get<ATTR_VISIBLE>());
    EXPECT_NE(second["Pic_Bind"].Get<ATTR_PIC>(), "") << "it is locked";
    press(second);
    pressTip(1);
    EXPECT_FALSE(second.Get<ATTR_VISIBLE>());
}

TEST_F(MagicWindowsTest, AServerMaySayTooMuch)
{
    constexpr int bead = 1'777, unknown = 99'999;
    expectLog("Client Item Temlate Data Different");
    CUIState& magic = open(WND_MagicWeapon, MAGIC_Beads);
    const CtrlRef page = magic.Ctrl("Static_WeaponAdd"), bag = page["Static_BagMagicBreadGrid"];
    std::vector<ItemRow> rows(500, {.tid = bead});
    for (int64_t id = 1; ItemRow & row : rows) row.id = id++;
    rows[1].tid = unknown;
    reply(CMD_HandGetMagicBagData, rows);
    rows.resize(7);
    rows[0].tid = 1'713;
    reply(CMD_HandGetMagicItemData, rows);
    reply(CMD_HandHuntingResult, std::vector{-1, 9, 5}, 1, 0);
    settle();
    EXPECT_EQ(FaultsOf(*magic.Form()), "");
    EXPECT_EQ(text(bag["Bag_Grid_2"]["Text_Name"]), "");
    EXPECT_EQ(text(bag["Bag_Grid_28"]["Text_Name"]), "灵珠");
    EXPECT_TRUE(page["Button_Level5"].Get<ATTR_ENABLED>());
    EXPECT_FALSE(page["Button_Level4"].Get<ATTR_ENABLED>());
}

// Where "use" only leads to this window.
TEST_F(MagicWindowsTest, AChosenWeaponIsPutOn)
{
    constexpr int weapon = 1'713;
    table<_DBC_ITEM_SPECIAL>(TBL_item_special, {"1713\t1\tOnSpecialItemMagicWeapon\t0"});
    put(1, weapon).bound = 1;
    hero.SetCircle(1);
    CUIState& magic = open(WND_MagicWeapon, MAGIC_Make);
    press(magic.Ctrl("Static_WeaponCompose", "Static_BagMagicWeaponGrid", "Bag_Grid_1", "Button_Grid"));
    forget();
    EXPECT_EQ(outcome([&] { pressTip(1); }), "530, 1, 0, 0");
}
