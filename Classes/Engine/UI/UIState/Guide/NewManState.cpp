/*
 * Lets the player begin as a newcomer, which closes the window, sends the hero after his main
 * quest if he has one and sets the fight mode, or as a returning one, which asks a question first.
 */
#include "NewManState.h"

#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/PlayerMySelf.h"

void CNewManState::registerAllCallFunc()
{
    constexpr BOX kWelcomeBack{20164};
    Bind({
        {"Button_Freshman", UI_CLICK, &CNewManState::StartGame},
        {"Button_OldMan", UI_CLICK, [] { Ask(kWelcomeBack); }},
    });
}

void CNewManState::StartGame()
{
    if (!GetHero()) return;
    Close(WND_NewManState);
    if (const CQuestObj* quest = CQuestObj::GetMainQuest()) CQuestObj::OnGoTo(quest->m_nID);
    CMainState::SetMode(HUD_Fight);
}
