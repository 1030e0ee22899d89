// Who has laid something into the guild's depot and who has taken it, as the server words it.
#pragma once
#include "Engine/UI/UIPages.h"

class CFactionRecordState : public CUIState {
public:
    CFactionRecordState() : CUIState("Dialog_FactionRecord") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void AskPage(int page);
    void Draw();
    int m_nAsked = 1; // a page
    CPager m_Pages{*this, &CFactionRecordState::AskPage};
};
