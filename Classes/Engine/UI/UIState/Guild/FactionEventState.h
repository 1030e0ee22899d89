// What happened in the own guild, as the server words it.
#pragma once
#include "Engine/UI/UIPages.h"

class CFactionEventState : public CUIState {
public:
    CFactionEventState() : CUIState("Dlg_FactionEvent") {}
    void registerAllCallFunc() override;

private:
    void AskPage(int page);
    void Draw();
    CPager m_Pages{*this, &CFactionEventState::AskPage};
};
