// The luck draw, its treasure house and the treasure hunt.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/UI/AskAgain.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/RoleData.h"

namespace {

// What it says of free turns is older than a turn that he has asked for meanwhile, unless that has gone with a lost
// line.
void Handle_LuckTurnTableData(int refreshHour, const std::vector<PrizeDraw::Prize>& ring, int freeTurns)
{
    PrizeDraw& draw = RoleData<PrizeDraw>();
    draw.refreshHour = refreshHour;
    draw.ring = ring;
    if (!draw.asked || IsToldAnew()) draw.freeTurns = freeTurns;
}

void Handle_GetLuckItems(const std::vector<PrizeDraw::Prize>& prizes)
{
    auto& won = RoleData<PrizeDraw>().won;
    RoleData<PrizeDraw>().drawsSince = 0;
    won.insert(won.end(), prizes.begin(), prizes.end());
}

void Handle_LuckWheelResultException(int error)
{
    RoleData<PrizeDraw>().error = error;
    RoleData<PrizeDraw>().drawsSince = 0;
    RoleData<PrizeDraw>().asked.End();
}

void Handle_LuckTableBag(int page, const std::vector<TreasureHouse::Goods>& goods)
{
    constexpr size_t most = TreasureHouse::kRows * TreasureHouse::kColumns;
    TreasureHouse& house = RoleData<TreasureHouse>();
    house = {page, {goods.begin(), goods.begin() + ptrdiff_t(std::min(goods.size(), most))}};
    for (TreasureHouse::Goods& good : house.goods)
        if (good.count < 1) good = {}; // taken out
}

void Handle_GetItemFromLuckBag(int page, int row, int column, int count)
{
    TreasureHouse& house = RoleData<TreasureHouse>();
    if (page == house.page) house.TakeOut(row, column, count);
}

void Handle_TreasureHuntItemData(const std::vector<int>& prizes)
{
    RoleData<TreasureHunt>().prizes = prizes;
    std::erase_if(RoleData<TreasureHunt>().prizes, [](int item) { return item <= 0; });
}

void Handle_TreasureHuntLuckValue(int luck, Skip) { RoleData<TreasureHunt>().luck = luck; }

void Handle_TreasureHuntLog(int freeCells, Skip, Skip, const std::vector<TreasureFinds::Find>& finds)
{
    RoleData<TreasureHunt>().freeCells = freeCells;
    RoleData<TreasureFinds>().asked.End();
    auto& all = RoleData<TreasureFinds>().all;
    all.insert(all.end(), finds.begin(), finds.end());
    while (all.size() > TreasureFinds::kMostLines) all.pop_front();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_LuckOpt, 115, Ignored, "%d%d", ""},
    {CMD_LuckAwardList, 116, Ignored, "", "%d%d%[%d%d%d]"},
    {CMD_DMKJRewardsItems, 117, Ignored, "", "%d%[%d%d%d]"},
    {CMD_LuckTurnTableData, 121, On<Handle_LuckTurnTableData>, "%d", "%d%[%d%d]%d"},
    {CMD_GetLuckItems, 122, On<Handle_GetLuckItems>, "%d", "%[%d%d]", SENT::Once},
    {CMD_LuckTableBag, 123, On<Handle_LuckTableBag>, "%d", "%d%[%d%d%d]"},
    {CMD_GetItemFromLuckBag, 124, On<Handle_GetItemFromLuckBag>, "%d%d%d%d", "%d%d%d%d"},
    {CMD_LuckWheelResultException, 126, On<Handle_LuckWheelResultException>, "", "%d"},
    {CMD_ArrangeLuckTable, 132, Ignored, "", ""},
    {CMD_TreasureHuntItemData, 213, On<Handle_TreasureHuntItemData>, "", "%[%d]"},
    {CMD_TreasureHuntLuckValue, 214, On<Handle_TreasureHuntLuckValue>, "%d", "%d%d", SENT::Once},
    {CMD_TreasureHuntLog, 215, On<Handle_TreasureHuntLog>, "", "%d%d%d%[%s%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_LuckOpt(int operation, int value) { return Send<CMD_LuckOpt>(operation, value); }

int CModPlayer::Request_LuckTurnData() { return Send<CMD_LuckTurnTableData>(0); }

int CModPlayer::Request_GetLuckItems(int times)
{
    const int sent = Send<CMD_GetLuckItems>(times);
    if (sent <= 0) return sent;
    PrizeDraw& draw = RoleData<PrizeDraw>();
    draw.freeTurns = std::max(draw.freeTurns - times, 0);
    draw.isDoubtful = true;
    draw.asked.Begin();
    return sent;
}

int CModPlayer::Request_GetLuckBag(int page) { return Send<CMD_LuckTableBag>(page); }

int CModPlayer::Request_GetItemFromLuckBag(int page, int row, int column, int count)
{
    return Send<CMD_GetItemFromLuckBag>(page, row, column, count);
}

int CModPlayer::Request_ArrangeLuckTable() { return Send<CMD_ArrangeLuckTable>(); }

int CModPlayer::Request_TreasureHuntItemData() { return Send<CMD_TreasureHuntItemData>(); }

int CModPlayer::Request_TreasureHuntByTimes(int times)
{
    constexpr int most = 50;
    return times < 0 || times > most ? 1 : Send<CMD_TreasureHuntLuckValue>(times);
}

int CModPlayer::Request_TreasureHuntLog()
{
    const CKeepSent nothing; // the window asks anew itself
    TreasureFinds& finds = RoleData<TreasureFinds>();
    if (finds.asked) return 0;
    finds.asked.Begin();
    finds.all.clear(); // they come whole
    return Send<CMD_TreasureHuntLog>();
}
