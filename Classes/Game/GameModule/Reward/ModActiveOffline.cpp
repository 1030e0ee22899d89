// What went on and was earned while the player was away.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Reward/OfflineExp.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Trade/StallData.h"

namespace {

void Handle_GetLogOutExp(int perMinute, int minutes)
{
    RoleData<OfflineExp>() = {double(perMinute), minutes};
    TellAwardsChanged();
}

void Handle_GetBaseExp(int perMinute, int minutes, int bonus)
{
    RoleData<OfflineExp>() = {double(int64_t(perMinute) * (int64_t(bonus) + 100)) / 100, minutes};
    if (perMinute == 1 && minutes == 1) NGuideMgr()->CreateGuide(TRIGGER_BaseExp);
}

void Handle_GetExpResult(int isTaken, int perMinute, int minutes)
{
    auto& away = RoleData<OfflineExp>();
    if (isTaken) away = {double(perMinute), minutes};
    away.refused = !isTaken;
}

void Handle_AddOffLineInfo(int64_t id, int kind, const std::string& text, Skip, int value)
{
    AddTipsMsg({kind, text, id, value});
}

void Handle_ProOffLineInfo(int found, int64_t, int kind)
{
    constexpr int kStall = 45;
    if (found != 0 && kind == kStall && !IsDealing() && !IsShowing(WND_StallJournal)) Open(WND_StallJournal);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetLogOutExp, 7, On<Handle_GetLogOutExp>, "", "%d%d"},
    {CMD_GetExpResult, 8, On<Handle_GetExpResult>, "%d%d", "%d%d%d", SENT::Once},
    {CMD_AddOffLineInfo, 10, On<Handle_AddOffLineInfo>, "", "%l%d%s%s%d"},
    {CMD_ProOffLineInfo, 11, On<Handle_ProOffLineInfo>, "%l", "%d%l%d", SENT::Surely},
    {CMD_ProOffLineMsgType, 31, Ignored, "%d", "", SENT::Surely},
    {CMD_GetBaseExp, 72, On<Handle_GetBaseExp>, "", "%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetOutLineExp(int choice, int value) { return Send<CMD_GetExpResult>(choice, value); }

int CModActive::Request_ProOffLineMsg(int64_t id) { return Send<CMD_ProOffLineInfo>(id); }

int CModActive::Request_ProOffLineMsgType(int kind) { return Send<CMD_ProOffLineMsgType>(kind); }

int CModActive::Request_GetLogOutExp() { return Send<CMD_GetBaseExp>(); }
