// Shows what is being typed above the keyboard, which mostly covers the edit box itself.
#pragma once
#include "Engine/UI/UIState.h"

class CEditBox;

class CInputState : public CUIState {
public:
    CInputState() : CUIState("Dialog_Input") {}
    void registerAllCallFunc() override;
    void OnClose() override;
    void Tick() override;

    // What the edit boxes of all windows tell.
    void OnEditGetFocus(const UIEventEx& event);
    void OnKeyBoardShow(const UIEventEx& event);
    void OnKeyBoardHide() { HideForm(); }
    void OnTextValueChange(const UIEventEx& event);

private:
    void OnCannel();
    void SetEditContent(const CEditBox& source);
    int m_nSource = 0; // the edit box that was tapped last, by its id: it may go
};
