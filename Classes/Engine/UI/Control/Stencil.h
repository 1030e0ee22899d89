// Draws chosen controls a second time, exactly over themselves and above all that lies between.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Canvas.h"

class CStencil : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void drawTree(stage::Painter& painter) override;

    void OnAddStencil(int ctrlId) override { m_Ids.push_back(ctrlId); }
    void OnRemoveStencil(int ctrlId) override;
    void OnRemoveAllStencil(std::monostate) override { m_Ids.clear(); }

private:
    void Redraw();
    std::vector<int> m_Ids;
    stage::Ref<stage::Canvas> m_pCanvas;
    bool m_bDrawing = false;
};
