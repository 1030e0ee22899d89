// The panel of animated faces that all chats share.
#pragma once
#include "Engine/UI/UIState.h"

class CExpression : public CUIState {
public:
    CExpression() : CUIState("Dialog_Expression") {}
    void registerAllCallFunc() override;
    void Ask(stage::Vec at, std::function<void(const std::string& code)> chosen);

private:
    void Draw();
    void OnFace(const Tap& tap);

    std::function<void(const std::string&)> m_Chosen;
};

// Opens the panel above this point of the screen; it closes with the choice. The code is what a text holds in place of
// the face.
void PickFace(stage::Vec at, std::function<void(const std::string& code)> chosen);
