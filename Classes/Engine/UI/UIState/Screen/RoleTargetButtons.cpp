#include "RoleTargetButtons.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Shop/FastSellState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/GameModule/Skill/ModEffect.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Ranking/TinyRanking.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MainButtons.h"

namespace {

// The one that is lent for a time comes first.
void OnRide()
{
    if (!GetHero()) return;
    const int lent = GetHero()->m_Attrib.nTimeRideID;
    ModPet()->Request_RideOnOrOff(lent > 0 ? lent : GetHero()->GetDefaultRideTID());
}

void OnPkMode() { UIManager()->ShowOrHideState(WND_PlayerState); }
void OnAchieve() { UIManager()->ShowOrHideState(WND_Achieve); }

void OnVip()
{
    if (!RefusedOnCrossServer()) Open(WND_VIPState);
}

void OnTeam()
{
    if (!RefusedOnCrossServer()) Open(WND_PlayerTeam, GetPlayerTeamSystem()->HasTeam() ? 1 : 0);
}

} // namespace

void CRoleTargetButtons::registerAllCallFunc()
{
    Bind({
        {"Button_Switch", UI_CLICK, OpenRole},
        {"Button_BallSwitch", UI_CLICK, OpenRole},
        {"Static_RidePet", UI_CLICK, OnRide},
        {"Static_PK", UI_CLICK, OnPkMode},
        {"Button_Pattern&Button_Pic", UI_CLICK, OnPkMode},
        {"Static_HangUp", UI_CLICK, OnChangeAttackState},
        {"Static_Achieve", UI_CLICK, OnAchieve},
        {"Button_Buff", UI_DOWN, &CRoleTargetButtons::OnBuff},
        {"Button_Vip", UI_CLICK, OnVip},
        {"Button_FirstRecharge", UI_CLICK, WND_RechargeFirstState, 0},
        {"Button_Team", UI_CLICK, OnTeam},
        {"Button_TinyRanking", UI_CLICK, WND_TinyRankingState},
        {"Key_Sell", UI_CLICK, [] { OpenQuickSale(); }},
        {UIEvent::UpdateItem, &CRoleTargetButtons::Draw},
    });
}

void CRoleTargetButtons::Draw()
{
    Ctrl("Button_TinyRanking").Visible(RankedActivityIn(MySelf().scene) > 0);
    const int free = GetRestOfTheBag();
    Ctrl("Key_Sell").Visible(free >= 0 && !BagBadge(free).empty());
}

void CRoleTargetButtons::OnBuff(const Tap& tap)
{
    if (IsShowing(WND_BuffState))
        Close(WND_BuffState);
    else
        Open(WND_BuffState, tap.at);
    Close(WND_PlayerState);
    ModEffect()->Request_BuffDetailInfo();
}
