// The player's honour: its levels with what each gives, and the bonus that he can open for a time.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIPages.h"

class CHumorState : public CUIState {
public:
    CHumorState() : CUIState("Dialog_Humor_Form") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // the bonus costs honour

private:
    void OnShow();
    void OnLevel(const Tap& tap);
    void OnOpen();
    void OnRaise();
    void OnTold();
    void Draw();
    void DrawLevels();
    void DrawOwn();
    void DrawNext();
    void DrawTime();
    void DrawDeeds();

    int m_nChosen = -1; // the level that he reads about; until he has chosen one, it is his next
    CAnswer m_Opened{*this, {CMD_LeftTime}, &CHumorState::DrawDeeds}; // the bonus
    Waiting m_Raised;                                                 // his level, which comes as a value of his
    int m_nRaised = 0;                                                // from which level
};
