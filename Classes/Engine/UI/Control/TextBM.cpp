#include "Engine/UI/Control/TextBM.h"

#include "Engine/UI/Skin.h"

using stage::GlyphRow;

void CTextBM::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    const std::string font = "Font/BM/" + std::string(def.font.name) + ".fnt";
    Show(GlyphRow::font(font, std::string(a.caption), a.textalignmentH), def);
    if (m_pLabel) m_pLabel->anchor({0, 0});
}

void CTextBM::Show(stage::Ref<GlyphRow> label, const CCtrlDef& def)
{
    m_pLabel = label;
    if (!m_pLabel) return;
    m_pLabel->tint(TintOf(def.font.color));
    attach(m_pLabel);
}

void CTextBM::OnSetCaption(std::string_view text)
{
    if (m_pLabel && m_pLabel->text() != text) m_pLabel->text(std::string(text));
}

void CTextBM::OnSetEnabled(bool enabled)
{
    if (m_pLabel) m_pLabel->tint(enabled ? stage::Tint() : Skin::kDisabled);
}
