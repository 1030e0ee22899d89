// Events for those who pay: by day, by amount, by rank.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_DayRechargeData, 26, HANDLER_LATER, "", "%d%[%d%d]"},
    {CMD_SendConsumeYbMessage, 76, HANDLER_LATER, "%d", "%d%d%d"},
    {CMD_GetDrawYbInfo, 79, HANDLER_LATER, "%d", "%d%d%d"},
    {CMD_GetYDRechargeAward, 84, HANDLER_LATER, "", "%d%d%d%d%d"},
    {CMD_GetSDRechargeAward, 85, HANDLER_LATER, "", "%d%d%d%d%d"},
    {CMD_GetTodayDrawybCount, 88, HANDLER_LATER, "", "%d"},
    {CMD_AppstoreGetChrageRanking, 113, HANDLER_LATER, "", "%[%s]"},
    {CMD_AppstoreChargeExpert, 114, HANDLER_LATER, "%d", "%d%d%d%d%[%d%s%s]%[%d%d%d%d]%[%s]%d"},
    {CMD_AppstoreConsumeExpert, 115, HANDLER_LATER, "%d", "%d%d%d%d%[%d%s%s]%[%d%d%d%d]%[%s]%d"},
    {CMD_AppAcculateDrawYbDayAward, 116, HANDLER_LATER, "%d", "%d%d%d%[%d%d%d%d]"},
    {CMD_AppDrawYbSendGiftItem, 117, HANDLER_LATER, "", "%d"},
    {CMD_ChargeReturn, 118, HANDLER_LATER, "", "%d%d%[%d%d%d%d]%[%s]"},
    {CMD_DrawYbRebate, 119, HANDLER_LATER, "%d", "%d%d%d%s%[%d]"},
    {CMD_CircleCharge, 121, HANDLER_LATER, "%d", "%d%d%d%d"},
    {CMD_CircleChargeAwardinfo, 122, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_CommonActiveChargeStata, 129, HANDLER_LATER, "", "%d%d%d%d"},
    {CMD_CommonActiveChargeFetchAward, 130, HANDLER_LATER, "", ""},
    {CMD_CommonActiveChargeAwardList, 131, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_CombineFirstRechargeFlag, 135, HANDLER_LATER, "", "%d%d%d%d%d%d"},
    {CMD_CombineFirstRechargeFetchAward, 136, HANDLER_LATER, "", ""},
    {CMD_CombineFirstRechargeAwardList, 137, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_CostReturn, 150, HANDLER_LATER, "", "%d%d%[%d%d%d%d]%[%s]"},
    {CMD_DayRecharge, 151, HANDLER_LATER, "%d", "%d%d%d%d%[%d%d%d%d]%[%s]"},
    {CMD_FiveStarAwardList, 159, HANDLER_LATER, "%d", "%[%d%d%d%d%d%d]"},
    {CMD_LastChargeExpertList, 161, HANDLER_LATER, "%d", "%[%s%s%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_ChargeReturn() { return Send<CMD_ChargeReturn>(); }

int CModActive::Request_CostReturnAward() { return Send<CMD_CostReturn>(); }

int CModActive::Request_DayRecharge(int entry) { return Send<CMD_DayRecharge>(entry); }

int CModActive::Request_GetDrawYbDayAward(int entry) { return Send<CMD_AppAcculateDrawYbDayAward>(entry); }

int CModActive::Request_GetAppstoreChargeExpert(int entry) { return Send<CMD_AppstoreChargeExpert>(entry); }

int CModActive::Request_GetAppstoreConsumeExpert(int entry) { return Send<CMD_AppstoreConsumeExpert>(entry); }

int CModActive::Request_GetIngotExtractionAward(int entry) { return Send<CMD_GetDrawYbInfo>(entry); }

int CModActive::Request_CombineFirstRechargeFlag() { return Send<CMD_CombineFirstRechargeFlag>(); }
