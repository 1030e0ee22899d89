// He is dead: he revives in town or here, now or when the time is over.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CFuHuoState : public CUIState {
public:
    CFuHuoState();
    void registerAllCallFunc() override;
    void Tick() override;
    bool ComesBack() const override;

private:
    void Draw();
    void OnEnter();
    void Revive(int how);
    int64_t m_nSince = 0;   // it is shown
    int64_t m_nEntered = 0; // the scene, dead; 0: he has been told how
    bool m_bCounts = false; // down to his return
    Waiting m_Asked;        // for it
};

// What it costs to revive here; empty prices are those of the server's own.
struct SRevival {
    bool here = false, byPill = false;
    int ingots = 0;
};
std::string ReviveCost(const SRevival& revival);
