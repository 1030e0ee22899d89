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
