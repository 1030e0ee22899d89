// A line or block of text.
#pragma once
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/UIObject.h"

class CTextTTF : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject&) const override { return false; }
    void OnSetCaption(std::string_view text) override;
    std::string OnGetCaption() override { return m_pLabel ? m_pLabel->getString() : ""; }
    void OnSetFontColor(int colour) override;

protected:
    stage::Ref<CStrokeLabel> m_pLabel;

private:
    void Fit();
    int m_nSize = 0; // of its letters, where they have room
};
