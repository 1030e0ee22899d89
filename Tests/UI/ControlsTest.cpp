#include "Host/Window/Controls.h"

#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Sample : CUIState {
    Sample() : CUIState("Dialog_Sample") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override { Bind({{"Button_Go", UI_CLICK, &Sample::OnGo}}); }
    void OnGo() { ++taps; }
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
                <Static><Attribute id="Static_notice" cx="300" cy="200"/></Static> <!-- no window shows it -->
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

TEST_F(WindowTest, WhatAButtonShowsLeavesTheFingerToIt)
{
    const std::pair<const char*, int> cases[] = {
        {R"(<Picture><Attribute x="30" y="25" cx="60" cy="50" ax="0.5" ay="0.5"/></Picture>)", 1},
        {R"(<Picture><Attribute x="20" cx="60" cy="50"/></Picture>)", 1}, // it sticks out
        {R"(<Picture><Attribute cx="90" cy="50"/></Picture>)", 0},        // a panel
        {R"(<EditBox><Attribute cx="60" cy="50"/></EditBox>)", 0},
    };
    for (const auto& [over, taps] : cases) {
        layout("HelpForm.xml", std::string(R"(<Dialog><Attribute id="Dialog_Sample" visible="true" cx="300" cy="200"/>
            <Button><Attribute id="Button_Go" cx="60" cy="50" soundid="0"/></Button>)") +
                                   over + "</Dialog>");
        Sample window;
        window.ShowForm();
        tap(40, 25);
        EXPECT_EQ(window.taps, taps) << over;
        window.RemoveForm();
        step(1);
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
