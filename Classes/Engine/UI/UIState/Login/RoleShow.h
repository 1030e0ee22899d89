// What choosing and creating a character share: how somebody looks, the light and the voice of whoever is in front, the
// glow below him, and what may keep the player outside.
#pragma once
#include "Engine/UI/UIPiece.h"

struct SelectRoleInfo;

class CRoleShow : public CUIPiece {
public:
    template <class W> CRoleShow(W& window, void (W::*enter)()) : CUIPiece(window, {}), m_Enter(Binding::Of(enter)) {}

    // Null: nobody stands there.
    static void Dress(const CtrlRef& node, const SelectRoleInfo*);
    void Greet(const SelectRoleInfo*); // the last one is silent from now on
    void Silence();

    // Whether the game is loaded and it is time. Else the tap comes again by itself, unless the player goes elsewhere.
    bool MayEnter(int64_t time = 0);
    void ForgetTap() { m_EnterTime.reset(); }

private:
    void registerAllCallFunc() override;
    void OnShow();
    void OnHide();
    void OnStep();
    void Light(bool on);
    void Glow();

    const CHandler m_Enter;
    std::optional<int64_t> m_EnterTime; // of the tap that waits
    int64_t m_nLightEnd = 0, m_nVoice = 0;
    int m_nGlow = 255, m_nGlowStep = -10;
};
