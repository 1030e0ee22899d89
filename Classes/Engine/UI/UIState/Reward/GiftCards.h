// Cards with a code for a present: what they hold, and for each a button that takes its code.
#pragma once
#include "Engine/UI/UIState.h"

class CGiftCards : public CUIPiece {
public:
    explicit CGiftCards(CUIPiece& owner, const CtrlPath& below = {}) : CUIPiece(owner, below) {}
    void Show();

private:
    void registerAllCallFunc() override;
    void ShowAwordItem();
    void UpdateValidateCardButtonState();
    void OnClickGetGiftBag(int card);
    void OnClickAwordInsure();
    void OnClickAwordCancel();
    void OnClickAword(const Tap& tap) { m_Window.OnItem(tap); }

    int m_nCard = 1; // whose code he types
};
