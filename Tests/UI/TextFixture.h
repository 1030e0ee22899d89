// One text control at a time in a window, in letters that are 20 points wide.
#pragma once
#include "Stage/Fonts.h"
#include "Tests/UI/WindowFixture.h"

namespace test {

struct TextWindow : CUIState {
    TextWindow() : CUIState("Dialog_Text") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override
    {
        Bind({
            {"Text", UI_CLICK, &TextWindow::OnClick},
            {"Text", UI_TEXT_CHANGED, &TextWindow::Heard, "changed"},
            {"Text", UI_EDIT_FOCUS, &TextWindow::Heard, "focus"},
            {"Text", UI_KEYBOARD_HIDDEN, &TextWindow::Heard, "hidden"},
            {"Text", UI_ERROR, &TextWindow::OnRefused},
        });
    }
    void OnClick(const Tap& tap) { clicked += std::string(tap.part) + ";"; }
    void Heard(std::string_view event) { log += std::string(event) + ";"; }
    void OnRefused(std::string_view why) { log += std::string(why) + ";"; }
    std::string clicked, log;
};

class TextTest : public WindowTest {
protected:
    CUIObject& Show(const std::string& element, const std::string& keys)
    {
        window.RemoveForm();
        layout("HelpForm.xml", "<Dialog><Attribute id=\"Dialog_Text\" visible=\"true\" cx=\"400\" cy=\"300\"/><" +
                                   element + "><Attribute id=\"Text\" " + keys + "/><Font FontSize=\"20\"/></" +
                                   element + "></Dialog>");
        window.ShowForm();
        return *window.Ctrl("Text").Control();
    }
    static float Line() { return float(Fonts::lineHeight("", 20)); }
    TextWindow window;
};

} // namespace test
