// A card with two faces, its first two controls. The second shows until it is opened.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Motion.h"

class CCard : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void CreateEnd(const CCtrlDef& def, CForm* form) override { OnCardOpen(false); }
    void OnCardOpen(bool open) override;   // at once
    void OnSetAniPlay(bool open) override; // turns it
    void OnSetAllVisibled(bool visible) override;

private:
    void Turn();
    void finish();
    void ShowFace();

    std::array<stage::Ref<stage::Run>, 2> m_Turning;
    bool m_bOpen = false, m_bWish = false;
    float m_fHalf = 0; // seconds until one face is gone
};
