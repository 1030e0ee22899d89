#include "Engine/UI/Control/UnderlineText.h"

#include "Stage/Log.h"
#include "Stage/NineSlice.h"

void CUnderlineText::Create(CUIObject* parent, const CCtrlDef& def)
{
    CTextTTF::Create(parent, def);
    const CAttribute& a = def.attribute;
    const auto line = stage::NineSlice::make("ArtRes/tousle/underline.png");
    if (!line) {
        stage::Log::line(" Create CUnderlineText Failed %s,  pic %s ", Name().c_str(), std::string(a.pic).c_str());
        return;
    }
    line->anchor({0, 0.05f});
    line->size({a.cx, a.cy});
    line->tint(TintOf(a.piccolor < 0 ? def.font.color : a.piccolor));
    m_pLabel->attach(line);
}
