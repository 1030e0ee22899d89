// The window of the own player's skills.
#include "Engine/UI/UIState/Skill/SkillState.h"

#include "Engine/UI/UIState/Skill/SkillNoticeState.h"
#include "Game/Object/Screen/HudData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

enum SKILL_ROW { ROW_Ultimate, ROW_Pierce, ROW_Sweep, ROW_Capture, ROW_Stone, ROW_Rebirth = 8 }; // a warrior's
constexpr int kUltimate = 56, kPierce = 3, kSweep = 4, kCapture = 5, kStone = 6, kRebirth = 159;

class SkillWindowTest : public ItemWindowTest {
protected:
    SkillWindowTest()
    {
        for (const int skill : {kUltimate, kPierce, kCapture}) hero.GetSkillManager().AddSkill(skill, 0, 1);
        hero.GetSkillManager().AddSkill(kSweep, 30, 1);
        manager.ShowState(WND_SkillState);
        settle();
    }
    CtrlRef row(int n) { return skills.Ctrl("ListSkillItem", Numbered{"ListSkill_"}[n]); }
    CtrlRef detail(const char* part) { return skills.Ctrl("SkillDetail", part); }
    std::string shown(const char* part) { return TextIn(*detail(part).Control()); }
    void choose(int n)
    {
        const CtrlRef list = skills.Ctrl("ListSkillItem");
        n > ROW_Stone ? list.ToEnd() : list.ToTop();
        settle();
        press(row(n));
    }
    static int64_t toWheel() { return RoleData<HudData>().toPlace.id; }

    CUIState& skills = window(WND_SkillState);
};

} // namespace

TEST_F(SkillWindowTest, AnItemABookOrIngotsRaiseASkill)
{
    constexpr int64_t notes = 11, firstBook = 12, study = 13;
    const auto levelUp = [&](int n) {
        return outcome([&] { choose(n), press(detail("Pic_Better")["Skill_LevelUp"]); });
    };
    put(notes, 1'703);
    put(firstBook, 706);
    put(study, 1'745);
    EXPECT_EQ(levelUp(ROW_Pierce), "530, 11, 0, 0");
    EXPECT_EQ(levelUp(ROW_Pierce), "") << "the next level may ask for something else";
    reply(CMD_Skill_Upgrade, kPierce, 2);
    settle();
    EXPECT_EQ(levelUp(ROW_Ultimate), "530, 12, 0, 0");
    EXPECT_EQ(levelUp(ROW_Capture), "没有技能心得，花费40元宝提升技能吗？");

    const auto learn = [&] { choose(ROW_Rebirth), press(detail("Pic_Better")["Skill_Study"]); };
    EXPECT_EQ(outcome(learn), "转生之后才能领悟");
    hero.SetCircle(1);
    EXPECT_EQ(outcome(learn), "530, 13, 0, 0");
    hero.m_bCrossServer = true;
    EXPECT_EQ(outcome(learn), "跨服期间不能使用此功能");
    EXPECT_EQ(levelUp(ROW_Pierce), "跨服期间不能使用此功能");
}

TEST_F(SkillWindowTest, WhatIsKnownOfASkillIsShown)
{
    choose(ROW_Sweep);
    EXPECT_EQ(shown("Pic_Progress"), "使用技能可以提升熟练度30/100");
    EXPECT_EQ(detail("Pic_Progress")["skill_exp"].Get<ATTR_PERCENTAGE>(), 30);
    Reply(CMD_Skill_Upgrade, kSweep, 2);
    pass(0.1);
    EXPECT_EQ(shown("Pic_Progress"), "使用技能可以提升熟练度30/150");
    detail("SkillName").Text("");
    CObject_PlayerOther stranger;
    stranger.GetSkillManager().GetOrCreateSkill(kSweep, 1);
    pass(0.1);
    EXPECT_EQ(shown("SkillName"), "") << "drawn anew, a text would jump to its top each time somebody fights nearby";
    Reply(CMD_Skill_Upgrade, kSweep, 99); // a level that no row tells of
    pass(0.1);
    EXPECT_EQ(shown("SkillName"), "横扫");
    EXPECT_EQ(shown("ListSkill_Info") + shown("ListSkill_NextInfo"), "");
    for (const char* part : {"Skill_Study", "Skill_LevelUp"})
        EXPECT_FALSE(detail("Pic_Better")[part].Get<ATTR_VISIBLE>()) << part;
    EXPECT_FALSE(detail("Pic_Progress").Get<ATTR_VISIBLE>());
}

TEST_F(SkillWindowTest, TheChosenOneMayGoToTheWheelWhileItIsOpen)
{
    EXPECT_EQ(toWheel(), kUltimate);
    choose(ROW_Pierce);
    EXPECT_EQ(toWheel(), kPierce);
    EXPECT_TRUE(row(ROW_Pierce)["Ani_Grid"].Get<ATTR_ANI_PLAY>());
    ChooseForWheel(); // it lies there now
    pass(0.1);
    EXPECT_FALSE(row(ROW_Pierce)["Ani_Grid"].Get<ATTR_ANI_PLAY>());

    SkillNoticeState()->m_nSkillID = kStone;
    reopen(WND_SkillState);
    EXPECT_EQ(toWheel(), kStone) << "just learnt";
    SkillNoticeState()->m_nSkillID = kRebirth;
    reopen(WND_SkillState);
    ChooseForWheel();
    press(row(ROW_Rebirth));
    EXPECT_EQ(toWheel(), kRebirth) << "far below, and yet in view";
    manager.HideState(WND_SkillState); // by another window
    pass(0.1);
    EXPECT_EQ(toWheel(), -1);
    hero.SetPlayerJob(2);
    reopen(WND_SkillState);
    EXPECT_EQ(row(0)["SkillName"].Caption(), "怒雷");
}

TEST_F(ItemWindowTest, UpgradeItemsThatHeLacksCostIngots)
{
    put(1, 11'103, 3);
    manager.ShowState(WND_SkillUpgradeState);
    settle();
    CUIState& upgrade = window(WND_SkillUpgradeState);
    const auto after = [&](const char* button, int presses) {
        for (int n = 0; n < presses; ++n) press(upgrade.Ctrl(button));
        return upgrade.Ctrl("Static_ItemCount").Caption() +
               (upgrade.Ctrl("Button_IngotUpgrade").Get<ATTR_VISIBLE>() ? " ingots" : "") +
               (upgrade.Ctrl("Button_Upgrade").Get<ATTR_VISIBLE>() ? " items" : "");
    };
    EXPECT_EQ(after("Button_Dec", 1), "0 items");
    EXPECT_EQ(after("Button_Inc", 4), "4 ingots");
    EXPECT_EQ(after("Button_Dec", 1), "3 items");
    EXPECT_EQ(after("Button_Inc", 9), "10 ingots");
    reopen(WND_SkillUpgradeState);
    EXPECT_EQ(after("Button_Dec", 0), "0 items");
}
