// How a window reaches its controls and hears from them.
#pragma once
#include "Engine/UI/UIAttrib.h"
#include "Engine/UI/UIBinding.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Stage/Shared.h"

class CCtrlDef;
class CUIState;
enum CMD : int;
struct AnimationCells;

// Control names from the outside in: "Dialog_Role&Button_Close", or one by one.
struct CtrlPath {
    static constexpr int kMostNames = 8;

    CtrlPath() = default;
    CtrlPath(const char* path) { Add(path); }
    CtrlPath(std::string_view path) { Add(path); }
    CtrlPath(const std::string& path) { Add(path); }
    template <class... N>
        requires(sizeof...(N) > 1 && (std::convertible_to<const N&, std::string_view> && ...))
    CtrlPath(const N&... path)
    {
        (Add(path), ...);
    }
    void Add(std::string_view path);

    std::array<std::string_view, kMostNames> names;
    int count = 0;
};

// {"Button_Pic", 1, 4}: four controls; [2] is "Button_Pic2".
struct Numbered {
    std::string_view name = "";
    int first = 0, last = INT_MAX;
    std::string operator[](int n) const;
};

// Where a control is. A row of a list may not be built yet: then the list, and the place in the row's template.
struct CtrlSpot {
    CUIObject* control = nullptr;
    const CCtrlDef* place = nullptr;
    int row = -1;
    int part = 0; // the place's number in the row, for one template may lie in it many times
    explicit operator bool() const { return control; }
};

// What differs from an animation as its table gives it.
struct LoopWay {
    std::string_view action; // of a sheet that has several
    float scale = 1;
    bool mirrored = false, endsOnFirst = false;
};

// A control, or a row of a list that is built when it comes into view. What isn't there is silent. It may be kept
// while the window is shown.
class CtrlRef {
public:
    CtrlRef() = default;
    explicit CtrlRef(const CtrlSpot& spot);
    CtrlRef operator[](const CtrlPath& below) const;

    void Caption(std::string_view plain) const;
    void Caption(const char* plain) const { Caption(std::string_view(plain)); }
    void Caption(const std::string& plain) const { Caption(std::string_view(plain)); }
    void Caption(int64_t number) const;
    void Text(std::string_view markup) const;
    void Pic(std::string_view file) const;
    void Visible(bool visible) const;
    void Enabled(bool enabled) const;
    void Selected(bool selected) const;
    void Play(bool play) const;
    void Loop(const AnimationCells*, const LoopWay& = {}) const; // null: empty. The same one again goes on.
    std::string Caption() const;
    template <CTRL_ATTRIB A> void Set(AttribType<A> value) const { SetAttrib(A, value); }
    template <CTRL_ATTRIB A> // those that only do something
        requires std::same_as<AttribType<A>, std::monostate>
    void Set() const
    {
        SetAttrib(A, {});
    }
    template <CTRL_ATTRIB A> AttribResult<A> Get() const { return Binding::Take<AttribResult<A>>(GetAttrib(A)); }
    void SetAttrib(CTRL_ATTRIB attrib, const SParam& value) const;
    SParam GetAttrib(CTRL_ATTRIB attrib) const;

    CUIObject* Control() const; // null for a row that isn't built yet
    explicit operator bool() const { return bool(m_pControl); }

private:
    CtrlSpot Spot() const;
    stage::Ref<stage::Shared> m_pControl; // or the list of the row
    const CCtrlDef* m_pPlace = nullptr;
    int m_nRow = -1, m_nPart = 0;
};

// A row or cell, with its place in its list.
struct Cell : CtrlRef {
    int index = 0;
};

// A touch.
struct Tap {
    int index = -1;             // the row or cell in its list
    std::string_view row, part; // names of the row and of the touched control; gone when the handler returns
    CtrlRef ctrl;               // that control
    stage::Vec at;              // where, for tooltips
};

namespace Binding {
template <> Tap Happened(const CCallArgs& args);
template <> Cell Happened(const CCallArgs& args);
} // namespace Binding

// A touch anywhere but on this control.
struct Outside {
    explicit Outside(CtrlPath path = {}) : path(path) {}
    CtrlPath path;
};

// One line of what a window reacts to.
struct BindRow {
    template <class F, class... V>
    BindRow(UIEventID event, F member, V... values) : event(event),
                                                      handler(Binding::Of(member, values...))
    {}
    template <class F, class... V>
    BindRow(const CtrlPath& path, UIEventID event, F member, V... values)
        : place(Control),
          path(path),
          event(event),
          handler(Binding::Of(member, values...))
    {}
    template <class F, class... V>
    BindRow(const Numbered& controls, UIEventID event, F member, V... values)
        : place(Each),
          path(controls.name),
          first(controls.first),
          last(controls.last),
          event(event),
          handler(Binding::Of(member, 0, values...)) // each gets its own number in front
    {}
    template <class F, class... V>
    BindRow(const Outside& control, UIEventID event, F member, V... values)
        : place(Elsewhere),
          path(control.path),
          event(event),
          handler(Binding::Of(member, values...))
    {}

    enum Place { Window, Control, Each, Elsewhere } place = Window;
    CtrlPath path;
    int first = 0, last = 0;
    UIEventID event;
    CHandler handler;
};

// What a window hears of the rest of the game: a named event, or the reply to a command.
struct EventRow {
    template <class F, class... V>
    EventRow(UIEvent event, F member, V... values) : event(event),
                                                     handler(Binding::Of(member, values...))
    {}
    template <class F, class... V>
    EventRow(CMD command, F member, V... values)
        : event(UIEvent::Reply),
          command(command),
          handler(Binding::Of(member, values...))
    {}

    UIEvent event;
    int command = 0; // 0: any
    CHandler handler;
};

// A root path and what is bound below it: a window, or a member of one.
class CUIPiece {
public:
    // The names begin at the root. Each may hold several, joined by "&".
    template <class... N> CtrlRef Ctrl(const N&... names) const { return Find({std::string_view(names)...}); }

protected:
    CUIPiece(CUIState& window, const CtrlPath& root) : m_Window(window), m_Root(root) {}
    CUIPiece(const CUIPiece&) = delete;
    CUIPiece& operator=(const CUIPiece&) = delete;
    ~CUIPiece() = default;

    void Bind(std::initializer_list<BindRow> rows);

    CUIState& m_Window;
    const CtrlPath m_Root;

private:
    CtrlRef Find(std::initializer_list<std::string_view> names) const;
    CUIObject* Root() const;
    mutable CUIObject* m_pRoot = nullptr; // found once for each layout
    mutable int m_nLayout = 0;
};
