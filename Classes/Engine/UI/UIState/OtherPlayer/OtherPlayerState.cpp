#include "OtherPlayerState.h"

#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"

// The line was cut, and his things have gone with it.
void COtherPlayerState::LookAgain()
{
    m_bReadsOn = true;
    const auto& player = RoleData<OtherPlayer>();
    if (player.isRanked)
        ModItem()->Reqeust_LookRankingsPlayerInfo(RoleData<AskedRanked>().player, player.name);
    else if (player.robot > 0)
        ModItem()->Reqeust_LookRobotInfo(player.robot, player.name);
    else
        ModItem()->Reqeust_LookOtherInfo(player.name);
}

void COtherPlayerState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COtherPlayerState::OnShow},
        {UIEvent::AskAgain, &COtherPlayerState::LookAgain},
        {Swipe("dirslider"), &COtherPlayerState::OnTurnPage},
    });
}

void COtherPlayerState::OnShow()
{
    CUIPage* page = &m_Role;
    const bool readsOn = std::exchange(m_bReadsOn, false);
    if (readsOn)
        for (CUIPage* other : std::initializer_list<CUIPage*>{&m_Ride, &m_Heroes, &m_Stones})
            if (Page() == other) page = other;
    const bool knowsAll = !RoleData<OtherPlayer>().isRanked;
    for (const char* tab : {"Button_Ride", "Button_MyHero", "Button_Wraithstone"}) Ctrl(tab).Enabled(knowsAll);
    const auto stones = m_Stones.Chosen();
    OpenPage(*page);
    if (readsOn && page == &m_Stones) m_Stones.Choose(stones);
}
