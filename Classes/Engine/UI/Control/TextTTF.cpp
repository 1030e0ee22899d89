#include "Engine/UI/Control/TextTTF.h"

#include "Stage/Utf8.h"

void CTextTTF::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_pLabel = CStrokeLabel::create(def, {std::ceil(a.cx), std::ceil(a.cy)}, a.textalignmentH, a.textalignmentV);
    attach(m_pLabel);
}

void CTextTTF::OnSetCaption(std::string_view text)
{
    std::string_view rest = text;
    const bool isBroken = !text.empty() && stage::Utf8::take(rest) == 0; // half a character
    if (m_pLabel && !isBroken) m_pLabel->setString(text);
}

void CTextTTF::OnSetFontColor(int colour)
{
    if (m_pLabel) m_pLabel->setFontColor(TintOf(colour));
}
