// A question of the server with up to three answers. The next one takes its place.
#pragma once
#include "Engine/UI/UIPages.h"

class CServerMsgBoxState : public CUIState {
public:
    CServerMsgBoxState() : CUIState("Dlg_ServerBox") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }
    bool ComesBack() const override;

private:
    void Draw();
    void OnTime();
    void OnButton(int n);
    static constexpr Numbered kButtons{"Button", 1, 3};
    CAnswers m_Buttons{*this, {"Button1", "Button2", "Button3"}};
    std::array<std::string, 3> m_Captions; // as the layout has them
    std::array<int, 3> m_Answers{};        // of the buttons; -1: it only closes
};
