#include "ModLuckWheel.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Reward/LuckyWheel.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

void Handle_GetLuckWheelInfo(int result, const std::vector<LuckyWheel::Prize>& prizes)
{
    if (result != 0 || IsDealing()) return;
    auto& wheel = RoleData<LuckyWheel>();
    std::copy_n(prizes.begin(), std::min(prizes.size(), wheel.prizes.size()), wheel.prizes.begin());
    if (!IsShowing(WND_LuckWheelState)) wheel.target = -1; // a start that came after he had closed it
    Open(WND_LuckWheelState);
}

void Handle_StartLuckyWheel(int result, int prize)
{
    constexpr int turns = 2;
    if (result != turns) return;
    auto& wheel = RoleData<LuckyWheel>();
    if (prize < 0 || size_t(prize) >= wheel.prizes.size())
        return stage::Log::line("the lucky wheel has no prize %d", prize);
    wheel.target = prize;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetLuckWheelInfo, 0, On<Handle_GetLuckWheelInfo>, "", "%d%[%d%d%d]"},
    {CMD_StartLuckyWheel, 1, On<Handle_StartLuckyWheel>, "", "%d%d", SENT::Once},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModLuckyWheel, kCmds);

int CModLuckWheel::Response_GetLuckWheelInfo() { return Send<CMD_GetLuckWheelInfo>(); }

int CModLuckWheel::Response_StartLuckyWheel() { return Send<CMD_StartLuckyWheel>(); }
