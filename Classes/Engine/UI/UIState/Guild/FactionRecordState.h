// Who has laid something into the guild's depot and who has taken it, as the server words it.
#pragma once
#include "Engine/UI/UIPages.h"

struct GuildEvent;

class CFactionRecordState : public CUIState {
public:
    CFactionRecordState() : CUIState("Dialog_FactionRecord") {}
    void registerAllCallFunc() override;

private:
    void AskPage(int page);
    void Draw();
    CPager m_Pages{*this, &CFactionRecordState::AskPage};
};

constexpr int kDepotLines = 11; // of a page
std::string DepotLine(const GuildEvent& event);
