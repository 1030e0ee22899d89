#include "Engine/UI/UIPiece.h"

#include "Engine/Base/Records/Animation.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/SheetFrames.h"
#include "Engine/UI/Control/ScrollView.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState.h"

namespace {

constexpr char kJoin = '&';

// Knows what it plays.
class CLoop : public stage::Picture {
public:
    std::string what;
};

// A list within a row knows its own rows once it is built.
CUIObject* BuiltList(const CtrlSpot& spot)
{
    const bool hasRows = spot.place && std::ranges::any_of(spot.place->children, &CCtrlDef::IsTemplate,
                                                           [](const auto& def) -> const CCtrlDef& { return *def; });
    return hasRows ? spot.control->BuildRow(spot) : nullptr;
}

// In a frame without a name that lies in it.
bool HasFramed(const CCtrlDef& place, std::string_view name)
{
    return std::ranges::any_of(place.children, [name](const auto& def) {
        if (!def->id().empty() || def->IsTemplate()) return false;
        return std::ranges::any_of(def->children, [name](const auto& in) { return in->id() == name; }) ||
               HasFramed(*def, name);
    });
}

// What lies in a control without a name counts as its neighbour: a layout may put anything in a frame or a view.
CtrlSpot Step(const CtrlSpot& spot, std::string_view name)
{
    if (spot.row < 0) {
        if (CUIObject* child = spot.control->Child(name)) return {child};
        if (const CtrlSpot row = spot.control->FindRow(name)) return row;
        for (CUIObject* child : spot.control->Children())
            if (const CtrlSpot within = child->Name().empty() ? Step({child}, name) : CtrlSpot()) return within;
        return {};
    }
    int part = spot.part + 1;
    for (const auto& def : spot.place->children) {
        if (!def->IsTemplate() && def->id() == name) return {spot.control, def.get(), spot.row, part};
        part += int(def->controls);
    }
    CUIObject* built = HasFramed(*spot.place, name) ? spot.control->BuildRow(spot) : BuiltList(spot);
    return built ? Step({built}, name) : CtrlSpot();
}

// One name or, where none of that name is, several joined by "&".
CtrlSpot Below(CtrlSpot spot, std::string_view name)
{
    if (!spot || name.empty()) return spot;
    if (const CtrlSpot found = Step(spot, name)) return found;
    if (name.find(kJoin) == std::string_view::npos) return {};
    while (spot && !name.empty()) {
        const size_t end = std::min(name.find(kJoin), name.size());
        if (end > 0) spot = Step(spot, name.substr(0, end));
        name.remove_prefix(std::min(end + 1, name.size()));
    }
    return spot;
}

CUIObject* AsControl(stage::Shared* object) { return static_cast<CUIObject*>(object); }

// The list's row or table's cell that a control lies in, itself included.
CUIObject* RowOf(CUIObject* control)
{
    while (control && control->RowIndex() < 0) control = control->Parent();
    return control;
}

// The control where an event began. Words and frames without a name are part of what they lie in.
CUIObject* OriginOf(const CCallArgs& args)
{
    CUIObject* origin = args.control;
    for (const UIEventEx* link = args.event; link && link->getParam(); link = link->getParam())
        if (CUIObject* control = CUIObject::Find(link->getIndex())) origin = control;
    return origin ? origin->NamedAround() : nullptr;
}

} // namespace

void CtrlPath::Add(std::string_view path)
{
    while (!path.empty() && count < kMostNames) {
        const size_t end = std::min(path.find(kJoin), path.size());
        if (end > 0) names[count++] = path.substr(0, end);
        path.remove_prefix(std::min(end + 1, path.size()));
    }
}

std::string Numbered::operator[](int n) const
{
    std::string control = std::string(name) + tostring(n);
    if (!below.empty()) control.append(1, kJoin).append(below);
    return control;
}

bool Numbered::Is(std::string_view control, int n) const
{
    char digits[16];
    const auto end = std::to_chars(digits, std::end(digits), n).ptr;
    return control.starts_with(name) && control.substr(name.size()) == std::string_view(digits, end);
}

CtrlRef::CtrlRef(const CtrlSpot& spot)
    : m_pControl(spot.control),
      m_pPlace(spot.place),
      m_nRow(spot.row),
      m_nPart(spot.part)
{}

CtrlSpot CtrlRef::Spot() const { return {AsControl(m_pControl.get()), m_pPlace, m_nRow, m_nPart}; }
CUIObject* CtrlRef::Control() const { return m_nRow < 0 ? AsControl(m_pControl.get()) : nullptr; }

CtrlRef CtrlRef::operator[](const CtrlPath& below) const
{
    CtrlSpot spot = Spot();
    for (int i = 0; i < below.count; ++i) spot = Below(spot, below.names[i]);
    return CtrlRef(spot);
}

CtrlRef CtrlRef::Part(std::string_view name) const { return CtrlRef(Below(Spot(), name)); }

void CtrlRef::SetAttrib(CTRL_ATTRIB attrib, const SParam& value) const
{
    const CtrlSpot spot = Spot();
    if (!spot) return;
    if (spot.row < 0)
        spot.control->OnSet(attrib, value);
    else
        spot.control->SetInRow(spot, attrib, value);
}

SParam CtrlRef::GetAttrib(CTRL_ATTRIB attrib) const
{
    const CtrlSpot spot = Spot();
    if (!spot) return 0;
    return spot.row < 0 ? spot.control->OnGet(attrib) : spot.control->GetInRow(spot, attrib);
}

// The common ones call the control itself: a text that is set again allocates nothing.
void CtrlRef::Caption(std::string_view plain) const
{
    if (CUIObject* control = Control())
        control->OnSetCaption(plain);
    else if (CUIObject* list = AsControl(m_pControl.get()); list && !list->HasInRow(Spot(), ATTR_CAPTION, plain))
        SetAttrib(ATTR_CAPTION, plain);
}

void CtrlRef::Caption(int64_t number) const { Caption(tostring(number)); }

void CtrlRef::Text(std::string_view markup) const { SetAttrib(ATTR_TEXT, RunsOf(markup)); }

void CtrlRef::Pic(std::string_view file) const
{
    if (CUIObject* control = Control())
        control->OnSetPic(file);
    else if (CUIObject* list = AsControl(m_pControl.get()); list && !list->HasInRow(Spot(), ATTR_PIC, file))
        SetAttrib(ATTR_PIC, file);
}

void CtrlRef::Pic(int uiPicture) const
{
    const auto* row = Row<_DBC_UI_PICTURE>(uiPicture);
    Pic(row ? std::string_view(row->text) : "");
}

void CtrlRef::AddLine(std::string& runs, std::string_view markup)
{
    if (!runs.empty()) runs += RunsOf("\\n");
    runs += RunsOf(markup);
}

// Without a tick the button itself looks chosen.
void CtrlRef::Checked(bool checked, std::string_view tick) const
{
    const CtrlRef mark = Part(tick);
    mark ? mark.Visible(checked) : Selected(checked);
}

void CtrlRef::Percent(int64_t part, int64_t whole) const
{
    const double percent = whole > 0 ? double(part) * 100 / double(whole) : 0;
    Set<ATTR_PERCENTAGE>(float(std::clamp(percent, 0.0, 100.0)));
}

// Of a row or a text: the view that it lies in.
void CtrlRef::ToTop() const
{
    CUIObject* view = Control();
    while (view && !dynamic_cast<CScrollView*>(view)) view = view->Parent();
    view ? view->OnScrollToTop({}) : Set<ATTR_SCROLL_TOP>();
}
void CtrlRef::ToEnd() const { Set<ATTR_SCROLL_BOTTOM>(); }
int CtrlRef::Number() const { return ToInt(Caption()); }

CtrlRef CtrlRef::Add(std::string_view row) const
{
    Set<ATTR_ADD_ITEM>(row);
    return Part(row);
}

void CtrlRef::Clear() const { Set<ATTR_REMOVE_ALL_ITEM>(); }

void CtrlRef::Cells(size_t count) const
{
    Set<ATTR_TABLE_CELLS>(int(std::min<size_t>(count, INT_MAX)));
    Set<ATTR_TABLE_UPDATE>();
}

CRows::CRows(const CtrlRef& list, size_t records, const Numbered& rows, const Numbered& cells)
    : m_List(list),
      m_Rows(rows),
      m_Cells(cells)
{
    const size_t perRow = cells.name.empty() ? 1 : size_t(std::max(cells.Count(), 1));
    const size_t count = std::min((records + perRow - 1) / perRow, size_t(rows.Count()));
    m_nCount = int(std::min(records, count * perRow));
    if (CUIObject* built = m_List ? BuiltList(m_List.Spot()) : nullptr) m_List = CtrlRef({built});
    m_bInLayout = !m_List.Control() || !m_List.Control()->SetRows(count, rows);
    for (int n = rows.first + int(count); m_bInLayout && n <= rows.last; ++n) {
        const CtrlRef spare = m_List[rows[n]];
        if (!spare && rows.last == INT_MAX) break;
        spare.Visible(false);
    }
    for (size_t spare = size_t(m_nCount); spare < count * perRow; ++spare) At(int(spare)).Visible(false);
}

Cell CRows::At(int index) const
{
    const int perRow = m_Cells.name.empty() ? 1 : std::max(m_Cells.Count(), 1), row = index / perRow;
    Cell cell;
    cell.index = index;
    CUIObject* list = m_List.Control();
    const CtrlSpot spot = list ? list->RowAt(row) : CtrlSpot();
    static_cast<CtrlRef&>(cell) = spot ? CtrlRef(spot) : m_List[m_Rows[m_Rows.first + row]];
    if (m_bInLayout) cell.Visible(true);
    if (m_Cells.name.empty()) {
        const bool isAlone = m_bInLayout && cell.Control() && !RowOf(cell.Control()->Parent());
        if (isAlone) cell.Set<ATTR_PLACE>(index); // for taps; a list's rows know it by themselves
        return cell;
    }
    cell.Set<ATTR_PLACE>(-1); // a touch between its cells means none of them
    static_cast<CtrlRef&>(cell) = cell[m_Cells[m_Cells.first + index % perRow]];
    cell.Set<ATTR_PLACE>(index);
    cell.Visible(index < m_nCount);
    return cell;
}

void CtrlRef::Visible(bool visible) const { SetAttrib(ATTR_VISIBLE, visible); }
void CtrlRef::Enabled(bool enabled) const { SetAttrib(ATTR_ENABLED, enabled); }
void CtrlRef::Selected(bool selected) const { SetAttrib(ATTR_SELECTED, selected); }
void CtrlRef::Play(bool play) const { SetAttrib(ATTR_ANI_PLAY, play); }
void CtrlRef::Loop(const AnimationCells* animation, const LoopWay& way) const
{
    if (!*this) return;
    if (!animation) return Set<ATTR_CHANGE_SPRITE>(nullptr);
    const std::string sheet = animation->folder + "/" + animation->sheet + ".plist";
    std::string frames(animation->sheet);
    if (!way.action.empty()) frames.append("_").append(way.action);
    stage::Ref<CLoop> loop(dynamic_cast<CLoop*>(Get<ATTR_SPRITE>()));
    if (!loop || loop->what != sheet + frames) {
        loop = stage::Ref<CLoop>::make();
        const auto round = SheetRound(sheet, frames, animation->frames, animation->time, way.endsOnFirst);
        if (round) loop->what = sheet + frames;
        loop->run(stage::Motion::forever(round));
        Set<ATTR_CHANGE_SPRITE>(loop.get());
    }
    loop->scale({way.scale, way.scale});
    loop->flip(way.mirrored, false);
}
std::string CtrlRef::Caption() const { return GetAttrib(ATTR_CAPTION).stdString(); }

template <> Tap Binding::Happened(const CCallArgs& args)
{
    Tap tap;
    CUIObject* touched = OriginOf(args);
    if (args.event->getTouch()) tap.at = args.event->getTouch()->at;
    if (!touched) return tap;
    tap.ctrl = CtrlRef({touched});
    tap.part = touched->Name();
    if (const CUIObject* row = RowOf(touched)) {
        tap.index = row->RowIndex();
        tap.row = row->Name();
    }
    return tap;
}

template <> Cell Binding::Happened(const CCallArgs& args)
{
    CUIObject* table = OriginOf(args);
    Cell cell;
    cell.index = args.event->getInt();
    if (table) static_cast<CtrlRef&>(cell) = CtrlRef({table->Child(args.event->getString())});
    return cell;
}

EventRow::EventRow(CMD command, const CHandler& handler) : event(UIEvent::Reply), command(command), handler(handler) {}

CUIPiece::CUIPiece(CUIPiece& owner, const CtrlPath& below) : m_Window(owner.m_Window), m_Root(owner.m_Root)
{
    for (int i = 0; i < below.count; ++i) m_Root.Add(below.names[i]);
    m_Window.Join(*this);
}

void CUIPiece::Choose(int n, std::initializer_list<Tab> tabs) const
{
    const Tab* chosen = n >= 0 && size_t(n) < tabs.size() ? tabs.begin() + n : nullptr;
    for (const Tab& tab : tabs) {
        Ctrl()[tab.button].Selected(&tab == chosen);
        if (tab.panel.count > 0) Ctrl()[tab.panel].Visible(chosen && tab.panel == chosen->panel);
    }
}

void CUIPiece::Choose(int n, const Numbered& buttons) const
{
    for (int i = buttons.first; i <= buttons.last; ++i) Ctrl(buttons[i]).Selected(i == n);
}

CUIObject* CUIPiece::Root() const
{
    if (m_nLayout == m_Window.Layout() && m_pRoot) return m_pRoot;
    CtrlSpot spot{m_Window.Form()};
    for (int i = 0; i < m_Root.count; ++i) spot = Below(spot, m_Root.names[i]);
    m_nLayout = m_Window.Layout();
    return m_pRoot = spot.control;
}

CtrlRef CUIPiece::Find(std::initializer_list<std::string_view> names) const
{
    if (!m_Window.Form()) return {};
    CUIObject* control = Root();
    auto name = names.begin();
    for (; control && name != names.end(); ++name) { // most are there by their plain names
        CUIObject* child = control->Child(*name);
        if (!child) break;
        control = child;
    }
    CtrlSpot spot{control};
    for (; name != names.end(); ++name) spot = Below(spot, *name);
    return CtrlRef(spot);
}

void CUIPiece::Bind(std::initializer_list<BindRow> rows)
{
    const CtrlRef root = Ctrl();
    const auto hang = [&](const CtrlRef& ctrl, const BindRow& row, int event, std::optional<int> number = {}) {
        if (!ctrl) return false;
        CCallFunc binding(event, m_Window, *this, row.handler);
        if (number) binding.handler.values[0].number = *number;
        ctrl.SetAttrib(ATTR_CALL_FUNC, &binding);
        return true;
    };
    for (const BindRow& row : rows) {
        const CCallFunc binding(row.event, m_Window, *this, row.handler);
        switch (row.place) {
        case BindRow::Window:
            m_Window.registerCallFunc(binding);
            break;
        case BindRow::Elsewhere:
            m_Window.registerCallFunc(binding, row.path);
            break;
        case BindRow::Control:
            if (row.path.count > 0) hang(root[row.path], row, row.event);
            break;
        case BindRow::Swiped:
            if (row.path.count == 0) break;
            for (const int event : {UI_SWIPE_UP_LEFT, UI_SWIPE_LEFT, UI_SWIPE_DOWN_LEFT})
                hang(root[row.path], row, event, 1);
            for (const int event : {UI_SWIPE_UP_RIGHT, UI_SWIPE_RIGHT, UI_SWIPE_DOWN_RIGHT})
                hang(root[row.path], row, event, -1);
            break;
        case BindRow::News:
        case BindRow::Time:
            m_Window.HearWhileShown(*this, row);
            break;
        case BindRow::Each: {
            CtrlPath around = row.path;
            const Numbered each{around.names[size_t(--around.count)], 0, INT_MAX, row.below};
            const CtrlRef parent = root[around];
            for (int n = row.first; n <= row.last; ++n)
                if (!hang(parent[each[n]], row, row.event, n) && row.last == INT_MAX) break;
        }
        }
    }
}
