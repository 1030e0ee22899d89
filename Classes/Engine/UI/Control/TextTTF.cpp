#include "Engine/UI/Control/TextTTF.h"

#include "Stage/Fonts.h"
#include "Stage/Utf8.h"

void CTextTTF::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_pLabel = CStrokeLabel::create(def, {std::ceil(a.cx), std::ceil(a.cy)}, a.textalignmentH, a.textalignmentV);
    attach(m_pLabel);
    m_nSize = def.font.size;
    Fit();
}

void CTextTTF::OnSetCaption(std::string_view text)
{
    std::string_view rest = text;
    const bool isBroken = !text.empty() && stage::Utf8::take(rest) == 0; // half a character
    if (!m_pLabel || isBroken) return;
    m_pLabel->setString(text);
    Fit();
}

// An amount without room is written smaller: without its last digits it would be another one.
void CTextTTF::Fit()
{
    constexpr int least = 12;
    stage::TextStyle style = m_pLabel->style();
    style.size = m_nSize;
    const float room = m_pLabel->room().w;
    const std::string& text = m_pLabel->getString();
    const bool wraps = m_pLabel->room().h >= 2 * float(stage::Fonts::lineHeight(style.font, m_nSize));
    if (!style.cuts && !wraps && room > 0 && text.find_first_of("0123456789") != text.npos)
        while (style.size > least && stage::Fonts::measure(style.font, style.size, text).w > room) --style.size;
    m_pLabel->style(style);
}

void CTextTTF::OnSetFontColor(int colour)
{
    if (m_pLabel) m_pLabel->setFontColor(TintOf(colour));
}
