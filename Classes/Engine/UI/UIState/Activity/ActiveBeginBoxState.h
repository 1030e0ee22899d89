// An activity or a boss of the world that has just begun: what it brings, for a minute, and the way there.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Activity/Activities.h"

class CActiveBeginBoxState : public CUIState {
public:
    CActiveBeginBoxState() : CUIState("Dialog_ActiveBeginBox&Static_GoToActive") {}
    void registerAllCallFunc() override;
    void OnClose() override;
    bool MustBeRead() const override { return true; } // it comes by itself
    bool ComesBack() const override { return m_Left.Left() > 0; }

private:
    void OnShow(int kind, int row);
    void Draw();
    void DrawTime();
    void OnGoToActive();
    void OnClickLookActivity(const Tap& tap);
    bool GoToActivity() const;
    bool GoToBoss() const;

    BEGINS m_Kind = BEGINS_Activity;
    int m_nRow = 0;
    Countdown m_Left;
};
