#include "Engine/UI/Control/MyScrollView.h"

#include "Engine/UI/AskAgain.h"
#include "Engine/UI/Control/ScrollView.h"
#include "Stage/Painter.h"

using stage::Touch;
using stage::Vec;

namespace {

constexpr float kElastic = 0.3f;  // views
constexpr float kSpringS = 0.15f; // back from beyond the edge
constexpr float kSlowing = 0.95f; // a step
constexpr float kStill = 1;       // points a step
constexpr int kHeldSteps = 4;     // a finger that rests so long leaves the content where it is

struct CMyScrollViewLayer : stage::Node {
    explicit CMyScrollViewLayer(CScrollView& control) : m_Control(control) {}
    void moved() override { m_Control.OnViewScrolled(); }
    CScrollView& m_Control;
};

// Between the edges of content that is larger than its view. What fits stays at home.
float Between(float a, float b, bool fits, float home, float elastic, float value)
{
    const auto [least, most] = std::minmax({a, b});
    home = std::clamp(home, least, most);
    return std::clamp(value, (fits ? home : least) - elastic, (fits ? home : most) + elastic);
}

} // namespace

CMyScrollView::CMyScrollView(CScrollView& control, int direction)
    : m_Control(control),
      m_nDirection(direction),
      m_pContainer(stage::Ref<CMyScrollViewLayer>::make(control))
{
    attach(m_pContainer);
}

Vec CMyScrollView::Limit(Vec offset, float elastic) const
{
    const stage::Size view = size(), content = m_Control.GetContentSize();
    const float right = view.w - content.w;
    Vec place = GetContentOffset();
    if (m_nDirection != Vertical) place.x = Between(0, right, right >= 0, m_Home.x, view.w * elastic, offset.x);
    if (m_nDirection != Horizontal)
        place.y = Between(view.h, content.h, content.h <= view.h, m_Home.y, view.h * elastic, offset.y);
    return place;
}

// Of a move, in the direction that counts.
float CMyScrollView::LengthOf(Vec move) const
{
    return std::hypot(m_nDirection == Vertical ? 0 : move.x, m_nDirection == Horizontal ? 0 : move.y);
}

void CMyScrollView::Place(Vec offset, float seconds)
{
    if (m_pRun) std::exchange(m_pRun, nullptr)->stop();
    if (seconds > 0)
        m_pRun = m_pContainer->run(stage::Motion::move(offset, seconds));
    else
        m_pContainer->position(offset);
}

void CMyScrollView::SetContentOffset(Vec offset, float seconds)
{
    m_Home = offset;
    m_Before.reset();
    m_Speed = {};
    Place(offset, seconds);
}

void CMyScrollView::ScrollTo(Vec offset, float seconds) { SetContentOffset(Limit(offset, 0), seconds); }
void CMyScrollView::ResetPosition() { SetContentOffset({0, size().h}); }

// Content that is told again after a lost line is short at first.
void CMyScrollView::KeepPlace()
{
    if (!IsToldAnew()) m_Before.reset();
    if (!IsDragged()) {
        const Vec before = m_Before.value_or(GetContentOffset()), now = Limit(before, 0);
        Place(now);
        if (now != before && IsToldAnew()) m_Before = before;
    }
    m_Control.OnViewScrolled();
}

bool CMyScrollView::CanDrag() const
{
    const stage::Size content = m_Control.GetContentSize();
    if (m_nDirection == Horizontal) return content.w > size().w;
    return m_nDirection != Vertical || content.h > size().h;
}

bool CMyScrollView::TouchBegan(const Touch& touch, bool taken)
{
    if (IsDragged() && m_bTaken) return false;
    Halt();
    m_Before.reset();
    m_nFinger = touch.id;
    m_Began = m_Finger = toNode(touch.at);
    m_fSlack = m_Control.GetSlack();
    m_bTaken = taken;
    m_Speed = {};
    m_Frames = everyFrame([this](float) { EveryFrame(); });
    return true;
}

void CMyScrollView::TouchMoved(const Touch& touch)
{
    if (m_nFinger != touch.id || !m_Control.isVisible()) return;
    const Vec finger = toNode(touch.at), way = finger - m_Began, move = finger - m_Finger;
    if (std::max(std::abs(way.x), std::abs(way.y)) >= kDeadZone) m_bTaken = true;
    if (LengthOf(move) < m_fSlack) return;
    m_Finger = finger;
    if (std::exchange(m_fSlack, 0) > 0 || !CanDrag()) return;
    if (!stage::Box{0, 0, size().w, size().h}.has(finger)) return;

    const Vec from = GetContentOffset(), to = Limit(from + move, kElastic);
    if (std::exchange(m_nIdleSteps, 0) > 0) m_Speed = {}; // a step may bring several moves
    m_Speed = m_Speed + to - from;
    Place(to);
}

void CMyScrollView::TouchEnded(const Touch& touch)
{
    if (m_nFinger != touch.id) return;
    m_nFinger = kNone;
    if (m_nIdleSteps > kHeldSteps || touch.phase == Touch::Cancel) m_Speed = {};
}

void CMyScrollView::Halt()
{
    if (IsDragged() || !m_Frames) return;
    m_Frames = {};
    RelocateContainer();
}

// The content goes on as fast as the finger left it, until it is slow or at the end of its elastic edge.
void CMyScrollView::EveryFrame()
{
    if (m_nIdleSteps++ == 0 || IsDragged()) return;
    const Vec wanted = GetContentOffset() + m_Speed, to = Limit(wanted, kElastic);
    m_Speed = m_Speed * kSlowing;
    Place(to);
    if (to == wanted && std::max(std::abs(m_Speed.x), std::abs(m_Speed.y)) > kStill) return;
    m_Frames = {};
    RelocateContainer();
}

void CMyScrollView::RelocateContainer()
{
    const Vec place = Limit(GetContentOffset(), 0);
    if (place != GetContentOffset()) Place(place, kSpringS);
}

void CMyScrollView::drawTree(stage::Painter& painter)
{
    // What lies in it shrinks without a word, and he may have scrolled past what is left.
    const bool rests = !m_Frames && !(m_pRun && m_pRun->target());
    if (rests && GetContentOffset() != m_Home && !m_Control.IsEmpty()) RelocateContainer();
    painter.clip({0, 0, size().w, size().h});
    Node::drawTree(painter);
    painter.unclip();
}

// Its finger may lift where nobody tells.
void CMyScrollView::left()
{
    m_nFinger = kNone;
    m_Frames = {};
}
