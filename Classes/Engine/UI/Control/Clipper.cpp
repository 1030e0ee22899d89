#include "Engine/UI/Control/Clipper.h"

#include "Engine/UI/Control/Stencil.h"

void CClipper::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    m_pContent = stage::Ref<stage::Cutout>::make();
    m_pStencils = stage::Ref<stage::Node>::make();
    m_pContent->size({def.attribute.cx, def.attribute.cy});
    m_pStencils->size(m_pContent->size());
    m_pContent->inverted(true);
    m_pContent->stencil(m_pStencils);
    m_pContent->attach(m_pStencils); // gives them their place; they cut themselves away too
    attach(m_pContent);
}

void CClipper::AddChild(stage::Ref<stage::Node> node)
{
    if (dynamic_cast<CStencil*>(node.get()))
        m_pStencils->attach(std::move(node));
    else
        m_pContent->attach(std::move(node));
}
