// The hub of events: which there are, how far the player is, what they give.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetTenDaysAward, 16, HANDLER_LATER, "%d", "%d"},
    {CMD_GetTenDaysAwardName, 17, HANDLER_LATER, "", "%[%d%[%s%d]]"},
    {CMD_NewActivityAward, 46, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_NewActivityData, 47, HANDLER_LATER, "%d", "%d%d%[%d]"},
    {CMD_ClosedBetaTest, 71, HANDLER_LATER, "%d", "%d%d%d"},
    {CMD_SendNewActivityActorMassge, 75, HANDLER_LATER, "", "%[%d%d%d%d]"},
    {CMD_GetDynamicActive, 80, HANDLER_LATER, "", "%d%d"},
    {CMD_GetYDLoginAward, 86, HANDLER_LATER, "", "%d%d"},
    {CMD_GetSDLoginAward, 87, HANDLER_LATER, "", "%d%d"},
    {CMD_CommonActiveLoginStata, 126, HANDLER_LATER, "", "%d"},
    {CMD_CommonActiveLoginFetchAward, 127, HANDLER_LATER, "", ""},
    {CMD_CommonActiveLoginAwardList, 128, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_ExchangeStata, 132, HANDLER_LATER, "", "%d%d"},
    {CMD_ExchangeFetchAward, 133, HANDLER_LATER, "%d", ""},
    {CMD_ExchangeAwardList, 134, HANDLER_LATER, "", "%d%[%d%d%d%d]%[%s]"},
    {CMD_CombineGift, 139, HANDLER_LATER, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_GetCombineDaysAwardName, 140, HANDLER_LATER, "", "%[%d%[%s]]"},
    {CMD_SystemLead, 147, HANDLER_LATER, "%d", "%d%d%d%[%d%d%d%d]%[%s]"},
    {CMD_OpenServerConditon, 148, HANDLER_LATER, "", "%[%d%d%s%s]"},
    {CMD_XunbaoYouli, 149, HANDLER_LATER, "%d", "%d%d%d%d%[%d%d%d%d]%[%s]"},
    {CMD_LoginAwardList, 154, HANDLER_LATER, "", "%d%[%d%d%d%d%d%d%d]"},
    {CMD_NewActiviyData, 157, HANDLER_LATER, "", "%[%d%d%d%d%s]%[%d%d%d%d%d%d%d%d]", Coding::GBK},
    {CMD_FestivalActiveAwardList, 158, HANDLER_LATER, "", "%[%d%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_OpenServerConditon() { return Send<CMD_OpenServerConditon>(); }

int CModActive::Requset_NewActiviyData() { return Send<CMD_NewActiviyData>(); }

int CModActive::Requset_FestivalActiveAwardList() { return Send<CMD_FestivalActiveAwardList>(); }

int CModActive::Requset_LoginAwardList() { return Send<CMD_LoginAwardList>(); }

int CModActive::Request_ClosedBetaTest(int entry) { return Send<CMD_ClosedBetaTest>(entry); }

int CModActive::Request_XunbaoYouli(int entry) { return Send<CMD_XunbaoYouli>(entry); }
