// The guild's welfare.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"

static void Handle_WelfaleInfo(const std::vector<GuildWelfare>& list) { RoleData<GuildWelfares>().list = list; }

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_OpenWelfale, 89, Ignored, "%d", "", SENT::Once},
    {CMD_GetWelfale, 90, Ignored, "%d", ""},
    {CMD_WelfaleInfo, 91, On<Handle_WelfaleInfo>, "", "%[%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_OpenWelfale(int goods) { return Send<CMD_OpenWelfale>(goods); }
int CModFaction::Request_GetWelfale(int goods) { return Send<CMD_GetWelfale>(goods); }
int CModFaction::Request_WelfaleInfo() { return Send<CMD_WelfaleInfo>(); }
