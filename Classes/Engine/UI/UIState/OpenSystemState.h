// Announces a part of the game that has just opened. Its icon flies to its button.
#pragma once
#include "Engine/UI/UIState.h"

class COpenSystemState : public CUIState {
public:
    COpenSystemState();
    void registerAllCallFunc() override;
    enum CONDITION { Level = 1, Achievement };
    void ShowNewSystemNotice(int value, CONDITION kind); // waits its turn, when this opens one
    void PlayEffect();
    stage::Vec GetEndPosition() const;

private:
    void OnGrow(int level) { ShowNewSystemNotice(level, Level); }
    void OnAchieve(int achievement) { ShowNewSystemNotice(achievement, Achievement); }
};
