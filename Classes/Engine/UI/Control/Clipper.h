// Shows its controls, but not where one of its stencils has pixels.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Cutout.h"

class CClipper : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void AddChild(stage::Ref<stage::Node> node) override;

private:
    stage::Ref<stage::Cutout> m_pContent;
    stage::Ref<stage::Node> m_pStencils;
};
