// A talk with one other player, and what else can be done with him.
#pragma once
#include "Engine/UI/UIState/Chat/ChatInput.h"

enum TIP_BUTTON : int;

class CSingleChatState : public CUIState, public CChatInput::CTalker {
public:
    CSingleChatState() : CUIState("Dialog_SingleChat") {}
    void registerAllCallFunc() override;

private:
    void OnShow(std::string_view partner);
    void OnHidden();
    void OnLine(std::string_view text);
    void OnRenamed();
    void OnClickMsg(const Tap& tap);

    void OnPlayer(TIP_BUTTON what);
    void OnApplyJoinTeam();
    void OnGiftingFlowers();
    void OnCopyName();

    void Say(const std::string& text) override;
    Hearer WhoHears() override;
    void OnSendMyPos();
    bool Send(const std::string& text); // whether it went out

    int64_t m_LastPosTime = 0;
    CChatInput m_Input{*this, {"Static_Input", {45, 27, 350, 50}}};
};
