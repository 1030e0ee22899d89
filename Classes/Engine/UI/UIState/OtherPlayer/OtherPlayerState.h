// Another player, page by page as the own character panel. Whoever is looked at opens it with his reply.
#pragma once
#include "OtherHeroPage.h"
#include "OtherRidePage.h"
#include "OtherRolePage.h"
#include "OtherStonePage.h"

class COtherPlayerState : public CUIState {
public:
    COtherPlayerState() : CUIState("Dialog_OtherPlayer") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void LookAgain();

    COtherRolePage m_Role{*this};
    COtherRidePage m_Ride{*this};
    COtherHeroPage m_Heroes{*this};
    COtherStonePage m_Stones{*this};
    bool m_bReadsOn = false; // he is told anew of the same player
};
