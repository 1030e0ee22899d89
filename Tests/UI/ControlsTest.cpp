#include "Host/Window/Controls.h"

#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Sample : CUIState {
    Sample() : CUIState("Dialog_Sample") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override
    {
        Bind({{"Button_Go", UI_CLICK, &Sample::OnGo}, {"Pic_Heard", UI_CLICK, &Sample::OnGo}});
    }
    void OnGo(const Tap& tap) { taps += tap.part == "Button_Go"; }
    int taps = 0;
};

} // namespace

TEST_F(WindowTest, AControlIsTappedWhereItIsFound)
{
    layout("HelpForm.xml", R"(
        <Dialog><Attribute id="Dialog_Sample" visible="true" x="200" y="100" cx="300" cy="200"/>
            <Button><Attribute id="Button_Go" x="60" y="70" cx="50" cy="50" soundid="0"/></Button>
            <Button><Attribute id="Button_Hidden" cx="50" cy="50"/></Button>
            <Static><Attribute id="Static_BG1" cx="300" cy="200" touchenable="false"/>
                <Static><Attribute cx="300" cy="200" touchenable="false"/>
                    <Static><Attribute id="Static_notice" cx="300" cy="200"/></Static> <!-- no window shows it -->
                </Static>
            </Static>
        </Dialog>)");
    Sample window;
    window.ShowForm();
    window.Ctrl("Button_Hidden").Visible(false);
    const auto place = host::Window::find("Dialog_Sample/Button_Go");
    ASSERT_TRUE(place);
    for (auto phase : {Touch::Down, Touch::Up}) {
        Host::touch(phase, 0, place->x, place->y);
        step();
    }
    EXPECT_EQ(window.taps, 1);
    EXPECT_FALSE(host::Window::find("Dialog_Sample/Button_Hidden"));
    EXPECT_FALSE(host::Window::find("Dialog_Sample/Button_None"));
    window.HideForm();
    EXPECT_FALSE(host::Window::find("Dialog_Sample/Button_Go"));
    window.RemoveForm();
}

// Whatever a layout says of touches: others leave them at their default. What takes the finger also takes what is
// dropped.
TEST_F(WindowTest, AButtonIsOneThing)
{
    const struct {
        const char* part;
        bool over, in; // the button gets the finger, where that lies over or in it
    } cases[] = {
        {R"(<Picture><Attribute x="20" cx="60" cy="50"/></Picture>)", true, true},          // it sticks out
        {R"(<Picture><Attribute cx="90" cy="50"/></Picture>)", false, true},                // over it a panel
        {R"(<Picture><Attribute id="Pic_Heard" cx="60" cy="50"/></Picture>)", false, true}, // over it for itself
        {R"(<Picture><Attribute cx="60" cy="50"/><Button><Attribute id="Pic_Heard" cx="9" cy="9"/></Button></Picture>)",
         false, true}, // over it a menu
        {R"(<StaticText><Attribute cx="90" cy="50" pic="ArtRes/UI/share/stencil.png"/></StaticText>)", false, true},
        {R"(<StaticText><Attribute cx="90" cy="50"/></StaticText>)", true, true},
        {R"(<TextTTF><Attribute cx="90" cy="90"/></TextTTF>)", true, true},
        {R"(<Animate><Attribute cx="90" cy="90"/></Animate>)", true, true},
        {R"(<StaticText><Attribute id="Link" cx="60" cy="50"/></StaticText>)", false, false},
        {R"(<Button><Attribute id="Mark" cx="60" cy="50"/></Button>)", true, false}, // a mark, or a part of its own
        {R"(<EditBox><Attribute id="Edit" cx="60" cy="50"/></EditBox>)", false, false},
    };
    const std::string button = R"(<Button><Attribute id="Button_Go" cx="60" cy="50" soundid="0" enabledrag="true"/>)",
                      end = "</Button>";
    for (const auto& [part, over, in] : cases)
        for (const bool isIn : {false, true}) {
            layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="300" cy="200"/>)" +
                                       button + (isIn ? part + end : end + part) + "</Dialog>");
            Sample window;
            window.ShowForm();
            for (const CtrlRef& link : {window.Ctrl("Link"), window.Ctrl("Button_Go", "Link")})
                link.Text("#4:wwwwwwww,");
            const bool isDropped = CForm::GetCtrlByTouch({.at = {40, 35}});
            tap(40, 35);
            EXPECT_EQ(window.taps, isIn ? in : over) << part << isIn;
            EXPECT_EQ(isDropped, isIn ? in : over) << part << isIn;
            window.RemoveForm();
            step(1);
        }
}

TEST_F(WindowTest, WhatHasNoNameBelongsToWhatItLiesIn)
{
    layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="300" cy="200"/>
        <Static><Attribute id="Button_Go" cx="90" cy="50"/>
            <Static><Attribute cx="45" cy="50"/><TextTTF><Attribute cx="45" cy="50"/></TextTTF></Static>
            <Button><Attribute x="45" cx="45" cy="50"/></Button></Static></Dialog>)");
    Sample window;
    window.ShowForm();
    tap(20, 35);
    tap(70, 35);
    EXPECT_EQ(window.taps, 2);
    window.RemoveForm();
}

TEST_F(WindowTest, ADialogThatShowsNothingLeavesTheFingerToTheOthers)
{
    for (const std::string picture : {"", "ArtRes/UI/share/stencil.png"}) {
        layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="300" cy="200"/>
            <Button><Attribute id="Button_Go" cx="60" cy="50"/></Button></Dialog>
            <Dialog><Attribute id="Dialog_Over" visible="true" cx="300" cy="200" pic=")" +
                                   picture + R"("/></Dialog>)");
        Sample window;
        window.ShowForm();
        tap(40, 35);
        EXPECT_EQ(window.taps, picture.empty());
        window.RemoveForm();
    }
}

TEST_F(WindowTest, AButtonWithoutATickLooksChosen)
{
    layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="300" cy="200"/>
        <Button><Attribute id="Button_Go" cx="50" cy="50"/></Button></Dialog>)");
    Sample window;
    window.ShowForm();
    const CtrlRef button = window.Ctrl("Button_Go");
    for (const bool checked : {true, false}) {
        button.Checked(checked);
        EXPECT_EQ(button.Get<ATTR_SELECTED>(), checked);
    }
    window.RemoveForm();
}
