#include "Engine/UI/Control/TextTTF.h"

void CTextTTF::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_pLabel = CStrokeLabel::create(def, {std::ceil(a.cx), std::ceil(a.cy)}, a.textalignmentH, a.textalignmentV);
    attach(m_pLabel);
}

void CTextTTF::OnSetCaption(std::string_view text)
{
    if (m_pLabel) m_pLabel->setString(text);
}

void CTextTTF::OnSetFontColor(int colour)
{
    if (m_pLabel) m_pLabel->setFontColor(TintOf(colour));
}
