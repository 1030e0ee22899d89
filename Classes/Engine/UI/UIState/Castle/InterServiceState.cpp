#include "InterServiceState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Bits.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Castle/ModCrossServer.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Castle/CrossServerData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr LookRows kVacant[] = {{0, 0, 6, 0}, {78, 32, 5, 3}, {78, 32, 5, 3}, {29, 31, 4, 2}, {29, 31, 4, 2}};
constexpr Numbered kAppoints{"Button_Set", 2, 5}; // to all posts but the lord's

} // namespace

void CInterServiceState::registerAllCallFunc()
{
    constexpr auto guilds = [] { ModCrossServer()->Request_ClientGetCrossServerFactionName(); };
    constexpr auto goThere = [] {
        if (GetHero()) ModCrossServer()->Request_ClientAskCrossServer(1);
    };
    constexpr auto goBack = [] { ModCrossServer()->Request_ClientAskReturn(); };
    Bind({
        {UI_SHOWN, &CInterServiceState::OnShow},
        {CMD_ClientGetCrossServerWinerInfor, &CInterServiceState::DrawWinners},
        {CMD_SendIsCrossServer, &CInterServiceState::DrawButtons},
        {UIEvent::UpdateSocialMask, &CInterServiceState::DrawButtons},
        {"Button_Rule", UI_CLICK, WND_FactionRuleState, int(WAR_AllServers)},
        {"Button_LookFaction", UI_CLICK, guilds}, // the answer opens its window
        {"Button_Enter", UI_CLICK, goThere},
        {"Button_Return", UI_CLICK, goBack},
        {kAppoints, UI_CLICK, &CInterServiceState::SetPositionName},
    });
}

void CInterServiceState::OnShow()
{
    constexpr int kHours = 62; // a description
    Ctrl("StaticText_Time").Text(GetDescriptionString(kHours));
    ModCrossServer()->Request_ClientGetCrossServerWinerInfor();
    ModFaction()->Request_GetMemberList(); // of whom he may appoint some
    DrawWinners();
    DrawButtons();
}

void CInterServiceState::DrawWinners()
{
    const auto& data = RoleData<CrossServerData>();
    Ctrl("StaticText_GuidName").Caption(data.winnerGuild);
    for (int post = 0; post < CCastleStage::kPosts; ++post) {
        const auto* winner = At(data.winners, post);
        if (winner && winner->id > 0)
            m_Stage.ShowPost(post, winner->name,
                             {winner->clothes, winner->weapon, winner->bodyEffect, winner->weaponEffect});
        else
            m_Stage.ShowPost(post, "", kVacant[post]);
    }
}

void CInterServiceState::DrawButtons()
{
    constexpr int kMayAppoint = 25; // a bit
    const CObject_PlayerMySelf* hero = GetHero();
    const bool isThere = hero && hero->m_bCrossServer;
    Ctrl("Button_Enter").Visible(!isThere);
    Ctrl("Button_Return").Visible(isThere);
    for (int post = kAppoints.first; post <= kAppoints.last; ++post)
        Ctrl(kAppoints[post]).Enabled(hero && !isThere && IsTrue(hero->m_Attrib.nSocialMask, kMayAppoint));
}

void CInterServiceState::SetPositionName(int post) { Open(WND_FactionMemberListState, int(CASTLE_AllServers), post); }
