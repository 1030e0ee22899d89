// Activities that share no feature, new names, and how long the way to the server is.
#include "ModActive.h"

#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Screen/NetDelay.h"
#include "Game/Object/Team/PlayerTeamSystem.h"

namespace {

void Handle_ChangeRoleName(CObject_PlayerNPC& who, const std::string& name)
{
    const std::string before = who.GetCharName();
    who.SetCharName(name);
    who.SetShowName(name);
    GetFriendSystem()->Rename(before, name);
    GetPlayerTeamSystem()->Rename(before, name);
    GetGuildSystem()->Rename(before, name);
    GetChatSystem()->Rename(before, name);
    RoleData<PendingNotices>().Rename(before, name);
}

void Handle_FastFinishActive(Skip) { ModTown()->Request_GetFubenTimes(); }

void Handle_ZhuMoJieZhen(Skip) {} // what he recycles leaves his bag by itself

void Handle_NetCheck(int result)
{
    const int64_t sent = Unheard().OnChecked();
    Requests().OnHeard(sent);
    RoleData<NpcQuestions>().OnChecked(sent);
    if (result == 1 && sent > 0) // a millisecond after what it is to confirm, see CUnheard::OnCheck
        RoleData<NetDelay>().delay = std::max<int64_t>(GetMSTime() - sent, 0);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Interact, 12, Ignored, "%d%s", ""},
    {CMD_InteractResult, 13, Ignored, "", "%[%d%d]"},
    {CMD_SecKillAchieve, 15, Ignored, "%d", ""},
    {CMD_ZhuMoJieZhen, 18, On<Handle_ZhuMoJieZhen>, "%d%d%[%l]", "%d", SENT::Once},
    {CMD_14364, 27, Ignored, "", ""},
    {CMD_ChangeRoleName, 36, On<Handle_ChangeRoleName>, "%l%s", "%l%s"},
    {CMD_FastFinishActive, 48, On<Handle_FastFinishActive>, "%d%d%s", "%d", SENT::Once},
    {CMD_MoreGetActive, 49, Ignored, "%d%d%s", "%d"},
    {CMD_BreakGeneralEquip, 54, Ignored, "%[%l]", "%d", SENT::Once},
    {CMD_NetCheck, 74, On<Handle_NetCheck>, "%d", "%d", SENT::Check},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_Interact(int kind, const std::string& player) { return Send<CMD_Interact>(kind, player); }

int CModActive::Request_SecKillAchieve(int entry) { return Send<CMD_SecKillAchieve>(entry); }

int CModActive::Request_ZhuMoJieZhen(int award, const std::vector<int64_t>& items)
{
    return items.empty() ? -1 : Send<CMD_ZhuMoJieZhen>(award, 0, items);
}

int CModActive::Request_BreakGeneralEquip(const std::vector<int64_t>& items)
{
    return items.empty() ? -1 : Send<CMD_BreakGeneralEquip>(items);
}

int CModActive::Request_PlayerChangeName(int64_t item, const std::string& name)
{
    return Send<CMD_ChangeRoleName>(item, name);
}

int CModActive::Request_FastFinishActive(int activity, int times, const std::string& name)
{
    return Send<CMD_FastFinishActive>(activity, times, name);
}

int CModActive::Request_MoreGetActive(int activity, int times, const std::string& name)
{
    return Send<CMD_MoreGetActive>(activity, times, name);
}

int CModActive::Request_NetCheck(int value) { return Send<CMD_NetCheck>(value); }
