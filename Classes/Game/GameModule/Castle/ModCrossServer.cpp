#include "ModCrossServer.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Castle/CrossServerData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"

namespace {

void Handle_EnterCrossServer(std::string_view address, int port, std::string_view key, int user, int role, Skip, Skip,
                             Skip)
{
    GetCrossServerMgr()->StartCrossServerLogic(std::string(address), port, {std::string(key), user, role});
}

void Handle_ReturnNormalServer(std::string_view key, int user, int role)
{
    const int server = role >> 21; // a role's number begins with its server's
    const _DBC_SERVER* home = First<_DBC_SERVER>(&_DBC_SERVER::id, server);
    if (home) GetCrossServerMgr()->StartCrossServerLogic(home->ip, home->port, {std::string(key), user, role, false});
}

void Handle_ClientGetCrossServerWinerInfor(std::string_view guild, const std::vector<CInterServiceModleInfo>& winners)
{
    RoleData<CrossServerData>().winnerGuild = guild;
    RoleData<CrossServerData>().winners = winners;
}

void Handle_ClientGetCrossServerFactionName(std::string_view guilds)
{
    RoleData<CrossServerData>().joinedGuilds = guilds;
    if (!IsDealing()) Open(WND_FactionRuleState, int(WAR_JoinedGuilds));
}

void Handle_ClientGetSetPositionResult(int result)
{
    auto& wanted = RoleData<CrossServerData>().wanted;
    const auto [post, member] = wanted;
    if (result == 1)
        ModCrossServer()->Request_ClientGetCrossServerWinerInfor();
    else if (!member.empty())
        ModCrossServer()->Request_ClientSetKFSBKPosition(post, member); // once more
    wanted = {};
}

} // namespace

static constexpr SCmd kCmds[] = {
    {CMD_27136, 1, Ignored, "%d%d%s%d", ""},
    {CMD_27137, 2, Ignored, "", ""},
    {CMD_27138, 3, Ignored, "", ""},
    {CMD_EnterCrossServer, 4, On<Handle_EnterCrossServer>, "", "%s%d%s%d%d%d%d%d"},
    {CMD_ReturnNormalServer, 8, On<Handle_ReturnNormalServer>, "", "%s%d%d"},
    {CMD_ClientAskCrossServer, 10, Ignored, "%d", ""},
    {CMD_ClientGetCrossServerWinerInfor, 11, On<Handle_ClientGetCrossServerWinerInfor>, "", "%s%[%d%s%d%d%d%d]"},
    {CMD_ClientGetCrossServerFactionName, 12, On<Handle_ClientGetCrossServerFactionName>, "", "%s"},
    {CMD_ClientAskReturn, 21, Ignored, "", ""},
    {CMD_ClientGetSetPositionResult, 22, On<Handle_ClientGetSetPositionResult>, "%d%s", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModCrossServer, kCmds);

int CModCrossServer::Request_ClientAskCrossServer(int contest) { return Send<CMD_ClientAskCrossServer>(contest); }

int CModCrossServer::Request_ClientGetCrossServerWinerInfor() { return Send<CMD_ClientGetCrossServerWinerInfor>(); }

int CModCrossServer::Request_ClientGetCrossServerFactionName() { return Send<CMD_ClientGetCrossServerFactionName>(); }

int CModCrossServer::Request_ClientAskReturn() { return Send<CMD_ClientAskReturn>(); }

int CModCrossServer::Request_ClientSetKFSBKPosition(int post, const std::string& member)
{
    RoleData<CrossServerData>().wanted = {post, member};
    return Send<CMD_ClientGetSetPositionResult>(post, member);
}
