// Whoever is chosen in the rankings: what he wears, or his companion; his ride; his magic weapon.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"
#include "Game/Object/Ranking/RankText.h"

class CTopPanels : public CUIPiece {
public:
    enum PANEL { Nothing, Character, Ride, MagicWeapon };
    explicit CTopPanels(CUIState& window) : CUIPiece(window, {}) {}
    void registerAllCallFunc() override;
    void Open(int panel);
    void Clear(const RankedOne& next); // nothing stays of the one before; his ride is known already
    void Draw();                       // what the server has told

private:
    void DrawCharacter();
    void DrawRide();
    void DrawMagicWeapon();
    void OnPiece(const Tap& tap, int n);
    void OnMagic(const Tap& tap, int n);

    int m_nPanel = Nothing;
    RankedOne m_One;
};
