// The text field. The keyboard types into it while it has it; windows fill and read it.
#pragma once
#include "Engine/UI/Control/StaticText.h"
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/RichText.h"
#include "Stage/Typing.h"

// Works as a control for the windows and as a receiver for the keyboard at once. The keyboard
// calls insert and backspace while the field is attached, and its four notices are passed on as
// messages of the control.
class CEditBox : public CStaticText, public stage::TextReceiver {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool IsButton() const override { return true; }
    bool Hides(const CUIObject&) const override { return true; }
    void OnTouchUp(const stage::Touch& touch) override;
    void AttachKeyboard();
    void DetachKeyboard() { stage::Typing::detach(*this); }
    void Clear();                     // as if he had erased it
    void Mirror(const CEditBox& box); // shows the same, and leaves the keyboard to it

    void OnSetCaption(std::string_view text) override;
    std::string OnGetCaption() override;
    void OnAppendEditBoxText(const CTextLable* run) override;
    // Unlike OnGetCaption, this is built from all runs, so pictures and animations are not
    // skipped.
    std::string OnGetFormatContent() override { return DeFormatString(m_Runs); }
    // Text that is already there isn't cut. If the limit drops from 10 to 5 while 8 characters
    // stand in the field, they remain, and further typing is refused until enough is erased.
    void OnSetTextLimit(int limit) override { m_nTextLimit = limit; }
    int OnGetTextLimit() override { return m_nTextLimit; }
    // Applies to what comes in later; the present text isn't checked again.
    void OnSetEditType(int type) override { m_nEditType = type; }
    int OnGetEditType() override { return m_nEditType; }
    void OnSetStar(bool star) override;
    bool OnGetStar() override { return m_bStar; }
    void OnSetVisibled(bool visible) override;
    void OnSetEnabled(bool enabled) override { m_bEnabled = enabled; } // the text in it never takes the finger

    bool canAttach() override;
    bool canDetach() override;
    bool secret() override { return m_bStar; }
    void insert(const std::string& typed) override;
    void backspace() override;
    stage::Node& node() override { return *this; }
    void keyboardWillShow() override { Send(UI_KEYBOARD_COMES); }
    void keyboardShown() override { Send(UI_KEYBOARD_SHOWN); }
    void keyboardWillHide() override { Send(UI_KEYBOARD_GOES); }
    void keyboardHidden() override { Send(UI_KEYBOARD_HIDDEN); }

private:
    bool Type(const std::string& text);
    bool Append(const CTextLable& run);
    CTextLable RunOf(std::string_view text) const;
    bool CheckInputType(std::string_view text);
    void RefuseText(const char* log);
    void RefuseLength(const char* log);
    void Erased();
    void UpdateContent();
    std::string getCaption() const;
    stage::Vec GetEndPos();
    void Blink(bool on);

    // The real content, unmasked and uncut. Change it only together with UpdateContent, or the
    // display and the cursor fall behind.
    std::vector<CTextLable> m_Runs;
    stage::Ref<stage::Picture> m_pCursor;
    // UpdateContent uses it without a test of its own whenever there is a cursor.
    stage::Ref<CStrokeLabel> m_pPlaceholder;
    int m_nEditType = 0, m_nTextLimit = 0;
    // Once m_bMirror is set, nothing in the class clears it again.
    bool m_bStar = false, m_bMirror = false;
};
