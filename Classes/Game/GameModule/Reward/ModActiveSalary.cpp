// Salary, signing in and activity awards.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/Salary.h"
#include "Game/Object/Screen/AwardTips.h"

namespace {

void Handle_SalaryInfo(Skip, int minutes, Skip, int due, int signedDays, int signedTimes, int takenAwards,
                       const Salary::Week& thisWeek, const Salary::Week& lastWeek)
{
    RoleData<Salary>() = {minutes, std::max(due, 0), signedDays, signedTimes, takenAwards, thisWeek, lastWeek};
    TellAwardsChanged();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_CheckIns, 5, Ignored, "", "%d"}, // his attributes tell it
    {CMD_GetActvityAward, 6, Ignored, "%d", "%d"},
    {CMD_SalaryInfo, 28, On<Handle_SalaryInfo>, "", "%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_GetSalary, 29, Ignored, "", "", SENT::Surely},
    {CMD_GetSignItems, 30, Ignored, "%d", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_CheckIns() { return Send<CMD_CheckIns>(); }

int CModActive::Request_GetActvityAward(int tier) { return Send<CMD_GetActvityAward>(tier); }

int CModActive::Response_GetSalaryInfo() { return Send<CMD_SalaryInfo>(); }

int CModActive::Response_GetSalary() { return Send<CMD_GetSalary>(); }

int CModActive::Response_GetSignItems(int tier) { return tier >= 1 && tier <= 5 ? Send<CMD_GetSignItems>(tier) : -1; }
