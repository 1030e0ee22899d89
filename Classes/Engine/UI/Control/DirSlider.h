// Unseen, it tells in which of eight directions a finger swipes over it. What lies below gets the finger too.
#pragma once
#include "Engine/UI/UIObject.h"

class CDirSlider : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void AddChild(stage::Ref<stage::Node>) override {} // nothing lies in it
    bool IsSwallow() override { return false; }
    void SetEvent(const UIEventEx& event) override;

private:
    int m_nTime = 100, m_nDistance = 20; // milliseconds until the finger has to move, points until it counts
    bool m_bArmed = false;
    stage::Slot m_Wait;
};
