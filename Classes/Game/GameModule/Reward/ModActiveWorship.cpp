// Worship of the best.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/Worship.h"

namespace {

WorshipData& Worship() { return RoleData<WorshipData>(); }

// A refreshed rate comes the same way. It doesn't bring back a window that he has closed meanwhile.
void Handle_MoBaiUIInfo(const WorshipData& data)
{
    Worship() = data;
    if (!RoleData<RateRefresh>().answer || IsShowing(WND_WorshipState)) Open(WND_WorshipState);
}

void Handle_ReFreshMoBaiCount(int times)
{
    Worship().times = times;
    Worship().rate = 1;
    Worship().surprise = 0;
}

void Handle_AddMoBaiCountResult(int mostTimes, int timesForSale, int timePrice)
{
    Worship().mostTimes = mostTimes;
    Worship().timesForSale = timesForSale;
    Worship().timePrice = timePrice;
}

// One refresh after the other, until the rate is what he wants, his money is gone, or he looks on no more.
void Handle_MoBaiRefreshResult(int mode, int rate, int result)
{
    constexpr int goOn = 1;
    RoleData<RateRefresh>().answer.End();
    if (result == goOn && IsShowing(WND_WorshipState)) ModActive()->Request_MoBaiRefreshRate(mode, rate);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_MoBaiUIInfo, 37, On<Handle_MoBaiUIInfo>, "", "%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_MoBaiOrBiShi, 38, Ignored, "%d", "", SENT::Once},
    {CMD_MoBaiRefreshResult, 39, On<Handle_MoBaiRefreshResult>, "%d%d", "%d%d%d", SENT::Once},
    {CMD_AddMoBaiTimes, 40, Ignored, "", "", SENT::Once},
    {CMD_ReFreshMoBaiCount, 41, On<Handle_ReFreshMoBaiCount>, "", "%d"},
    {CMD_AddMoBaiCountResult, 42, On<Handle_AddMoBaiCountResult>, "", "%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_MoBaiOrBiShi(int worship) { return Send<CMD_MoBaiOrBiShi>(worship); }

int CModActive::Request_MoBaiRefreshRate(int mode, int rate)
{
    const int sent = Send<CMD_MoBaiRefreshResult>(mode, rate);
    RoleData<RateRefresh>().answer.Begin();
    return sent;
}

int CModActive::Request_AddMoBaiTimes() { return Send<CMD_AddMoBaiTimes>(); }
