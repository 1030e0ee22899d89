#include "Engine/UI/Control/Dialog.h"

#include "Engine/Base/Records/Skin.h"
#include "Engine/UI/Skin.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITables.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

constexpr Client_GlobalParamID kWideScreen{86}; // points; from this width on controls have other places

using stage::Motion;
using stage::Node;
using stage::Vec;

void CDialog::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_nPosType = a.postype;
    m_nEffect = a.effecttype;
    m_fDelay = a.delaytime;
    m_Place = {a.x, a.y};
    m_Anchor = {a.ax, a.ay};
    m_bFirstWish = a.visible;
    m_bHasPicture = !a.pic.empty() && a.pic != Skin::kNothing;
    m_pBackground = Skin::Background(a);
    if (!m_pBackground) {
        stage::Log::line("Create Button Failed %s   pic : %s", Name().c_str(), std::string(a.pic).c_str());
        return;
    }
    m_pBackground->size({a.cx, a.cy});
    m_pBackground->anchor({0, 0});
    attach(m_pBackground);
}

void CDialog::Begin(const CState* window)
{
    m_pTells = window;
    m_pDef = nullptr;
    position(GetPointByPosType(m_bFirstWish));
    ShowAll(false);
}

void CDialog::FollowFirstWish()
{
    if (m_bFirstWish) OnSetVisibled(true);
}

void CDialog::Drop()
{
    StopGoing();
    m_bWish = false;
    if (std::exchange(m_bDone, false)) Tell(UI_HIDDEN);
    m_bDropped = true;
}

void CDialog::OnSetVisibled(bool visible)
{
    m_bFirstWish = false;
    m_bWish = visible;
    if (!m_bFollowing) Follow();
}

// The last wish holds, also one that comes while an earlier one is being followed.
void CDialog::Follow()
{
    stage::Keep keep;
    m_bFollowing = true;
    while (m_bDone != m_bWish && !m_bDropped) {
        m_bDone = m_bWish;
        StopGoing();
        if (m_bDone) ShowAll(true);
        Tell(m_bDone ? UI_SHOWN : UI_HIDDEN);
        if (m_bDropped) break;
        if (m_bDone == m_bWish) Go(m_bDone);
    }
    m_bFollowing = false;
}

void CDialog::Tell(UIEventID event)
{
    if (!m_pTells) return;
    if (event == UI_SHOWN) SpreadOut();
    Send(event);
}

// On a wide screen some controls have places of their own.
void CDialog::SpreadOut()
{
    if (stage::Screen::design().w < float(GetParamByType(kWideScreen))) return;
    for (const auto& place : Rows<_DBC_WIDE_SCREEN>()) {
        if (place.id / 1000 != m_pTells->GetStateID()) continue;
        if (CUIObject* control = Child(place.control)) control->OnSetX(place.x);
    }
}

void CDialog::ShowAll(bool on)
{
    if (on) visible(true);
    for (size_t i = 0; i < Children().size(); ++i) Children()[i]->OnSetAllVisibled(on);
    if (!on) visible(false);
}

void CDialog::Go(bool visible)
{
    if (m_nEffect == ScaleBoth || (m_nEffect == ScaleOpen && visible)) {
        if (visible) {
            scale({0.5f, 0.5f});
            return Pop(true, {Motion::scale(1.3f, 0.2f), Motion::scale(1, 0.1f)});
        }
        for (CUIObject* child : Children()) child->OnCloseAction();
        return Pop(false, {Motion::scale(0.1f, 0.2f)});
    }
    const Vec place = GetPointByPosType(visible);
    if (m_fDelay <= 0 || m_nEffect == ScaleOpen) {
        if (visible) position(place);
        return Arrived(visible);
    }
    m_pRun = run(Motion::row({Motion::move(place, m_fDelay), Motion::call([=, this](Node&) { Arrived(visible); })}));
}

// Grows or shrinks about its middle, at the place where it is shown.
void CDialog::Pop(bool visible, std::vector<stage::Ref<Motion>> steps)
{
    const Vec place = GetPointByPosType(true);
    m_Home = place;
    anchor({0.5f, 0.5f});
    position({place.x + size().w * (0.5f - m_Anchor.x), place.y + size().h * (0.5f - m_Anchor.y)});
    steps.push_back(Motion::call([=, this](Node&) {
        StopGoing();
        Arrived(visible);
    }));
    m_pRun = run(Motion::row(std::move(steps)));
}

void CDialog::StopGoing()
{
    if (m_pRun) std::exchange(m_pRun, nullptr)->stop();
    const auto home = std::exchange(m_Home, {});
    if (!home) return;
    scale({1, 1});
    anchor(m_Anchor);
    position(*home);
}

void CDialog::Arrived(bool visible)
{
    m_pRun = nullptr;
    m_bShowEnd = visible;
    if (!visible) ShowAll(false);
    SetEvent(UIEventParamPoint(visible ? UI_SHOW_END : UI_HIDE_END, {}));
}

void CDialog::OnMoveTo(Vec point)
{
    constexpr float kSeconds = 0.15f;
    run(Motion::move(point, kSeconds));
}

// While it closes it takes touches and passes none on, or two quick taps would answer a question twice. One that
// shows nothing lies below all that its window shows.
void CDialog::GetTouched(const stage::Touch& touch, std::vector<CUIObject*>& touched)
{
    const auto isShown = [](const CUIObject* part) { return part->visible(); };
    if (m_bWish && (m_bHasPicture || std::ranges::any_of(Children(), isShown)))
        return CUIObject::GetTouched(touch, touched);
    if (IsTouchEnable() && m_bEnabled && isVisible() && isTouchInside(touch))
        touched.insert(m_bWish ? touched.begin() : touched.end(), this);
}

void CDialog::moved()
{
    if (Parent()) SetEvent(UIEventParamPoint(UI_DIALOG_MOVED, position()));
}

void CDialog::Resize(stage::Size size)
{
    this->size(size);
    if (m_pBackground) m_pBackground->size(size);
}

Vec CDialog::GetPointByPosType(bool visible) const
{
    if (!Parent()) return {};
    const float pw = Parent()->size().w, ph = Parent()->size().h, w = size().w, h = size().h;
    const float x = position().x, y = position().y;
    const float midX = (pw - w) / 2, midY = (ph - h) / 2, right = pw - w, top = ph - h;
    switch (m_nPosType) {
    case 1:
        return {midX, midY};
    case 2:
        return {visible ? 0 : -w, midY};
    case 3:
        return {0, visible ? top : ph};
    case 4:
        return {midX, visible ? top : ph};
    case 5:
        return {right, visible ? top : ph};
    case 6:
        return {visible ? right : pw, midY};
    case 7:
        return {right, visible ? 0 : -h};
    case 8:
        return {midX, visible ? 0 : -h};
    case 9:
        return visible ? Vec{0, 0} : Vec{-w, -h};
    case 20:
        return {visible ? 0 : -w, y};
    case 40:
        return {x, visible ? top : ph};
    case 60:
        return {visible ? right : pw, y};
    case 80:
        return {x, visible ? 0 : -h};
    }
    if (!visible) return {x, y};
    const float atX = pw * m_Place.x - w / 2, atY = ph * m_Place.y - h / 2; // the place is a share of the parent
    switch (m_nPosType) {
    case 10:
        return {std::max(0.0f, atX), std::max(0.0f, atY)};
    case 11:
        return {atX, y};
    case 12:
        return {x, atY};
    }
    return {x, y};
}
