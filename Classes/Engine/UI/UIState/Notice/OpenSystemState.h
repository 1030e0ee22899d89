// Announces a part of the game that has just opened. A tap, and its icon flies to its button.
#pragma once
#include "Engine/UI/UIState.h"

class COpenSystemState : public CUIState {
public:
    COpenSystemState();
    void registerAllCallFunc() override;
    void ShowForm() override;
    void OnClose() override; // its guide begins
    void PlayEffect();
    stage::Vec GetEndPosition() const;

private:
    void OnGrow();
    void OnAchieve(int achievement);
    void ShowNewSystemNotice(int system); // waits its turn
    void OnShow();
    void Place(const struct _DBC_OpenSystem& system);
    void OnIKnown();
    void OnHidden();

    int m_nSystem = -1;
    int m_nNext = -1; // has opened while the last one is still on show
    bool m_bTapped = false;
};
