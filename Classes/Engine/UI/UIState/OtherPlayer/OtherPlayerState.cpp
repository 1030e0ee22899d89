#include "OtherPlayerState.h"

#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"

void COtherPlayerState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COtherPlayerState::OnShow},
        {Swipe("dirslider"), &COtherPlayerState::OnTurnPage},
    });
}

void COtherPlayerState::OnShow()
{
    const bool knowsAll = !RoleData<OtherPlayer>().isRanked;
    for (const char* tab : {"Button_Ride", "Button_MyHero", "Button_Wraithstone"}) Ctrl(tab).Enabled(knowsAll);
    OpenPage(m_Role);
}
