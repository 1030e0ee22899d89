#include "OtherPlayerState.h"

#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"

// The line was cut, and his things have gone with it.
static void LookAgain()
{
    const auto& player = RoleData<OtherPlayer>();
    if (!player.isRanked) ModItem()->Reqeust_LookOtherInfo(player.name);
}

void COtherPlayerState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COtherPlayerState::OnShow},
        {UIEvent::PlayerEnterGame, LookAgain},
        {Swipe("dirslider"), &COtherPlayerState::OnTurnPage},
    });
}

void COtherPlayerState::OnShow()
{
    const bool knowsAll = !RoleData<OtherPlayer>().isRanked;
    for (const char* tab : {"Button_Ride", "Button_MyHero", "Button_Wraithstone"}) Ctrl(tab).Enabled(knowsAll);
    OpenPage(m_Role);
}
