// A text in a bitmap font.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/GlyphRow.h"

class CTextBM : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject&) const override { return false; }
    void OnSetCaption(std::string_view text) override;
    std::string OnGetCaption() override { return m_pLabel ? m_pLabel->text() : ""; }
    void OnSetEnabled(bool enabled) override;

protected:
    void Show(stage::Ref<stage::GlyphRow> label, const CCtrlDef& def); // null when its font is missing
    stage::Ref<stage::GlyphRow> m_pLabel;
};
