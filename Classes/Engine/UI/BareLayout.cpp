#include "Engine/UI/BareLayout.h"

#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/BareNotes.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState.h"
#include "Stage/Files.h"

#include <filesystem>

namespace {

constexpr int kMostNumbered = 200; // of controls that differ by a number

bool on = false, learning = false;
std::string folder;

struct Layout {
    CBareNotes notes;
    CUIState* window = nullptr; // that has it now
    bool more = false;          // was asked for since it was written
    stage::Ref<CUIObject> asked;
    stage::Slot again;
};

std::map<FORM, Layout>& Layouts()
{
    static auto& all = *new std::map<FORM, Layout>;
    return all;
}

// A control that takes notes of all that is asked of it, and has every control that is asked for.
class CNoteCtrl : public CUIObject {
public:
    explicit CNoteCtrl(CBareNotes& notes) : m_Notes(notes) {}

    CtrlSpot FindRow(std::string_view name) override { return PartOf(*this, m_Notes, name); }
    bool SetRows(size_t, const Numbered&) override // a list, unless it is the window itself
    {
        if (dynamic_cast<const CForm*>(Parent())) return false;
        m_Notes.attributes.insert(ATTR_ADD_ITEM);
        return true;
    }
    void AskForCell()
    {
        if (!m_Notes.events.contains(UI_CELL)) return;
        FindRow("cell0");
        SetEvent(UIEventParamIntAndString(UI_CELL, 0, "cell0"));
    }
    static CtrlSpot PartOf(CUIObject& control, CBareNotes& notes, std::string_view name)
    {
        const size_t digits = name.find_last_not_of("0123456789") + 1;
        if (name.find('&') != name.npos || ToInt(name.substr(digits)) > kMostNumbered) return {};
        const auto part = stage::Ref<CNoteCtrl>::make(notes.Part(name));
        part->Join(control, name);
        static_cast<stage::Node&>(control).attach(part);
        return {part.get()};
    }

#define ATTRIB_SET(number, name, kind, set)                                                                            \
    void set(Attrib::kind::Set value) override                                                                         \
    {                                                                                                                  \
        m_Notes.attributes.insert(number);                                                                             \
        Look<number>(value);                                                                                           \
    }
#define ATTRIB_GET(number, name, kind, get)                                                                            \
    Attrib::kind::Get get() override                                                                                   \
    {                                                                                                                  \
        m_Notes.attributes.insert(number);                                                                             \
        return Answer<number, Attrib::kind::Get>();                                                                    \
    }
#define ATTRIB(number, name, kind, set, get) ATTRIB_SET(number, name, kind, set) ATTRIB_GET(number, name, kind, get)
#include "Engine/UI/AttribList.inl"
#undef ATTRIB
#undef ATTRIB_SET
#undef ATTRIB_GET

private:
    template <int Attribute, class T> void Look(const T& value)
    {
        if constexpr (Attribute == ATTR_CAPTION)
            m_Notes.filled = true;
        else if constexpr (Attribute == ATTR_TEXT || Attribute == ATTR_APPEND_TEXT)
            m_Notes.rich |= !value.empty();
        else if constexpr (Attribute == ATTR_VISIBLE)
            m_Notes.visible = value;
        else if constexpr (Attribute == ATTR_CALL_FUNC)
            Hear(value);
    }
    template <int Attribute, class T> T Answer()
    {
        m_Notes.read |= Attribute == ATTR_CAPTION;
        if constexpr (Attribute == ATTR_VISIBLE)
            return m_Notes.visible.value_or(true);
        else
            return {};
    }
    void Hear(const CCallFunc* binding)
    {
        if (!binding) return;
        m_Notes.events.insert(binding->eventCode);
        Bind(*binding);
    }
    CBareNotes& m_Notes;
};

class CNoteForm : public CForm {
public:
    explicit CNoteForm(CBareNotes& notes) : m_Notes(notes) {}
    CtrlSpot FindRow(std::string_view name) override { return CNoteCtrl::PartOf(*this, m_Notes, name); }

private:
    CBareNotes& m_Notes;
};

// While a window is asked, it neither sends nor plays anything.
class CQuiet {
public:
    CQuiet()
    {
        learning = Net()->m_bMute = true;
        if (m_pSound) m_bEffect = std::exchange(m_pSound->m_bEffect, false);
        if (m_pSound) m_bMusic = std::exchange(m_pSound->m_bMusic, false);
    }
    ~CQuiet()
    {
        learning = Net()->m_bMute = false;
        if (m_pSound) m_pSound->m_bEffect = m_bEffect;
        if (m_pSound) m_pSound->m_bMusic = m_bMusic;
    }

private:
    CSoundEngine* const m_pSound = CSoundEngine::GetMe();
    bool m_bEffect = false, m_bMusic = false;
};

void AskForCells(CUIObject& control)
{
    const auto children = control.Children();
    for (CUIObject* child : children) AskForCells(*child);
    if (auto* noted = dynamic_cast<CNoteCtrl*>(&control)) noted->AskForCell();
}

void Learn(CUIState& window, CBareNotes& notes)
{
    const CQuiet quiet;
    stage::Keep keep;
    const auto form = stage::Ref<CNoteForm>::make(notes);
    window.SetFormPointer(form);
    window.BindAll();
    window.excuteCallFunc(UIEventParam(UI_SHOWN));
    AskForCells(*form);
    window.removeAllCallFunc();
    window.SetFormPointer(nullptr);
}

// Built again with what was missing, and told that it is shown; that it was gone it doesn't hear.
void Again(CUIState& window)
{
    const bool shown = window.IsFormShow();
    window.removeAllCallFunc();
    window.Form()->Silence();
    window.RemoveForm();
    if (shown) window.ShowForm();
}

Layout* LayoutOf(const CUIObject& control)
{
    const CUIObject* root = &control;
    while (root->Parent()) root = root->Parent();
    const auto* form = dynamic_cast<const CForm*>(root);
    for (auto& [id, layout] : Layouts())
        if (form && form->Owner() && layout.window == form->Owner()) return &layout;
    return nullptr;
}

CBareNotes& NotesOf(const CUIObject& control, Layout& layout)
{
    return control.Parent() ? NotesOf(*control.Parent(), layout).Part(control.Name()) : layout.notes;
}

void AskAgain(Layout& layout)
{
    if (std::exchange(layout.more, true)) return;
    layout.again = layout.window->Form()->once(0, [&layout] { Again(*layout.window); });
}

} // namespace

void BareLayout::Begin(bool keep)
{
    on = true;
    Layouts().clear();
    folder = keep ? stage::Files::root() : stage::Files::writable() + "bare/";
    if (keep) return;
    std::error_code none;
    std::filesystem::remove_all(folder, none); // of an earlier run
    stage::Files::searchLast(folder);
}

void BareLayout::End()
{
    on = false;
    Layouts().clear();
}

bool BareLayout::IsLearning() { return learning; }

int BareLayout::Last(const CUIState& window, int first, int last)
{
    constexpr int kMore = 3;
    return last == INT_MAX && IsBare(window) ? first + kMore : last;
}

bool BareLayout::Write(CUIState& window, FORM form)
{
    const char* path = on && !learning ? GetXmlPath(form) : nullptr;
    if (!path || !*path) return false;
    const bool known = Layouts().contains(form);
    if (!known && !stage::Files::read(path).empty()) return false;
    for (auto& [id, layout] : Layouts())
        if (layout.window == &window) layout.window = nullptr;
    Layout& layout = Layouts()[form];
    layout.window = &window;
    if (known && !layout.more) return false;
    if (!known) Learn(window, layout.notes);
    layout.more = false;
    layout.asked = nullptr;
    stage::Files::makeFolder(folder + "UI");
    stage::Files::replace(folder + path, BareLayoutOf(layout.notes, window.GetStateID()));
    return true;
}

bool BareLayout::IsBare(const CUIState& window)
{
    return std::ranges::any_of(Layouts(), [&](const auto& layout) { return layout.second.window == &window; });
}

CtrlSpot BareLayout::Missing(CUIObject& control, std::string_view name)
{
    Layout* layout = on ? LayoutOf(control) : nullptr;
    if (!layout) return {};
    if (!layout->asked) layout->asked = stage::Ref<CNoteCtrl>::make(layout->notes);
    const CtrlSpot part = CNoteCtrl::PartOf(*layout->asked, NotesOf(control, *layout), name);
    if (part) AskAgain(*layout);
    return part;
}

bool BareLayout::Unheard(CUIObject& control, int attribute)
{
    Layout* layout = on ? LayoutOf(control) : nullptr;
    if (!layout || !CBareNotes::Tells(attribute)) return false;
    CBareNotes& notes = NotesOf(control, *layout);
    notes.rich |= attribute == ATTR_TEXT || attribute == ATTR_APPEND_TEXT;
    if (notes.attributes.insert(attribute).second) AskAgain(*layout);
    return true;
}
