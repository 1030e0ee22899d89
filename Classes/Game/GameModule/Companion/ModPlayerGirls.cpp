// Girls and clones of the player.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Companion/GirlData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

void Handle_SetGirlInfo(int kind, const Girls::Girl& girl)
{
    constexpr int stored = 1;
    if (girl.id > 0) (kind == stored ? RoleData<Girls>().stored : RoleData<Girls>().shown) = girl;
}

void Handle_SetGirlTID(const std::vector<int>& girls) { RoleData<Girls>().owned = girls; }

void Handle_SetCloneInfo(const Clones::Clone& clone)
{
    if (clone.id > 0) RoleData<Clones>().shown = clone;
}

void Handle_CloneTID(const std::vector<int>& clones) { RoleData<Clones>().owned = clones; }

int OwnID() { return int(GetHero()->GetServerID()); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GirlOrder, 85, Ignored, "%d%d%d", "%d%d%d"},
    {CMD_SetGirlInfo, 86, On<Handle_SetGirlInfo>, "%d", "%d%d%d%d%d%d"},
    {CMD_SetGirlTID, 87, On<Handle_SetGirlTID>, "%d", "%[%d]"},
    {CMD_SetCloneInfo, 88, On<Handle_SetCloneInfo>, "%d", "%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_ClonePractice, 89, Ignored, "%d%d", "%d%d", SENT::Once},
    {CMD_CloneTID, 90, On<Handle_CloneTID>, "%d", "%[%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_GirlOrder(int girl, GIRL_ORDER order)
{
    return GetHero() ? Send<CMD_GirlOrder>(OwnID(), girl, int(order)) : -1;
}

int CModPlayer::Request_GirlInfo(int girl) { return Send<CMD_SetGirlInfo>(girl); }

int CModPlayer::Request_GirlList() { return GetHero() ? Send<CMD_SetGirlTID>(OwnID()) : -1; }

int CModPlayer::Request_CloneInfo() { return GetHero() ? Send<CMD_SetCloneInfo>(OwnID()) : -1; }

int CModPlayer::Request_ClonePractice(int clone) { return GetHero() ? Send<CMD_ClonePractice>(OwnID(), clone) : -1; }

int CModPlayer::Request_CloneList(int clone) { return Send<CMD_CloneTID>(clone); }
