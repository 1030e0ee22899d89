// Dims the screen but for a hole. What lies under the hole can be touched, the rest can't.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Cutout.h"
#include "Stage/NineSlice.h"

class CRectTouch : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool IsButton() const override { return true; }
    bool IsSwallow() override { return !m_bInside; }
    bool OnTouchDown(const stage::Touch& touch) override;

    void OnSetTouchArea(stage::Box hole) override;
    stage::Box OnGetTouchArea() override { return m_Hole; }
    void OnSetStencil(std::string_view path) override;
    void OnSetVisibled(bool visible) override; // the mask alone

private:
    bool Cut(std::string_view path);
    void PlaceHole();

    stage::Ref<stage::Cutout> m_pMask;
    stage::Ref<stage::NineSlice> m_pStencil;
    std::string m_strStencil;
    stage::Box m_Hole; // on the screen
    bool m_bInside = false;
};
