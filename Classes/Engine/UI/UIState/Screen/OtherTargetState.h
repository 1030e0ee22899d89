// Whom the own player has chosen. A tap offers what can be done with him.
#pragma once
#include "Engine/UI/UIState.h"

class COtherTargetState : public CUIState {
public:
    COtherTargetState();
    void registerAllCallFunc() override;

private:
    void Follow();
    void Draw();
    void OnLifeChange(int now, int most, int64_t who);
    void DrawLife();
    void OnSecond();
    void OnMenu();
};
