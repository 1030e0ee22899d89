/*
 * Opens the own guild's window on one of its four pages, with fresh data requested each time, and
 * remembers the page on hiding.
 */
#include "FactionDetailState.h"

#include "ClientNet/Source/Commands.h"
#include "Game/GameModule/Guild/ModFaction.h"

void CFactionDetailState::registerAllCallFunc()
{
    constexpr int topic = 7;
    Bind({
        {UI_SHOWN, &CFactionDetailState::OnShow},
        {"Button_Help", UI_CLICK, WND_HelpState, topic},
    });
}

void CFactionDetailState::OnShow(int tab)
{
    ModFaction()->Request_GetGuildInfo();
    ModFaction()->Request_GetMemberList();
    ModFaction()->Request_GuildTotalGX();
    // Tabs count from 1 and pages from 0: 3 opens page 2. Other numbers, such as 0, keep the open
    // page or else return to the last one.
    OpenPage(tab >= 1 && tab <= 4 ? tab - 1 : Page() ? PageNumber() : m_nLastPage);
}

void CFactionDetailState::HideForm()
{
    if (Page()) m_nLastPage = PageNumber();
    CUIState::HideForm();
}
