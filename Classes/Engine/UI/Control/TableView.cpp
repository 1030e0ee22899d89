#include "Engine/UI/Control/TableView.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/Skin.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

using stage::Ref;
using stage::Size;

namespace {

constexpr float kUsualHeight = 44;     // of a cell without a template
constexpr float kSlackInch = 0.04375f; // a finger moves so far before the cells do

} // namespace

void CTableViewCtrl::SaveDefine(const CCtrlDef& def)
{
    const auto cell = std::ranges::find(def.children, CCtrlDef::kTableViewCell, &CCtrlDef::kind);
    if (cell == def.children.end()) return;
    m_pTemplate = *cell;
    m_strPrefix = m_pTemplate->id();
    CScrollList::SaveDefine(def);
}

void CTableViewCtrl::OnRemoveAllItem(std::monostate)
{
    if (IsList()) CScrollList::OnRemoveAllItem({});
}

void CTableViewCtrl::CreateBackground(const CAttribute& a)
{
    if (a.pic.empty()) return;
    m_fBorder = a.borderwidth;
    Ref<stage::Node> background;
    if (a.capwidth > 0 || a.caphight > 0) {
        background = m_pFrame = Skin::Background(a);
    } else if (const auto picture = stage::Picture::make(std::string(a.pic))) {
        picture->flip(a.fx, a.fy);
        background = picture;
    }
    if (!background) return;
    if (a.piccolor != -1) background->tint(TintOf(a.piccolor));
    background->anchor({0, 0});
    attach(background);
    if (!m_pFrame) return;
    m_pFrame->size({a.cx + 2 * m_fBorder, a.cy + 2 * m_fBorder});
    m_pFrame->position({-m_fBorder, -m_fBorder});
}

void CTableViewCtrl::Resize(Size size)
{
    if (m_pFrame) m_pFrame->size({size.w + 2 * m_fBorder, size.h + 2 * m_fBorder});
    if (m_pBarH) m_pBarH->OnSetCX(size.w);
    if (m_pBarV) m_pBarV->OnSetCY(size.h);
    CScrollView::Resize(size);
}

CRowLine CTableViewCtrl::Line() const
{
    const Size view = m_pView->size();
    Size cell{view.w, kUsualHeight};
    if (m_pTemplate && m_pTemplate->attribute.cx > 0 && m_pTemplate->attribute.cy > 0)
        cell = {m_pTemplate->attribute.cx, m_pTemplate->attribute.cy};
    const int count = IsList() ? Rows() : m_nCells;
    if (m_pView->GetDirection() == CMyScrollView::Horizontal) return {false, {cell.w, view.h}, count};
    return {true, {view.w, cell.h}, count};
}

float CTableViewCtrl::GetSlack() const { return kSlackInch * stage::Screen::dpi() / stage::Screen::scale(); }

void CTableViewCtrl::OnViewScrolled()
{
    for (const auto& bar : {m_pBarH, m_pBarV})
        if (bar) bar->visible(!IsEmpty());
    if (IsList()) return CScrollList::OnViewScrolled();
    const CRange seen = Line().Seen(m_pView->GetContentOffset(), m_pView->size(), 0);
    while (!m_Cells.empty() && m_Cells.begin()->first < seen.first) moveCellOutOfSight(m_Cells.begin()->first);
    while (!m_Cells.empty() && m_Cells.rbegin()->first > seen.second) moveCellOutOfSight(m_Cells.rbegin()->first);
    for (int i = seen.first; i <= seen.second && i < m_nCells; ++i)
        if (!m_Cells.contains(i)) CellAtIndex(i);
}

// Each cell is a new one, so nothing in it is left from another.
void CTableViewCtrl::CellAtIndex(int index)
{
    auto cell = m_pTemplate ? CreateObject(*m_pTemplate, nullptr, nullptr) : nullptr;
    if (!cell) {
        cell = Ref<CTableViewCell>::make();
        stage::Log::line("new null cell %p , idx = %d", static_cast<void*>(cell.get()), index);
    }
    cell->OnSetPlace(index);
    cell->Join(*this, m_strPrefix + tostring(index));
    cell->anchor({0, 0});
    cell->position(Line().PlaceOf(index));
    m_pView->Container().attach(cell);
    m_Cells[index] = cell;
    Fill(index);
}

void CTableViewCtrl::Fill(int index)
{
    SetEvent(UIEventParamIntAndString(UI_CELL, index, m_strPrefix + tostring(index)));
}

void CTableViewCtrl::moveCellOutOfSight(int index)
{
    const auto cell = m_Cells.extract(index);
    if (!cell) return;
    m_Held.erase(index);
    cell.mapped()->Leave();
    cell.mapped()->detachSelf();
}

void CTableViewCtrl::OnUpdateCellAtIndex(int index)
{
    const auto cell = m_Cells.find(index);
    if (cell == m_Cells.end()) return;
    if (cell->second->IsPressed()) {
        m_Held.insert(index);
        return Fill(index);
    }
    moveCellOutOfSight(index);
    CellAtIndex(index);
}

void CTableViewCtrl::SetEvent(const UIEventEx& event)
{
    CScrollView::SetEvent(event);
    for (const int index : std::set(m_Held))
        if (m_Cells.contains(index) && !m_Cells[index]->IsPressed()) OnUpdateCellAtIndex(index);
}

CRange CTableViewCtrl::OnGetShowRange()
{
    return m_Cells.empty() ? CRange{1, 0} : CRange{m_Cells.begin()->first, m_Cells.rbegin()->first};
}

// A reply's count may be anything.
void CTableViewCtrl::OnSetTableViewNumberOfCells(int cells)
{
    if (cells > kMostCells && m_nWanted != kMostCells)
        stage::Log::error("%s: no table has more than %d cells", Name().c_str(), kMostCells);
    m_nWanted = std::clamp(cells, 0, kMostCells);
}

void CTableViewCtrl::TakeCount()
{
    m_nCells = m_nWanted;
    for (const auto& [index, cell] : std::map(m_Cells))
        if (index < m_nCells && cell->IsPressed())
            m_Held.insert(index);
        else
            moveCellOutOfSight(index);
}

void CTableViewCtrl::FillHeld()
{
    for (const int index : std::set(m_Held)) Fill(index);
}

void CTableViewCtrl::OnSetTableViewRoladData(std::monostate)
{
    TakeCount();
    if (!m_pView->IsDragged()) m_pView->ResetPosition(); // a finger holds it where it is
    OnViewScrolled();
    FillHeld();
}

void CTableViewCtrl::OnSetTableViewUpdateData(std::monostate)
{
    TakeCount();
    m_pView->KeepPlace();
    FillHeld();
}

void CTableViewCtrl::OnSetOffSetX(float x)
{
    if (!Line().down) m_pView->ScrollTo({x, m_pView->GetContentOffset().y});
}

void CTableViewCtrl::OnSetOffSetY(float y)
{
    if (Line().down) m_pView->ScrollTo({m_pView->GetContentOffset().x, y + End()});
}

void CTableViewCtrl::OnScrollToBottom(std::monostate)
{
    const Size content = GetContentSize();
    m_pView->ScrollTo({m_pView->size().w - content.w, content.h});
}
