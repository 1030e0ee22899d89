#include "Engine/UI/Control/ScrollList.h"

#include "Engine/UI/RichText.h"
#include "Stage/Log.h"
#include "Stage/Painter.h"

using stage::Ref;
using stage::Vec;

namespace {

constexpr int kRowsAhead = 2; // built before they come into view

struct CMyScrollListLayer : stage::Node {
    explicit CMyScrollListLayer(const CScrollList& list) : m_List(list) {}
    void drawTree(stage::Painter& painter) override { m_List.DrawRows(painter); }
    const CScrollList& m_List;
};

// Whether a value makes an earlier one of the same control void. Those that add to it are all kept.
bool Replaces(CTRL_ATTRIB later, CTRL_ATTRIB earlier)
{
    switch (later) {
    case ATTR_APPEND_TEXT:
    case ATTR_APPEND_EDIT:
    case ATTR_ADD_ITEM:
    case ATTR_ADD_ITEM_HEAD:
    case ATTR_REMOVE_ITEM:
    case ATTR_ADD_NODE:
    case ATTR_ADD_NODE_TEXT:
    case ATTR_REMOVE_NODE:
    case ATTR_MOVE_NODE:
    case ATTR_ADD_STENCIL:
    case ATTR_REMOVE_STENCIL:
    case ATTR_SCROLL_BY:
    case ATTR_ACTION:
    case ATTR_CALL_FUNC:
        return false;
    case ATTR_TEXT:
        return earlier == ATTR_TEXT || earlier == ATTR_APPEND_TEXT || earlier == ATTR_APPEND_EDIT;
    case ATTR_REMOVE_ALL_ITEM:
        return earlier == ATTR_ADD_ITEM_HEAD || (earlier >= ATTR_ADD_ITEM && earlier <= ATTR_REMOVE_ALL_ITEM);
    case ATTR_REMOVE_ALL_NODE:
        return earlier >= ATTR_ADD_NODE && earlier <= ATTR_ADD_NODE_TEXT;
    case ATTR_REMOVE_ALL_STENCIL:
        return earlier >= ATTR_ADD_STENCIL && earlier <= ATTR_REMOVE_ALL_STENCIL;
    default:
        return later == earlier;
    }
}

// The control with this number in a row that was built from the template.
CUIObject* PartOf(CUIObject* control, const CCtrlDef* def, int64_t part)
{
    while (control && part > 0) {
        --part;
        auto child = def->children.begin();
        for (; part >= (*child)->controls; ++child) part -= (*child)->controls;
        def = child->get();
        CUIObject* next = control->Child(def->id());
        control = next ? next : control->FindRow(def->id()).control; // some keep their parts one level deeper
    }
    return control;
}

} // namespace

CScrollList::DataNode::DataNode(int part, CTRL_ATTRIB attrib, const SParam& value)
    : part(part),
      attrib(attrib),
      value(value)
{
    Hold<stage::Node>();
    Hold<stage::Motion>();
    Copy<const CTextLable>();
    Copy<const CBNode>();
    Copy<const CCallFunc>();
}

template <class T> void CScrollList::DataNode::Hold()
{
    if (T* object = value.Pointer<T>()) held = object;
}

template <class T> void CScrollList::DataNode::Copy()
{
    const T* object = value.Pointer<T>();
    if (!object) return;
    const auto copy = std::make_shared<T>(*object);
    copied = copy;
    value = copy.get();
}

void CScrollList::SaveDefine(const CCtrlDef& def)
{
    for (const auto& child : def.children)
        if (child->kind == CCtrlDef::kListItem || child->kind == CCtrlDef::kTableViewCell) m_Templates.push_back(child);
}

void CScrollList::Create(CUIObject* parent, const CCtrlDef& def)
{
    CScrollView::Create(parent, def);
    m_pLayer = Ref<CMyScrollListLayer>::make(*this);
    m_pView->Container().attach(m_pLayer);
}

CRowLine CScrollList::Line() const
{
    if (m_Templates.empty() || m_pView->GetDirection() == CMyScrollView::Both) return {};
    const CAttribute& row = m_Templates.front()->attribute;
    if (row.cx <= 0 || row.cy <= 0) return {};
    return {m_pView->GetDirection() == CMyScrollView::Vertical, {row.cx, row.cy}, Rows()};
}

CRange CScrollList::Seen(int behind) const
{
    return m_Rows.empty() ? CRange{1, 0} : Line().Seen(m_pView->GetContentOffset(), m_pView->size(), behind);
}

// Without rows a list is a plain scroll view.
stage::Size CScrollList::GetContentSize() const
{
    return m_Rows.empty() ? CScrollView::GetContentSize() : Line().Whole();
}

void CScrollList::OnViewScrolled()
{
    const CRange seen = Seen(kRowsAhead);
    for (int i = seen.first; i <= seen.second; ++i)
        if (!GetItemNode(i)) stage::Log::line("Get Node  NULL %d", i);
}

void CScrollList::DrawRows(stage::Painter& painter) const
{
    const CRange seen = Seen(0);
    for (int i = seen.first; i <= seen.second; ++i)
        if (const auto& row = m_Rows[size_t(i)].control) painter.draw(*row);
}

// Builds the row if it isn't there yet, with all that was set in it meanwhile.
CListItem* CScrollList::GetItemNode(int index)
{
    DataItem& item = m_Rows[size_t(index)];
    if (item.control || m_Templates.empty()) return item.control.get();
    const CCtrlDef& model = *m_Templates[item.model];
    const Ref<CUIObject> built = CreateObject(model, nullptr, nullptr);
    item.control = dynamic_cast<CListItem*>(built.get());
    if (!item.control) return nullptr;
    if (Child(item.name)) stage::Log::line(" pItem %s Parent is NULL , but in UIObjectMap ", item.name.c_str());
    item.control->Join(*this, item.name);
    Place(index);
    m_pLayer->attach(item.control);
    for (const DataNode& change : std::exchange(item.changes, {}))
        if (CUIObject* part = PartOf(item.control.get(), &model, change.part)) part->OnSet(change.attrib, change.value);
    return item.control.get();
}

void CScrollList::Place(int index)
{
    CListItem* row = m_Rows[size_t(index)].control.get();
    if (!row) return;
    row->OnSetPlace(index);
    row->position(Line().PlaceOf(index));
}

CtrlSpot CScrollList::FindRow(std::string_view name)
{
    const auto found = m_Numbers.find(name);
    return found == m_Numbers.end() ? CtrlSpot() : RowAt(found->second - m_nFirst);
}

CtrlSpot CScrollList::RowAt(int index)
{
    if (index < 0 || index >= OnGetListNum() || m_Templates.empty()) return {};
    const DataItem& item = m_Rows[size_t(index)];
    if (item.control) return {item.control.get()};
    return {this, m_Templates[item.model].get(), m_nFirst + index};
}

CScrollList::DataItem* CScrollList::ItemOf(const CtrlSpot& spot)
{
    const int index = spot.row - m_nFirst;
    return index >= 0 && index < OnGetListNum() ? &m_Rows[size_t(index)] : nullptr;
}

CUIObject* CScrollList::BuildRow(const CtrlSpot& spot)
{
    const DataItem* item = ItemOf(spot);
    if (!item) return nullptr;
    return PartOf(GetItemNode(spot.row - m_nFirst), m_Templates[item->model].get(), spot.part);
}

void CScrollList::SetInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib, const SParam& value)
{
    DataItem* item = ItemOf(spot);
    if (!item) return;
    if (item->control) {
        if (CUIObject* part = BuildRow(spot)) part->OnSet(attrib, value);
        return;
    }
    std::erase_if(item->changes, [&](const DataNode& earlier) {
        return earlier.part == spot.part && Replaces(attrib, earlier.attrib);
    });
    item->changes.emplace_back(spot.part, attrib, value);
}

bool CScrollList::HasInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib, std::string_view text)
{
    const DataItem* item = ItemOf(spot);
    return item && std::ranges::any_of(item->changes, [&](const DataNode& change) {
               return change.part == spot.part && change.attrib == attrib && change.value.stdString() == text;
           });
}

SParam CScrollList::GetInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib)
{
    const DataItem* item = ItemOf(spot);
    if (!item) return 0;
    const auto set = std::ranges::find_if(item->changes, [&](const DataNode& change) {
        return change.part == spot.part && change.attrib == attrib && Replaces(attrib, attrib);
    });
    if (set != item->changes.end()) return set->value;
    CUIObject* part = BuildRow(spot); // only the control knows
    return part ? part->OnGet(attrib) : 0;
}

// A reply's count may be anything.
bool CScrollList::HasRoom(size_t rows)
{
    if (rows <= kMostRows) return true;
    if (!std::exchange(m_bToldFull, true))
        stage::Log::error("%s: no list has more than %d rows", Name().c_str(), kMostRows);
    return false;
}

void CScrollList::OnAddItem(std::string_view name)
{
    if (!HasRoom(m_Rows.size() + 1)) return;
    m_Numbers.emplace(name, m_nFirst + OnGetListNum());
    const size_t model = m_Rows.empty() || m_Templates.empty() ? 0 : (m_Rows.back().model + 1) % m_Templates.size();
    m_Rows.push_back({std::string(name), model});
    OnViewScrolled();
}

void CScrollList::OnAddItemHead(std::string_view name)
{
    if (!HasRoom(m_Rows.size() + 1)) return;
    m_Numbers.insert_or_assign(std::string(name), --m_nFirst);
    const size_t models = m_Templates.size();
    const size_t model = m_Rows.empty() || models == 0 ? 0 : (m_Rows.front().model + models - 1) % models;
    m_Rows.push_front({std::string(name), model});
    for (int i = 0; i < OnGetListNum(); ++i) Place(i);
    OnViewScrolled();
}

bool CScrollList::SetRows(size_t count, const Numbered& names)
{
    if (m_Rows.empty() && !m_Templates.empty()) RemoveContent(); // rows that a layout has tried the template with
    if (!HasRoom(count)) count = kMostRows;
    const auto isSame = [&, n = names.first](const DataItem& row) mutable { return names.Is(row.name, n++); };
    if (count == m_Rows.size() && std::ranges::all_of(m_Rows, isSame)) return true;
    auto before = std::exchange(m_Rows, {});
    auto numbers = std::exchange(m_Numbers, {});
    const int first = std::exchange(m_nFirst, kMostRows);
    for (int i = 0; i < int(count); ++i) {
        DataItem row{names[names.first + i], m_Templates.empty() ? 0 : size_t(i) % m_Templates.size()};
        const auto known = numbers.find(row.name);
        if (known != numbers.end()) {
            DataItem& same = before[size_t(known->second - first)];
            if (same.model == row.model) row = std::move(same);
            numbers.erase(known);
        }
        m_Numbers.emplace(row.name, m_nFirst + i);
        m_Rows.push_back(std::move(row));
        Place(i);
    }
    for (DataItem& row : before) Drop(row);
    m_pView->KeepPlace();
    return true;
}

void CScrollList::Drop(DataItem& item)
{
    if (!item.control) return;
    item.control->Leave();
    item.control->detachSelf();
}

void CScrollList::OnRemoveAllItem(std::monostate)
{
    for (DataItem& row : std::exchange(m_Rows, {})) Drop(row);
    m_Numbers.clear();
    m_nFirst = kMostRows;
    m_bToldFull = false;
    CScrollView::OnRemoveAllItem({});
}

void CScrollList::OnScrollBy(Vec durationAndCount)
{
    const auto [seconds, rows] = durationAndCount;
    m_pView->ScrollTo(m_pView->GetContentOffset() + Line().Along(rows), seconds);
}
