// A number whose digits roll until they show what was set.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/GlyphRow.h"

class CTextRollNum : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject&) const override { return false; }
    void OnSetCaption(std::string_view text) override;
    std::string OnGetCaption() override { return m_strCaption; }

private:
    void Roll();
    stage::Ref<stage::GlyphRow> m_pLabel;
    std::string m_strCaption, m_strShown; // where the digits roll to, where they are
    stage::Slot m_Rolling;
};
