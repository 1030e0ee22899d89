// A track with a knob on it that stands at the percentage, or slides along by itself some times.
#pragma once
#include "Engine/UI/UIObject.h"

class CNodeProgress : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void OnSetPercentage(float percent) override;
    float OnGetPercentage() override { return m_fPercentage; }

private:
    void AutoMove(float seconds, int times);
    stage::Vec KnobAt(float share) const; // of the way

    stage::Ref<stage::Picture> m_pTrack, m_pKnob;
    bool m_bHorizontal = false;
    float m_fPercentage = 0;
};
