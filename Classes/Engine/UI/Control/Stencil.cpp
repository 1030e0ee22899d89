#include "Engine/UI/Control/Stencil.h"

#include "Stage/Screen.h"

using stage::Node;

namespace {

// The place of a node among all that is drawn: its place in each list from the root down.
std::vector<ptrdiff_t> OrderOf(const Node* node)
{
    std::vector<ptrdiff_t> order;
    for (Node* around = node->parent(); around; node = around, around = around->parent()) {
        const auto& all = around->children();
        order.push_back(std::ranges::find(all, node, &stage::Ref<Node>::get) - all.begin());
    }
    std::ranges::reverse(order);
    return order;
}

} // namespace

void CStencil::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const stage::Size screen = stage::Screen::design();
    m_pCanvas = stage::Canvas::make(int(std::ceil(screen.w)), int(std::ceil(screen.h)));
    if (m_pCanvas) attach(m_pCanvas, INT_MAX);
}

void CStencil::OnRemoveStencil(int ctrlId)
{
    const auto found = std::ranges::find(m_Ids, ctrlId);
    if (found != m_Ids.end()) m_Ids.erase(found);
}

void CStencil::drawTree(stage::Painter& painter)
{
    if (std::exchange(m_bDrawing, true)) return; // one of the controls holds this one
    if (m_pCanvas) Redraw();
    CUIObject::drawTree(painter);
    m_bDrawing = false;
}

void CStencil::Redraw()
{
    std::vector<std::pair<std::vector<ptrdiff_t>, CUIObject*>> controls;
    for (const int id : m_Ids) {
        CUIObject* control = Find(id);
        if (control && control->onStage() && control->isVisible()) controls.emplace_back(OrderOf(control), control);
    }
    m_pCanvas->visible(!controls.empty());
    if (controls.empty()) return;
    std::ranges::sort(controls);
    const stage::Size screen = m_pCanvas->size();
    m_pCanvas->position(toNode({screen.w / 2, screen.h / 2}));
    m_pCanvas->open();
    for (const auto& [order, control] : controls) m_pCanvas->drawInPlace(*control);
    m_pCanvas->close();
}
