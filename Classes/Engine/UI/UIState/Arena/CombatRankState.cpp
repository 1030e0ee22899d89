#include "CombatRankState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/RoleData.h"

void CCombatRankState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCombatRankState::Draw},
        {CMD_GetCombatRanking, &CCombatRankState::Draw},
        {Record<strSendCombatTankingList>, &CCombatRankState::Draw},
        {"Table_Rank", UI_CELL, &CCombatRankState::DrawRank},
    });
}

void CCombatRankState::Draw()
{
    Ctrl("Table_Rank").Cells(RoleData<CombatRanking>().players.size());
    Ctrl("Table_Rank").ToTop();
}

void CCombatRankState::DrawRank(const Cell& cell)
{
    const auto* player = At(RoleData<CombatRanking>().players, cell.index);
    if (!player) return;
    cell.Shows(player->name);
    cell["Static_Rank"].Caption(player->rank);
    cell["Static_Name"].Caption(player->name);
    cell["Static_Job"].Caption(GetStringJob(player->job));
    cell["Static_Power"].Caption(player->power);
}
