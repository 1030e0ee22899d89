// The guild's depot.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

// Whatever has changed there, its record says who did it.
void Handle_GuildDpotInfo(CObject_PlayerMySelf& hero, std::string_view openedBy,
                          const std::vector<GuildWareHouse>& goods)
{
    auto& depot = RoleData<GuildDepot>();
    depot.goods = goods;
    if (openedBy == hero.GetCharName() && !depot.isNews && !IsDealing()) Open(WND_FactionStoreState);
    ModFaction()->Request_GuildDepotRecord(1, kDepotLines);
}

void Handle_GuildDepotRecord(Skip, int page, int pages, const std::vector<GuildEvent>& events)
{
    auto& depot = RoleData<GuildDepot>();
    depot.record = {std::max(page, 1), std::max(pages, 1), events}; // an empty one has a page, too
    if (depot.record.page == 1) depot.latest = events;
    stage::Log::line(" The Guild Store Access Record Count :%d", int(events.size()));
    for (size_t n = 0; n < events.size(); ++n)
        stage::Log::line("Access Record %dth : %s", int(n + 1), DepotLine(events[n]).c_str());
}

void Handle_RemoveBagItemTitle(int64_t item)
{
    CObject_Bag::DeletePropByID(item);
    Announce(UIEvent::UpdateItem);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildDpotInfo, 109, On<Handle_GuildDpotInfo>, "", "%s%[%d%d%d%s%d%l%d%d%d]"},
    {CMD_Item2Depot, 110, Ignored, "%d%d%l", ""},
    {CMD_DepotItem2Bag, 111, Ignored, "%l", ""},
    {CMD_GuildDepotRecord, 112, On<Handle_GuildDepotRecord>, "%d%d", "%d%d%d%[%l%s]"},
    {CMD_RemoveBagItemTitle, 113, On<Handle_RemoveBagItemTitle>, "", "%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_OpenFactionWarehouse()
{
    RoleData<GuildDepot>().isNews = false;
    return Send<CMD_GuildDpotInfo>();
}
int CModFaction::Request_Item2Depot(int money, int price, int64_t item)
{
    RoleData<GuildDepot>().isNews = true;
    return Send<CMD_Item2Depot>(money, price, item);
}
int CModFaction::Request_DepotItem2Bag(int64_t item)
{
    RoleData<GuildDepot>().isNews = true;
    return Send<CMD_DepotItem2Bag>(item);
}
int CModFaction::Request_GuildDepotRecord(int page, int lines) { return Send<CMD_GuildDepotRecord>(page, lines); }
