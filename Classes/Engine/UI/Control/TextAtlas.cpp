#include "Engine/UI/Control/TextAtlas.h"

void CTextAtlas::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const std::string font(def.font.name);
    m_bCounts = font == "bagnum";
    Show(stage::GlyphRow::atlas("Font/Atlas/" + font + ".plist", std::string(def.attribute.caption)), def);
    if (m_pLabel) m_pLabel->anchor({font == "attribnum" ? 0 : 0.5f, 0.5f});
}

void CTextAtlas::OnSetCaption(std::string_view text)
{
    if (!m_pLabel) return;
    CTextBM::OnSetCaption(text);
    if (!m_bCounts || text.empty() || std::exchange(m_nLength, text.size()) == text.size()) return;
    constexpr float kIndent = 5, kMostDigits = 4;
    m_pLabel->position({kIndent - (kMostDigits - float(text.size())) * m_pLabel->size().w / kMostDigits, 0});
}

void CTextAtlas::OnSetAX(float x)
{
    if (m_pLabel) m_pLabel->anchor({x, m_pLabel->anchor().y});
}

void CTextAtlas::OnSetAY(float y)
{
    if (m_pLabel) m_pLabel->anchor({m_pLabel->anchor().x, y});
}
