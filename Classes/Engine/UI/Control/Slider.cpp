#include "Engine/UI/Control/Slider.h"

void CSlider::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_fMinimum = a.minimum;
    m_fMaximum = a.maximum;
    m_pKnob = stage::Knob::make(std::string(a.sliderbg), std::string(a.silderprogress), std::string(a.sliderthum));
    if (!m_pKnob) return;
    m_pKnob->range(m_fMinimum, m_fMaximum);
    m_pKnob->value(a.slidervalue);
    m_pKnob->changed = [this](float value) { SetEvent(UIEventParamFloat(UI_CHANGED, value)); };
    attach(m_pKnob);
}

bool CSlider::OnTouchDown(const stage::Touch& touch)
{
    if (m_pKnob) m_pKnob->drag(touch);
    return true;
}

void CSlider::OnTouchMove(const stage::Touch& touch)
{
    if (m_pKnob && m_bEnabled) m_pKnob->drag(touch);
}

void CSlider::OnSetPercentage(float value)
{
    if (m_pKnob) m_pKnob->value(value);
}

void CSlider::OnSetMimimum(float least)
{
    m_fMinimum = least;
    if (!m_pKnob) return;
    m_pKnob->range(m_fMinimum, m_fMaximum);
    m_pKnob->value(m_pKnob->value());
}

void CSlider::OnSetMaximum(float most)
{
    m_fMaximum = most;
    if (!m_pKnob) return;
    m_pKnob->range(m_fMinimum, m_fMaximum);
    m_pKnob->value(m_pKnob->value());
}
