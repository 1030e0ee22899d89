#include "Engine/UI/Control/DirSlider.h"

#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIState.h"

namespace {

// Eight sectors; the first event is up, the next ones follow clockwise.
int EventOf(stage::Vec way)
{
    constexpr float kEighth = std::numbers::pi_v<float> / 4;
    constexpr int kSectors = 8, kUp = 2;
    const int sector = int(std::floor(std::atan2(way.y, way.x) / kEighth + 0.5f)); // 0 is right, counterclockwise
    return UI_SWIPE_UP + (kUp - sector + kSectors) % kSectors;
}

bool IsGround(const CForm* form) { return form && form->Owner() && form->Owner()->GetStateID() == WND_GroundState; }

} // namespace

void CDirSlider::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    m_nTime = def.attribute.sildertime;
    m_nDistance = def.attribute.silderdis;
}

void CDirSlider::SetEvent(const UIEventEx& event)
{
    switch (event.getEventID()) {
    case UI_DOWN:
        m_bArmed = true;
        m_Wait = once(float(m_nTime) / 1000, [this] { m_bArmed = false; });
        return;
    case UI_MOVE:
    case UI_MOVE_OUT:
        m_Wait = {};
        return;
    case UI_CLICK:
    case UI_RELEASED:
    case UI_CANCELLED:
        m_Wait = {};
        if (!std::exchange(m_bArmed, false) || !event.getTouch()) return;
        const stage::Touch touch = *event.getTouch();
        if (touch.phase == stage::Touch::Cancel) return;
        const stage::Vec way = touch.at - m_TouchBegin;
        if (std::hypot(way.x, way.y) <= float(m_nDistance)) return;
        if (!IsGround(Form())) TouchDispatcher().Take(touch, *this); // it lies over buttons: they aren't meant
        CUIObject::SetEvent(UIEventParam(EventOf(way)));
    }
}
