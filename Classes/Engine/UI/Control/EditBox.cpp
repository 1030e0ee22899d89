/*
 * Keeps what was typed or filled in as a list of runs, which are texts, links, pictures or
 * animations, and shows it through the static text it derives from. Typed text passes insert, Type
 * and Append, which check the marks, the edit type and the length in turn; windows come in through
 * OnSetCaption or OnAppendEditBoxText. A change to the runs has to be followed by UpdateContent,
 * which renders them, moves the cursor behind the end and shows the placeholder while there are
 * none. Stars and the cut to one line affect only the rendered copy.
 */
#include "Engine/UI/Control/EditBox.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/TextType.h"
#include "Stage/Fonts.h"
#include "Stage/Log.h"
#include "Stage/Motion.h"
#include "Stage/Utf8.h"

using stage::Log::line;

namespace {

constexpr std::string_view kMarks = "#[]|{}&\""; // of the markup that windows make of what was typed

bool IsText(const CTextLable& run) { return run.type == "Text"; }
bool IsPlain(const CTextLable& run) { return IsText(run) && run.id.empty(); } // no link
int LengthOf(const CTextLable& run) { return LogicCharCount(std::span(&run, 1)); }

bool IsAllowed(int editType, std::string_view text)
{
    // A type without a case, such as 0 or 4, lets every text through.
    switch (editType) {
    case 1:
        return IsTextNum(text);
    case 2:
        return IsChinaText(text);
    case 3:
        return IsChinaOrASCIIText(text);
    case 5:
        return IsTextNumOrEnglish(text);
    case 6:
        return IsChinaEnglishNumber(text);
    }
    return true;
}

// The end of the text, as far as it fits into a line.
void KeepEnd(std::vector<CTextLable>& runs, const CFont& font, float room)
{
    const auto width = [&](std::string_view text) { return stage::Fonts::measure(font.name, font.size, text).w; };
    // The last run gets the room first and the ones before it share what is left. With room for
    // 100, a last run 60 wide stays whole, and one of 70 before it loses characters from its front
    // until it fits into 40.
    for (CTextLable& run : runs | std::views::reverse) {
        std::string_view rest = run.text;
        float all = width(rest);
        while (all > room && !rest.empty()) {
            const std::string_view before = rest;
            stage::Utf8::take(rest);
            // Only the character just taken off is measured, not the whole rest again.
            all -= width(before.substr(0, before.size() - rest.size()));
        }
        room -= all;
        run.text = std::string(rest);
    }
}

} // namespace

void CEditBox::Create(CUIObject* parent, const CCtrlDef& def)
{
    CStaticText::Create(parent, def);
    OnSetText("");
    const CAttribute& a = def.attribute;
    // These come before the caption is appended below, because that checks the edit type and the
    // limit. With the initial limit of 0 a run of five characters would be refused.
    m_bStar = a.isstar;
    m_nEditType = a.edittype;
    m_nTextLimit = a.textlimit;
    m_pCursor = stage::Picture::make("ArtRes/tousle/cursor.png");
    if (!m_pCursor) return;
    m_pCursor->anchor({0, 0});
    m_pCursor->visible(false);

    constexpr stage::Tint kFaint{166, 166, 166};
    constexpr int kLeft = 0;
    const stage::TextStyle style{std::string(def.font.name), def.font.size, TintOf(def.font.strokeColor),
                                 def.font.strokeSize,        kLeft,         a.textalignmentV};
    // Has to exist before UpdateContent runs, which tests only the cursor before it uses both.
    m_pPlaceholder =
        CStrokeLabel::create(std::string(a.placeholder), style, kFaint, {std::ceil(a.cx), std::ceil(a.cy)});
    m_pPlaceholder->anchor({0, 0});
    attach(m_pPlaceholder, 1);
    attach(m_pCursor, 1);
    UpdateContent();
    Blink(a.cursor);

    std::vector<CTextLable> runs;
    if (!a.caption.empty()) FormatString(a.caption, runs, Markup::Caption);
    for (const CTextLable& run : runs) OnAppendEditBoxText(&run);
}

void CEditBox::Mirror(const CEditBox& box)
{
    // From now on OnTouchUp leaves the keyboard alone. The runs are copied, so later typing in the
    // other box shows here only after another call.
    m_bMirror = true;
    m_bStar = box.m_bStar;
    m_nEditType = box.m_nEditType;
    m_nTextLimit = box.m_nTextLimit;
    m_Runs = box.m_Runs;
    UpdateContent();
}

void CEditBox::OnTouchUp(const stage::Touch& touch)
{
    CStaticText::OnTouchUp(touch);
    if (m_bMirror || !Parent()) return;
    Send(UI_EDIT_FOCUS);
    const bool inside = isTouchInsideEx(touch);
    line("CEditBox: %s the keyboard", inside ? "attach" : "detach");
    // A finger that lifts outside the field takes the keyboard away from it. The focus message has
    // gone out by then in either case.
    inside ? AttachKeyboard() : DetachKeyboard();
}

void CEditBox::AttachKeyboard()
{
    if (stage::Typing::attach(*this)) Send(UI_KEYBOARD_SHOWN);
}

bool CEditBox::canAttach()
{
    Blink(true);
    return true;
}

bool CEditBox::canDetach()
{
    Blink(false);
    return true;
}

void CEditBox::Blink(bool on)
{
    // A call that changes nothing returns here, so a second Blink(true) doesn't start another run
    // on top of the first.
    if (!m_pCursor || m_pCursor->visible() == on) return;
    m_pCursor->visible(on);
    m_pCursor->stopAll();
    constexpr float kSeconds = 0.25f;
    using stage::Motion;
    if (on) m_pCursor->run(Motion::forever(Motion::row({Motion::vanish(kSeconds), Motion::appear(kSeconds)})));
}

void CEditBox::OnSetVisibled(bool visible)
{
    CStaticText::OnSetVisibled(visible);
    if (Definition().attribute.cursor) Blink(true);
}

void CEditBox::insert(const std::string& typed)
{
    if (typed.empty()) return line(" CEditBox::insertText if( Text.size( ) <= 0 )");
    if (typed.find_first_of(kMarks) != std::string::npos) return RefuseText("Invalid input text");
    // A line break ends the input: of "ab\ncd" only "ab" is typed, then the keyboard goes. A lone
    // "\n" types nothing and just detaches. Without a break, npos makes substr take the whole
    // text. If Type refuses the text, the keyboard stays even when a break follows.
    const size_t end = typed.find('\n');
    if (end > 0 && !Type(typed.substr(0, end))) return;
    if (end != std::string::npos) DetachKeyboard();
}

bool CEditBox::Type(const std::string& text)
{
    Send(UI_KEYBOARD_SHOWN);
    if (!CheckInputType(text)) return false;
    const CTextLable run = RunOf(text);
    if (!Append(run)) return false;
    // Carries only the piece that was added, after its characters were replaced, and not the whole
    // text. It is sent last, so that a handler already reads the new content.
    SetEvent(UIEventParamIntAndString(UI_TEXT_CHANGED, 0, run.text));
    return true;
}

// Plain text loses one UTF-8 character, while a link, picture or animation goes as a whole. A run
// that becomes empty is removed too, because the placeholder returns only when there are no runs.
// On an empty field no event is sent.
void CEditBox::backspace()
{
    if (m_Runs.empty()) return;
    CTextLable& last = m_Runs.back();
    if (IsPlain(last)) stage::Utf8::dropLast(last.text);
    if (!IsPlain(last) || last.text.empty()) m_Runs.pop_back();
    Erased();
}

void CEditBox::Clear()
{
    m_Runs.clear();
    Erased();
}

void CEditBox::Erased()
{
    UpdateContent();
    SetEvent(UIEventParamIntAndString(UI_TEXT_CHANGED, 0, "0"));
}

// Replaces all runs, links and pictures included, by a single plain one. A refused text leaves the
// old content standing. Unlike typing, this sends no UI_TEXT_CHANGED.
void CEditBox::OnSetCaption(std::string_view text)
{
    if (text.empty() && stage::Typing::receiver() != this) Blink(false);
    if (m_Runs.size() == 1 && IsPlain(m_Runs[0]) && m_Runs[0].text == text) return;
    if (!CheckInputType(text)) return;
    const CTextLable run = RunOf(text);
    if (LogicCharCount(run.text) > m_nTextLimit) return RefuseLength(" OnSetCaption EditBox OverFolw");
    m_Runs.clear();
    // An empty run would keep the placeholder hidden.
    if (!text.empty()) m_Runs.push_back(run);
    UpdateContent();
}

// Links count with their text; pictures and animations are left out.
std::string CEditBox::OnGetCaption()
{
    std::string text;
    for (const CTextLable& run : m_Runs)
        if (IsText(run)) text += run.text;
    return text;
}

void CEditBox::OnAppendEditBoxText(const CTextLable* run)
{
    if (!run) return;
    if (run->type != "Pic" && run->type != "Ani" && !IsText(*run))
        return line(" Invalid text lable type %s", run->type.c_str());
    // Dropped without a message to the user, whereas a run that is too long is reported by Append.
    if (IsText(*run) && (run->text.empty() || !IsAllowed(m_nEditType, run->text))) return;
    CTextLable checked = *run;
    checked.text = CheckAndReplaceChina(run->text);
    Append(checked);
}

// What looks like the last run goes on with it.
bool CEditBox::Append(const CTextLable& run)
{
    int length = LengthOf(run);
    for (const CTextLable& before : m_Runs) length += LengthOf(before);
    // The run is taken whole or not at all. With a limit of 10 and 8 already there, 2 more fit,
    // but 3 are refused and the runs stay as they were.
    if (length > m_nTextLimit) {
        RefuseLength(" TextInput OverFlow   ");
        return false;
    }
    // Typing letter by letter thus stays one run. The trimming of zeros in UpdateContent and the
    // test for an unchanged caption both work on a single run only.
    if (!m_Runs.empty() && IsPlain(run) && IsPlain(m_Runs.back()) && LookAlike(run, m_Runs.back()))
        m_Runs.back().text += run.text;
    else
        m_Runs.push_back(run);
    UpdateContent();
    return true;
}

CTextLable CEditBox::RunOf(std::string_view text) const
{
    CTextLable run;
    run.type = "Text";
    run.color = tostring(Definition().font.color, 9);
    run.text = CheckAndReplaceChina(text);
    return run;
}

bool CEditBox::CheckInputType(std::string_view text)
{
    if (IsAllowed(m_nEditType, text)) return true;
    RefuseText("CEditBox::insertText refuses a text");
    return false;
}

// The log doesn't say which: it may be a secret.
void CEditBox::RefuseText(const char* log)
{
    stage::Log::text(log);
    SendUIError("字符非法");
}

void CEditBox::RefuseLength(const char* log)
{
    stage::Log::text(log);
    SendUIError("超过了最大长度限制！");
}

void CEditBox::OnSetStar(bool star)
{
    if (std::exchange(m_bStar, star) != star) UpdateContent();
}

void CEditBox::UpdateContent()
{
    constexpr int kNumber = 1;
    if (m_nEditType == kNumber && m_Runs.size() == 1) {
        std::string& number = m_Runs[0].text;
        // Leading zeros go, but one digit stays: "007" becomes "7", and "000" becomes "0" because
        // the search finds nothing and size() - 1 limits the cut to 2. This changes the stored
        // run, so OnGetCaption returns the trimmed number.
        number.erase(0, std::min(number.find_first_not_of('0'), number.size() - 1));
    }
    OnSetText(getCaption());
    if (!m_pCursor) return;
    // Comes after OnSetText, since GetEndPos reads the position of the text that is shown.
    m_pCursor->position(GetEndPos());
    m_pPlaceholder->visible(m_Runs.empty());
}

// As it is shown: without links, which would take the touches.
std::string CEditBox::getCaption() const
{
    // A copy, so that neither the stars nor the cut reach the stored text. The stars are put in
    // before KeepEnd, which therefore measures them and not the letters they stand for.
    std::vector<CTextLable> shown = m_Runs;
    for (CTextLable& run : shown) {
        if (run.type != "Ani") run.id.clear();
        if (m_bStar) run.text.assign(LogicCharCount(run.text), '*');
    }
    if (Definition().attribute.singleline) KeepEnd(shown, Definition().font, size().w);
    return _FormatString(shown);
}

stage::Vec CEditBox::GetEndPos()
{
    if (!Children().empty()) {
        const CUIObject& paragraph = *Children().back();
        // Relies on the last paragraph having at least one child.
        const CUIObject& last = *paragraph.Children().back();
        const stage::Vec corner{paragraph.box().x, paragraph.box().y};
        return corner + last.position() + stage::Vec{last.size().w + 1, 0};
    }
    constexpr int kMiddle = 1;
    // The cursor's y at the top edge. In a field 40 high, a cursor of 20 gets 20 here and 10 when
    // centred.
    const float above = size().h - m_pCursor->size().h;
    return {OnGetTextAlignmentH() ? size().w / 2 : 0, OnGetTextAlignmentV() == kMiddle ? above / 2 : above};
}
