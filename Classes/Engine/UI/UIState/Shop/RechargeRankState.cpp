#include "RechargeRankState.h"

#include "ClientNet/Source/Commands.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/RechargeEvents.h"

void CRechargeRankState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRechargeRankState::Draw},
        {CMD_LastChargeExpertList, &CRechargeRankState::Draw},
        {UI_HIDDEN, [] { RoleData<RechargeEvents>().ranking.clear(); }},
    });
}

void CRechargeRankState::Draw()
{
    for (auto [row, player] : Ctrl("List_Rank").Fill(RoleData<RechargeEvents>().ranking)) {
        row["Text_Rank"].Caption(player.rank);
        row["Text_Name"].Caption(player.name);
        row["Text_Money"].Caption(player.amount);
    }
    Ctrl("List_Rank").ToTop();
}
