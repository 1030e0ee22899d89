#include "OverLordState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/UI/UIState/Screen/MainButtons.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr LookRows kVacant[] = {{0, 35, 6, 7}, {31, 32, 5, 3}, {31, 32, 5, 3}, {29, 31, 4, 2}, {29, 31, 4, 2}};

} // namespace

void COverLordState::registerAllCallFunc()
{
    constexpr auto toGuild = [] { CMainButtons::OnMainFunction(SYSTEM_Guild); };
    Bind({
        {UI_SHOWN, &COverLordState::OnShow},
        {CMD_GetOverLordInfor, &COverLordState::OnHolders},
        {CMD_LookRankingsPlayerInfo, &COverLordState::DrawPosts},
        {CMD_GetSbkRewardInfo, &COverLordState::DrawPackets},
        {Every(10'000), &COverLordState::AskPackets},
        {"Button_Show", UI_CLICK, toGuild},
        {"Button_Rule", UI_CLICK, WND_FactionRuleState, int(WAR_Rules)},
        {"Button_Award", UI_CLICK, WND_FactionRuleState, int(WAR_Awards)},
        {"Button_Fly", UI_CLICK, &COverLordState::OnClickFlyButton},
    });
}

void COverLordState::OnShow()
{
    constexpr int kHours = 61; // a description
    Ctrl("StaticText_Time").Text(GetDescriptionString(kHours));
    ModActive()->Request_SBKPosActors();
    AskPackets();
    DrawPackets();
    DrawPosts();
}

void COverLordState::AskPackets() { ModFaction()->Request_SbkRewardInfo(); }

void COverLordState::DrawPackets()
{
    const auto& packets = RoleData<CastleData>().packets;
    Ctrl("Text_PacketNum1").Caption(packets[0]);
    Ctrl("Text_PacketNum2").Caption(packets[1]);
}

// How they look is told one by one.
void COverLordState::OnHolders()
{
    AskForLooks(RoleData<CastleSeats>().holders);
    DrawPosts();
}

void COverLordState::DrawPosts()
{
    const auto& seats = RoleData<CastleSeats>();
    Ctrl("StaticText_GuidName").Caption(seats.looks[0].guild);
    for (int post = 0; post < CCastleStage::kPosts; ++post)
        m_Stage.ShowPost(post, seats.NameAt(post), seats.IsKnown(post) ? RowsOf(seats.looks[post]) : kVacant[post]);
}

void COverLordState::OnClickFlyButton()
{
    constexpr int kSiege = 16;
    const auto* siege = Row<_DBC_ACTIVE>(kSiege);
    if (siege && GoToActivity(*siege, LISTED_Daily)) HideForm();
}
