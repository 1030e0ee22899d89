// One of the listed guilds: Open(WND_FactionCardState, id, mayApply).
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Guild/GuildSystem.h"

class CFactionCardState : public CUIState {
public:
    CFactionCardState() : CUIState("Dialog_FactionCard") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow(int guild, bool mayApply);
    void OnApply();
    NormalGuildInfo m_Guild; // the list may show others by now
};
