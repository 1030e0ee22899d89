// Achievements with their titles, honour, titles and portraits, as their windows show them.
#include "Engine/UI/UIState/Achieve/RankTitleState.h"
#include "Engine/UI/UIState/Achieve/TitleState.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class HonourWindows : public ItemWindowTest {
protected:
    CUIState& open(WND id)
    {
        GetAchieveSystem()->InitAllDataAndAward();
        Open(id);
        settle();
        ModItem()->Request_OneKeyReEquip(); // a mark behind what it asks as it opens
        while (asked() != "610") {}
        return window(id);
    }
    static std::string textOf(const CtrlRef& ctrl) { return ctrl.Control() ? TextIn(*ctrl.Control()) : "none"; }
    void finish(std::initializer_list<int> achievements, std::initializer_list<int> taken = {})
    {
        std::string bits(256, '\0');
        for (const int id : achievements) bits[size_t(id / 4)] |= char(1 << 2 * (id % 4));
        for (const int id : taken) bits[size_t(id / 4)] |= char(2 << 2 * (id % 4));
        reply(CMD_AchieveData, Blob(bits), Blob());
        settle();
    }
    void honour(int attribute, int value)
    {
        hero.m_Attrib.Set(attribute, value);
        Announce(UIEvent::UpdateHonour);
        settle();
    }
};

} // namespace

TEST_F(HonourWindows, AwardsAreTakenOneByOneAndAllAtOnce)
{
    CUIState& achieve = open(WND_Achieve);
    finish({1, 2, 3, 31}, {1});
    const CtrlRef list = achieve.Ctrl("List_Achieve"), all = achieve.Ctrl("Button_OneKey");
    EXPECT_EQ(textOf(list["0"]["TTF_AchieveName"]), "20级") << "what is taken is hidden";
    EXPECT_EQ(textOf(achieve.Ctrl("Button_GrowUp", "Text_Num")), "2");
    EXPECT_EQ(achieve.Ctrl("TTF_AchieveProgress").Caption().substr(0, 2), "4/");
    press(list["0"]["TTF_AchieveName"]);
    EXPECT_EQ(outcome([&] { press(list["0"]["Button_GetAward"]); }), "101, 2");
    reply(CMD_AchieveAwards, 2, 1);
    settle();
    EXPECT_EQ(textOf(list["0"]["TTF_AchieveName"]), "30级");
    press(achieve.Ctrl("Button_Sift"));
    EXPECT_EQ(textOf(list["0"]["TTF_AchieveName"]), "10级");

    press(all);
    EXPECT_EQ(asked("101"), "101, 3");
    EXPECT_EQ(asked(), "101, 31");
    EXPECT_FALSE(all.Get<ATTR_VISIBLE>());
    reply(CMD_AchieveAwards, 3, 0);
    settle();
    EXPECT_TRUE(all.Get<ATTR_VISIBLE>()) << "it was refused";
}

TEST_F(HonourWindows, WhatHeHasChosenStaysWhenTheAnswerComes)
{
    const CUIState& achieve = open(WND_Achieve);
    CUIState& titles = open(WND_AchieveTitle);
    press(titles.Ctrl("List_Title", "1", "Text_TitleName"));
    reply(CMD_Titles, Blob(std::string(1, char(1 << 2 | 1 << 6)) + std::string(31, '\0')), -1);
    settle();
    EXPECT_EQ(textOf(titles.Ctrl("View_Desc")), "赶走十只狼");
    EXPECT_EQ(outcome([&] { press(titles.Ctrl("Button_UseTitle")); }), "103, 2");
    reply(CMD_Titles, Blob(std::string(1, char(1 << 2)) + std::string(31, '\0')), -1); // it was asked for before
    settle();
    for (const CUIState* both : {&achieve, const_cast<const CUIState*>(&titles)})
        EXPECT_EQ(both->Ctrl("TTF_TitleName").Caption(), "狼群克星");
    EXPECT_EQ(outcome([&] { press(titles.Ctrl("Button_CancelTitle")); }), "103, -1");
    EXPECT_EQ(achieve.Ctrl("TTF_TitleName").Caption(), "");
}

TEST_F(HonourWindows, WhoReadsOfALevelStaysThereWhileHeEarnsHonour)
{
    honour(78, 10);
    CUIState& window = open(WND_HumorState);
    EXPECT_EQ(window.Ctrl("Humor_NowLevel").Caption(), "【等级:10级】");
    EXPECT_EQ(window.Ctrl("Humor_NextLevel").Caption(), "【等级:11级】");
    const auto place = [&] { return window.Ctrl("Humor_List").Get<ATTR_OFFSET_X>(); };
    const float opened = place();
    EXPECT_LT(opened, 0) << "his own level is in view";
    honour(78, 11);
    EXPECT_EQ(window.Ctrl("Humor_NextLevel").Caption(), "【等级:12级】");
    press(window.Ctrl("Humor_List", "12", "Humor_Button", "Button_Grid"));
    const CtrlRef gives = window.Ctrl("Static_NextRed");
    gives.ToEnd();
    settle();
    const float read = gives.Get<ATTR_OFFSET_Y>();
    EXPECT_GT(read, 0);
    honour(77, 13 * 13 * 10);
    EXPECT_EQ(gives.Get<ATTR_OFFSET_Y>(), read);
    EXPECT_EQ(window.Ctrl("Humor_NextLevel").Caption(), "【等级:13级】");
    EXPECT_EQ(textOf(window.Ctrl("Humor_NeedUse")), "1690荣誉(已满足)");
    EXPECT_EQ(place(), opened);

    const auto waits = [&](const char* button) {
        press(window.Ctrl(button));
        return !window.Ctrl(button).Get<ATTR_ENABLED>();
    };
    EXPECT_TRUE(waits("Button_Open") && waits("Button_Upgrad")) << "for what he has paid";
    reply(CMD_LeftTime, 3'725);
    pass(0.1);
    EXPECT_TRUE(window.Ctrl("Button_Open").Get<ATTR_ENABLED>());
    EXPECT_TRUE(textOf(window.Ctrl("Humor_LastTime")).starts_with("01小时02分0"));
    honour(77, 2'000);
    EXPECT_FALSE(window.Ctrl("Button_Upgrad").Get<ATTR_ENABLED>()) << "he has beaten somebody";
    hero.m_Attrib.Set(78, 12);
    Announce(UIEvent::UpdateHonour);
    pass(0.1);
    EXPECT_TRUE(window.Ctrl("Button_Upgrad").Get<ATTR_ENABLED>());
    EXPECT_FALSE(waits("Button_Upgrad")) << "he hasn't read what the next level costs";
    honour(78, 42);
    reopen(WND_HumorState);
    EXPECT_EQ(window.Ctrl("Humor_NextLevel").Caption(), "最高等级");
}

TEST_F(HonourWindows, ATapPutsATitleOn)
{
    reply(CMD_LoadPlayerTitle, std::vector{1, 1, 77, 3, 2002});
    CUIState& window = open(WND_TitleState);
    const CtrlRef name = window.Ctrl("Static_My_Name"), list = window.Ctrl("Title_List");
    EXPECT_EQ(name.Caption(), "初出茅庐");
    EXPECT_EQ(outcome([&] { press(list["0"]["Static_Name"]); }), "") << "he wears it";
    EXPECT_EQ(outcome([&] { press(list["1"]["Static_Name"]); }), "56, 3") << "one without a row is left out";
    reply(CMD_LoadPlayerTitle, std::vector{2002});
    press(window.Ctrl("Button_Super"));
    EXPECT_EQ(name.Caption(), textOf(list["0"]["Static_Name"]));
    GetTitleState()->RemoveTitle(2002);
    EXPECT_EQ(name.Caption(), "");
}

TEST_F(HonourWindows, RankTitlesTellHowLongTheyLast)
{
    CUIState& window = open(WND_RankTitleState);
    const auto tell = [&](const char* title) {
        press(window.Ctrl("Title_List", "0", title));
        return textOf(window.Ctrl("Pic_BgR1"));
    };
    RankTitleState()->GetTime(86'399);
    EXPECT_EQ(tell("TitleButton_0"), "未获得");
    EXPECT_EQ(tell("TitleButton_1"), "剩余时间0时0分1秒") << "only the count waits for a second";
    EXPECT_EQ(tell("TitleButton_0"), "未获得");
    pass(1.1);
    EXPECT_EQ(tell("TitleButton_2"), "剩余时间24时0分0秒");
    EXPECT_FALSE(window.Ctrl("Title_List", "10", "TitleButton_2").Get<ATTR_VISIBLE>()) << "there are 32";
}

TEST_F(HonourWindows, OnlyCollectedPortraitsCanBePutOn)
{
    CUIState& window = open(WND_PlayerIconState);
    const CtrlRef save = window.Ctrl("IconDetail", "Icon_Save"), list = window.Ctrl("Icon_List");
    const CtrlRef first = list["0"]["IconButton_0"];
    EXPECT_FALSE(save.Get<ATTR_ENABLED>());
    EXPECT_TRUE(first["Pic_New"].Get<ATTR_VISIBLE>());
    press(first);
    EXPECT_TRUE(save.Get<ATTR_ENABLED>() && !first["Pic_New"].Get<ATTR_VISIBLE>());
    list.ToEnd();
    settle();
    press(list["11"]["IconButton_1"]);
    EXPECT_FALSE(save.Get<ATTR_ENABLED>());
}

TEST_F(HonourWindows, AHeadPictureIsToldOnce)
{
    CUIState& window = open(WND_ChangeHeadPicState);
    const auto choose = [&](const char* button) { return outcome([&] { press(window.Ctrl(button)); }); };
    EXPECT_EQ(choose("Button_Pic1"), "");
    EXPECT_EQ(choose("Button_Pic3"), "69, " + std::to_string(int(hero.GetServerID())) + ", 3");
    EXPECT_EQ(choose("Button_Pic3"), "");
}
