// The chat window: a tab for each channel, and what he says to them.
#pragma once
#include "Engine/UI/UIState/Chat/ChatInput.h"

class CChatState : public CUIState, public CChatInput::CTalker {
public:
    CChatState() : CUIState("Dialog_Chat") {}
    void registerAllCallFunc() override;

    float InputY() const { return m_Input.ScreenY(); } // where the line stands that he types into; 0: it isn't shown
    void OnSendEquipShow(const std::string& text);     // to the world, as it is
    void OnSendEmoji(const std::string& text);         // where he speaks; what he types stays

private:
    void OnShow(std::string_view partner);
    void OnHidden();
    void OnChangeLabel(CHANNEL tab);
    void OnLine(CHANNEL list);
    void OnClickMsg(const Tap& tap);
    void OnSpeaker();
    void DrawMarks();

    void OnChildMenu();
    void OnFace();
    void OnHideMenuAndExpression();
    void OnChangeChannel(CHANNEL channel);
    void DrawChannel();

    void Say(const std::string& text) override;
    bool MayUseVoice() override;
    Hearer WhoHears() override;
    bool HasPartner();
    bool MustStay(const std::string& text) const;
    bool IsWorthIt(const std::string& text);
    bool Send(const std::string& text);

    CHANNEL m_Tab = CHANNEL_World, m_Channel = CHANNEL_World; // that he reads, and speaks on
    CChatInput m_Input{*this, {"Static_Input", {107, 23, 625, 49}}};
};
