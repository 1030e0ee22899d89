#include "Engine/UI/Control/DownBox.h"

#include "Stage/Log.h"

namespace {
enum Kind { Button = 2, DownBoxItem = 11, DownBoxNode = 12 };
}

void CDownBox::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    m_bOpened = def.attribute.visible;
}

void CDownBox::CreateEnd(const CCtrlDef& def, CForm* form)
{
    const auto header = stage::Ref<CCtrlDef>::make(def);
    header->kind = Button;
    header->attribute.x = header->attribute.y = 0;
    m_pHeader = CreateObject(*header, this, form);
    for (const auto& child : def.children) {
        if (child->kind == DownBoxItem && !m_pItem) m_pItem = child;
        if (child->kind != DownBoxNode) continue;
        if (const auto box = CreateObject(*child, this, form)) box->OnSetVisibled(false);
    }
}

void CDownBox::OnAddItem(std::string_view text)
{
    if (!m_pItem) {
        stage::Log::line("DwonBoxItem NULL %s ", Name().c_str());
        return;
    }
    const auto def = stage::Ref<CCtrlDef>::make(*m_pItem);
    def->attribute.id = text;
    const auto item = CreateObject(*def, this, nullptr);
    item->OnSetVisibled(false);
    item->OnSetY(0);
}

void CDownBox::OnRemoveAllItem(std::monostate)
{
    const auto children = Children();
    for (CUIObject* child : children) {
        if (child->Kind() != DownBoxItem && child->Kind() != DownBoxNode) continue;
        child->OnRemoveAllItem({});
        if (child->Kind() != DownBoxItem) continue;
        child->Leave();
        detach(*child);
    }
    m_bOpened = false;
    OpenOrCloseBox(false);
}

void CDownBox::OpenOrCloseBox(bool open)
{
    Stack(open);
    CUIObject::SetEvent(UIEventParam(open ? UI_BOX_OPENED : UI_BOX_CLOSED));
}

// The header on top, what is open below it in order.
void CDownBox::Stack(bool open)
{
    float height = 0;
    for (CUIObject* child : Children())
        if (open || child == m_pHeader) height += child->OnGetCY();
    const float grown = height - size().h;
    size({size().w, height});
    OnSetY(position().y - grown * (1 - anchor().y));
    for (CUIObject* child : Children()) {
        const bool shown = open || child == m_pHeader;
        if (shown) height -= child->OnGetCY();
        if (child != m_pHeader) child->OnSetVisibled(open);
        child->OnSetY(shown ? height : 0);
    }
}

void CDownBox::SetEvent(const UIEventEx& event)
{
    const int id = event.getEventID();
    if (id == UI_CLICK && m_pHeader && event.getIndex() == m_pHeader->CtrlId()) {
        m_bOpened = !m_bOpened;
        OpenOrCloseBox(m_bOpened);
    }
    // A box in this one has another height now.
    if (m_bOpened && (id == UI_BOX_OPENED || id == UI_BOX_CLOSED)) Stack(true);
    CUIObject::SetEvent(event);
}

void CDownBox::OnSetAllVisibled(bool visible)
{
    if (visible) OnSetVisibled(true);
    if (m_pHeader) m_pHeader->OnSetAllVisibled(visible);
    if (!visible) OnSetVisibled(false);
}
