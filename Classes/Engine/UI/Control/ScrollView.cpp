#include "Engine/UI/Control/ScrollView.h"

#include "Engine/UI/Control/StaticText.h"
#include "Engine/UI/Skin.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Stage/Cutout.h"
#include "Stage/Log.h"

using stage::Node;
using stage::Ref;
using stage::Touch;
using stage::Vec;

namespace {

enum DragFace { Any, Across, Along };

constexpr const char* kNothing = "Nothing"; // what a list says while it is empty

struct CWhenEmpty : Node {
    explicit CWhenEmpty(const CScrollView& list) : m_List(list) {}
    void drawTree(stage::Painter& painter) override
    {
        if (m_List.IsEmpty()) Node::drawTree(painter);
    }
    const CScrollView& m_List;
};

DragFace GetDragFaceType(Vec way) { return std::abs(way.y) >= std::abs(way.x) ? Along : Across; }

} // namespace

void CScrollView::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_nDragFilter = a.scrolleventtype;
    CreateBackground(a);
    m_pView = Ref<CMyScrollView>::make(*this, a.scrolldir);
    m_pView->size({a.cx, a.cy});
    const Ref<Node> stencil = Stencil(a);
    if (!stencil) return attach(m_pView);
    auto cutout = Ref<stage::Cutout>::make();
    cutout->size(size());
    cutout->stencil(stencil);
    cutout->attach(m_pView);
    attach(cutout);
}

void CScrollView::CreateBackground(const CAttribute& a)
{
    const auto picture = stage::Picture::make(std::string(a.pic));
    if (!picture) {
        stage::Log::line(" Create ScrollView Failed %s,  pic %s ", Name().c_str(), std::string(a.pic).c_str());
        return;
    }
    picture->stretch({a.cx, a.cy});
    picture->anchor({0, 0});
    attach(picture);
}

Ref<Node> CScrollView::Stencil(const CAttribute& a) const
{
    if (a.spic.empty()) return nullptr;
    const std::string path(a.spic);
    Ref<Node> stencil;
    if (a.scapwidth > 0 || a.scaphight > 0) {
        stencil = Skin::Background(path, {a.spiccx, a.spiccy}, {a.scapleft, a.scapright, a.scapwidth, a.scaphight});
        if (stencil) stencil->size({a.scx, a.scy});
    } else {
        stencil = stage::Picture::make(path);
    }
    if (!stencil) return nullptr;
    stencil->anchor({0, 0});
    stencil->position({a.spicx, a.spicy});
    return stencil;
}

void CScrollView::CreateEnd(const CCtrlDef& def, CForm*)
{
    m_pBarH = dynamic_cast<CScrollBar*>(Child(def.attribute.scrollbarH));
    m_pBarV = dynamic_cast<CScrollBar*>(Child(def.attribute.scrollbarV));
    m_bBarAtEdge = m_pBarV && m_pBarV->size().h <= 0;
    PlaceBar();
    if (const Ref<CUIObject> nothing = Child(kNothing)) {
        const auto layer = Ref<CWhenEmpty>::make(*this);
        nothing->detachSelf();
        nothing->position({(size().w - nothing->size().w) / 2, (size().h - nothing->size().h) / 2});
        layer->attach(nothing);
        attach(layer);
    }
    m_pView->ResetPosition();
    OnViewScrolled();
}

void CScrollView::AddChild(Ref<Node> node)
{
    if (dynamic_cast<CScrollBar*>(node.get()))
        attach(std::move(node));
    else
        m_pView->Container().attach(std::move(node));
}

stage::Size CScrollView::GetContentSize() const
{
    stage::Size whole;
    for (const auto& node : m_pView->Container().children()) {
        if (!node->visible()) continue;
        whole.w = std::max(whole.w, node->position().x + node->size().w);
        whole.h = std::max(whole.h, -node->position().y);
    }
    return whole;
}

// A chat's text is there before anybody has spoken, and the rows of a page before there is anything for them.
bool CScrollView::IsEmpty() const
{
    return std::ranges::all_of(m_pView->Container().children(), [](const Ref<Node>& node) {
        const auto* text = dynamic_cast<const CStaticText*>(node.get());
        return !node->visible() || (text && text->Children().empty());
    });
}

void CScrollView::UpdateBars()
{
    if (!m_pBarH && !m_pBarV) return;
    const stage::Size view = m_pView->size(), content = GetContentSize();
    const Vec offset = m_pView->GetContentOffset();
    if (m_pBarH) m_pBarH->UpdateScrollBar(view.w / content.w, -offset.x / content.w);
    if (m_pBarV) m_pBarV->UpdateScrollBar(view.h / content.h, offset.y / content.h);
}

// A text in it grows without a word.
void CScrollView::drawTree(stage::Painter& painter)
{
    UpdateBars();
    Node::drawTree(painter);
}

bool CScrollView::OnTouchDown(const Touch& touch)
{
    m_pView->TouchBegan(touch, m_pView->Glides());
    return true;
}

// What a finger touched before it scrolled isn't clicked when it lifts.
bool CScrollView::isTouchInside(const Touch& touch)
{
    return !m_pView->Takes(touch.id) && CUIObject::isTouchInside(touch);
}

bool CScrollView::isTouchInsideEx(const Touch& touch)
{
    return !m_pView->Takes(touch.id) && CUIObject::isTouchInsideEx(touch);
}

void CScrollView::SetEvent(const UIEventEx& event)
{
    const Touch* touch = event.getTouch();
    switch (touch ? event.getEventID() : 0) {
    case UI_DOWN:
        m_Starts.erase(touch->id);
        if (m_pView->Glides()) Scroll(*touch); // he only stops it
        break;
    case UI_MOVE:
    case UI_MOVE_OUT:
        if (!m_pView->CanDrag()) break; // what it lies in may scroll
        return Approach(*touch);
    case UI_CLICK:
    case UI_RELEASED:
    case UI_CANCELLED:
        m_Starts.erase(touch->id);
        if (m_pView->Takes(touch->id)) return;
    }
    CUIObject::SetEvent(event);
}

// A finger on a control in the content scrolls as soon as it has left the dead zone.
void CScrollView::Approach(const Touch& touch)
{
    if (m_pView->Takes(touch.id) || !IsTouchEnable()) return;
    const auto [start, first] = m_Starts.emplace(touch.id, touch.at);
    const Vec way = touch.at - start->second;
    if (first || std::max(std::abs(way.x), std::abs(way.y)) < CMyScrollView::kDeadZone) return;
    if (m_nDragFilter != Any && GetDragFaceType(way) != m_nDragFilter) return;
    Scroll(touch);
}

void CScrollView::Scroll(const Touch& touch)
{
    if (m_pView->TouchBegan(touch, true)) TouchDispatcher().Follow(touch.id, *this);
}

void CScrollView::PlaceBar()
{
    if (!m_bBarAtEdge) return;
    m_pBarV->OnSetCY(size().h);
    m_pBarV->OnSetX(size().w - m_pBarV->size().w);
}

void CScrollView::Resize(stage::Size size)
{
    this->size(size);
    m_pView->size(size);
    PlaceBar();
    OnViewScrolled();
}

void CScrollView::RemoveContent()
{
    const auto children = Children();
    for (CUIObject* child : children) {
        if (child->parent() != &m_pView->Container()) continue;
        child->Leave();
        child->detachSelf();
    }
}

void CScrollView::OnRemoveAllItem(std::monostate)
{
    RemoveContent();
    m_pView->ResetPosition();
}

void CScrollView::OnCloseAction()
{
    OnScrollToTop({});
    CUIObject::OnCloseAction();
}
