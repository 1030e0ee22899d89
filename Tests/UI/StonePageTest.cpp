// The pages of soul stones in the character panel and in its twin, and what is done with a player who is in sight.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/OtherPlayer/HeadActor.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/World/ObjectManager.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/UI/Measure.h"

using namespace test;

namespace {

constexpr int kStonePage = 3;
constexpr int kPlain = 3206, kFullyGrown = 3208;
using Stones = std::vector<SlotDiamonds>;

class StonePageTest : public ItemWindowTest {
protected:
    StonePageTest()
    {
        hero.SetLevel(50);
        put(1, Sword, 1, BAG_Equipment);
        GetHeroSystem()->AddHero({.id = id, .name = "{云儿}"});
        GetHeroSystem()->PutOn(*GetHeroSystem()->GetHero(id), know(2, Robe));
    }
    void set(int owner, const Stones& stones)
    {
        reply(CMD_UpdateDiamondData, owner, stones);
        settle();
    }
    void open()
    {
        Open(WND_RoleState, kStonePage);
        settle();
        while (asked() != "59, " + std::to_string(hero.GetServerID())) {}
    }
    static CtrlRef hole(CUIState& window, int n)
    {
        return window.Ctrl("Static_SoulStone", Numbered{"Pic_Stone"}[n], "Bag_Stone");
    }
    static bool isEmpty(const CtrlRef& hole) { return !hole["Static_Grid"].Get<ATTR_PIC>().starts_with("ArtRes/icon"); }
    static std::string text(CUIState& window, const char* control)
    {
        return TextIn(*window.Ctrl("Static_SoulStone", control).Control());
    }
    void choose(CUIState& window, int n) // whose stones
    {
        press(window.Ctrl("Static_SoulStone", "Button_Choose_Hero"));
        settle();
        press(window.Ctrl("Static_SoulStone", "List_Hero", std::to_string(n), "ButtonName"));
        settle();
    }
    std::string requestOf(int what, int owner, int slot, int hole, const char* stone = "") const
    {
        std::string request = std::to_string(what);
        for (const int value : {owner, slot, hole}) request += ", " + std::to_string(value);
        return request + stone + ", " + std::to_string(id);
    }
    const int id = hero.GetID(); // his companion's, too: each kind has numbers of its own
    CUIState &own = window(WND_RoleState), &other = window(WND_OtherPlayerState);
};

} // namespace

TEST_F(StonePageTest, StonesGoInAndOutOfWhoeversPieceIsShown)
{
    EXPECT_EQ(outcome([] { OnUseStone(9); }), requestOf(CMD_TakeOnDiamond, 0, 0, 0, ", 9"))
        << "the player's, before the page was ever opened";
    EXPECT_EQ(outcome([] { OnUseStone(8); }), requestOf(CMD_TakeOnDiamond, 0, 0, 1, ", 8")) << "the first is coming";
    set(0, {{0, {kPlain, kFullyGrown}}});
    open();
    EXPECT_EQ(FaultsOf(*own.Form()), "");
    EXPECT_EQ(text(own, "Text_Name"), "木剑");
    EXPECT_TRUE(!isEmpty(hole(own, 1)) && isEmpty(hole(own, 2)));
    EXPECT_EQ(GetHasEquipUIPos(), 0);

    press(hole(own, 0));
    EXPECT_EQ(outcome([&] { pressTip(2); }), requestOf(CMD_UpgradeDiamond, 0, 0, 0));
    const auto mayUpgrade = [&] {
        press(hole(own, 0));
        settle();
        const bool may = window(WND_ToolTipState).Ctrl("Function", "Tooltip_Function_2").Get<ATTR_VISIBLE>();
        manager.HideState(WND_ToolTipState);
        settle();
        return may;
    };
    EXPECT_FALSE(mayUpgrade()) << "he hasn't seen the better one";
    press(hole(own, 1));
    settle();
    EXPECT_FALSE(window(WND_ToolTipState).Ctrl("Function", "Tooltip_Function_2").Get<ATTR_VISIBLE>()) << "fully grown";
    EXPECT_EQ(outcome([&] { pressTip(1); }), requestOf(CMD_TakeOffDiamond, 0, 0, 1));
    set(0, {{0, {kPlain, kFullyGrown}}});
    EXPECT_TRUE(mayUpgrade());

    set(1, {{1, {0, kPlain}}});
    choose(own, 1);
    EXPECT_EQ(text(own, "Pic_ChooseHeroName"), "{云儿}");
    EXPECT_EQ(text(own, "Text_Name"), "") << "he has no weapon";
    press(own.Ctrl("Static_SoulStone", "Button_Equip_1"));
    EXPECT_EQ(text(own, "Text_Name"), "布衣");
    EXPECT_EQ(outcome([] { OnUseStone(9); }), requestOf(CMD_TakeOnDiamond, 1, 1, 0, ", 9"));
    set(1, {{1, {kPlain, kPlain, kPlain, kPlain, kPlain}}});
    EXPECT_EQ(outcome([] { OnUseStone(9); }), "") << "it is full";
}

TEST_F(StonePageTest, AnotherPlayersStonesAreAskedForAndNeverMixed)
{
    RoleData<OtherPlayer>() = {{.level = 50, .stonePower = 60, .heroStonePower = 40}, "阿木"};
    Append(RoleData<KnownItems>().targetPlayerItems, {{.id = 50, .tid = Ring, .count = 1, .slot = 1}});
    Open(WND_OtherPlayerState);
    settle();
    other.OpenPage(kStonePage);
    EXPECT_EQ(asked(), "52245, '阿木'");
    EXPECT_EQ(asked(), "52996, '阿木', 0");
    reply(CMD_GetOtherDiamondData, 0, Stones{{8, {kPlain}}, {99, {kPlain}}});
    settle();
    EXPECT_TRUE(isEmpty(hole(other, 0)));
    press(other.Ctrl("Static_SoulStone", "Button_Equip_8"));
    EXPECT_FALSE(isEmpty(hole(other, 0)));
    EXPECT_EQ(text(other, "Text_Name"), "蓝玉戒") << "his second one";
    EXPECT_EQ(text(other, "CountDown"), "60");
    EXPECT_EQ(FaultsOf(*other.Form()), "");
    choose(other, 1);
    EXPECT_EQ(asked(), "52996, '阿木', 1");
    EXPECT_TRUE(isEmpty(hole(other, 0)));
    EXPECT_EQ(text(other, "CountDown"), "40");
    Announce(UIEvent::AskAgain); // the line was lost
    Open(WND_OtherPlayerState);  // he is told of the same player
    settle();
    EXPECT_EQ(text(other, "CountDown"), "40") << "he reads on";
}
