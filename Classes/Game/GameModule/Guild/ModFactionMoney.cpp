// The guild's money, and what its members give.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"

namespace {

void Handle_TodayGX(int contribution) { GetGuildSystem()->self.todayContribution = contribution; }
void Handle_GuildTotalGX(int contribution) { GetGuildSystem()->totalContribution = contribution; }
void Handle_GetGuildCoin(int money) { GetGuildSystem()->self.money = money; }

// What is missing opens with the ways to get it.
void Handle_DealMoneyEnough(int missing)
{
    enum { Coins = 1, GuildMoney = 27 };
    constexpr int coins = 618, guildMoney = 315; // templates
    if (missing == Coins) Open(WND_MaterialsNotice, coins);
    if (missing == GuildMoney) Open(WND_MaterialsNotice, guildMoney);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetGuildZJ, 64, Ignored, "", "", SENT::Surely},
    {CMD_TodayGX, 85, On<Handle_TodayGX>, "", "%d"},
    {CMD_BuyGuildItem, 95, Ignored, "%d%d", ""},
    {CMD_SubmitGuildCoin, 101, Ignored, "%d%d", ""},
    {CMD_GuildTotalGX, 102, On<Handle_GuildTotalGX>, "", "%d"},
    {CMD_GetGuildCoin, 103, On<Handle_GetGuildCoin>, "", "%d"},
    {CMD_SetGuildCoin, 116, On<Handle_GetGuildCoin>, "", "%d"},
    {CMD_DealMoneyEnough, 127, On<Handle_DealMoneyEnough>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_GetGuildZJ() { return Send<CMD_GetGuildZJ>(); }
int CModFaction::Request_TodayGX() { return Send<CMD_TodayGX>(); }
int CModFaction::Request_BuyGuildItem(int item, int count) { return Send<CMD_BuyGuildItem>(item, count); }
int CModFaction::Request_SubmitGuildCoin(int a, int b) { return Send<CMD_SubmitGuildCoin>(a, b); }
int CModFaction::Request_GuildTotalGX() { return Send<CMD_GuildTotalGX>(); }
int CModFaction::Request_GetGuildCoin() { return Send<CMD_GetGuildCoin>(); }
