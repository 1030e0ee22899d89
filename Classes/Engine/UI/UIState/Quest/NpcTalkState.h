// What an NPC says, and what the player can answer. The server leads the talk: each answer brings the next page.
#pragma once
#include "Engine/UI/UIState.h"

class CNpcTalkState : public CUIState {
public:
    CNpcTalkState() : CUIState("Dlg_NPCTalk") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override; // an answer may cost something; who only goes on with a story may hurry

private:
    void Draw();
    void OnClickQuest(const Tap& tap);
    void OnContinue();
};
