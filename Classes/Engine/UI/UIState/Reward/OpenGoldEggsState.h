// Golden eggs, and what is in them. They break one by one or ten at once.
#pragma once
#include "Engine/UI/UIState.h"

class COpenGoldEggsState : public CUIState {
public:
    COpenGoldEggsState() : CUIState("Dialog_OpenGoldEggs") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // an egg breaks at once

private:
    void OnShow();
    void SetAward();
    void OnUpdateItem();
    void OnShowMoney();
    void DrawLogs();
    void SetPlayEffect();
    void OnOpenEgg(int count);
    void OnAward(const Tap& tap);

    int64_t m_nOpened = 0; // the last time, in milliseconds
};
