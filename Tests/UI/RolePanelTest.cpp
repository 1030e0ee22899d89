// The character panel and its twin for other players: their pages, and the first one of both.
#include "ClientNet/Source/CommandTable.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Role/RoleSheet.h"
#include "Game/Object/Trade/TradeData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kRoleTab = 0, kRideTab = 1, kStoneTab = 3;

class RolePanelTest : public ItemWindowTest {
protected:
    static CtrlRef slot(CUIState& window, int n)
    {
        return window.Ctrl("Static_Role", "Static_Role_Left", Numbered{"Button_Equip_"}[n]);
    }
    static std::string line(CUIState& window, const char* control)
    {
        return TextIn(*window.Ctrl("Static_Role", "Static_Role_Right", control).Control());
    }
    // What comes of a look at somebody.
    void look(int job, int level, const std::vector<ItemRow>& worn, const char* guild = "")
    {
        Reply(CMD_LookOtherInfo, job, 0, level, 0, guild, 900, 80, 0, 0, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12,
              13, 14, 15, 16, 17, 18, 0, 0, 0, 0, 0, 11, 0, 0, 0, 0, 0, 0.125f, 0.f, 0.f, 0.f, 0.f, 0.f, 0, 0, 0, 0, 5,
              1250, 7, worn);
        settle();
    }
    void doubleTap(const CtrlRef& ctrl)
    {
        press(ctrl);
        press(ctrl);
    }
    CUIState &own = window(WND_RoleState), &other = window(WND_OtherPlayerState);
};

} // namespace

TEST_F(RolePanelTest, APageThatMayNotOpenLeavesTheOthersAsTheyAre)
{
    hero.SetLevel(39);
    Open(WND_RoleState, kRideTab);
    settle();
    EXPECT_EQ(own.PageNumber(), kRideTab);
    Open(WND_RoleState, kStoneTab);
    EXPECT_EQ(notice(), "达到0转44级后开启");
    press(own.Ctrl("Button_Wraithstone"));
    EXPECT_EQ(notice(), "达到0转44级后开启");
    EXPECT_EQ(own.PageNumber(), kRideTab);
    EXPECT_TRUE(own.Ctrl("Static_Ride").Get<ATTR_VISIBLE>());
    manager.HideState(WND_RoleState);
    settle();
    Open(WND_RoleState);
    EXPECT_EQ(own.PageNumber(), kRoleTab) << "each showing begins there";
}

TEST_F(RolePanelTest, WhatHeWearsIsTakenOffAndPutOnHere)
{
    put(1, Sword, 1, BAG_Equipment).durability = 0;
    hero.m_Attrib.nMinPhyAttack = 4, hero.m_Attrib.nMaxPhyAttack = 8;
    hero.m_Attrib.lExp = 150, hero.m_Attrib.nCombat2 = -150;
    Open(WND_RoleState);
    settle();
    EXPECT_TRUE(asked().starts_with("59, "));
    EXPECT_EQ(slot(own, 1).Get<ATTR_PARAM_INT64>(), 1);
    EXPECT_EQ(slot(own, 2).Get<ATTR_PARAM_INT64>(), -1);
    EXPECT_EQ(line(own, "Attr_Attack"), "物攻 4-8");
    EXPECT_EQ(line(own, "Attr_CriticalDamage"), "暴伤 -1");
    EXPECT_EQ(line(own, "Attr_Exp"), "经验 150/0（0.00%）");
    EXPECT_EQ(line(own, "Attr_Guild"), "行会 无");

    EXPECT_EQ(outcome([&] { doubleTap(slot(own, 1)); }), "546, 1");
    press(slot(own, 1));
    pressTip(2);
    EXPECT_EQ(question(), "为木剑投保，死亡时就不会掉落。每次3元宝。");

    put(2, Ring);
    press(slot(own, 9));
    settle();
    EXPECT_TRUE(manager.IsFormShow(WND_EquipSelectState));
}

TEST_F(RolePanelTest, HisMarksTurnBeforeTheServerAnswers)
{
    hero.m_Attrib.nSocialMask = 1 << 18;
    Open(WND_RoleState);
    settle();
    asked();
    const auto isShown = [&](const char* what) {
        return own.Ctrl("Static_Role", "Static_Role_Left", what, "Pictrue_check").Get<ATTR_VISIBLE>();
    };
    EXPECT_TRUE(isShown("Button_HideCloth") && !isShown("Button_HideWeapon"));
    press(own.Ctrl("Static_Role", "Static_Role_Left", "Button_HideWeapon"));
    EXPECT_TRUE(isShown("Button_HideWeapon"));
    EXPECT_EQ(asked(), "593, 1");
}

TEST_F(RolePanelTest, EachLookAtSomebodyBeginsAnew)
{
    const std::vector<ItemRow> ring{{.id = 50, .tid = Ring, .count = 1, .slot = 1}};
    Reply(CMD_LookRankingsPlayerInfo, "{阿木}", 2, 1, 62, 1, "青云", 900, 80, 0, 0, 0, 1, ring);
    settle();
    EXPECT_EQ(line(other, "Attr_Name"), "｛阿木｝");
    EXPECT_TRUE(other.Ctrl("Static_Role", "Static_Role_Right", "Pic_Cover").Get<ATTR_VISIBLE>());
    other.OpenPage(kRideTab);
    EXPECT_EQ(other.PageNumber(), kRoleTab) << "a ranking doesn't tell of his ride";
    EXPECT_EQ(slot(other, 12).Get<ATTR_PARAM_INT64>(), 50);

    RoleData<OtherDiamonds>().value = 7;
    ModItem()->Reqeust_LookOtherInfo("如意");
    look(1, 39, {});
    EXPECT_EQ(line(other, "Attr_Name"), "如意");
    EXPECT_EQ(line(other, "Attr_Guild"), "行会 无");
    EXPECT_EQ(line(other, "Attr_MagicHit"), "魔法命中 12.50%");
    EXPECT_EQ(line(other, "Attr_CriticalDamage"), "暴伤 12");
    EXPECT_EQ(slot(other, 12).Get<ATTR_PARAM_INT64>(), -1);
    const OtherPlayer& seen = RoleData<OtherPlayer>();
    EXPECT_EQ((std::array{seen.hp, seen.maxMp, seen.minPhyAttack, seen.maxMagicDefense, seen.dodge, seen.curse}),
              (std::array{1, 4, 5, 14, 16, 18}));
    EXPECT_EQ(RoleData<OtherDiamonds>().value, 0);
    for (const char* name : {"阿木", "小青"}) ModItem()->Reqeust_LookOtherInfo(name), pass(2);
    look(2, 60, {});
    EXPECT_EQ(line(other, "Attr_Name"), "如意") << "his last wish isn't answered yet";
    look(1, 39, {});
    EXPECT_EQ(line(other, "Attr_Name"), "小青");
    const auto lineIsBack = [&] { Announce(UIEvent::AskAgain), settle(); };
    EXPECT_EQ(last(lineIsBack), "590, '小青'");
    look(1, 39, {});
    other.OpenPage(kRideTab);
    lineIsBack();
    look(1, 39, {});
    EXPECT_EQ(other.PageNumber(), kRideTab) << "he reads on";
    other.OpenPage(kStoneTab);
    EXPECT_EQ(notice(), "对方还没有开启这个系统");

    std::vector<ItemRow> rings(40, {.id = 51, .tid = Ring, .count = 1});
    rings.back().id = 52;
    look(9, 39, rings);
    EXPECT_EQ(line(other, "Attr_Attack"), "") << "he has no job";
    EXPECT_EQ(other.PageNumber(), kRoleTab);
    EXPECT_EQ(slot(other, 9).Get<ATTR_PARAM_INT64>(), 52) << "the last of them";

    for (const bool seesWhom : {false, true}) {
        Close(WND_OtherPlayerState);
        RoleData<TradeData>().partner = seesWhom ? 35 : 0;
        ModItem()->Reqeust_LookOtherInfo("阿木");
        RoleData<TradeData>().partner = 35;
        look(1, 39, {});
        EXPECT_EQ(IsShowing(WND_OtherPlayerState), seesWhom) << "a late one doesn't cover the trade";
    }
}
