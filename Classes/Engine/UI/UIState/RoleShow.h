// What choosing and creating a character share: the light and the voice of whoever is looked at, the glow below him,
// and what may keep the player outside.
#pragma once
#include "Engine/UI/UIPiece.h"

class CRoleShow : public CUIPiece {
public:
    template <class W> CRoleShow(W& window, void (W::*enter)()) : CUIPiece(window, {}), m_Enter(Binding::Of(enter)) {}
    void Greet(int job, int sex); // the last one is silent from now on
    void Silence();

    // Whether the game is loaded and it is time. Else the tap comes again by itself, unless the player goes elsewhere.
    bool MayEnter(int64_t time = 0);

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
