// A picture that is uncovered as far as the percentage says: bars and sweeps.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Gauge.h"

class CProgress : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject& button) const override { return IsLarger(button); }
    float OnGetCX() override { return m_pGauge ? m_pGauge->size().w : 0; }
    float OnGetCY() override { return m_pGauge ? m_pGauge->size().h : 0; }
    void OnSetPercentage(float percent) override;
    float OnGetPercentage() override { return m_pGauge ? m_pGauge->percent() : 0; }

protected:
    stage::Ref<stage::Gauge> m_pGauge;
};
