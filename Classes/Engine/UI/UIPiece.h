// How a window reaches its controls and hears from them.
#pragma once
#include "Engine/UI/UIAttrib.h"
#include "Engine/UI/UIBinding.h"
#include "Engine/UI/UIStates.h"
#include "Stage/Shared.h"

class CCtrlDef;
class CUIState;
enum CMD : int;
enum RECORD : int;
enum class UIEvent : int;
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
    bool operator==(const CtrlPath&) const = default;

    std::array<std::string_view, kMostNames> names;
    int count = 0;
};

// {"Button_Pic", 1, 4}: four controls; [2] is "Button_Pic2". {"Guild", 1, 5, "Button_Apply"}: one in each of five.
// One that is kept is made of literals.
struct Numbered {
    std::string_view name = "";
    int first = 0, last = INT_MAX;
    std::string_view below = "";
    std::string operator[](int n) const;
    int Count() const { return last == INT_MAX ? INT_MAX : std::max(last - first + 1, 0); }
    bool Is(std::string_view control, int n) const; // the name of the nth, without making it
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
template <std::ranges::view V> class CFilled;

// What tells a record from all others: its id or, without one, its name. -1 where nothing does.
template <class R> int64_t IdentityOf(const R& record)
{
    if constexpr (std::is_pointer_v<R>)
        return record ? IdentityOf(*record) : -1;
    else if constexpr (std::convertible_to<const R&, std::string_view>)
        return int64_t(std::hash<std::string_view>()(record));
    else if constexpr (std::convertible_to<const R&, int64_t> || std::is_enum_v<R>)
        return int64_t(record);
    else if constexpr (requires { record.id; })
        return IdentityOf(record.id);
    else if constexpr (requires { record.name; })
        return IdentityOf(record.name);
    else
        return -1;
}

// A control, or a row of a list that is built when it comes into view. What isn't there is silent. It may be kept
// while the window is shown.
class CtrlRef {
public:
    CtrlRef() = default;
    explicit CtrlRef(const CtrlSpot& spot);
    CtrlRef operator[](const CtrlPath& below) const;
    template <class N>
        requires std::convertible_to<const N&, std::string_view>
    CtrlRef operator[](const N& name) const // one name, or several joined by "&"
    {
        return Part(name);
    }

    void Caption(std::string_view plain) const;
    void Caption(const char* plain) const { Caption(std::string_view(plain)); }
    void Caption(int64_t number) const;
    void Text(std::string_view markup) const;
    // A line each, parsed alone: a stray "}" spoils only its own.
    template <class R, class F = std::identity> void Lines(const R& records, F toText = {}) const
    {
        std::string runs;
        for (const auto& record : records) AddLine(runs, std::invoke(toText, record));
        SetAttrib(ATTR_TEXT, std::move(runs));
    }
    void Pic(std::string_view file) const;
    void Pic(const char* file) const { Pic(std::string_view(file)); }
    void Pic(int uiPicture) const; // a row of the table of pictures
    void Visible(bool visible) const;
    void Enabled(bool enabled) const;
    void Selected(bool selected) const;
    void Play(bool play) const;
    void Loop(const AnimationCells*, const LoopWay& = {}) const; // null: empty. The same one again goes on.
    void Checked(bool checked, std::string_view tick = "Pictrue_check") const; // the tick in a button
    void Percent(int64_t part, int64_t whole) const;                           // 0 for an empty whole
    void ToTop() const;
    void ToEnd() const;
    std::string Caption() const;
    int Number() const; // what was typed; stops at the ends of an int

    // A list gets as many rows as there are records, at once. Rows of before stay, so set all that a row shows:
    //     for (auto [row, player] : Ctrl("List_Friends").Fill(players)) row["Text_Name"].Caption(player.name);
    // Several cells a row: Fill(goods, {"Row"}, {"Cell_", 1, 3}); those that are left over are hidden.
    // Rows that lie in the layout are shown and hidden: Ctrl().Fill(guilds, {"Guild", 1, 5}).
    template <class R>
    CFilled<std::views::all_t<R>> Fill(R&& records, const Numbered& rows = {}, const Numbered& cells = {}) const;
    // Whose row or cell it is: a tap that was meant for another one doesn't count. Fill tells it by itself.
    template <class R> void Shows(const R& record) const { SetAttrib(ATTR_PARAM_INT64, IdentityOf(record)); }
    CtrlRef Add(std::string_view row) const; // one by one, where rows have names of their own
    void Clear() const;
    void Cells(size_t count) const; // a table view; UI_CELL asks for what comes into view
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
    friend class CRows;
    CtrlSpot Spot() const;
    CtrlRef Part(std::string_view name) const;
    static void AddLine(std::string& runs, std::string_view markup);
    stage::Ref<stage::Shared> m_pControl; // or the list of the row
    const CCtrlDef* m_pPlace = nullptr;
    int m_nRow = -1, m_nPart = 0;
};

// A row or cell, with its place in its list.
struct Cell : CtrlRef {
    int index = 0;
};

// The rows of a list that is being filled.
class CRows {
public:
    CRows(const CtrlRef& list, size_t records, const Numbered& rows, const Numbered& cells);
    int Count() const { return m_nCount; }
    Cell At(int index) const;

private:
    CtrlRef m_List;
    Numbered m_Rows, m_Cells;
    int m_nCount = 0;         // records that have a place
    bool m_bInLayout = false; // else the list makes its rows
};

// Gives each row with its record.
template <std::ranges::view V> class CFilled {
    using Record = std::ranges::range_reference_t<V>;

public:
    CFilled(V records, CRows rows) : m_Records(std::move(records)), m_Rows(std::move(rows)) {}

    class Iterator {
    public:
        Iterator(CFilled& filled) : m_Filled(filled), m_At(std::ranges::begin(filled.m_Records)) {}
        std::pair<Cell, Record> operator*() const
        {
            std::pair<Cell, Record> row{m_Filled.m_Rows.At(m_nIndex), *m_At};
            row.first.Shows(row.second);
            return row;
        }
        Iterator& operator++()
        {
            ++m_nIndex, ++m_At;
            return *this;
        }
        bool operator!=(std::default_sentinel_t) const { return m_nIndex < m_Filled.m_Rows.Count(); }

    private:
        CFilled& m_Filled;
        std::ranges::iterator_t<V> m_At;
        int m_nIndex = 0;
    };
    Iterator begin() { return {*this}; }
    std::default_sentinel_t end() const { return {}; }

private:
    V m_Records;
    CRows m_Rows;
};

template <class R>
CFilled<std::views::all_t<R>> CtrlRef::Fill(R&& records, const Numbered& rows, const Numbered& cells) const
{
    auto all = std::views::all(std::forward<R>(records));
    const auto count = size_t(std::ranges::distance(all));
    return {std::move(all), CRows(*this, count, rows, cells)};
}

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

// A finger that swipes over this control: the member gets 1 for the next page, -1 for the one before.
struct Swipe {
    explicit Swipe(CtrlPath path) : path(path) {}
    CtrlPath path;
};

// Again and again while the window is shown.
struct Every {
    explicit Every(int milliseconds) : milliseconds(milliseconds) {}
    int milliseconds;
};

// What a window hears of the rest of the game: a named event, the reply to a command, or a record: {Record<strX>, …}.
struct EventRow {
    template <class F, class... V>
    EventRow(UIEvent event, F member, V... values) : event(event),
                                                     handler(Binding::Of(member, values...))
    {}
    template <class F, class... V>
    EventRow(CMD command, F member, V... values) : EventRow(command, Binding::Of(member, values...))
    {}
    template <class F, class... V>
    EventRow(RECORD record, F member, V... values) : EventRow(CMD(record), member, values...)
    {}
    EventRow(CMD command, const CHandler& handler);

    UIEvent event;
    int command = 0; // 0: any
    CHandler handler;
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
          below(controls.below),
          first(controls.first),
          last(controls.last),
          event(event),
          handler(Binding::OfEach(member, values...))
    {}
    template <class F, class... V>
    BindRow(const Outside& control, UIEventID event, F member, V... values)
        : place(Elsewhere),
          path(control.path),
          event(event),
          handler(Binding::Of(member, values...))
    {}

    template <class F, class... V>
    BindRow(const Swipe& swipe, F member, V... values)
        : place(Swiped),
          path(swipe.path),
          handler(Binding::Of(member, 0, values...))
    {}

    // These count while the window is shown. A member that takes nothing of them runs once, in the next step,
    // however many came.
    template <class F, class... V>
    BindRow(UIEvent event, F member, V... values) : BindRow(EventRow(event, member, values...))
    {}
    template <class F, class... V>
    BindRow(CMD command, F member, V... values) : BindRow(EventRow(command, member, values...))
    {}
    template <class F, class... V>
    BindRow(RECORD record, F member, V... values) : BindRow(EventRow(record, member, values...))
    {}
    template <class F, class... V>
    BindRow(Every time, F member, V... values)
        : place(Time),
          first(time.milliseconds),
          handler(Binding::Of(member, values...))
    {}

    enum Place { Window, Control, Each, Elsewhere, Swiped, News, Time } place = Window;
    CtrlPath path;
    std::string_view below;  // each of the numbered ones
    int first = 0, last = 0; // milliseconds; the command
    UIEventID event{};
    UIEvent news{};
    CHandler handler;

private:
    BindRow(const EventRow& row) : place(News), last(row.command), news(row.event), handler(row.handler) {}
};

// A root path and what is bound below it: a window, or a member of one.
class CUIPiece {
public:
    // The names begin at the root. Each may hold several, joined by "&".
    template <class... N> CtrlRef Ctrl(const N&... names) const { return Find({std::string_view(names)...}); }

    struct Tab {
        CtrlPath button, panel = {};
    };
    void Choose(int n, std::initializer_list<Tab> tabs) const; // the nth button alone selected, its panel alone visible
    void Choose(int n, const Numbered& buttons) const;

    virtual bool IsOpen() const { return true; } // news reach it

protected:
    CUIPiece(CUIPiece& owner, const CtrlPath& below); // a member of a window, or of a member
    CUIPiece(const CUIPiece&) = delete;
    CUIPiece& operator=(const CUIPiece&) = delete;
    ~CUIPiece() = default;

    virtual void BindAll() { registerAllCallFunc(); } // whenever the layout has been built
    virtual void registerAllCallFunc() {}
    void Bind(std::initializer_list<BindRow> rows);

    CUIState& m_Window;

private:
    friend class CUIState;
    CUIPiece(CUIState* window, const CtrlPath& root) : m_Window(*window), m_Root(root) {}

    CtrlRef Find(std::initializer_list<std::string_view> names) const;
    CUIObject* Root() const;
    CtrlPath m_Root;
    mutable CUIObject* m_pRoot = nullptr; // found once for each layout
    mutable int m_nLayout = 0;
};

// Null outside the list.
template <class L> auto At(L& list, int index) -> decltype(&list[0])
{
    return index >= 0 && size_t(index) < std::size(list) ? &list[size_t(index)] : nullptr;
}
