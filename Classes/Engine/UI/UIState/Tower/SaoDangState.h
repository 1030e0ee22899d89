// A passed floor of the first tower is cleared again and again without the player.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CSaoDangState : public CUIState {
public:
    CSaoDangState() : CUIState("Dialog_SaoDang") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // to finish at once may cost ingots

private:
    void OnShow();
    void OnBought();
    void ShowNext(); // of those runs that were bought
    void Draw();
    void DrawLog();
    void DrawBosses();
    void DrawTimes();
    void OnStep(int by);
    void OnAddSdTimes();
    void OnStartPass();
    void OnImmPass();
    void OnOverPass();

    int m_nHeldBack = 0; // runs that the log doesn't show yet
    Waiting m_Starts;
};
