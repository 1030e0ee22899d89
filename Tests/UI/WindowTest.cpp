#include "Engine/UI/UIEvents.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Sample : CUIState {
    Sample() : CUIState("Dialog_Sample")
    {
        Initial(WND_HelpState, FORM_Help);
        OnEvent({{UIEvent::ChangeArea, &Sample::OnArea}});
    }
    void registerAllCallFunc() override
    {
        Bind({
            {UI_SHOWN, &Sample::Note, "shown"},
            {UI_HIDDEN, &Sample::Note, "hidden"},
            {"Button_Go", UI_CLICK, &Sample::OnGo, 10},
            {{"Button_Pic", 1, 2}, UI_CLICK, &Sample::OnPic},
        });
    }
    void Note(std::string_view text) { log += std::string(text) + ";"; }
    void OnGo(const Tap& tap, int times) { log += std::string(tap.part) + " " + std::to_string(times) + ";"; }
    void OnPic(int n) { log += "pic " + std::to_string(n) + ";"; }
    void OnArea(std::string_view name) { log += std::string(name) + ";"; }
    std::string log;
};

constexpr const char* kLayout = R"(
    <Dialog><Attribute id="Dialog_Sample" visible="true" cx="300" cy="200"/>
        <Button><Attribute id="Button_Go" cx="50" cy="50" soundid="0"/></Button>
        <Button><Attribute id="Button_Pic1" x="60" cx="50" cy="50" soundid="0"/></Button>
        <Button><Attribute id="Button_Pic2" x="120" cx="50" cy="50" soundid="0"/></Button>
        <Button><Attribute id="Button_Close" x="180" cx="50" cy="50" soundid="0"/></Button>
    </Dialog>)";

} // namespace

TEST_F(WindowTest, ATapReachesTheMemberThatTheTableNames)
{
    layout("HelpForm.xml", kLayout);
    Sample window;
    window.ShowForm();
    tap(25, 25);
    tap(85, 25);
    tap(145, 25);
    EXPECT_EQ(window.log, "shown;Button_Go 10;pic 1;pic 2;");
    EXPECT_TRUE(window.IsFormShow());
    tap(205, 25);
    EXPECT_FALSE(window.IsFormShow());
    EXPECT_EQ(window.log, "shown;Button_Go 10;pic 1;pic 2;hidden;");
    window.RemoveForm();
    window.ShowForm();
    EXPECT_EQ(window.log, "shown;Button_Go 10;pic 1;pic 2;hidden;shown;");
    window.RemoveForm();
    EXPECT_EQ(window.log, "shown;Button_Go 10;pic 1;pic 2;hidden;shown;hidden;");
}
