// Awards for the days on which he has come.
#pragma once
#include "Engine/UI/UIState.h"

class CLoginAwardState : public CUIState {
public:
    CLoginAwardState() : CUIState("Dialog_LoginAward") {}
    void registerAllCallFunc() override;

    static bool IsShowMainEffect(); // one can be taken

private:
    void OnShow();
    void OnList();
    void Draw();
    void ShowAwardByDay();
    void OnSelectDay(int slot);
    void OnTurn(int by);
    void OnGetAward();
    void OnAwardTaken();

    int m_nDay = 1;
    bool m_bTurned = false; // he has chosen it
    int m_nAsked = 0;       // the day whose award he has asked for
};
