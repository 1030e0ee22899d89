// Salary, signing in and activity awards.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_CheckIns, 5, HANDLER_LATER, "", "%d"},
    {CMD_GetActvityAward, 6, HANDLER_LATER, "%d", "%d"},
    {CMD_SalaryInfo, 28, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_GetSalary, 29, Ignored, "", ""},
    {CMD_CanDoLuck, 32, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Response_GetSalaryInfo() { return Send<CMD_SalaryInfo>(); }
