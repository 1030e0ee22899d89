// What the guild's members say to each other, with its notice and whoever belongs to it.
#pragma once
#include "Engine/UI/UIState/Chat/ChatInput.h"

class CFactionChatState : public CUIState, public CChatInput::CTalker {
public:
    CFactionChatState() : CUIState("Dialog_FactionChat") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnHidden();
    void DrawNotice();
    void DrawMembers();
    void OnLine(int list);
    void OnClickMsg(const Tap& tap);
    void OnMember(const Tap& tap);
    void OnHelp();
    void Say(const std::string& text) override;
    Hearer WhoHears() override;

    CChatInput m_Input{*this, {"Static_Input", {45, 27, 350, 50}}};
};
