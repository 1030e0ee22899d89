#include "Engine/UI/Control/TextRollNum.h"

#include "Engine/Base/Text.h"

void CTextRollNum::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    m_strCaption = def.attribute.caption;
    m_pLabel = stage::GlyphRow::atlas("Font/Atlas/" + std::string(def.font.name) + ".plist", m_strCaption);
    if (!m_pLabel) return;
    m_pLabel->tint(TintOf(def.font.color));
    m_pLabel->anchor({0, 0.5f});
    attach(m_pLabel);
}

// Small digits come down from 9, large ones up from 0.
void CTextRollNum::OnSetCaption(std::string_view text)
{
    constexpr float kEachDigit = 0.1f; // seconds
    if (!m_pLabel || text == m_strCaption) return;
    m_strCaption = m_strShown = text;
    m_Rolling = {};
    if (_atol(text) > 0) {
        for (char& letter : m_strShown)
            if (letter >= '0' && letter <= '9') letter = letter < '5' ? '9' : '0';
        m_Rolling = every(kEachDigit, [this](float) { Roll(); });
    }
    m_pLabel->text(m_strShown);
}

void CTextRollNum::Roll()
{
    for (size_t i = 0; i < m_strShown.size(); ++i) {
        char& shown = m_strShown[i];
        if (shown != m_strCaption[i]) shown += m_strCaption[i] < '5' ? -1 : 1;
    }
    m_pLabel->text(m_strShown);
    if (m_strShown == m_strCaption) m_Rolling = {};
}
