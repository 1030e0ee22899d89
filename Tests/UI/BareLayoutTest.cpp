#include "Engine/UI/BareLayout.h"

#include "Engine/Base/Text.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

// The player chooses one of four animated head pictures.
class ChangeHeadPic : public CUIState {
public:
    ChangeHeadPic() : CUIState("Dialog_ChangeHeadPic") { Initial(WND_ChangeHeadPicState, FORM_AchieveFinish); }
    void registerAllCallFunc() override
    {
        Bind({
            {UI_SHOWN, &ChangeHeadPic::OnShow},
            {{"Button_Pic", 1, 4}, UI_CLICK, &ChangeHeadPic::ToChangePic},
        });
    }
    int m_nPicture = 1;

private:
    void OnShow() { Play(true); }
    void Play(bool on) { Ctrl("PicAni" + tostring(m_nPicture)).Play(on); }
    void ToChangePic(int picture)
    {
        Play(false);
        m_nPicture = picture;
        Play(true);
    }
};

// Asks for controls of many kinds, and for some only when it is used. Its form has no layout: once it gets one, the
// test needs another.
class Friends : public CUIState {
public:
    Friends() : CUIState("Dialog_Friends") { Initial(WND_WorldCupState, FORM_RoleDetail); }
    void registerAllCallFunc() override
    {
        Bind({
            {UI_SHOWN, &Friends::OnShow},
            {UI_HIDDEN, &Friends::Note, "hidden;"},
            {"List_Friends", UI_CLICK, &Friends::OnFriend},
            {"Table_Rank", UI_CELL, &Friends::DrawRank},
            {"Slide", UI_CHANGED, &Friends::OnSlide},
            {"Button_More", UI_CLICK, &Friends::OnMore},
            {{"Button_Tab", 1}, UI_CLICK, &Friends::OnTab},
        });
    }
    void Note(std::string_view text) { log += text; }
    void OnTab(int tab) { log += "tab" + std::to_string(tab) + ";"; }
    void OnSlide() {}
    void OnShow()
    {
        log += "shown;";
        Ctrl("List_Friends").Set<ATTR_REMOVE_ALL_ITEM>();
        Ctrl("List_Friends").Set<ATTR_ADD_ITEM>("7");
        const CtrlRef row = Ctrl("List_Friends", "7");
        row["Text_Name"].Caption("阿木");
        row["Button_Talk"].Enabled(true);
        for (const char* page : {"Page_Bag", "Page_Shop"}) {
            Ctrl(page).Visible(page == std::string("Page_Bag"));
            Ctrl(page, "Button_Item", "Static_Grid").Pic("ArtRes/icon/item/ring@2x.png");
            Ctrl(page, "Button_Item", "Static_Num").Caption(5);
        }
        Ctrl("Text_Story").Text("{002山中}");
        Ctrl("Bar_Level").Set<ATTR_PERCENTAGE>(60);
        Ctrl("Edit_Name").Caption();
        Ctrl("Table_Rank").Set<ATTR_TABLE_CELLS>(3);
        Ctrl("Table_Rank").Set<ATTR_TABLE_RELOAD>();
        for (auto [row, name] : Ctrl("List_Enemies").Fill(enemies)) row["Text_Name"].Caption(name);
        if (!BareLayout::IsLearning()) return;
        ChangeHeadPic other; // while it is only asked, nothing opens
        other.ShowForm();
        EXPECT_FALSE(other.IsExistForm());
    }
    void DrawRank(const Cell& cell) { cell["Text_Place"].Caption(cell.index + 1); }
    void OnFriend(const Tap& tap) { log += std::string(tap.row) + " " + std::string(tap.part) + ";"; }
    void OnMore()
    {
        Ctrl("List_More").Set<ATTR_ADD_ITEM>("1");
        Ctrl("List_More", "1", "Text_Gift").Caption("礼物");
    }
    std::string log;
    std::vector<std::string> enemies;
};

class BareLayoutTest : public WindowTest {
protected:
    BareLayoutTest()
    {
        surface(1000, 600);
        BareLayout::Begin(false);
    }
    ~BareLayoutTest() override { BareLayout::End(); }
    void wait()
    {
        for (int i = 0; i < 3; ++i) step();
    }
    void tapOn(const CtrlRef& ctrl)
    {
        ASSERT_TRUE(ctrl.Control() && ctrl.Control()->isVisible());
        const auto size = ctrl.Control()->size();
        const Vec middle = ctrl.Control()->toDesign({size.w / 2, size.h / 2});
        tap(middle.x, middle.y);
    }
};

} // namespace

TEST_F(BareLayoutTest, AWindowOpensWithWhatItAsksFor)
{
    ChangeHeadPic window;
    window.ShowForm();
    step();
    EXPECT_TRUE(window.IsFormShow());
    for (int picture = 4; picture > 0; --picture) {
        tapOn(window.Ctrl("Button_Pic" + std::to_string(picture)));
        EXPECT_EQ(window.m_nPicture, picture);
        wait(); // it has asked for another animation
    }
    if (const char* file = std::getenv("PICTURE")) host::Window::save(file + std::string("1.png"));
}

TEST_F(BareLayoutTest, WhatItAsksForLaterIsThereTheNextTime)
{
    Friends window;
    window.ShowForm();
    wait();
    window.log.clear();
    tapOn(window.Ctrl("List_Friends", "7", "Button_Talk"));
    tapOn(window.Ctrl("Button_Tab1"));
    EXPECT_EQ(window.log, "7 Button_Talk;tab1;");
    window.enemies = {"a"};
    window.OnShow(); // the row is known, though there was none
    EXPECT_EQ(window.Ctrl("List_Enemies", "0", "Text_Name").Caption(), "a");
    wait();
    EXPECT_TRUE(window.IsFormShow());
    EXPECT_EQ(window.Ctrl("Table_Rank", "cell2", "Text_Place").Caption(), "3");
    EXPECT_EQ(window.Ctrl("Page_Bag").Get<ATTR_Y>(), window.Ctrl("Page_Shop").Get<ATTR_Y>());

    window.log.clear();
    tapOn(window.Ctrl("Button_More"));
    wait();
    EXPECT_EQ(window.log, "shown;"); // built again, without a word that it was gone
    tapOn(window.Ctrl("Button_More"));
    EXPECT_EQ(window.Ctrl("List_More", "1", "Text_Gift").Caption(), "礼物");
    if (const char* file = std::getenv("PICTURE")) host::Window::save(file + std::string("2.png"));
}
