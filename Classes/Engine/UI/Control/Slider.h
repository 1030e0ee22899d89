// A thumb on a track: the player sets a number between two others.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Knob.h"

class CSlider : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool IsButton() const override { return true; }
    bool OnTouchDown(const stage::Touch& touch) override;
    void OnTouchMove(const stage::Touch& touch) override;
    void OnTouchUp(const stage::Touch&) override {}
    void OnTouchCancel(const stage::Touch&) override {}

    void OnSetPercentage(float value) override;
    float OnGetPercentage() override { return m_pKnob ? m_pKnob->value() : 0; }
    void OnSetMimimum(float least) override;
    float OnGetMimimum() override { return m_fMinimum; }
    void OnSetMaximum(float most) override;
    float OnGetMaximum() override { return m_fMaximum; }

private:
    stage::Ref<stage::Knob> m_pKnob;
    float m_fMinimum = 0, m_fMaximum = 1;
};
