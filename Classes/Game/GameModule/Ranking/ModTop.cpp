#include "ModTop.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Ranking/TopLists.h"

namespace {

template <class Item> void Take(int version, const std::vector<Item>& players)
{
    RoleData<TopList<Item>>().Take(version, players);
    Open(WND_TopState);
}

void Handle_GetPowerTopInfo(int version, Skip, Skip, const std::vector<CPowerTopItem>& players)
{
    Take(version, players);
}

void Handle_GetLevelTopInfo(int version, Skip, const std::vector<CLevelTopItem>& players) { Take(version, players); }

void Handle_GetMoneyTopInfo(int version, Skip, Skip, Skip, Skip, Skip, Skip, const std::vector<CMoneyTopItem>& players)
{
    Take(version, players);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPowerTopInfo, 0, On<Handle_GetPowerTopInfo>, "%d", "%d%d%d%[%d%s%d%d%s%d]"},
    {CMD_GetLevelTopInfo, 1, On<Handle_GetLevelTopInfo>, "%d", "%d%d%[%d%s%d%d%s]"},
    {CMD_GetMoneyTopInfo, 2, On<Handle_GetMoneyTopInfo>, "%d", "%d%d%l%l%l%l%l%[%d%s%d%s%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTop, kCmds);

int CModTop::Request_GetPowerTopInfo(int value) { return Send<CMD_GetPowerTopInfo>(value); }

int CModTop::Request_GetLevelTopInfo(int value) { return Send<CMD_GetLevelTopInfo>(value); }

int CModTop::Request_GetMoneyTopInfo(int value) { return Send<CMD_GetMoneyTopInfo>(value); }
