// Shows which part of a scrolled content is in view. It takes no touches.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/NineSlice.h"

class CScrollBar : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void UpdateScrollBar(float ratio, float position); // the part in view and where it begins, in contents
    void GetTouched(const stage::Touch&, std::vector<CUIObject*>&) override {}

    void OnSetCX(float width) override { Resize({width, size().h}); }
    void OnSetCY(float height) override { Resize({size().w, height}); }
    void OnSetScrollBar(stage::Vec part) override { UpdateScrollBar(part.x, part.y); }

private:
    stage::Ref<stage::NineSlice> Piece(std::string_view picture);
    void Resize(stage::Size size);

    stage::Ref<stage::NineSlice> m_pTrack, m_pThumb;
    int m_nDirection = 0, m_nShowType = 1;
};
